namespace SableFen.Game.Config;

/// <summary>A gun or a mod that a chest may hold, and its weight.</summary>
public sealed partial class GLootBoxItemRateRecord
{
    public int id;
    public string type = "";
    public int itemid,
        rate,
        maxlevel;
}

public sealed class GLootBoxItemRateConfig() : GConfigDataTable<GLootBoxItemRateRecord>("GLootBoxItemRateConfig");
