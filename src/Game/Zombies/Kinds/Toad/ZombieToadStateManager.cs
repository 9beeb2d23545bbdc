/*
 * Turns the toad's animation changes into zombie states: the base handles each change first, then
 * the two clips named here enter Stand or Landing.
 */
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>A toad hops, butts barriers and dies. Hits do not interrupt it.</summary>
public sealed class ZombieToadStateManager() : ZombiePlainStateManager(AnimationNames.Toad)
{
    protected override StateManagerID Family => StateManagerID.Toad;

    /// <summary>
    /// Does not call the base, so a hit switches no state.
    /// </summary>
    public override void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode) { }

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        base.OnStateChanged(previous, current);
        // These full names must match the animator's states exactly; a renamed state would
        // silently stop entering Stand or Landing.
        if (current.stateName is "Toad.Stand" or "Toad.ToEarth")
        {
            Enter(current.stateName == "Toad.Stand" ? ZombieState.Stand : ZombieState.Landing);
        }
    }
}
