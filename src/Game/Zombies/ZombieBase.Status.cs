using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Zombies;

/// <summary>Slowed, frozen, burning; its pace, and which way it looks.</summary>
public abstract partial class ZombieBase
{
    private const float FrozenSpeed = 0.01f,
        CrawlPace = 0.3f;

    public float moveSpeed;

    /// <summary>The speed of its own, which all factors scale.</summary>
    public float originalSpeed;

    /// <summary>By slow motion, and by ice: one does not know of the other.</summary>
    public bool beingSlow,
        beingFrozen;

    /// <summary>How fast time runs for it under slow motion or ice. Kept here because state managers come and go.</summary>
    private float animationSpeed = 1f;

    /// <summary>The share of its own speed that its legs still give.</summary>
    private float gait = 1f;

    public void SetOriginalSpeed(float speed) => originalSpeed = speed;

    /// <summary>Scales its walk and its animations alike.</summary>
    public void SetAnimationSpeed(float animSp)
    {
        animationSpeed = animSp;
        moveSpeed = originalSpeed * gait * animSp;
        SetMoveSpeed(moveSpeed);
        stateManager?.SetAnimationSpeed(animSp);
    }

    public virtual void SetMoveSpeed(float newSpeed)
    {
        if (IsInitialized())
        {
            moveSpeed = newSpeed;
            stateManager?.SetMoveSpeed(newSpeed);
            OnSpeedChanged?.Invoke();
        }
    }

    /// <summary>A multiple of its own speed, on top of crawling, slow motion and ice.</summary>
    public virtual void SetMoveSpeedFactor(float factor) => SetMoveSpeed(originalSpeed * factor * gait * animationSpeed);

    /// <summary>The singer has howled.</summary>
    public virtual void Angry(float factor) => SetMoveSpeedFactor(factor);

    /// <summary>It has fallen and crawls.</summary>
    public virtual void SlowDown()
    {
        gait = CrawlPace;
        SetMoveSpeedFactor(1f);
    }

    public virtual void SetSlowMotion(float animSp)
    {
        beingSlow = true;
        SetAnimationSpeed(animSp);
        StretchDestruction();
    }

    public virtual void ResumeSlowMotion()
    {
        SetAnimationSpeed(beingFrozen ? FrozenSpeed : 1f);
        beingSlow = false;
    }

    public virtual void FreezeZombie()
    {
        if (!beingSlow)
        {
            SetAnimationSpeed(FrozenSpeed);
        }

        beingFrozen = true;
    }

    public virtual void UnfreezeZombie()
    {
        beingFrozen = false;
        if (!beingSlow)
        {
            SetAnimationSpeed(1f);
        }
    }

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
    public bool isBehindWall(Vector3 eye)
    {
        if (!headCollider.Exists())
        {
            return true;
        }

        Vector3 head = headCollider.Object.Position;
        float distance = Vector3.Distance(eye, head);
        return Physics.RayCast(eye, head - eye, out RayHit hit, distance, GlobalLayersMask.GroundMask) && hit.Distance < distance;
    }
}
