/*
 * Prepares the battle HUD for AR missions and shows the timed search for a floor. SetUpAr does
 * nothing in other missions; after it, StepPlaneCountdown and StepResetAr work out what is visible
 * from the timer and the player's position. StartDetectPlane and StopDetectPlane only set the
 * timer, and the next countdown step shows or hides the panels. The scanning bar is independent of
 * that timer: callers feed it through UpdateScanningProgress, and a highlight locks it until it is
 * reset.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Hud;

/// <summary>Battles in the player's own room: the search for a floor, and what they do without.</summary>
public sealed partial class MainUIEvent
{
    private const float DETECT_PLANE_TIME = 60f;
    private const float HintDelay = 3f;
    private const float Raise = 60f;

    /// <summary>Metres from the scene's origin beyond which the player is offered the way back.</summary>
    private const float Strayed = 50f;

    private const int Scanning = 5556,
        ScanComplete = 5563,
        FloorGlows = 5550;

    internal SceneObject scanning = null!,
        DetectPlaneCountdown = null!,
        btnResetAR = null!;
    internal Label ScanningText = null!,
        DetectPlaneCountdown_Minute = null!,
        DetectPlaneCountdown_Second = null!;
    internal Meter ScanningProgress = null!;
    internal TweenColor scanningFlash = null!;
    internal SceneObject[] ObjsToHideInARBattle = [];

    /// <summary>
    /// False from HighlightScanningProgressBar until ResetScanningProgressBar, so a late unforced
    /// update can't overwrite the finished 100%.
    /// </summary>
    private bool canUpdateScanningProgressBar = true;
    private float detectPlane_Timer;
    /// <summary>
    /// The seconds last written to the labels. -1 matches no countdown value, so the first step
    /// writes them.
    /// </summary>
    private int shownPlaneSeconds = -1;

    /// <summary>The search for a floor took too long.</summary>
    public bool detectPlane_Overtime;

    public void UpdateScanningProgress(float value, bool forceUpdate)
    {
        if (forceUpdate || canUpdateScanningProgressBar)
        {
            ShowScanning(value, Scanning, flashes: false);
        }
    }

    public void HighlightScanningProgressBar()
    {
        canUpdateScanningProgressBar = false;
        ShowScanning(1f, ScanComplete, flashes: true);
    }

    public void ResetScanningProgressBar()
    {
        canUpdateScanningProgressBar = true;
        ShowScanning(0f, Scanning, flashes: false);
    }

    public void StartDetectPlane()
    {
        detectPlane_Timer = DETECT_PLANE_TIME;
        detectPlane_Overtime = false;
    }

    /// <summary>
    /// Exactly zero hides the countdown at the next step without raising detectPlane_Overtime,
    /// which needs a value below zero.
    /// </summary>
    public void StopDetectPlane() => detectPlane_Timer = 0f;

    private void SetUpAr()
    {
        if (System.missiontype != MissionType.AR)
        {
            return;
        }

        obSwitchDir.Active = false;
        btnFireAR.Active = true;
        // Forced, so that zero is drawn even while the bar is locked; the lock itself stays as it
        // was.
        UpdateScanningProgress(0f, true);
        ReadyHint();
        HideObjsForARBattle();
    }

    private void HideObjsForARBattle()
    {
        foreach (SceneObject thing in ObjsToHideInARBattle)
        {
            thing.Active = false;
        }

        // The whole gun panel rises with the count of bullets, which would else lie over the gun's picture.
        foreach (SceneObject part in corners.Child("Gun")!.Children)
        {
            // The offset is relative: a second call would lift the parts by 120 instead of 60.
            part.LocalPosition += new Vector3(0f, Raise, 0f);
        }
    }

    /// <summary>
    /// The mission type is tested first, so the AR table is asked only in AR battles.
    /// </summary>
    private void StepResetAr() =>
        btnResetAR.Active =
            System.missiontype == MissionType.AR
            && player.Object.Position.Length() > Strayed
            && !Config.ConfigManager.instance.configARMission.IsBonusWave(Battle.currWaveBattle + 1);

    private void ShowScanning(float value, int text, bool flashes)
    {
        ScanningProgress.Value = value;
        // A value of 0.456 reads as 46%.
        ScanningText.Text = $"{VUtil.GetString(text)} {Number((int)MathF.Round(value * 100f))}%";
        scanningFlash.ResetToBeginning();
        scanningFlash.On = flashes;
    }

    private void StepPlaneCountdown()
    {
        bool shown = detectPlane_Timer > 0f;
        if (shown != DetectPlaneCountdown.Active)
        {
            DetectPlaneCountdown.Active = scanning.Active = shown;
            if (!shown)
            {
                ReadyHint();
            }
        }

        if (!shown)
        {
            return;
        }

        detectPlane_Timer -= Clock.Delta;
        // Stays raised until the next StartDetectPlane. With 0.01 s left and a frame of 0.02 s the
        // timer becomes -0.01: the flag is raised, the labels show zero, and the next step hides
        // the panel.
        detectPlane_Overtime |= detectPlane_Timer < 0f;
        int seconds = Math.Max(0, (int)detectPlane_Timer);
        if (seconds != shownPlaneSeconds)
        {
            shownPlaneSeconds = seconds;
            DetectPlaneCountdown_Minute.Text = PairOf(seconds / 60);
            DetectPlaneCountdown_Second.Text = PairOf(seconds % 60);
        }
    }

    /// <summary>The next search gives its advice after a while.</summary>
    private void ReadyHint()
    {
        if (DetectPlaneCountdown.Child("Hint2") is { } hint)
        {
            hint.Get<Label>()!.Text = VUtil.GetString(FloorGlows);
            TweenScale grow = hint.Get<TweenScale>()!;
            grow.Delay = HintDelay;
            grow.ResetToBeginning();
            grow.On = true;
        }
    }
}
