namespace SableFen.Game.Config;

/// <summary>How one kind of zombie looks during the event.</summary>
public sealed class ConfigLazyEventZombieSkinRecord
{
    public ushort ZombieId;
    public string SkinName = "";
}

public sealed class ConfigLazyEventZombieSkin() : GConfigDataTable<ConfigLazyEventZombieSkinRecord>("ConfigLazyEventZombieSkin")
{
    public ConfigLazyEventZombieSkinRecord? GetConfigById(int zombieid) => records.Find(row => row.ZombieId == zombieid);
}
