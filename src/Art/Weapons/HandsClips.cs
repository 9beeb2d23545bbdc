using System.Numerics;
using SableFen.Art.Motion.Authoring;

namespace SableFen.Art.Weapons;

/// <summary>Gun and hands. The gun is heavy: it starts late, swings past, and the hands pay for every movement.</summary>
public static partial class HandsClips
{
    /// <summary>Breath lifts the gun, the heart nudges it. Rhythms that meet once per loop do not look like a loop.</summary>
    public static HandsMotion Idle(GunDesign gun)
    {
        var motion = new HandsMotion("Idle", 6, loops: true);
        motion.At(0).Gun(right: 0, up: 0, forward: 0);
        motion.Gun.Sway(new(0.0016f, 0.0042f, 0.0016f), cycles: 2);
        motion.Gun.Sway(new(0.0022f, 0.0010f, 0.0008f), cycles: 3, phase: 0.3f);
        motion.GunRotation.Sway(new(0.55f, 0.40f, 0.50f), cycles: 2, phase: 0.12f);
        motion.GunRotation.Sway(new(0.22f, 0.45f, 0.25f), cycles: 5, phase: 0.6f);
        return motion;
    }

    /// <summary>Back in one frame, home over seven. The muzzle rises later than the stock comes back.</summary>
    public static HandsMotion Fire(GunDesign gun)
    {
        float kick = gun.Kick,
            home = gun.ShotTime - 0.01f;
        var motion = new HandsMotion("ShootStart", gun.ShotTime);
        motion.At(0).Ready();
        motion
            .At(0.034f, KeyEasing.Out)
            .Gun(right: 0.002f, up: 0.004f * kick, forward: -0.042f * kick)
            .GunRotation(lean: -1.6f * kick, rotation: 0.5f, tilt: 1.6f);
        motion.At(0.07f).GunRotation(lean: -4.8f * kick, rotation: 1.1f, tilt: -1.0f);
        motion.At(0.10f).Gun(up: 0.006f * kick, forward: -0.026f * kick);
        motion.At(home * 0.68f).Gun(up: -0.001f, forward: 0.004f).GunRotation(lean: 0.5f, rotation: 0.1f, tilt: 0.3f);
        motion.At(home, KeyEasing.InOut).Ready();
        if (gun.SlideTravel > 0)
        {
            motion.At(0).Slide(0);
            motion.At(0.034f, KeyEasing.Out).Slide(gun.SlideTravel * GunDesign.Millimetre);
            motion.At(0.067f).Slide(gun.SlideTravel * GunDesign.Millimetre);
            motion.At(0.12f, KeyEasing.In).Slide(0);
        }

        return motion;
    }

    /// <summary>Heavy: up and back, and while it still sinks, the left hand throws the empty shell out and the next one in.</summary>
    public static HandsMotion FireAndPump(GunDesign gun)
    {
        var motion = new HandsMotion("ShootStart", gun.ShotTime);
        motion.Gun.Spring(7, 0.6f);
        motion.GunRotation.Spring(6, 0.55f);
        motion.At(0).Ready().LeftHand(right: 0, up: 0, forward: 0);
        motion.At(0.034f, KeyEasing.Out).Gun(up: 0.010f, forward: -0.055f).GunRotation(lean: -5, rotation: 1, tilt: 3);
        motion.At(0.12f).Gun(up: 0.016f, forward: -0.030f).GunRotation(lean: -8);
        motion.At(0.28f, KeyEasing.InOut).Gun(right: -0.010f, up: 0.004f, forward: 0).GunRotation(lean: -3, rotation: -2, tilt: 7).LeftHand(forward: 0);
        Pump(motion, 0.30f);
        motion.At(0.72f, KeyEasing.InOut).Ready();
        return motion;
    }

    /// <summary>Back with a jerk, forward with another; the gun gives way to both.</summary>
    private static void Pump(HandsMotion motion, float from)
    {
        motion.At(from).LeftHand(right: 0, up: 0, forward: 0);
        motion.At(from + 0.11f, KeyEasing.In).LeftHand(forward: -0.085f).Gun(forward: -0.018f).GunRotation(lean: -6, tilt: 9);
        motion.At(from + 0.16f).LeftHand(forward: -0.085f);
        motion.At(from + 0.27f, KeyEasing.In).LeftHand(forward: 0).Gun(forward: 0.014f).GunRotation(lean: -1, tilt: 4);
        motion.CarriesMagazine = (from - 0.01f, from + 0.30f);
    }

