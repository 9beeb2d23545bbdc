using SableFen.Art.Motion.Authoring;

namespace SableFen.Art.Weapons;

/// <summary>Scopes, bolts and grenades.</summary>
public static partial class HandsClips
{
    /// <summary>The right hand works the bolt while the left one keeps the gun up.</summary>
    public static HandsMotion WorkBolt(GunDesign gun)
    {
        var motion = new HandsMotion("SniperLoad", 1.0f);
        motion.Gun.Spring(6, 0.55f);
        motion.GunRotation.Spring(5, 0.5f);
        motion.At(0).Ready();
        motion.At(0.16f, KeyEasing.InOut).Gun(right: -0.030f, up: 0.012f, forward: 0.050f).GunRotation(lean: -5, rotation: -6, tilt: -14);
        motion.At(0.36f, KeyEasing.In).Gun(forward: 0.030f).GunRotation(lean: -8, tilt: -18);
        motion.At(0.56f, KeyEasing.In).Gun(forward: 0.060f).GunRotation(lean: -3, tilt: -10);
        motion.At(0.82f, KeyEasing.InOut).Ready();
        CycleBolt(motion, 0);
        return motion;
    }

    /// <summary>Up, to the middle, and out of the way of the scope's view.</summary>
    public static HandsMotion ToTheEye(GunDesign gun)
    {
        var motion = new HandsMotion("SniperZoomIn", 0.45f);
        motion.At(0).Ready();
        motion.At(0.24f, KeyEasing.InOut).AtTheEye();
        return motion;
    }

    public static HandsMotion FromTheEye(GunDesign gun)
    {
        var motion = new HandsMotion("SniperZoomOut", 0.45f);
        motion.At(0).AtTheEye();
        motion.At(0.28f, KeyEasing.InOut).Ready();
        return motion;
    }

    /// <summary>The gun is away; the left hand brings the grenade up and draws back.</summary>
    public static HandsMotion GrenadeBegin(GunDesign gun)
    {
        HandsMotion motion = OneHanded("ThrowGrenade_Begin", 0.55f);
        motion.At(0).LeftHand(right: -0.12f, up: -0.38f, forward: -0.12f);
        motion.At(0.22f, KeyEasing.InOut).LeftHand(right: -0.24f, up: -0.04f, forward: 0.02f).LeftRotation(tilt: 25);
        motion.At(0.38f, KeyEasing.InOut).Drawn();
        return motion;
    }

    /// <summary>A breath, then forward. The grenade leaves the hand where this ends.</summary>
    public static HandsMotion GrenadeHold(GunDesign gun)
    {
        HandsMotion motion = OneHanded("ThrowGrenade_Idle", 0.5f);
        motion.At(0).Drawn();
        motion.At(0.13f, KeyEasing.InOut).LeftHand(right: -0.41f, up: 0.035f, forward: -0.10f);
        motion.At(0.30f, KeyEasing.In).Released();
        motion.At(0.40f).LeftHand(right: -0.05f, up: 0.12f, forward: 0.13f);
        return motion;
    }

    /// <summary>The arm swings on and falls out of sight.</summary>
    public static HandsMotion GrenadeThrow(GunDesign gun)
    {
        HandsMotion motion = OneHanded("ThrowGrenade_End", 0.7f);
        motion.At(0).Released();
        motion.At(0.10f).LeftHand(right: -0.04f, up: 0.08f, forward: 0.15f).LeftRotation(lean: 14);
        motion.At(0.30f, KeyEasing.In).LeftHand(right: -0.06f, up: -0.40f, forward: 0.02f);
        return motion;
    }

    private static HandsMotion OneHanded(string name, float seconds) => new(name, seconds) { IsOneHanded = true };

    private static HandsKeyframe AtTheEye(this HandsKeyframe moment) =>
        moment.Gun(right: -0.150f, up: 0.075f, forward: -0.10f).GunRotation(lean: 2.5f, rotation: 4.3f, tilt: 1.7f);

    private static HandsKeyframe Drawn(this HandsKeyframe moment) =>
        moment.LeftHand(right: -0.37f, up: 0.02f, forward: -0.07f).LeftRotation(lean: -20, tilt: 40);

    private static HandsKeyframe Released(this HandsKeyframe moment) =>
        moment.LeftHand(right: -0.15f, up: 0.24f, forward: 0.04f).LeftRotation(lean: 0, tilt: 0);
}
