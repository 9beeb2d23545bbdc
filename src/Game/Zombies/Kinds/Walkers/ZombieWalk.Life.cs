/*
 * Readies a walker for a new life, picks his state manager by whether he carries a shield, and
 * runs the first step of his death when ZombieUpdate first meets Dead.
 */
using SableFen.Engine;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>How his life begins and ends.</summary>
public partial class ZombieWalk
{
    protected override void BeginLife()
    {
        base.BeginLife();
        // Left set, it would keep him from stopping for others until he is within Queue.
        justjumped = false;
    }

    protected override void TakeManager()
    {
        if (zombieEquipment.Exists() && zombieEquipment.hasShield)
        {
            SetStateManager<ZombieShieldStateManager>();
        }
        else
        {
            CacheStateManager();
        }
    }

    /// <summary>The first step of his death.</summary>
    protected virtual void WhenDead()
    {
        LeaveBarrier();
        justjumped = false;
        StopNavigation();
        FallDown(RagdollBoneType.HumanBone);
        EndBody();
    }
}
