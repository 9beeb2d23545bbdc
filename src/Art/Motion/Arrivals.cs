/*
 * Authors four more entrances as keyed body motions: a crawl, a fall, a jump from a wall and a
 * tumble over a sill. Each public method makes a BodyMotion, places the feet and the first pose
 * away from the origin, and then adds holds, steps and poses by their times until StepHome and
 * Slump bring the figure to its place. Calls are often grouped by limb instead of by time, so read
 * the times, not the lines. Drag is the exception that needs order, since it reads holds that are
 * already keyed. TumbleThroughWindow shares the sill's measures with Appearances.
 */
using System.Numerics;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>More ways to come into the scene. All end in the idle stance above the figure's place.</summary>
public static class Arrivals
{
    /// <summary>How high above the ground the body begins that drops from above.</summary>
    public const float DropHeight = 4.2f;

    /// <summary>Head first out of a low hole, on the elbows, then up over one knee.</summary>
    public static BodyMotion CreepOut()
    {
        var motion = new BodyMotion("AppearCreepOut", 3.0f);
        motion.LoseFooting();
        motion.Loosen(head: 3.5f, hands: 6, chest: 5);
        motion.Stand(Side.Left, @out: 0.14f, forward: -2.70f, turnOut: 8, pitch: 138, up: 0.02f);
        motion.Stand(Side.Right, @out: 0.26f, forward: -2.60f, turnOut: 30, pitch: 138, up: 0.02f);
        motion
            .At(0.00f)
            .Slump()
            .Hips(right: 0, up: -0.845f, forward: -1.72f)
            .HipsRotation(lean: 82, yaw: 0, tilt: 0)
            .Chest(lean: -20, yaw: 0, tilt: 0)
            .Head(nod: 0, yaw: 0, tilt: 10)
            .Gaze(0.8f)
            .Elbows(@out: 1, up: -0.5f, forward: -0.5f)
            .Wrist(Side.Left, bend: -50)
            .Wrist(Side.Right, bend: -50)
            .Knee(Side.Left, @out: 1, forward: 0.15f)
            .Knee(Side.Right, @out: 1, forward: 0.1f)
            .Hold(Side.Left, new(-0.24f, 0.05f, -1.00f))
            .Hold(Side.Right, new(0.26f, 0.05f, -1.24f));

        // The Hold keys at 0.00 must come before this call, since Drag starts from the hand's
        // latest hold. The third drag likewise starts from where this one puts the right hand down
        // at 0.57.
        Drag(motion, Side.Right, 0.15f, new(0.27f, 0.05f, -0.72f));
        // The hips follow once the right hand is planted at 0.57. The twists of hips and chest
        // change sign at 1.30, after the left hand is down at 1.17, so the crawl sways towards
        // alternate sides.
        motion.At(0.70f).Hips(right: -0.03f, forward: -1.36f).HipsRotation(yaw: 10, tilt: 8).Chest(lean: -34, yaw: -12, tilt: -8).Head(tilt: -8);
        Drag(motion, Side.Left, 0.75f, new(-0.25f, 0.05f, -0.30f));
        motion.At(1.30f).Hips(right: 0.03f, forward: -0.92f).HipsRotation(yaw: -10, tilt: -8).Chest(lean: -38, yaw: 12, tilt: 8).Head(tilt: 12);
        Drag(motion, Side.Right, 1.30f, new(0.26f, 0.05f, 0.02f));
        // The legs are towed: with no lift the feet slide along at 0.02. Both go 0.80 forward,
        // just as the hips do from -1.72 to -0.92, so the legs keep their stretch. Change one
        // distance and the other has to follow.
        motion.Step(Side.Left, from: 0.20f, to: 1.30f, @out: 0.14f, forward: -1.90f, turnOut: 8, pitch: 138, up: 0.02f, style: new(Lift: 0, Peel: 0));
        motion.Step(Side.Right, from: 0.25f, to: 1.34f, @out: 0.28f, forward: -1.80f, turnOut: 30, pitch: 138, up: 0.02f, style: new(Lift: 0, Peel: 0));

        // Seat up, a knee under it, and then the weight of the head comes last.
        motion.Step(Side.Left, from: 1.40f, to: 1.84f, @out: 0.16f, forward: -0.62f, turnOut: 10, pitch: 60, style: new(Lift: 0.08f, Peel: 0));
        // The hips rise from -0.845 to -0.52 only when the left foot has come down at 1.84 to take
        // the weight. Hands are still on the floor at this moment.
        motion
            .At(1.86f)
            .Hips(right: 0.02f, up: -0.52f, forward: -0.52f)
            .HipsRotation(lean: 56, yaw: 0, tilt: 4)
            .Chest(lean: 6, yaw: 0, tilt: 0)
            .Knee(Side.Left, @out: 0.4f, forward: 1)
            .Knee(Side.Right, @out: 0.5f, forward: 1);
        motion.Step(Side.Right, from: 1.70f, to: 2.14f, @out: 0.16f, forward: -0.06f, turnOut: 24, style: new(Lift: 0.10f, Peel: 0));
        motion.At(2.20f).Hips(up: -0.34f, forward: -0.20f).HipsRotation(lean: 36, tilt: -4).Chest(lean: 34);
        // The left hand leaves just after the left foot is planted, and the right stays until
        // 2.10, when the right foot has nearly landed at 2.14. Both times lie before the pose at
        // 2.20 that is written above.
        motion.At(1.90f, KeyEasing.InOut).LetGo(Side.Left);
        motion.At(2.10f, KeyEasing.InOut).LetGo(Side.Right);
        motion.StepHome(Side.Left, from: 2.20f, to: 2.52f);
        motion.StepHome(Side.Right, from: 2.54f, to: 2.76f);
        motion.At(2.88f, KeyEasing.InOut).Slump().Knee(Side.Left, @out: 0.12f).Knee(Side.Right, @out: 0.12f);
        return motion;
    }

