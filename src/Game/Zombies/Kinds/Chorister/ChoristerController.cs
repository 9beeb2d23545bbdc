/*
 * Builds the animation plan that ChoristerTemplate gives to the Animator. Make ties each state to
 * a clip and to a value of the integer "State", which ZombieSinger.Trigger sets together with its
 * own state machine. The clips answer through events: AttackDone when the blow lands,
 * EndAnimCallback when a clip is over.
 */
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Preview;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The Chorister's animation controller: one state for each value of "State".</summary>
internal static class ChoristerController
{
    private static readonly RunSlot<AnimatorPlan> plan = new(Make);

    public static AnimatorPlan Plan => plan.Value;

    private static AnimatorPlan Make()
    {
        var made = new AnimatorPlan();
        Follow(ZombieState.Idle, Load("Idle"));
        Follow(ZombieState.Stand, Load("Idle"));
        Follow(ZombieState.Move, Load("Walk"));
        Follow(ZombieState.Run, Load("Run"));

        // These loop: the machine may leave a state and come back to it between two frames of the controller.
        Follow(ZombieState.Attack, Ending("Attack").AddEvent(ChoristerClips.BlowLands, nameof(ZombieSinger.AttackDone)));
        Follow(ZombieState.Howl, Ending("Howl"));
        Follow(ZombieState.BeHit, Ending("Hit"));
        Follow(ZombieState.Dead, Ending("Death"), WrapMode.Clamp);
        // A second hit leaves "State" at the same value, so a trigger of its own has to start the
        // clip again.
        made.From(nameof(ZombieState.BeHit)).To(nameof(ZombieState.BeHit), 0.05f).When("BeHit");

        made.AddPreview(Load("Howl"));
        return made;

        // The name comes from the enum and the number from its value, so ZombieSinger can ask for
        // a state by either.
        void Follow(ZombieState state, Clip clip, WrapMode wrap = WrapMode.Loop)
        {
            made.State(state.ToString(), clip, wrap);
            made.FromAny().To(state.ToString()).When("State", (int)state);
        }
    }

    private static Clip Load(string name) => Clips.Load(ChoristerClips.Folder + name)!;

    /// <summary>
    /// The event sits at the clip's full length, so the callback comes at its very end.
    /// </summary>
    private static Clip Ending(string name) => Load(name).AddEvent(Load(name).Seconds, nameof(ZombieSinger.EndAnimCallback));
}
