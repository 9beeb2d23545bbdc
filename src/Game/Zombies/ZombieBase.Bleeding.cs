using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>Whoever falls and is left lying bleeds.</summary>
public abstract partial class ZombieBase
{
    /// <summary>By then most bodies have come to rest.</summary>
    private const float BleedsAfter = 1.3f;

    /// <summary>Who is still thrown, rolls or slides bleeds where he ends, but for one who never comes to rest.</summary>
    private const float LongestSlide = 4f,
        SecondsBetweenLooks = 0.2f,
        MetresOfRest = 0.05f;

    /// <summary>As that, in slow motion: blood that begins to spread under a slow slide is still under him when the picture is covered.</summary>
    private const float MetresOfRestSlowed = 0.20f;

    /// <summary>In slow motion, so that the pool is there before the picture is covered.</summary>
    private const float SecondsToSpreadSlowed = 0.25f;

    /// <summary>Slow motion ends with the battle: until then, one who was seen to come down would lie on dry ground.</summary>
    private IEnumerator<Wait> Bleed()
    {
        float left = BleedsAfter;
        yield return Wait.Until(() => (left -= Clock.Delta * TimeScale) <= 0f || (Clock.Speed < 1f && !IsTrunkUp()));
        Vector3 before = new(float.MaxValue);
        for (
            float slid = 0f;
            slid < LongestSlide
                && myRagdoll is { IsResting: false }
                && Vector3.Distance(before, Trunk) > (Clock.Speed < 1f ? MetresOfRestSlowed : MetresOfRest);
            slid += SecondsBetweenLooks
        )
        {
            before = Trunk;
            yield return After(SecondsBetweenLooks * Clock.Speed);
        }

        if (!isDeadImmediate && !isDeadByIceExplosion && !isDespawned && !isSinking)
        {
            BloodPool.SpreadUnder(Object, secondsToSpread: Clock.Speed < 1f ? SecondsToSpreadSlowed : BloodPool.SecondsToSpread);
        }
    }
}
