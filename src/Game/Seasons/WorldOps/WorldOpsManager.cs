/*
 * Keeps the chosen difficulty and mission of the running season and turns the season's tables into
 * the numbers that the battle and the screen read. Init builds the list of difficulties, and the
 * GetCur methods look through GetCurDifficutyConfig, so they follow curDiffIndex at once.
 * StartWorldOpsMission stores the choice, draws a mission and hands it to the region manager, and
 * BeginNewSeason goes back to the first difficulty. Score, SavedCode, TierPosition and
 * IsLadderFinished return references, so the base class can read and write those values where they
 * are kept.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>World Ops: the running season's difficulties, and the battle that is fought in it.</summary>
public sealed class WorldOpsManager : SeasonManager
{
    private const int LockedText = 10271,
        OpeningMission = 10,
        OpeningRegion = 1;

    public int curDiffIndex,
        curMissionIndex;

    /// <summary>The season score, as the server last told it.</summary>
    public int curWorldOpsScore;

    /// <summary>Each offer is considered once after a battle.</summary>
    public bool checkRecommendGunWO,
        checkRecommendBoxWO;

    public RecommendGunInfo? recommendGunWOInfo;

    public override string Opening => VUtil.ParseString(LockedText, [OpeningMission, OpeningRegion]);

    public List<WorldOpsDifficulty> difficultys { get; private set; } = [];

    public override SeasonClient Server => Game.WorldOpsServer;

    public override bool IsUnlocked => Game.regionManager.IsWorldOpsUnlock();

    public override string Name => Say("WORLD QUESTS");

    public override string ScoreIcon => "star";

    public override string ClaimTitle => Say("WORLD QUESTS REWARDS");

    public override SeasonNotices Notices { get; } =
        new(10264, 10328, 10329, POPUP_NAME.NOTICEENDOFWO, POPUP_NAME.CHECKWOSTATUS, POPUP_NAME.WORLDOPSREWARD, "wopsIntro");

    public override ref int Score => ref curWorldOpsScore;

    public override ref string SavedCode => ref Player.worldOpsEventCode;

    public override ref int TierPosition => ref Player.curTierRanking;

    public override ref bool IsLadderFinished => ref Player.isFinishPersonalTierRanking;

    public override ConfigGlobalRankingReward? PrizesOf(int seasonId) =>
        ConfigManager.instance.configGlobalRankingReward(seasonId);

    public override void Init()
    {
        ConfigManager tables = ConfigManager.instance;
        // Without an active season, or without a row for its id, this returns before it touches
        // difficultys, so a list from an earlier call stays.
        if (!isActive() || tables.configWorldOps.GetConfigById(CurId) is not { } season)
        {
            return;
        }

        // Diff holds ids parted by '|'. A part that is no number or has no row is dropped and the
        // later ones move up, so "3|x|5" gives two entries, at the indexes 0 and 1, if rows 3 and
        // 5 exist.
        difficultys =
        [
            .. season
                .Diff.Split('|')
                .Select(part => int.TryParse(part, out int diff) ? tables.configWorldOpsDifficulty.GetConfigById(diff) : null)
                .OfType<WorldOpsDifficultyRecord>()
                .Select(row => new WorldOpsDifficulty(row)),
        ];
        // The saved index may not fit this list: a saved 4 with three difficulties falls back to
        // 0.
        curDiffIndex = Player.curWorldOpsDiff >= 0 && Player.curWorldOpsDiff < difficultys.Count ? Player.curWorldOpsDiff : 0;
    }

    /// <summary>Nothing while no season is known.</summary>
    public WorldOpsDifficulty? GetCurDifficutyConfig() => difficultys.ElementAtOrDefault(curDiffIndex);

    public int GetCurDamageRequired() => GetCurDifficutyConfig()?.Row.DamageRequired ?? 0;

    /// <summary>
    /// With no difficulty known the limit is int.MaxValue, not 0 as for the points, so a missing
    /// row never caps a score at nothing.
    /// </summary>
    public int GetCurMaxScore() => GetCurDifficutyConfig()?.Row.MaxScore ?? int.MaxValue;

    public int GetCurKillZombieScore() => GetCurDifficutyConfig()?.Row.KillZombieScore ?? 0;

    public int GetCurHeadKillScore() => GetCurDifficutyConfig()?.Row.HeadKillScore ?? 0;

    public int GetCurMultiKillScore() => GetCurDifficutyConfig()?.Row.MultiKillScore ?? 0;

    /// <summary>Seconds.</summary>
    public int GetCurBattleTime() => GetCurDifficutyConfig()?.listMissions.ElementAtOrDefault(curMissionIndex)?.MinInBattle ?? 0;

    /// <summary>
    /// The upper bias applies once the equipped gun reaches the required damage. With no gun the
    /// comparison with null is false, which gives the lower one.
    /// </summary>
    public float GetCurBiasHealth() =>
        GetCurDifficutyConfig()?.Row is not { } row ? 1f
        : Game.GetCurEquipedGunBattle(DataPlayerDefault.Default_SlotEqui1)?.damage >= row.DamageRequired ? row.BiasHealthUpper
        : row.BiasHealthLower;

    /// <summary>One of the difficulty's missions by chance. The server has taken its energy.</summary>
    public void StartWorldOpsMission()
    {
        if (GetCurDifficutyConfig() is not { listMissions.Count: > 0 } difficulty)
        {
            return;
        }

        // Init reads this back, so the difficulty played last is the chosen one next time.
        Player.curWorldOpsDiff = curDiffIndex;
        // GetCurBattleTime reads its time through this index, so it has to be drawn before the
        // battle asks for its length.
        curMissionIndex = Rng.Range(0, difficulty.listMissions.Count);
        checkRecommendGunWO = checkRecommendBoxWO = false;
        missionCounter++;
        int mission = difficulty.listMissions[curMissionIndex].MissionId;
        Game.regionManager.StartMission(mission, RegionMissionType.WorldOps);

        // The shared mission context is filled before LogStartMission is called. A rank of 0 is
        // logged when there is no ranking data for the user.
        MissionContext logged = TrackingManager.Mission;
        (logged.worldOpsId, logged.worldOpsDifficult, logged.curTierRanking) = (CurId, difficulty.Row.Id, Player.curTierRanking);
        logged.curRank = Game.WorldOpsServer.Leaderboard.RankingData_User?.Rank ?? 0;
        TrackingManager.LogStartMission("WorldOps", mission, mission, LogDashboard.ALL);
    }

    protected override ConfigTierRankingReward? TiersOf(int seasonId) => ConfigManager.instance.configTierRankingReward(seasonId);

    protected override void BeginNewSeason()
    {
        // An index from the old season could point at a different difficulty in the new list, so
        // the saved and the live one both return to 0, before the base class does its part.
        Player.curWorldOpsDiff = curDiffIndex = 0;
        base.BeginNewSeason();
    }
}
