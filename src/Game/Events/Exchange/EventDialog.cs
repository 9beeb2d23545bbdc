/*
 * Shows the reward of an exchange in a box that grows in and shrinks away. Two states are kept
 * apart: isActive says whether the dialog is wanted, while the object's own Active keeps it drawn
 * until the closing tween ends. Show sets both, Hide clears only the first, and FinishMove brings
 * the object in line with it. Rest clears both without a tween.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Exchange;

/// <summary>What an exchange gave, over the list.</summary>
public sealed class EventDialog : Component
{
    private const float Seconds = 0.25f;

    private Sprite sprite = null!,
        rays = null!;
    private Label number = null!;
    private TweenScale tweenScale = null!;

    public bool isActive { get; private set; }

    public static EventDialog Add(SceneObject screen)
    {
        EventDialog made = screen.AddPanel("Dialog", screen.Room()).Object.Add<EventDialog>(dialog => dialog.Build());
        made.Object.Active = false;
        return made;
    }

    /// <param name="icon">An item's icon.</param>
    public void Show(string icon, string amount)
    {
        sprite.SpriteName = icon == "" ? "" : Icons.SpriteName(icon);
        number.Text = amount;
        Object.Active = isActive = true;
        // Rewound first, so that the box grows from its smallest size even when Show interrupts a
        // closing tween.
        tweenScale.ResetToBeginning();
        tweenScale.PlayForward();
    }

    public void Hide()
    {
        // The object stays active here, or the tween would not be seen. FinishMove switches it off
        // at the end.
        isActive = false;
        tweenScale.PlayBack();
    }

    public void BtnExit() => Hide();

    /// <summary>Hidden at once: the screen has closed.</summary>
    public void Rest() => Object.Active = isActive = false;

    /// <summary>The tween has ended, one way or the other.</summary>
    public void FinishMove() => Object.Active = isActive;

    /// <summary>
    /// Turns the rays 12 degrees for each unit of real time, a full turn in 30. The remainder is
    /// taken before the cast to float, which keeps the motion smooth when the time has grown large.
    /// </summary>
    protected override void Step() =>
        rays.Object.LocalRotation = Angles.ToRotation(0f, 0f, (float)(Clock.RealTime * 12.0 % 360.0));

    private void Build()
    {
        Object.AddCover("Cover");
        SceneObject box = Object.AddPlate("Box", "panel", Object.Room().Centre(340f, 320f)).Object;
        Area room = box.Room().Inset(Metrics.Margin);
        box.AddFill("Rim", box.Room().TopPart(3f), Palette.Signal);
        Area icon = room.TopPart(170f);
        rays = box.AddLight("Rays", "rays", icon.Centre(230f, 230f), Palette.Signal, 0.3f);
        sprite = box.AddSprite("Sprite", "", icon.Centre(110f, 110f));
        number = box.AddLabel("Number", "", TypeScale.Headline, room.WithoutTop(168f).TopPart(40f), align: TextAlign.Centre);
        box.AddButton("BtnExit", Say("OK"), room.BottomPart(50f), BtnExit, ButtonKind.Primary);
        // Only the box is scaled; the cover behind it has its full size from the start.
        tweenScale = Tween.Of<TweenScale>(box);
        (tweenScale.From, tweenScale.To) = (new Vector3(0.02f, 0.02f, 1f), Vector3.One);
        (tweenScale.Duration, tweenScale.Ease, tweenScale.Ended) = (Seconds, Ease.OutCubic, FinishMove);
    }
}
