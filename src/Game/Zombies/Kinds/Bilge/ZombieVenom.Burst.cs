/*
 * Replaces the fall of a dead bilge with a burst that hurts zombies, player and victim within
 * explosionrange, after which he is despawned. WhenDead decides by the manner of death how much of
 * this happens, DeadEffect deals the damage and Show places the effects.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Nothing is left of him to fall down: what he held takes those around him along.</summary>
public sealed partial class ZombieVenom
{
    protected override void WhenDead()
    {
        LeaveBarrier();
        StopNavigation();
        // Death by ice explosion skips blast and sound alike; an immediate death skips the blast
        // but keeps the sound of the parts. Each way ends in Despawn.
        if (!isDeadByIceExplosion)
        {
            if (!isDeadImmediate)
            {
                DeadEffect();
                Show(DyingBlast);
                Show(BilgeEffects.Flood);
                SoundManager.instance.PlayFrom(this, "Sound/World/BilgeBurst");
            }

            SoundManager.instance.ZombieExplosivePart(partDead, Object.Position);
        }

        Despawn(false);
    }

    private void Show(string effect)
    {
        // When the pool returns null the effect is left out and the burst goes on.
        if (EffectPoolManager.instance.SpawnEff(effect) is { } shown)
        {
            shown.Position = Object.Position;
        }
    }

    /// <summary>His end is everybody's who stands near, except for bosses and those who withstand half of it.</summary>
    private void DeadEffect()
    {
        // Goes by totalHP, not by what is left: with 300, one who withstands bursts loses 150,
        // others the full 300.
        HurtAround(explosionrange, Skill_Type.FireEnvir, static other => other.IsBoss() || other.isDead() ? 0
            : other.Kind.WithstandsBursts ? other.totalHP / 2
            : other.totalHP);
        if (Vector3.Distance(TargetPositionZombie.instance.position, Object.Position) < explosionrange)
        {
            VSystem.instance.player.OrNone()?.BeHit(damage, (int)ZombieModel.Venom, this, null);
        }

        if (
            Gameplay.instance.victims.OrNone() is { } victim
            && Vector3.Distance(victim.Object.Position, Object.Position) < explosionrange
        )
        {
            victim.DecreaseHP(damage, this);
        }
    }
}
