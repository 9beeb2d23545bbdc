namespace SableFen.Game.Config;

/// <summary>One of the two crates of a crate event: the cheap one first, then the epic one.</summary>
public sealed class LazyEventDataCrtlerRecord
{
    public int index;
    public string name = "";

    /// <summary>Event tokens for one opening.</summary>
    public int tokensNeed;

    /// <summary>Every opening of this number is a big win; 0 for none.</summary>
    public int bigWinInloop;
}

public sealed class ConfigLazyEventCtrler() : GConfigDataTable<LazyEventDataCrtlerRecord>("ConfigLazyEventCtrler")
{
    public LazyEventDataCrtlerRecord? GetRecordByIndex(int index) => records.Find(row => row.index == index);
}
