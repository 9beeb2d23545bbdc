using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Hits;

/// <summary>What becomes of the part once all hits of the shot are known. A limb is lost once in a life, whatever hit it.</summary>
public sealed partial class ZombiePartDetectOnHit
{
    private const ZombiePart Trunk = ZombiePart.BodyUpper | ZombiePart.BodyBelow;

    /// <summary>The last bullet of a sniper's battle is still on its way, and the view with it.</summary>
    private static bool IsBulletRidden => Gameplay.instance.playingLastShotSniperStep == SniperBullet.Flying;

    /// <summary>The health of the limb is used up. Trunk, hats and shields are no limbs.</summary>
    public static bool IsPartDead(ZombiePart part, ZombieBase mZombie) =>
        LostLimbs.From(part).Mask != 0 && mZombie.isExplore(part);

    /// <summary>Shows the model without the lost limbs, when there is one.</summary>
    public static void CalReloadModel(ZombiePart misspart, SceneObject zombieRoot)
    {
        if (
            zombieRoot.Get<ZombieBase>() is { } zombie
            && ZombiePartModelData.CanLoseLimbs((ZombieModel)zombie.zombieConfig.zombieType)
            && ZombieMeshPartConfig.StatusOf(misspart) is { } status
        )
        {
            ZombieModelData.instance.ActivateModel((ZombieModel)zombie.zombieConfig.zombieType, status, zombie);
        }
    }

    private IEnumerator<Wait> DoSomethingWithMyPart(Vector3 dir)
    {
        yield return Wait.EndOfFrame;
        while (IsBulletRidden)
        {
            yield return Wait.Frame;
        }

        if (game.gameCurState != GameState.GAME_STATE_ACTION_PHRASE || Zombie is not { } zombie)
        {
            yield break;
        }

        var effect = (GunEffect)(Gun?.gunConfig?.gunEffect ?? 0);
        if (IsPartDead(part, zombie) && NeedDetectWithMissPart(zombie.misspart))
        {
            LoseLimb(zombie, dir, effect);
        }
        else if ((part & Trunk) != 0 && zombie.curBodyHP == 0 && !zombie.isDeadImmediate)
        {
            Burst(zombie, dir);
        }

        ZombieEffect.instance.UpdateAtEndOfFrame();

        if (Gameplay.instance.playingLastShotSniperStep == SniperBullet.Arrived && Gun is { } gun)
        {
            BleedFromRide(zombie, gun);
        }
    }

    private void BleedFromRide(ZombieBase zombie, GunController gun)
    {
        gun.lastHitZombiePart = Object;
        gun.PlayEffectBloodPool(Object.Position, delay: 2.5f);
        if (part == ZombiePart.Head && IsPartDead(part, zombie))
        {
            gun.PlayEffectHeadShotSniper(Object.Position);
        }
        else
        {
            gun.SpawnBloodSniper(Object.Position);
        }
    }

    private void LoseLimb(ZombieBase zombie, Vector3 dir, GunEffect effect)
    {
        zombie.misspart |= part;
        zombie.RemoveAllArrowOnPart(part);
        zombie.CallOnMissPartChange();
        if (!zombie.isDeadImmediate) // Else it flies already.
        {
            TearOff(zombie, dir, effect);
        }

        if (part != ZombiePart.Head)
        {
            zombie.Tell(CombatEventType.LimbLost, part);
        }
    }

    private void TearOff(ZombieBase zombie, Vector3 dir, GunEffect effect)
    {
        CalReloadModel(zombie.misspart, zombie.Object);
        if (effect is GunEffect.DropPart or GunEffect.CritDropPart)
        {
            zombie.DropPart(part, dir);
        }
        else if (effect is GunEffect.ExplosePart or GunEffect.CritExplosePart)
        {
            ZombieEffect.instance.PlayEffectZombiePartDead(Object.Position);
        }

        SoundManager.instance.ZombieExplosivePart(part, Object.Position);
        if (part == ZombiePart.Head)
        {
            ZombieEffect.instance.PlayEffectHeadBurst(Object.Position);
        }
    }

    /// <summary>
    /// Nothing of the trunk is left: everything that hung on it flies, whatever the gun. Else there would be nobody from one picture to the
    /// next. So a kind without loose limbs that doesn't burst by nature falls whole, as it does when its head is hit.
    /// </summary>
    private void Burst(ZombieBase zombie, Vector3 dir)
    {
        if (zombie.Kind is { LooseLimbs: null, Bursts: false })
        {
            return;
        }

        zombie.DropPart(part, dir);
        zombie.DeadImmediate(Object.Position, part);
    }
}
