/*
 * Runs a shield bearer's animation and keeps the shield's own clips in step with his. Losing the
 * shield or a leg takes two steps: BeHit locks him and asks the tables for another family, then
 * OnStateChanged swaps the manager once the tables reach that family's idle state. Other hits go
 * through the shared RequestHit.
 */
namespace SableFen.Game.Zombies.Animation;

/// <summary>A walker behind a shield. Without it he goes on with bare hands; without a leg he crawls.</summary>
public class ZombieShieldStateManager : ZombieStateManager
{
    protected override AnimGlobalState? OwnSet => AnimGlobalState.BringShield;

    public override void InitCurrentLayer() => WriteAll(StateManagerID.BringShield);

    public override void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode)
    {
        // The Gone check keeps a second loss from restarting a change under way. A blow that
        // leaves the shield whole matches no branch, so he does not flinch.
        if (isExplode && beHitPart == ZombiePart.Shield && !IsLock(Gone))
        {
            RequestChange(StateManagerID.Normal);
        }
        else if (isExplode && IsLeg(beHitPart) && !IsLock(Gone))
        {
            RequestChange(StateManagerID.Crawl);
        }
        else if (beHitPart != ZombiePart.Shield)
        {
            RequestHit(beHitPart, beHitSkill, Gone);
        }
    }

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        currentAnimationInfo = current;
        string name = current.stateName;
        if (name == "BringShield.Idle")
        {
            Show(ZombieState.Idle, ShieldAnimation.AnimIdle);
            if (previous.stateName == "BringShield.Attack")
            {
                // The attack lock outlasts the blow by attackSpeed milliseconds: with 1500, he can
                // strike again 1.5 seconds after reaching idle.
                StartWaitForAttackDone();
            }
            else if (AnimationNames.ShieldHits.Contains(previous.stateName))
            {
                UnLock(AnimLock.BeHitting);
            }
        }
        else if (name == "BringShield.Move")
        {
            Show(ZombieState.Move, ShieldAnimation.AnimMove);
        }
        else if (name == "BringShield.Attack")
        {
            EnterAttack(ZombieState.Attack);
            zombie.PlayShieldAnimation(ShieldAnimation.AnimAttack, current.speed);
        }
        else if (AnimationNames.ShieldHits.Contains(name))
        {
            EnterHit();
            zombie.PlayShieldAnimation(ShieldAnimation.AnimBehit, current.speed);
        }
        else if (AnimationNames.ShieldDeaths.Contains(name))
        {
            // The shield's clip has to start first, because EnterDeath removes the shield.
            zombie.PlayShieldAnimation(ShieldAnimation.AnimDead, current.speed);
            EnterDeath();
        }
        else if (name == "BringShield.BeforeCrawl")
        {
            Enter(ZombieState.ChangeState);
            EndChange();
        }
        else if (name == "BringShield.NormalIde")
        {
            EndChange();
            // If he is dying, the manager stays, so the death request is still answered by this
            // one.
            if (!IsLock(AnimLock.BeingDead))
            {
                // The change is over, so its lock is released before the walking manager takes
                // over.
                UnLock(AnimLock.ChangingState);
                ChangeStateManager<ZombieWalkStateManager>();
            }
        }
        else if (name == "BringShield.CrawlIde" && !IsLock(AnimLock.BeingDead))
        {
            ChangeToCrawling();
        }
    }

    private void Show(ZombieState state, ShieldAnimation shield)
    {
        Enter(state);
        zombie.PlayShieldAnimation(shield, currentAnimationInfo.speed);
    }

    private void EndChange()
    {
        // Withdraws the request in both places, so that a transition waiting for this family
        // number does not fire again.
        nextStateManager = StateManagerID.None;
        Write("NextState", 0);
    }
}
