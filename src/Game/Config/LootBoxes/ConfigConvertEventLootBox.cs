/*
 * Pairs an event chest's id with its replacement's; the first matching row wins, and on null
 * GLootBoxConfig takes its FallbackId instead.
 */
namespace SableFen.Game.Config;

/// <summary>What an event's chest becomes after the event.</summary>
public sealed class ConfigConvertEventLootBoxRecord
{
    public int EventBoxId,
        TargetBoxId;
}

public sealed class ConfigConvertEventLootBox() : GConfigDataTable<ConfigConvertEventLootBoxRecord>("ConfigConvertEventLootBox")
{
    public ConfigConvertEventLootBoxRecord? GetConfigByEventBoxId(int eventboxid) =>
        records.Find(row => row.EventBoxId == eventboxid);
}
