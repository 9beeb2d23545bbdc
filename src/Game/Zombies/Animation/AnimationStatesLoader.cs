/*
 * Turns the state table of one set into an array in which each state sits at its own id, because
 * managers and transitions address states by that number. LoadAllState has Read place and check
 * the rows, then gathers the ids of six kinds into lists that GetListStateType hands out. The
 * number of clips is fixed at construction, so the set's clips have to be loaded before. A bad row
 * is logged and does not stop the others.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Animation;

/// <summary>One state of a set.</summary>
public sealed class AnimationStateData
{
    public int id { get; init; }

    public string name { get; init; } = "";

    /// <summary>The place of its clip; -1 for none.</summary>
    public int animID { get; init; } = -1;

    public AnimationStateType type { get; init; }

    /// <summary>For moves, the ground speed at which the clip's feet do not slide.</summary>
    public float speed { get; init; } = 1f;

    /// <summary>When blows land, as shares of the clip.</summary>
    public float[] eventInfos { get; init; } = [];
}

/// <param name="clips">How many clips the set has.</param>
public sealed class AnimationStatesLoader(AnimGlobalState gState, int clips)
{
    public AnimGlobalState globalSateIdx { get; } = gState;

    /// <summary>By state id.</summary>
    public AnimationStateData[] stateData { get; private set; } = [];

    /// <summary>
    /// Stays -1 until a table with rows has been read, which tells the manager that there is no
    /// state to start in; after that it is state 0.
    /// </summary>
    public int defaultState { get; private set; } = -1;

    public List<int> stateMoveType { get; private set; } = [];

    public List<int> stateAttackType { get; private set; } = [];

    public List<int> stateThrowType { get; private set; } = [];

    public List<int> stateBehitType { get; private set; } = [];

    public List<int> stateDeadType { get; private set; } = [];

    public List<int> statePowHitType { get; private set; } = [];

    public int count => stateData.Length;

    public void LoadAllState(string stateFN)
    {
        if (!TableFiles.Has(stateFN))
        {
            return;
        }

        StateData table = ConfigLoader.LoadDataConfig<StateData>(stateFN);
        if (!table.isEmpty)
        {
            Read(table);
            defaultState = 0;
        }

        // The lists are drawn from stateData, so they have to follow Read.
        stateMoveType = GenListStateType(AnimationStateType.Move);
        stateAttackType = GenListStateType(AnimationStateType.Attack);
        stateThrowType = GenListStateType(AnimationStateType.Throw);
        stateBehitType = GenListStateType(AnimationStateType.BeHit);
        stateDeadType = GenListStateType(AnimationStateType.Dead);
        statePowHitType = GenListStateType(AnimationStateType.PowHit);
    }

    public List<int> GenListStateType(AnimationStateType stype)
    {
        var found = new List<int>();
        // Ids come out in ascending order. None finds nothing, since it also marks the states that
        // only fill gaps.
        for (int state = 0; state < stateData.Length && stype != AnimationStateType.None; state++)
        {
            if (stateData[state].type == stype)
            {
                found.Add(state);
            }
        }

        return found;
    }

    /// <summary>
    /// The six stored lists are handed out themselves, so a caller that changes one changes it for
    /// everybody. Other kinds, such as Idle, are searched anew on each call.
    /// </summary>
    public List<int> GetListStateType(AnimationStateType stype) =>
        stype switch
        {
            AnimationStateType.Move => stateMoveType,
            AnimationStateType.Attack => stateAttackType,
            AnimationStateType.Throw => stateThrowType,
            AnimationStateType.BeHit => stateBehitType,
            AnimationStateType.Dead => stateDeadType,
            AnimationStateType.PowHit => statePowHitType,
            _ => GenListStateType(stype),
        };

    public void UnLoad() => stateData = [];

    private void Read(StateData table)
    {
        // There is one slot for each row, so five rows allow the ids 0 to 4, in whatever order
        // they stand. A slot that is still null is free; of two rows with the same id the first
        // wins.
        stateData = new AnimationStateData[table.count];
        for (int row = 0; row < table.count; row++)
        {
            StateDataRecord record = table.records[row];
            if (record.id < 0 || record.id >= stateData.Length || stateData[record.id] != null)
            {
                Log.Error($"{table.LocationOf(row)}: states are numbered from 0 on, each number once; {record.id} does not fit.");
                continue;
            }

            // With 10 clips, 9 passes and 10 does not. A negative number passes too and means a
            // state without a clip.
            if (record.animID >= clips)
            {
                Log.Error($"{table.LocationOf(row)}: there is no clip {record.animID} for {record.name}.");
                continue;
            }

            try
            {
                stateData[record.id] = Read(record);
                // Parse answers None for words it does not know, so None counts as an error unless
                // the cell says exactly that. The exception leads to the same log line as
                // unreadable numbers.
                if (stateData[record.id].type == AnimationStateType.None && record.type != nameof(AnimationStateType.None))
                {
                    throw new FormatException();
                }
            }
            catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
            {
                Log.Error($"{table.LocationOf(row)}: \"{record.type}\" is no kind of state with its numbers.");
            }
        }

        // What could not be read leaves a state that does nothing, so that all others keep their numbers.
        for (int id = 0; id < stateData.Length; id++)
        {
            stateData[id] ??= new AnimationStateData { id = id };
        }
    }

    private static AnimationStateData Read(StateDataRecord record)
    {
        // "Attack|0.3|0.6" gives the numbers 0.3 and 0.6, both kept as moments of blows.
        // "Move|1.2" gives the speed 1.2; a move without a number fails at numbers[0] and is
        // logged by the caller.
        string[] pieces = record.type.Split('|', StringSplitOptions.RemoveEmptyEntries);
        float[] numbers = [.. pieces.Skip(1).Select(VUtil.FloatParse)];
        AnimationStateType type = StateTypes.Parse(record.type);
        return new AnimationStateData
        {
            id = record.id,
            name = record.name,
            animID = record.animID,
            type = type,
            speed = type == AnimationStateType.Move ? numbers[0] : 1f,
            eventInfos = numbers,
        };
    }
}
