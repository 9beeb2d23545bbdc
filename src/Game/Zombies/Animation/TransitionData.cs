/*
 * Holds the transitions between animation states and finds them by id through an index that is
 * rebuilt when the rows are loaded.
 */
using SableFen.Game.Config;

namespace SableFen.Game.Zombies.Animation;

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

public sealed class TransitionData() : GConfigDataTable<TransitionDataRecord>("TransitionData")
{
    public TransitionDataRecord? GetConfigGunByID(int ID) => FindRecordByIndex(nameof(TransitionDataRecord.id), ID);

    /// <summary>
    /// Each call builds a new list, so adding or removing entries leaves the table alone, but the
    /// records are the same objects the table holds.
    /// </summary>
    public List<TransitionDataRecord> GetListRecord() => [.. records];

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(TransitionDataRecord.id));
}
