/*
 * Follows each campaign battle from its mission's waves to the zombie kind, the behaviour steps
 * and the positions they aim at, and reports the first thing that does not fit. The battle's
 * position gives the scene, because a target is only good or bad on the floor of the place where
 * the wave is fought. Waves with an empty or "0" action have no script and are passed over.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Config;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Config;

/// <summary>A wave's script is given to a kind that follows scripts, its rows exist, and its target positions lie on the place's navmesh.</summary>
public sealed class ScriptsCanBeFollowed : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        Rows(Tables.ConfigBattleCampaign, battle =>
            (Tables.configMissionRegion.GetConfigByMission(battle.missionID) ?? [])
                .Where(row => row.strAction is not ("0" or ""))
                .Select(row => FaultOf(row, Tables.configPosition.GetConfigByID(battle.idPosition)!.idScene))
                .FirstOrDefault(fault => fault != null)
        );

    private static string? FaultOf(ConfigMissionRecord row, int scene)
    {
        ZombieKind kind = ZombieKinds.Of((ZombieModel)Tables.configZombieRegion.GetZombieRecord(row.IDZombie)!.zombieType)!;
        // Overhead kinds are let through whatever their entrance; others must enter by
        // ScriptedArea.
        if (kind.Entrance != Entrance.ScriptedArea && !kind.IsOverhead)
        {
            return $"the {kind.Name} of wave {row.Wave} follows no script";
        }

        foreach (int id in Ids(row.strAction))
        {
            if (Tables.configZombieBehavior.GetRecordById(id) is not { } step)
            {
                return $"there is no behaviour {id}";
            }

            if (Ids(step.ChangeBehaviorTrigger).Any(trigger => Tables.configBehaviorTrigger.GetRecordById(trigger) == null))
            {
                return $"behaviour {id} names a condition that does not exist";
            }

            // Player, NPC and an empty piece are not looked up as positions, so they are taken out
            // first.
            foreach (string name in step.Target.Split('|').Except(["", "Player", "NPC"]))
            {
                if (Tables.configZombieTargetPos.GetRecordByName(name) is not { } spot || !IsWalkable(spot, scene))
                {
                    return $"the target position {name} does not exist, or nobody can stand there";
                }
            }
        }

        return null;
    }

    private static bool IsWalkable(ConfigZombieTargetPosRecord spot, int scene)
    {
        // Use must come before Nearest, which is handed no floor of its own and searches the one
        // set here.
        Navigation.Use(((BattlePlace)Scenes.PlanOf(scene)).Place.Floor);
        return Navigation.Nearest(new Vector3(spot.PosX, spot.PosY, spot.PosZ), 0.3f, out _);
    }

    /// <summary>
    /// Reads lists such as "12;15"; empty pieces are dropped, but a piece that is no number throws
    /// instead of becoming a fault.
    /// </summary>
    private static IEnumerable<int> Ids(string text) => text.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse);
}
