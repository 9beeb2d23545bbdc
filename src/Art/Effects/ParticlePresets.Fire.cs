using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>Everything that glows.</summary>
public static partial class ParticlePresets
{
    private static readonly Color[] burning =
    [
        new(1f, 0.92f, 0.8f, 0.8f),
        new(1f, 0.82f, 0.66f, 0.95f),
        new(0.95f, 0.62f, 0.45f, 0.9f),
        new(0.50f, 0.32f, 0.27f, 0.75f),
        new(0.16f, 0.14f, 0.14f, 0.5f),
        new(0.10f, 0.10f, 0.10f, 0f),
    ];

    /// <summary>White for as long as a frame lasts, then orange.</summary>
    private static readonly Color[] muzzleFire = [Color.White, Color.White, new(1f, 0.90f, 0.72f, 0.9f), new(1f, 0.62f, 0.32f, 0.35f)];

    private static readonly float[] flickering = [0f, 1f, 0.8f, 0.95f, 0.7f, 1f, 0.85f, 0.95f, 0.65f, 0.9f, 0.75f, 0.85f, 0.6f, 0.7f, 0.45f, 0.5f, 0.25f, 0f];

    /// <summary>The first instant of a blast.</summary>
    public static ParticleSystem Flash(SceneObject parent, float size = 1f) => Add(parent, "Flash", ParticleAtlas.Flare, 1, flash =>
        {
            flash.IsAdditive = true;
            flash.StartSpeed = 0f;
            flash.StartLife = (0.07f, 0.11f);
            flash.StartSize = (2.6f * size, 3.4f * size);
            flash.EndSize = 1.5f;
            flash.Growth = 0.5f;
            flash.EndColor = new Color(1f, 0.6f, 0.3f, 0f);
        });

    /// <summary>Light that fills the air around a flash.</summary>
    public static ParticleSystem Glow(SceneObject parent, Color color, float size = 1f, float seconds = 0.25f) =>
        Add(parent, "Glow", ParticleAtlas.Spot, 1, glow =>
        {
            glow.IsAdditive = true;
            glow.StartSpeed = 0f;
            glow.StartLife = seconds;
            glow.StartColor = color;
            glow.StartSize = size;
            glow.EndSize = 1.25f;
        });

    /// <summary>Fire that rolls outwards and cools to black smoke.</summary>
    public static ParticleSystem Fireball(SceneObject parent, float size = 1f) =>
        Add(parent, "Fireball", ParticleAtlas.Fireball, ParticleAtlas.FireballKinds, fire =>
        {
            fire.StartLife = (0.50f, 1.1f);
            fire.StartSpeed = (1.5f * size, 6.5f * size);
            fire.Cone = 180f;
            fire.Radius = 0.25f * size;
            fire.StartSize = (0.9f * size, 1.6f * size);
            fire.EndSize = 2.1f;
            fire.Growth = 0.45f;
            fire.Colors = burning;
            fire.Cools = 0.55f;
            fire.Drag = 5.5f;
            fire.Acceleration = new Vector3(0f, 3.2f, 0f);
            fire.Spin = (-50f, 50f);
        });

    /// <summary>The body of an explosion. It covers instead of adding light, or a dozen layers would sum to flat yellow.</summary>
    public static ParticleSystem Billows(SceneObject parent, float size = 1f) => Add(parent, "Billows", ParticleAtlas.Billow, ParticleAtlas.BillowKinds, fire =>
        {
            fire.SoftShare = 0.7f; // Who stands in it is a dark outline. Veiled by several layers he would be one in flat orange.
            fire.StartLife = (0.45f, 0.95f);
            fire.StartSpeed = (2f * size, 6.5f * size);
            fire.Cone = 85f;
            fire.Radius = 0.3f * size;
            fire.StartSize = (0.55f * size, 1.05f * size);
            fire.EndSize = 2.1f;
            fire.Growth = 0.45f;
            fire.Colors = [Color.White, new(1f, 0.95f, 0.9f), new(0.85f, 0.72f, 0.66f, 0.95f), new(0.48f, 0.40f, 0.40f, 0.7f), new(0.3f, 0.28f, 0.28f, 0f)];
            fire.Drag = 6f;
            fire.Acceleration = new Vector3(0f, 4.5f, 0f);
            fire.Spin = (-60f, 60f);
        });

