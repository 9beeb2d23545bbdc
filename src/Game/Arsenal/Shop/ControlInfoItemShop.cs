using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>The selected gun's panel: a draggable 3D preview, its five stats beside it, and its actions below.</summary>
public sealed partial class ControlInfoItemShop : Component
{
    internal const int RegionText = 10282,
        GoodForText = 10192,
        KindText = 10193;
    private const int WorldOpsText = 10269,
        LootBoxText = 10527;

    private Label region = null!,
        gunName = null!;
    private GunTurntable turntable = null!;
    private ControlWeaponStats[] stats = null!;
    private SceneObject owned = null!;
    private SceneObject offered = null!;
    private PartCard[] parts = null!;
    private Button equip = null!;
    private Button upgrade = null!;
    private Button craft = null!;
    private PriceButton buy = null!;
    private PriceButton unlock = null!;
    private Label description = null!;
    private Label tipLockWithCash = null!;
    private Label remainTime = null!;
    private Label saleText = null!;
    private Label pieces = null!;

    public ControlShop controlShop { get; set; } = null!;

    /// <summary>The gun on the bench.</summary>
    public ItemConfig? itemConfig { get; private set; }

    public static bool IsPlayerHaveThis(int gun) => VSystem.instance.CheckHaveGun(gun);

    public static bool IsPlayerEquippedThis(int gun) => VSystem.instance.userData.equipedItems.ContainsValue(gun);

    public void SetDataView(ItemConfig gun)
    {
        itemConfig = gun;
        Refresh();
    }

    public void Refresh()
    {
        if (itemConfig is not { } gun)
        {
            return;
        }

        string kind = VUtil.GetString(KindText + gun.gunType);
        region.Text = gun.levelUnlock > 0 ? $"{kind} · {Format(RegionText, gun.levelUnlock)}" : kind;
        gunName.Text = VUtil.GetString(GunSkinManager.GetNameID(gun.idItem));
        turntable.Show(gun);
        foreach (ControlWeaponStats stat in stats)
        {
            stat.SetData(gun.idItem);
        }

        owned.Active = IsPlayerHaveThis(gun.idItem);
        offered.Active = !owned.Active;
        if (owned.Active)
        {
            ShowOwned(gun);
        }
        else
        {
            ShowDescription(gun);
            ShowPrices(gun);
        }
    }

    internal static string Format(int text, params object[] values) =>
        string.Format(CultureInfo.InvariantCulture, VUtil.GetString(text), values);

    protected override void Created()
    {
        Area column = Object.Room().Inset(Metrics.Inset);
        region = Object.AddLabel("region", "", TypeScale.Caption, column.TopPart(14f), Palette.Signal);
        gunName = Object.AddLabel("gunName", "", TypeScale.Headline, column.WithoutTop(16f).TopPart(40f));
        Area upper = column.WithoutTop(64f).WithoutBottom(232f);
        SceneObject well = Object.AddPlate("Pic", "well", upper.WithoutRight(250f + Metrics.Inset)).Object;
        turntable = GunTurntable.Add(well, "Gun", well.Room().Inset(Metrics.Hair));
        stats = ControlWeaponStats.AddAll(Object, upper.RightPart(250f));
        owned = Object.AddGroup("Owned", column.BottomPart(218f)).Object;
        offered = Object.AddGroup("Offered", column.BottomPart(218f)).Object;
        AddOwned();
        AddOffered();
    }

    protected override void Step()
    {
        // Whoever asks for a sale that is over ends it, and the shelves hear of that.
        if (itemConfig != null && remainTime.Object.ActiveInScene && VSystem.instance.IsGunSale(itemConfig.idItem))
        {
            long left = VSystem.instance.userData.timeSaleEnd - VUtil.GetNumberOfSecondsFromMilestone();
            remainTime.Text = $"{Say("Remaining Time")} {VUtil.TimeToString(left * TimeSpan.TicksPerSecond)}";
        }
    }

    /// <summary>The six parts at a glance. Each opens its upgrade screen.</summary>
    private void AddOwned()
    {
        Area room = owned.Room().WithoutBottom(PriceButton.Height + Metrics.Gap);
        Area row = owned.Room().BottomPart(PriceButton.Height);
        owned.AddSection("Title", Say("Parts"), room.TopPart(16f));
        parts = PartCard.AddAll(owned, room.WithoutTop(24f), part => controlShop.ShowUpgradePart(false, null, part));
        equip = owned.AddButton("C_ButtonEquip", " ", row.WithoutRight(202f).RightPart(170f), EquipThisItem);
        upgrade = owned.AddButton("D_ButtonUpgrade", Say("UPGRADE"), row.RightPart(190f), UpgradeThisItem);
    }

