/*
 * Build lays out the picture stage on the left and three texts on the right once, and SetData
 * fills them for whichever glove is given, as often as needed. Hide switches the whole group off,
 * and the next SetData switches it on again.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Arsenal.Gloves;

/// <summary>A pair of gloves beside its name, hint and bonuses: for popups and the event screens.</summary>
public sealed class ItemGloveDetail : Component
{
    /// <summary>
    /// Public so that a popup can size its frame around this view, as GuiHandSkinInfo does.
    /// </summary>
    public const float Height = 256f;

    private const float PictureScale = 0.7f,
        StageWidth = 270f;

    private Sprite pic = null!,
        waiting = null!;
    private Label glovename = null!,
        hint = null!,
        detail = null!;

    public static ItemGloveDetail Add(SceneObject parent, string name, Area place) =>
        parent.AddGroup(name, place).Object.Add<ItemGloveDetail>(made => made.Build());

    public void SetData(HandSkinRecord glove)
    {
        Object.Active = true;
        glovename.Text = VUtil.GetString(glove.nameID);
        hint.Text = VUtil.GetString(glove.hintID);
        detail.Text = glove.GetDetailString();
        // The download sign is handed over with the picture, since both occupy the same place on
        // the stage.
        VUtil.LoadHandSkinSprite(pic, glove.handID, PictureScale, waiting.Object);
    }

    public void Hide() => Object.Active = false;

    private void Build()
    {
        SceneObject stage = Stage.Add(Object, Object.Room().LeftPart(StageWidth));
        // Leaving out half the foot's height moves the centre up by a quarter of it.
        Area middle = stage.Room().WithoutBottom(Stage.FootHeight / 2f).Centre(32f, 32f),
            text = Object.Room().WithoutLeft(StageWidth + Metrics.Inset);
        pic = stage.AddSprite("Glove", "", middle);
        waiting = stage.AddSymbol("Waiting", "download", middle, Palette.Ash);
        glovename = Object.AddLabel("Name", "", TypeScale.Heading, text.TopPart(28f), Palette.Signal);
        hint = Object.AddText("Hint", "", text.WithoutTop(36f).TopPart(84f));
        // The hint ends at 36 + 84 = 120, so starting at 128 leaves a gap of 8.
        detail = Object.AddText("Detail", "", text.WithoutTop(128f), Palette.Bone, TypeScale.Figure with { LineHeight = 1.7f });
    }
}