    /// <summary>Steps off a roof as if there were none, lands like a sack, and gets up all the same.</summary>
    public static BodyMotion FallDown()
    {
        var motion = new BodyMotion("AppearFallDown", 3.2f);
        motion.LoseFooting();
        motion.Loosen(head: 4, hands: 4, chest: 6);
        // Feet and hips all start from DropHeight, so the whole figure moves with it. The hips'
        // 0.04 less and the right foot's 0.14 more make the step off the roof.
        motion.Stand(Side.Left, @out: 0.12f, forward: -0.30f, turnOut: 10, pitch: 30, up: DropHeight);
        motion.Stand(Side.Right, @out: 0.16f, forward: -0.10f, turnOut: 20, pitch: 20, up: DropHeight + 0.14f);
        motion
            .At(0.00f)
            .Slump()
            .Hips(right: 0, up: DropHeight - 0.04f, forward: -0.20f)
            .HipsRotation(lean: 16, yaw: 0, tilt: 6)
            .Gaze(0.3f)
            .Hands(@out: 0.34f, up: 0.10f, forward: 0.16f);
        motion.At(0.30f).Chest(lean: 16, yaw: 10, tilt: -10).Hands(@out: 0.30f, up: 0.34f, forward: 0.06f).HipsRotation(lean: 24);
        // The hips have no key between 0.00 and here, so this one stretch is the fall: from 4.16
        // to -0.06 in 0.74 seconds, gaining speed through KeyEasing.In. A greater DropHeight with
        // the same times makes a faster fall, not a longer one.
        motion.At(0.74f, KeyEasing.In).Hips(up: -0.06f, forward: -0.10f);
        // The feet fall in one step each, without lift, and land at 0.72 and 0.76, around the
        // moment when the hips arrive. Later landings would leave them in the air while the knees
        // already fold.
        motion.Step(Side.Left, from: 0.00f, to: 0.72f, @out: 0.14f, forward: 0.04f, turnOut: 12, pitch: 10, style: new(Lift: 0, Peel: 0));
        motion.Step(Side.Right, from: 0.00f, to: 0.76f, @out: 0.18f, forward: 0.12f, turnOut: 24, pitch: 10, style: new(Lift: 0, Peel: 0));

        // Feet, knees, seat, hands, face.
        motion
            .At(0.90f, KeyEasing.In)
            .Hips(up: -0.62f, forward: -0.16f)
            .HipsRotation(lean: 50, tilt: 0)
            .Hands(@out: 0.16f, up: -0.30f, forward: 0.42f)
            .Knee(Side.Left, @out: 0.7f, forward: 1)
            .Knee(Side.Right, @out: 0.8f, forward: 1);
        motion
            .At(0.98f, KeyEasing.In)
            .Chest(lean: 40, yaw: 0, tilt: 0)
            .Head(nod: 30, yaw: 0, tilt: 12)
            .Hold(Side.Left, new(-0.28f, 0.06f, 0.46f))
            .Hold(Side.Right, new(0.30f, 0.06f, 0.40f))
            .Wrist(Side.Left, bend: -50)
            .Wrist(Side.Right, bend: -50);
        // A small rebound, from -0.62 to -0.58, before the body settles at -0.60 and lies there
        // until 1.60.
        motion.At(1.10f, KeyEasing.Out).Hips(up: -0.58f).HipsRotation(lean: 58);
        motion.At(1.60f, KeyEasing.InOut).Hips(right: 0.03f, up: -0.60f).Chest(lean: 44, tilt: 6).Head(nod: 34, tilt: 20);
        // KeyEasing.Out makes the head come up quickly and then slow down, before any hand or foot
        // has moved.
        motion.At(1.92f, KeyEasing.Out).Head(nod: -20, yaw: 16, tilt: -8).Gaze(0.9f);
        motion.At(2.10f, KeyEasing.InOut).LetGo(Side.Left);
        motion.At(2.40f).Hips(right: -0.02f, up: -0.36f, forward: -0.08f).HipsRotation(lean: 34, tilt: -4).Chest(lean: 40, yaw: -8);
        // The right hand lets go just as the right foot sets off for home at 2.34. The left foot
        // waits until 2.64, after the right has landed at 2.60.
        motion.At(2.34f, KeyEasing.InOut).LetGo(Side.Right);
        motion.StepHome(Side.Right, from: 2.34f, to: 2.60f);
        motion.StepHome(Side.Left, from: 2.64f, to: 2.88f);
        motion.At(3.06f, KeyEasing.InOut).Slump().Knee(Side.Left, @out: 0.12f).Knee(Side.Right, @out: 0.12f);
        return motion;
    }