    private void AddOffered()
    {
        Area room = offered.Room().WithoutBottom(PriceButton.Height + Metrics.Gap);
        Area row = offered.Room().BottomPart(PriceButton.Height);
        offered.AddSection("Title", Say("About this gun"), room.TopPart(16f));
        description = offered.AddText("description", "", room.WithoutTop(26f).TopPart(66f));
        remainTime = offered.AddLabel("remainTime", "", TypeScale.Strong, room.BottomPart(24f).WithoutRight(160f), Palette.Sea);
        saleText = offered.AddLabel("saleText", "", TypeScale.Heading, room.BottomPart(24f), Palette.Signal, TextAlign.Right);
        tipLockWithCash = offered.AddLabel("tipLockWithCash", "", TypeScale.Strong, room.BottomPart(24f), Palette.Ash);
        pieces = offered.AddLabel("priceUnlocklb", "", TypeScale.Strong, row.WithoutRight(202f), Palette.Ash, TextAlign.Right);
        craft = offered.AddButton("BtnCraft", Say("CRAFT"), row.RightPart(190f), UnlockClick, ButtonKind.Primary);
        buy = PriceButton.Add(offered, "A_ButtonBuyWithCash", row.RightPart(190f), BuyThisItem);
        unlock = PriceButton.Add(offered, "BtnUnlock", row.RightPart(190f), UnlockClick);
    }

    private void ShowOwned(ItemConfig gun)
    {
        Array.ForEach(parts, card => card.Show(gun.idItem));
        bool inHand = IsPlayerEquippedThis(gun.idItem);
        equip.SetText(inHand ? Say("EQUIPPED") : Say("EQUIP"));
        equip.SetKind(inHand ? ButtonKind.Second : ButtonKind.Primary);
        equip.IsInteractable = !inHand;
        upgrade.SetKind(inHand ? ButtonKind.Primary : ButtonKind.Second);
    }

    private void ShowDescription(ItemConfig gun)
    {
        bool onSale = VSystem.instance.IsGunSale(gun.idItem);
        remainTime.Object.Active = saleText.Object.Active = onSale;
        tipLockWithCash.Object.Active = !onSale;
        description.Text = VUtil.GetString(gun.idDes);
        saleText.Text = $"-{(int)((gun.priceUnlock - gun.priceSale) / (float)Math.Max(1, gun.priceUnlock) * 100f)} %";
        tipLockWithCash.Text = gun.gunTypeSpecial switch
        {
            (short)GUNTYPESPECIAL.WORLDOPS => VUtil.GetString(WorldOpsText),
            (short)GUNTYPESPECIAL.LOODBOX => VUtil.GetString(LootBoxText),
            _ when gun.levelUnlock > VSystem.instance.regionManager.curActiveRegion && gun.price > 0 => string.Format(
                Say("On sale for cash from region {0}"),
                gun.levelUnlock
            ),
            _ => "",
        };
    }

    private void ShowPrices(ItemConfig gun)
    {
        bool isCrafted = gun.levelUnlock < 0;
        bool inReach = !isCrafted && gun.price > 0 && VSystem.instance.regionManager.curActiveRegion >= gun.levelUnlock;
        if (isCrafted)
        {
            (int had, int wanted) = Pieces(gun);
            pieces.Text = $"{Say("Pieces")}  {had} / {wanted}";
        }

        Area row = offered.Room().BottomPart(PriceButton.Height);
        unlock.MoveTo(inReach ? row.WithoutRight(202f).RightPart(170f) : row.RightPart(190f));
        unlock.Show(inReach ? Say("BUY") : Say("UNLOCK NOW"), UnlockPrice(gun), (PriceType)gun.priceTypeUnlock, isMain: !inReach);
        buy.Show(Say("BUY"), gun.price, (PriceType)gun.priceType, isMain: true);
        pieces.Object.Active = craft.Object.Active = isCrafted;
        buy.Object.Active = inReach;
        unlock.Object.Active = !isCrafted && gun.priceUnlock > 0;
    }
}
