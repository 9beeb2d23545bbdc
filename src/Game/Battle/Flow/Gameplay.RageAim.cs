/*
 * Keeps the player's view on one target while a rage lasts. StepRage first calls ForgetAim and
 * SearchTarget, then AutoFindTarget once in each slow-motion step. AutoFindTarget either searches
 * anew or follows the zombie it holds, and its answer decides whether the rage goes on. The parts
 * share target, stone and tweener1: SearchTarget picks and starts a turn, FollowTarget keeps the
 * view on the head once that turn is over, and AimPoint lets an existing stone go before the head
 * of the target.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Flow;

/// <summary>The raging view turns from head to head, first of all to a boss and what he throws.</summary>
public sealed partial class Gameplay
{
    private const int Crossbow = 18;

    /// <summary>Seconds of the turn towards a new target.</summary>
    public float timeChangeTarget = 0.2f;

    /// <summary>Whom the view holds, or what a boss has thrown.</summary>
    public ZombieSpawned? target;
    public SceneObject? stone;

    /// <summary>
    /// The turn under way. While it is alive FollowTarget leaves the rotation alone, or both would
    /// write it in the same step.
    /// </summary>
    private ValueTween? tweener1;

    /// <summary>
    /// Leaves stone and the running turn as they are; the next AutoFindTarget finds no target and
    /// searches.
    /// </summary>
    public void ResetTarget() => target = null;

    /// <summary>One step of the aim. False when nobody is left to aim at.</summary>
    public bool AutoFindTarget()
    {
        if (game.player is not { } player)
        {
            return false;
        }

        // A boss is searched for again in each step, although he is held already, because only
        // SearchTarget looks through what he has thrown.
        if (target?.zombieBase is not { } held || !held.Exists() || held.IsBoss())
        {
            SearchTarget(player);
        }
        else
        {
            FollowTarget(player, held);
        }

        if (game.autoPlay.isAutoPlayBattle)
        {
            game.autoPlay.AutoShotWhenRage(target, stone);
        }

        // On false StepRage sets the rage's time to its full length, so the rage runs out in its
        // next step. FollowTarget may just have dropped its target; the last test keeps the rage
        // going until the next search.
        return target != null || stone.Exists() || IsAnybodyInSight(player);
    }

    /// <summary>The nearest living zombie within range that no wall hides from the eye.</summary>
    public ZombieBase? findZombieNearPosition(Vector3 pos, float range, SceneObject eye)
    {
        ZombieBase? best = null;
        float nearest = float.PositiveInfinity;
        foreach (ZombieSpawned slot in AllSlots())
        {
            // The range is inclusive, and of two at the same distance the first in wave order
            // wins. The wall test stands last, so it runs just for a zombie that would become the
            // new best.
            if (
                slot.zombieBase is { } zombie
                && IsTargetable(zombie)
                && Vector3.Distance(zombie.Object.Position, pos) is var away
                && away < nearest
                && away <= range
                && !zombie.isBehindWall(eye.Position)
            )
            {
                best = zombie;
                nearest = away;
            }
        }

        return best;
    }

    /// <summary>
    /// Existence is tested first, because a slot may still refer to a body that is gone.
    /// </summary>
    private static bool IsTargetable(ZombieBase zombie) => zombie.Exists() && zombie.IsInitialized() && !zombie.isDead();

    private IEnumerable<ZombieSpawned> AllSlots()
    {
        foreach (GPWave wave in gamePlayWaves)
        {
            foreach (ZombieSpawned slot in wave.zombieList)
            {
                yield return slot;
            }
        }
    }

    private void ForgetAim()
    {
        tweener1 = null;
        target = null;
        stone = null;
    }

    private void SearchTarget(PlayerController player)
    {
        target = null;
        ZombieSpawned? boss = null;
        float nearest = float.PositiveInfinity;
        bool pierces = hud?.gunConfigCur?.armorPiercing == true;
        Vector3 eye = player.mainCamera.Object.Position;
        foreach (ZombieSpawned slot in AllSlots())
        {
            // A piercing gun skips the wall test, so zombies behind walls count for it too.
            // Without a hud or a gun config the gun counts as not piercing.
            if (
                slot.zombieBase is not { } zombie
                || !IsTargetable(zombie)
                || zombie.headCollider is not { } head
                || !slot.IsOut
                || (!pierces && zombie.isBehindWall(eye))
            )
            {
                continue;
            }

            // A boss who passes the tests is remembered apart from the nearest, and replaces him
            // after the loop. With a zombie at 3 metres and a boss at 20, the boss becomes the
            // target.
            boss = zombie.IsBoss() ? slot : boss;
            float away = Vector3.Distance(player.Object.Position, head.Object.Position);
            if (away < nearest)
            {
                target = slot;
                nearest = away;
            }
        }

        if (boss != null)
        {
            target = boss;
            SearchStone(player, boss.zombieBase!);
        }

        if (AimPoint() is { } point)
        {
            // The earlier turn is completed before a new one starts from the rotation that the
            // player then has.
            tweener1?.Complete();
            tweener1 = ValueTween.Rotate(
                player.Object,
                Angles.LookRotation(point - AimOrigin(player)),
                timeChangeTarget,
                Ease.Linear
            );
        }
    }

    /// <summary>What the boss has thrown comes first once it is nearer than he is.</summary>
    private void SearchStone(PlayerController player, ZombieBase boss)
    {
        stone = null;
        // The boss's own distance is the first limit. If he stands at 20, things at 25 and 12
        // leave the one at 12; if nothing is nearer than he is, stone stays null.
        float nearest = Vector3.Distance(player.Object.Position, boss.Object.Position);
        foreach (SceneObject thing in boss.ThrownObjects)
        {
            if (
                thing.Exists()
                && thing.ActiveInScene
                && Vector3.Distance(player.Object.Position, thing.Position) is var away
                && away < nearest
            )
            {
                stone = thing;
                nearest = away;
            }
        }
    }

    private void FollowTarget(PlayerController player, ZombieBase held)
    {
        // One who rises with a single head point cannot be finished before he stands.
        bool isRising = held is { curHeadHP: 1, stateManager.currentState: ZombieState.Appear };
        // Dropping the target doesn't pick another in this step; the null makes the next
        // AutoFindTarget search.
        if (!IsTargetable(held) || isRising || held.isBehindWall(player.mainCamera.Object.Position))
        {
            target = null;
        }
        else if (tweener1 is not { IsAlive: true } && AimPoint() is { } point)
        {
            player.Object.Rotation = Angles.LookRotation(point - AimOrigin(player));
        }
    }

    private Vector3? AimPoint()
    {
        // The first node of the collider is the point aimed at. Null, for want of a collider or of
        // nodes, makes the callers leave the rotation unchanged.
        FastCollider? collider = stone.Exists() ? stone.GetBelow<FastCollider>() : target?.zombieBase?.headCollider;
        return collider is { colliderNodes.Count: > 0 } ? collider.colliderNodes[0].GetWorldCenter() : null;
    }

    internal static Vector3 AimOrigin(PlayerController player) =>
        player.gun.gunID == Crossbow && player.gun.directionLineForCrossbow.Exists()
            ? player.gun.directionLineForCrossbow.Position
            : player.Object.Position;

    private bool IsAnybodyInSight(PlayerController player)
    {
        Vector3 eye = player.mainCamera.Object.Position;
        // Looks at the current wave alone, while SearchTarget goes through all waves.
        // currWaveBattle must be a valid index here, which StepRage checks beforehand. A living
        // boss counts even when a wall hides him.
        return gamePlayWaves[currWaveBattle]
                .zombieList.Exists(slot =>
                    slot is { IsOut: true, zombieBase: { } zombie } && IsTargetable(zombie) && !zombie.isBehindWall(eye)
                ) || (game.boss.Exists() && !game.boss.isDead());
    }
}
