using SableFen.Art.Fighters;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using Phase = SableFen.Game.Core.StateMachine.Phase;

namespace SableFen.Game.Battle.Pvp;

/// <summary>The states that the player's fighter and bots have in common.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>Seconds that a fighter who has come back cannot be hurt, and that the player sees himself fall.</summary>
    private const float ProtectedSeconds = 5f,
        FallSeconds = 1f;

    /// <summary>Of the present state: counts up while dead and reloading, and down to a bot's next decision.</summary>
    private float timer;

    /// <summary>Back on the field with the next frame.</summary>
    public void RespawnNow() => timer = PVP_RESPAWN_WATING_TIME + 1;

    private void RegisterStates()
    {
        sm.RegisterState(STATE_APPEAR, Appear);
        sm.RegisterState(STATE_HIDE, IsYou ? Hide : HideAI);
        sm.RegisterState(STATE_SHOOT, IsYou ? Shoot : ShootAI);
        sm.RegisterState(STATE_RUN, IsYou ? Run : RunAI);
        sm.RegisterState(STATE_DEAD, Dead);
        sm.RegisterState(STATE_RELOAD, Reloading);
        sm.RegisterState(STATE_GRENADE, Throwing);
    }

    private void Appear(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                anim.SetInteger("state", STATE_APPEAR);
                ComeBack();
                break;
            case Phase.Update when hidingObs == null:
                ComeBack();
                break;
            case Phase.Update when game.isGameStarted:
                machine.SwitchState(STATE_HIDE);
                break;
        }
    }

    /// <summary>Behind any free cover, whole and with a full clip. While all are taken, the fighter waits for one.</summary>
    private void ComeBack()
    {
        hidingObs = Gameplay.instance.FindSafeObstacle(null);
        if (hidingObs is not { } cover)
        {
            return;
        }

        position = cover.GetPlayerMovingRecord().position;
        quat = cover.Object.Rotation;
        Object.SetPose(position, quat);
        navAgent?.On = true;
        navAgent?.Warp(position);
        if (controller is { } player)
        {
            player.setStandingPosition(position);
            player.SetPlayerRotation(quat);
            player.gun.ShowHandandGun(false);
            MainUIEvent.Instance?.UpdatePicGun(currentWeapon?.rec.idItem ?? 0);
            inShadow = true;
        }
        else
        {
            SwitchGun();
        }

        Hp = MaxHP;
        gotShootFromBehind = false; // That was his last life. With it he would duck again before each shot.
        currentWeapon?.bullets = currentWeapon.rec.maxClip;
        controller?.isChangeHP = true;
        if (cover.isBattleBoxVisible)
        {
            cover.battleBox.OnPlayerClaimBox(this, isClaimRewards: false, isNotify: false);
        }
    }

    private void Dead(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                timer = 0f;
                DeadCount++;
                next = null;
                hidingObs = null;
                navAgent?.On = false; // The fallen are in nobody's way.
                if (IsYou)
                {
                    HideMarks();
                }

                SoundManager.instance.BodyFalls(Object.Position);
                anim.SetInteger("state", STATE_DEAD);
                timeEndProtected = 0f;
                FaceKiller();
                break;
            case Phase.Update:
                float before = timer;
                timer += Clock.WholeDelta; // The match's own clock waits for no slow machine.
                if (IsYou && timer >= FallSeconds && before < FallSeconds)
                {
                    GuiManager.instance.pvpRespawnUI.Show();
                }

                if (timer > PVP_RESPAWN_WATING_TIME + 1)
                {
                    machine.SwitchState(STATE_APPEAR);
                    timeEndProtected = Clock.Time + ProtectedSeconds;
                }

                break;
        }
    }

    /// <summary>The player sees who it was.</summary>
    private void FaceKiller()
    {
        if (controller is { } player && lastKiller.OrNone() is { } killer)
        {
            player.SetPlayerRotation(Angles.LookRotation(killer.Position - Object.Position));
            lastKiller = null;
        }
    }

    private void Reloading(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                anim.SetInteger("state", STATE_RELOAD);
                timer = 0f;
                if (IsYou)
                {
                    SoundManager.instance.GunReload(AnimationsOf(currentWeapon));
                }

                break;
            case Phase.Update:
                timer += machine.deltaTime;
                if (IsYou)
                {
                    CheckLookingObstacle();
                }

                if (currentWeapon is { } gun && (timer >= gun.reloadTime || (!IsYou && gotShootFromBehind)))
                {
                    gun.bullets = gun.rec.maxClip;
                    machine.SwitchState(STATE_HIDE);
                }

                break;
        }
    }

    private void Throwing(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                FighterController.Throw(anim);
                break;
            case Phase.Update:
                UpdateAnimToCamDir();
                break;
            case Phase.Exit:
                LowerAim();
                break;
        }
    }
}
