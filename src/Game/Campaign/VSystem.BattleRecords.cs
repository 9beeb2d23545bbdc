using SableFen.Game.Battle.Preview;
using SableFen.Game.Campaign;
using SableFen.Game.Config;
using SableFen.Game.Developer;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Core;

/// <summary>Which row of which table describes the battle of each mission type.</summary>
public sealed partial class VSystem
{
    /// <summary>Battles chosen by the launchers of their kinds.</summary>
    public int curRegionBattleId,
        curBattleCrossbowTrial1,
        curBattleCrossbowTrial2,
        curBattleCrossbowTrial4;

    private readonly BattleCache dicBattleConfig = new(id => instance.GetMainMissionBattleConfigById(id));

    /// <summary>A battle of the crossbow's mini events.</summary>
    public bool IsCrossbowTrial =>
        missiontype
            is MissionType.CrossbowEventTrialTarget
                or MissionType.CrossbowEventTrialZombie
                or MissionType.CrossbowEventTrialBullseye;

    /// <summary>Battles of this type are rows of the main table; every other type has a table of its own.</summary>
    private bool UsesMainTable => missiontype is MissionType.Normal or MissionType.Endless or MissionType.AR or MissionType.None;

    /// <param name="p">Counts only for missions of the world map; the other types remember their own battle.</param>
    /// <param name="missionType">The current one, unless given.</param>
    public BattleConfig? GetConfigByID(int p, MissionType? missionType = null)
    {
        ConfigManager tables = ConfigManager.instance;
        return (missionType ?? missiontype) switch
        {
            MissionType.Endless or MissionType.AR => GetMainMissionBattleConfigById(1),
            MissionType.Trial => tables.configGunTrainBattle.GetConfigByID(guntrainManager.GetCurTrialGunId()),
            MissionType.Sniper => tables.configBattleSniper.GetConfigByID(userData.CurMissionSniper),
            MissionType.Challenge => GetCurChallenge() is { } challenge
                ? tables.configBattleChallengeMode.GetConfigByID(challenge.battleid)
                : null,
            MissionType.Frankenstein => lazyEventController.configBattleFrankenstein?.GetConfigByID(
                userData.frankensteinBattelId
            ),
            MissionType.CrossbowEventTrialTarget => tables.configBattleCrossbowTrialTarget.GetConfigByID(curBattleCrossbowTrial1),
            MissionType.CrossbowEventTrialZombie => tables.configBattleCrossbowTrialZombie.GetConfigByID(curBattleCrossbowTrial2),
            MissionType.CrossbowEventTrialBullseye => tables.configBattleCrossbowTrialBullseye.GetConfigByID(
                curBattleCrossbowTrial4
            ),
            MissionType.RegionMission => tables.configBattleRegion(regionMissionType).GetConfigByID(curRegionBattleId),
            _ => dicBattleConfig.Get(p),
        };
    }

    public BattleConfig? GetMainMissionBattleConfigById(int battleid) =>
        ConfigManager.instance.configBattle.GetConfigByID(battleid);

    /// <summary>The record of the battle about to be played, or just played.</summary>
    public BattleConfig? GetCurBattle() => GetConfigByID(UsesMainTable ? GetCurMissionSelect().battleInfoID : 0);

    /// <summary>Somebody in it wears what turns a shot to the head.</summary>
    public static bool HasHelmets(BattleConfig? battle) => UiZombie3DController.NamedBy(battle).Any(zombie => zombie.idHat != 0);

    /// <summary>The wave rows of a map mission, a trial or a sniper mission.</summary>
    public List<ConfigMissionRecord> GetWaves(BattleConfig battle, MissionType type)
    {
        ConfigManager tables = ConfigManager.instance;
        ConfigMission waves =
            type == MissionType.Sniper ? tables.configMissionSniper
            : battle.SpawnV2 == 1 ? tables.configMissionV2
            : tables.configMission;
        return waves.GetConfigByMission(battle.missionID) ?? [];
    }

    /// <summary>The mission about to be played, or just played. Its battle id is 0 when its table has no such row.</summary>
    public MisssionInfo GetCurMissionSelect()
    {
        if (UsesMainTable)
        {
            if (FastPlay.missionID is not 0 and int typed && GetMainMissionBattleConfigById(typed) != null)
            {
                return new MisssionInfo(typed);
            }

            return userData.dicMission.TryGetValue(curMissionSelect, out MisssionInfo chosen) ? chosen : new MisssionInfo(1);
        }

        return GetCurBattle() is { } battle
            ? new MisssionInfo { battleInfoID = battle.battleInfoID, idPosition = battle.idPosition }
            : default;
    }

    /// <summary>The stand point that the battle begins at.</summary>
    public ushort GetPlayerPosIndex() =>
        missiontype is MissionType.Endless or MissionType.AR ? (ushort)1 : GetCurBattle()?.PlayerPos ?? 1;

    /// <summary>The current mission type as analytics name it.</summary>
    public string GetMissionType() =>
        missiontype switch
        {
            MissionType.Endless
            or MissionType.Challenge
            or MissionType.Trial
            or MissionType.Sniper
            or MissionType.Frankenstein
            or MissionType.AR => missiontype.ToString(),
            MissionType.CrossbowEventTrialZombie => "EventGunTrial",
            _ => "Main",
        };

    /// <summary>The furthest region in which something was won, with its next main and special missions.</summary>
    public void GetHighestRegionInfos(out int maxRegion, out int maxMainMission, out int maxSpecOpsMission) =>
        (maxRegion, maxMainMission, maxSpecOpsMission) = userData
            .regionStoreDatas.Where(saved => !saved.isJustStarted)
            .OrderBy(saved => saved.region)
            .LastOrDefault()
            is { } furthest
            ? (furthest.region, furthest.curmainmisson, furthest.curspecialmission)
            : (1, 1, 1);

    public bool IsBossMissionCur() => IsBossMission(GetCurMissionSelect());

    public bool IsGunTrainMissionCur() => GunTrainManager.IsGunTrainMission(GetCurMissionSelect());

    /// <summary>Off to a battle of the regions.</summary>
    public void EnterRegionBattle(int battle)
    {
        missiontype = MissionType.RegionMission;
        curRegionBattleId = battle;
        Ui.GuiManager.instance.bigMap.startBattleNotification.ShowMe();
    }
}
