using System.Numerics;
using SableFen.Art.Motion.Authoring;

namespace SableFen.Art.Weapons;

public static partial class HandsClips
{
    /// <summary>The cylinder drops out to the left, the muzzle goes up and the cases fall; six new rounds at once, and a flick shuts it.</summary>
    public static HandsMotion LoadCylinder(GunDesign gun)
    {
        float t = gun.ReloadTime / 2.5f;
        Vector3 rear = gun.MagazineReach;

        // A drum is held further off, or it would fill the view.
        float away = gun.Action == GunAction.Drum ? 0.17f : 0;
        var motion = new HandsMotion("Reload", gun.ReloadTime);
        HandsKeyframe At(float time, KeyEasing easing = KeyEasing.Spline) => motion.At(time * t, easing);
        motion.Gun.Spring(5, 0.6f);
        motion.GunRotation.Spring(4.5f, 0.55f);
        At(0).Ready().LeftHand(right: 0, up: 0, forward: 0).LeftRotation(lean: 0, rotation: 0, tilt: 0).Cylinder(gun, 0);
        At(0.18f).Cylinder(gun, 0);
        At(0.25f, KeyEasing.In).Cylinder(gun, 1).Gun(right: -0.020f, up: 0.020f).GunRotation(lean: -10, tilt: -14);

        // Up, and a jerk that throws the cases out.
        At(0.50f, KeyEasing.InOut).Gun(right: -0.030f, up: 0.040f, forward: 0.010f + away).GunRotation(lean: -52, rotation: -12, tilt: -8);
        At(0.60f, KeyEasing.In).Gun(up: 0.012f).GunRotation(lean: -60);
        At(0.74f, KeyEasing.Out).Gun(up: 0.030f);

        // Meanwhile the other hand has been at the belt.
        At(0.30f, KeyEasing.InOut).LeftHand(right: -0.040f, up: -0.030f, forward: -0.010f);
        At(0.62f, KeyEasing.InOut).LeftHand(right: -0.110f, up: -0.330f, forward: -0.030f);
        At(0.92f).LeftHand(right: -0.110f, up: -0.330f, forward: -0.030f);
        At(1.02f, KeyEasing.InOut).Gun(right: -0.045f, up: 0.052f + (away * 0.2f), forward: away - 0.010f).GunRotation(lean: 16, rotation: -16, tilt: -16);
        At(1.24f, KeyEasing.InOut).LeftHand(rear.X - 0.020f, rear.Y - 0.010f, rear.Z - 0.060f);
        At(1.40f, KeyEasing.In).LeftHand(rear.X, rear.Y, rear.Z).Gun(forward: 0.006f + away);
        motion.Holds.Add((0.80f * t, 1.43f * t));
        At(1.62f, KeyEasing.InOut).LeftHand(rear.X - 0.030f, rear.Y - 0.030f, rear.Z - 0.020f);
        At(1.93f).Cylinder(gun, 1).GunRotation(lean: 6, tilt: -20);
        At(2.00f, KeyEasing.In).Cylinder(gun, 0).GunRotation(lean: -4, tilt: 12).Gun(right: -0.010f, up: 0.020f, forward: 0);
        At(2.16f, KeyEasing.InOut).LeftHand(right: 0, up: 0, forward: 0);
        At(2.28f, KeyEasing.InOut).Ready();
        return motion;
    }
}
