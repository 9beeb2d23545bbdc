using SableFen.Engine;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>Whoever falls and is left lying bleeds.</summary>
public abstract partial class ZombieBase
{
    /// <summary>By then most bodies have come to rest.</summary>
    private const float BleedsAfter = 1.3f;

    private IEnumerator<Wait> Bleed()
    {
        yield return After(BleedsAfter);
        if (!isDeadImmediate && !isDeadByIceExplosion && !isDespawned && Object.Get<Armature>() != null)
        {
            BloodPool.SpreadUnder(this, Trunk);
        }
    }
}