    /// <summary>For guns that go on by themselves: pressed back and shaken, shot after shot.</summary>
    public static HandsMotion KeepFiring(GunDesign gun)
    {
        float kick = gun.Kick;
        var motion = new HandsMotion("ShootIdle", 0.4f, loops: true);
        motion.At(0).Gun(right: 0, up: 0.004f * kick, forward: -0.024f * kick).GunRotation(lean: -2.2f * kick, rotation: 0, tilt: 0);
        motion.Gun.Sway(new Vector3(0.0012f, 0.0018f, 0.0090f) * kick, cycles: 6);
        motion.Gun.Sway(new Vector3(0.0020f, 0.0014f, 0.0010f) * kick, cycles: 2, phase: 0.4f);
        motion.GunRotation.Sway(new Vector3(0.50f, 0.35f, 0.80f) * kick, cycles: 5, phase: 0.2f);
        return motion.Spinning(gun, FullSpin, FullSpin);
    }

    public static HandsMotion StopFiring(GunDesign gun)
    {
        float kick = gun.Kick;
        var motion = new HandsMotion("ShootEnd", 0.45f);
        motion.Gun.Spring(6, 0.5f);
        motion.GunRotation.Spring(5, 0.45f);
        motion.At(0).Gun(right: 0, up: 0.004f * kick, forward: -0.024f * kick).GunRotation(lean: -2.2f * kick, rotation: 0, tilt: 0);
        motion.At(0.14f, KeyEasing.InOut).Ready();
        return motion.Spinning(gun, FullSpin, FullSpin / 2);
    }

    public static HandsMotion Reload(GunDesign gun)
    {
        // Written for a magazine that changes in 2.3 seconds; slower guns take more time for everything.
        float t = gun.ReloadTime / 2.3f;
        Vector3 well = gun.MagazineReach;
        var motion = new HandsMotion("Reload", gun.ReloadTime);
        HandsKeyframe At(float time, KeyEasing easing = KeyEasing.Spline) => motion.At(time * t, easing);
        HandsKeyframe Hand(HandsKeyframe moment, float right = 0, float up = 0, float forward = 0) =>
            moment.LeftHand(well.X + right, well.Y + up, well.Z + forward);
        motion.Gun.Spring(5, 0.6f);
        motion.GunRotation.Spring(4.5f, 0.55f);
        At(0).Ready().LeftHand(right: 0, up: 0, forward: 0).LeftRotation(lean: 0, rotation: 0, tilt: 0);
        At(0.28f, KeyEasing.InOut).Gun(right: -0.055f, up: 0.070f, forward: 0.02f).GunRotation(lean: -16, rotation: -8, tilt: 28);

        // To the magazine, rip it out, away below the view.
        At(0.14f, KeyEasing.InOut).LeftHand(right: -0.03f, up: -0.04f, forward: -0.02f);
        Hand(At(0.36f, KeyEasing.InOut)).LeftRotation(lean: gun.MagazineLean, rotation: 0, tilt: 0);
        Hand(At(0.46f, KeyEasing.InOut));
        At(0.50f, KeyEasing.Out).GunRotation(lean: -10, tilt: 24).Gun(up: 0.052f);
        Vector3 direction = gun.MagazineDirection;
        Hand(At(0.66f, KeyEasing.In), direction.X, direction.Y, direction.Z);
        Hand(At(0.86f, KeyEasing.Out), right: -0.130f, up: -0.460f, forward: -0.070f);
        At(0.78f).GunRotation(lean: -17, rotation: -9, tilt: 31).Gun(up: 0.074f);

        // The new one: up to the well, a short search, then home with the flat of the hand.
        Hand(At(1.22f, KeyEasing.InOut), direction.X * 0.3f, direction.Y * 0.44f, direction.Z * 0.5f);
        Hand(At(1.34f, KeyEasing.InOut), direction.X * 0.1f, direction.Y * 0.32f, direction.Z * 0.2f);
        Hand(At(1.44f, KeyEasing.In));
        At(1.49f, KeyEasing.Out).Gun(up: 0.100f).GunRotation(lean: -22, tilt: 24);
        motion.CarriesMagazine = (0.46f * t, 1.46f * t);
        if (gun.SlideTravel > 0)
        {
            // It stands open until a thumb lets it go.
            At(0).Slide(gun.SlideTravel * GunDesign.Millimetre);
            At(1.70f).Slide(gun.SlideTravel * GunDesign.Millimetre);
            At(1.76f, KeyEasing.In).Slide(0).Gun(forward: 0.012f);
        }

        Hand(At(1.58f, KeyEasing.InOut)).LeftRotation(lean: gun.MagazineLean);
        At(1.92f, KeyEasing.InOut).LeftHand(right: 0, up: 0, forward: 0).LeftRotation(lean: 0);
        At(2.0f, KeyEasing.InOut).Ready();
        return motion;
    }

