namespace SableFen.Game.Config;

/// <summary>How far a zombie gets in one gait, and in what time.</summary>
[TableFile(HeaderLines = 2)]
public sealed class StepDistance
{
    /// <summary>The three types as hundreds, tens and units.</summary>
    public int id;
    public int zombieType,
        animType,
        speedType;
    public float distance,
        time;
}

/// <summary>For measuring gaits. The game has no file of it.</summary>
public sealed class ConfigStepDistance() : GConfigDataTable<StepDistance>("ConfigStepDistance")
{
    public StepDistance? GetStepDistance(int id) => FindRecordByIndex(nameof(StepDistance.id), id);

    public StepDistance? GetStepDistancebyTypes(int zombieType, int animType, int speedType) =>
        GetStepDistance(zombieType * 100 + animType * 10 + speedType);

    /// <summary>0 without a row, or for one that takes no time.</summary>
    public float GetSpeed(int zombieType, int animType, int speedType) =>
        GetStepDistancebyTypes(zombieType, animType, speedType) is { time: > 0f } row ? row.distance / row.time : 0f;

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(StepDistance.id));
}
