using System.Numerics;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>A clip of rifle and hands, written like the zombies' clips: intentions at moments.</summary>
public sealed class HandsMotion(string name, float seconds, bool loops = false)
{
    public string Name => name;

    public float Seconds => seconds;

    public bool Loops => loops;

    /// <summary>Right, up, forward from where the rifle is held in readiness.</summary>
    public Intention Gun { get; } = new();

    /// <summary>Muzzle down, turn right, tilt right.</summary>
    public Intention GunTurn { get; } = new();

    /// <summary>The left wrist, seen from its place at the handguard, along the rifle's axes.</summary>
    public Intention LeftHand { get; } = new();

    public Intention LeftTurn { get; } = new();

    /// <summary>While the left hand carries the magazine, it moves with the hand; otherwise it sits in the rifle.</summary>
    public (float From, float To)? CarriesMagazine { get; set; }

    /// <summary>While a grenade or a shell lies in the left hand.</summary>
    public List<(float From, float To)> Holds { get; } = [];

    /// <summary>The right hand is elsewhere, with the gun.</summary>
    public bool IsOneHanded { get; init; }

    /// <summary>Where the slide, or the cylinder, is from its place.</summary>
    public Intention Slide { get; } = new();

    public HandsMoment At(float time, Pace pace = Pace.Flow) => new(this, time, pace);
}

/// <summary>One moment. Numbers that are left out keep their last value.</summary>
public readonly struct HandsMoment(HandsMotion motion, float time, Pace pace)
{
    public HandsMoment Gun(float? right = null, float? up = null, float? forward = null) =>
        Set(motion.Gun, right, up, forward);

    public HandsMoment GunTurn(float? lean = null, float? turn = null, float? tilt = null) =>
        Set(motion.GunTurn, lean, turn, tilt);

    public HandsMoment LeftHand(float? right = null, float? up = null, float? forward = null) =>
        Set(motion.LeftHand, right, up, forward);

    public HandsMoment LeftTurn(float? lean = null, float? turn = null, float? tilt = null) =>
        Set(motion.LeftTurn, lean, turn, tilt);

    public HandsMoment Slide(float back) => Set(motion.Slide, 0, 0, -back);

    /// <summary>How far a cylinder hangs out of its frame, 0 to 1.</summary>
    public HandsMoment Cylinder(float open) => Set(motion.Slide, -0.037f * open, -0.014f * open, 0);

    private HandsMoment Set(Intention curve, float? x, float? y, float? z)
    {
        Vector3 last = curve.Latest(time);
        curve.Set(time, new Vector3(x ?? last.X, y ?? last.Y, z ?? last.Z), pace);
        return this;
    }
}
