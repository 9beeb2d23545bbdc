/*
 * Finds a rank's row by its number or hands out all ranks, reading the rows that the base class
 * holds.
 */
namespace SableFen.Game.Config;

/// <summary>A rank of a crossbow mini event.</summary>
public sealed class ConfigEventGunTrialItemRequiredRecord
{
    public ushort RandId;
    public string RandName = "";
    public int ItemRequired;
}

public sealed class ConfigEventGunTrialItemRequired()
    : GConfigDataTable<ConfigEventGunTrialItemRequiredRecord>("ConfigEventGunTrialItemRequired")
{
    public ConfigEventGunTrialItemRequiredRecord? GetRecordByIndex(int RandId) => records.Find(row => row.RandId == RandId);

    /// <summary>
    /// This is the table's own list, so sorting or editing it changes later lookups.
    /// </summary>
    public List<ConfigEventGunTrialItemRequiredRecord> GetListRank() => records;
}
