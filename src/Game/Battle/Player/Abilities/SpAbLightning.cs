/*
 * Cuts the list of reached zombies to the length of the chain, hands each that remains to its own
 * effect control, and draws an arc from each body to the one after it.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Battle.Player;

/// <summary>Leaps from the nearest zombie to the next nearest, and slows all that it strikes.</summary>
public sealed class SpAbLightning() : SpAb(Skill_Type.Lightning, game => game.GetTotalLightningSkill())
{
    protected override void Strike(Vector3 pointHit)
    {
        int chained = Math.Min(zombiesAffected.Count, fireSpABConfig.numChain);
        // Cuts from the end, so the order of the list decides who is spared: with 5 reached and a
        // numChain of 3, entries 3 and 4 go.
        zombiesAffected.RemoveRange(chained, zombiesAffected.Count - chained);
        SceneObject? previous = null;
        foreach ((_, ZombieBase zombie) in zombiesAffected)
        {
            zombie.zombieSbApEffControl?.InitializeSpAb(fireSpABConfig, pointHit, Skill_Type.Lightning, true, 0);
            SceneObject end = zombie.bodyPart?.Object ?? zombie.Object;
            // The first body has none before it, so three zombies give two arcs.
            if (previous != null)
            {
                new SceneObject("Arc").Add<EffectSkillOnLine>().PlayEffect(previous, end, fireSpABConfig.timeAlive);
            }

            previous = end;
        }
    }
}
