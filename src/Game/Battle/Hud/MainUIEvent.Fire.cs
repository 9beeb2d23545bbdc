using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Hud;

/// <summary>The fire button and the time between two shots.</summary>
public sealed partial class MainUIEvent
{
    internal SceneObject btnFireBG = null!,
        btnFireAR = null!;

    public enum eCountFireRate
    {
        Counting,
        End,
    }

    /// <summary>
    /// Seconds since the last shot, while the next one must wait. Its frame comes a little late, and what is left over then counts for
    /// the shot after, if it is fired at once.
    /// </summary>
    public float countFireRate;

    /// <summary>Counting after a shot; at its end the next one may go.</summary>
    public eCountFireRate countFireRateState = eCountFireRate.End;

    /// <summary>The finger is on the button, whether the gun could fire or not.</summary>
    private bool isFireBtnHovered;

    /// <summary>The button is held, and a gun that may be held fires on its own.</summary>
    public bool isFireBtnPressed { get; set; }

    private static GunController Gun => player.gun;

    private bool CanShootNow => Gun.handStatus != TwoHandStatus.Reloading && countFireRateState == eCountFireRate.End;

    /// <summary>The fire button went down, or up.</summary>
    public void OnFireBtnPressEvent(bool pressed)
    {
        isFireBtnHovered = pressed;
        if (pressed && TutorialManager.instance.isStopShooting)
        {
            // The story waits for the player to reload: the gun must not seem broken.
            SoundManager.instance.GunBulletEmpty(Gun.gunLoader?.configAnim);
            GuiManager.instance.Existing<TutorialDarkNode>()?.Insist();
        }

        if (!pressed)
        {
            isFireBtnPressed = false;
            if (!System.isInPvpBattle())
            {
                Gun.StopShotting();
            }
        }
        else if (CanShootNow)
        {
            isFireBtnPressed = true;
            PullTrigger(isFirstTime: true);
        }
    }

    public void SimulateFireButtonFressed(bool pressed) => OnFireBtnPressEvent(pressed);

    /// <summary>One pull of the trigger.</summary>
    private void FireBtnOnClick(bool isFirstTime)
    {
        VSystem game = VSystem.instance;
        if (game.isInPvpBattle() || game.player is not { } player)
        {
            return;
        }

        GunController gun = player.gun;
        if (game.isGameEnded || TutorialManager.instance.isStopShooting)
        {
            gun.StopShotting();
        }
        else if (gun.GunCanFire())
        {
            countFireRateState = eCountFireRate.Counting;
            player.Fire(isFirstTime);
        }
        else if (game.GetCurBulletGun(gun.gunID) > 0)
        {
            gun.CheckAndReload();
        }
        else if (gun.handStatus == TwoHandStatus.Idle)
        {
            SoundManager.instance.GunBulletEmpty(gun.gunLoader?.configAnim);
        }
    }

    /// <summary>Against other players, the player's fighter watches the button itself.</summary>
    private void PullTrigger(bool isFirstTime)
    {
        if (!System.isInPvpBattle())
        {
            FireBtnOnClick(isFirstTime);
        }
    }

    private void StepFireRate()
    {
        if (countFireRateState == eCountFireRate.End)
        {
            countFireRate = 0f;
            return;
        }

        countFireRate += Clock.Delta;
        float late = countFireRate - (Gun.fireRate / 1000f);
        if (late >= 0f)
        {
            countFireRate = MathF.Min(late, Clock.Delta); // There is more when a faster gun has been taken meanwhile.
            countFireRateState = eCountFireRate.End;
        }
    }

    private void StepHeldFire()
    {
        if (!CanShootNow)
        {
            return;
        }

        if (isFireBtnPressed)
        {
            if (Gun.isShoot3Steps || Gun.canHoldFire)
            {
                PullTrigger(isFirstTime: !Gun.isShoot3Steps);
            }
        }
        else if (isFireBtnHovered && (Gun.isShoot3Steps || Gun.canHoldFire))
        {
            // It went down while the gun was busy.
            isFireBtnPressed = true;
            PullTrigger(isFirstTime: true);
        }
    }
}
