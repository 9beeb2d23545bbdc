using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>Smoke and dust, lit by what burns and shines near by.</summary>
public static partial class Specks
{
    /// <summary>Heavy smoke that climbs for seconds.</summary>
    public static ParticleSystem BlackSmoke(SceneObject parent, float size = 1f) => Add(parent, "Black smoke", Sheet.Smoke, Sheet.SmokeKinds, smoke =>
    {
        (smoke.TakesLight, smoke.Colors, smoke.StartColor, smoke.OtherStartColor) =
            (true, drift, Color.FromBytes(84, 80, 78, 205), Color.FromBytes(46, 44, 44, 235));
        (smoke.StartLife, smoke.StartSpeed, smoke.Cone, smoke.Radius) = ((1.7f, 3.4f), (0.6f * size, 3.2f * size), 180f, 0.4f * size);
        (smoke.StartSize, smoke.EndSize, smoke.Growth) = ((0.9f * size, 1.7f * size), 2.4f, 0.5f);
        (smoke.Drag, smoke.Pull, smoke.StartTurn, smoke.Spin) = (2.2f, new Vector3(0f, 1.7f, 0f), (-40f, 40f), (-16f, 16f));
    });

    /// <summary>Thin smoke that curls up: a hot barrel, a fresh hole.</summary>
    public static ParticleSystem Smoke(SceneObject parent, float size = 1f) => Add(parent, "Smoke", Sheet.Wisp, Sheet.WispKinds, smoke =>
    {
        (smoke.TakesLight, smoke.Colors, smoke.StartColor) = (true, drift, Color.FromBytes(205, 208, 214, 88));
        (smoke.StartLife, smoke.StartSpeed, smoke.Cone) = ((0.6f, 1.3f), (0.15f, 0.7f), 30f);
        (smoke.StartSize, smoke.EndSize) = ((0.14f * size, 0.28f * size), 3f);
        (smoke.Drag, smoke.Pull, smoke.Spin) = (1.6f, new Vector3(0f, 0.5f, 0f), (-35f, 35f));
    });

    /// <summary>Dust of a wall or the ground, thrown out of the hit.</summary>
    public static ParticleSystem Dust(SceneObject parent, Color color, float size = 1f) => Add(parent, "Dust", Sheet.Smoke, Sheet.SmokeKinds, dust =>
    {
        (dust.TakesLight, dust.Colors, dust.StartColor, dust.OtherStartColor) = (true, drift, color.WithAlpha(0.62f), color.Times(0.8f).WithAlpha(0.5f));
        (dust.StartLife, dust.StartSpeed, dust.Cone) = ((0.45f, 1.1f), (0.8f * size, 3.6f * size), 32f);
        (dust.StartSize, dust.EndSize, dust.Growth) = ((0.12f * size, 0.26f * size), 4f, 0.5f);
        (dust.Drag, dust.Pull, dust.Spin) = (4.2f, new Vector3(0f, -0.25f, 0f), (-30f, 30f));
    });

    /// <summary>Grains that spurt out ahead of the dust.</summary>
    public static ParticleSystem Grit(SceneObject parent, Color color, float size = 1f) => Add(parent, "Grit", Sheet.Dust, 1, grit =>
    {
        (grit.TakesLight, grit.Colors, grit.StartColor) = (true, drift, color.WithAlpha(0.95f));
        (grit.StartLife, grit.StartSpeed, grit.Cone) = ((0.22f, 0.45f), (2f * size, 5f * size), 24f);
        (grit.StartSize, grit.EndSize, grit.Growth, grit.Drag, grit.Pull) = ((0.14f * size, 0.26f * size), 2.6f, 0.6f, 3.5f, gravity * 0.4f);
    });

    /// <summary>Dust that a blast drives along the ground.</summary>
    public static ParticleSystem GroundDust(SceneObject parent, Color color, float size = 1f) => Add(parent, "Ground dust", Sheet.Smoke, Sheet.SmokeKinds, dust =>
    {
        (dust.TakesLight, dust.Colors, dust.StartColor) = (true, drift, color.WithAlpha(0.42f));
        (dust.StartLife, dust.StartSpeed, dust.Cone) = ((0.9f, 1.8f), (5f * size, 9f * size), 180f);
        (dust.StartSize, dust.EndSize, dust.Growth, dust.Drag) = ((0.5f * size, 0.9f * size), 3f, 0.5f, 4.5f);
        (dust.Spin, dust.Flatness) = ((-25f, 25f), 0.12f);
    });

    /// <summary>Cold air that sinks and crawls.</summary>
    public static ParticleSystem Frost(SceneObject parent, float size = 1f) => Add(parent, "Frost", Sheet.Smoke, Sheet.SmokeKinds, frost =>
    {
        (frost.TakesLight, frost.Colors, frost.StartColor) = (false, drift, Color.FromBytes(186, 220, 240, 92));
        (frost.StartLife, frost.StartSpeed, frost.Cone, frost.Radius) = ((0.7f, 1.5f), (0.6f * size, 2.6f * size), 180f, 0.3f * size);
        (frost.StartSize, frost.EndSize, frost.Growth, frost.Drag, frost.Pull) = ((0.4f * size, 0.8f * size), 2.6f, 0.5f, 3f, new Vector3(0f, -0.7f, 0f));
    });
}
