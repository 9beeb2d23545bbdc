/*
 * Follows the walking animator and keeps the manager's own state in step with it. OnStateChanged
 * looks the new state name up in the sets of AnimationNames, and hands a name that fits none of
 * them to EnterRare. Arrival in Normal.Idle also calls EndOf with the name of the state before,
 * which releases the locks belonging to that action. A clip that leads somewhere other than
 * Normal.Idle therefore does not reach this clean-up.
 */
using SableFen.Game.Core;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Zombies.Animation;

/// <summary>What the states of the walking tables mean.</summary>
public partial class ZombieWalkStateManager
{
    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        currentAnimationInfo = current;
        string name = current.stateName;
        if (name == "Normal.Idle")
        {
            // Enter has to come before EndOf: after a leap EndOf enters JumpEnd, and that must be
            // the last state entered, not Idle.
            Enter(ZombieState.Idle);
            EndOf(previous.stateName);
        }
        else if (AnimationNames.Moves.Contains(name))
        {
            Enter(ZombieState.Move);
        }
        else if (AnimationNames.Attacks.Contains(name))
        {
            EnterAttack(ZombieState.Attack);
        }
        else if (AnimationNames.WalkHits.Contains(name))
        {
            // A burning hit sets the flag, and a plain hit that follows leaves it set. EndOf
            // clears it when the hit that has ended carries OnFire in its name.
            BeHitByFire |= IsOnFire(name);
            EnterHit();
        }
        else if (AnimationNames.WalkDeaths.Contains(name))
        {
            // Dead chose this type to pick the clip. Now that the clip plays, field and parameter
            // both go back to zero.
            deadType = AnimDeadType.None;
            Write("DeadType", 0);
            EnterDeath();
        }
        else if (AnimationNames.Appearances.Contains(name))
        {
            appearType = AnimAppearType.None;
            Enter(ZombieState.Appear);
            Write("AppearType", 0);
        }
        else if (AnimationNames.Leaps.Contains(name))
        {
            CDebug.Log("2. Walk to jump");
            Enter(ZombieState.StepUpFenceAndJump);
            Write("JumpType", 0);
        }
        else
        {
            EnterRare(name);
        }
    }

    private void EnterRare(string name)
    {
        switch (name)
        {
            case "Normal.JumpEnd":
                Enter(ZombieState.Idle);
                break;
            case "Normal.Throw":
                EnterAttack(ZombieState.Throw);
                break;
            case "Normal.BeforeCrawl":
                Enter(ZombieState.ChangeState);
                currentStateManager = StateManagerID.Crawl;
                nextStateManager = StateManagerID.None;
                Write("NextState", 0);
                break;
            // While BeingDead is locked the guard fails and the name falls through to
            // EnterOrdered, so a dying zombie does not begin to crawl here.
            case "Normal.CrawlIdle" when !IsLock(AnimLock.BeingDead):
                ChangeToCrawling();
                break;
            default:
                EnterOrdered(name);
                break;
        }
    }

    /// <summary>It stands idle again: what it did before is over.</summary>
    private void EndOf(string before)
    {
        if (AnimationNames.Leaps.Contains(before))
        {
            CDebug.Log("3. End jump animation");
            (zombie as ZombieWalk)?.JumpEndTransform();
            Enter(ZombieState.JumpEnd);
            UnLock(AnimLock.Disappear);
        }
        else if (AnimationNames.Attacks.Contains(before) || before is "Normal.Throw" or "Normal.Buff")
        {
            StartWaitForAttackDone();
        }
        else if (AnimationNames.WalkHits.Contains(before))
        {
            UnLock(AnimLock.BeHitting);
            BeHitByFire &= !IsOnFire(before);
        }
        else if (AnimationNames.Appearances.Contains(before))
        {
            UnLock(AnimLock.Appear);
        }
        else if (before == "Normal.ClimbUp")
        {
            UnLock(AnimLock.Disappear);
        }
        else if (before == "Normal.JumpEnd")
        {
            UnLock(AnimLock.Jumping);
        }
    }

    private static bool IsOnFire(string name) => name.Contains("OnFire", StringComparison.Ordinal);
}
