/*
 * Adapts the plain state manager to the "Boss" clip tables by adding a throw, which is requested
 * like an attack and recognised by its state name.
 */
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Plays the Quarryman's clips from the tables "Boss", for a kind that does without a controller.</summary>
public sealed class ZombieBossStateManager() : ZombiePlainStateManager(AnimationNames.Boss)
{
    private const string ThrowState = "Boss.Throw";

    protected override StateManagerID Family => StateManagerID.Boss;

    public override void Throw(AnimAttackType atType) => RequestAttack(ZombieState.Throw, atType);

    /// <summary>
    /// Only the breaking of his armour makes him flinch; other hits play nothing here.
    /// </summary>
    public override void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode)
    {
        if (beHitSkill == AnimSkill.RunOutAmor)
        {
            base.BeHit(beHitPart, beHitSkill, isExplode);
        }
    }

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        base.OnStateChanged(previous, current);
        // Checked after the base call, so that Throw is what remains in currentState.
        if (current.stateName == ThrowState)
        {
            currentState = ZombieState.Throw;
        }
    }
}
