/*
 * Builds the animator plan in which the parameters alone pick the clip. Make adds a state for each
 * row of actions and one for rising, then pairs each state with each row and adds the transitions
 * that the row's conditions allow. ZombieSailor sets AttackType and the triggers that these
 * transitions wait for.
 */
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Preview;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Any action follows any other as soon as the parameters name it.</summary>
internal static class StevedoreController
{
    private const string Kneeling = "Behit",
        Rising = "Rise";

    /// <summary>
    /// AttackType 0 and Laden null mean no condition. Anchor2 thus needs State at Attack and
    /// AttackType at 2, while Jump and JumpLaden share a state and differ only by HaveContainer.
    /// </summary>
    private static readonly (string Clip, ZombieState State, int AttackType, bool? Laden)[] actions =
    [
        ("Idle", ZombieState.Idle, 0, null),
        ("Appear", ZombieState.Appear, 0, null),
        ("PickUp", ZombieState.PickUpItem, 0, null),
        ("Jump", ZombieState.Jump, 0, false),
        ("JumpLaden", ZombieState.Jump, 0, true),
        ("Throw", ZombieState.Throw, 0, null),
        ("Howl", ZombieState.Howl, 0, null),
        ("Anchor1", ZombieState.Attack, 1, null),
        ("Anchor2", ZombieState.Attack, 2, null),
        ("Melee3", ZombieState.Attack, 3, null),
        ("Melee4", ZombieState.Attack, 4, null),
        ("Melee5", ZombieState.Attack, 5, null),
        (Kneeling, ZombieState.BeHit, 0, null),
        ("Dead", ZombieState.Dead, 0, null),
    ];

    public static AnimatorPlan Make()
    {
        var plan = new AnimatorPlan();
        string[] states = [.. actions.Select(action => action.Clip), Rising];
        Array.ForEach(states, state => plan.State(state, StevedoreClips.All[state]));
        plan.AddPreview(StevedoreClips.All["Howl"]);
        plan.From(Kneeling).To(Rising).When("FallReturn").After(0.7f);
        foreach (string from in states)
        {
            foreach ((string to, ZombieState state, int attackType, bool? laden) in actions)
            {
                // Makes a new transition per call, since an attack needs two from the same state.
                AnimatorTransition Add()
                {
                    AnimatorTransition way = plan.From(from)
                        .To(to, state == ZombieState.Appear ? 0f : 0.2f)
                        .When("State", (int)state);
                    way = attackType > 0 ? way.When("AttackType", attackType) : way;
                    return laden is { } isLaden ? way.When("HaveContainer", isLaden) : way;
                }

                if (state == ZombieState.Attack)
                {
                    // This second way opens by trigger, also from an attack into itself.
                    Add().When("ResetAttack");
                }

                if (
                    (state == ZombieState.Jump && from.StartsWith("Jump", StringComparison.Ordinal))
                    || (state == ZombieState.Attack && from == to)
                )
                {
                    Add().After(); // The same action once more; a leap that loses its load goes on.
                }
                else if (from != to && (from, to) != (Rising, Kneeling))
                {
                    Add();
                }
            }
        }

        return plan;
    }
}
