/*
 * Runs the hands and the gun as a chain of statuses. SetStatusAndPlayAni cancels what was pending,
 * plays the clips through PlayStatus and then sets handStatus, at once or after a delay. When the
 * hands' clip ends, EndHandAnimationEvt or the timed WaitForEndAnimation calls GoOnFrom, which
 * picks the next status and usually requests it through the same entry. The fields awaited and
 * delayed keep replaced clips and overtaken statuses from acting late, so a status should be
 * changed through SetStatusAndPlayAni and not by writing handStatus.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Player;

/// <summary>
/// What hands and gun do. Each status plays its clips, and the end of the hands' clip leads on to the next. A new status cancels
/// whatever would have followed the one before.
/// </summary>
public sealed partial class GunController
{
    private const float NoClipTime = 0.3f;

    /// <summary>
    /// The status that counts. While PlayStatus runs it still holds the one before, and with a
    /// delay it does so until the delay is over.
    /// </summary>
    public TwoHandStatus handStatus = TwoHandStatus.Idle;
    private TwoHandStatus curHandStatus = TwoHandStatus.Idle;

    /// <summary>The clip of the hands whose end is waited for; none while they rest or repeat a loop.</summary>
    private ClipState? awaited;

    /// <summary>Its clips already play, but it does not count yet.</summary>
    private SetStatusEvent? delayed;

    /// <summary>True once after each change of status.</summary>
    public bool IsChangeHandStatus()
    {
        // Asking uses the change up: a second call sees false, and a status that changed and came
        // back between two calls goes unnoticed.
        bool changed = handStatus != curHandStatus;
        curHandStatus = handStatus;
        return changed;
    }

    public bool isShooting() => handStatus is TwoHandStatus.ShootStart or TwoHandStatus.ShootIdle or TwoHandStatus.ShootEnd;

    /// <summary>The hands may leave what they do for a reload.</summary>
    private bool IsAtHand => handStatus is TwoHandStatus.Idle or TwoHandStatus.SniperZoomIn || isShooting();

    public void SetStatusAndPlayAni(SetStatusEvent evt)
    {
        StopReloadSounds();
        // WaitForEndAnimation does not check awaited, so a wait left running would lead on from a
        // clip that has already been replaced.
        StopRoutine(nameof(SetStatus));
        StopRoutine(nameof(WaitForEndAnimation));
        StopRoutine(nameof(WaitShootSniper));
        // A delayed status that is overtaken never reaches handStatus, but its callback still
        // runs, so a shot right after a reload does not lose OnReloadEnd. The field is emptied
        // first, so that a callback which sets a status itself is not called again.
        SetStatusEvent? overtaken = delayed;
        delayed = null;
        overtaken?.callback?.Invoke();
        PlayStatus(evt.stt);
        // This follows the new status without its delay: when a reload ends, the weight is free at
        // once, while handStatus stays Reloading for another 0.2 seconds.
        Weight?.IsBusy = evt.stt == TwoHandStatus.Reloading;
        if (evt.delayTime > 0)
        {
            // Only a status with a delay has its callback run, either by SetStatus at the end of
            // the wait or by the status that overtakes it.
            delayed = evt;
            StartRoutine(SetStatus(evt));
        }
        else
        {
            handStatus = evt.stt;
        }
    }

    /// <summary>A clip of the hands comes to its end. One that has been replaced has nothing to say any more.</summary>
    public void EndHandAnimationEvt(int animIdx)
    {
        if (awaited != null && handAnimation?.Sender == awaited)
        {
            // Emptied before going on, so that a clip leads on only once and nothing set by
            // GoOnFrom is wiped afterwards.
            awaited = null;
            GoOnFrom((GunAnimIdx)animIdx);
        }
    }

    /// <summary>For clips whose end is not marked: it comes after this time.</summary>
    public void StartHandAnimationEvt(int animIdx, float timeLength) => StartRoutine(WaitForEndAnimation(animIdx, timeLength));

    /// <summary>The battle's last hit is being shown.</summary>
    public void SetLastHit() => isLastHit = true;

    /// <summary>
    /// The order of the cases matters, since one clip can lead to different places. HandShootStart
    /// only sets a flag while a gun of three steps is firing, goes to the bolt or the scope for a
    /// sniper rifle, and otherwise returns to Idle.
    /// </summary>
    private void GoOnFrom(GunAnimIdx ended)
    {
        switch (ended)
        {
            case GunAnimIdx.HandShootStart when isStartShooting:
                isShootStartDone = true;
                break;
            case GunAnimIdx.HandShootStart when IsSniperGun():
                EndSniperShot();
                break;
            case GunAnimIdx.HandShootStart or GunAnimIdx.HandShootEnd:
                Request(TwoHandStatus.Idle);
                break;
            case GunAnimIdx.HandReload:
                SetStatusAndPlayAni(new SetStatusEvent(TwoHandStatus.Idle, 0.2f, OnReloadEnd));
                break;
            case GunAnimIdx.HandThrowGrenadeStart:
                Request(TwoHandStatus.ThrowGrenadesIdle);
                break;
            case GunAnimIdx.HandThrowGrenadeIdle:
                Request(TwoHandStatus.ThrowGrenadesEnd);
                break;
            case GunAnimIdx.HandThrowGrenadeEnd:
                EndThrow();
                break;
            case GunAnimIdx.HandChangeGunUp:
                Request(TwoHandStatus.Idle);
                MainUIEvent.Instance?.ShowTargetPanel(0);
                break;
            // Both ways of putting the gun down share this clip, and only handStatus tells them
            // apart: for a grenade the models are hidden and stay loaded, for a change of gun
            // UnLoadGun takes over.
            case GunAnimIdx.HandChangeGunDown when handStatus == TwoHandStatus.TakeGunDownThrowGrenades:
                gunModel.SetActiveWithChildren(false);
                gunModelL.SetActiveWithChildren(false);
                grenadeModel.SetActiveWithChildren(true);
                Request(TwoHandStatus.ThrowGrenadesStart);
                break;
            case GunAnimIdx.HandChangeGunDown:
                UnLoadGun();
                break;
            case GunAnimIdx.HandSniperLoad:
                EndSniperLoad();
                break;
            case GunAnimIdx.HandSniperZoomIn:
                EndSniperZoomIn();
                break;
            case GunAnimIdx.HandSniperZoomOut:
                EndSniperZoomOut();
                break;
        }
    }

    private void Request(TwoHandStatus status) => SetStatusAndPlayAni(new SetStatusEvent(status));

    private void PlayStatus(TwoHandStatus status)
    {
        // Boss blows and blasts shake the view with clips of their own, which shots do not cut short.
        bool isViewFree = camIsPlaying?.isPlayingAnim() != true;
        switch (status)
        {
            case TwoHandStatus.BringGunUp:
                PlaceHands(forGrenade: false);
                Play(GunAnimIdx.HandChangeGunUp, GunAnimIdx.GunChangeGunUp);
                break;
            case TwoHandStatus.Idle:
                PlayHandAnimationLoop(GunAnimIdx.HandIdle);
                PlayGunAnimationLoop(GunAnimIdx.GunIdle);
                break;
            case TwoHandStatus.ShootStart:
                // For a gun of three steps both flags are true from here on, so ShootIdle may play
                // even before the start clip ends. For other guns both are false, and the end of
                // the clip leads away from the shot.
                isShootStartDone = isStartShooting = isShoot3Steps;
                Play(GunAnimIdx.HandShootStart, GunAnimIdx.GunShootStart, isViewFree ? GunAnimIdx.AnimCamShotStart : null);
                break;
            // Entering the loop uses isShootStartDone up, so a repeated ShootIdle matches no case
            // and leaves the running clips alone, though handStatus is still set.
            case TwoHandStatus.ShootIdle when isShoot3Steps && isShootStartDone:
                isShootStartDone = false;
                PlayHandAnimationLoop(GunAnimIdx.HandShootIdle);
                PlayGunAnimationLoop(GunAnimIdx.GunShootIdle);
                if (isViewFree)
                {
                    PlayCamAnimationLoop(GunAnimIdx.AnimCamShot);
                }

                break;
            case TwoHandStatus.ShootEnd:
                isStartShooting = false;
                Play(GunAnimIdx.HandShootEnd, GunAnimIdx.GunShootEnd, isViewFree ? GunAnimIdx.AnimCamShotEnd : null);
                break;
            case TwoHandStatus.Reloading:
                isStartShooting = false;
                Play(GunAnimIdx.HandReload, GunAnimIdx.GunReload, isViewFree ? GunAnimIdx.AnimCamShotEnd : null);
                MainUIEvent.Instance?.HideTargetPanel(0);
                break;
            case TwoHandStatus.TakeGunDownThrowGrenades or TwoHandStatus.TakeGunDownChangeGun:
                Play(GunAnimIdx.HandChangeGunDown, GunAnimIdx.GunChangeGunDown);
                MainUIEvent.Instance?.HideTargetPanel(0);
                break;
            case TwoHandStatus.ThrowGrenadesStart:
                PlaceHands(forGrenade: true);
                PlayHandAnimation(GunAnimIdx.HandThrowGrenadeStart);
                break;
            case TwoHandStatus.ThrowGrenadesIdle:
                PlayHandAnimation(GunAnimIdx.HandThrowGrenadeIdle);
                break;
            // The grenade leaves the hand as this clip begins; its end only leads to EndThrow.
            case TwoHandStatus.ThrowGrenadesEnd:
                PlayHandAnimation(GunAnimIdx.HandThrowGrenadeEnd);
                grenadeModel.SetActiveWithChildren(false);
                Hands.LetGo();
                VSystem.instance.player?.OnThrowingGrenades();
                break;
            case TwoHandStatus.SniperLoad or TwoHandStatus.SniperZoomIn or TwoHandStatus.SniperZoomOut:
                PlaySniper(status);
                break;
        }
    }

    private void Play(GunAnimIdx hands, GunAnimIdx gun, GunAnimIdx? view = null)
    {
        PlayHandAnimation(hands);
        PlayGunAnimation(gun);
        if (view is { } shake)
        {
            PlayCamAnimation(shake);
        }
    }

    private IEnumerator<Wait> SetStatus(SetStatusEvent evt)
    {
        yield return Wait.Seconds(evt.delayTime);
        // Emptied before the callback, which may set a new status: that would otherwise take this
        // one for overtaken and run the callback twice.
        delayed = null;
        handStatus = evt.stt;
        evt.callback?.Invoke();
    }

    private IEnumerator<Wait> WaitForEndAnimation(int animIdx, float timeLength)
    {
        yield return Wait.Seconds(timeLength);
        GoOnFrom((GunAnimIdx)animIdx);
    }
}
