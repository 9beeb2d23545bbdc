/*
 * Builds the gates of the doorways and the lift, and fills DynamicObjectManager with what it needs
 * to shut or place them. Each gate is first put together shut: a frame at the doorway, a leaf with
 * a trigger box, a shake tween and an obstacle component. Open then records that pose in a
 * DynamicObjectBehavior and moves the leaf aside, so it has to come last. The lift goes another
 * way: its doors stay where they are built, and the manager receives its Elevator, centre and size
 * instead of a recorded pose.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Places;

/// <summary>
/// The doors, bars and shutters of a place, and its lift. Gates are built standing open, and the
/// <see cref="DynamicObjectManager"/> shuts them when a battle begins that has the place's things take part.
/// </summary>
internal static class Gates
{
    /// <summary>Two or three blows of a walker in the late districts.</summary>
    private const int Strength = 30;

    /// <summary>
    /// A leaf of the double door is Half wide; the single leaves span the whole doorway at twice
    /// that.
    /// </summary>
    private const float Half = Doorway.GateWidth / 2f,
        Height = Doorway.GateHeight;
    private const float ShakeSeconds = 0.35f,
        LiftSeconds = 0.8f;

    /// <summary>Keeps those who strike a gate an arm's length from it.</summary>
    private const float TriggerDepth = 0.7f;

    public static void Build(SceneObject place, PlaceKit layout)
    {
        // Leaves before the manager is asked for, since asking would make one in a place that has
        // nothing to shut.
        if (layout.Gates.Count == 0 && layout.Lift == null)
        {
            return;
        }

        // Made by asking for it: the battle only looks whether one is known.
        DynamicObjectManager manager = DynamicObjectManager.instance;
        // One entry for each leaf, not each doorway: a double door adds two, the other kinds one.
        manager.dynamicObjects = [.. layout.Gates.SelectMany(doorway => Add(place, doorway))];
        if (layout.Lift is { } car)
        {
            AddLift(manager, Frame(place, "Lift", car.X, car.Z, car.Facing));
        }
    }

    private static DynamicObjectBehavior[] Add(SceneObject place, Doorway doorway)
    {
        SceneObject frame = Frame(place, doorway.Gate.ToString(), doorway.X, doorway.Z, doorway.Facing);
        // A new GateKind needs its own arm here, or building the place throws.
        return doorway.Gate switch
        {
            GateKind.DoubleDoor => AddDoubleDoor(frame),
            GateKind.WireGate => [AddWireGate(frame)],
            GateKind.Bars => [AddBars(frame)],
            GateKind.Shutter => [AddShutter(frame)],
            _ => throw new ArgumentOutOfRangeException(nameof(doorway)),
        };
    }

    private static DynamicObjectBehavior[] AddDoubleDoor(SceneObject frame)
    {
        ObstacleDoor Hang(float side)
        {
            // Shut is a half turn within the hinge: Euler angles wrap at 0, and a tween across that goes the long way round.
            var hinge = new SceneObject("Hinge", frame)
            {
                LocalPosition = new Vector3(side * Half, 0f, 0f),
                LocalAngles = new Vector3(0f, side < 0f ? 180f : 0f, 0f),
            };
            // The box starts at the hinge and ends in the middle of the doorway, where it meets
            // the box of the other leaf.
            SceneObject leaf = Leaf(hinge, GateLeaves.Door, new Vector3(Half / 2f, Height / 2f, 0f), Half);
            leaf.LocalAngles = new Vector3(0f, 180f, 0f);
            return leaf.Add<ObstacleDoor>(door =>
            {
                Arm(door, leaf);
                door.downEffect = ObstacleDoor.DownEffect.Open;
                door.ShakeDir = new Vector3(0f, 2.5f, 0f);
                // The left leaf opens to 55 degrees and the right to 305, both clear of the wrap
                // at 0. As the left hinge is itself turned half round, the two swing to the same
                // side of the wall.
                door.OpenRot = new Vector3(0f, 180f + side * 125f, 0f);
                door.TimeOpen = 0.3f;
            });
        }

        // Each leaf needs the other, so they are linked only once both exist.
        ObstacleDoor left = Hang(-1f),
            right = Hang(1f);
        (left.otherDoor, right.otherDoor) = (right, left);
        // Only the angles change: the leaves have no offset from their hinges and must keep none,
        // or they would come off them.
        return [Open(left.Object, default, left.OpenRot), Open(right.Object, default, right.OpenRot)];
    }

    private static DynamicObjectBehavior AddWireGate(SceneObject frame)
    {
        var hinge = new SceneObject("Hinge", frame)
        {
            LocalPosition = new Vector3(0f, 0.03f, 0.14f),
            LocalAngles = new Vector3(0f, 180f, 0f),
        };
        SceneObject leaf = Leaf(hinge, GateLeaves.WireGate, new Vector3(0f, Height / 2f, 0f), Half * 2f);
        leaf.LocalAngles = new Vector3(0f, 180f, 0f);
        // Kinematic, so that physics leaves the gate standing instead of letting it drop as soon
        // as it is built.
        leaf.Add<Body>(body => (body.IsKinematic, body.Mass) = (true, 20f));
        leaf.Add<ObstacleDoor>(door =>
        {
            Arm(door, leaf);
            door.downEffect = ObstacleDoor.DownEffect.Down;
            door.ShakeDir = new Vector3(0f, 2f, 0f);
            // A child of the leaf, so the point moves with it. It lies near the top, where a push
            // tips the leaf over rather than sliding it along.
            door.ForcePoint = new SceneObject("Push", leaf) { LocalPosition = new Vector3(0f, Height * 0.9f, 0f) };
            door.Force = 1800f;

            // Half as wide as the leaf: as it falls, its sides would catch on the corners of what stands beside the doorway.
            door.BoxSize = new Vector3(Half, Height - 0.06f, 0.08f);
        });
        // The offset is in the space of the hinge, which is turned half round: seen from the frame
        // the leaf goes a full width towards negative X, and from 0.14 to 0.24 in Z.
        return Open(leaf, new Vector3(Half * 2f, 0f, -0.1f), leaf.LocalAngles);
    }

    private static DynamicObjectBehavior AddBars(SceneObject frame)
    {
        SceneObject leaf = Leaf(frame, GateLeaves.Bars, new Vector3(0f, Height / 2f, 0f), Half * 2f);
        // Has to be set before the door is configured, as moveTarget copies Y and Z from it and
        // replaces only X.
        leaf.LocalPosition = new Vector3(0f, 0f, 0.16f);
        ObstaclePrisonDoor bars = leaf.Add<ObstaclePrisonDoor>(door =>
        {
            Arm(door, leaf);
            door.moveDir = new Vector3(0.04f, 0f, 0.03f);
            door.moveTarget = leaf.LocalPosition with { X = Half * 2f - 0.1f };
            door.TimeOpen = 0.45f;
        });
        // Standing open and sliding open share one target, so the two cannot drift apart. It
        // leaves 0.1 of the bars within the doorway.
        return Open(leaf, bars.moveTarget, default);
    }

    private static DynamicObjectBehavior AddShutter(SceneObject frame)
    {
        SceneObject leaf = Leaf(frame, GateLeaves.Shutter, Vector3.Zero, Half * 2f);
        // This leaf is placed by its middle, not its foot, which is why its box has no offset.
        leaf.LocalPosition = new Vector3(0f, Height / 2f, -0.3f);
        // Taken while the leaf is still shut, because Slide starts from where the leaf is. At the
        // end 0.25 of the shutter still hangs below the top of the doorway.
        TweenPosition roll = Slide(leaf, Vector3.UnitY * (Height - 0.25f), 0.5f);
        leaf.Add<ObstacleScrollDoor>(door =>
        {
            Arm(door, leaf);
            door.scrollup = roll;
        });
        return Open(leaf, roll.To, default);
    }

    private static void AddLift(DynamicObjectManager manager, SceneObject frame)
    {
        TweenPosition Door(float side)
        {
            SceneObject leaf = Show(frame, GateLeaves.LiftDoor);
            leaf.LocalPosition = new Vector3(side * LiftCar.Width / 4f, 0f, -0.1f);
            // Each door starts a quarter of the car's width from the middle and moves out by half
            // the width less 0.1.
            return Slide(leaf, Vector3.UnitX * (side * (LiftCar.Width / 2f - 0.1f)), LiftSeconds);
        }

        (frame.Tag, frame.Layer) = (ObstacleBase.FenceTag, GlobalLayers.Obstacle);
        frame.Add<BoxCollider>(box =>
            (box.IsTrigger, box.Centre, box.Size) = (
                true,
                Vector3.UnitY * (LiftCar.Height / 2f),
                new Vector3(LiftCar.Width, LiftCar.Height, TriggerDepth)
            )
        );
        manager.elevator = frame.Add<Elevator>(lift =>
            (lift.HP, lift.tweenDoor1, lift.tweenDoor2) = (Strength, Door(-1f), Door(1f))
        );
        manager.ElevatorPos = new SceneObject("Car", frame)
        {
            LocalPosition = new Vector3(0f, LiftCar.Height / 2f, -LiftCar.Depth / 2f),
        };
        // Turns the size into the axes of the world and drops the signs: at a quarter turn, width
        // and depth change places.
        manager.ElevatorSize = Vector3.Abs(
            Vector3.Transform(new Vector3(LiftCar.Width, LiftCar.Height, LiftCar.Depth), frame.Rotation)
        );
    }

    /// <summary>Moves a leaf out of the way, and returns what puts it back.</summary>
    private static DynamicObjectBehavior Open(SceneObject leaf, Vector3 position, Vector3 angles)
    {
        // Copies the pose before the leaf is moved below; the other way round, shutting would
        // leave the gate open.
        var shut = new DynamicObjectBehavior
        {
            obj = leaf,
            isActive = true,
            isUpdatePosition = true,
            Position = leaf.LocalPosition,
            isUpdateRotation = true,
            Rotation = leaf.LocalAngles,
            isEnableCollider = true,
        };
        (leaf.LocalPosition, leaf.LocalAngles) = (position, angles);
        // An open gate must not be struck or block the way, and the record turns the box on again.
        // The leaf must already have a BoxCollider, as those from Leaf do.
        leaf.Get<BoxCollider>()!.On = false;
        return shut;
    }

    /// <summary>
    /// T follows from the base class of the gate, so each kind gets the tween type it shakes with.
    /// The tween is added switched off.
    /// </summary>
    private static void Arm<T>(ShakenObstacle<T> gate, SceneObject leaf)
        where T : Tween, new()
    {
        gate.HP = Strength;
        gate.TimeShake = ShakeSeconds;
        gate.shakeeffect = leaf.Add<T>(tween =>
            (tween.Duration, tween.Style, tween.IsRealTime, tween.On) = (0.08f, TweenStyle.PingPong, false, false)
        );
    }

    /// <summary>
    /// Place the leaf first: both ends are worked out from its position at the time of this call.
    /// </summary>
    private static TweenPosition Slide(SceneObject leaf, Vector3 offset, float seconds) =>
        leaf.Add<TweenPosition>(tween =>
            (tween.From, tween.To, tween.Duration, tween.IsRealTime, tween.On) = (
                leaf.LocalPosition,
                leaf.LocalPosition + offset,
                seconds,
                false,
                false
            )
        );

    /// <summary>
    /// The centre is in the leaf's own space, so it depends on whether the leaf's origin is at its
    /// foot, its hinge or its middle.
    /// </summary>
    private static SceneObject Leaf(SceneObject parent, Prop looks, Vector3 centre, float width)
    {
        SceneObject leaf = Show(parent, looks);
        leaf.Layer = GlobalLayers.Obstacle;
        leaf.Add<BoxCollider>(box =>
            (box.IsTrigger, box.Centre, box.Size) = (true, centre, new Vector3(width, Height, TriggerDepth))
        );
        return leaf;
    }

    private static SceneObject Show(SceneObject parent, Prop looks) =>
        new SceneObject("Leaf", parent)
            .Add<MeshRenderer>(renderer =>
                (renderer.Mesh, renderer.Material, renderer.CastsShadow) = (looks.Mesh, looks.Material, false)
            )
            .Object;

    private static SceneObject Frame(SceneObject place, string name, float x, float z, float facing) =>
        new(name, place) { LocalPosition = new Vector3(x, 0f, z), LocalAngles = new Vector3(0f, facing, 0f) };
}
