/*
 * Compares in each Step whether the protector protects with whether Pieces is active, and acts
 * only when they differ. Pieces.Active thus serves as the memory that keeps sound and burst to one
 * per change.
 */
using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Shows a boss's armour for as long as it protects him, and bursts it when it breaks.</summary>
public sealed class ArmourPieces : Component
{
    public ZombieBase zombie = null!;
    public SceneObject Pieces = null!;
    public string Effect = "",
        Sound = "";

    protected override void Step()
    {
        // Without a protector the comparison is false, so he counts as unarmoured.
        bool isWorn = zombie.protector?.IsProtected() == true;
        if (!zombie.IsRunning || Pieces.Active == isWorn)
        {
            return;
        }

        Pieces.Active = isWorn;
        SoundManager.instance.PlayAt(
            Object.Position,
            Sound,
            volume: isWorn ? 0.5f : 1f,
            addPitch: isWorn ? -0.3f : 0f,
            size: Hearing.Giant
        );
        if (!isWorn && zombie.bodyPart is { } chest && EffectPoolManager.instance.SpawnEff(Effect) is { } burst)
        {
            burst.Position = chest.Object.Position + Object.Forward * 0.6f;
        }
    }
}
