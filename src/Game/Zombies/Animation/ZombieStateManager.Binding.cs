using SableFen.Engine;

namespace SableFen.Game.Zombies.Animation;

/// <summary>A manager belongs to one zombie, through all its lives or until it is replaced.</summary>
public abstract partial class ZombieStateManager
{
    /// <summary>Takes over a zombie: its model gets the clips of the manager's set.</summary>
    public void SetHandler(ZombieBase _zombie)
    {
        zombie = _zombie;
        zombie.animManager?.Deactive();
        zombie.animManager = null;
        if ((OwnSet ?? zombie.Kind.Animations) is { } set)
        {
            zombie.animManager = new AnimationManager(set, zombie.Object);
            zombie.animManager.OnStateChanged += OnStateChanged;
        }

        Reset();
    }

    /// <summary>Begins the next life of a zombie that it served before.</summary>
    public void ReuseHandler(ZombieBase _zombie)
    {
        zombie = _zombie;
        zombie.animManager?.Reset(zombie.animManager.globalSate, zombie.Object);
        Reset();
    }

    public void Deactive()
    {
        zombie.animManager?.Deactive();
        zombie.animManager = animManager = null;
    }

    private void Reset()
    {
        curLock = 0;
        actionSkill = AnimSkill.None;
        actionStrength = AnimStrength.Normal;
        animManager = zombie.animManager;
        prevState = ZombieState.None;
        currentState = ZombieState.Idle;
        nextState = ZombieState.None;
        attackType = AnimAttackType.None;
        appearType = AnimAppearType.None;
        moveType = (AnimMoveType)Rng.Range((int)AnimMoveType.MoveWalk1, (int)AnimMoveType.MoveRun3 + 1);
        deadType = AnimDeadType.None;
        InitCurrentLayer();
    }
}
