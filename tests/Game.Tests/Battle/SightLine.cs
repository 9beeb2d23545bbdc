using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

internal static class SightLine
{
    /// <summary>Any part of the body will do: within the limits of the player's view, and with no wall before it.</summary>
    public static bool CanAimAt(this PlayerController player, ZombieBase zombie) =>
        zombie
            .fastColliders.SelectMany(piece => piece.colliderNodes)
            .Any(node =>
                player.CanLookAt(node.GetWorldCenter()) && LineOfSight.IsOpen(player.Object.Position, node.GetWorldCenter())
            );

    /// <summary>He can turn to its middle.</summary>
    public static bool CanFace(this PlayerController player, ZombieBase zombie) => player.CanFace(zombie.Object.Position);
}
