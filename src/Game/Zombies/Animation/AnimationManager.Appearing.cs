/*
 * Picks and starts the clip with which a zombie's life begins. KindOf turns the set and the
 * appearance into a kind of state, GetStateType looks up a state of that kind, and StartClip shows
 * it without a fade. Setting isSetDefaultState at the end tells Update that a clip is running, so
 * it goes on to the clock and transitions and starts none of its own.
 */
using SableFen.Engine;

namespace SableFen.Game.Zombies.Animation;

/// <summary>How a life begins: with an appearance, or standing.</summary>
public sealed partial class AnimationManager
{
    /// <summary>The first state of a life, shown at once: an appearance, or the default state when there is none.</summary>
    public void InitAppearState(AnimAppearType apType)
    {
        if (KindOf(apType) is not { } kind)
        {
            // Leaves isSetDefaultState as it was; while that is false, the next Update starts the
            // current state's clip instead.
            Log.Error("Appear type not supported!!!");
            return;
        }

        // None does not search for a state but keeps the current one. A Dog gets None for whatever
        // appearance it is given, while a Walk zombie with ClimbUp looks for AppearClimbUp. A
        // negative result from either way falls back to the default state below.
        int state = kind == AnimationStateType.None ? curStateID : GetStateType(kind);
        if (state < 0)
        {
            Log.Error($"{globalSate} has no state for the appearance {apType}.");
            state = states.defaultState;
        }

        if (state != curStateID)
        {
            // Set directly, not through SwitchState, which is the method that calls the listeners
            // of OnStateChanged.
            curStateID = state;
        }

        // A standing start begins at a random point of the clip, so zombies that arrive together
        // do not move in step. An appearance has to be seen from its first frame, and a default
        // state that stands in for a missing one also starts at zero.
        StartClip(state, 0f, atRandomTime: kind == AnimationStateType.None);
        isSetDefaultState = true;
    }

    /// <summary>None is the default state; null is an appearance that the set does not know.</summary>
    private AnimationStateType? KindOf(AnimAppearType appearance) =>
        (globalSate, appearance) switch
        {
            (AnimGlobalState.Walk, AnimAppearType.None) => AnimationStateType.None,
            (AnimGlobalState.Walk, AnimAppearType.ClimbUp) => AnimationStateType.AppearClimbUp,
            (AnimGlobalState.Walk, AnimAppearType.CreepOut) => AnimationStateType.AppearCreepOut,
            (AnimGlobalState.Walk, AnimAppearType.FallDown) => AnimationStateType.AppearFallDown,
            (AnimGlobalState.Walk, AnimAppearType.JumpLeft) => AnimationStateType.AppearJumpLeft,
            (AnimGlobalState.Walk, AnimAppearType.JumpRight) => AnimationStateType.AppearJumpRight,
            (AnimGlobalState.Walk, AnimAppearType.Jump_Window1) => AnimationStateType.AppearJumpWindow1,
            (AnimGlobalState.Walk, AnimAppearType.Jump_Window2) => AnimationStateType.AppearJumpWindow2,
            (AnimGlobalState.Walk, AnimAppearType.Jump_Window3) => AnimationStateType.AppearJumpWindow3,
            (AnimGlobalState.Walk, AnimAppearType.Jump_Window4) => AnimationStateType.AppearJumpWindow4,
            (AnimGlobalState.Walk, AnimAppearType.Jump_Tube) => AnimationStateType.AppearJumpTube,
            (AnimGlobalState.Walk, AnimAppearType.Jump_Container) => AnimationStateType.AppearJumpContainer,
            (AnimGlobalState.Walk, AnimAppearType.Jump_Lancan) => AnimationStateType.AppearJumpLancan,
            (AnimGlobalState.Walk, _) => null,
            (AnimGlobalState.Butcher, AnimAppearType.Angry) => AnimationStateType.Angry,
            (AnimGlobalState.Butcher or AnimGlobalState.Chief or AnimGlobalState.Queen, AnimAppearType.Jump) =>
                AnimationStateType.Jump,
            (AnimGlobalState.Butcher or AnimGlobalState.Chief or AnimGlobalState.Queen, _) => null,
            (AnimGlobalState.Scientist, AnimAppearType.None) => AnimationStateType.Idle,
            (AnimGlobalState.Scientist, AnimAppearType.ClimbUp) => AnimationStateType.AppearClimbUp,
            (AnimGlobalState.Scientist, _) => null,
            _ => AnimationStateType.None,
        };

    /// <summary>The first state of a kind, or -1.</summary>
    public int GetStateType(AnimationStateType stype)
    {
        // Where several states share a kind, their order in the table decides which is found.
        for (int state = 0; state < states.count; state++)
        {
            if (states.stateData[state].type == stype)
            {
                return state;
            }
        }

        return -1;
    }
}
