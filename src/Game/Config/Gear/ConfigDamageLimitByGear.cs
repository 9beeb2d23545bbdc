namespace SableFen.Game.Config;

/// <summary>The least and the most damage of fighters whose gear points lie in a band, bounds included.</summary>
public sealed class DamageLimitByGearRecord
{
    public int Id;
    public int MinGear,
        MaxGear;
    public int MinDamage,
        MaxDamage;

    public int Limit(int damage) => Math.Clamp(damage, MinDamage, MaxDamage);
}

public sealed class ConfigDamageLimitByGear() : GConfigDataTable<DamageLimitByGearRecord>("ConfigDamageLimitByGear")
{
    /// <summary>Below all bands the first holds, anywhere else outside them the last.</summary>
    public DamageLimitByGearRecord? GetConfigByGearPoint(int gearpoint) =>
        records.Find(band => band.MinGear <= gearpoint && gearpoint <= band.MaxGear)
        ?? (records is [var first, ..] && gearpoint < first.MinGear ? first : records.LastOrDefault());
}
