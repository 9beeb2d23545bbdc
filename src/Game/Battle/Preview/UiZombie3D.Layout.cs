/*
 * Builds the widgets of the preview screen and slides the model in when the player leafs. Build
 * fills the fields that the other half of the class writes to, so it must run before Show puts a
 * zombie on the stage. Input leads back to that half: the arrows call BackZB and NextZB, a drag
 * calls OnDragged, and a click or the OK button leads to Tap.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Battle.Preview;

/// <summary>The card on the left, the model on the right between its arrows.</summary>
public sealed partial class UiZombie3D
{
    /// <summary>
    /// Also places the stage: the column runs from 48 to 378, and the stage begins at that same
    /// 378.
    /// </summary>
    private const float CardWidth = 330f;

    private ModelStage goShowZB = null!;
    private Label nameZB = null!,
        count = null!,
        lbTouchToReady = null!,
        prologue = null!;
    private TweenTextMatrix tweenTextMatrix = null!;
    private Button goNext = null!,
        goBack = null!,
        goOn = null!;

    protected override void Build()
    {
        Area page = Object.Room();
        Object.AddPicture("Street", page, Backdrops.Street);
        TouchArea hand = Object.AddCover("Hand", 0.68f).Object.Get<TouchArea>()!;
        // Only a press clears the distance. The release keeps it, so that OnClicked can still tell
        // a drag from a click.
        hand.Pressed += down => dragged = down ? 0f : dragged;
        hand.Dragged += OnDragged;
        hand.Clicked += OnClicked;

        Area stage = page.WithoutLeft(CardWidth + 48f);
        goShowZB = ModelStage.Add(
            Object.AddPanel("Stage", stage).Object.AddPanel("Slide", Area.Whole(stage.Width, stage.Height)).Object
        );
        Object.AddShade("Shade", page.BottomPart(70f), 0.9f, fromBottom: true);
        goBack = Object.AddButton("BtnBack", "", stage.LeftPart(72f).Centre(48f, 72f), BackZB, symbol: "arrow.left");
        goNext = Object.AddButton("BtnNext", "", stage.RightPart(96f).Centre(48f, 72f), NextZB, symbol: "arrow");

        Area column = page.WithoutLeft(48f).LeftPart(CardWidth);
        SceneObject card = Object.AddPlate("Card", "panel", column.Centre(CardWidth, 216f)).Object;
        // The inset leaves 180 of the 216 units in height: the name takes 28 to 74, the line lies
        // at 82, the text gets the last 86.
        Area inside = card.Room().Inset(18f);
        card.AddLabel("Caption", Say("In this battle"), TypeScale.Caption, inside.TopPart(20f).WithoutRight(64f), Palette.Ash);
        count = card.AddLabel("Count", "", TypeScale.Figure, inside.TopPart(20f).RightPart(64f), Palette.Ash, TextAlign.Right);
        nameZB = card.AddLabel("Name", "", TypeScale.Headline, inside.WithoutTop(28f).TopPart(46f));
        card.AddFill("Line", inside.WithoutTop(82f).TopPart(1f), Palette.Edge);
        tweenTextMatrix = card.AddText("Info", "", inside.WithoutTop(94f), Palette.Bone).Object.Add<TweenTextMatrix>();

        // 216 is the card's height here too: moved by that and a margin, the area clears the card.
        prologue = Object.AddText(
            "Prologue",
            "",
            column.Centre(CardWidth, 216f).Move(0f, 216f + Metrics.Margin).BottomPart(84f),
            Palette.Bone,
            TypeScale.Strong
        );

        Area foot = page.Inset(24f).BottomPart(48f);
        lbTouchToReady = Object.AddLabel(
            "Prompt",
            Say("Click, or press Enter or Space"),
            TypeScale.Heading,
            foot.WithoutLeft(24f).WithoutRight(174f),
            Palette.Signal
        );
        goOn = Object.AddButton("BtnOk", Say("OK"), foot.RightPart(150f), Tap, ButtonKind.Primary);
    }

    /// <param name="side">1 from the right, -1 from the left.</param>
    private void SlideIn(int side)
    {
        TweenPosition slide = Tween.Of<TweenPosition>(goShowZB.Object);
        // Leaf passes its step as the side: the next zombie starts at x = 90, the previous one at
        // -90.
        slide.From = new Vector3(90f * side, 0f, 0f);
        slide.To = Vector3.Zero;
        slide.Duration = 0.22f;
        slide.Ease = Ease.OutCubic;
        slide.ResetToBeginning();
        slide.PlayForward();
    }
}
