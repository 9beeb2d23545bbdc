/*
 * Builds motions for guns whose mechanism needs keys of its own, by setting keys for gun, hands
 * and slide on a HandsMotion that HandsBaker later samples. Some start from the plain Fire or
 * Reload motion and add to it, others are keyed from nothing. The slide curves stand for whatever
 * moves on the gun: drum, string, bottle, cover or bolt. Most reload keys are shares of ReloadTime
 * and stretch with it, while shots and the bolt's cycle run in fixed seconds. Spans that show or
 * hide a piece have to agree with the hand's keys.
 */
using System.Numerics;
using SableFen.Art.Motion.Authoring;

namespace SableFen.Art.Weapons;

/// <summary>Guns with more to them than a slide: bolts, belts, rotors, valves, drums and bows.</summary>
public static partial class HandsClips
{
    /// <summary>Degrees a second: one turn in each loop of <see cref="KeepFiring"/>.</summary>
    private const float FullSpin = 900;

    /// <summary>
    /// Only a rotary gun gets the spin; for another action Spinning leaves it at zero and this is
    /// the plain shot.
    /// </summary>
    public static HandsMotion SpinUp(GunDesign gun) => Fire(gun).Spinning(gun, 0, FullSpin);

    /// <summary>The drum is set back by a chamber while the recoil hides it, and is then seen to advance.</summary>
    public static HandsMotion FireAndTurn(GunDesign gun)
    {
        HandsMotion motion = Fire(gun);
        motion.At(0).SlideRotation(tilt: -60);
        // Repeating the angle holds the drum still until here. At 60 degrees a chamber, six make
        // the full turn, so the next shot can start at -60 again and look the same.
        motion.At(0.16f).SlideRotation(tilt: -60);
        motion.At(0.34f, KeyEasing.In).SlideRotation(tilt: 0);
        return motion;
    }

    /// <summary>For a bow that has another arrow ready.</summary>
    public static HandsMotion Loose(GunDesign gun)
    {
        var motion = new HandsMotion("ShootStart", gun.ShotTime) { LacksMagazine = (0, 0.26f) };
        motion.At(0).Ready().Slide(-gun.SlideTravel * GunDesign.Millimetre);
        motion.At(0.05f, KeyEasing.Out).Gun(forward: 0.014f).GunRotation(lean: 2).Slide(-gun.SlideTravel * GunDesign.Millimetre);
        motion.At(0.26f, KeyEasing.InOut).Ready().Slide(0);
        return motion;
    }

    /// <summary>It begins with the shot: the string stands forward. The left hand hauls it back, and lays an arrow on.</summary>
    public static HandsMotion Span(GunDesign gun)
    {
        float t = gun.ReloadTime,
            slack = gun.SlideTravel * GunDesign.Millimetre;
        Vector3 groove = gun.MagazineReach;
        var motion = new HandsMotion("Reload", t) { LacksMagazine = (0, 0.68f * t) };
        motion.GunRotation.Spring(7, 0.55f);
        motion.At(0).Ready().LeftHand(0, 0, 0).Slide(-slack);
        motion
            .At(0.15f * t, KeyEasing.InOut)
            .Gun(right: -0.020f, up: 0.020f)
            .GunRotation(lean: 4, tilt: -10)
            .LeftHand(groove.X, groove.Y, 0.070f)
            .Slide(-slack);
        // Hand and string cover the same distance between the same two keys, so they stay
        // together: with a slack of 0.2 the hand goes from 0.07 to -0.13 and the string from -0.2
        // to 0.
        motion.At(0.36f * t, KeyEasing.InOut).Gun(forward: -0.020f).GunRotation(lean: -5).LeftHand(groove.X, groove.Y, 0.070f - slack).Slide(0);
        motion.At(0.50f * t, KeyEasing.InOut).LeftHand(-0.110f, -0.130f, -0.100f);
        motion.At(0.61f * t).LeftHand(groove.X - 0.030f, groove.Y + 0.030f, groove.Z - 0.020f);
        motion.At(0.68f * t, KeyEasing.In).LeftHand(groove.X, groove.Y, groove.Z).Gun(up: 0.012f, forward: 0);
        // Ends with LacksMagazine, as the hand reaches the groove: the arrow in the hand vanishes
        // when the one on the bow appears.
        motion.Holds.Add((0.48f * t, 0.68f * t));
        motion.At(0.90f * t, KeyEasing.InOut).Ready().LeftHand(0, 0, 0);
        return motion;
    }

    /// <summary>
    /// The bolt's cycle takes 0.76 seconds whatever the reload's length, so it fits only if the
    /// last 34 percent of ReloadTime is at least that long, about 2.24 seconds in all. At 3 seconds
    /// it runs from 1.98 to 2.74.
    /// </summary>
    public static HandsMotion ReloadAndChamber(GunDesign gun)
    {
        HandsMotion motion = Reload(gun);
        CycleBolt(motion, gun.ReloadTime * 0.66f);
        return motion;
    }

