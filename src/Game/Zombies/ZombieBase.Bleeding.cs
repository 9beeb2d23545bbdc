using System.Numerics;
using SableFen.Art.Characters;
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
        if (!isDeadImmediate && !isDeadByIceExplosion && !isDespawned && Object.Get<Armature>() is { } armature)
        {
            Vector3 trunk = armature.Skeleton.Find(Bip.Spine) < 0 ? Object.Position : armature[Bip.Spine].Position;
            BloodPool.SpreadUnder(this, trunk);
        }
    }
}
