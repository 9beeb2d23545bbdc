using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;

namespace SableFen.Game.Battle.Pvp;

/// <summary>What a match brings the player, all of it as soon as the match is over. A video then pays the medals again.</summary>
public sealed class MatchSettlement(BattlePlayer own)
{
    private readonly ConfigPvPRankRewardRecord? ofPlace = ConfigManager.instance.configPvPRankReward.GetConfigByRank(own.rank);

    private static VSystem Game => VSystem.instance;

    /// <summary>The player's place, from 1.</summary>
    public int Place { get; } = own.rank;

    public int Score { get; } = own.Score;

    public int Experience => ofPlace?.exp ?? 0;

    public int MedalsForPlace => ofPlace?.reward ?? 0;

    /// <summary>The experience has led to a higher level.</summary>
    public bool IsRankUp { get; private set; }

    /// <summary>For the level that the experience has led to.</summary>
    public int MedalsForLevel { get; private set; }

    /// <summary>All of them.</summary>
    public int Medals { get; private set; }

    /// <summary>Once, before anybody sees it: experience, then the medals for the level that it has led to.</summary>
    public void Settle()
    {
        Gameplay.instance.CountVictory();
        int before = Game.level_pvp;
        Game.XP_pvp += Experience;
        IsRankUp = Game.level_pvp > before;
        MedalsForLevel = ConfigManager.instance.configLevelPvP.GetConfigByLevel(Game.level_pvp)?.levelReward ?? 0;
        Medals = Score + MedalsForLevel + MedalsForPlace;
        MissionContext match = TrackingManager.Mission;
        (match.pvpBattleExp, match.pvpBattleScoreRank) = (Experience, Score);
        (match.pvpTotalMedals, match.pvpBattleRank) = (Medals, Place);
        Game.AddPvPMedalInvi(Medals, TradeFeature.PVP, false);
        Game.pvpManager.PvPBotMng?.ApplyPainPoint(Place);
        Game.PvpServer.KeepScore(Score, Experience, Medals);
        Game.SaveChange();
    }

    /// <summary>A video was watched for it.</summary>
    public void DoubleMedals()
    {
        Game.AddPvPMedalInvi(Medals, TradeFeature.PVP, false);
        Medals *= 2;
        TrackingManager.Mission.pvpTotalMedals = Medals;
        Game.PvpServer.KeepScore(Score, Experience, Medals);
        Game.SaveChange();
    }

    /// <summary>The medals are final. Who closes the game instead has it sent from the next lobby.</summary>
    public void SendScore() => Game.PvpServer.PVPRequest_PushScore(Score, Experience, Medals);
}
