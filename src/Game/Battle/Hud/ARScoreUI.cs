using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Battle.Hud;

/// <summary>The score of an AR battle. What a kill adds is counted up over some frames.</summary>
public sealed class ARScoreUI : Component
{
    private const int FramesSkipped = 1,
        StepsPerKill = 10;

    private Label Multi = null!,
        Score = null!;
    private TweenScale TS_Score = null!;
    private int multi_current = 1,
        score_append,
        append_score_per_frame = StepsPerKill;
    private int append_frameCount;

    /// <summary>The counter of the AR battle under way; none in other battles.</summary>
    public static ARScoreUI? Instance =>
        Core.VSystem.instance?.missiontype == Core.MissionType.AR ? MainUIEvent.Instance?.ARScore : null;

    /// <summary>As it is shown.</summary>
    public int score_current { get; private set; }

    /// <summary>With what is still being counted up: the last kills count even when the HUD stops before it has shown them.</summary>
    public int GetCurrentScore() => score_current + score_append;

    public void SetMulti(int multi)
    {
        multi_current = Math.Max(1, multi);
        Multi.Text = $"x{multi_current}";
    }

    public void SetAppendScore(int score)
    {
        score_append += score * multi_current;
        append_score_per_frame = Math.Max(1, score_append / StepsPerKill);
        if (score_append > 0)
        {
            TS_Score.ResetToBeginning();
            TS_Score.PlayForward();
        }
    }

    protected override void Created()
    {
        Area row = Object.Room().TopPart(38f);
        Object.AddIcon("Icon", "star", row.LeftPart(Metrics.IconSmall));
        Multi = Object.AddLabel("Multi", "x1", TypeScale.Figure, row.WithoutLeft(30f).LeftPart(32f), Palette.Signal).OverScene();
        Score = Object
            .AddLabel("Score", "0", TypeScale.Headline with { TabularDigits = true }, row.WithoutLeft(66f).LeftPart(150f))
            .OverScene();
        TS_Score = Score.Object.Add<TweenScale>(tween =>
        {
            tween.From = Vector3.One;
            tween.To = new Vector3(1.1f, 1.1f, 1f);
            tween.Duration = 0.09f;
            tween.Style = TweenStyle.PingPong;
            tween.On = false;
        });
    }

    protected override void Step()
    {
        if (score_append < 1 || Clock.Frame - append_frameCount <= FramesSkipped)
        {
            return;
        }

        append_frameCount = Clock.Frame;
        int step = Math.Min(append_score_per_frame, score_append);
        score_current += step;
        score_append -= step;
        Score.Text = $"{score_current}";
        if (score_append == 0)
        {
            TS_Score.ResetToBeginning();
            TS_Score.On = false;
        }
    }
}
