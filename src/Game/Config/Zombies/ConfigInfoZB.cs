namespace SableFen.Game.Config;

/// <summary>The card that introduces a zombie before the battle.</summary>
public sealed class InfoZBConfig
{
    public byte TypeZombie;

    [EmptyCell(0)]
    public byte HaveHat,
        HaveShield;
    public short IdString;
    public string des = "";

    /// <summary>Type, hat and shield written one after another: 12 with a hat and no shield is "1210".</summary>
    [NotInFile]
    public string keyFind = "";
}

public sealed class ConfigInfoZB() : GConfigDataTable<InfoZBConfig>("ConfigInfoZB")
{
    public InfoZBConfig? GetConfigByKeyFind(string keyFind) => records.Find(row => row.keyFind == keyFind);

    protected override void OnDataLoaded()
    {
        foreach (var row in records)
        {
            row.keyFind = $"{row.TypeZombie}{row.HaveHat}{row.HaveShield}";
        }
    }
}
