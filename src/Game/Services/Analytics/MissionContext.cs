namespace SableFen.Game.Services;

/// <summary>The battle that analytics events are about: the one started last.</summary>
public sealed class MissionContext
{
    public string missionType = "unknow";
    public int missionID,
        missionBaseID;

    /// <summary>Written by the start of a World Ops mission.</summary>
    public int worldOpsId,
        worldOpsDifficult,
        curTierRanking;
    public long curRank;

    /// <summary>Written by the PvP result and by the builder of its bots.</summary>
    public int pvpBattleScoreRank,
        pvpTotalMedals,
        pvpBattleExp,
        pvpBattleRank = -1;
    public float pvpEnemyGearPointAvg,
        pvpEnemyWeaponStrengthAvg;

    public int timesOfUsingGrenade,
        timesOfUsingAidKit,
        timesOfRevive;
}