    /// <summary>Down from a wall beside him, over his own left shoulder.</summary>
    public static BodyMotion JumpDown()
    {
        var motion = new BodyMotion("AppearJumpLeft", 2.3f);
        motion.LoseFooting();
        motion.Loosen(head: 4, hands: 5, chest: 6);
        // Sideways distances count outwards from each foot's own side, so 1.02 for the left and
        // -0.80 for the right both lie to the figure's left. The hips at -0.92 are between them.
        motion.Stand(Side.Left, @out: 1.02f, forward: -0.70f, up: 1.50f);
        motion.Stand(Side.Right, @out: -0.80f, forward: -0.84f, up: 1.50f, pitch: 10);
        motion
            .At(0.00f)
            .Slump()
            .Hips(right: -0.92f, up: 1.16f, forward: -0.84f)
            .HipsRotation(lean: 30, yaw: 24, tilt: 0)
            .Gaze(0.9f)
            .Chest(lean: 40, yaw: 0, tilt: 0)
            .Hands(@out: 0.20f, up: -0.30f, forward: -0.14f)
            .Elbows(@out: 0.8f, up: 0, forward: -1);
        // A dip before the leap: the hips sink from 1.16 to 1.04 and then shoot up to 1.48 at
        // 0.42. The feet stay on the wall until 0.32 and 0.34.
        motion.At(0.22f).Hips(right: -0.86f, up: 1.04f, forward: -0.80f);
        motion
            .At(0.42f)
            .Hips(right: -0.60f, up: 1.48f, forward: -0.58f)
            .HipsRotation(lean: 18, yaw: 14)
            .Chest(lean: 16)
            .Hands(@out: 0.30f, up: 0.16f, forward: 0.30f);
        // Each foot comes down in two steps through a point in the air. The second step starts at
        // the very time when the first ends, 0.60 for the left and 0.58 for the right, so the foot
        // does not stop midway.
        motion.Step(Side.Left, from: 0.34f, to: 0.60f, @out: 0.60f, forward: -0.46f, pitch: 50, up: 0.76f, style: new(Lift: 0.12f, Peel: 40));
        motion.Step(Side.Right, from: 0.32f, to: 0.58f, @out: -0.26f, forward: -0.40f, pitch: 46, up: 0.84f, style: new(Lift: 0.14f, Peel: 40));
        // The hips drop from 1.48 to -0.08 with growing speed and arrive between the landings of
        // the left foot at 0.80 and the right at 0.84. The knees take up the rest by 0.98.
        motion.At(0.82f, KeyEasing.In).Hips(right: -0.06f, up: -0.08f, forward: -0.14f).HipsRotation(lean: 22, yaw: 0).Chest(lean: 30);
        motion.Step(Side.Left, from: 0.60f, to: 0.80f, @out: 0.18f, forward: 0.06f, turnOut: 16, style: new(Lift: 0.02f, ToesUp: -20));
        motion.Step(Side.Right, from: 0.58f, to: 0.84f, @out: 0.18f, forward: -0.10f, turnOut: 30, style: new(Lift: 0.02f, ToesUp: -20));
        motion
            .At(0.98f, KeyEasing.Out)
            .Hips(right: 0.04f, up: -0.52f, forward: -0.10f)
            .HipsRotation(lean: 46, tilt: 6)
            .Chest(lean: 54, yaw: 8)
            .Knee(Side.Left, @out: 0.5f)
            .Knee(Side.Right, @out: 0.6f);
        motion
            .At(1.02f, KeyEasing.In)
            .Hold(Side.Left, new(-0.22f, 0.06f, 0.34f))
            .Wrist(Side.Left, bend: -50)
            .Hand(Side.Right, @out: 0.40f, up: -0.10f, forward: 0.04f);
        motion.At(1.08f, KeyEasing.Out).Head(nod: 30).Gaze(0.5f);
        motion.At(1.40f).Hips(up: -0.49f).Gaze(0.95f).Head(nod: -8, yaw: 8, tilt: 0);
        // The same place as at 1.02, keyed again so that the hand stays planted while the head
        // drops at 1.08. The release at 1.40 then runs from here.
        motion.At(1.10f, KeyEasing.InOut).Hold(Side.Left, new(-0.22f, 0.06f, 0.34f));
        motion.At(1.40f, KeyEasing.InOut).LetGo(Side.Left);
        // The right foot moves first, once the left hand is off the floor, and the left follows at
        // 1.78, after the right is down at 1.76.
        motion.StepHome(Side.Right, from: 1.50f, to: 1.76f);
        motion.StepHome(Side.Left, from: 1.78f, to: 2.02f);
        motion.At(2.16f, KeyEasing.InOut).Slump().Knee(Side.Left, @out: 0.12f).Knee(Side.Right, @out: 0.12f);
        return motion;
    }

