using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>For a queen on animation tables. She howls for her lightning, and lies stunned when her armour is gone.</summary>
public sealed class ZombieQueenStateManager : ZombieArmouredStateManager
{
    protected override StateManagerID Family => StateManagerID.Queen;

    public override void Howl()
    {
        attackType = AnimAttackType.LeftHandDown;
        base.Howl();
    }

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        base.OnStateChanged(previous, current);
        switch (current.stateName)
        {
            case "Howl":
                EnterAttack(ZombieState.Howl);
                break;
            case "HowlLoop":
                Enter(ZombieState.HowlBack);
                break;
            case "Loop.BeHit":
                Enter(ZombieState.WaitingToAttack);
                break;
        }
    }
}
