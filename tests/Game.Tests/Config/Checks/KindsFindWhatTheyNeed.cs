/*
 * Follows each battle to its ground and its waves, and each wave row to the kind it brings, then
 * asks whether the kind's need is met at the row's position. Campaign and regular battles run
 * through the same steps, each with its own mission and zombie tables.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Config;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Config;

/// <summary>No mission brings a kind to a place that lacks its ceiling, route or points.</summary>
public sealed class KindsFindWhatTheyNeed : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        Of(Tables.ConfigBattleCampaign, Tables.configMissionRegion, Tables.configZombieRegion)
            .Concat(Of(Tables.configBattle, Tables.configMission, Tables.configZombie));

    private static IEnumerable<string> Of(ConfigBattle battles, ConfigMission waves, ConfigZombie zombies) =>
        Rows(battles, battle =>
        {
            if (Tables.configPosition.GetConfigByID(battle.idPosition) is not { } position || !Scenes.Has(position.idScene))
            {
                // Without a built scene there is no ground to test against.
                return null;
            }

            BattlePlace.Ground place = ((BattlePlace)Scenes.PlanOf(position.idScene)).Place;
            foreach (ConfigMissionRecord row in waves.GetConfigByMission(battle.missionID) ?? [])
            {
                // An id without a record falls back to model 0. No kind, or a kind without needs,
                // raises no fault.
                ZombieKind? kind = ZombieKinds.Of((ZombieModel)(zombies.GetZombieRecord(row.IDZombie)?.zombieType ?? 0));
                if (kind?.Needs is { } need && !need.IsMet(place, row.Position))
                {
                    return $"mission {row.Mission} brings the {kind.Name} to position {row.Position} of {place.Plan.Name}, which has no {need.What}";
                }
            }

            return null;
        });
}
