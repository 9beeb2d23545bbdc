/*
 * Builds the object that draws bullets in flight: eight standing lines, switched off, and two
 * streak particle systems, all children of one tracer. Eff_BulletTrail on the tracer holds the two
 * systems in its fields. The scene's shared effects build one tracer for ordinary shots and one
 * for drones.
 */
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>What bullets in flight look like.</summary>
internal static class TracerEffects
{
    /// <summary>For battles against other players: enough for a shotgun's pellets in one frame.</summary>
    private const int StandingLines = 8;

    public static SceneObject Build(string name, SceneObject parent)
    {
        var tracer = new SceneObject(name, parent);
        for (int i = 0; i < StandingLines; i++)
        {
            new SceneObject("Line", tracer).Add<LineRenderer>(line =>
            {
                line.Texture = ParticleAtlas.Texture;
                line.Cell = ParticleAtlas.Bolt;
                line.IsAdditive = true;
                // Stays off until a shot needs it, so an idle tracer shows no lines.
                line.On = false;
            });
        }

        tracer.Add<Eff_BulletTrail>(made =>
        {
            made.trail = Streak("Trail", tracer);
            made.minigunTrail = Streak("Minigun trail", tracer);
            // Streak has already set what both trails share; from here on the minigun's alone
            // becomes three short, very fast streaks in a slight cone.
            made.minigunTrail.Burst = 3;
            made.minigunTrail.StartSpeed = (90f, 140f);
            made.minigunTrail.StartLife = (0.05f, 0.12f);
            made.minigunTrail.Cone = 1.5f;
            made.minigunTrail.StartSize = 0.015f;
            made.minigunTrail.Length = 60f;
        });
        return tracer;
    }

    private static ParticleSystem Streak(string name, SceneObject parent) =>
        new SceneObject(name, parent).Add<ParticleSystem>(streak =>
        {
            streak.Texture = ParticleAtlas.Texture;
            streak.Cell = ParticleAtlas.Streak;
            streak.IsAdditive = true;
            // Begins in the trail's own default colour and fades to a half-transparent pale
            // orange.
            streak.StartColor = Eff_BulletTrail.DEFAULT_COLOR;
            streak.EndColor = new Color(1f, 0.8f, 0.6f, 0.5f);
            streak.Cone = 0f;

            // About as long as persistence of vision.
            streak.Streak = 0.03f;
        });
}
