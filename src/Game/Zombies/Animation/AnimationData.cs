using SableFen.Game.Config;

namespace SableFen.Game.Zombies.Animation;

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
