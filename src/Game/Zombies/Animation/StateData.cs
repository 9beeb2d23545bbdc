using SableFen.Game.Config;

namespace SableFen.Game.Zombies.Animation;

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
