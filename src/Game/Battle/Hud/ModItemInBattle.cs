/*
 * Shows a mod's icon over a light that flares when PlayEffect is called. Pose sets the time left,
 * the glow and the size together, and Step calls it with less time in each frame until none is
 * left.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;

namespace SableFen.Game.Battle.Hud;

/// <summary>An equipped mod's icon, which throbs and glows for a second whenever the mod fires.</summary>
public sealed class ModItemInBattle : Component
{
    private Sprite glow = null!;
    private ModIcon icon = null!;
    private float left;

    public void SetData(ModRecord mod) => icon.Show(mod);

    /// <summary>
    /// A call during the effect starts the full second again.
    /// </summary>
    public void PlayEffect() => Pose(1f);

    protected override void Created()
    {
        glow = Object.AddSprite("Glow", "light", Object.Room().Inset(-Metrics.Margin));
        icon = ModIcon.Add(Object, Object.Room());
        Pose(0f);
    }

    protected override void Step()
    {
        if (left > 0f)
        {
            Pose(MathF.Max(0f, left - Clock.Delta));
        }
    }

    private void Pose(float secondsLeft)
    {
        glow.Alpha = left = secondsLeft;
        // The swing dies away with the time left: the scale is 1.5 at 1 second, 1 at 0.75, 1.25 at
        // 0.5 and 1 at the end.
        Object.LocalScale = new(1f + 0.5f * left * MathF.Abs(MathF.Cos(left * MathF.Tau)));
    }
}
