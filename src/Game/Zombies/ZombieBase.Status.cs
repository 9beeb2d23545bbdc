using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Zombies;

/// <summary>What its surroundings ask of it, and which way it looks.</summary>
public abstract partial class ZombieBase
{
    /// <summary>It may change its state manager now.</summary>
    public bool IsSafeToChangeState() => !beingFrozen && !beingSlow && !VTutorialManager.isSlowMotion;

    /// <summary>Walking kinds choose another path.</summary>
    public virtual void ChangeDestination() { }

    public virtual void Teleport(Vector3 pos) { }

    /// <summary>The barrier that held it has fallen.</summary>
    public virtual void ObstacleDown() { }

    public virtual void OnWeaponCancel() { }

    /// <summary>Turns it towards a direction, upright. Angles below the smallest one are left as they are.</summary>
    public void RotateTowards(Vector3 dir, float rot_speed, float minAngle)
    {
        if (dir.LengthSquared() < 1e-8f)
        {
            return;
        }

        Quaternion from = Object.Rotation,
            to = Angles.LookRotation(dir);
        float dot = MathF.Min(MathF.Abs(Quaternion.Dot(from, to)), 1f);
        float angle = dot > 0.999999f ? 0f : MathF.Acos(dot) * 2f * (180f / MathF.PI);
        if (angle >= minAngle)
        {
            Quaternion rotated = Quaternion.Slerp(from, to, MathF.Min(Clock.FixedDelta * rot_speed, 1f));
            Object.Rotation = Angles.ToRotation(new Vector3(0f, Angles.From(rotated).Y, 0f));
        }
    }

    /// <summary>Scenery hides its head from here.</summary>
    public bool isBehindWall(Vector3 eye) => !headCollider.Exists() || !LineOfSight.IsOpen(eye, headCollider.Object.Position);
}
