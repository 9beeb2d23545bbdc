/*
 * Shows one look as a card with its picture, lock, name and state. Add makes the card and runs
 * Build on the new component, after which SetData can fill it again and again, since it sets each
 * visible part anew. Ownership and wear are read from the player's skin data at that moment, so a
 * later change shows only after the next SetData.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Skins;

/// <summary>One look in the skin page's list: the gun's own, or a skin.</summary>
public sealed class ItemSkin : Component
{
    private Sprite image = null!,
        lockSign = null!;
    private Label lookName = null!,
        state = null!;
    private ItemConfig? itemConfig;

    /// <summary>None for the gun's own look.</summary>
    public WeaponSkinRecord? SkinRecord { get; private set; }

    public static ItemSkin Add(SceneObject parent, string name, Area place, Action clicked) =>
        parent.AddCard(name, place, clicked).Object.Add<ItemSkin>(made => made.Build());

    /// <summary>
    /// Skin 2 of the gun "MGL" gives "MGL_2"; the own look uses the bare gun name.
    /// </summary>
    public static string PictureOf(ItemConfig gun, WeaponSkinRecord? skin) =>
        skin == null ? gun.picName : $"{gun.picName}_{skin.index}";

    public void SetData(ItemConfig gun, WeaponSkinRecord? skin, bool isChosen)
    {
        (itemConfig, SkinRecord) = (gun, skin);
        SkinData looks = VSystem.instance.userData.gunSkinData[gun.picName];
        int index = skin?.index ?? 0;
        // A look counts as worn only if it is owned too, so a card never shows "IN USE" together
        // with the lock.
        bool isOwned = looks.IsEnable(index),
            isWorn = isOwned && index == looks.CurrentIndex;
        Object.Get<Button>()!.Style = isChosen ? Kit.CardChosen : Kit.Card;
        lookName.Text = VUtil.GetString(skin?.nameID ?? gun.idName);
        image.SpriteName = PictureOf(gun, skin);
        // The check takes the sprite itself, so its name has to be set first. A picture that is
        // not found hides the sprite instead of the card.
        image.Object.Active = VUtil.CheckAtlatHaveSprite(image);
        image.Alpha = isOwned ? 1f : 0.4f;
        lockSign.Object.Active = !isOwned;
        (state.Text, state.Color) =
            isWorn ? (Say("IN USE"), (Color)Palette.Signal)
            : isOwned ? (Say("Owned"), Palette.Sea)
            : (Say("Locked"), Palette.Ash);
    }

    public void OnOpenSkinDetailClick()
    {
        // There is no gun before the first SetData, and a click then does nothing.
        if (itemConfig != null)
        {
            // Only the gun is passed on, so the details show its own look whichever skin this card
            // holds; viewOnly keeps the USE button away.
            GuiManager.instance.Get<ItemSkinDetail>().SetData(itemConfig, viewOnly: true);
        }
    }

    private void Build()
    {
        Area room = Object.Room().Inset(Metrics.Gap, Metrics.Small),
            gun = room.WithoutBottom(38f).Centre(146f, 52f);
        image = Object.AddSprite("Image", "", gun);
        lockSign = Object.AddSymbol("Lock", "lock", gun.Centre(22f, 22f));
        lookName = Object.AddLabel("Name", "", TypeScale.Strong, room.BottomPart(36f).TopPart(20f));
        state = Object.AddLabel("State", "", TypeScale.Caption, room.BottomPart(16f));
    }
}
