/*
 * Draws one gun's card on the shop shelf and hands its clicks to ControlShop. Created builds the
 * widgets once and ends in Refresh, which works the whole look out again from ownership, region,
 * sale and selection, so it can be called after any change. Refresh gets the picture through
 * ShowPicture, which sets hasPicture; while that is false, Step watches the image cache and
 * refreshes when the image turns up.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Tutorial;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>One gun on the shelf. Its state shows in the plate and in one line below its name.</summary>
public sealed class ControlItemShop : Component
{
    /// <summary>The one card that answers while the step-by-step tutorial plays.</summary>
    private const int TutorialGun = 1;

    private Sprite picture = null!,
        lockSign = null!,
        status = null!,
        coin = null!;
    private Label gunName = null!,
        note = null!,
        notice = null!;
    private Picture fetched = null!;
    private Area noteRow;
    private bool hasPicture;

    public ItemConfig itemConfig { get; private set; } = null!;

    private ControlShop controlShop = null!;

    public static ControlItemShop Add(SceneObject shelf, ItemConfig gun, ControlShop shop, Area place)
    {
        SceneObject card = shelf.AddCard(gun.picName, place).Object;
        // Created already reads itemConfig, and its Refresh reads controlShop, so both must be set
        // in this initializer and not on the returned card.
        return card.Add<ControlItemShop>(made =>
        {
            made.itemConfig = gun;
            made.controlShop = shop;
        });
    }

    public void Refresh()
    {
        int gun = itemConfig.idItem;
        VSystem game = VSystem.instance;
        bool owned = game.CheckHaveGun(gun),
            equipped = controlShop.ctrInfoItemShop.IsPlayerEquippedThis(gun),
            chosen = controlShop.ctrItmShopLastClick == this;
        // Only guns of special type 0 can be closed. With levelUnlock 5 the card is closed in
        // region 4 and open from region 5 on.
        bool isClosed = !owned && itemConfig.gunTypeSpecial == 0 && itemConfig.levelUnlock > game.regionManager.curActiveRegion;
        Object.Get<Button>()!.Style =
            chosen ? Kit.CardChosen
            : isClosed ? Kit.CardLocked
            : Kit.Card;
        // Selection outranks the lock: a chosen card is drawn at full strength even when closed.
        picture.Alpha = isClosed && !chosen ? 0.35f : 1f;
        ShowPicture();
        // Reads hasPicture, so it must come after ShowPicture. Without a picture the status symbol
        // takes the lock's place.
        lockSign.Object.Active = isClosed && hasPicture;
        gunName.Text = ControlInfoItemShop.NameOf(itemConfig);
        gunName.Color = isClosed && !chosen ? Palette.Faint : Palette.Bone;

        // Decides which price and coin the card shows. With price 2000, priceUnlock 80 and
        // levelUnlock 5, region 3 shows 80 in gold and region 5 shows 2000 in cash; a sale shows
        // priceSale in gold in either.
        bool onSale = game.IsGunSale(gun),
            forGold = onSale || isClosed || itemConfig.price <= 0;
        int price =
            onSale ? itemConfig.priceSale
            : forGold ? itemConfig.priceUnlock
            : itemConfig.price;
        // Outside a sale, owned guns, guns with levelUnlock of zero or less and guns without a
        // price show no coin. The row's indent and the choice of its text both depend on this
        // flag, so it is set first.
        coin.Object.Active = onSale || (!owned && itemConfig.levelUnlock > 0 && price > 0);
        coin.Show(Sprite.InterfaceAtlas, Icons.SpriteName(forGold ? "gold" : "cash"));
        // 27 is the 22 units of the coin's column plus a gap of 5.
        note.Rect = coin.Object.Active ? noteRow.WithoutLeft(27f) : noteRow;
        (note.Text, note.Color) =
            owned && equipped ? (Say("EQUIPPED"), (Color)Palette.Signal)
            : owned ? (Say("Owned"), Palette.Sea)
            : coin.Object.Active ? (VUtil.GetStringFormatNum(price), onSale ? Palette.Signal : Palette.Ash)
            : itemConfig.gunTypeSpecial == (short)GUNTYPESPECIAL.WORLDOPS ? (Say("WORLD QUESTS"), Palette.Ash)
            : ControlInfoItemShop.SourceOf(itemConfig) is { Length: > 0 } source ? (source, Palette.Ash)
            : (ControlInfoItemShop.Format(ControlInfoItemShop.RegionText, itemConfig.levelUnlock), Palette.Ash);

        // Only one notice fits, so a delivered part outranks a sale, and a sale outranks a
        // recommendation, which disappears once the gun is equipped.
        notice.Text =
            HasArrived(gun) ? Say("Arrived")
            : onSale ? Say("Sale")
            : controlShop.showRecommendGunText && controlShop.recommendGunId == gun && !equipped ? Say("Recommended")
            : "";
        // The parent is the coloured flag behind the text; hiding it keeps an empty strip off the
        // card.
        notice.Object.Parent!.Active = notice.Text != "";
    }

    public void OnClickCard()
    {
        if (!VTutorialManager.isTutorialPlay || itemConfig.idItem == TutorialGun)
        {
            controlShop.OnClickItemShop(this, fliesIn: true);
        }
    }

    protected override void Step()
    {
        // Catches downloads started elsewhere too, such as by the panel when the gun is selected.
        // It stops asking once hasPicture is true.
        if (!hasPicture && VSystem.instance.IsGunImageInCache(itemConfig.picName))
        {
            Refresh();
        }
    }

    protected override void Created()
    {
        Area room = Object.Room(),
            gun = room.Centre(146f, 52f).Move(0f, 17f);
        Object.Get<Button>()!.Clicked += OnClickCard;
        bool isSpecial = itemConfig.gunTypeSpecial != (short)GUNTYPESPECIAL.NOMAL;
        Object.AddLight(
            "Light",
            "light",
            gun.Centre(156f, 84f),
            isSpecial ? Palette.Signal : Palette.Ash,
            isSpecial ? 0.3f : 0.16f
        );
        picture = Object.AddSprite("Pic", "", gun);
        // Shares its place with the atlas sprite; ShowPicture fills at most one of the two.
        fetched = Object.AddPicture("Fetched", gun);
        status = Object.AddSymbol("Status", "download", gun.Centre(26f, 26f), Palette.Ash);
        lockSign = Object.AddSymbol("Lock", "lock", room.Centre(22f, 22f).Move(0f, 15f), Palette.Ash);
        Area text = room.Inset(Metrics.Gap, Metrics.Small);
        gunName = Object.AddLabel("Name", "", TypeScale.Strong, text.BottomPart(36f).TopPart(20f));
        // Kept at full width so that Refresh can indent the note for a coin and later restore it.
        noteRow = text.BottomPart(16f);
        coin = Object.AddIcon("Coin", "cash", noteRow.LeftPart(22f).Centre(Metrics.IconSmall, Metrics.IconSmall));
        note = Object.AddLabel("Note", "", TypeScale.Caption, noteRow);
        SceneObject flag = Object.AddFill("Notice", room.TopPart(17f).RightPart(92f), Palette.Signal).Object;
        notice = flag.AddLabel("Text", "", TypeScale.Caption, flag.Room().Inset(Metrics.Hair, 0f), Palette.Ink, TextAlign.Centre);
        Refresh();
    }

    /// <summary>A card fetches its picture only out of the cache; from the network it comes when the gun is selected.</summary>
    private void ShowPicture()
    {
        VSystem game = VSystem.instance;
        hasPicture = BundleUtil.HoldGunImage(itemConfig);
        picture.SpriteName = GunSkinManager.GetSpriteName(itemConfig.idItem);
        picture.Object.Active = hasPicture && VUtil.CheckAtlatHaveSprite(picture);
        // Fallback for a gun whose sprite is not in the atlas. The cache is indexed only after
        // HoldGunImage has reported the image as held.
        fetched.Texture = hasPicture && !picture.Object.Active ? BundleUtil.gunImageCache[itemConfig.picName] : null;
        status.Object.Active = !hasPicture;
        if (hasPicture)
        {
            return;
        }

        // Comparing with true turns a missing DownloadManager into "not cached".
        bool isCached = DownloadManager.Existing?.IsBundleCached(BundleUtil.FileOf(itemConfig.picName)) == true;
        ShowStatus(
            isCached ? "repeat"
            : game.isNetworkAvailable ? "download"
            : "warning"
        );
        if (isCached)
        {
            // Success needs no callback, because Step notices the image. A refusal because the
            // same download is already running is no failure and keeps the "repeat" sign; other
            // codes show the warning.
            game.RequestDownloadGunImageFromCDN(
                itemConfig.picName,
                null,
                code => ShowStatus(code == DownloadRefusal.AlreadyRunning ? "repeat" : "warning"),
                false
            );
        }
    }

    private void ShowStatus(string symbol) => status.SpriteName = Symbols.SpriteName(symbol);

    /// <summary>
    /// A delivery time of 0 means that the part has arrived, the same test that UpgradeThisItem
    /// makes. One such part is enough; a gun without an entry gives false.
    /// </summary>
    private static bool HasArrived(int gun) =>
        VSystem.instance.userData.upgradeDeliveryTime.TryGetValue(gun, out Dictionary<GunPartType, long>? parts)
        && parts.ContainsValue(0);
}