    /// <summary>Shells, pushed in from below one after the other, then a stroke of the pump or a jerk at the bolt.</summary>
    public static HandsMotion LoadShells(GunDesign gun)
    {
        float whole = gun.ReloadTime;
        Vector3 port = gun.MagazineReach;
        var motion = new HandsMotion("Reload", whole);
        motion.Gun.Spring(5, 0.6f);
        motion.GunRotation.Spring(4.5f, 0.55f);
        motion.At(0).Ready().LeftHand(right: 0, up: 0, forward: 0).LeftRotation(lean: 0, rotation: 0, tilt: 0);
        motion.At(0.20f, KeyEasing.InOut).Gun(right: -0.050f, up: 0.058f, forward: 0.015f).GunRotation(lean: -13, rotation: -7, tilt: 24);
        (int shells, float step) = gun.Action == GunAction.Pump ? (4, 0.17f) : (5, 0.15f);
        for (int i = 0; i < shells; i++)
        {
            // The click of the shell is heard at this share of the time; before it the hand has been below for the next one.
            float home = (0.10f + (i * step)) * whole;
            motion.At(MathF.Max(home - 0.24f, 0.02f), KeyEasing.InOut).LeftHand(port.X - 0.050f, port.Y - 0.120f, port.Z - 0.030f).LeftRotation(lean: -18);
            motion.At(home - 0.07f, KeyEasing.InOut).LeftHand(port.X - 0.004f, port.Y - 0.030f, port.Z - 0.030f).LeftRotation(lean: -6);
            motion.At(home, KeyEasing.In).LeftHand(port.X, port.Y, port.Z).LeftRotation(lean: -2).Gun(up: 0.066f).GunRotation(lean: -15);
            motion.At(home + 0.09f, KeyEasing.Out).LeftHand(port.X - 0.012f, port.Y - 0.035f, port.Z - 0.010f).Gun(up: 0.058f).GunRotation(lean: -12);
            motion.Holds.Add((home - 0.24f, home + 0.01f));
        }

        float stroke = (0.82f * whole) - 0.10f;
        motion.At(stroke - 0.14f, KeyEasing.InOut).LeftHand(right: 0, up: 0, forward: 0).LeftRotation(lean: 0);
        motion.At(stroke - 0.02f, KeyEasing.InOut).Gun(right: -0.015f, up: 0.020f, forward: 0).GunRotation(lean: -6, rotation: -3, tilt: 10);
        if (gun.Action == GunAction.Pump)
        {
            Pump(motion, stroke);
        }
        else
        {
            motion.At(0).Slide(0);
            motion.At(stroke + 0.04f).Slide(0);
            motion.At(stroke + 0.13f, KeyEasing.In).Slide(gun.SlideTravel * GunDesign.Millimetre).Gun(forward: -0.016f).GunRotation(tilt: 15);
            motion.At(stroke + 0.20f, KeyEasing.In).Slide(0).Gun(forward: 0.010f).GunRotation(tilt: 7);
        }

        motion.At(whole - 0.10f, KeyEasing.InOut).Ready();
        return motion;
    }

    public static HandsMotion Raise(GunDesign gun)
    {
        var motion = new HandsMotion("ChangeGunUp", 0.6f);
        motion.Gun.Spring(5, 0.55f);
        motion.GunRotation.Spring(4, 0.5f);
        motion.At(0).Lowered();
        motion.At(0.16f, KeyEasing.InOut).Gun(right: 0, up: 0, forward: 0);
        motion.At(0.24f, KeyEasing.InOut).GunRotation(lean: 0, rotation: 0, tilt: 0);
        return motion;
    }

    public static HandsMotion Lower(GunDesign gun)
    {
        var motion = new HandsMotion("ChangeGunDown", 0.6f);
        motion.At(0).Ready();
        motion.At(0.08f, KeyEasing.InOut).Gun(up: 0.008f).GunRotation(lean: -3);

        // The guns change places half way through this clip, so by then it has to be out of sight.
        motion.At(0.28f, KeyEasing.In).Lowered();
        return motion;
    }

    private static HandsKeyframe Ready(this HandsKeyframe moment) => moment.Gun(right: 0, up: 0, forward: 0).GunRotation(lean: 0, rotation: 0, tilt: 0);

    private static HandsKeyframe Lowered(this HandsKeyframe moment) =>
        moment.Gun(right: 0.05f, up: -0.30f, forward: -0.08f).GunRotation(lean: 38, rotation: -22, tilt: 18);
}
