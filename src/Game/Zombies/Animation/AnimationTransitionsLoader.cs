/*
 * Reads the transitions of one set and prepares what AnimationTransitions searches for each
 * zombie. LoadAllTransition copies the rows, then ParseCondition builds the conditions, and
 * finally those that leave any state are listed. Destinations are checked against the states that
 * the shared AnimationLoader holds for the same set, so these must be loaded first. A transition
 * without an entry in transCon stays in transData but is not eligible.
 */
using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Zombies.Animation;

/// <summary>One transition between two states.</summary>
public sealed class AnimationTransitionData
{
    /// <summary>
    /// The place of the row, not the number written in it: it serves as index into transData and as
    /// key of transCon.
    /// </summary>
    public int id { get; init; }

    public int sourceStateID { get; init; }

    public int destStateID { get; init; }

    public string condition { get; init; } = "";

    public AnimPlayMode playMode { get; init; }

    public float fadeLength { get; init; }
}

public sealed class AnimationTransitionsLoader(AnimGlobalState gState, AnimationLoader loader)
{
    public AnimGlobalState globalSateIdx { get; } = gState;

    public List<AnimationTransitionData> transData { get; } = [];

    /// <summary>By transition id. Transitions that could not be read are missing: nobody takes them.</summary>
    public Dictionary<int, AnimationConditions> transCon { get; } = [];

    /// <summary>The transitions that leave every state, in the order of the table.</summary>
    public List<int> listAnyStateTransID { get; } = [];

    public int count => transData.Count;

    /// <summary>
    /// Looked up in the loader on each access, so it follows what is loaded there; a set without
    /// clips gives an empty list.
    /// </summary>
    public List<AnimationMapData> animData => loader.animMap[(int)globalSateIdx]?.animData ?? [];

    public AnimationStateData[] stateData => loader.animStates[(int)globalSateIdx]?.stateData ?? [];

    public void LoadAllTransition(string transFN)
    {
        if (!TableFiles.Has(transFN))
        {
            return;
        }

        TransitionData table = ConfigLoader.LoadDataConfig<TransitionData>(transFN);
        transData.Clear();
        for (int row = 0; row < table.count; row++)
        {
            TransitionDataRecord record = table.records[row];
            transData.Add(
                new AnimationTransitionData
                {
                    id = row,
                    sourceStateID = record.sourceStateID,
                    destStateID = record.destStateID,
                    condition = record.condition,
                    playMode = record.playMode switch
                    {
                        "Blend" => AnimPlayMode.Blend,
                        "Play" => AnimPlayMode.Play,
                        _ => AnimPlayMode.CrossFade,
                    },
                    fadeLength = record.fadeLength,
                }
            );
            // A wrong number is only reported. If the third row says 7, the transition is still
            // loaded and known as 2.
            if (record.id != row)
            {
                Log.Error($"{table.LocationOf(row)}: transition {record.id} stands in the place of {row}.");
            }
        }

        ParseCondition(table);
        InitListAnyStateTransID();
    }

    /// <summary>A transition that cannot be read, or leads nowhere, is named in the log and left out.</summary>
    private void ParseCondition(TransitionData table)
    {
        transCon.Clear();
        foreach (AnimationTransitionData transition in transData)
        {
            // Each transition has its own try, so one bad condition costs only that transition.
            // Exceptions of other kinds end the loading.
            try
            {
                // Only the destination is checked. A source that does not exist does no harm here,
                // because no current state will match it.
                if (transition.destStateID < 0 || transition.destStateID >= stateData.Length)
                {
                    throw new FormatException($"there is no state {transition.destStateID}");
                }

                transCon.Add(transition.id, new AnimationConditions(this, transition));
            }
            catch (Exception error) when (error is FormatException or OverflowException)
            {
                Log.Error($"{table.LocationOf(transition.id)}: {error.Message} ({transition.condition})");
            }
        }
    }

    /// <summary>
    /// Transitions whose condition failed are listed too, which keeps the order of the table;
    /// isEligibleTrans passes over them because transCon lacks them.
    /// </summary>
    private void InitListAnyStateTransID()
    {
        listAnyStateTransID.Clear();
        foreach (AnimationTransitionData transition in transData)
        {
            if (transition.sourceStateID == AnimConst.ANIM_ANY_STATE)
            {
                listAnyStateTransID.Add(transition.id);
            }
        }
    }

    /// <summary>Seconds that the clip of a state lasts.</summary>
    public float GetStateTime(int stateID) =>
        stateID >= 0 && stateID < stateData.Length
            ? GetClipTime(stateData[stateID].animID)
            : throw new FormatException($"there is no state {stateID}");

    /// <summary>
    /// Needs the loader's variables to be loaded. Only the three known types are looked up, each in
    /// its own table, so an int is not found as a float; with another type word the answer is true.
    /// </summary>
    public bool HasVariable(string type, string name) =>
        type switch
        {
            "bool" => loader.animVars!.boolVar.ContainsKey(name),
            "int" => loader.animVars!.intVar.ContainsKey(name),
            "float" => loader.animVars!.floatVar.ContainsKey(name),
            _ => true,
        };

    /// <summary>
    /// A state without a clip has -1 here and so lasts 0 seconds, as does a row whose clip was not
    /// found.
    /// </summary>
    public float GetClipTime(int animID) => animID >= 0 && animID < animData.Count ? animData[animID].Length : 0f;

    public void UnLoad() => transData.Clear();
}
