/*
 * Ends the life of a zombie that bursts. WhenDead first frees it from its barrier and its
 * navigation, then takes one of three ways: death by ice shows nothing, an immediate death shows
 * an effect and harms nobody, and the rest go through DeadEffect, which hurts those within
 * explosionrange. Each way ends in Despawn, so no corpse stays.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Nothing is left of him to fall down: what he held takes those around him along.</summary>
public sealed partial class ZombieVenom
{
    private const string Blast = "Effects/Ef_ZombieBoomExplosion_orange";

    /// <summary>So many are thrown; the others only fall.</summary>
    private const int MostThrown = 3;

    protected override void WhenDead()
    {
        LeaveBarrier();
        StopNavigation();
        if (!isDeadByIceExplosion)
        {
            if (isDeadImmediate)
            {
                ZombieEffect.instance.PlayEffectExplosionZombie(posEffexplore);
            }
            else
            {
                DeadEffect();
                Show(Blast);
                Show(BilgeLooks.Flood);
                SoundManager.instance.PlayAudio2D("Sound/World/BilgeBurst");
            }

            SoundManager.instance.ZombieExplosivePart(partDead);
        }

        Despawn(false);
    }

    /// <summary>
    /// The pool may hand out nothing; then the effect is skipped and the death goes on.
    /// </summary>
    private void Show(string effect)
    {
        if (EffectPoolManager.instance.SpawnEff(effect) is { } shown)
        {
            shown.Position = Object.Position;
        }
    }

    /// <summary>His end is everybody's who stands near; constables bear half of it, and bosses all.</summary>
    private void DeadEffect()
    {
        // Counts hits in pool order, not by distance: 0, 1 and 2 become ragdolls, the fourth and
        // later ones do not.
        int hit = 0;
        // Walks a copy, so that a hit which changes the pool cannot break the loop.
        foreach (ZombieBase other in VSystem.instance.zombilePool.zombiesSpawned.ToArray())
        {
            Vector3 way = other.Feet - Object.Position;
            if (other == this || !other.IsInitialized() || other.isDead() || other.isDeadAlready || other.IsBoss() || way.Length() >= explosionrange)
            {
                continue;
            }

            // Halves are whole numbers: of 101 a policeman loses 50.
            int taken = other.ZOMBIE_TYPE == ZombieModel.Policeman ? other.totalHP / 2 : other.totalHP;
            other.BeHitSkill(ZombiePart.None, AnimSkill.Fire, taken, Object.Position, way, Skill_Type.FireEnvir, isRagdoll: hit++ < MostThrown);
        }

        if (Vector3.Distance(TargetPositionZombie.instance.position, Object.Position) < explosionrange)
        {
            VSystem.instance.player.OrNone()?.BeHit(damage, (int)ZombieModel.Venom, this, null);
        }

        // Distance plays no part here, unlike for the player above.
        Gameplay.instance.victims.OrNone()?.DecreaseHP(damage, this);
    }
}
