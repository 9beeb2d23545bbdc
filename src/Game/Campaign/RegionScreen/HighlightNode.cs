/*
 * Covers the screen, marks a target with an outline, an arrow and a caption, and passes a click on
 * the outlined frame to that target. Show stores the target, opens the screen and sizes the
 * outline. Step keeps everything at the target's place, and closes the screen once the target is
 * gone. A click starts a routine that sends OnClick to the target at the end of the frame and then
 * hides the screen.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>Points at a control and hands the next click on to it. Everything else waits.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/HighlightNode")]
public sealed class HighlightNode : GameScreen
{
    private const float Rim = 3f;

    private SplineRenderer highlight = null!;
    private Widget frame = null!;
    private Sprite arrow = null!,
        textbg = null!;
    private Label text = null!;
    private SceneObject? curtarget;

    public override ScreenLayer Layer => ScreenLayer.Guide;

    /// <param name="size">Width and height of what the outline goes around.</param>
    /// <param name="dir">Has no effect: the arrow is always below.</param>
    public void Show(SceneObject target, Vector3 size, int dir, string str)
    {
        // Set before Open, since Step closes the screen when there is no live target.
        curtarget = target;
        Open();
        // Adds 4 * 3 = 12 units to the width and the height: a target of 290 by 74 gets a frame of
        // 302 by 86 and an outline of 299 by 83.
        frame.Size = new Vector2(size.X, size.Y) + new Vector2(4f * Rim);
        highlight.Reset(new Vector3(frame.Width - Rim, 0f, frame.Height - Rim));
        text.Text = str;
        Follow();
    }

    public void Hide() => Close();

    public void OnNodeClick() => StartRoutine(PassClickOn());

    protected override void Closed() => curtarget = null;

    protected override void Build()
    {
        Object.AddCover("Cover", 0.35f);

        frame = Object.AddGroup("Frame", new Area(0f, 0f, 100f, 100f));
        frame.Object.Add<TouchArea>().Clicked += OnNodeClick;
        frame.Object.Add<ContinueKey>();
        highlight = new SceneObject("Outline", frame.Object).Add<SplineRenderer>(line =>
            (line.width, line.Color) = (Rim, Palette.Signal)
        );
        arrow = frame.Object.AddSymbol("Arrow", "arrow", new Area(0f, 0f, 26f, 26f), Palette.Signal);
        arrow.Object.LocalAngles = new Vector3(0f, 0f, 90f);
        textbg = frame.Object.AddPlate("TextBg", "panel", new Area(0f, 0f, 100f, 34f));
        text = textbg.Object.AddLabel("Text", "", TypeScale.Strong, textbg.LocalRect, align: TextAlign.Centre);
        text.Fit = TextFit.Free;
    }

    /// <summary>The window may change, and the target with it.</summary>
    protected override void Step()
    {
        if (curtarget.Exists())
        {
            Follow();
        }
        else
        {
            Hide();
        }
    }

    private void Follow()
    {
        frame.Object.Position = curtarget!.Position;
        Area room = frame.LocalRect;
        // Swings 3 units either way, once in about 1.26 seconds, by real time.
        float sway = MathF.Sin((float)Clock.RealTime * 5f) * 3f;
        arrow.Object.LocalPosition = new Vector3(0f, room.Bottom - 20f + sway, 0f);
        // The plate is fitted to the caption, whose length differs from call to call.
        textbg.Width = text.TextWidth + 2f * Metrics.Gap;
        textbg.Object.LocalPosition = new Vector3(0f, room.Bottom - 56f, 0f);
    }

    /// <summary>The click that is being handled ends first.</summary>
    private IEnumerator<Wait> PassClickOn()
    {
        yield return Wait.EndOfFrame;
        // The target may have gone during the wait. Then the click is dropped, and the screen
        // still hides.
        curtarget.OrNone()?.Send("OnClick");
        Hide();
    }
}
