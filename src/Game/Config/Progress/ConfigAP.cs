namespace SableFen.Game.Config;

/// <summary>A kind of energy: how much there can be, how fast it comes back and what refilling costs.</summary>
public sealed class ActionPointRecord
{
    public int id;

    /// <summary>0 main, 1 farm, 100 World Ops, 101 PvP.</summary>
    public int type;
    public int maxAP,
        rechargeTime;
    public float rechargeGold,
        rechargeGoldFake;
    public int rechargeVideoAds;
}

public sealed class ConfigAP() : GConfigDataTable<ActionPointRecord>("ConfigAP")
{
    public List<ActionPointRecord> GetAllData() => records;

    public ActionPointRecord? GetActionPointByType(int type) => FindRecordByIndex(nameof(ActionPointRecord.type), type);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ActionPointRecord.type));
}
