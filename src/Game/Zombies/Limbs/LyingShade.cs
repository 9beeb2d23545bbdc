using SableFen.Engine;
using SableFen.Game.Battle.Scenery;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>
/// Keeps the blob shadows of a thrown body on the ground below it. The body's own place stays where it died, which may be a kerb higher
/// or lower than where it comes down.
/// </summary>
internal sealed class LyingShade : Component
{
    public ZombieRagdoll Ragdoll { get; set; } = null!;

    protected override void LateStep()
    {
        if (!Ragdoll.IsResting)
        {
            Ragdoll.Aloft = Object.Position.Y - GroundLevel.Below(Ragdoll.Trunk).Y;
        }
    }
}