    /// <summary>Glowing splinters that draw arcs.</summary>
    public static ParticleSystem Embers(SceneObject parent, float size = 1f) => Add(parent, "Embers", ParticleAtlas.Streak, 1, embers =>
        {
            embers.IsAdditive = true;
            embers.Colors = glowAndGo;
            embers.ShrinksNearEye = true;
            embers.StartLife = (0.5f, 1.3f);
            embers.StartSpeed = (5f * size, 14f * size);
            embers.StartSize = (0.025f, 0.06f);
            embers.StartColor = Color.FromBytes(255, 196, 110);
            embers.Cone = 75f;
            embers.Acceleration = gravity;
            embers.Drag = 1.1f;
            embers.Streak = 0.035f;
        });

    /// <summary>Short hot streaks where metal is hit.</summary>
    public static ParticleSystem Sparks(SceneObject parent) => Add(parent, "Sparks", ParticleAtlas.Streak, 1, sparks =>
        {
            sparks.IsAdditive = true;
            sparks.Colors = glowAndGo;
            sparks.ShrinksNearEye = true;
            sparks.StartLife = (0.14f, 0.45f);
            sparks.StartSpeed = (2.5f, 10f);
            sparks.StartSize = (0.016f, 0.038f);
            sparks.StartColor = Color.FromBytes(255, 216, 150);
            sparks.Cone = 62f;
            sparks.Acceleration = gravity;
            sparks.Drag = 2.2f;
            sparks.Streak = 0.032f;
        });

    /// <summary>A single small flash where a bullet strikes.</summary>
    public static ParticleSystem Strike(SceneObject parent, Color color, float size = 0.3f) => Add(parent, "Strike", ParticleAtlas.Flare, 1, strike =>
        {
            strike.IsAdditive = true;
            strike.StartSpeed = 0f;
            strike.StartLife = (0.04f, 0.06f);
            strike.StartSize = (size, size * 1.5f);
            strike.StartColor = color;
            strike.EndSize = 1.3f;
            strike.Object.LocalPosition = new Vector3(0f, 0f, size * 0.5f); // Else half of it would be in the ground.
        });

    /// <summary>One or two frames of fire at the muzzle, seen from behind the gun.</summary>
    public static ParticleSystem MuzzleFlash(SceneObject parent, float size = 1f) =>
        Add(parent, "Muzzle flash", ParticleAtlas.MuzzleBurst, ParticleAtlas.MuzzleBurstKinds, flash =>
        {
            flash.IsAdditive = true;
            flash.Cover = 0.5f;
            flash.IsLocalSpace = true;
            flash.IsSoft = false; // The barrel right behind it would thin it out.
            flash.StartLife = 0.034f;
            flash.StartSpeed = 0f;
            flash.StartSize = (0.17f * size, 0.23f * size); // A smaller one would hide behind the muzzle.
            flash.EndSize = 1.5f;
            flash.StartColor = Color.White;
            flash.OtherStartColor = Color.FromBytes(255, 226, 190);
            flash.Colors = muzzleFire;
        });

    /// <summary>The flame that stands out of the barrel.</summary>
    public static ParticleSystem MuzzleTongue(SceneObject parent, float size = 1f) =>
        Add(parent, "Muzzle tongue", ParticleAtlas.MuzzleJet, ParticleAtlas.MuzzleJetKinds, tongue =>
        {
            tongue.IsAdditive = true;
            tongue.Cover = 0.5f;
            tongue.IsLocalSpace = true;
            tongue.StartLife = 0.034f;
            tongue.StartSpeed = 0.6f;
            tongue.StartSize = (0.05f * size, 0.11f * size);
            tongue.Length = 3.2f;
            tongue.IsRooted = true;
            tongue.Cone = 7f;
            tongue.StartColor = Color.FromBytes(255, 226, 186);
            tongue.Colors = muzzleFire;
        });

