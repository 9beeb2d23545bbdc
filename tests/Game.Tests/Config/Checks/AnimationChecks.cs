using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Config;

/// <summary>Rows of the animation tables name clips, states and variables that there are.</summary>
public sealed class AnimationsNameWhatExists : ContentCheck
{
    public override IEnumerable<string> Faults()
    {
        var variables = new AnimationVarsLoader();
        variables.LoadVariable(AnimConst.animVarFilename);
        return AnimConst.animCof.Where(set => Resources.Has(set.animMapFilename)).SelectMany(set => Of(set, variables));
    }

    private static IEnumerable<string> Of(AnimConfig set, AnimationVarsLoader variables)
    {
        AnimationData clips = ConfigLoader.LoadDataConfigWithoutTryCatch<AnimationData>(set.animMapFilename);
        StateData states = ConfigLoader.LoadDataConfigWithoutTryCatch<StateData>(set.animStateFilename);
        TransitionData transitions = ConfigLoader.LoadDataConfigWithoutTryCatch<TransitionData>(set.animTransFilename);
        return Rows(clips, clip =>
                Clips.Load(AnimConst.ClipFolder + clip.fileName) == null ? $"there is no clip {clip.fileName}" : null
            )
            .Concat(clips.GetConfigGunByName("Idle") == null ? [$"{set.animMapFilename}: no clip is named Idle"] : [])
            .Concat(Rows(states, state => FaultOf(state, states, clips)))
            .Concat(Rows(transitions, transition => FaultOf(transition, transitions, states, variables)));
    }

    private static string? FaultOf(StateDataRecord state, StateData states, AnimationData clips) =>
        states.records.IndexOf(state) != state.id ? "states are numbered in order, from 0 on"
        : state.animID < 0 || state.animID >= clips.count ? $"there is no clip in row {state.animID}"
        : StateTypes.Parse(state.type) == AnimationStateType.None && state.type != "None" ? $"{state.type} is no kind of state"
        : null;

    private static string? FaultOf(
        TransitionDataRecord transition,
        TransitionData all,
        StateData states,
        AnimationVarsLoader variables
    )
    {
        bool Exists(int state) => state >= 0 && state < states.count;
        if (all.records.IndexOf(transition) != transition.id)
        {
            return "transitions are numbered in order, from 0 on";
        }

        if (
            !Exists(transition.destStateID)
            || !(Exists(transition.sourceStateID) || transition.sourceStateID == AnimConst.ANIM_ANY_STATE)
        )
        {
            return $"there is no state {(Exists(transition.destStateID) ? transition.sourceStateID : transition.destStateID)}";
        }

        foreach (string[] pieces in transition.condition.Split(',').Select(item => item.Split('<', '>')))
        {
            bool isExit = pieces[0] == "ExitTime";
            if (isExit ? !(int.TryParse(pieces[1], out int state) && Exists(state)) : !variables.Contains(pieces[1]))
            {
                return $"there is no {(isExit ? "state" : "variable")} {pieces[1]}";
            }
        }

        return null;
    }
}
