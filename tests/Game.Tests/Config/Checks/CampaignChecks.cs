using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

public sealed class RegionMissionsHaveTheirBattle : ContentCheck
{
    public override IEnumerable<string> Faults() => Rows(Tables.configRegionMission, mission => Tables.configRegion.GetConfigById(
                mission.RegionId
            )
                is null
                ? $"there is no region {mission.RegionId}"
            : !Tables.ConfigBattleCampaign.records.Exists(battle => battle.battleInfoID == mission.BattleId)
                ? $"there is no battle {mission.BattleId}"
            : Text(mission.DesId));
}

public sealed class BattlesHaveWavesAndAGoal : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        Of(Tables.ConfigBattleCampaign, Tables.configMissionRegion)
            .Concat(Of(Tables.configBattle, Tables.configMissionV2))
            .Concat(Of(Tables.configBattleChallengeMode, Tables.configMission));

    private static IEnumerable<string> Of(ConfigBattle battles, ConfigMission waves) =>
        Rows(battles, battle => waves.GetConfigByMission(battle.missionID) is null ? $"mission {battle.missionID} has no waves"
            : Tables.configChallengeMission.GetConfigByID(battle.ChallengeId) is null ? $"there is no goal {battle.ChallengeId}"
            : null);
}

public sealed class WavesBringKnownZombies : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        new[] { Tables.configMission, Tables.configMissionV2, Tables.configEndlessMission, Tables.configARMission }
            .SelectMany(waves => Of(waves, Tables.configZombie))
            .Concat(Of(Tables.configMissionRegion, Tables.configZombieRegion));

    private static IEnumerable<string> Of(ConfigMission waves, ConfigZombie zombies) =>
        Rows(waves, wave => zombies.GetZombieRecord(wave.IDZombie) is null ? $"there is no zombie {wave.IDZombie}"
            : wave.maxZombies == 0 ? "the wave allows no zombies at all"
            : null);
}

public sealed class BattlesStandOnAStandPoint : ContentCheck
{
    public override IEnumerable<string> Faults() => Of(Tables.ConfigBattleCampaign).Concat(Of(Tables.configBattle));

    private static IEnumerable<string> Of(ConfigBattle battles) => Rows(battles, battle => Tables.configPosition.GetConfigByID(
                battle.idPosition
            )
                is not { } position
                ? $"there is no position {battle.idPosition}"
            : Tables.configPlayerPos.GetConfigBySceneId(position.idScene, battle.PlayerPos) is null
                ? $"scene {position.idScene} has no stand point {battle.PlayerPos}"
            : Text(position.nameIDAtPos));
}

public sealed class ZombiesWearKnownThings : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        Rows(Tables.configZombieRegion, zombie =>
            Worn(zombie.hatId) ?? Worn(zombie.shieldId) ?? (zombie.localScale.Y > 0 ? null : "it has no size")
        );

    private static string? Worn(ushort id) =>
        id == 0 || Tables.configEquipment.GetEquipmentItem(id) is not null ? null : $"there is no hat or shield {id}";
}