    /// <summary>Something burns. Its flames shrink away: one that faded would be a see-through patch on pale ground.</summary>
    public static ParticleSystem Fire(SceneObject parent, float size = 1f) => Add(parent, "Fire", ParticleAtlas.Flame, ParticleAtlas.FlameKinds, fire =>
        {
            fire.IsUpright = true;
            fire.Cools = 1.7f;
            fire.Loops = true;
            fire.Rate = 22f;
            fire.StartLife = (0.32f, 0.62f);
            fire.StartSpeed = (0.4f * size, 1.0f * size);
            fire.Cone = 16f;
            fire.StartSize = (0.30f * size, 0.62f * size);
            fire.EndSize = 0.06f;
            fire.Growth = 2.2f;
            fire.Radius = 0.16f * size;
            fire.StartRotation = (-12f, 12f);
            fire.Spin = (-25f, 25f);
            fire.Colors = [new(1f, 0.8f, 0.5f, 0f), new(1f, 0.84f, 0.55f, 0.85f), new(1f, 0.70f, 0.36f, 0.85f), new(0.95f, 0.46f, 0.20f, 0.8f)];
            fire.Object.LocalRotation = Angles.LookRotation(Vector3.UnitY);
        });

    /// <summary>What a fire throws on the ground around it. It flickers.</summary>
    public static ParticleSystem Firelight(SceneObject parent, Color color, float size, float seconds) =>
        Add(parent, "Firelight", ParticleAtlas.Spot, 1, light =>
        {
            light.IsAdditive = true;
            light.IsDecal = true;
            light.Burst = 1; // Large as it is, several layers would cost too much.
            light.StartSpeed = 0f;
            light.StartLife = seconds;
            light.StartSize = size;
            light.StartColor = color.WithAlpha(0.42f);
            light.Colors = [.. flickering.Select(static strength => Color.White.WithAlpha(strength))];
            light.Object.LocalPosition = new Vector3(0f, 0.05f, 0f);
            light.Object.LocalRotation = Angles.LookRotation(Vector3.UnitY);
        });

    /// <summary>A ring of pressed air that runs outwards over the ground.</summary>
    public static ParticleSystem Shock(SceneObject parent, Color color, float size = 1f, float seconds = 0.32f) =>
        Add(parent, "Shock", ParticleAtlas.Ring, 1, ring =>
        {
            ring.IsAdditive = true;
            ring.Cover = 0.7f; // Several in a row must not burn out a pale ground.
            ring.IsDecal = true;
            ring.StartSpeed = 0f;
            ring.StartLife = seconds;
            ring.StartSize = 0.9f * size;
            ring.EndSize = 7f;
            ring.Growth = 0.55f;
            ring.StartColor = color;
            ring.Object.LocalPosition = new Vector3(0f, 0.06f, 0f);
            ring.Object.LocalRotation = Angles.LookRotation(Vector3.UnitY);
        });

    /// <summary>Light that opens towards the player: what struck here has gone no further.</summary>
    public static ParticleSystem Ripple(SceneObject parent, Color color, float size = 1f) => Add(parent, "Ripple", ParticleAtlas.Ripple, 1, ring =>
        {
            ring.IsAdditive = true;
            ring.StartSpeed = 0f;
            ring.StartLife = 0.34f;
            ring.StartSize = 0.3f * size;
            ring.EndSize = 4.5f;
            ring.Growth = 0.5f;
            ring.StartColor = color;
            ring.EndColor = color.WithAlpha(0f);
        });

    /// <summary>Crackling points of light.</summary>
    public static ParticleSystem Glints(SceneObject parent, Color color) => Add(parent, "Glints", ParticleAtlas.Spark, 1, glints =>
        {
            glints.IsAdditive = true;
            glints.StartColor = color;
            glints.Cone = 180f;
            glints.Drag = 3f;
            glints.StartLife = (0.15f, 0.5f);
            glints.StartSpeed = (0.5f, 3.5f);
            glints.StartSize = (0.05f, 0.22f);
            glints.EndSize = 0.3f;
        });
}
