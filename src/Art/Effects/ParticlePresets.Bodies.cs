using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>What comes out of bodies.</summary>
public static partial class ParticlePresets
{
    /// <summary>Zombie blood: dark, and dull in the air.</summary>
    public static readonly Color Blood = Color.FromBytes(112, 10, 10);

    /// <summary>Seconds: blood in front of a target is gone before the next shot is aimed.</summary>
    public const float BloodLife = 0.15f;

    /// <summary>A sheet of blood that tears open in the air where something bursts.</summary>
    public static ParticleSystem BloodSplash(SceneObject parent, float size = 1f) =>
        Add(parent, "Blood splash", ParticleAtlas.Splash, ParticleAtlas.SplashKinds, splash => Burst(splash, size));

    /// <summary>Fine drops that a bullet drives out of a wound.</summary>
    public static ParticleSystem BloodSpray(SceneObject parent, float size = 1f) =>
        Add(parent, "Blood spray", ParticleAtlas.Spray, ParticleAtlas.SprayKinds, spray =>
        {
            Burst(spray, size);
            spray.StartSize = (0.11f * size, 0.19f * size);
            spray.EndSize = 3.5f;
            spray.Colors = tearing;
        });

    private static void Burst(ParticleSystem splash, float size)
    {
        splash.IsLit = true;
        splash.Colors = solid;
        splash.StartColor = Blood.WithAlpha(0.95f);
        splash.OtherStartColor = Blood.Times(0.62f).WithAlpha(0.95f);
        splash.StartLife = (0.10f, BloodLife);
        splash.StartSpeed = (0.4f, 1.2f);
        splash.Cone = 70f;
        splash.StartSize = (0.10f * size, 0.17f * size);
        splash.EndSize = 1.8f;
        splash.Growth = 0.35f;
        splash.Acceleration = gravity * 0.35f;
        splash.Drag = 2f;
    }

    /// <summary>Drops fly on and fall.</summary>
    public static ParticleSystem BloodDrops(SceneObject parent, float size = 1f) =>
        Add(parent, "Blood drops", ParticleAtlas.Drop, ParticleAtlas.DropKinds, drops =>
        {
            drops.IsLit = true;
            drops.Colors = solid;
            drops.StartColor = Blood;
            drops.OtherStartColor = Blood.Times(0.5f);
            drops.StartLife = (0.4f, 0.9f);
            drops.StartSpeed = (1f, 5f * size);
            drops.StartSize = (0.010f, 0.034f * size);
            drops.Cone = 65f;
            drops.Acceleration = gravity;
            drops.Streak = 0.010f;
        });

    /// <summary>What hangs in the air for a moment.</summary>
    public static ParticleSystem BloodMist(SceneObject parent, float size = 1f) =>
        Add(parent, "Blood mist", ParticleAtlas.Smoke, ParticleAtlas.SmokeKinds, mist =>
        {
            mist.IsLit = true;
            mist.Colors = drift;
            mist.StartColor = Blood.WithAlpha(0.55f);
            mist.StartLife = (0.10f, BloodLife);
            mist.StartSpeed = (0.4f, 1.8f * size);
            mist.Cone = 75f;
            mist.StartSize = (0.10f * size, 0.17f * size);
            mist.EndSize = 2.4f;
            mist.Growth = 0.4f;
            mist.Drag = 3f;
        });

    /// <summary>Lumps that tumble and drop.</summary>
    public static ParticleSystem Flesh(SceneObject parent, float size = 1f) => Add(parent, "Flesh", ParticleAtlas.Flesh, ParticleAtlas.PieceKinds, flesh =>
        {
            flesh.IsLit = true;
            flesh.Colors = solid;
            flesh.StartColor = new Color(0.8f, 0.74f, 0.74f);
            flesh.OtherStartColor = new Color(0.42f, 0.38f, 0.38f);
            flesh.StartLife = (0.8f, 1.5f);
            flesh.StartSpeed = (2f, 6f * size);
            flesh.StartSize = (0.04f, 0.12f * size);
            flesh.Cone = 80f;
            flesh.Acceleration = gravity;
            flesh.Spin = (-520f, 520f);
        });

    /// <summary>Burning spit and boiling bodies.</summary>
    public static ParticleSystem Acid(SceneObject parent, Color color, float size = 1f) =>
        Add(parent, "Acid", ParticleAtlas.Splash, ParticleAtlas.SplashKinds, acid =>
        {
            acid.Colors = tearing;
            acid.StartColor = color;
            acid.OtherStartColor = color.Times(0.6f);
            acid.StartLife = (0.25f, 0.5f);
            acid.StartSpeed = (1f, 4f * size);
            acid.Cone = 120f;
            acid.StartSize = (0.3f * size, 0.7f * size);
            acid.EndSize = 2.2f;
            acid.Growth = 0.5f;
            acid.Acceleration = gravity * 0.4f;
            acid.Drag = 2f;
        });
}
