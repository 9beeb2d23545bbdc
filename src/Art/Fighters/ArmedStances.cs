using System.Numerics;
using SableFen.Art.Motion;
using SableFen.Art.Motion.Authoring;
using static SableFen.Art.Characters.Side;

namespace SableFen.Art.Fighters;

/// <summary>Where clips begin and end, so that they can follow each other.</summary>
internal static class ArmedStances
{
    /// <summary>Down on the right knee behind the cover, the gun ready before the chest.</summary>
    public static void Crouch(this ArmedMotion motion, float time, KeyEasing easing = KeyEasing.InOut)
    {
        motion
            .Body.At(time, easing)
            .Hips(right: 0, up: -0.57f, forward: -0.06f)
            .HipsRotation(lean: 8, yaw: 8, tilt: 0)
            .Chest(lean: 22, yaw: 4, tilt: 0)
            .Head(nod: 2, yaw: -4, tilt: 0)
            .Gaze(0.85f)
            .Shoulder(Left, raise: 2, forward: 14)
            .Shoulder(Right, raise: 4, forward: 6)
            .Knee(Left, @out: 0.1f, up: 0.5f, forward: 1)
            .Knee(Right, @out: 0.25f, up: 0, forward: 1);
        motion.Gun(time, butt: new(0.165f, -0.115f, 0.120f), aim: new(-44, 0, -8), easing: easing);
    }

    /// <summary>Up over the cover with the butt in the shoulder and the cheek on the stock.</summary>
    /// <param name="pitch">Degrees by which he aims up.</param>
    public static void Aim(this ArmedMotion motion, float time, float pitch = 0, KeyEasing easing = KeyEasing.InOut)
    {
        motion
            .Body.At(time, easing)
            .Hips(right: 0.01f, up: -0.075f, forward: 0.02f - pitch * 0.001f)
            .HipsRotation(lean: 4 - pitch * 0.15f, yaw: 24, tilt: 0)
            .Chest(lean: 13 - pitch * 0.5f, yaw: 4, tilt: 3)
            .Head(nod: 15 - pitch, yaw: 4, tilt: 16)
            .Gaze(0.96f)
            .Shoulder(Left, raise: 6, forward: 27)
            .Shoulder(Right, raise: 12, forward: 8)
            .Knee(Left, @out: 0.15f, up: 0, forward: 1)
            .Knee(Right, @out: 0.45f, up: 0, forward: 1);
        motion.Gun(time, butt: new(0.112f, 0.245f, 0.075f), aim: new(-pitch, 0, 0), easing: easing);
    }

    /// <summary>A heavy gun at the hip, held down by its own weight.</summary>
    public static void Brace(this ArmedMotion motion, float time, float pitch = 0, KeyEasing easing = KeyEasing.InOut)
    {
        motion
            .Body.At(time, easing)
            .Hips(right: 0, up: -0.10f, forward: -0.03f)
            .HipsRotation(lean: -pitch * 0.15f, yaw: 22, tilt: 0)
            .Chest(lean: 6 - pitch * 0.4f, yaw: 6, tilt: 5)
            .Head(nod: 4 - pitch, yaw: 0, tilt: 0)
            .Gaze(0.95f)
            .Shoulder(Left, raise: -4, forward: 18)
            .Shoulder(Right, raise: -6, forward: -6)
            .Knee(Left, @out: 0.2f, up: 0, forward: 1)
            .Knee(Right, @out: 0.5f, up: 0, forward: 1);
        motion.Gun(time, butt: new(0.195f, -0.075f, -0.075f), aim: new(-pitch, 0, 0), easing: easing);
    }

    /// <param name="butt">See <see cref="ArmedMotion.Butt"/>.</param>
    public static void Gun(
        this ArmedMotion motion,
        float time,
        Vector3? butt = null,
        Vector3? aim = null,
        float? follow = null,
        KeyEasing easing = KeyEasing.Spline
    )
    {
        motion.Butt.Set(time, butt ?? motion.Butt.Latest(time), easing);
        motion.Aim.Set(time, aim ?? motion.Aim.Latest(time), easing);
        motion.Follow.Set(time, follow is { } share ? new(share, 0, 0) : motion.Follow.Latest(time), easing);
    }

    /// <summary>The feet of a man who may have to stand up at once.</summary>
    public static ArmedMotion Kneeling(string name, float seconds, bool loops = false)
    {
        var motion = new ArmedMotion(name, seconds, loops);
        motion.Body.Stand(Left, 0.12f, forward: 0.34f, turnOut: 2);
        motion.Body.Stand(Right, 0.13f, forward: -0.17f, turnOut: 10, pitch: 62);
        motion.Crouch(0);
        motion.Body.Loosen(head: 5, hands: 7, chest: 6);
        return motion;
    }

    public static ArmedMotion Standing(string name, float seconds, bool loops = false)
    {
        var motion = new ArmedMotion(name, seconds, loops);
        motion.Body.Stand(Left, 0.13f, forward: 0.30f, turnOut: 0);
        motion.Body.Stand(Right, 0.16f, forward: -0.12f, turnOut: 48);
        motion.Body.Loosen(head: 6, hands: 8, chest: 9);
        return motion;
    }
}
