/*
 * Brings the chosen drone into battle: CallDrone loads its prefab, creates it, gives it its stats
 * and leaves the placing to ResetDronePos, which does nothing while there is no drone.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;

namespace SableFen.Game.Battle.Player;

public sealed partial class PlayerController
{
    /// <summary>Metres.</summary>
    private const float DroneAbove = 2.2f,
        DroneAhead = 2f;

    public Drone? drone { get; private set; }

    /// <summary>Above the player, or ahead of him under a low ceiling.</summary>
    public void ResetDronePos()
    {
        if (drone.Exists())
        {
            drone.PlaceAt(Object.Position + Vector3.UnitY * DroneAbove);
            // The line of sight starts at the drone, so it has to be placed before the test.
            if (!drone.SeePlayer())
            {
                drone.PlaceAt(Object.Position + Object.Forward * DroneAhead);
            }
        }
    }

    private void CallDrone()
    {
        if (game.isInPvpBattle() || ModManager.Instance.GetDroneUsingInBattle() is not var (id, level))
        {
            return;
        }

        DroneLoader.Load(
            id,
            row => row.battlePrefabPath,
            path =>
            {
                // Checked only once the path has arrived, as the player may be gone or have a
                // drone by then. Without stats for this id and level none is made.
                if (
                    this.Exists()
                    && !drone.Exists()
                    && ConfigManager.instance.configModDrone.GetModConfigByIdLevel(id, level) is { } stats
                )
                {
                    drone = Templates.Create(path)?.Get<Drone>();
                    drone?.setConfig(stats);
                    ResetDronePos();
                }
            }
        );
    }
}
