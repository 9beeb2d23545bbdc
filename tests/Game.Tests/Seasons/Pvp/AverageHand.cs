/*
 * Steers the player's own fighter through the same HUD events and aiming that a person uses. The
 * caller steps the game and calls Play after each tenth of a second; the fields carry target, aim
 * error and times from one call to the next. Each call chooses between healing, shooting at the
 * nearest visible fighter and moving to a free cover.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Seasons;

/// <summary>
/// Plays a match as somebody with some practice does: half a second to notice a target, shots that stray by half a metre, back
/// behind the cover when it hurts, and on to another cover when nothing is in sight.
/// </summary>
internal sealed class AverageHand
{
    /// <summary>
    /// Reaction and Patience are in seconds, Stray in metres, and Retreat is a share of full
    /// health: of 200 points, healing starts below 80.
    /// </summary>
    private const float Reaction = 0.5f,
        Stray = 0.5f,
        Retreat = 0.4f,
        Patience = 4f;

    private BattlePlayer? target;
    private Vector3 error;
    private float seenAt,
        quietUntil,
        busyAt;

    private static BattlePlayer You => VSystem.instance.player!.battlePlayer!;

    private static MainUIEvent Hud => MainUIEvent.Instance!;

    /// <summary>A tenth of a second's decisions.</summary>
    public void Play()
    {
        float now = Clock.Time;
        // Outside these two states the target is forgotten, so the reaction time starts anew
        // afterwards, and so does the patience.
        if (You.sm.cur_state is not (BattlePlayer.STATE_HIDE or BattlePlayer.STATE_SHOOT))
        {
            (target, busyAt) = (null, now);
            Hud.OnFireBtnPressEvent(false);
            return;
        }

        // The kit is asked for once per quiet spell, since the three seconds must be over before
        // this branch is entered again.
        if (You.Hp < Retreat * You.MaxHP && now > quietUntil)
        {
            quietUntil = now + 3f;
            Hud.OnFireBtnPressEvent(false);
            Hud.BtnAidKitOnClick();
        }

        // MinBy gives null when nobody is in sight, which clears the target below.
        BattlePlayer? next = Gameplay
            .instance.playersInPvp.Where(other => other != You && IsSeen(other))
            .MinBy(other => Vector3.Distance(other.Object.Position, You.Object.Position));
        if (next != target)
        {
            (target, seenAt) = (next, now);
        }

        if (target != null && now > quietUntil)
        {
            busyAt = now;
            // Moves three tenths of the way to a new random point on each call, so the aim wanders
            // and does not jump. Starting from zero, the error stays within one metre on each
            // axis.
            error = Vector3.Lerp(
                error,
                new Vector3(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f), Rng.Range(-1f, 1f)) * 2f * Stray,
                0.3f
            );
            LookAt(target.AimPoint + error);
            Hud.OnFireBtnPressEvent(now - seenAt > Reaction);
        }
        else
        {
            Hud.OnFireBtnPressEvent(false);
            // Aims a metre above the free cover first, because the switch is pressed only once
            // lookingObs is set.
            if (now - busyAt > Patience && You.hidingObs?.links.Find(cover => cover.hidingPlayer == null) is { } cover)
            {
                LookAt(cover.Object.Position + Vector3.UnitY);
                if (You.lookingObs != null)
                {
                    Hud.SwitchBtnOnClick();
                }
            }
        }
    }

    /// <summary>
    /// Writes shootTarget before it asks StillShootable, so each query changes the fighter's state.
    /// </summary>
    private static bool IsSeen(BattlePlayer other)
    {
        You.shootTarget = other;
        return other.sm.cur_state is not (BattlePlayer.STATE_DEAD or BattlePlayer.STATE_APPEAR) && You.StillShootable();
    }

    private static void LookAt(Vector3 place)
    {
        var player = VSystem.instance.player!;
        player.Aim(Angles.LookRotation(place - player.mainCamera.Object.Position));
    }
}
