using SableFen.Game.Config;

namespace SableFen.Game.Zombies.Animation;

/// <summary>A variable that transitions can ask about.</summary>
[TableFile(Comments = true)]
public sealed class VariableDataRecord
{
    public string name = "";

    /// <summary>"bool", "int" or "float".</summary>
    public string type = "";
}

/// <summary>A clip of a set. States name it by the position of its row.</summary>
[TableFile(Comments = true)]
public sealed class AnimationDataRecord
{
    public int id;
    public string name = "";

    /// <summary>The clip's path below <see cref="AnimConst.ClipFolder"/>.</summary>
    public string fileName = "";

    /// <summary>"Loop" or "Once".</summary>
    public string wrapMode = "";
    public int layer;
}

[TableFile(Comments = true)]
public sealed class StateDataRecord
{
    public int id;
    public string name = "";

    /// <summary>The position of the clip's row.</summary>
    public int animID;

    /// <summary>An <see cref="AnimationStateType"/>, then numbers behind "|": the ground speed of moves, the moments of blows as shares of the clip.</summary>
    public string type = "";
}

[TableFile(Comments = true)]
public sealed class TransitionDataRecord
{
    public int id;

    /// <summary><see cref="AnimConst.ANIM_ANY_STATE"/> leaves every state.</summary>
    public int sourceStateID;
    public int destStateID;

    /// <summary>See <see cref="AnimationConditions"/>.</summary>
    public string condition = "";

    /// <summary>An <see cref="AnimPlayMode"/>.</summary>
    public string playMode = "";

    /// <summary>Seconds.</summary>
    public float fadeLength;
}

public sealed class VariableData() : GConfigDataTable<VariableDataRecord>("VariableData")
{
    public VariableDataRecord? GetConfigGunByName(string name) => FindRecordByIndex(nameof(VariableDataRecord.name), name);

    public List<VariableDataRecord> GetListRecord() => [.. records];

    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(VariableDataRecord.name));
}

public sealed class AnimationData() : GConfigDataTable<AnimationDataRecord>("AnimationData")
{
    public AnimationDataRecord? GetConfigGunByID(int ID) => FindRecordByIndex(nameof(AnimationDataRecord.id), ID);

    public AnimationDataRecord? GetConfigGunByName(string name) => FindRecordByIndex(nameof(AnimationDataRecord.name), name);

    public List<AnimationDataRecord> GetListRecord() => [.. records];

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(AnimationDataRecord.id));
        RebuildIndexField<string>(nameof(AnimationDataRecord.name));
    }
}

public sealed class StateData() : GConfigDataTable<StateDataRecord>("StateData")
{
    public StateDataRecord? GetConfigGunByID(int ID) => FindRecordByIndex(nameof(StateDataRecord.id), ID);

    public StateDataRecord? GetConfigGunByName(string name) => FindRecordByIndex(nameof(StateDataRecord.name), name);

    public List<StateDataRecord> GetListRecord() => [.. records];

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(StateDataRecord.id));
        RebuildIndexField<string>(nameof(StateDataRecord.name));
    }
}

public sealed class TransitionData() : GConfigDataTable<TransitionDataRecord>("TransitionData")
{
    public TransitionDataRecord? GetConfigGunByID(int ID) => FindRecordByIndex(nameof(TransitionDataRecord.id), ID);

    public List<TransitionDataRecord> GetListRecord() => [.. records];

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(TransitionDataRecord.id));
}
