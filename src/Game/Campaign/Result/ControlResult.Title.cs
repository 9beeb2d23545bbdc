/*
 * Builds the full-screen outcome panel and then the title on the report itself. ShowOutcome lays
 * the panel over the battle with its own light, words and line, and GiveWay later takes it away.
 * AddTitle puts the same Heading on content; for a win its scale tween ends in FinishScaleTitle,
 * which starts the shake, the specks and a chain of fades on the highlight, each started by the
 * Ended of the one before. Step plays the shake out frame by frame, and the Fade and ScaleIn
 * helpers set up the tweens.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Fx;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Result;

/// <summary>The outcome's title: light rays for a win, none for a run that is over, a red tint for a defeat. Then the words are stamped on the report.</summary>
public sealed partial class ControlResult
{
    private const float ShakeSeconds = 0.25f;

    /// <summary>The victory or the defeat over the battle.</summary>
    private SceneObject outcome = null!;

    private Picture lbtitle = null!;
    private Sprite lbtitle_Highlight = null!;

    /// <summary>Left of the content's shaking.</summary>
    private float shakeScreenTime;

    /// <summary>
    /// The force shrinks with the time left: 0.125 s of 0.25 s gives half of 7, so at most 3.5
    /// units either way. On the last frame the time falls to zero or below and Max makes the force
    /// 0, which puts content back exactly at its origin.
    /// </summary>
    protected override void Step()
    {
        if (shakeScreenTime > 0f)
        {
            shakeScreenTime -= Clock.Delta;
            float force = Math.Max(0f, shakeScreenTime / ShakeSeconds) * 7f;
            content.LocalPosition = new Vector3(
                MathF.Sin(shakeScreenTime * 90f) * force,
                MathF.Cos(shakeScreenTime * 71f) * force,
                0f
            );
        }
    }

    /// <summary>
    /// IsWon is asked first, so LooksWon decides just between a run that ended and a plain failure.
    /// </summary>
    private string Heading =>
        settlement.IsWon ? Say("MISSION COMPLETE")
        : settlement.LooksWon ? Say("RUN ENDED")
        : Say("MISSION FAILED");

    private void ShowOutcome(bool won)
    {
        SceneObject place = outcome = Object.AddPanel(won ? "goWin" : "goLos", Object.Room()).Object;
        Area room = place.Room(),
            middle = room.Move(0f, 40f);
        // A touch anywhere on the panel goes to the same handler that closes the result.
        place.Add<TouchArea>().Clicked += OnCloseClick;
        place.Add<ContinueKey>();
        Fade(place, 0f, 1f, 0.3f);
        place.AddFill("Dusk", room, Palette.Ink, won ? 0.45f : 0.3f);
        if (won)
        {
            // The panel follows won, but the rays follow settlement.IsWon, so a run shown as a win
            // without being one gets warmth alone.
            AddLight(place, middle, hasRays: settlement.IsWon);
        }
        else
        {
            place.AddSprite("Blood", "rim", room).Color = Palette.DangerDeep;
            place.AddShade("Dark", room.BottomPart(360f), 0.9f, fromBottom: true);
        }

        place.AddSprite("Behind", "light", middle.Centre(1250f, 230f)).Color = ((Color)Palette.Ink).WithAlpha(won ? 0.6f : 0.85f);
        Picture title = place.AddTitle(
            "Title",
            Heading,
            middle.Centre(PageWidth, 54f),
            won ? Palette.Bone : Palette.Danger,
            isCentred: true
        );
        // Both start larger than life and shrink to full size: a win slams in within 0.24 s, a
        // loss sinks in over 0.9 s.
        ScaleIn(title.Object, from: won ? 1.5f : 1.12f, seconds: won ? 0.24f : 0.9f);
        Fill line = place.AddFill("Line", middle.Move(0f, -50f).Centre(0f, 2f), won ? Palette.Signal : Palette.Danger);
        // The line is created with no width and grows from its centre to 460 once 0.2 s have
        // passed.
        TweenWidth grow = Tween.Of<TweenWidth>(line.Object);
        grow.From = 0f;
        grow.To = 460f;
        grow.Duration = 0.7f;
        grow.Delay = 0.2f;
        grow.Ease = Ease.OutCubic;
        grow.ResetToBeginning();
        grow.PlayForward();
        if (!won)
        {
            place.AddLabel(
                "Cause",
                CauseOfLoss(),
                TypeScale.Heading,
                middle.Move(0f, -80f).Centre(840f, 32f),
                align: TextAlign.Centre
            );
        }
    }

    /// <summary>Its words go at once. Its shade stays until the report has faded in, or the battle would flash up between them.</summary>
    private static void GiveWay(SceneObject outcome)
    {
        // Which of these children exist depends on the outcome: Cause is added for a loss, Warmth
        // and Rays for a win. A missing one is skipped.
        foreach (string words in (string[])["Title", "Line", "Cause", "Rays", "Warmth"])
        {
            outcome.Child(words)?.Active = false;
        }

        Fade(outcome, 1f, 0f, 0.4f, delay: 0.25f).Ended = () => outcome.Active = false;
    }

    /// <summary>Beams that turn slowly behind the words, and warmth over the street.</summary>
    private static void AddLight(SceneObject place, Area middle, bool hasRays)
    {
        Sprite warmth = place.AddLight("Warmth", "light", middle.Centre(1500f, 800f), Palette.Signal, 0.5f);
        Fade(warmth.Object, 0f, 1f, 0.3f);
        if (!hasRays)
        {
            return;
        }

        // One turn in 90 s is 4 degrees a second, and looping from -360 back to 0 shows no jump.
        Sprite rays = place.AddLight("Rays", "rays", middle.Centre(1300f, 1300f), Palette.Signal, 0.75f);
        TweenRotation rotation = Tween.Of<TweenRotation>(rays.Object);
        rotation.To = new Vector3(0f, 0f, -360f);
        rotation.Duration = 90f;
        rotation.Style = TweenStyle.Loop;
        rotation.PlayForward();
        Fade(rays.Object, 0f, 1f, 0.5f);
    }

    /// <summary>The title of the report. A victory is stamped on it, a defeat fades in.</summary>
    private void AddTitle(Area place, bool won)
    {
        lbtitle_Highlight = content.AddLight(
            nameof(lbtitle_Highlight),
            "light",
            place.LeftPart(760f).Centre(1000f, 200f),
            won ? Palette.Signal : Palette.Danger,
            0.3f
        );
        // The title takes the width its letters need at this height, but no more than the place
        // offers.
        float width = Math.Min(place.Width, new StencilTitle(Heading, default).WidthAt(place.Height));
        lbtitle = content.AddTitle(nameof(lbtitle), Heading, place.LeftPart(width), won ? Palette.Bone : Palette.Danger);
        Play(EffectID.ResultEffect);
        if (won)
        {
            // Hidden until the stamp lands, when FinishScaleTitle turns it on again.
            lbtitle_Highlight.Object.Active = false;
            ScaleIn(lbtitle.Object, from: 2.2f, seconds: 0.2f).Ended = FinishScaleTitle;
        }
        else
        {
            Fade(lbtitle.Object, 0f, 1f, 0.6f);
        }
    }

    /// <summary>The stamp lands: the content shakes and particles scatter.</summary>
    private void FinishScaleTitle()
    {
        shakeScreenTime = ShakeSeconds;
        ScatterPaint();
        lbtitle_Highlight.Object.Active = true;
        Fade(lbtitle_Highlight.Object, 1f, 0.75f, 0.3f).Ended = FinishHighlightTitle;
    }

    private void FinishHighlightTitle()
    {
        // Holds at 0.75 for a second before it dims, and starts where the previous fade stopped so
        // that the brightness does not jump.
        TweenAlpha calm = Fade(lbtitle_Highlight.Object, 0.75f, 0.5f, 0.25f, delay: 1f);
        calm.Ended = FinishHighlightTitle2;
    }

    /// <summary>
    /// Style is set on the returned tween because Fade puts it to Once. From here the highlight
    /// swings between 0.5 and 0.25.
    /// </summary>
    private void FinishHighlightTitle2() => Fade(lbtitle_Highlight.Object, 0.5f, 0.25f, 1f).Style = TweenStyle.PingPong;

    private void ScatterPaint()
    {
        // The fixed seed scatters the specks the same way each time. The order of the draws below
        // is part of that pattern, so adding or moving one changes it.
        var rng = new Random(11);
        Vector2 size = lbtitle.Size;
        for (int i = 0; i < 26; i++)
        {
            // Each speck flies 40 to 130 units in any direction and is 2 to 5 units wide.
            float angle = rng.NextSingle() * MathF.Tau,
                far = 40f + 90f * rng.NextSingle(),
                particleSize = 2f + 3f * rng.NextSingle();
            // Starts somewhere within the title's rectangle, as the random offset runs from minus
            // half to plus half of its size.
            Vector3 from =
                lbtitle.Object.LocalPosition
                + new Vector3((rng.NextSingle() - 0.5f) * size.X, (rng.NextSingle() - 0.5f) * size.Y, 0f);
            Fill particle = content.AddFill(
                "Speck",
                new Area(from.X, from.Y, particleSize, particleSize),
                i % 3 == 0 ? Palette.Signal : Palette.Bone
            );
            ValueTween
                .Move(particle.Object, from + new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0f) * far, 0.6f, Ease.OutCubic)
                .IsRealTime = true;
            // The fade lasts as long as the flight, 0.6 s, and its end destroys the speck, so none
            // are left on content.
            Fade(particle.Object, 0.9f, 0f, 0.6f).Ended = particle.Object.Destroy;
        }
    }

    /// <summary>
    /// Returns the scale tween, not the fade, so an Ended set by the caller belongs to the scaling.
    /// </summary>
    private static TweenScale ScaleIn(SceneObject thing, float from, float seconds)
    {
        Fade(thing, 0f, 1f, seconds);
        return TweenScale.Play(thing, from, 1f, seconds, Ease.InQuad);
    }

    /// <summary>
    /// Starts the fade at once and returns it, so callers can still set Ended or Style on it. Delay
    /// and style are written on each call, so nothing has to be reset beforehand.
    /// </summary>
    private static TweenAlpha Fade(SceneObject thing, float from, float to, float seconds, float delay = 0f)
    {
        TweenAlpha fade = Tween.Of<TweenAlpha>(thing);
        fade.From = from;
        fade.To = to;
        fade.Duration = seconds;
        fade.Delay = delay;
        fade.Style = TweenStyle.Once;
        fade.ResetToBeginning();
        fade.PlayForward();
        return fade;
    }
}
