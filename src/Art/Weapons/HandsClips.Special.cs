using SableFen.Art.Motion.Authoring;

namespace SableFen.Art.Weapons;

/// <summary>Scopes, bolts and grenades.</summary>
public static partial class HandsClips
{
    /// <summary>The right hand works the bolt while the left one keeps the gun up.</summary>
    public static HandsMotion WorkBolt(GunDesign gun)
    {
        var motion = new HandsMotion("SniperLoad", 1.0f);
        motion.Gun.Follow(6, 0.55f);
        motion.GunTurn.Follow(5, 0.5f);
        motion.At(0).Ready();
        motion.At(0.16f, Pace.Glide).Gun(right: -0.012f, up: 0.016f).GunTurn(lean: -5, turn: -4, tilt: 14);
        motion.At(0.30f, Pace.Slam).Gun(forward: -0.034f).GunTurn(lean: -8, tilt: 18);
        motion.At(0.52f, Pace.Slam).Gun(forward: 0.016f).GunTurn(lean: -3, tilt: 10);
        motion.At(0.80f, Pace.Glide).Ready();
        return motion;
    }

    /// <summary>Up, to the middle, and out of the way of the scope's picture.</summary>
    public static HandsMotion ToTheEye(GunDesign gun)
    {
        var motion = new HandsMotion("SniperZoomIn", 0.45f);
        motion.At(0).Ready();
        motion.At(0.24f, Pace.Glide).AtTheEye();
        return motion;
    }

    public static HandsMotion FromTheEye(GunDesign gun)
    {
        var motion = new HandsMotion("SniperZoomOut", 0.45f);
        motion.At(0).AtTheEye();
        motion.At(0.28f, Pace.Glide).Ready();
        return motion;
    }

    /// <summary>The gun sinks into the right hand, the left fetches the grenade and reaches back.</summary>
    public static HandsMotion GrenadeBegin(GunDesign gun)
    {
        HandsMotion motion = WithGrenade("ThrowGrenade_Begin", 0.8f, from: 0.26f, to: 9);
        motion.At(0).Ready().LeftHand(right: 0, up: 0, forward: 0).LeftTurn(lean: 0, turn: 0, tilt: 0);
        motion.At(0.24f, Pace.Slam).LeftHand(right: -0.14f, up: -0.30f, forward: -0.16f);
        motion.At(0.26f, Pace.Glide).Sunken();
        motion.At(0.54f, Pace.Glide).LeftHand(right: -0.20f, up: 0.10f, forward: 0.02f).LeftTurn(lean: -10, turn: 0, tilt: -30);
        motion.At(0.76f, Pace.Glide).Drawn();
        return motion;
    }

    public static HandsMotion GrenadeHold(GunDesign gun)
    {
        HandsMotion motion = WithGrenade("ThrowGrenade_Idle", 1.2f, from: -1, to: 9);
        motion.At(0).Sunken().Drawn();
        motion.LeftHand.Sway(new(0.004f, 0.006f, 0.003f), cycles: 2);
        motion.Gun.Sway(new(0.002f, 0.003f, 0.001f), cycles: 1);
        return motion;
    }

    /// <summary>Past the eye and away; then both hands are back at the gun.</summary>
    public static HandsMotion GrenadeThrow(GunDesign gun)
    {
        HandsMotion motion = WithGrenade("ThrowGrenade_End", 1.0f, from: -1, to: 0.14f);
        motion.Gun.Follow(4.5f, 0.6f);
        motion.GunTurn.Follow(4, 0.55f);
        motion.At(0).Sunken().Drawn();
        motion.At(0.13f, Pace.Slam).LeftHand(right: -0.14f, up: 0.26f, forward: 0.12f).LeftTurn(lean: 0).Gun(right: 0.10f, up: -0.10f);
        motion.At(0.23f).LeftHand(right: -0.02f, up: -0.02f, forward: 0.16f).LeftTurn(lean: 34);
        motion.At(0.40f, Pace.Settle).LeftHand(right: -0.05f, up: -0.26f, forward: 0.02f);
        motion.At(0.70f, Pace.Glide).LeftHand(right: 0, up: 0, forward: 0).LeftTurn(lean: 0, turn: 0, tilt: 0);
        motion.At(0.62f, Pace.Glide).Ready();
        return motion;
    }

    private static HandsMotion WithGrenade(string name, float seconds, float from, float to)
    {
        var motion = new HandsMotion(name, seconds);
        motion.Holds.Add((from, to));
        return motion;
    }

    private static HandsMoment AtTheEye(this HandsMoment moment) =>
        moment.Gun(right: -0.150f, up: 0.075f, forward: -0.10f).GunTurn(lean: 2.5f, turn: 4.3f, tilt: 1.7f);

    private static HandsMoment Sunken(this HandsMoment moment) =>
        moment.Gun(right: 0.08f, up: -0.07f, forward: -0.05f).GunTurn(lean: -14, turn: 14, tilt: 16);

    private static HandsMoment Drawn(this HandsMoment moment) =>
        moment.LeftHand(right: -0.28f, up: 0.20f, forward: -0.18f).LeftTurn(lean: -40, turn: 0, tilt: -30);
}
