using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>What comes out of bodies.</summary>
public static partial class Specks
{
    /// <summary>Blood of the dead: dark, and dull in the air.</summary>
    public static readonly Color Blood = Color.FromBytes(122, 10, 10);

    /// <summary>A sheet of blood that tears open in the air where the bullet went in.</summary>
    public static ParticleSystem BloodSplash(SceneObject parent, float size = 1f) => Add(parent, "Blood splash", Sheet.Splash, Sheet.SplashKinds, splash =>
    {
        (splash.TakesLight, splash.Colors, splash.StartColor, splash.OtherStartColor) =
            (true, solid, Blood.WithAlpha(0.95f), Blood.Times(0.62f).WithAlpha(0.95f));
        (splash.StartLife, splash.StartSpeed, splash.Cone) = ((0.14f, 0.32f), (0.6f, 2.6f), 70f);
        (splash.StartSize, splash.EndSize, splash.Growth) = ((0.30f * size, 0.52f * size), 1.8f, 0.35f);
        (splash.Pull, splash.Drag) = (gravity * 0.35f, 2f);
    });

    /// <summary>Drops fly on and fall.</summary>
    public static ParticleSystem BloodDrops(SceneObject parent, float size = 1f) => Add(parent, "Blood drops", Sheet.Spot, 1, drops =>
    {
        (drops.TakesLight, drops.Colors, drops.StartColor, drops.OtherStartColor) = (true, solid, Blood, Blood.Times(0.6f));
        (drops.StartLife, drops.StartSpeed, drops.StartSize) = ((0.4f, 0.9f), (1f, 5f * size), (0.022f, 0.075f * size));
        (drops.Cone, drops.Pull, drops.Streak) = (65f, gravity, 0.022f);
    });

    /// <summary>What hangs in the air for a moment.</summary>
    public static ParticleSystem BloodMist(SceneObject parent, float size = 1f) => Add(parent, "Blood mist", Sheet.Smoke, Sheet.SmokeKinds, mist =>
    {
        (mist.TakesLight, mist.Colors, mist.StartColor) = (true, drift, Blood.WithAlpha(0.55f));
        (mist.StartLife, mist.StartSpeed, mist.Cone) = ((0.30f, 0.65f), (0.4f, 1.8f * size), 75f);
        (mist.StartSize, mist.EndSize, mist.Growth, mist.Drag) = ((0.30f * size, 0.52f * size), 2.4f, 0.4f, 3f);
    });

    /// <summary>Lumps that tumble and drop.</summary>
    public static ParticleSystem Flesh(SceneObject parent, float size = 1f) => Add(parent, "Flesh", Sheet.Flesh, Sheet.PieceKinds, flesh =>
    {
        (flesh.TakesLight, flesh.Colors, flesh.StartColor, flesh.OtherStartColor) = (true, solid, new Color(0.8f, 0.74f, 0.74f), new Color(0.42f, 0.38f, 0.38f));
        (flesh.StartLife, flesh.StartSpeed, flesh.StartSize) = ((0.8f, 1.5f), (2f, 6f * size), (0.04f, 0.12f * size));
        (flesh.Cone, flesh.Pull, flesh.Spin) = (80f, gravity, (-520f, 520f));
    });

    /// <summary>Burning spit and boiling bodies.</summary>
    public static ParticleSystem Acid(SceneObject parent, Color color, float size = 1f) => Add(parent, "Acid", Sheet.Splash, Sheet.SplashKinds, acid =>
    {
        (acid.Colors, acid.StartColor, acid.OtherStartColor) = (tearing, color, color.Times(0.6f));
        (acid.StartLife, acid.StartSpeed, acid.Cone) = ((0.25f, 0.5f), (1f, 4f * size), 120f);
        (acid.StartSize, acid.EndSize, acid.Growth, acid.Pull, acid.Drag) = ((0.3f * size, 0.7f * size), 2.2f, 0.5f, gravity * 0.4f, 2f);
    });
}
