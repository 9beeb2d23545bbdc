using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Scenery;

/// <summary>A hinged door, one leaf or two: it swings open or falls over.</summary>
public sealed class ObstacleDoor : ShakenObstacle<TweenRotation>
{
    public enum DownEffect
    {
        Open = 1,
        Down = 2,
    }

    /// <summary>Where the push that fells it acts, and its forward direction.</summary>
    public SceneObject ForcePoint = null!;

    /// <summary>Something whose box goes with the door.</summary>
    public SceneObject? Obj;

    public float Force = 1000f;
    public float TimeOpen;

    /// <summary>Degrees to either side while it shakes, and when it is open.</summary>
    public Vector3 ShakeDir,
        OpenRot;

    /// <summary>Its box while it falls.</summary>
    public Vector3 BoxSize;

    public DownEffect downEffect;
    public ObstacleDoor? otherDoor;

    protected override bool MayRest => State == ObstacleState.Normal && Object.Get<BoxCollider>() is { On: true };

    protected override void GetAttackEffect()
    {
        Vector3 angles = Object.LocalAngles;
        shakeeffect.From = angles - ShakeDir;
        shakeeffect.To = angles + ShakeDir;
        Shake();
    }

    protected internal override void Down()
    {
        if (downEffect == DownEffect.Open)
        {
            shakeeffect.From = Object.LocalAngles;
            shakeeffect.To = OpenRot;
            PlayOnce(shakeeffect, TimeOpen);
        }
        else if (downEffect == DownEffect.Down)
        {
            FallOver();
        }

        SoundManager.instance.PlayAt(Object.Position, VUtil.GetPathEffByID(EffectID.DoorKick));
        base.Down();
        if (otherDoor is { State: ObstacleState.Normal } other && other.Exists())
        {
            other.Down();
        }
    }

    private void FallOver()
    {
        if (Obj.OrNone()?.Get<BoxCollider>() is { } box)
        {
            box.On = false;
        }

        shakeeffect.On = false;
        if (Object.Get<BoxCollider>() is { } own)
        {
            own.Size = BoxSize;
            own.IsTrigger = false;
        }

        if (Object.Get<Body>() is { } body)
        {
            body.IsKinematic = false;
            body.AddForce(ForceDir() * Force, ForcePoint.Position);
        }

        if (Object.Get<NavObstacle>() is { } obstacle)
        {
            obstacle.On = false;
        }
    }

    /// <summary>Away from whoever stands first at it.</summary>
    private Vector3 ForceDir()
    {
        Vector3 forward = ForcePoint.Forward;
        return
            zombiestucklist.Count > 0
            && zombiestucklist[0].Exists()
            && Vector3.Dot(zombiestucklist[0].Object.Forward, forward) < 0f
            ? -forward
            : forward;
    }
}
