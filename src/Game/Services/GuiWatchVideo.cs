namespace SableFen.Game.Services;

/// <summary>Gold for a rewarded video, offered after some battles.</summary>
public sealed class GuiWatchVideo
{
    /// <summary>Battles begun since it was last offered.</summary>
    public int numBattle { get; private set; }

    public void SetBattle() => numBattle++;
}
