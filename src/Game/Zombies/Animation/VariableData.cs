/*
 * Holds the declared variables, a name and a type per row, which AnimationVarsLoader reads in row
 * order.
 */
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

public sealed class VariableData() : GConfigDataTable<VariableDataRecord>("VariableData")
{
    public VariableDataRecord? GetConfigGunByName(string name) => FindRecordByIndex(nameof(VariableDataRecord.name), name);

    public List<VariableDataRecord> GetListRecord() => [.. records];

    /// <summary>
    /// GetConfigGunByName searches this index, so it is rebuilt when rows are loaded.
    /// </summary>
    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(VariableDataRecord.name));
}
