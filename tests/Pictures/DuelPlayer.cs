/*
 * Plays the player's own fighter in a running match by calling the HUD's button handlers and the
 * controller's aim. Play alternates one decision in Act with one engine step, until the time is up
 * or the game has ended, so each decision sees what the last step left. The clock and bored fields
 * carry over from step to step, and a player with a battle player must exist before Play is
 * called.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Core;

namespace SableFen.Pictures;

/// <summary>Plays a match as a person would: aims over the shoulder, holds the button for a while, ducks, heals and changes covers.</summary>
internal sealed class DuelPlayer
{
    private const float Burst = 2.2f,
        Rest = 1.4f,
        Patience = 4f;

    private float clock,
        bored;

    private static PlayerController Player => VSystem.instance.player!;

    private static BattlePlayer You => Player.battlePlayer!;

    private static MainUIEvent Hud => MainUIEvent.Instance!;

    public void Play(float seconds)
    {
        for (float end = Clock.Time + seconds; Clock.Time < end && !VSystem.instance.isGameEnded; )
        {
            Act();
            Run.Current.Step();
        }
    }

    private void Act()
    {
        clock += Clock.Delta;
        You.EvaluateSitutation();
        BattlePlayer? target = You.shootable.Find(one => !one.InProtect);
        bored = target == null ? bored + Clock.Delta : 0f;
        // Fires in the first 2.2 s of each 3.6 s: at clock 5.0 the remainder is 1.4 and the button
        // is held, at 6.5 it is 2.9 and it is let go.
        bool fires = target != null && clock % (Burst + Rest) < Burst && You.Hp > You.MaxHP / 4;
        if (fires != Hud.isFireBtnPressed)
        {
            Hud.OnFireBtnPressEvent(fires);
        }

        if (target != null)
        {
            Look(target.AimPoint);
        }

        if (You.Hp < You.MaxHP / 3 && You.sm.IsCurrentState(BattlePlayer.STATE_HIDE))
        {
            Hud.BtnAidKitOnClick();
        }

        if (bored > Patience && You.hidingObs?.links.Find(cover => cover.hidingPlayer == null) is { } next)
        {
            Look(next.Object.Position + Vector3.UnitY);
            // Aiming at the free cover starts after 4 s without a target, but the switch waits for
            // 4.6 s and a set lookingObs.
            if (You.lookingObs != null && bored > Patience + 0.6f)
            {
                Hud.SwitchBtnOnClick();
                bored = 0f;
            }
        }
    }

    private static void Look(Vector3 point) => Player.Aim(Angles.LookRotation(point - Player.mainCamera.Object.Position));
}
