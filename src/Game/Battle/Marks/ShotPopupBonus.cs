using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>One badge: what was hit, and the cash it paid. It rises, fades and goes.</summary>
public sealed class ShotPopupBonus : Component
{
    public Label Amount = null!;
    public Sprite cashicon = null!;

    private Label name = null!;
    private Fill ground = null!;

    public bool Pays => Amount.Text != "";

    public void SetAmount(int amount)
    {
        Amount.Text = amount >= 1 ? $"+{amount}" : "";
        cashicon.Object.Active = amount >= 1;
        LayGround();
    }

    /// <summary>The season modes are played for score, not for cash: the number stands next to the words.</summary>
    public void CountScore()
    {
        Amount.Rect = Amount.Rect.Move(cashicon.Rect.X - cashicon.Rect.Width / 2f - Amount.Rect.X + Amount.Rect.Width / 2f, 0f);
        cashicon.On = false;
        LayGround();
    }

    public void OnFinishMove() => Object.Destroy();

    internal void Fill(Widget badge, string text, Color color)
    {
        ground = badge.Object.AddFill("Ground", badge.LocalRect, Palette.Ink, 0.8f);
        name = badge.Object.AddLabel(
            "Name",
            text,
            TypeScale.Button with
            {
                Size = 14f,
            },
            badge.LocalRect,
            color,
            TextAlign.Centre
        );
        name.Backing = TextBacking.Outline;
        float end = name.TextWidth / 2f + Metrics.Gap;
        cashicon = badge.Object.AddIcon("cashicon", "cash", new Area(end + 10f, 0f, 22f, 22f));
        Amount = badge.Object.AddLabel("Amount", "", TypeScale.Figure, new Area(end + 54f, 0f, 56f, 22f), Palette.Signal);
        Amount.Backing = TextBacking.Outline;
        TweenPosition rise = badge.Object.Add<TweenPosition>(move =>
        {
            move.From = badge.Object.LocalPosition;
            move.To = badge.Object.LocalPosition + new Vector3(0f, 8f, 0f);
            move.Duration = 0.9f;
            move.Ease = Ease.OutCubic;
            move.IsRealTime = false;
        });
        rise.Ended = OnFinishMove;
        badge.Object.Add<TweenAlpha>(fade =>
        {
            fade.From = 1f;
            fade.To = 0f;
            fade.Delay = 0.5f;
            fade.Duration = 0.3f;
            fade.IsRealTime = false;
        });
    }

    /// <summary>Under all that is said: signs in the scene have letters too, and some are as red as a critical hit.</summary>
    private void LayGround()
    {
        float left = -name.TextWidth / 2f - Metrics.Small,
            right = !Pays ? -left : Amount.Rect.X - Amount.Rect.Width / 2f + Amount.TextWidth + Metrics.Small;
        ground.Rect = new Area((left + right) / 2f, 0f, right - left, 18f);
    }
}
