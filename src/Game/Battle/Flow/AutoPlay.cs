using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// Plays the game without a person, through the same buttons but for the reload's: tests win whole battles with it. It turns no
/// faster than a hand and no further than the stand point allows, and shoots only where it looks and no wall stands before it.
/// </summary>
public sealed partial class AutoPlay
{
    /// <summary>Seconds of fire on one target, and of turning to it, before it looks round again.</summary>
    private const float HoldsFire = 1f,
        TurnsFor = 2f;

    /// <summary>Share of the clip below which it is changed while somebody is still on his way.</summary>
    private const float HalfEmpty = 0.5f;

    /// <summary>Share of its health below which it is in need.</summary>
    private const float Weak = 0.3f;

    public bool isAutoPlayBattle,
        isAutoProcessMission;

    /// <summary>Whom it aims at, and what a boss has thrown.</summary>
    public ZombieBase? curtargetzombie;
    public SceneObject? stone;

    /// <summary>The button is held for the present target, since this game time.</summary>
    public bool isShot;
    public double timestartshot;

    private static VSystem game => VSystem.instance;

    private static MainUIEvent? hud => MainUIEvent.Instance;

    /// <summary>Every frame of a battle, while nobody else leads the view.</summary>
    public void UpdateAutoInBattle()
    {
        if (game.player is not { } player || hud is not { } buttons)
        {
            return;
        }

        if (Gameplay.instance.isPlayerLowHP && buttons.ReadyForRage() && game.zombilePool.NumOfActiveZombie() > 0)
        {
            buttons.BtnPowOnClick();
        }

        if (player.curHP < player.maxHP * Weak && player.aidKitCount > 0)
        {
            buttons.BtnAidKitOnClick();
        }

        DropTargets();
        if (curtargetzombie == null && (curtargetzombie = FindTargetZombie(player)) != null)
        {
            Notice(player, curtargetzombie);
        }

        if (!stone.Exists())
        {
            stone = FindStone(player);
        }

        if (curtargetzombie != null || stone.Exists())
        {
            RotateTowardsTarget(player);
        }
        else if (player.gun.curBullet < player.gun.clipSize * (game.zombilePool.NumOfActiveZombie() > 0 ? HalfEmpty : 1f))
        {
            player.gun.DoReload(); // Not by the button, which would keep the press until it is out of date.
        }
    }

    /// <summary>Lets go of whoever has fallen, and of everybody after a second: a miss must not last for ever.</summary>
    private void DropTargets()
    {
        bool tired = isShot
            ? Clock.Time - timestartshot > HoldsFire
            : Clock.Time - noticedAt > TurnsFor + hand.Reaction + hand.Hesitates;
        if (
            curtargetzombie != null
            && (tired || !curtargetzombie.Exists() || curtargetzombie.livingState != ZombieLivingState.ZOMBIE_LIVING)
        )
        {
            curtargetzombie = null;
            ReleaseFire();
        }

        if (stone != null && (tired || !CanBeShotDown(stone)))
        {
            stone = null;
            ReleaseFire();
        }
    }

    private void ReleaseFire()
    {
        hud?.SimulateFireButtonFressed(false);
        isShot = false;
    }

    private ZombieBase? FindTargetZombie(PlayerController player)
    {
        ZombieBase? best = null;
        float lowest = float.PositiveInfinity;
        Vector3 stand = player.Object.Position;
        foreach (ZombieBase zombie in game.zombilePool.zombiesSpawned)
        {
            if (zombie.livingState != ZombieLivingState.ZOMBIE_LIVING || AimPoint(zombie, null) is not { } head)
            {
                continue;
            }

            bool overhead = zombie.Kind.IsOverhead;
            Vector3 place = overhead ? zombie.Object.Position with { Y = stand.Y } : zombie.Object.Position;
            float distance = MathF.Max(0f, Vector3.Distance(stand, place) - zombie.ThrowRange);
            float score =
                distance / MathF.Max(1f, zombie.originalSpeed / Walk) * 10f
                + AngleTo(player, overhead ? head with { Y = stand.Y } : head) * 0.25f
                + Stubbornness(zombie);
            if (score < lowest && !zombie.isImmune() && PartInSight(player, zombie, wantsHead: true) != null)
            {
                best = zombie;
                lowest = score;
            }
        }

        return best;
    }

    /// <summary>Not while it is still in the hand, nor once it is spent.</summary>
    private static bool CanBeShotDown(SceneObject thrown) =>
        thrown.Exists()
        && thrown.ActiveInScene
        && thrown.Get<OBThrowByZombie>() is { isActive: true } thing
        && thing.obThrow.Get<FastCollider>()!.isActive;

    private static SceneObject? FindStone(PlayerController player)
    {
        if (
            game.boss is not { } boss
            || !boss.Exists()
            || boss.livingState != ZombieLivingState.ZOMBIE_LIVING
            || boss.isImmune()
            || boss.isBehindWall(player.mainCamera.Object.Position)
        )
        {
            return null;
        }

        SceneObject? best = null;
        float lowest = float.PositiveInfinity;
        foreach (SceneObject thrown in boss.ThrownObjects)
        {
            if (
                CanBeShotDown(thrown)
                && AimPoint(null, thrown) is { } point
                && Vector3.Distance(player.Object.Position, thrown.Position) * 10f + AngleTo(player, point) * 0.25f is var score
                && score < lowest
            )
            {
                best = thrown;
                lowest = score;
            }
        }

        return best;
    }
}
