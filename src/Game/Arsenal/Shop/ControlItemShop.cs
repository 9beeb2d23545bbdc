using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>One gun on the shelf. Its state shows in the plate and in one line below its name.</summary>
public sealed class ControlItemShop : Component
{
    private static readonly ButtonStyle locked = Kit.Card with { Normal = "card.locked", Pressed = "card.locked" };

    private Sprite picture = null!,
        lockSign = null!,
        coin = null!;
    private Label gunName = null!,
        note = null!,
        notice = null!;
    private Area noteRow;

    public ItemConfig itemConfig { get; private set; } = null!;

    private ControlShop controlShop = null!;

    public static ControlItemShop Add(SceneObject shelf, ItemConfig gun, ControlShop shop, Area place)
    {
        SceneObject card = shelf.AddCard(gun.picName, place).Object;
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
            chosen = controlShop.ctrItmShopLastClick == this;
        bool isClosed = !owned && itemConfig.gunTypeSpecial == 0 && itemConfig.levelUnlock > game.regionManager.curActiveRegion;
        Object.Get<Button>()!.Style =
            chosen ? Kit.CardChosen
            : isClosed ? locked
            : Kit.Card;
        picture.Alpha = isClosed && !chosen ? 0.35f : 1f;
        lockSign.Object.Active = isClosed;
        gunName.Color = isClosed && !chosen ? Palette.Faint : Palette.Bone;

        bool onSale = game.IsGunSale(gun),
            forGold = onSale || itemConfig.price <= 0;
        int price =
            onSale ? itemConfig.priceSale
            : forGold ? itemConfig.priceUnlock
            : itemConfig.price;
        coin.Object.Active = onSale || (!owned && !isClosed && itemConfig.levelUnlock > 0 && price > 0);
        coin.Show(Sprite.InterfaceAtlas, Icons.SpriteName(forGold ? "gold" : "cash"));
        note.Rect = coin.Object.Active ? noteRow.WithoutLeft(27f) : noteRow;
        (note.Text, note.Color) =
            owned && game.userData.equipedItems.ContainsValue(gun) ? (Say("EQUIPPED"), (Color)Palette.Signal)
            : owned ? (Say("Owned"), Palette.Sea)
            : coin.Object.Active ? (VUtil.GetStringFormatNum(price), onSale ? Palette.Signal : Palette.Ash)
            : itemConfig.levelUnlock > 0
                ? (ControlInfoItemShop.Format(ControlInfoItemShop.RegionText, itemConfig.levelUnlock), Palette.Ash)
            : (Say("Made from pieces"), Palette.Ash);

        notice.Text =
            HasArrived(gun) ? Say("Arrived")
            : onSale ? Say("Sale")
            : controlShop.showRecommendGunText
            && controlShop.recommendGunId == gun
            && !ControlInfoItemShop.IsPlayerEquippedThis(gun)
                ? Say("Recommended")
            : "";
        notice.Object.Parent!.Active = notice.Text != "";
    }

    protected override void Created()
    {
        Area room = Object.Room();
        Object.Get<Button>()!.Clicked += () => controlShop.OnClickItemShop(this);
        picture = Object.AddSprite("Pic", GunSprites.SpriteName(itemConfig.picName), room.Centre(138f, 49f).Move(0f, 15f));
        lockSign = Object.AddSymbol("Lock", "lock", room.Centre(22f, 22f).Move(0f, 15f), Palette.Ash);
        Area text = room.Inset(Metrics.Gap, Metrics.Small);
        gunName = Object.AddLabel(
            "Name",
            VUtil.GetString(itemConfig.idName),
            TypeScale.Strong,
            text.BottomPart(36f).TopPart(20f)
        );
        noteRow = text.BottomPart(16f);
        coin = Object.AddIcon("Coin", "cash", noteRow.LeftPart(22f).Centre(Metrics.IconSmall, Metrics.IconSmall));
        note = Object.AddLabel("Note", "", TypeScale.Caption, noteRow);
        SceneObject flag = Object.AddFill("Notice", room.TopPart(17f).RightPart(92f), Palette.Signal).Object;
        notice = flag.AddLabel("Text", "", TypeScale.Caption, flag.Room().Inset(Metrics.Hair, 0f), Palette.Ink, TextAlign.Centre);
        Refresh();
    }

    private static bool HasArrived(int gun) =>
        VSystem.instance.userData.upgradeDeliveryTime.TryGetValue(gun, out Dictionary<GunPartType, long>? parts)
        && parts.ContainsValue(0);
}
