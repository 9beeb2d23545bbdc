/*
 * Plays a short timed sequence over the gun on the bench once a part has been fitted.
 * StartEffectUpgradeGun reads the settings, locks the input and sets the first step; from then on
 * Step moves the state along frame by frame, through Weld and the label's pulse, to Finish, which
 * unlocks the input and calls back. These methods share the current step and the fraction t, which
 * serves twice: first for the torches' run, then for the pulse.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>
/// The effect of fitting a part: two torches run along the gun under smoke, the level's label pulses, then a flash, a spin and the
/// success sound. Input is blocked meanwhile.
/// </summary>
public sealed class ControlItemShopUpgradeEffect : Component
{
    /// <summary>Seconds: each half of the label's pulse, and the music's return.</summary>
    private const float StarEffectTime = 0.175f,
        MusicBack = 0.75f;
    private const string Workbench = "Sound/Interface/Workbench";

    private GunTurntable gun = null!;
    private SceneObject splines = null!;
    private Spline[] paths = [];
    private Sprite[] torches = null!;
    private Sparks sparks = null!,
        upgradeFinish = null!;
    private TestSpline sweep = null!;
    private Smoke smoke = null!;
    private Fill black = null!,
        flash = null!;
    private Label levelText = null!;
    private SoundSource? noise;
    /// <summary>
    /// Held only while the effect plays; Finish relies on that when it takes the action without a
    /// null check.
    /// </summary>
    private Action? finishAction;
    /// <summary>
    /// The fraction of the current phase that is done, not seconds. A long frame can carry it past
    /// 1, so its readers cap it.
    /// </summary>
    private float t,
        timeProcessUpgrade;

    public enum StepGunUpgradeEffect
    {
        None,
        PreProcessing,
        Processing,
        StarEffect,
        PreFinish,
        Finish,
    }

    public StepGunUpgradeEffect upgradeEffectStep { get; private set; }

    public bool IsPlaying => upgradeEffectStep != StepGunUpgradeEffect.None;

    public static ControlItemShopUpgradeEffect Add(SceneObject over, GunTurntable gun) =>
        over.AddPanel("UpgradeEffect", over.Room(), clips: true).Object.Add<ControlItemShopUpgradeEffect>(made => made.gun = gun);

    /// <summary>Does not start without the table's row 0, which serves every gun, and the paths that it names.</summary>
    /// <param name="action">Called once, when the part is fitted.</param>
    /// <param name="level">The label that pulses.</param>
    public void StartEffectUpgradeGun(Action action, Label level)
    {
        // In these cases the action is never called, so the caller has to look at IsPlaying
        // afterwards: Fit refreshes the screen itself when nothing has started.
        if (
            IsPlaying
            || ConfigManager.instance.configItemUpgradeEffect.GetConfigByID(0) is not { } row
            || splines.Child(row.picName) is not { } pair
        )
        {
            return;
        }

        // Weld pairs these with the torches by position, so the order of the children decides
        // which torch runs where; a surplus on either side is ignored.
        paths = [.. pair.Children.Select(path => path.Get<Spline>()!)];
        (finishAction, levelText, t, timeProcessUpgrade) = (action, level, 0f, row.timeprocess);
        upgradeFinish.Object.LocalPosition = new Vector3(row.finaleffectx, row.finaleffecty, 0f);
        upgradeFinish.Object.LocalScale = new Vector3(row.finaleffectscalex, row.finaleffectscaley, row.finaleffectscalez);
        smoke.Object.LocalPosition = new Vector3(row.smokeeffectx, row.smokeeffecty, 0f);
        smoke.Object.LocalScale = new Vector3(row.smokeeffectscalex, row.smokeeffectscaley, row.smokeeffectscalez);
        upgradeEffectStep = StepGunUpgradeEffect.PreProcessing;
        black.Object.Active = GuiManager.instance.lockAllControl = true;
        // The background sound is silenced only when sound effects are on, while Finish restores
        // it either way. The handle is kept so that SetTorches can cut the noise short.
        if (VSystem.instance.userData.isEnableSoundEffect)
        {
            SoundManager.instance.SetBackSoundVolume(0f);
            noise = SoundManager.instance.PlayAudio2DHaveControl(Workbench, false);
        }
    }

    protected override void Created()
    {
        black = Object.AddFill("Black", Object.Room(), Palette.Ink, 0.35f);
        black.Object.Active = false;
        smoke = Object.AddGroup("Smoke", default).Object.Add<Smoke>();
        splines = new SceneObject("Splines", Object);
        // A row's picName is matched against the names of these children, so renaming this one
        // stops the effect for rows that ask for it.
        var pair = new SceneObject("Default", splines);
        // This path runs from right to left and the lower one from left to right, so the two
        // torches cross.
        new SceneObject("Upper", pair).Add<Spline>().Points =
        [
            new(190, 52, 0),
            new(70, 60, 0),
            new(-50, 66, 0),
            new(-170, 44, 0),
        ];
        new SceneObject("Lower", pair).Add<Spline>().Points =
        [
            new(-170, 0, 0),
            new(-70, -16, 0),
            new(40, 10, 0),
            new(190, 34, 0),
        ];
        torches =
        [
            .. pair.Children.Select(path =>
                Object.AddLight($"Torch{path.Name}", "light", new Area(0f, 0f, 110f, 110f), Palette.Signal, 1.3f)
            ),
        ];
        sparks = new SceneObject("Sparks", Object).Add<Sparks>();
        upgradeFinish = new SceneObject("UpgradeFinish", Object).Add<Sparks>();
        sweep = Object.Add<TestSpline>(made =>
            (made.TestThuNe, made.ParTest, made.Duration) = (pair.Children[0].Get<Spline>()!, sparks, 0.35f)
        );
        flash = Object.AddFill("Flash", Object.Room(), Palette.Signal, 0.5f);
        flash.Alpha = 0f;
        // Comes last because it reaches into the smoke and the torches, which must exist by then.
        SetTorches(false);
    }

    protected override void Step()
    {
        // Decays by time and not by frame, to about 37% after 0.2 seconds. It stands outside the
        // switch because Finish lights the flash and sets the state to None in one go.
        flash.Alpha *= MathF.Exp(-5f * Clock.RealDelta);
        switch (upgradeEffectStep)
        {
            // The state changes before Weld runs, since Weld may already set StarEffect if one
            // frame covers the whole run; the other order would overwrite that.
            case StepGunUpgradeEffect.PreProcessing:
                SetTorches(true);
                upgradeEffectStep = StepGunUpgradeEffect.Processing;
                Weld();
                break;
            case StepGunUpgradeEffect.Processing:
                Weld();
                break;
            case StepGunUpgradeEffect.StarEffect:
                (t, upgradeEffectStep) = (0f, StepGunUpgradeEffect.PreFinish);
                levelText.Color = Palette.Signal;
                break;
            case StepGunUpgradeEffect.PreFinish:
                // Reaches 1 after 0.35 seconds. The sine takes the scale from 1 to 1.35 at t = 0.5
                // and back to 1; the cap on t keeps an overshoot from shrinking the label below 1.
                t += Clock.RealDelta / (2f * StarEffectTime);
                levelText.Object.LocalScale = new Vector3(1f + 0.35f * MathF.Sin(MathF.Min(1f, t) * MathF.PI));
                upgradeEffectStep = t < 1f ? upgradeEffectStep : StepGunUpgradeEffect.Finish;
                break;
            case StepGunUpgradeEffect.Finish:
                Finish();
                break;
        }
    }

    /// <summary>Leaving in the middle still frees the input.</summary>
    protected override void Disabled()
    {
        if (IsPlaying)
        {
            Finish();
        }

        // Must follow Finish, which starts the sweep. It also ends a sweep left over from an
        // effect that had already finished.
        sweep.StopEF();
    }

    private void Weld()
    {
        // A run of 2 seconds gains 0.01 in a frame of 0.02 seconds. The lower bound keeps a zero
        // time in the table from dividing by zero.
        t += Clock.RealDelta / MathF.Max(0.01f, timeProcessUpgrade);
        foreach ((Sprite torch, Spline path) in torches.Zip(paths))
        {
            torch.Object.Position = path.PositionAt(MathF.Min(1f, t));
            torch.Alpha = Rng.OfLooks.Range(0.6f, 1f);
            sparks.Throw(torch.Object.LocalPosition.AsVector2(), 2);
        }

        if (t >= 1f)
        {
            SetTorches(false);
            upgradeEffectStep = StepGunUpgradeEffect.StarEffect;
        }
    }

    private void SetTorches(bool on)
    {
        smoke.IsPlaying = on;
        Array.ForEach(torches, torch => torch.Object.Active = on);
        // Runs twice in a full sequence, from Weld and from Finish; dropping the handle makes the
        // second call harmless.
        if (!on)
        {
            noise?.Stop();
            noise = null;
        }
    }

    private void Finish()
    {
        // The action is taken out and the state cleared first, so the callback, run last, finds
        // the effect over and the input free.
        Action done = finishAction!;
        (finishAction, upgradeEffectStep) = (null, StepGunUpgradeEffect.None);
        black.Object.Active = GuiManager.instance.lockAllControl = false;
        SetTorches(false);
        // Needed when the effect is cut off in the middle of the pulse.
        levelText.Object.LocalScale = Vector3.One;
        flash.Alpha = 1f;
        upgradeFinish.Throw(Vector2.Zero, 80);
        sweep.PlayEF();
        gun.Spin();
        SoundManager.instance.SetBackSoundVolume(1f, MusicBack);
        SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID((int)EffectID.UpgradeSuccess));
        done();
    }
}
