/*
 * Shows the worn gloves' name and picture on a card that opens the glove page when clicked. Add
 * creates the card and has Build lay out its parts; UpdateHandSkinBoost then fills them from the
 * player's current glove and has to be called again to show another one.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal.Gloves;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Loadout;

/// <summary>The worn gloves, and the way to the glove page.</summary>
public sealed class LoadoutGloveCard : Component
{
    private const float PictureScale = 0.16f;

    private Sprite iconHand = null!,
        waitingObj = null!;
    private Label gloveName = null!;

    public static LoadoutGloveCard Add(SceneObject parent, Area place) =>
        parent
            .AddCard("BtnHand", place, () => GuiManager.instance.Get<ControlGloveSkin>().InitToShow())
            .Object.Add<LoadoutGloveCard>(card => card.Build());

    /// <summary>A glove that the table lacks leaves the card as it was.</summary>
    public void UpdateHandSkinBoost()
    {
        if (ConfigManager.instance.configHandSkin.GetIDSkinRecords(VSystem.instance.userData.curHandSkin) is { } glove)
        {
            gloveName.Text = VUtil.GetString(glove.nameID);
            VUtil.LoadHandSkinSprite(iconHand, glove.handID, PictureScale, waitingObj.Object);
        }
    }

    private void Build()
    {
        Area room = Object.Room().Inset(Metrics.Gap, 0f),
            picture = room.LeftPart(40f).Centre(24f, 24f);
        iconHand = Object.AddSprite("iconHand", "", picture);
        // The waiting sign lies on the same place as the picture and starts hidden; it is handed
        // to the sprite loader together with the picture.
        waitingObj = Object.AddSymbol("waitingObj", "download", picture, Palette.Ash);
        waitingObj.Object.Active = false;
        // "Gloves" stands as the name until an update finds the worn glove in the table.
        gloveName = Object.AddLabel("Name", Say("Gloves"), TypeScale.Strong, room.WithoutLeft(54f).WithoutRight(28f));
        Object.AddSymbol("More", "arrow", room.RightPart(20f), Palette.Ash);
    }
}
