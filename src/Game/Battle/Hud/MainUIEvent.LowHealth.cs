/*
 * Drives the low-health warning in two stages. ShowHpLowEffect replays the warning tweens from 30
 * percent of health down, and from 20 percent it also lets CheckActiveGrenadeAndAidEffect light
 * the button of the aid kit or the grenade. Recovery above 30 percent takes the tip and both glows
 * away. StepHeartbeat works apart from this and reads the health bar itself.
 */
using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Hud;

/// <summary>Warns of the end, and points to what may help.</summary>
public sealed partial class MainUIEvent
{
    private const float LowHealth = 0.3f;
    private const float VeryLowHealth = 0.2f;

    /// <summary>Against so many, a grenade helps more than an aid kit.</summary>
    private const int Crowd = 6;

    internal SceneObject tweealphLowHPOB = null!,
        tweealphRestoreHPOB = null!;
    internal TweenColor tweenLowHPTip = null!;
    internal SceneObject btnAidEffect = null!,
        btnGrenadeEffect = null!,
        btnReloadEffect = null!,
        aidCountEffect = null!,
        grenadeCountEffect = null!;

    private TweenColor[]? tweenColorList;

    /// <summary>Warns when the share of health left is low.</summary>
    public void ShowHpLowEffect(float percent)
    {
        // Set before the early return, so the battle learns of recovery as well as of danger.
        // Exactly 0.3 counts as low.
        Battle.isPlayerLowHP = percent <= LowHealth;
        if (percent > LowHealth)
        {
            tweenLowHPTip.Object.Active = false;
            DisableGrenadeAndAidEffect();
            return;
        }

        // Gathered once, hidden ones included, because the tweens hide their own objects when they
        // end.
        tweenColorList ??= [.. tweealphLowHPOB.GetAllBelow<TweenColor>(hidden: true)];
        foreach (TweenColor tween in tweenColorList)
        {
            Replay(tween);
            // The tip alone stays after its tween; it goes only when health has risen above the
            // limit.
            if (tween != tweenLowHPTip)
            {
                tween.Ended = () => tween.Object.Active = false;
            }
        }

        if (percent <= VeryLowHealth)
        {
            CheckActiveGrenadeAndAidEffect();
        }

        // Must come after the check above, as it puts out a glow that may just have been lit for a
        // player who has fallen.
        if (player.curHP < 1)
        {
            DisableGrenadeAndAidEffect();
        }
    }

    /// <summary>
    /// The glow needs a kit in hand, whatever the caller asks for.
    /// </summary>
    public void SetActiveBtnAidEffect(bool active) => btnAidEffect.Active = active && player.aidKitCount > 0;

    public void SetActiveBtnGrenadeEffect(bool active) => btnGrenadeEffect.Active = active;

    public void DisableGrenadeAndAidEffect()
    {
        SetActiveBtnAidEffect(false);
        SetActiveBtnGrenadeEffect(false);
    }

    /// <summary>The grenades' counter answers a throw.</summary>
    public void PlayEffectGrenade()
    {
        grenadeCountEffect.Active = true;
        foreach (Tween tween in grenadeCountEffect.GetAllBelow<Tween>(hidden: true))
        {
            Replay(tween);
        }
    }

    /// <summary>The heart beats on while health is low, not only when it changes.</summary>
    private void StepHeartbeat()
    {
        // An empty bar is left out, so the heart falls silent at death.
        if (HP_Bar.Value is > 0f and <= LowHealth && !Clock.IsPaused && !System.isGameEnded)
        {
            SoundManager.instance.UpdateSoundHPPlayer(HP_Bar.Value);
        }
    }

    private void CheckActiveGrenadeAndAidEffect()
    {
        int grenades = player.grenadesCount;
        int kits = player.aidKitCount;
        if (grenades < 1 && kits < 1)
        {
            return;
        }

        // With both in hand the crowd decides: against 5 zombies the kit glows, against 6 the
        // grenade. With only one kind left, that one glows.
        if (grenades < 1 || (kits > 0 && Battle.currZombieActive < Crowd))
        {
            SetActiveBtnAidEffect(true);
        }
        else
        {
            SetActiveBtnGrenadeEffect(true);
        }
    }

    private static void Replay(Tween tween)
    {
        // Shown first, since an earlier run may have hidden it, and then rewound so that a tween
        // halfway through starts afresh.
        tween.Object.Active = true;
        tween.ResetToBeginning();
        tween.PlayForward();
    }
}
