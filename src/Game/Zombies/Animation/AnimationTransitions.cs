namespace SableFen.Game.Zombies.Animation;

/// <summary>The transitions that one zombie can take from where it is.</summary>
public sealed class AnimationTransitions(AnimationTransitionsLoader table)
{
    private readonly List<int> curListTransID = [];
    private int localCurStateID = -1;

    public IReadOnlyList<int> Candidates => curListTransID;

    public AnimationTransitionData this[int id] => table.transData[id];

    /// <summary>Those that leave any state come first, then the state's own, both in the order of the table.</summary>
    public void UpdateCurTransition(int stateID)
    {
        if (stateID < 0 || stateID == localCurStateID)
        {
            return;
        }

        localCurStateID = stateID;
        curListTransID.Clear();
        curListTransID.AddRange(table.listAnyStateTransID);
        foreach (AnimationTransitionData transition in table.transData)
        {
            if (transition.sourceStateID == stateID)
            {
                curListTransID.Add(transition.id);
            }
        }
    }

    /// <summary>The first candidate whose conditions hold, or -1.</summary>
    public int TransEligibleOfCurState(int stateID, AnimationVars animVar)
    {
        UpdateCurTransition(stateID);
        foreach (int id in curListTransID)
        {
            if (isEligibleTrans(id, animVar))
            {
                return id;
            }
        }

        return -1;
    }

    /// <summary>All that lead out of a state, by id; null when it is none, or nothing does.</summary>
    public Dictionary<int, AnimationTransitionData>? GetDictionaryTransitionOfState(int stateID)
    {
        if (stateID < 0)
        {
            return null;
        }

        var leaving = table
            .transData.Where(transition =>
                transition.sourceStateID is AnimConst.ANIM_ANY_STATE || transition.sourceStateID == stateID
            )
            .ToDictionary(transition => transition.id);
        return leaving.Count > 0 ? leaving : null;
    }

    public bool isEligibleTrans(int transID, AnimationVars animVar) =>
        table.transCon.TryGetValue(transID, out AnimationConditions? conditions) && conditions.isEligible(animVar);
}
