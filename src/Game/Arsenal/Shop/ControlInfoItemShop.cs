using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>The selected gun's panel: a draggable 3D preview, its stats and parts below it, and what can be done with it.</summary>
public sealed partial class ControlInfoItemShop : Component
{
    internal const int RegionText = 10282,
        GoodForText = 10192,
        KindText = 10193;
    private const int WorldOpsText = 10269,
        LootBoxText = 10527;

    /// <summary>Picture and model are here. Until then nothing can be bought.</summary>
    private bool isLoaded;

    public ControlShop controlShop { get; set; } = null!;

    /// <summary>The gun on the bench.</summary>
    public ItemConfig? itemConfig { get; private set; }

    /// <summary>The last gun has come to rest, so a swipe may bring the next.</summary>
    internal bool isCanDrag => !turntable.Object.Active || !turntable.IsSliding;

    public static bool IsPlayerHaveThis(int gun) => VSystem.instance.CheckHaveGun(gun);

    /// <summary>In the hand, or in the slot that the shop was opened for. A spare gun can still be taken into the hand.</summary>
    public bool IsPlayerEquippedThis(int gun) =>
        VSystem.instance.userData.equipedItems.Any(slot =>
            slot.Value == gun && (slot.Key == DataPlayerDefault.Default_SlotEqui1 || slot.Key == controlShop.EquipSlot)
        );

    /// <param name="flyFrom">The side that another gun flies in from: -1 left, 1 right, 0 for no flight.</param>
    public void SetDataView(ItemConfig gun, int flyFrom = 0)
    {
        if (gun != itemConfig)
        {
            turntable.FlyIn(flyFrom);
        }

        itemConfig = gun;
        Refresh();
    }

    public void Refresh()
    {
        if (itemConfig is not { } gun)
        {
            return;
        }

        isLoaded = turntable.Object.Active = Load(gun);
        turntable.Show(gun);
        region.Text = RegionOf(gun);
        gunName.Text = NameOf(gun);
        description.Text = VUtil.GetString(gun.idDes);
        CentreDescription();
        battlepassObj.Active = gun.gunTypeSpecial == (short)GUNTYPESPECIAL.BATTLEPASS;
        back.Object.Active = controlShop.HasNeighbour(-1);
        next.Object.Active = controlShop.HasNeighbour(1);
        Array.ForEach(stats, stat => stat.SetData(gun.idItem));
        Array.ForEach(parts, card => card.Show(gun.idItem));
        ShowSale(gun);

        owned.Active = isLoaded && IsPlayerHaveThis(gun.idItem);
        offered.Active = isLoaded && !owned.Active;
        if (owned.Active)
        {
            ShowOwned(gun);
        }
        else
        {
            ShowOffer(gun);
        }
    }

    /// <summary>Plays the gun's flourish: its look has changed.</summary>
    public void PlayPicEff() => turntable.Spin();

    internal static string Format(int text, params object[] values) =>
        string.Format(CultureInfo.InvariantCulture, VUtil.GetString(text), values);

    /// <summary>Empty for a gun that belongs to none.</summary>
    internal static string RegionOf(ItemConfig gun) =>
        gun.levelUnlock > 0 ? string.Format(UiScreen.Say("Good up to region {0} with upgrades"), gun.levelUnlock) : "";

    /// <summary>The name of the skin that it wears; "?" when the text is missing.</summary>
    internal static string NameOf(ItemConfig gun) =>
        VUtil.GetGunName(gun.idItem) is var name && name.Contains("E:", StringComparison.Ordinal) ? "?" : name;

    /// <summary>Where a gun that is not for sale comes from; empty for all others.</summary>
    internal static string SourceOf(ItemConfig gun) =>
        (GUNTYPESPECIAL)gun.gunTypeSpecial switch
        {
            GUNTYPESPECIAL.WORLDOPS => VUtil.GetString(WorldOpsText),
            GUNTYPESPECIAL.LOODBOX => VUtil.GetString(LootBoxText),
            GUNTYPESPECIAL.BATTLEPASS => UiScreen.Say("BATTLE PASS"),
            _ => gun.levelUnlock < 0 ? UiScreen.Say("Made from pieces") : "",
        };

    protected override void Step()
    {
        // Asking for a sale that is over ends it, and the shop hears of that.
        VSystem game = VSystem.instance;
        if (game.IsGunSale(game.idGunSale) && sale.Active)
        {
            ShowSaleTime();
        }

        // The download may be one that somebody else started.
        if (!isLoaded && itemConfig is { } gun && game.IsGunImageInCache(gun.picName) && game.IsGunAnimDataInCache(gun.animName))
        {
            Refresh();
        }
    }

    /// <summary>True when picture and model are here; else asks for what is missing.</summary>
    private bool Load(ItemConfig gun)
    {
        VSystem game = VSystem.instance;
        bool hasImage = BundleUtil.HoldGunImage(gun),
            hasModel = BundleUtil.HoldGunModel(gun);
        download.Clear();
        if (!hasImage && download.Await(gun.picName))
        {
            game.RequestDownloadGunImageFromCDN(gun.picName, null, null, false);
        }

        if (!hasModel && download.Await(BundleUtil.GunDataBundle(gun.animName)))
        {
            game.RequestDownloadGunAnimDataFromCDN(gun.animName, null, null, false);
        }

        return hasImage && hasModel;
    }
}
