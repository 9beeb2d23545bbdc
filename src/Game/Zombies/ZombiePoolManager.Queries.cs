/*
 * Answers the battle's questions about the zombies that are out, and passes shots, howls and
 * sudden death on to them. All but the collider search walk zombiesSpawned, which also holds the
 * waiting, the dying and the fallen, so counting and telling depend on the state of each.
 * Lightning goes by marks instead: GetListColliderLighting marks each zombie it has struck, and
 * Nearest skips the marked ones.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Zombies;

/// <summary>What the battle asks about all of them, and tells all of them.</summary>
public sealed partial class ZombiePoolManager
{
    private const float AngrySpeed = 1.5f;
    private const int CertainDeath = 10_000_000;

    private readonly List<ZombiePartDetectOnHit> hitLighting = [];
    private readonly List<FastCollider> activeColliders = [];

    public int NumOfActiveZombie()
    {
        int living = 0;
        foreach (ZombieBase zombie in zombiesSpawned)
        {
            living += IsLiving(zombie) ? 1 : 0;
        }

        return living;
    }

    /// <summary>The dead whose bodies do not lie yet.</summary>
    public int NumOfFallingZombie()
    {
        int falling = 0;
        foreach (ZombieBase zombie in zombiesSpawned)
        {
            falling += zombie.IsFalling ? 1 : 0;
        }

        return falling;
    }

    public bool IsZombieNearThisPos(Vector3 pos, float distance)
    {
        foreach (ZombieBase zombie in zombiesSpawned)
        {
            // Strictly nearer: one exactly at the distance does not count, and a distance of 0
            // finds nobody.
            if (IsLiving(zombie) && Vector3.Distance(zombie.Object.Position, pos) < distance)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The player has fired.</summary>
    public void ZombieHearShot()
    {
        // Goes by index and reads Count anew each turn, so a change to the list while a zombie
        // reacts does not throw, as it would in a foreach.
        for (int i = 0; i < zombiesSpawned.Count; i++)
        {
            if (IsLiving(zombiesSpawned[i]))
            {
                zombiesSpawned[i].HearShot();
            }
        }
    }

    /// <summary>The singer howls.</summary>
    public void AllZombiesAngry()
    {
        foreach (ZombieBase zombie in zombiesSpawned)
        {
            if (IsLiving(zombie))
            {
                zombie.Angry(AngrySpeed);
            }
        }
    }

    /// <summary>Ends a wave at once. Bats on the wing are out of reach.</summary>
    public void KillAllActiveZombies()
    {
        // Walks a copy, so that a death may take its zombie out of the list during the loop.
        foreach (ZombieBase zombie in zombiesSpawned.ToArray())
        {
            // Fliers die while they wait and are spared once living; for the others it is the
            // reverse.
            bool reached = zombie.Kind.Flies ? zombie.livingState == ZombieLivingState.ZOMBIE_INITIALIZED : IsLiving(zombie);
            if (reached)
            {
                Vector3 place = zombie.Object.Position;
                zombie.BeHitSkill(ZombiePart.None, AnimSkill.Fire, CertainDeath, place, place, Skill_Type.None);
            }
        }
    }

    /// <summary>All hit geometry that is out: of zombies, thrown things and walls. The list is used again.</summary>
    public List<FastCollider> GetActiveFastColliders()
    {
        activeColliders.Clear();
        Object.CollectBelow(activeColliders);
        return activeColliders;
    }

    /// <summary>The parts that a lightning jumps to, each the nearest one from the last. The list is used again.</summary>
    public List<ZombiePartDetectOnHit> GetListColliderLighting(ZombiePartDetectOnHit firstHit, int numberHit, float distance)
    {
        hitLighting.Clear();
        foreach (ZombieBase zombie in zombiesSpawned)
        {
            // Marks left from the last lightning would hide these zombies from Nearest.
            zombie.lighting = false;
        }

        if (firstHit.part is ZombiePart.Stone or ZombiePart.Enviroment)
        {
            hitLighting.Add(firstHit);
        }
        else if (firstHit.zombieRoot?.Get<ZombieBase>() is { } first)
        {
            first.lighting = true;
            hitLighting.Add(firstHit);
        }

        Vector3 from = firstHit.Object.Position;
        // Counting starts at 1 for the first hit, so a numberHit of 3 allows two jumps. The
        // distance holds for each jump, not for the whole chain: with 4, zombies standing at 3, 6
        // and 9 are reached one after another if there are jumps enough. The chain ends early when
        // Nearest finds nobody.
        for (int i = 1; i < numberHit && Nearest(from, distance) is { bodyPart: { } body } next; i++)
        {
            next.lighting = true;
            hitLighting.Add(body);
            from = next.Object.Position;
        }

        return hitLighting;
    }

    private static bool IsLiving(ZombieBase zombie) => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING;

    private ZombieBase? Nearest(Vector3 from, float distance)
    {
        ZombieBase? nearest = null;
        foreach (ZombieBase zombie in zombiesSpawned)
        {
            float away = Vector3.Distance(zombie.Object.Position, from);
            // The reach shrinks to the best so far. With 10 and zombies at 7, 9 and 4, the 7 is
            // taken, the 9 fails and the 4 wins; of two equally near, the earlier in the list
            // stays.
            if (!zombie.lighting && away < distance)
            {
                nearest = zombie;
                distance = away;
            }
        }

        return nearest;
    }
}
