namespace SableFen.Game.Config;

/// <summary>A place for a mod, and what opens it: gold, gear points or a purchase. One without a price is open from the start.</summary>
public sealed class ModSlotRecord
{
    public int Id,
        unlockbygold,
        unlockbygear,
        unlockbypaying;
    public string defaultPayPrice = "";

    public bool IsFree => unlockbygold == 0 && unlockbygear == 0 && unlockbypaying == 0;
}

public sealed class ConfigModSlot() : GConfigDataTable<ModSlotRecord>("ConfigModSlot")
{
    public ModSlotRecord? GetModConfigById(int id) => FindRecordByIndex(nameof(ModSlotRecord.Id), id);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ModSlotRecord.Id));
}
