using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Scenery;

/// <summary>Things of a place that stand differently in battle than in its opening cutscene, and its elevator.</summary>
public sealed class DynamicObjectManager : SingletonMono<DynamicObjectManager>
{
    public DynamicObjectBehavior[]? dynamicObjects;
    public Elevator? elevator;

    /// <summary>The middle and the full size of the elevator's room.</summary>
    public SceneObject? ElevatorPos;
    public Vector3 ElevatorSize;

    public bool isPlayerInElevator()
    {
        if (!elevator.Exists() || !ElevatorPos.Exists() || !VSystem.instance.player.Exists())
        {
            return false;
        }

        Vector3 away = Vector3.Abs(VSystem.instance.player.Object.Position - ElevatorPos.Position) * 2f;
        return away.X <= ElevatorSize.X && away.Y <= ElevatorSize.Y && away.Z <= ElevatorSize.Z;
    }

    /// <summary>The cutscene is over: everything takes its place for the battle.</summary>
    public void UpdateObjectBehavior()
    {
        foreach (DynamicObjectBehavior? thing in dynamicObjects ?? [])
        {
            thing?.UpdateBehavior();
        }
    }
}

/// <summary>How one thing stands in battle.</summary>
public sealed class DynamicObjectBehavior
{
    public SceneObject? obj;
    public bool isActive,
        isUpdatePosition;

    /// <summary>Within its parent, as is the rotation in degrees.</summary>
    public Vector3 Position;
    public bool isUpdateRotation;
    public Vector3 Rotation;
    public bool isEnableCollider;

    public void UpdateBehavior()
    {
        if (!obj.Exists())
        {
            return;
        }

        obj.Active = isActive;
        if (isUpdatePosition)
        {
            obj.LocalPosition = Position;
        }

        if (isUpdateRotation)
        {
            obj.LocalAngles = Rotation;
        }

        if (obj.Get<BoxCollider>() is { } box)
        {
            box.On = isEnableCollider;
        }
    }
}
