namespace SableFen.Game.Config;

/// <summary>The pictures that make up a rank's badge.</summary>
public sealed class RankIconConfig
{
    public byte ID;
    public string back1 = "", back2 = "", icon1 = "", icon2 = "", icon3 = "", icon4 = "", icon5 = "";
    [EmptyCell(0)] public byte obIndexNeo;
    [EmptyCell(0)] public float adjustY;
}

public sealed class ConfigRankIcon() : GConfigDataTable<RankIconConfig>("ConfigRankIcon")
{
    /// <summary>The badge of the rank, or of the last one.</summary>
    public RankIconConfig? GetConfigByLevel(int id) => Find(id) ?? Find(count);

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(RankIconConfig.ID));

    private RankIconConfig? Find(int id) =>
        id is >= 0 and <= byte.MaxValue ? FindRecordByIndex(nameof(RankIconConfig.ID), (byte)id) : null;
}

/// <summary>What a day of play in a row brings.</summary>
public sealed class DailyBonusConfig
{
    public int day, type;
    public string icon = "";
    public int num;
}

public sealed class ConfigDailyBonus() : GConfigDataTable<DailyBonusConfig>("ConfigDailyBonus")
{
    public DailyBonusConfig? GetConfigByDay(int day) => FindRecordByIndex(nameof(DailyBonusConfig.day), day);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(DailyBonusConfig.day));
}

/// <summary>A kind of energy: how much there can be, how fast it comes back and what refilling costs.</summary>
public sealed class ActionPointRecord
{
    public int id;

    /// <summary>0 main, 1 farm, 100 World Ops, 101 PvP.</summary>
    public int type;
    public int maxAP, rechargeTime;
    public float rechargeGold, rechargeGoldFake;
    public int rechargeVideoAds;
}

public sealed class ConfigAP() : GConfigDataTable<ActionPointRecord>("ConfigAP")
{
    public List<ActionPointRecord> GetAllData() => records;

    public ActionPointRecord? GetActionPointByType(int type) => FindRecordByIndex(nameof(ActionPointRecord.type), type);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ActionPointRecord.type));
}
