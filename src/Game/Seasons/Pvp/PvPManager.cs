using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>The season of the battles against other players' records, and the opponents of the next one.</summary>
public sealed class PvPManager : SeasonManager
{
    private const int LockedText = 10641;

    /// <summary>The season score, as the server last told it.</summary>
    public int curPvPScore;

    public override SeasonClient Server => Game.PvpServer;

    public override string Opening => VUtil.ParseString(LockedText, [VDefine.MISSION_UNLOCK_PVP, VDefine.REGION_UNLOCK_PVP]);

    public override bool IsUnlocked => Game.regionManager.IsPvPUnlock();

    public override string Name => Say("PVP");

    public override string ScoreIcon => "star";

    public override string ClaimTitle => Say("PVP BATTLE REWARDS");

    public override SeasonNotices Notices { get; } =
        new(10626, 10627, 10628, POPUP_NAME.NOTICEENDOFPVP, POPUP_NAME.CHECKPVPSTATUS, POPUP_NAME.PVPREWARD, "pvpIntro");

    public override ref int Score => ref curPvPScore;

    public override ref string SavedCode => ref Player.pvpEventCode;

    public override ref int TierPosition => ref Player.curTierRanking_PvP;

    public override ref bool IsLadderFinished => ref Player.isFinishPersonalTierRanking_PvP;

    public PvPBotManager? PvPBotMng { get; private set; }

    /// <summary>Of the battle that was matched last.</summary>
    public List<PvPBot>? listBots { get; set; }

    public override ConfigGlobalRankingReward? PrizesOf(int seasonId) =>
        ConfigManager.instance.configGlobalRankingReward_PvP(seasonId);

    /// <summary>The server has taken the energy.</summary>
    public void StartPvPMission() => missionCounter++;

    /// <summary>At each login, with all names anew.</summary>
    public void InitBots()
    {
        if (BundleUtil.IsLoadPVPBundle && BundleUtil.firstBundle is { } rules)
        {
            PvPBotMng = new PvPBotManager(rules);
        }
    }

    /// <summary>Leaves no bots when their rules have not arrived or are at fault.</summary>
    public void GenerateBots4Battle()
    {
        listBots = null;
        if (PvPBotMng == null && BundleUtil.firstBundle is { } rules)
        {
            // The content may have come after the login.
            PvPBotMng = new PvPBotManager(rules);
        }

        listBots = PvPBotMng?.GenerateBotsForBattle(Game.level_pvp);
    }

    public int GetBotSize() => listBots?.Count ?? 0;

    /// <summary>Beyond the list a name without guns or gear.</summary>
    public PvPBot GetBot(int idx) =>
        listBots?.ElementAtOrDefault(idx) ?? new PvPBot(listBots == null ? $"Moon_{idx}" : $"Mars_{idx}", "US");

    /// <summary>Each gun once.</summary>
    public List<int> GetBotGunIDList() =>
        [
            .. (listBots ?? [])
                .SelectMany(bot => new[] { bot.gun01, bot.gun02 })
                .Select(name => ConfigManager.instance.configItem.GetConfigByName(name)?.idItem)
                .OfType<int>()
                .Distinct(),
        ];

    protected override ConfigTierRankingReward? TiersOf(int seasonId) =>
        ConfigManager.instance.configTierRankingReward_PvP(seasonId);
}
