using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Flow;

/// <summary>How well the bot aims.</summary>
/// <param name="Heads">Share of zombies whose head is aimed at.</param>
/// <param name="AimError">How far the aim strays from there, as a share of the distance.</param>
/// <param name="Reaction">Seconds from seeing somebody to turning round.</param>
/// <param name="Click">Seconds between two pulls of the trigger.</param>
/// <param name="TurnSpeed">Radians a second.</param>
/// <param name="Hesitates">Seconds for which each new target is aimed at before the first shot.</param>
public sealed record AimProfile(float Heads, float AimError, float Reaction, float Click, float TurnSpeed, float Hesitates = 0f)
{
    /// <summary>Turns slowly and then never misses.</summary>
    public static readonly AimProfile Patient = new(1f, 0f, 0f, 0f, 0.75f);
}

/// <summary>Turning, aiming and the trigger.</summary>
public sealed partial class AutoPlay
{
    /// <summary>Degrees beside the aim that still hit.</summary>
    private const float AimedWithin = 1f;

    /// <summary>Seconds for which a hand strays in one direction.</summary>
    private const float AimErrorSeconds = 0.15f;

    /// <summary>Metres a second that leave time to aim. Whoever is faster is harder to follow, and more urgent.</summary>
    private const float Walk = 1.5f;

    /// <summary>Whoever is wounded already counts as two metres nearer, and who was shot at in vain as two metres further away.</summary>
    private const float FinishesFirst = 20f;

    public AimProfile hand = AimProfile.Patient;

    /// <summary>What of the target he aims at.</summary>
    private FastCollider? aimedPart;

    /// <summary>Seconds since the aim first was on the target.</summary>
    private float aimedFor;
    private bool aimsAtHead;
    private ZombieBase? lastNoticed;
    private int healthThen;
    private float noticedAt,
        reactsAt,
        straysUntil,
        clickedAt;
    private Vector2 aimError;

    /// <summary>The view is led already: shoots as soon as it points at somebody.</summary>
    public void AutoShotWhenRage(ZombieSpawned? zombie, SceneObject? thrown)
    {
        if (
            game.player is { } player
            && AimPoint(zombie?.zombieBase, thrown) is { } point
            && AngleTo(player, point) < AimedWithin
        )
        {
            hud?.SimulateFireButtonFressed(true);
        }
    }

    private static Vector3? AimPoint(ZombieBase? zombie, SceneObject? thrown) =>
        MiddleOf(thrown.Exists() ? thrown.GetBelow<FastCollider>() : zombie.OrNone()?.headCollider);

    private static Vector3? MiddleOf(FastCollider? part) =>
        part.Exists() && part.colliderNodes.Count > 0 ? part.colliderNodes[0].GetWorldCenter() : null;

    /// <summary>Head or chest, whichever is wanted; else any part that the view's limits and the walls leave open.</summary>
    private static FastCollider? PartInSight(PlayerController player, ZombieBase zombie, bool wantsHead)
    {
        FastCollider? head = zombie.headCollider.OrNone(),
            chest = zombie.bodyPart.OrNone()?.fastCollider.OrNone(),
            first = wantsHead ? head : chest;
        if (IsOpen(first))
        {
            return first;
        }

        foreach (FastCollider part in zombie.fastColliders)
        {
            if (part != first && part.isActive && IsOpen(part))
            {
                return part;
            }
        }

        return null;

        bool IsOpen(FastCollider? part) =>
            MiddleOf(part) is { } point
            && player.CanLookAt(point)
            && LineOfSight.IsOpen(player.mainCamera.Object.Position, point);
    }

    private static float AngleTo(PlayerController player, Vector3 point)
    {
        Vector3 there = point - Gameplay.AimOrigin(player);
        float length = there.Length();
        return length < 1e-6f
            ? 0f
            : MathF.Acos(Math.Clamp(Vector3.Dot(player.Object.Forward, there) / length, -1f, 1f)) * 180f / MathF.PI;
    }

    private float Stubbornness(ZombieBase zombie) =>
        zombie != lastNoticed ? 0f
        : zombie.curTotalHP < healthThen ? -FinishesFirst
        : FinishesFirst;

    /// <summary>Somebody new: over the shield, under the hat, or wherever the hand is good for.</summary>
    private void Notice(PlayerController player, ZombieBase zombie)
    {
        reactsAt = Clock.Time + (zombie == lastNoticed ? 0f : hand.Reaction);
        noticedAt = Clock.Time;
        healthThen = zombie.curTotalHP;
        if (zombie != lastNoticed)
        {
            lastNoticed = zombie;
            aimedFor = 0f;
            ZombieEquipment? worn = zombie.Object.Get<ZombieEquipment>();
            aimsAtHead =
                worn is { hasShield: true }
                || hand.Heads >= 1f
                || (worn is not { hasHat: true } && Rng.Range(0f, 1f) < hand.Heads);
        }

        aimedPart = PartInSight(player, zombie, aimsAtHead);
    }

    private void RotateTowardsTarget(PlayerController player)
    {
        Vector3? aim = stone.Exists()
            ? AimPoint(null, stone)
            : (curtargetzombie as Zombies.Kinds.ZombieBoss)?.WeakSpot ?? MiddleOf(aimedPart);
        if (Clock.Time < reactsAt || aim is not { } centre)
        {
            return;
        }

        Vector3 point = centre + RollAimError(player, centre);
        bool isAimed = AngleTo(player, point) <= AimedWithin;
        aimedFor += isAimed || aimedFor > 0f ? Clock.Delta : 0f;
        if (!isAimed)
        {
            TurnTo(player, point - Gameplay.AimOrigin(player));
            return;
        }

        if (aimedFor < hand.Hesitates)
        {
            return;
        }

        if (!isShot)
        {
            isShot = true;
            timestartshot = Clock.Time;
        }

        if (player.gun.canHoldFire || Clock.Time >= clickedAt + hand.Click)
        {
            clickedAt = Clock.Time;
            hud?.SimulateFireButtonFressed(true);
        }
    }

    private Vector3 RollAimError(PlayerController player, Vector3 point)
    {
        if (hand.AimError <= 0f)
        {
            return Vector3.Zero;
        }

        if (Clock.Time >= straysUntil)
        {
            straysUntil = Clock.Time + AimErrorSeconds;
            float wild = MathF.Max(1f, (curtargetzombie.OrNone()?.moveSpeed ?? 0f) / (4f * Walk) + 1f);
            aimError = new Vector2(Gauss(), Gauss()) * hand.AimError * wild;
        }

        return (player.Object.Right * aimError.X + Vector3.UnitY * aimError.Y) * Vector3.Distance(player.Object.Position, point);
    }

    private static float Gauss() => MathF.Sqrt(-2f * MathF.Log(Rng.Range(1e-6f, 1f))) * MathF.Cos(MathF.Tau * Rng.Range(0f, 1f));

    private void TurnTo(PlayerController player, Vector3 way) =>
        player.AimTowards(way, float.RadiansToDegrees(hand.TurnSpeed * Clock.Delta));
}
