namespace SableFen.Game.Zombies.Animation;

/// <summary>For those who lost a leg. It is the last manager of a life.</summary>
public class ZombieCrawlStateManager : ZombieStateManager
{
    private const AnimLock Gone = AnimLock.BeingDead | AnimLock.ChangingState | AnimLock.Disappear | AnimLock.Appear;

    protected override AnimGlobalState? OwnSet => AnimGlobalState.Crawl;

    public override void InitCurrentLayer() => WriteAll(StateManagerID.Crawl);

    public override void SetMoveSpeed(float moveSpeed) => animManager?.SetFloat("Speed", moveSpeed);

    public override void Idle() => AskWhenFree(ZombieState.Idle);

    public override void Move() => AskWhenFree(ZombieState.Move);

    public override void Attack(AnimAttackType atType) => AskBlow(ZombieState.Attack, atType);

    public override void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode) => AskHit(beHitPart, beHitSkill, Gone);

    public override void Dead(ZombiePart beDeadPart, AnimSkill beHitSkill, AnimStrength beHitStrength) =>
        AskDeath(
            beDeadPart, beHitSkill, beHitStrength,
            blockedBy: AnimLock.BeingDead | AnimLock.Disappear | AnimLock.Appear,
            special: AnimLock.ChangingState | AnimLock.Disappear | AnimLock.Appear);

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        currentAnimationInfo = current;
        string name = current.stateName;
        if (name == "Crawl.Idle")
        {
            Enter(ZombieState.Idle);
            if (AnimationNames.CrawlAttacks.Contains(previous.stateName))
            {
                StartWaitForAttackDone();
            }
            else if (AnimationNames.CrawlHits.Contains(previous.stateName))
            {
                UnLock(AnimLock.BeHitting);
            }
        }
        else if (name == "Crawl.Move")
        {
            Enter(ZombieState.Move);
        }
        else if (AnimationNames.CrawlAttacks.Contains(name))
        {
            EnterBlow(ZombieState.Attack);
        }
        else if (AnimationNames.CrawlHits.Contains(name))
        {
            EnterHit();
        }
        else if (AnimationNames.CrawlDeaths.Contains(name))
        {
            EnterDeath();
        }
    }
}
