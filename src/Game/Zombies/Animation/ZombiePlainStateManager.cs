namespace SableFen.Game.Zombies.Animation;

/// <summary>
/// For those who move in one way only: they stand, move, strike, are hit and die. Each kind has its own names for that.
/// </summary>
public abstract class ZombiePlainStateManager : ZombieStateManager
{
    private readonly PlainStates names;

    private protected ZombiePlainStateManager(PlainStates names) => this.names = names;

    protected abstract StateManagerID Family { get; }

    public override void InitCurrentLayer() => WriteAll(Family);

    public override void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode) =>
        RequestHit(beHitPart, beHitSkill, Gone);

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        currentAnimationInfo = current;
        string name = current.stateName;
        if (name == names.Idle)
        {
            Enter(ZombieState.Idle);
            if (names.Attacks.Contains(previous.stateName))
            {
                StartWaitForAttackDone();
            }
            else if (names.Hits.Contains(previous.stateName))
            {
                UnLock(AnimLock.BeHitting);
            }
        }
        else if (name == names.Move)
        {
            Enter(ZombieState.Move);
        }
        else if (names.Attacks.Contains(name))
        {
            EnterAttack(ZombieState.Attack);
        }
        else if (names.Hits.Contains(name))
        {
            EnterHit();
        }
        else if (names.Deaths.Contains(name))
        {
            EnterDeath();
        }
    }
}

/// <summary>The states of such a kind, as its tables name them.</summary>
internal sealed record PlainStates(
    string Idle,
    string Move,
    HashSet<string> Attacks,
    HashSet<string> Hits,
    HashSet<string> Deaths
);
