using System.Numerics;
using SableFen.Art.Motion.Authoring;

namespace SableFen.Art.Weapons;

/// <summary>A clip of rifle and hands, written like the zombies' clips: keyframes on channels.</summary>
public sealed class HandsMotion(string name, float seconds, bool loops = false)
{
    public string Name => name;

    public float Seconds => seconds;

    public bool Loops => loops;

    /// <summary>Right, up, forward from where the rifle is held in readiness.</summary>
    public KeyChannel Gun { get; } = new();

    /// <summary>Muzzle down, turn right, tilt right.</summary>
    public KeyChannel GunRotation { get; } = new();

    /// <summary>The left wrist, seen from its place at the handguard, along the rifle's axes.</summary>
    public KeyChannel LeftHand { get; } = new();

    public KeyChannel LeftRotation { get; } = new();

    /// <summary>While the left hand carries the magazine, it moves with the hand; otherwise it sits in the rifle.</summary>
    public (float From, float To)? CarriesMagazine { get; set; }

    /// <summary>While a shell lies in the left hand.</summary>
    public List<(float From, float To)> Holds { get; } = [];

    /// <summary>The right hand is elsewhere, with the gun.</summary>
    public bool IsOneHanded { get; init; }

    /// <summary>Where the slide, or the cylinder, is from its place.</summary>
    public KeyChannel Slide { get; } = new();

    /// <summary>About the design's pivot: front down, turn right, tilt right.</summary>
    public KeyChannel SlideRotation { get; } = new();

    /// <summary>Degrees a second about the bore at the clip's beginning and at its end.</summary>
    public (float From, float To) Spin { get; set; }

    /// <summary>The right wrist, seen from its place at the grip.</summary>
    public KeyChannel RightHand { get; } = new();

    /// <summary>While nothing lies in the gun: the arrow has flown.</summary>
    public (float From, float To)? LacksMagazine { get; set; }

    public HandsKeyframe At(float time, KeyEasing easing = KeyEasing.Spline) => new(this, time, easing);
}

/// <summary>One moment. Numbers that are left out keep their last value.</summary>
public readonly struct HandsKeyframe(HandsMotion motion, float time, KeyEasing easing)
{
    public HandsKeyframe Gun(float? right = null, float? up = null, float? forward = null) => Set(motion.Gun, right, up, forward);

    public HandsKeyframe GunRotation(float? lean = null, float? rotation = null, float? tilt = null) => Set(motion.GunRotation, lean, rotation, tilt);

    public HandsKeyframe LeftHand(float? right = null, float? up = null, float? forward = null) => Set(motion.LeftHand, right, up, forward);

    public HandsKeyframe LeftRotation(float? lean = null, float? rotation = null, float? tilt = null) => Set(motion.LeftRotation, lean, rotation, tilt);

    public HandsKeyframe Slide(float back) => Set(motion.Slide, 0, 0, -back);

    /// <summary>How far a cylinder hangs out of its frame, 0 to 1.</summary>
    public HandsKeyframe Cylinder(GunDesign gun, float open) => Set(motion.Slide, gun.CylinderSwing.X * open, gun.CylinderSwing.Y * open, 0);

    public HandsKeyframe SlideRotation(float? lean = null, float? tilt = null) => Set(motion.SlideRotation, lean, 0, tilt);

    public HandsKeyframe RightHand(float? right = null, float? up = null, float? forward = null) => Set(motion.RightHand, right, up, forward);

    private HandsKeyframe Set(KeyChannel curve, float? x, float? y, float? z)
    {
        Vector3 last = curve.Latest(time);
        curve.Set(time, new Vector3(x ?? last.X, y ?? last.Y, z ?? last.Z), easing);
        return this;
    }
}
