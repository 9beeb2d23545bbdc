namespace SableFen.Game.Config;

public sealed class WorldOpsDifficultyRecord
{
    public int Id;
    public string Name = "";

    /// <summary>"All", "Rifle", "Shotgun", or empty when only the list counts.</summary>
    public string GunType = "";

    /// <summary>Picture names of the guns that may come, joined by "|"; empty for any of the type.</summary>
    public string GunName = "";
    public int DamageRequired;

    /// <summary>Factors of the zombies' health for a gun that reaches the damage, and for one that does not.</summary>
    public float BiasHealthUpper,
        BiasHealthLower;

    /// <summary>Wins the battle, and the big chest.</summary>
    public int MaxScore;
    public int KillZombieScore,
        HeadKillScore,
        MultiKillScore;
}

public sealed class ConfigWordlOpsDifficulty : GConfigDataTable<WorldOpsDifficultyRecord>
{
    public WorldOpsDifficultyRecord? GetConfigById(int diffid) => FindRecordByIndex(nameof(WorldOpsDifficultyRecord.Id), diffid);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(WorldOpsDifficultyRecord.Id));
}
