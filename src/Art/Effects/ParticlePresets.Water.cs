/*
 * Builds the parts of a splash in dark water: drops, foam, surface rings and a drifting stain.
 * Each method hands Add an atlas cell and a callback; Add makes a child object, fills in shared
 * defaults and then runs the callback, so what is set here wins. Every callback starts with
 * Upright, and the tints of drops, foam and rings all derive from peaty. The methods only
 * configure and return a system; how many particles to emit, and when, is left to the caller.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>What open water does when something falls into it. A scale of 1 is a body's.</summary>
public static partial class ParticlePresets
{
    private static readonly Color peaty = Color.FromBytes(150, 166, 140);

    /// <summary>A crown of drops that falls back.</summary>
    public static ParticleSystem WaterDrops(SceneObject parent) => Add(parent, "Water drops", ParticleAtlas.Drop, ParticleAtlas.DropKinds, drops =>
        {
            Upright(drops);
            drops.IsLit = true;
            drops.Colors = solid;
            drops.StartColor = peaty.WithAlpha(0.8f);
            // WithAlpha comes last, so both tints end at alpha 0.8 whatever Times does to alpha.
            // The darker one is about (90, 100, 84) in bytes.
            drops.OtherStartColor = peaty.Times(0.6f).WithAlpha(0.8f);
            drops.StartLife = (0.35f, 0.75f);
            drops.StartSpeed = (1.2f, 3.6f);
            drops.StartSize = (0.012f, 0.035f);
            drops.Cone = 42f;
            drops.Radius = 0.2f;
            // Without drag, a drop thrown straight up at 3.6 is back at its starting height after
            // 2 * 3.6 / 9.8, about 0.73 s, just within the longest life of 0.75 s.
            drops.Acceleration = gravity;
            drops.Streak = 0.02f;
        });

    /// <summary>The veil between the drops.</summary>
    public static ParticleSystem WaterFoam(SceneObject parent) => Add(parent, "Water foam", ParticleAtlas.Spray, ParticleAtlas.SprayKinds, foam =>
        {
            Upright(foam);
            foam.IsLit = true;
            foam.Colors = tearing;
            foam.StartColor = peaty.WithAlpha(0.55f);
            foam.StartLife = (0.25f, 0.45f);
            foam.StartSpeed = (0.8f, 1.8f);
            foam.StartSize = (0.3f, 0.5f);
            foam.EndSize = 2.2f;
            foam.Growth = 0.5f;
            foam.Cone = 30f;
            foam.Acceleration = gravity * 0.4f;
        });

    /// <summary>Rings that run outwards on the surface.</summary>
    public static ParticleSystem WaterRings(SceneObject parent) => Add(parent, "Water rings", ParticleAtlas.Ring, 1, rings =>
        {
            Upright(rings);
            rings.IsDecal = true;
            rings.IsLit = true;
            rings.DrawOrder = -7;
            rings.StartColor = peaty.WithAlpha(0.30f);
            rings.StartLife = (0.9f, 2f);
            // The rings stay where they are emitted; only their growth carries the edge outwards.
            rings.StartSpeed = 0f;
            rings.StartSize = (0.25f, 0.4f);
            rings.EndSize = 6f;
            rings.Growth = 0.7f;
        });

    /// <summary>Blood or bile that hangs below the surface.</summary>
    public static ParticleSystem WaterCloud(SceneObject parent) => Add(parent, "Water cloud", ParticleAtlas.Smoke, ParticleAtlas.SmokeKinds, cloud =>
        {
            Upright(cloud);
            cloud.IsDecal = true;
            cloud.IsLit = true;
            cloud.DrawOrder = -8;
            cloud.Colors = drift;
            cloud.StartLife = (6f, 9f);
            cloud.StartSpeed = 0f;
            cloud.EndSize = 2.6f;
            cloud.Growth = 0.5f;
            cloud.Spin = (-5f, 5f);
            // Replaces the 160 that Add has just set. Start colour and size are not set here, so a
            // caller that needs particular ones must give them.
            cloud.MaxCount = 40;
        });

    /// <summary>
    /// Points the forward axis, around which the cone opens, along the parent's up axis. The turn
    /// is local, so a tilted parent tilts the splash too.
    /// </summary>
    private static void Upright(ParticleSystem particles) => particles.Object.LocalRotation = Angles.LookRotation(Vector3.UnitY);
}
