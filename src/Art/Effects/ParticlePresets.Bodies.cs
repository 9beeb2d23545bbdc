using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>What comes out of bodies.</summary>
public static partial class ParticlePresets
{
    /// <summary>Zombie blood: dark, and dull in the air.</summary>
    public static readonly Color Blood = Color.FromBytes(112, 10, 10);

    /// <summary>Seconds: blood in front of a target is gone before the next shot is aimed.</summary>
    public const float BloodLife = 0.15f;

    /// <summary>Fine drops and a torn veil between them: what a bullet drives out of a wound, and larger, what bursts.</summary>
    public static ParticleSystem BloodSpray(SceneObject parent, float size = 1f) =>
        Add(parent, "Blood spray", ParticleAtlas.Spray, ParticleAtlas.SprayKinds, spray =>
        {
            spray.IsLit = true;
            spray.Colors = tearing;
            spray.StartColor = Blood.WithAlpha(0.95f);
            spray.OtherStartColor = Blood.Times(0.62f).WithAlpha(0.95f);
            spray.StartLife = (0.10f, BloodLife);
            spray.StartSpeed = (0.4f, 1.2f);
            spray.Cone = 70f;
            spray.StartSize = (0.11f * size, 0.19f * size);
            spray.EndSize = 3.5f;
            spray.Growth = 0.35f;
            spray.Acceleration = gravity * 0.35f;
            spray.Drag = 2f;
        });

    /// <summary>What a whole trunk holds, torn into sheets and threads.</summary>
    public static ParticleSystem BloodSheets(SceneObject parent) => Add(parent, "Blood sheets", ParticleAtlas.Splash, ParticleAtlas.SplashKinds, sheets =>
        {
            sheets.IsLit = true;
            sheets.Colors = tearing;
            sheets.StartColor = Blood.Times(0.9f).WithAlpha(0.95f);
            sheets.OtherStartColor = Blood.Times(0.35f).WithAlpha(0.95f);
            sheets.StartLife = (0.3f, 0.55f);
            sheets.StartSpeed = (0.8f, 3f);
            sheets.Cone = 180f;
            sheets.Radius = 0.16f;
            sheets.StartSize = (0.35f, 0.65f);
            sheets.EndSize = 1.8f;
            sheets.Growth = 0.5f;
            sheets.Acceleration = gravity * 0.6f;
            sheets.Drag = 2f;
            sheets.Spin = (-90f, 90f);
        });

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
            drops.StartSize = (0.006f, 0.012f + 0.010f * size);
            drops.Cone = 65f;
            drops.Acceleration = gravity;
            drops.Streak = 0.014f;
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
            flesh.ShrinksNearEye = true;
            flesh.StartColor = new Color(0.62f, 0.56f, 0.56f);
            flesh.OtherStartColor = new Color(0.30f, 0.27f, 0.27f);
            flesh.StartLife = (0.8f, 1.5f);
            flesh.StartSpeed = (2f, 6f * size);
            flesh.StartSize = (0.025f, 0.04f + 0.03f * size);
            flesh.Cone = 80f;
            flesh.Acceleration = gravity;
            flesh.Spin = (-520f, 520f);
        });

    /// <summary>Burning spit and boiling bodies: drops by the hundred, since a sheet of liquid as large as a man would be a cut-out shape.</summary>
    public static ParticleSystem Acid(SceneObject parent, Color color, float size = 1f) =>
        Add(parent, "Acid", ParticleAtlas.Spray, ParticleAtlas.SprayKinds, acid =>
        {
            acid.IsLit = true;
            acid.Colors = tearing;
            acid.StartColor = color;
            acid.OtherStartColor = color.Times(0.6f);
            acid.StartLife = (0.25f, 0.5f);
            acid.CountMultiplier = 2;
            acid.StartSpeed = (1f, 4f * size);
            acid.Cone = 180f;
            acid.Radius = 0.12f * size;
            acid.StartSize = (0.14f * size, 0.4f * size);
            acid.EndSize = 2.6f;
            acid.Length = 1.5f;
            acid.Growth = 0.5f;
            acid.Acceleration = gravity * 0.4f;
            acid.Drag = 2f;
        });
}
