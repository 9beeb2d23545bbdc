/*
 * Puts a figure on a model stage and keeps its yaw: dragging changes it at once, and after 2.5
 * seconds without a drag Step eases it back to a slow sway. Build must have set the figure before
 * Step runs.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>Shows a figure on a screen, which can be turned by dragging.</summary>
public sealed class FighterStage : Component
{
    private const float Facing = 168f,
        Height = 2.1f;

    private SceneObject figure = null!;
    private float yaw = Facing,
        untouched;

    public static FighterStage Add(SceneObject parent, string name, Area place, SceneObject figure) =>
        parent.AddGroup(name, place).Object.Add<FighterStage>(stage => stage.Build(figure));

    /// <summary>Left alone it turns back and sways a little.</summary>
    protected override void Step()
    {
        untouched += Clock.RealDelta;
        if (untouched > 2.5f)
        {
            // The rest angle swings between 156 and 180 degrees, once in about 16 seconds.
            float rest = Facing + MathF.Sin((float)Clock.RealTime * 0.4f) * 12f;
            // The remainder picks the shorter way round: from -170 to 168 it turns by -22, not
            // 338. The exponential keeps the easing speed independent of the frame rate.
            yaw += MathF.IEEERemainder(rest - yaw, 360f) * (1f - MathF.Exp(-1.6f * Clock.RealDelta));
        }

        figure.LocalRotation = Angles.ToRotation(0f, yaw);
    }

    private void Build(SceneObject shown)
    {
        figure = shown;
        ModelStage stage = ModelStage.Add(Object);
        stage.Frame(Height, Height / 2f - 0.08f);
        figure.SetParent(stage.Floor, keepPose: false);
        Object.Add<TouchArea>().Dragged += moved =>
        {
            untouched = 0f;
            yaw -= moved.X * 0.6f;
        };
    }
}
