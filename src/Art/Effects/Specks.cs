/*
 * Makes particle systems for blood, fire, smoke and debris. A public method gives Add a name and a
 * function that sets the look; Add creates an object under the parent and returns the system on
 * it. Fire sets Loops and a Rate, while the others set neither and are meant to be emitted from.
 * No system is kept here, so the caller has to hold on to what it gets.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>
/// Ready particle systems, each a child of the object it is added to. Effects are put together from them: emit from each
/// what the moment asks for.
/// </summary>
public static class Specks
{
    /// <summary>
    /// One pull for falling bits. Light ones take a share of it: snow 0.6 and scraps 0.35, which
    /// gives 5.88 and 3.43 downwards.
    /// </summary>
    private static readonly Vector3 gravity = new(0f, -9.8f, 0f);

    /// <summary>Drops fly on with the bullet and fall.</summary>
    public static ParticleSystem BloodDrops(SceneObject parent) => Add(parent, "Blood drops", drops =>
    {
        (drops.StartLife, drops.StartSpeed, drops.StartSize) = ((0.35f, 0.8f), (0.8f, 4.4f), (0.012f, 0.045f));
        (drops.StartColor, drops.OtherStartColor) = (Color.FromBytes(90, 6, 8, 245), Color.FromBytes(150, 6, 8, 245));
        (drops.Cone, drops.Pull, drops.Streak, drops.EndColor) = (55f, gravity, 0.022f, new Color(1f, 1f, 1f, 0.6f));
    });

    /// <summary>What hangs in the air for a moment where a body was hit.</summary>
    public static ParticleSystem BloodMist(SceneObject parent) => Add(parent, "Blood mist", mist =>
    {
        // Mist, smoke, dust and blast share Puff, so a change to that texture shows in all four.
        mist.Texture = EffectTextures.Puff;
        (mist.StartLife, mist.StartSpeed, mist.StartSize, mist.EndSize) = ((0.30f, 0.55f), (0.4f, 1.6f), (0.16f, 0.36f), 2.2f);
        (mist.StartColor, mist.Cone, mist.Drag) = (Color.FromBytes(104, 9, 10, 150), 70f, 3f);
    });

    /// <summary>Two or three frames of fire at the muzzle.</summary>
    public static ParticleSystem MuzzleFlash(SceneObject parent) => Add(parent, "Muzzle flash", flash =>
    {
        (flash.Texture, flash.Glows, flash.MovesAlong) = (EffectTextures.Flare, true, true);
        (flash.StartLife, flash.StartSpeed, flash.StartSize, flash.EndSize) = (0.06f, 0f, (0.34f, 0.46f), 1.25f);
        (flash.StartColor, flash.EndColor) = (Color.FromBytes(255, 196, 112), new Color(1f, 0.7f, 0.4f, 0.2f));
    });

    /// <summary>
    /// Sets no Texture, as BloodDrops sets none, so both keep what a new system starts with. Streak
    /// is what gives these two their look.
    /// </summary>
    public static ParticleSystem Sparks(SceneObject parent) => Add(parent, "Sparks", sparks =>
    {
        sparks.Glows = true;
        (sparks.StartLife, sparks.StartSpeed, sparks.StartSize) = ((0.10f, 0.35f), (2f, 8f), (0.006f, 0.014f));
        (sparks.StartColor, sparks.EndColor) = (Color.FromBytes(255, 214, 140), new Color(1f, 0.5f, 0.2f, 0f));
        (sparks.Cone, sparks.Pull, sparks.Streak, sparks.Drag) = (60f, gravity, 0.030f, 1.5f);
    });

    /// <summary>Thin smoke that drifts up.</summary>
    public static ParticleSystem Smoke(SceneObject parent) => Add(parent, "Smoke", smoke =>
    {
        // Pull points up here, against the sign of gravity, so smoke rises while Drag takes away
        // its first push.
        smoke.Texture = EffectTextures.Puff;
        (smoke.StartLife, smoke.StartSpeed, smoke.StartSize, smoke.EndSize) = ((0.7f, 1.4f), (0.1f, 0.5f), (0.10f, 0.22f), 3.2f);
        (smoke.StartColor, smoke.Pull, smoke.Drag, smoke.Spin) = (Color.FromBytes(150, 155, 165, 70), new Vector3(0f, 0.4f, 0f), 1.2f, (-40f, 40f));
    });

    /// <summary>Dust of the wall or ground that was hit.</summary>
    public static ParticleSystem Dust(SceneObject parent) => Add(parent, "Dust", dust =>
    {
        // Gravity is left out on purpose of the look: Drag uses up the first push and the dust
        // stays hanging instead of falling.
        dust.Texture = EffectTextures.Puff;
        (dust.StartLife, dust.StartSpeed, dust.StartSize, dust.EndSize) = ((0.35f, 0.8f), (0.6f, 2f), (0.10f, 0.20f), 3.5f);
        (dust.StartColor, dust.Drag, dust.Cone) = (Color.FromBytes(148, 142, 132, 130), 3.5f, 35f);
    });

    /// <summary>Splinters that jump off and fall.</summary>
    public static ParticleSystem Chips(SceneObject parent, Color color) => Add(parent, "Chips", chips =>
    {
        chips.Texture = EffectTextures.Shard;
        (chips.StartLife, chips.StartSpeed, chips.StartSize) = ((0.5f, 1.1f), (1f, 4f), (0.015f, 0.05f));
        (chips.StartColor, chips.OtherStartColor, chips.EndColor) = (color, color.Times(0.6f), new Color(1f, 1f, 1f, 0.8f));
        (chips.Cone, chips.Pull, chips.Spin) = (60f, gravity, (-700f, 700f));
    });

    /// <summary>
    /// Loops and Rate keep this one going without the caller emitting, so whoever adds it must also
    /// end it.
    /// </summary>
    public static ParticleSystem Fire(SceneObject parent) => Add(parent, "Fire", fire =>
    {
        (fire.Texture, fire.Glows, fire.Loops, fire.Rate) = (EffectTextures.Flame, true, true, 26f);
        (fire.StartLife, fire.StartSpeed, fire.StartSize, fire.EndSize) = ((0.35f, 0.7f), (0.5f, 1.1f), (0.22f, 0.42f), 0.5f);
        (fire.StartTurn, fire.Spin, fire.Radius, fire.Cone) = ((-14f, 14f), (-30f, 30f), 0.16f, 12f);
        (fire.StartColor, fire.EndColor) = (Color.FromBytes(255, 168, 74, 190), new Color(1f, 0.35f, 0.12f, 0f));
        // Turned to face up, since the narrow cone of 12 opens around the way the object looks.
        // The rotation is local, so a tilted parent tilts the flames with it.
        fire.Object.LocalRotation = Angles.Looking(Vector3.UnitY);
    });

    /// <summary>A fireball: emit 14 and let smoke follow.</summary>
    public static ParticleSystem Blast(SceneObject parent) => Add(parent, "Blast", blast =>
    {
        (blast.Texture, blast.Glows) = (EffectTextures.Puff, true);
        (blast.StartLife, blast.StartSpeed, blast.StartSize, blast.EndSize) = ((0.25f, 0.55f), (1.5f, 6f), (0.8f, 1.6f), 2f);
        (blast.StartColor, blast.OtherStartColor) = (Color.FromBytes(255, 176, 88, 90), Color.FromBytes(255, 106, 34, 90));
        (blast.EndColor, blast.Cone, blast.Drag) = (new Color(0.8f, 0.3f, 0.12f, 0f), 180f, 5f);
    });

    /// <summary>
    /// Each call makes a new child, so two calls with one name give two systems. The look can reach
    /// the new object through Object, as Fire does to turn itself.
    /// </summary>
    private static ParticleSystem Add(SceneObject parent, string name, Action<ParticleSystem> look) =>
        new SceneObject(name, parent).Add(look);
}
