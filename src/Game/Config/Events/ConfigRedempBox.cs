namespace SableFen.Game.Config;

/// <summary>A box that an event hands out. Its pictures are in the event's atlas.</summary>
public sealed class ConfigRedempBoxRecord
{
    public int boxId;
    public string image = "",
        imageOpen = "";
    public int nameid,
        desid;
}

public sealed class ConfigRedempBox() : GConfigDataTable<ConfigRedempBoxRecord>("ConfigRedempBox")
{
    public ConfigRedempBoxRecord? GetRecordById(int id) => records.Find(row => row.boxId == id);
}
