using SableFen.Game.Fx;

namespace SableFen.Game.Config;

/// <summary>What a run of kills is worth, from a length on.</summary>
public sealed record ConfigComboRecord
{
    public byte ID,
        from;
    public string Description = "";
    public ushort gold,
        sound;

    [NotInFile]
    public EffectID eSound;
}

public sealed class ConfigCombo() : GConfigDataTable<ConfigComboRecord>("ConfigCombo")
{
    /// <summary>A copy of the row; none for a run shorter than every row's.</summary>
    public ConfigComboRecord? GetGoldAtCombo(byte combo) =>
        records.FindLast(row => row.from <= combo) is { } found ? found with { } : null;

    protected override void OnDataLoaded()
    {
        RebuildIndexField<byte>(nameof(ConfigComboRecord.ID));
        records.ForEach(row => row.eSound = (EffectID)row.sound);
    }
}
