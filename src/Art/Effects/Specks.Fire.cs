/*
 * Sets up the glowing parts of shots, hits, blasts and burning things, each as a particle system
 * made through Add with a cell of the sheet, its number of variants and a callback for the look.
 * Fireball and Fire do not set Glows as the rest do; they set Cools and carry their own colour
 * lists, which darken or redden with age. Where a size is taken it scales start sizes, speeds or
 * radii but not lifetimes, so a bigger effect covers more ground in the same time. Embers scale
 * only in speed, and Sparks and Glints have fixed sizes. Fire alone loops at a rate; the others
 * set no rate here.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>Everything that glows.</summary>
public static partial class Specks
{
    /// <summary>
    /// The colours of a fireball from birth to death, shared by every Fireball, so an edit here
    /// changes them all. Red outlasts blue at first: their ratio goes from 1.25 in the first entry
    /// to about 2.1 in the third, which reads as orange. The last entry has equal channels, a dark
    /// grey. Alpha peaks at 0.95 in the second entry and must reach 0 in the last, or the smoke
    /// would vanish with a visible jump.
    /// </summary>
    private static readonly Color[] burning =
        [new(1f, 0.92f, 0.8f, 0.8f), new(1f, 0.82f, 0.66f, 0.95f), new(0.95f, 0.62f, 0.45f, 0.9f), new(0.50f, 0.32f, 0.27f, 0.75f), new(0.16f, 0.14f, 0.14f, 0.5f), new(0.10f, 0.10f, 0.10f, 0f)];

    /// <summary>The first instant of a blast.</summary>
    public static ParticleSystem Flash(SceneObject parent, float size = 1f) => Add(parent, "Flash", Sheet.Flare, 1, flash =>
    {
        (flash.Glows, flash.StartSpeed, flash.StartLife) = (true, 0f, (0.07f, 0.11f));
        (flash.StartSize, flash.EndSize, flash.Growth) = ((2.6f * size, 3.4f * size), 1.5f, 0.5f);
        // Alpha 0 lets the flash fade out within its life of at most 0.11 s. MuzzleFlash and
        // MuzzleTongue end at 0.15 and 0.1 instead: they live 0.034 s, about two frames at 60 a
        // second, too short for a fade to be seen.
        flash.EndColor = new Color(1f, 0.6f, 0.3f, 0f);
    });

    /// <summary>Light that fills the air around a flash.</summary>
    public static ParticleSystem Glow(SceneObject parent, Color color, float size = 1f, float seconds = 0.25f) => Add(parent, "Glow", Sheet.Spot, 1, glow =>
    {
        (glow.Glows, glow.StartSpeed, glow.StartLife, glow.StartColor) = (true, 0f, seconds, color);
        (glow.StartSize, glow.EndSize) = (size, 1.25f);
    });

    /// <summary>Fire that rolls outwards and cools to black smoke.</summary>
    public static ParticleSystem Fireball(SceneObject parent, float size = 1f) => Add(parent, "Fireball", Sheet.Fireball, Sheet.FireballKinds, fire =>
    {
        (fire.StartLife, fire.StartSpeed, fire.Cone, fire.Radius) = ((0.50f, 1.1f), (1.5f * size, 6.5f * size), 180f, 0.25f * size);
        (fire.StartSize, fire.EndSize, fire.Growth) = ((0.9f * size, 1.6f * size), 2.1f, 0.45f);
        (fire.Colors, fire.Cools, fire.Drag, fire.Pull, fire.Spin) = (burning, 0.55f, 5.5f, new Vector3(0f, 3.2f, 0f), (-50f, 50f));
    });

    /// <summary>Glowing splinters that draw arcs.</summary>
    public static ParticleSystem Embers(SceneObject parent, float size = 1f) => Add(parent, "Embers", Sheet.Streak, 1, embers =>
    {
        (embers.Glows, embers.Colors) = (true, glowAndGo);
        (embers.StartLife, embers.StartSpeed, embers.StartSize) = ((0.5f, 1.3f), (5f * size, 14f * size), (0.025f, 0.06f));
        (embers.StartColor, embers.Cone, embers.Pull, embers.Drag, embers.Streak) = (Color.FromBytes(255, 196, 110), 75f, gravity, 1.1f, 0.035f);
    });

    /// <summary>Short hot streaks where metal is hit.</summary>
    public static ParticleSystem Sparks(SceneObject parent) => Add(parent, "Sparks", Sheet.Streak, 1, sparks =>
    {
        (sparks.Glows, sparks.Colors) = (true, glowAndGo);
        (sparks.StartLife, sparks.StartSpeed, sparks.StartSize) = ((0.14f, 0.45f), (2.5f, 10f), (0.016f, 0.038f));
        (sparks.StartColor, sparks.Cone, sparks.Pull, sparks.Drag, sparks.Streak) = (Color.FromBytes(255, 216, 150), 62f, gravity, 2.2f, 0.032f);
    });

    /// <summary>A single small flash where a bullet strikes.</summary>
    public static ParticleSystem Strike(SceneObject parent, Color color, float size = 0.3f) => Add(parent, "Strike", Sheet.Flare, 1, strike =>
    {
        (strike.Glows, strike.StartSpeed, strike.StartLife) = (true, 0f, (0.04f, 0.06f));
        (strike.StartSize, strike.StartColor, strike.EndSize) = ((size, size * 1.5f), color, 1.3f);
    });

    /// <summary>One or two frames of fire at the muzzle, seen from behind the gun.</summary>
    public static ParticleSystem MuzzleFlash(SceneObject parent, float size = 1f) => Add(parent, "Muzzle flash", Sheet.MuzzleBurst, Sheet.MuzzleBurstKinds, flash =>
    {
        (flash.Glows, flash.MovesAlong, flash.StartLife, flash.StartSpeed) = (true, true, 0.034f, 0f);
        (flash.StartSize, flash.EndSize) = ((0.16f * size, 0.34f * size), 1.5f);
        (flash.StartColor, flash.OtherStartColor, flash.EndColor) = (Color.FromBytes(255, 236, 205), Color.FromBytes(255, 196, 130), new Color(1f, 0.55f, 0.25f, 0.15f));
    });

    /// <summary>The flame that stands out of the barrel.</summary>
    public static ParticleSystem MuzzleTongue(SceneObject parent, float size = 1f) => Add(parent, "Muzzle tongue", Sheet.MuzzleJet, Sheet.MuzzleJetKinds, tongue =>
    {
        (tongue.Glows, tongue.MovesAlong, tongue.StartLife, tongue.StartSpeed) = (true, true, 0.034f, 0.6f);
        (tongue.StartSize, tongue.Length, tongue.Cone) = ((0.07f * size, 0.16f * size), 3.2f, 7f);
        (tongue.StartColor, tongue.EndColor) = (Color.FromBytes(255, 226, 186), new Color(1f, 0.5f, 0.2f, 0.1f));
    });

    /// <summary>Something burns.</summary>
    public static ParticleSystem Fire(SceneObject parent, float size = 1f) => Add(parent, "Fire", Sheet.Flame, Sheet.FlameKinds, fire =>
    {
        (fire.Cools, fire.Loops, fire.Rate) = (1.7f, true, 22f);
        (fire.StartLife, fire.StartSpeed, fire.Cone) = ((0.32f, 0.62f), (0.4f * size, 1.0f * size), 16f);
        (fire.StartSize, fire.EndSize, fire.Radius) = ((0.30f * size, 0.62f * size), 0.7f, 0.16f * size);
        (fire.StartTurn, fire.Spin) = ((-12f, 12f), (-25f, 25f));
        // Alpha is 0 at both ends because flames are born and die all the time while the system
        // loops; one that started or ended visible would pop. At 22 flames a second, living 0.32
        // to 0.62 s, about 7 to 14 overlap at once, which hides the single fades. Red hardly drops
        // while green falls from 0.84 to 0.36, so the tips turn from yellow to red.
        fire.Colors = [new(1f, 0.8f, 0.6f, 0f), new(1f, 0.84f, 0.68f, 0.8f), new(1f, 0.66f, 0.46f, 0.62f), new(0.9f, 0.36f, 0.18f, 0f)];
        // Points the narrow 16 degree cone up. No Pull is set here, so this turn and the start
        // speed decide where the flames go. It is relative to the parent: on a tilted object the
        // fire leans with it.
        fire.Object.LocalRotation = Angles.Looking(Vector3.UnitY);
    });

    /// <summary>A ring of pressed air that runs outwards over the ground.</summary>
    public static ParticleSystem Shock(SceneObject parent, Color color, float size = 1f, float seconds = 0.32f) => Add(parent, "Shock", Sheet.Ring, 1, ring =>
    {
        (ring.Glows, ring.LiesFlat, ring.StartSpeed, ring.StartLife) = (true, true, 0f, seconds);
        (ring.StartSize, ring.EndSize, ring.Growth, ring.StartColor) = (0.9f * size, 7f, 0.55f, color);
        // Lifted a little so that the ring does not lie in the same plane as the ground and
        // flicker against it. This expects the parent's origin at ground level, and the height
        // stays 0.06 at every size.
        ring.Object.LocalPosition = new Vector3(0f, 0.06f, 0f);
        // Turns the ring to face up, level with the parent's ground plane. The offset above is in
        // the parent's space, so this turn does not swing it aside. With a start speed of 0 the
        // ring spreads only by growing.
        ring.Object.LocalRotation = Angles.Looking(Vector3.UnitY);
    });

    /// <summary>Crackling points of light.</summary>
    public static ParticleSystem Glints(SceneObject parent, Color color) => Add(parent, "Glints", Sheet.Spark, 1, glints =>
    {
        (glints.Glows, glints.StartColor, glints.Cone, glints.Drag) = (true, color, 180f, 3f);
        (glints.StartLife, glints.StartSpeed, glints.StartSize, glints.EndSize) = ((0.15f, 0.5f), (0.5f, 3.5f), (0.05f, 0.22f), 0.3f);
    });
}
