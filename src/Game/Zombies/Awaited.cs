// Declared here so that the actor can name them. Whoever writes one of these for real deletes its line here.
using SableFen.Engine;

namespace SableFen.Game.Zombies.Animation
{
    public sealed partial class AnimationManager;

    public enum AnimAttackType
    {
        None, LeftHandDown, LeftHandUp, RightHandDown, RightHandUp, Head, Knife1, Knife2, Gun1, Gun2, Throw_Poison, RightHandStick,
    }

    public enum AnimAppearType
    {
        None, ClimbUp, CreepOut, FallDown, JumpLeft, JumpRight, Jump_Window1, Jump_Window2, Jump_Window3, Jump_Window4, Jump, Angry,
        Jump_Tube, Jump_Container, Jump_Lancan,
    }

    /// <summary>What caused a hit or a death.</summary>
    public enum AnimSkill
    {
        None, Fire, Ice, Lightning, SpecState, FireMiniGrenade, FireSpecal, OnFire1, OnFire2, OnFire3, Butcher1, Butcher2, RunOutAmor,
    }

    public enum AnimStrength { Normal, NormalExplode, Strong, StrongExplode }

    [Flags]
    public enum AnimLock { None = 0, BeHitting = 1, BeingDead = 2, Attacking = 4, ChangingState = 8, Disappear = 16, Appear = 32, Jumping = 64, All = 127 }

    public abstract partial class ZombieStateManager
    {
        public abstract void SetHandler(ZombieBase _zombie);

        public abstract void ReuseHandler(ZombieBase _zombie);

        public abstract void Deactive();

        public abstract void SetAnimationSpeed(float animSp);

        public abstract void SetMoveSpeed(float moveSpeed);

        public abstract void UnLock(AnimLock mLock);

        public abstract void Appear(AnimAppearType apType);

        public abstract void Idle();

        public abstract void Move();

        public abstract void Jump();

        public abstract void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode);
    }
}

namespace SableFen.Game.Battle.Player
{
    public sealed partial class Arrow : Component;

    public sealed partial class Flame : Component;

    public sealed partial class ShockWave : Component;
}

namespace SableFen.Game.Battle.Flow
{
    public partial class ObstacleBase : Component;

    public sealed partial class Victim : Component;
}
