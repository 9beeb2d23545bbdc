/*
 * Runs the rage from filling to firing to its end. GiveBonusRage raises a target, StepRage lets
 * the bar climb after it, and ShowFill offers the button once the bar is full. BtnPowOnClick
 * empties the bar, slows the zombies and starts the tweens; while the rage lasts, StepRage shows
 * only the time left. BeginDisableFireEffect takes the fire away and brings the bar back in
 * endless battles. SetUpRage has to put everything in its resting state first.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Progression;

namespace SableFen.Game.Battle.Hud;

/// <summary>The rage bar fills by headshots; full, it can be fired.</summary>
public sealed partial class MainUIEvent
{
    private const float TweenTime = 0.5f;

    /// <summary>The fire colours the edges of the window. It closes in from beyond them, so that no edge of its own shows.</summary>
    private static readonly Vector3 BeyondWindow = new(1.8f, 1.8f, 1f);

    internal SceneObject btnPow = null!,
        goPow = null!,
        powEffect = null!,
        powFireEffect = null!,
        powPanel = null!;
    internal SceneObject thumbBarEffect = null!,
        thumbEffect = null!;
    internal QuadRadianAnim powBar = null!;
    internal Label minuteTimePow = null!,
        secondTimePow = null!,
        milisecondTimePow = null!;

    /// <summary>
    /// One tween for each thing that is scaled: the time panel, the bar, the glow and the fire, in
    /// this order. They are kept so that Grow can finish an old one before it starts the next.
    /// </summary>
    private ValueTween? tweenerScale,
        tweenerScale1,
        tweenerScale2,
        tweenerScale4;

    /// <summary>The bar as it shows, and as far as it is to rise.</summary>
    private float bonusRage,
        bonusRageTemp;
    /// <summary>
    /// Tells StepRage to shrink the time panel, once, at its first step after the rage.
    /// </summary>
    private bool startPow;
    /// <summary>
    /// No real time is -1, so the first one is written even if it is zero.
    /// </summary>
    private int shownRageTime = -1;

    private static bool IsInMenu => System.gameCurState == GameState.GAME_STATE_IGM;

    /// <summary>1 is a full bar.</summary>
    public void GiveBonusRage(float value) => bonusRageTemp += value;

    /// <summary>
    /// The offer itself is the state: OfferRage switches goPow, and nothing else is asked here.
    /// </summary>
    public bool ReadyForRage() => goPow.ActiveInScene;

    /// <summary>Fires the rage.</summary>
    public void BtnPowOnClick()
    {
        if (!ReadyForRage())
        {
            return;
        }

        SoundManager.instance.PlayAudio2D("Sound/Player/Rage");
        SoundManager.instance.Join(BattleLayer.Rage);
        powBar.setCircleAngle(0f);
        // Both go to zero; with the target left standing, StepRage would fill the bar again for
        // free.
        bonusRage = bonusRageTemp = 0f;
        Battle.SlowMotionZombies();
        startPow = true;
        powPanel.LocalScale = Shrunk;
        tweenerScale = Grow(tweenerScale, powPanel, Vector3.One);
        // Once the glow has shrunk away, DisablePowEffect hides it and gives it back its full size
        // for the next time.
        tweenerScale2 = Grow(tweenerScale2, powEffect, Shrunk).Then(DisablePowEffect);
        tweenerScale1 = Grow(tweenerScale1, powBar.Object, Shrunk);
        powFireEffect.LocalScale = BeyondWindow;
        powFireEffect.Active = true;
        tweenerScale4 = Grow(tweenerScale4, powFireEffect, Vector3.One);
        // Closes the offer, so a second press ends at the check above.
        OfferRage(false);
    }

    /// <summary>The rage is over. Only endless battles fill the bar again.</summary>
    public void BeginDisableFireEffect()
    {
        SoundManager.instance.Join(BattleLayer.Rage, isWanted: false);
        tweenerScale4 = Grow(tweenerScale4, powFireEffect, BeyondWindow).Then(() => powFireEffect.Active = false);
        if (System.missiontype == MissionType.Endless)
        {
            // The shrinking of the bar has to be finished first, or it would go on and overwrite
            // the full size set below.
            tweenerScale1?.Complete();
            startPow = true;
            powBar.setCircleAngle(0f);
            powBar.Object.LocalScale = Vector3.One;
            ShowThumb(0f, true);
        }
    }

    /// <summary>Every glow of the buttons goes: the battle is over.</summary>
    public void DisableEffect()
    {
        thumbBarEffect.Active = false;
        DisablePowEffect();
    }

    private void SetUpRage()
    {
        startPow = false;
        powPanel.LocalScale = Shrunk;
        powEffect.Active = powFireEffect.Active = false;
        OfferRage(false);
        btnAidEffect.Active = btnGrenadeEffect.Active = btnReloadEffect.Active = false;
    }

    private void StepRage()
    {
        if (System.missiontype == MissionType.AR)
        {
            return;
        }

        if (player.pow || Battle.zombiesState == Gameplay.eZombiesState.BeginSlow)
        {
            // Set at each step, so the fire hides behind the menu and returns when it closes.
            powFireEffect.Active = !IsInMenu;
            ShowRageTime(Battle.timePow - Battle.currentTimePow);
            return;
        }

        if (startPow)
        {
            startPow = false;
            tweenerScale = Grow(tweenerScale, powPanel, Shrunk);
        }

        // The step grows with the target, so a rise from zero takes about a second whether it goes
        // to 0.3 or to 1. A step that overshoots is set back to the target next time.
        bonusRage = bonusRage < bonusRageTemp ? bonusRage + bonusRageTemp * Clock.Delta : bonusRageTemp;
        // Until GetPowDamageReceived is above zero the bar shows empty, but the rage gathered so
        // far is kept.
        ShowFill(Battle.GetPowDamageReceived() > 0 ? bonusRage : 0f);
    }

    private void ShowFill(float fill)
    {
        bool isFull = fill >= 1f && !player.powed;
        powBar.setCircleAngle(Math.Min(fill, 1f));
        // The thumb shows only on a bar partly filled, neither at zero nor when full.
        ShowThumb(isFull ? 0f : fill, !isFull && fill > 0f && !player.powed);
        if (isFull)
        {
            // Runs again at each step while the bar is full and unused, so what is called here
            // must bear repetition.
            OfferRage(true);
            ExplainRage();
            powEffect.Active = !IsInMenu;
            if (!System.dailyQuestManager.ShootBeforeRage)
            {
                System.dailyQuestManager.Counter(DailyQuestType.NoShootBeforeRage);
            }
        }
    }

    private void OfferRage(bool isReady) => goPow.Active = btnPow.Get<Button>()!.IsInteractable = isReady;

    private void ShowThumb(float fill, bool shown)
    {
        // A full bar is one whole turn: a fill of 0.25 turns the thumb by -90 degrees.
        thumbBarEffect.LocalAngles = new Vector3(0f, 0f, -360f * fill);
        thumbEffect.Active = shown;
    }

    private void ShowRageTime(float seconds)
    {
        // Counts in hundredths, never below zero: 65.5 seconds make 6550, shown as 1 minute, 5
        // seconds and 50 hundredths. Under a minute the first label is empty.
        int hundredths = Math.Max(0, (int)(seconds * 100f));
        if (hundredths != shownRageTime)
        {
            shownRageTime = hundredths;
            minuteTimePow.Text = hundredths >= 6000 ? $"{hundredths / 6000}:" : "";
            secondTimePow.Text = PairOf(hundredths / 100 % 60);
            milisecondTimePow.Text = PairOf(hundredths % 100);
        }
    }

    private void DisablePowEffect()
    {
        powEffect.LocalScale = Vector3.One;
        powEffect.Active = btnAidEffect.Active = btnGrenadeEffect.Active = btnReloadEffect.Active = false;
    }

    private static ValueTween Grow(ValueTween? running, SceneObject thing, Vector3 scale)
    {
        // Jumps the old tween to its end, so that two never pull at the same scale.
        running?.Complete();
        return ValueTween.Scale(thing, scale, TweenTime);
    }
}
