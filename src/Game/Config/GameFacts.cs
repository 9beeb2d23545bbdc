using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Config;

/// <summary>The special offers that the server has put on: form, pack (0 chooses by payment) and whether payment splits the players.</summary>
public readonly record struct OfferSchedule(int Form, int PackId, bool SplitsByPayment);

/// <summary>
/// What the tables ask of the running game. Without a system object (tools, tests of tables) the answers are a new player's.
/// </summary>
public sealed class GameFacts
{
    private readonly Pcg32 ownRandom = new(1);
    private readonly UserData newPlayer = new();

    /// <summary>Kind of the mission chosen in the active region.</summary>
    public RegionMissionType missionType() => system?.regionMissionType ?? RegionMissionType.Main;

    /// <summary>The highest region that the player has opened.</summary>
    public int FurthestRegion() => player.FurthestRegion;

    /// <summary>The server lists the player's account among those that may cheat.</summary>
    public bool IsTestAccount => system?.isAccountAllowCheat == true;

    public Country_Use_Lang language => Languages.Of(player.langUse).Id;

    /// <summary>Until then fixed texts stay English.</summary>
    public bool HasLeftStartMenu => system?.isClickPlay == true;

    /// <summary>Kind of the battle about to be played.</summary>
    public MissionType BattleKind => system?.missiontype ?? MissionType.Normal;

    public UserData player => system?.userData ?? newPlayer;

    public Pcg32 random => system?.random ?? ownRandom;

    /// <summary>Event tokens for a zombie by the live event's own rates, or nothing when it has none.</summary>
    public int? EventTokenDraw() => system?.lazyEventController.DrawTokens();

    public int EventTokensOfBoss() => system?.EventStatics.KILL_BOSS_TOKEN ?? 0;

    /// <summary>The gun that the map's trial lends; 0 without one.</summary>
    public int TrialGun() => system?.guntrainManager.GetCurTrialGunId() ?? 0;

    public bool HasGun(int gun) => system?.CheckHaveGun(gun) == true;

    /// <summary>The player has the battle pass of his first week.</summary>
    public bool IsNewToBattlePass() => system?.lazyEventController.current.IsOwnPass == true;

    /// <summary>The table of what the cards of the battle pass under way show.</summary>
    public string BattlePassCards => system?.EventStatics.BattlePassCards ?? ConfigManager.UsualPassCards;

    /// <summary>What the server says about the special offers.</summary>
    public OfferSchedule OfferSchedule() =>
        ServerConfigManager.IsInstanceValid() && ServerConfigManager.instance is { } server
            ? new(server.specialOfferForm, server.specialOfferPackId, server.isSplitUserSegment)
            : default;

    public bool IsBattlePassOn => system?.lazyEventController.IsValidBattlePass == true;

    public bool HasEventChests => system?.lazyEventController.HasChests == true;

    private static VSystem? system => VSystem.instance;
}
