using SableFen.Engine;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>Whoever falls and is left lying bleeds.</summary>
public abstract partial class ZombieBase
{
    /// <summary>By then most bodies have come to rest.</summary>
    private const float BleedsAfter = 1.3f;

    /// <summary>Who still slides off something bleeds where he ends, but for one who never comes to rest.</summary>
    private const float LongestSlide = 2f,
        SecondsBetweenLooks = 0.2f,
        MetresOfRest = 0.05f;

    private IEnumerator<Wait> Bleed()
    {
        yield return After(BleedsAfter);
        float before = float.MaxValue;
        for (float slid = 0f; slid < LongestSlide && myRagdoll is { IsResting: false } && before - Trunk.Y > MetresOfRest; )
        {
            before = Trunk.Y;
            yield return After(SecondsBetweenLooks);
            slid += SecondsBetweenLooks;
        }

        if (!isDeadImmediate && !isDeadByIceExplosion && !isDespawned && Object.Get<Armature>() != null)
        {
            BloodPool.SpreadUnder(Object, Trunk);
        }
    }
}
