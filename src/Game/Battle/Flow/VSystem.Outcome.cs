namespace SableFen.Game.Core;

public enum PreviousBattleStatus
{
    NONE = 0,
    WIN = 1,
    LOSE = 2,
    CANCEL = 3,
}

/// <summary>What the map remembers of the last battle.</summary>
public sealed partial class VSystem
{
    /// <summary>The last ordinary mission fought.</summary>
    public int crtPassedMissionId = -1;

    public PreviousBattleStatus previousBattleStatus;

    /// <summary>The map asks how the player likes the game.</summary>
    public bool isShowRate;

    /// <summary>Battles won since the game began.</summary>
    public int countWinMissionCurSection;

    /// <summary>Times the player came back to life in this endless battle, and whether an ad paid for the last one.</summary>
    public int endlessRebornPerMatchCounter;
    public bool isReviveByAds;
}
