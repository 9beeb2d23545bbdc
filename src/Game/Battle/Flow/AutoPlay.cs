using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// Plays the game without a person, through the same buttons: tests win whole battles with it. It turns no faster than a hand
/// and shoots only where it looks.
/// </summary>
public sealed partial class AutoPlay
{
    /// <summary>Seconds on one target, and degrees beside it that still hit.</summary>
    private const float HoldsFire = 1f, AimedWithin = 1f;

    public bool isAutoPlayBattle, isAutoProcessMission;

    /// <summary>Whom it aims at, and what a boss has thrown.</summary>
    public ZombieBase? curtargetzombie;
    public SceneObject? stone;

    /// <summary>Radians a second.</summary>
    public float RotateSpeed = 0.75f;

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

        DropTargets();
        curtargetzombie ??= FindTargetZombie(player);
        if (!stone.Exists())
        {
            stone = FindStone(player);
        }

        if (curtargetzombie != null || stone.Exists())
        {
            RotateTowardsTarget(player);
        }
        else if (player.gun.curBullet < player.gun.clipSize)
        {
            buttons.ReloadBtnOnClick();
        }
    }

    /// <summary>The view is led already: shoots as soon as it points at somebody.</summary>
    public void AutoShotWhenRage(ZombieSpawned? zombie, SceneObject? thrown)
    {
        if (game.player is { } player && AimPoint(zombie?.zombieBase, thrown) is { } point && AngleTo(player, point) < AimedWithin)
        {
            hud?.SimulateFireButtonFressed(true);
        }
    }

    private static Vector3? AimPoint(ZombieBase? zombie, SceneObject? thrown)
    {
        FastCollider? collider = thrown.Exists() ? thrown.GetBelow<FastCollider>() : zombie.OrNone()?.headCollider;
        return collider is { colliderNodes.Count: > 0 } ? collider.colliderNodes[0].GetWorldCenter() : null;
    }

    private static float AngleTo(PlayerController player, Vector3 point)
    {
        Vector3 there = point - Gameplay.AimOrigin(player);
        float length = there.Length();
        return length < 1e-6f ? 0f : MathF.Acos(Math.Clamp(Vector3.Dot(player.Object.Forward, there) / length, -1f, 1f)) * 180f / MathF.PI;
    }

    /// <summary>Lets go of whoever has fallen, and of everybody after a second: a miss must not last for ever.</summary>
    private void DropTargets()
    {
        bool tired = isShot && Clock.Time - timestartshot > HoldsFire;
        if (curtargetzombie != null && (tired || !curtargetzombie.Exists() || curtargetzombie.livingState != ZombieLivingState.ZOMBIE_LIVING))
        {
            curtargetzombie = null;
            ReleaseFire();
        }

        if (stone != null && (tired || !stone.Exists() || !stone.ActiveInScene))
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

    private static ZombieBase? FindTargetZombie(PlayerController player)
    {
        ZombieBase? best = null;
        float lowest = float.PositiveInfinity;
        Vector3 eye = player.mainCamera.Object.Position, stand = player.Object.Position;
        foreach (ZombieBase zombie in game.zombilePool.zombiesSpawned)
        {
            if (zombie.livingState != ZombieLivingState.ZOMBIE_LIVING || AimPoint(zombie, null) is not { } head)
            {
                continue;
            }

            bool overhead = zombie.GetZombieType() is ZombieModel.Desmodus or ZombieModel.CrawlCeiling;
            Vector3 place = overhead ? zombie.Object.Position with { Y = stand.Y } : zombie.Object.Position;
            float score = Vector3.Distance(stand, place) * 10f + AngleTo(player, overhead ? head with { Y = stand.Y } : head) * 0.25f;
            if (score < lowest && !zombie.isImmune() && !zombie.isBehindWall(eye))
            {
                (best, lowest) = (zombie, score);
            }
        }

        return best;
    }

    private static SceneObject? FindStone(PlayerController player)
    {
        if (game.boss is not { } boss || !boss.Exists() || boss.livingState != ZombieLivingState.ZOMBIE_LIVING || boss.isImmune()
            || boss.isBehindWall(player.mainCamera.Object.Position))
        {
            return null;
        }

        SceneObject? best = null;
        float lowest = float.PositiveInfinity;
        foreach (SceneObject thrown in boss.ThrownObjects)
        {
            if (thrown.Exists() && thrown.ActiveInScene && AimPoint(null, thrown) is { } point
                && Vector3.Distance(player.Object.Position, thrown.Position) * 10f + AngleTo(player, point) * 0.25f is var score && score < lowest)
            {
                (best, lowest) = (thrown, score);
            }
        }

        return best;
    }

    private void RotateTowardsTarget(PlayerController player)
    {
        if (AimPoint(curtargetzombie, stone) is not { } point)
        {
            return;
        }

        if (AngleTo(player, point) > AimedWithin)
        {
            TurnTo(player, Angles.Looking(point - Gameplay.AimOrigin(player)));
            return;
        }

        hud?.SimulateFireButtonFressed(true);
        if (!isShot)
        {
            isShot = true;
            timestartshot = Clock.Time;
        }
    }

    private void TurnTo(PlayerController player, Quaternion wanted)
    {
        Quaternion from = player.destinationRot;
        float left = 2f * MathF.Acos(Math.Clamp(Math.Abs(Quaternion.Dot(from, wanted)), 0f, 1f));
        float step = RotateSpeed * Clock.Delta;
        player.SetPlayerRotation(left <= step ? wanted : Quaternion.Slerp(from, wanted, step / left));
    }
}
