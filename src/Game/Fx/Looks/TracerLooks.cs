/*
 * Builds a tracer object with two streak particle systems below it and hands both to the
 * Eff_BulletTrail on it. Streak sets what the two share, and Build then adjusts the minigun's.
 */
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>What bullets in flight look like.</summary>
internal static class TracerLooks
{
    public static SceneObject Build(string name, SceneObject parent)
    {
        var tracer = new SceneObject(name, parent);
        tracer.Add<Eff_BulletTrail>(made =>
        {
            // Keeps the values from Streak as they are, with a cone of 0, so it flies dead
            // straight; the minigun's scatters by 1.5.
            made.trail = Streak("Trail", tracer);
            made.minigunTrail = Streak("Minigun trail", tracer);
            (made.minigunTrail.Burst, made.minigunTrail.StartSpeed, made.minigunTrail.StartLife) = (3, (90f, 140f), (0.05f, 0.12f));
            (made.minigunTrail.Cone, made.minigunTrail.StartSize, made.minigunTrail.Length) = (1.5f, 0.015f, 60f);
        });
        return tracer;
    }

    private static ParticleSystem Streak(string name, SceneObject parent) => new SceneObject(name, parent).Add<ParticleSystem>(streak =>
    {
        (streak.Texture, streak.Cell, streak.Glows) = (Sheet.Texture, Sheet.Streak, true);
        (streak.StartColor, streak.EndColor, streak.Cone) = (Eff_BulletTrail.DEFAULT_COLOR, new Color(1f, 0.8f, 0.6f, 0.5f), 0f);

        // As long as the eye keeps what it saw.
        streak.Streak = 0.03f;
    });
}
