namespace SableFen.Game.Config;

/// <summary>One piece of a PvP fighter's gear. The first six rows are what he starts with, one a slot.</summary>
public sealed class GearRecord
{
    public int gearId,
        gearTypeId;

    /// <summary>The PvP level from which it is sold.</summary>
    public int levelUnlock;

    /// <summary>0: not sold for that.</summary>
    public int priceMedal,
        priceGold;
    public int gearPoint,
        nameId;
    public string iconName = "",
        materialName = "";

    public GearType gearType => (GearType)gearTypeId;
}

public sealed class ConfigGear() : GConfigDataTable<GearRecord>("ConfigGear")
{
    public GearRecord? GetConfigById(int id) => FindRecordByIndex(nameof(GearRecord.gearId), id);

    public List<GearRecord> GetConfigsByType(GearType type) => records.FindAll(gear => gear.gearType == type);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(GearRecord.gearId));
}
