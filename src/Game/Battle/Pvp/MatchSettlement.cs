using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;

namespace SableFen.Game.Battle.Pvp;

/// <summary>
/// What a match brings the player: experience as soon as it is over, and medals once they are booked. Until then a video can
/// double the medals.
/// </summary>
public sealed class MatchSettlement(BattlePlayer own)
{
    private readonly ConfigPvPRankRewardRecord? ofPlace = ConfigManager.instance.configPvPRankReward.GetConfigByRank(own.rank);

    private static VSystem Game => VSystem.instance;

    /// <summary>The player's place, from 1.</summary>
    public int Place { get; } = own.rank;

    public int Score { get; } = own.Score;

    public int Experience => ofPlace?.exp ?? 0;

    public int MedalsForPlace => ofPlace?.reward ?? 0;

    /// <summary>For the level that the experience has led to.</summary>
    public int MedalsForLevel { get; private set; }

    /// <summary>All of them.</summary>
    public int Medals { get; private set; }

    public bool IsBooked { get; private set; }

    public void PayExperience()
    {
        Game.XP_pvp += Experience;
        MedalsForLevel = ConfigManager.instance.configLevelPvP.GetConfigByLevel(Game.level_pvp)?.levelReward ?? 0;
        Medals = Score + MedalsForLevel + MedalsForPlace;
    }

    public void DoubleMedals() => Medals *= 2;

    /// <summary>Once for each match.</summary>
    public void Book()
    {
        if (IsBooked)
        {
            return;
        }

        IsBooked = true;
        MissionContext match = TrackingManager.Mission;
        (match.pvpBattleExp, match.pvpBattleScoreRank) = (Experience, Score);
        (match.pvpTotalMedals, match.pvpBattleRank) = (Medals, Place);
        Game.AddPvPMedalInvi(Medals, TradeFeature.PVP, false);
        Game.pvpManager.PvPBotMng?.ApplyPainPoint(Place);
        Game.pvpServer.PVPRequest_PushScore(Score, Experience, Medals);
        Game.isGameResourceChanged = true;
    }
}
