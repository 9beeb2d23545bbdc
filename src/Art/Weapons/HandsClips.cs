using System.Numerics;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;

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
        motion.GunTurn.Sway(new(0.55f, 0.40f, 0.50f), cycles: 2, phase: 0.12f);
        motion.GunTurn.Sway(new(0.22f, 0.45f, 0.25f), cycles: 5, phase: 0.6f);
        return motion;
    }

    /// <summary>Back in one frame, home over seven. The muzzle rises later than the stock comes back.</summary>
    public static HandsMotion Fire(GunDesign gun)
    {
        float kick = gun.Kick, home = gun.ShotTime - 0.01f;
        var motion = new HandsMotion("ShootStart", gun.ShotTime);
        motion.At(0).Ready();
        motion.At(0.034f, Pace.Settle).Gun(right: 0.002f, up: 0.004f * kick, forward: -0.042f * kick)
            .GunTurn(lean: -1.6f * kick, turn: 0.5f, tilt: 1.6f);
        motion.At(0.07f).GunTurn(lean: -4.8f * kick, turn: 1.1f, tilt: -1.0f);
        motion.At(0.10f).Gun(up: 0.006f * kick, forward: -0.026f * kick);
        motion.At(home * 0.68f).Gun(up: -0.001f, forward: 0.004f).GunTurn(lean: 0.5f, turn: 0.1f, tilt: 0.3f);
        motion.At(home, Pace.Glide).Ready();
        if (gun.SlideTravel > 0)
        {
            motion.At(0).Slide(0);
            motion.At(0.034f, Pace.Settle).Slide(gun.SlideTravel);
            motion.At(0.067f).Slide(gun.SlideTravel);
            motion.At(0.12f, Pace.Slam).Slide(0);
        }

        return motion;
    }

    /// <summary>Heavy: up and back, and while it still sinks, the left hand throws the empty shell out and the next one in.</summary>
    public static HandsMotion FireAndPump(GunDesign gun)
    {
        var motion = new HandsMotion("ShootStart", gun.ShotTime);
        motion.Gun.Follow(7, 0.6f);
        motion.GunTurn.Follow(6, 0.55f);
        motion.At(0).Ready().LeftHand(right: 0, up: 0, forward: 0);
        motion.At(0.034f, Pace.Settle).Gun(up: 0.010f, forward: -0.055f).GunTurn(lean: -5, turn: 1, tilt: 3);
        motion.At(0.12f).Gun(up: 0.016f, forward: -0.030f).GunTurn(lean: -8);
        motion.At(0.28f, Pace.Glide).Gun(right: -0.010f, up: 0.004f, forward: 0).GunTurn(lean: -3, turn: -2, tilt: 7).LeftHand(forward: 0);
        Pump(motion, 0.30f);
        motion.At(0.72f, Pace.Glide).Ready();
        return motion;
    }

    /// <summary>Back with a jerk, forward with another; the gun gives way to both.</summary>
    private static void Pump(HandsMotion motion, float from)
    {
        motion.At(from).LeftHand(right: 0, up: 0, forward: 0);
        motion.At(from + 0.11f, Pace.Slam).LeftHand(forward: -0.085f).Gun(forward: -0.018f).GunTurn(lean: -6, tilt: 9);
        motion.At(from + 0.16f).LeftHand(forward: -0.085f);
        motion.At(from + 0.27f, Pace.Slam).LeftHand(forward: 0).Gun(forward: 0.014f).GunTurn(lean: -1, tilt: 4);
        motion.CarriesMagazine = (from - 0.01f, from + 0.30f);
    }

    /// <summary>For guns that go on by themselves: pressed back and shaken, shot after shot.</summary>
    public static HandsMotion KeepFiring(GunDesign gun)
    {
        float kick = gun.Kick;
        var motion = new HandsMotion("ShootIdle", 0.4f, loops: true);
        motion.At(0).Gun(right: 0, up: 0.004f * kick, forward: -0.024f * kick).GunTurn(lean: -2.2f * kick, turn: 0, tilt: 0);
        motion.Gun.Sway(new Vector3(0.0012f, 0.0018f, 0.0090f) * kick, cycles: 6);
        motion.Gun.Sway(new Vector3(0.0020f, 0.0014f, 0.0010f) * kick, cycles: 2, phase: 0.4f);
        motion.GunTurn.Sway(new Vector3(0.50f, 0.35f, 0.80f) * kick, cycles: 5, phase: 0.2f);
        return motion;
    }

    public static HandsMotion StopFiring(GunDesign gun)
    {
        float kick = gun.Kick;
        var motion = new HandsMotion("ShootEnd", 0.45f);
        motion.Gun.Follow(6, 0.5f);
        motion.GunTurn.Follow(5, 0.45f);
        motion.At(0).Gun(right: 0, up: 0.004f * kick, forward: -0.024f * kick).GunTurn(lean: -2.2f * kick, turn: 0, tilt: 0);
        motion.At(0.14f, Pace.Glide).Ready();
        return motion;
    }

    public static HandsMotion Reload(GunDesign gun)
    {
        // Written for a magazine that changes in 2.3 seconds; slower guns take more time for everything.
        float t = gun.ReloadTime / 2.3f;
        Vector3 well = gun.MagazineReach;
        var motion = new HandsMotion("Reload", gun.ReloadTime);
        HandsMoment At(float time, Pace pace = Pace.Flow) => motion.At(time * t, pace);
        HandsMoment Hand(HandsMoment moment, float right = 0, float up = 0, float forward = 0) =>
            moment.LeftHand(well.X + right, well.Y + up, well.Z + forward);
        motion.Gun.Follow(5, 0.6f);
        motion.GunTurn.Follow(4.5f, 0.55f);
        At(0).Ready().LeftHand(right: 0, up: 0, forward: 0).LeftTurn(lean: 0, turn: 0, tilt: 0);
        At(0.28f, Pace.Glide).Gun(right: -0.055f, up: 0.070f, forward: 0.02f).GunTurn(lean: -16, turn: -8, tilt: 28);

        // To the magazine, rip it out, away below the picture.
        At(0.14f, Pace.Glide).LeftHand(right: -0.03f, up: -0.04f, forward: -0.02f);
        Hand(At(0.36f, Pace.Glide)).LeftTurn(lean: gun.MagazineLean, turn: 0, tilt: 0);
        Hand(At(0.46f, Pace.Glide));
        At(0.50f, Pace.Settle).GunTurn(lean: -10, tilt: 24).Gun(up: 0.052f);
        Vector3 way = gun.MagazineWay;
        Hand(At(0.66f, Pace.Slam), way.X, way.Y, way.Z);
        Hand(At(0.86f, Pace.Settle), right: -0.130f, up: -0.460f, forward: -0.070f);
        At(0.78f).GunTurn(lean: -17, turn: -9, tilt: 31).Gun(up: 0.074f);

        // The new one: up to the well, a short search, then home with the flat of the hand.
        Hand(At(1.22f, Pace.Glide), way.X * 0.3f, way.Y * 0.44f, way.Z * 0.5f);
        Hand(At(1.34f, Pace.Glide), way.X * 0.1f, way.Y * 0.32f, way.Z * 0.2f);
        Hand(At(1.44f, Pace.Slam));
        At(1.49f, Pace.Settle).Gun(up: 0.100f).GunTurn(lean: -22, tilt: 24);
        motion.CarriesMagazine = (0.46f * t, 1.46f * t);
        if (gun.SlideTravel > 0)
        {
            // It stands open until a thumb lets it go.
            At(0).Slide(gun.SlideTravel);
            At(1.70f).Slide(gun.SlideTravel);
            At(1.76f, Pace.Slam).Slide(0).Gun(forward: 0.012f);
        }

        Hand(At(1.58f, Pace.Glide)).LeftTurn(lean: gun.MagazineLean);
        At(1.92f, Pace.Glide).LeftHand(right: 0, up: 0, forward: 0).LeftTurn(lean: 0);
        At(2.0f, Pace.Glide).Ready();
        return motion;
    }

    /// <summary>Shells, pushed in from below one after the other, then a stroke of the pump or a jerk at the bolt.</summary>
    public static HandsMotion LoadShells(GunDesign gun)
    {
        float whole = gun.ReloadTime;
        Vector3 port = gun.MagazineReach;
        var motion = new HandsMotion("Reload", whole);
        motion.Gun.Follow(5, 0.6f);
        motion.GunTurn.Follow(4.5f, 0.55f);
        motion.At(0).Ready().LeftHand(right: 0, up: 0, forward: 0).LeftTurn(lean: 0, turn: 0, tilt: 0);
        motion.At(0.20f, Pace.Glide).Gun(right: -0.050f, up: 0.058f, forward: 0.015f).GunTurn(lean: -13, turn: -7, tilt: 24);
        (int shells, float step) = gun.IsPumped ? (4, 0.17f) : (5, 0.15f);
        for (int i = 0; i < shells; i++)
        {
            // The click of the shell is heard at this share of the time; before it the hand has been below for the next one.
            float home = (0.10f + (i * step)) * whole;
            motion.At(MathF.Max(home - 0.24f, 0.02f), Pace.Glide).LeftHand(port.X - 0.050f, port.Y - 0.120f, port.Z - 0.030f).LeftTurn(lean: -18);
            motion.At(home - 0.07f, Pace.Glide).LeftHand(port.X - 0.004f, port.Y - 0.030f, port.Z - 0.030f).LeftTurn(lean: -6);
            motion.At(home, Pace.Slam).LeftHand(port.X, port.Y, port.Z).LeftTurn(lean: -2).Gun(up: 0.066f).GunTurn(lean: -15);
            motion.At(home + 0.09f, Pace.Settle).LeftHand(port.X - 0.012f, port.Y - 0.035f, port.Z - 0.010f).Gun(up: 0.058f).GunTurn(lean: -12);
            motion.Holds.Add((home - 0.24f, home + 0.01f));
        }

        float stroke = (0.82f * whole) - 0.10f;
        motion.At(stroke - 0.14f, Pace.Glide).LeftHand(right: 0, up: 0, forward: 0).LeftTurn(lean: 0);
        motion.At(stroke - 0.02f, Pace.Glide).Gun(right: -0.015f, up: 0.020f, forward: 0).GunTurn(lean: -6, turn: -3, tilt: 10);
        if (gun.IsPumped)
        {
            Pump(motion, stroke);
        }
        else
        {
            motion.At(0).Slide(0);
            motion.At(stroke + 0.04f).Slide(0);
            motion.At(stroke + 0.13f, Pace.Slam).Slide(gun.SlideTravel).Gun(forward: -0.016f).GunTurn(tilt: 15);
            motion.At(stroke + 0.20f, Pace.Slam).Slide(0).Gun(forward: 0.010f).GunTurn(tilt: 7);
        }

        motion.At(whole - 0.10f, Pace.Glide).Ready();
        return motion;
    }

    public static HandsMotion Raise(GunDesign gun)
    {
        var motion = new HandsMotion("ChangeGunUp", 0.6f);
        motion.Gun.Follow(5, 0.55f);
        motion.GunTurn.Follow(4, 0.5f);
        motion.At(0).Lowered();
        motion.At(0.16f, Pace.Glide).Gun(right: 0, up: 0, forward: 0);
        motion.At(0.24f, Pace.Glide).GunTurn(lean: 0, turn: 0, tilt: 0);
        return motion;
    }

    public static HandsMotion Lower(GunDesign gun)
    {
        var motion = new HandsMotion("ChangeGunDown", 0.6f);
        motion.At(0).Ready();
        motion.At(0.08f, Pace.Glide).Gun(up: 0.008f).GunTurn(lean: -3);

        // The guns change places half way through this clip, so by then it has to be out of sight.
        motion.At(0.28f, Pace.Slam).Lowered();
        return motion;
    }

    private static HandsMoment Ready(this HandsMoment moment) =>
        moment.Gun(right: 0, up: 0, forward: 0).GunTurn(lean: 0, turn: 0, tilt: 0);

    private static HandsMoment Lowered(this HandsMoment moment) =>
        moment.Gun(right: 0.05f, up: -0.30f, forward: -0.08f).GunTurn(lean: 38, turn: -22, tilt: 18);
}
