using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Tutorial;

/// <summary>
/// A step of the first game's step tutorial, on the control that it is about. Whoever drives it gives it its row, shows it, and
/// calls <see cref="UpdateByTutorial"/> in every frame.
/// </summary>
public class TutorialNode : Component
{
    private const int SecondsUntilNext = 3;

    public int idControl;
    public TutorialConfig? myconfig;

    /// <summary>What the overlay leaves clear; the node's own when none is given.</summary>
    public TouchArea? targetCol;

    private bool isEnd,
        isDelayOver;
    private long timeTouchCont;

    public bool isShowing { get; private set; }

    /// <summary>Touches that have counted.</summary>
    public int useCount { get; protected set; }

    /// <summary>Milliseconds at which it was shown, and first pressed.</summary>
    public long secondLive { get; private set; }

    /// <inheritdoc cref="secondLive"/>
    public long useInSecond { get; private set; }

    public TutorialNodeOB? tutorialNodeUI { get; private set; }

    protected static UserData Player => VSystem.instance.userData;

    protected virtual int SavedStep => Player.tutorialStep;

    /// <summary>On the control of this id drags count, and clicks do not.</summary>
    protected virtual int DraggedControl => 1;

    protected bool IsReached => myconfig == null || SavedStep >= myconfig.step;

    public virtual void UpdateByTutorial()
    {
        if (!isShowing || myconfig == null)
        {
            return;
        }

        if (myconfig.useCount != 0 && useCount >= myconfig.useCount && !isEnd)
        {
            isEnd = true;
            EndShow();
        }
        else if (myconfig.isShowNext == 1 && VUtil.GetNumberOfSecondsFromMilestone() > timeTouchCont)
        {
            tutorialNodeUI?.lbTouchToContinue.Object.Active = true;
        }
    }

    public void ShowMe()
    {
        if (myconfig is not { } row || IsDestroyed)
        {
            return;
        }

        isShowing = true;
        if (row.delay != 0 && !isDelayOver)
        {
            isDelayOver = true;
            VSystem.instance.StartCoroutine_Temp(VUtil.Delay(row.delay, ShowMe));
            return;
        }

        if ((tutorialNodeUI ??= VTutorialManager.CreateTutorialNodeOB()) is not { } overlay)
        {
            return;
        }

        overlay.Object.Name = $"tutorialNodeOB {idControl}";
        overlay.tuto = this;
        overlay.Show(row, Touches.CentreOf(Object));
        (useCount, useInSecond, secondLive) = (0, 0, VUtil.GetNumberOfMiliSecondsFromMilestone());
        if ((targetCol ?? Object.Get<TouchArea>()) is { } framed)
        {
            Frame(overlay, Cutout.BoundsOf(framed));
        }

        if (row.isPause == 1)
        {
            VTutorialManager.PauseAllZombie();
        }

        if (row.isShowNext == 1)
        {
            overlay.AutoHideFinger();
            timeTouchCont = VUtil.GetNumberOfSecondsFromMilestone() + SecondsUntilNext;
        }

        SetIsTutorialPlay(true);
        VSystem.instance.autoPlay.CheckNewAction();
    }

    /// <summary>Ends the step. All controls stay locked until the driver shows the next one, or completes the tutorial.</summary>
    public void EndShow()
    {
        VTutorialManager.LockAllControl(true);
        Advance();
        isShowing = false;
        if (myconfig?.isPause == 1)
        {
            VTutorialManager.ResumeAllZombie();
        }

        if (tutorialNodeUI != null)
        {
            VTutorialManager.FreeTutorialNodeOB(tutorialNodeUI);
            tutorialNodeUI = null;
        }

        Remove();
    }

    public void OnClick() => Count(idControl != DraggedControl);

    public void OnDrag(Vector2 delta) => Count(idControl == DraggedControl && delta != Vector2.Zero);

    public virtual void OnPress(bool pressed)
    {
        if (!pressed)
        {
            Count(idControl != DraggedControl);
        }
        else if (IsReached && isShowing && idControl != DraggedControl && useInSecond == 0)
        {
            useInSecond = VUtil.GetNumberOfMiliSecondsFromMilestone();
        }
    }

    protected virtual void SetIsTutorialPlay(bool isTutorialPlay) => VTutorialManager.isTutorialPlay = isTutorialPlay;

    protected virtual void Advance() => VTutorialManager.AdvanceFirstGame();

    protected virtual void Frame(TutorialNodeOB overlay, Area control) => overlay.Frame(control, control.Inset(-Metrics.Gap));

    private void Count(bool counts) => useCount += counts && IsReached && isShowing ? 1 : 0;
}
