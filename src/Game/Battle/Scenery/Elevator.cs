using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Scenery;

/// <summary>
/// A barrier whose doors the battle also opens and closes between waves, while the player stands inside.
/// Its object bears the fence tag itself.
/// </summary>
public sealed class Elevator : ObstacleBase
{
    /// <summary>The two leaves of the door. They move in the world's axes.</summary>
    public TweenPosition tweenDoor1 = null!,
        tweenDoor2 = null!;

    private Vector3 from1,
        from2,
        to1,
        to2;
    private float duration1,
        duration2;

    public void OpenDoor()
    {
        if (State != ObstacleState.Down)
        {
            Slide(tweenDoor1, from1, to1, duration1);
            Slide(tweenDoor2, from2, to2, duration2);
            State = ObstacleState.Down;
        }
    }

    public void CloseDoor()
    {
        if (State != ObstacleState.Normal)
        {
            Slide(tweenDoor1, to1, from1, duration1);
            Slide(tweenDoor2, to2, from2, duration2);
            State = ObstacleState.Normal;
        }
    }

    protected override void Created()
    {
        from1 = tweenDoor1.From;
        to1 = tweenDoor1.To;
        duration1 = tweenDoor1.Duration;
        from2 = tweenDoor2.From;
        to2 = tweenDoor2.To;
        duration2 = tweenDoor2.Duration;
    }

    protected internal override void Down()
    {
        OpenDoor();
        base.Down();
    }

    private static void Slide(TweenPosition leaf, Vector3 from, Vector3 to, float seconds)
    {
        leaf.From = from;
        leaf.To = to;
        PlayOnce(leaf, seconds);
    }
}
