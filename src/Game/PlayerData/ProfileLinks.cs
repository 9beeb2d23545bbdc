namespace SableFen.Game.PlayerData;

/// <summary>A currency that the not-enough dialog offers.</summary>
public enum eTypeMoney
{
    PayMoney = 1,
    GameMoney = 2,
    PvPMedal = 10,
}

/// <summary>Notices that the device shows while the game is closed.</summary>
public enum EnergyNotice
{
    FULL_AP = 1,
    FULL_AP_WORLDOPS = 2,
    FULL_AP_PVP = 8,
}

/// <summary>One crossbow mini event as the balances see it.</summary>
public readonly record struct MiniEventFact(int form, bool active);

/// <summary>
/// What the profile asks of the rest of the game, and what it tells it. The owner of each sets it when it begins;
/// the values here serve a game in which nothing has begun.
/// </summary>
public sealed class ProfileLinks
{
    /// <summary>The tutorial step under way allows saving.</summary>
    public Func<bool> tutorialCanSave = () => true;

    /// <summary>A spend was refused: opens the not-enough dialog with the price, unless it is open.</summary>
    public Action<eTypeMoney, int, ePopupNotEnoughResourceOpenFrom> notEnough = (_, _, _) => { };

    /// <summary>Something was earned: counts it for quests and achievements. Event tokens come as OTHER.</summary>
    public Action<VirtualCurrency, int> earned = (_, _) => { };

    /// <summary>A trade for the analytics: currency, signed amount, place, item name.</summary>
    public Action<VirtualCurrency, int, TradeFeature, string> traded = (_, _, _, _) => { };

    /// <summary>A large purchase on the map: may ask the player to save to the cloud.</summary>
    public Action remindToSync = () => { };

    /// <summary>Sends the saved profile to its cloud copy, when the player is signed in.</summary>
    public Action uploadProfile = () => { };

    /// <summary>The live event under way.</summary>
    public Func<LiveEventFact> liveEvent = () => new("memorialday2017", 1, 0, "memorialday2017");

    /// <summary>The glove that the live event lends to who has claimed it; 0 is none.</summary>
    public Func<int> eventGlove = () => 0;

    /// <summary>The battle pass's weekly quests in their saved form, once they are set up.</summary>
    public Func<List<int>?> battlePassQuestStatus = () => null;

    /// <summary>A boost that was bought is gone: its name and what happened to it. False when it cannot be reported now.</summary>
    public Func<string, string, bool> reportBoostProblem = (_, _) => false;

    /// <summary>The crossbow mini events in week order.</summary>
    public Func<IReadOnlyList<MiniEventFact>> miniEvents = () => [];

    /// <summary>The mini event open on its screen, counted from 1.</summary>
    public Func<int> curEventWeek = () => 1;

    /// <summary>Tokens or tickets of a mini event changed: its open screen refreshes.</summary>
    public Action miniEventChanged = () => { };

    /// <summary>Spins toward the milestone rewards changed: the open supply depot refreshes.</summary>
    public Action spinCountChanged = () => { };

    /// <summary>Plans a notice so many seconds ahead, in place of one already planned.</summary>
    public Action<EnergyNotice, int> scheduleNotification = (_, _) => { };

    public Action<EnergyNotice> cancelNotification = _ => { };

    /// <summary>Plans the notice that a gun upgrade is done.</summary>
    public Action<int> scheduleUpgradeNotification = _ => { };

    /// <summary>The energy of a season mode changed: 100 World Ops, 101 PvP.</summary>
    public Action<int> remoteEnergyChanged = _ => { };

    /// <summary>The game's server runs on this device.</summary>
    public Func<bool> isServerLocal = () => true;

    /// <summary>The campaign has come as far as the battle pass.</summary>
    public Func<bool> isBattlePassUnlocked = () => false;

    /// <summary>The battle pass's offers are those of new players now, or no longer.</summary>
    public Action battlePassTablesChanged = () => { };

    /// <summary>The live event is the battle pass of new players from now on.</summary>
    public Action newUserEventBegan = () => { };
}