    public static HandsMotion ChangeBottle(GunDesign gun)
    {
        HandsMotion motion = Reload(gun);
        motion.At(0).SlideRotation(tilt: 0);
        // The angle is sampled as a number before it becomes a rotation, so the bottle really
        // turns 288 degrees and not 72 the other way.
        motion.At(0.16f * gun.ReloadTime, KeyEasing.InOut).SlideRotation(tilt: 288);
        motion.At(0.66f * gun.ReloadTime).SlideRotation(tilt: 288);
        motion.At(0.86f * gun.ReloadTime, KeyEasing.InOut).SlideRotation(tilt: 0);
        return motion;
    }

    /// <summary>Cover up, the box off and a full one on, the belt into the tray, and a slap shuts the cover.</summary>
    public static HandsMotion ChangeBelt(GunDesign gun)
    {
        const float Open = 68;
        float t = gun.ReloadTime;
        // Left hand keys are offsets from its resting place, so the support hand's centre is taken
        // off the latch's place on the gun.
        Vector3 box = gun.MagazineReach,
            latch = (new Vector3(-44, 20, -20) - gun.SupportHand.Centre) * GunDesign.Millimetre,
            lifted = latch + new Vector3(0, 0.150f, 0.130f);
        // The hand is keyed at the box on both sides of either end of this span, so the box is
        // gripped and let go at rest and doesn't jump. One mesh serves as the old box and the new.
        var motion = new HandsMotion("Reload", t) { CarriesMagazine = (0.26f * t, 0.55f * t) };
        HandsKeyframe Hand(float share, Vector3 at, KeyEasing easing = KeyEasing.InOut) => motion.At(share * t, easing).LeftHand(at.X, at.Y, at.Z);
        motion.Gun.Spring(4, 0.6f);
        motion.GunRotation.Spring(3.5f, 0.55f);
        Hand(0, Vector3.Zero).Ready().SlideRotation(lean: 0);
        Hand(0.07f, latch).Gun(right: -0.040f, up: 0.040f, forward: 0.100f).GunRotation(lean: -6, rotation: -16, tilt: 4).SlideRotation(lean: 0);
        Hand(0.14f, lifted, KeyEasing.Out).SlideRotation(lean: Open);
        Hand(0.22f, box).Gun(up: 0.085f).GunRotation(lean: -10, tilt: 18);
        Hand(0.26f, box);
        Hand(0.32f, box + gun.MagazineDirection, KeyEasing.In).Gun(up: 0.100f);
        Hand(0.39f, box + new Vector3(-0.16f, -0.46f, -0.07f), KeyEasing.Out);
        Hand(0.50f, box + (gun.MagazineDirection * 0.4f)).Gun(up: 0.090f);
        Hand(0.54f, box, KeyEasing.In).Gun(up: 0.105f).GunRotation(lean: -13);
        Hand(0.57f, box);
        Hand(0.63f, latch + new Vector3(-0.020f, 0.020f, 0.110f)).Gun(up: 0.045f).GunRotation(lean: -5, tilt: 2);
        Hand(0.67f, latch + new Vector3(0, 0, 0.110f));
        Hand(0.73f, lifted).SlideRotation(lean: Open).Gun(up: 0.045f);
        Hand(0.78f, latch + new Vector3(0, 0.020f, 0.020f), KeyEasing.In).SlideRotation(lean: 0).Gun(up: 0.015f).GunRotation(lean: 0);
        Hand(0.90f, Vector3.Zero).Ready();
        return motion;
    }

    private static HandsMotion Spinning(this HandsMotion motion, GunDesign gun, float from, float to)
    {
        motion.Spin = gun.Action == GunAction.Rotary ? (from, to) : default;
        return motion;
    }

    /// <summary>Up, back, home and down, in three quarters of a second.</summary>
    private static void CycleBolt(HandsMotion motion, float from)
    {
        const float Stroke = 0.085f;
        motion.At(from).RightHand(0, 0, 0).SlideRotation(tilt: 0).Slide(0);
        motion.At(from + 0.13f, KeyEasing.InOut).RightHand(0.052f, 0.050f, -0.010f).SlideRotation(tilt: 0);
        // The handle must be up before the bolt moves: the slide is held at 0 until here, and the
        // tilt at -62 until the bolt is home again.
        motion.At(from + 0.22f, KeyEasing.In).RightHand(0.036f, 0.105f, -0.010f).SlideRotation(tilt: -62).Slide(0);
        motion.At(from + 0.36f, KeyEasing.In).RightHand(forward: -0.010f - Stroke).Slide(Stroke);
        motion.At(from + 0.42f).RightHand(forward: -0.010f - Stroke).Slide(Stroke);
        motion.At(from + 0.55f, KeyEasing.In).RightHand(forward: -0.010f).Slide(0).SlideRotation(tilt: -62);
        motion.At(from + 0.63f, KeyEasing.In).RightHand(0.052f, 0.050f, -0.010f).SlideRotation(tilt: 0);
        motion.At(from + 0.76f, KeyEasing.InOut).RightHand(0, 0, 0);
    }
}
