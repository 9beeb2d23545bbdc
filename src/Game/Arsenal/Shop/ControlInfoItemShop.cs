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
    private SceneObject lower = null!,
        foot = null!;
    private Label? remainTime;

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

        lower.Empty();
        foot.Empty();
        remainTime = null;
        if (IsPlayerHaveThis(gun.idItem))
        {
            AddParts(gun);
            AddOwnerButtons(gun);
        }
        else
        {
            AddDescription(gun);
            AddPrices(gun);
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
        lower = Object.AddGroup("Lower", column.BottomPart(218f).WithoutBottom(PriceButton.Height + Metrics.Gap)).Object;
        foot = Object.AddGroup("Foot", column.BottomPart(PriceButton.Height)).Object;
    }

    protected override void Step()
    {
        // Querying an expired sale ends it and notifies the gun list.
        if (remainTime.OrNone() is { } countdown && VSystem.instance.IsGunSale(itemConfig!.idItem))
        {
            long left = VSystem.instance.userData.timeSaleEnd - VUtil.GetNumberOfSecondsFromMilestone();
            countdown.Text = $"{Say("Remaining Time")} {VUtil.TimeToString(left * TimeSpan.TicksPerSecond)}";
        }
    }

    /// <summary>The six parts at a glance. Each opens its upgrade screen.</summary>
    private void AddParts(ItemConfig gun)
    {
        Area room = lower.Room();
        lower.AddSection("Title", Say("Parts"), room.TopPart(16f));
        Area[] places = room.WithoutTop(24f).Columns((int)GunPartType.Total, Metrics.Small);
        foreach ((int place, GunPartType part) in PartCard.Order.Index())
        {
            PartCard.Add(lower, gun.idItem, part, places[place], () => controlShop.ShowUpgradePart(false, null, part));
        }
    }

    private void AddOwnerButtons(ItemConfig gun)
    {
        Area row = foot.Room();
        bool inHand = IsPlayerEquippedThis(gun.idItem);
        Button equip = foot.AddButton(
            "C_ButtonEquip",
            inHand ? Say("EQUIPPED") : Say("EQUIP"),
            row.WithoutRight(202f).RightPart(170f),
            EquipThisItem,
            inHand ? ButtonKind.Second : ButtonKind.Primary
        );
        equip.IsInteractable = !inHand;
        foot.AddButton(
            "D_ButtonUpgrade",
            Say("UPGRADE"),
            row.RightPart(190f),
            UpgradeThisItem,
            inHand ? ButtonKind.Primary : ButtonKind.Second
        );
    }

    private void AddDescription(ItemConfig gun)
    {
        Area room = lower.Room();
        bool onSale = VSystem.instance.IsGunSale(gun.idItem);
        lower.AddSection("Title", Say("About this gun"), room.TopPart(16f));
        lower.AddText("description", VUtil.GetString(gun.idDes), room.WithoutTop(26f).TopPart(66f));
        string tip = gun.gunTypeSpecial switch
        {
            (short)GUNTYPESPECIAL.WORLDOPS => VUtil.GetString(WorldOpsText),
            (short)GUNTYPESPECIAL.LOODBOX => VUtil.GetString(LootBoxText),
            _ when gun.levelUnlock > VSystem.instance.regionManager.curActiveRegion && gun.price > 0 => string.Format(
                Say("On sale for cash from region {0}"),
                gun.levelUnlock
            ),
            _ => "",
        };
        if (onSale)
        {
            int discount = (int)((gun.priceUnlock - gun.priceSale) / (float)Math.Max(1, gun.priceUnlock) * 100f);
            remainTime = lower.AddLabel("remainTime", "", TypeScale.Strong, room.BottomPart(24f).WithoutRight(160f), Palette.Sea);
            lower.AddLabel(
                "saleText",
                $"-{discount} %",
                TypeScale.Heading,
                room.BottomPart(24f),
                Palette.Signal,
                TextAlign.Right
            );
        }
        else
        {
            lower.AddLabel("tipLockWithCash", tip, TypeScale.Strong, room.BottomPart(24f), Palette.Ash);
        }
    }

    private void AddPrices(ItemConfig gun)
    {
        Area row = foot.Room();
        if (gun.levelUnlock < 0)
        {
            (int had, int wanted) = Pieces(gun);
            foot.AddLabel(
                "priceUnlocklb",
                $"{Say("Pieces")}  {had} / {wanted}",
                TypeScale.Strong,
                row.WithoutRight(202f),
                Palette.Ash,
                TextAlign.Right
            );
            foot.AddButton("D_ButtonUpgrade", Say("CRAFT"), row.RightPart(190f), UnlockClick, ButtonKind.Primary);
            return;
        }

        bool inReach = gun.price > 0 && VSystem.instance.regionManager.curActiveRegion >= gun.levelUnlock;
        if (inReach)
        {
            foot.AddPriceButton(
                "A_ButtonBuyWithCash",
                Say("BUY"),
                gun.price,
                (PriceType)gun.priceType,
                row.RightPart(190f),
                BuyThisItem,
                isMain: true
            );
            row = row.WithoutRight(202f);
        }

        if (gun.priceUnlock > 0)
        {
            foot.AddPriceButton(
                "D_ButtonUpgrade",
                inReach ? Say("BUY") : Say("UNLOCK NOW"),
                UnlockPrice(gun),
                (PriceType)gun.priceTypeUnlock,
                row.RightPart(inReach ? 170f : 190f),
                UnlockClick,
                isMain: !inReach
            );
        }
    }
}
