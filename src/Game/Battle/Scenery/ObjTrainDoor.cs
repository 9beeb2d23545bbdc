/*
 * Sways as its base class does, along its own forward axis, until a zombie enters its trigger;
 * then it starts both door tweens and switches its own object off.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Scenery;

/// <summary>The door of a train that sways with it until it opens.</summary>
public sealed class ObjTrainDoor : Swaying
{
    public TweenPosition TweenDoor1 = null!,
        TweenDoor2 = null!;

    protected override Vector3 SwayDirection => Object.Forward;

    public void Open()
    {
        CDebug.Log("door was opened");
        TweenDoor1.On = TweenDoor2.On = true;
        Object.Active = false;
    }

    protected override void TriggerEntered(Collider other)
    {
        // Colliders of anything but a zombie leave it shut.
        if (other.Object.Get<ZombieBase>() != null)
        {
            Open();
        }
    }
}