    /// <summary>Through the glass with no run-up: hangs over the sill, slides down on his face, comes up.</summary>
    public static BodyMotion TumbleThroughWindow()
    {
        var motion = new BodyMotion("AppearJumpWindow2", 3.0f);
        motion.LoseFooting();
        motion.Loosen(head: 4, hands: 4, chest: 5);
        // Forward keys near the window are written as offsets from the sill: the left foot starts
        // at -1.30 - 0.42 = -1.72. The places of the hands on the floor, the feet's heights and
        // the times are plain numbers, so check them when the window moves.
        float sill = -Appearances.SillBehind,
            high = Appearances.SillHeight;
        motion.Stand(Side.Left, @out: 0.12f, forward: sill - 0.42f);
        motion.Stand(Side.Right, @out: 0.12f, forward: sill - 0.58f, pitch: 20);
        motion
            .At(0.00f)
            .Slump()
            .Hips(right: 0, up: -0.06f, forward: sill - 0.50f)
            .HipsRotation(lean: 10, yaw: 0, tilt: 0)
            .Gaze(0.7f)
            .Chest(lean: 20, yaw: 0, tilt: 0)
            .Hands(@out: 0.10f, up: 0.04f, forward: 0.42f)
            .Elbows(@out: 1, up: -0.3f, forward: -0.4f);
        motion.At(0.30f).Hips(up: -0.02f, forward: sill - 0.30f).HipsRotation(lean: 36).Chest(lean: 40).Hands(@out: 0.10f, up: -0.10f, forward: 0.46f);

        // Belly on the sill; head and arms pull him over.
        motion
            .At(0.62f, KeyEasing.In)
            .Hips(up: high - 0.80f, forward: sill - 0.06f)
            .HipsRotation(lean: 92, tilt: 6)
            .Chest(lean: 46, yaw: 10)
            .Head(nod: 10, tilt: 12);
        // The feet leave the ground while the hips are still rising to the sill at 0.62, and trail
        // behind it at 0.62 and 0.78, so that the belly carries the body.
        motion.Step(
            Side.Left,
            from: 0.36f,
            to: 0.80f,
            @out: 0.14f,
            forward: sill - 0.86f,
            turnOut: 10,
            pitch: 90,
            up: 0.62f,
            style: new(Lift: 0.10f, Peel: 40)
        );
        motion.Step(
            Side.Right,
            from: 0.40f,
            to: 0.86f,
            @out: 0.22f,
            forward: sill - 0.80f,
            turnOut: 20,
            pitch: 90,
            up: 0.78f,
            style: new(Lift: 0.10f, Peel: 40)
        );
        // The hips pass the sill here, from 0.06 behind it to 0.04 in front, which tips the weight
        // into the room.
        motion.At(0.94f, KeyEasing.InOut).Hands(@out: 0.12f, up: 0.30f, forward: 0.34f).Hips(up: high - 0.78f, forward: sill + 0.04f).Chest(lean: 52, yaw: -6);
        // The slide down: the hips fall to -0.66 while their lean goes past the horizontal to 112,
        // so the head is lower than the seat. The hands, keyed below, reach the floor at 1.20,
        // before the hips get here.
        motion.At(1.34f, KeyEasing.In).Hips(up: -0.66f, forward: -0.78f).HipsRotation(lean: 112, tilt: 0).Chest(lean: -8, yaw: 0).Head(nod: -20, tilt: -10);
        motion
            .At(1.20f, KeyEasing.In)
            .Hold(Side.Left, new(-0.26f, 0.06f, -0.18f))
            .Hold(Side.Right, new(0.28f, 0.06f, -0.24f))
            .Wrist(Side.Left, bend: -50)
            .Wrist(Side.Right, bend: -50);
        motion.Step(
            Side.Left,
            from: 0.96f,
            to: 1.52f,
            @out: 0.14f,
            forward: sill - 0.40f,
            turnOut: 10,
            pitch: 138,
            up: 0.30f,
            style: new(Lift: 0.10f, Peel: 0)
        );
        motion.Step(
            Side.Right,
            from: 1.00f,
            to: 1.56f,
            @out: 0.24f,
            forward: sill - 0.36f,
            turnOut: 20,
            pitch: 138,
            up: 0.40f,
            style: new(Lift: 0.10f, Peel: 0)
        );
        motion.At(1.56f, KeyEasing.Out).Hips(up: -0.80f, forward: -0.70f).HipsRotation(lean: 84).Chest(lean: -20).Head(nod: 10);
        // The left foot starts only after its slide has ended at 1.52, and lands at 1.98, just
        // before the hips rise onto it at 2.00.
        motion.Step(Side.Left, from: 1.56f, to: 1.98f, @out: 0.16f, forward: -0.70f, turnOut: 10, pitch: 60, style: new(Lift: 0.06f, Peel: 0));
        motion
            .At(2.00f)
            .Hips(right: 0.02f, up: -0.50f, forward: -0.52f)
            .HipsRotation(lean: 54, tilt: 4)
            .Chest(lean: 14)
            .Gaze(0.9f)
            .Head(nod: -10, tilt: 0)
            .Knee(Side.Left, @out: 0.4f)
            .Knee(Side.Right, @out: 0.5f);
        motion.Step(Side.Right, from: 1.86f, to: 2.26f, @out: 0.16f, forward: -0.06f, turnOut: 24, style: new(Lift: 0.10f, Peel: 0));
        motion.At(2.30f).Hips(up: -0.32f, forward: -0.18f).HipsRotation(lean: 34, tilt: -4).Chest(lean: 36);
        // The left hand leaves once the left foot is planted, and the right stays until 2.24, when
        // the right foot is about to land at 2.26. Homeward steps begin at 2.30.
        motion.At(2.06f, KeyEasing.InOut).LetGo(Side.Left);
        motion.At(2.24f, KeyEasing.InOut).LetGo(Side.Right);
        motion.StepHome(Side.Left, from: 2.30f, to: 2.56f);
        motion.StepHome(Side.Right, from: 2.58f, to: 2.78f);
        motion.At(2.88f, KeyEasing.InOut).Slump().Knee(Side.Left, @out: 0.12f).Knee(Side.Right, @out: 0.12f);
        return motion;
    }

    /// <summary>
    /// Lifts one hand from where it is held and puts it down at a new place 0.42 seconds later,
    /// with three hold keys. The hand needs an earlier hold to start from.
    /// </summary>
    private static void Drag(BodyMotion motion, Side hand, float from, Vector3 to)
    {
        // The way point is 0.22 high and 0.20 short of the target, so the hand comes down
        // forwards: a target of z -0.72 gives -0.92.
        Vector3 over = to with { Y = 0.22f, Z = to.Z - 0.20f };
        Vector3 start = motion.Body.Arm(hand).HoldPosition.Latest(from);
        // Keying the old place again pins the hand until the drag begins. Without it the hand
        // would drift from its last key all the way to the way point.
        motion.At(from, KeyEasing.InOut).Hold(hand, start);
        motion.At(from + 0.24f).Hold(hand, over);
        motion.At(from + 0.42f, KeyEasing.In).Hold(hand, to);
    }
}
