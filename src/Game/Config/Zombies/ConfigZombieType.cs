namespace SableFen.Game.Config;

/// <summary>The strength of a whole kind. The game reads <see cref="ZombieRecord"/> instead, and ships no such file.</summary>
[TableFile(Comments = true)]
public sealed class ZombieType
{
    public int zombieType;
    public string name = "";
    public int totalHP,
        headHP,
        bodyHP,
        lArmHP,
        rArmHP,
        lLegHP,
        rLegHP;
    public int damage,
        attackSpeed;
}

public sealed class ConfigZombieType() : GConfigDataTable<ZombieType>("ConfigZombieType")
{
    public ZombieType? GetZombieType(int zombieType) => FindRecordByIndex(nameof(ZombieType.zombieType), zombieType);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ZombieType.zombieType));
}
