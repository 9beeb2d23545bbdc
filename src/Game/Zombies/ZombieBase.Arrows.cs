using SableFen.Game.Battle.Player;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Zombies;

/// <summary>Arrows stay where they hit until the limb or the body goes.</summary>
public abstract partial class ZombieBase
{
    public void RemoveAllArrow() => Arrow.RemoveAllArrowInEnv(Object);

    /// <summary>Of a whole limb, whichever of its two segments is named.</summary>
    public void RemoveAllArrowOnPart(ZombiePart part)
    {
        foreach (ZombiePartDetectOnHit receiver in Object.GetAllBelow<ZombiePartDetectOnHit>(hidden: true))
        {
            if (receiver.part == part || (PoolOf(part) >= Pool.LArm && PoolOf(receiver.part) == PoolOf(part)))
            {
                receiver.RemoveAllArrow();
            }
        }
    }
}
