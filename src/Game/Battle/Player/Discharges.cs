/*
 * Builds the particle systems that set one kind of muzzle apart from another, all as children of
 * the muzzle. Add picks the set, and small builders start from a shared preset and then override
 * its size, speed, life and colour. Most pass through Forward, which resets pose and burst, so
 * their own settings have to come after it. Only the systems in the returned array are for the
 * shot to play; the flame's pilot light is created on the side and runs by itself.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Weapons;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>The particles that each kind of muzzle has of its own.</summary>
internal static class Discharges
{
    /// <summary>Puts them under the muzzle, and returns those that a shot plays.</summary>
    public static ParticleSystem[] Add(SceneObject muzzle, Discharge kind) =>
        kind switch
        {
            Discharge.Brake => [Jet(muzzle, -75), Jet(muzzle, 75)],
            Discharge.Suppressed =>
            [
                Gas(muzzle, Color.FromBytes(200, 202, 208, 120), 0.05f, 5),
                Glow(muzzle, Color.FromBytes(255, 190, 120, 120), 0.07f),
            ],
            Discharge.Flame => [Gush(muzzle), Sparks(muzzle, Color.FromBytes(255, 170, 70))],
            Discharge.Launcher =>
            [
                Gas(muzzle, Color.FromBytes(176, 172, 164, 150), 0.11f, 7),
                Glow(muzzle, Color.FromBytes(255, 206, 140, 200), 0.2f, 0.034f), // So wide a barrel can hide the flash.
                Sparks(muzzle, Color.FromBytes(255, 180, 90)),
            ],
            Discharge.Seeker => [Sparks(muzzle, Color.FromBytes(130, 255, 190))],
            Discharge.Arc =>
            [
                Sparks(muzzle, Color.FromBytes(150, 210, 255)),
                Glow(muzzle, Color.FromBytes(110, 180, 255, 200), 0.16f),
            ],
            Discharge.Rings => [Gas(muzzle, Color.FromBytes(205, 215, 228, 110), 0.16f, 8)],
            Discharge.Frost =>
            [
                Gas(muzzle, Color.FromBytes(190, 228, 255, 110), 0.07f, 2),
                Sparks(muzzle, Color.FromBytes(210, 240, 255)),
            ],
            Discharge.String => [Gas(muzzle, Color.FromBytes(190, 180, 160, 60), 0.03f, 3)],
            _ => [],
        };

    /// <summary>
    /// Called once with -75 and once with 75 degrees, which gives a tongue to each side, slightly
    /// behind the muzzle's end.
    /// </summary>
    private static ParticleSystem Jet(SceneObject muzzle, float yaw)
    {
        ParticleSystem jet = ParticlePresets.MuzzleTongue(muzzle, 0.4f);
        jet.Burst = 1;
        jet.Length = 2;
        jet.Object.SetLocalPose(new Vector3(0, 0, -0.02f), Angles.ToRotation(0, yaw));
        return jet;
    }

    /// <summary>
    /// One particle a shot. The time can be lengthened where a short glow would be missed, as for
    /// the launcher.
    /// </summary>
    private static ParticleSystem Glow(SceneObject muzzle, Color colour, float size, float seconds = 0.09f)
    {
        ParticleSystem glow = ParticlePresets.Glow(muzzle, colour, size, seconds);
        // Keeps the glow at the muzzle while the gun moves, instead of leaving it behind in the
        // air.
        glow.IsLocalSpace = true;
        glow.IsSoft = false; // The muzzle is right behind it.
        glow.Burst = 1;
        return glow;
    }

    /// <summary>
    /// One size drives the rest: 0.05 gives puffs of 0.03 to 0.05 that start at speeds of 0.3 to
    /// 1.5, so a larger cloud is also thrown faster.
    /// </summary>
    private static ParticleSystem Gas(SceneObject muzzle, Color colour, float size, int puffs)
    {
        ParticleSystem gas = Forward(ParticlePresets.Smoke(muzzle), puffs, cone: 20);
        gas.StartColor = colour;
        gas.StartSize = (size * 0.6f, size);
        gas.StartSpeed = (size * 6, size * 30);
        gas.StartLife = (0.3f, 0.65f);
        // Brakes the quick puffs soon after they leave, so that they hang near the muzzle.
        gas.Drag = 5;
        return gas;
    }

    private static ParticleSystem Sparks(SceneObject muzzle, Color colour)
    {
        ParticleSystem sparks = Forward(ParticlePresets.Sparks(muzzle), 5, cone: 32);
        sparks.StartColor = colour;
        // Whatever their first colour, they fade through white to nothing.
        sparks.EndColor = Color.White.WithAlpha(0);
        sparks.StartSize = (0.004f, 0.009f);
        sparks.StartSpeed = (1.5f, 4f);
        sparks.StartLife = (0.1f, 0.28f);
        return sparks;
    }

    /// <summary>With the pilot light, which always burns.</summary>
    private static ParticleSystem Gush(SceneObject muzzle)
    {
        // No burst, since it lives by its rate, and it is not returned, so a shot does not set it
        // off.
        ParticleSystem pilot = Forward(
            ParticlePresets.Glow(muzzle, Color.FromBytes(90, 140, 255, 200), 0.035f, 0.16f),
            0,
            cone: 10
        );
        // Has to follow Forward, which would put it back at the muzzle's centre. It sits a little
        // below and points steeply up.
        pilot.Object.SetLocalPose(new Vector3(0, -0.02f, 0.015f), Angles.ToRotation(-70, 0));
        pilot.StartSpeed = (0.3f, 0.5f);
        pilot.IsLocalSpace = pilot.Loops = pilot.PlaysOnEnable = true;
        // With a life of 0.16 seconds, 50 a second keep about 8 alight at once.
        pilot.Rate = 50;
        pilot.IsSoft = false; // In every frame, for a flame as large as a thumb.

        ParticleSystem gush = Forward(ParticlePresets.Fireball(muzzle, 0.1f), 6, cone: 3);
        gush.StartSpeed = (1.5f, 9f);
        gush.StartSize = (0.06f, 0.09f); // Wider than the nozzle, which would hide it.
        (gush.IsAdditive, gush.Cools) = (true, 0f);
        gush.StartLife = (0.14f, 0.26f);
        // Grows as it flies, and without drag it keeps its speed, so the flame widens towards its
        // far end.
        gush.EndSize = 2.5f;
        gush.Drag = 0;
        return gush;
    }

    /// <summary>
    /// Common ground for the builders: at the muzzle, along its axis, from almost a point. It
    /// overwrites what the preset had set for these, and leaves all else alone.
    /// </summary>
    private static ParticleSystem Forward(ParticleSystem system, int burst, float cone)
    {
        system.Object.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        system.Burst = burst;
        system.Cone = cone;
        system.Radius = 0.004f;
        return system;
    }
}
