using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Battle.Player;

/// <summary>The sniper's rifle: its bolt is worked after every shot, and the scope comes down for that and goes up again.</summary>
public sealed partial class GunController
{
    /// <summary>Seconds in which the shooter sees through the scope what he has hit.</summary>
    private const float ZOOMSHOOT_WAIT_TIME = 0.6f;

    /// <summary>Seconds at the end of the bolt's clip in which the next shot can go.</summary>
    private const float FreeAtBolt = 0.3f;

    /// <summary>The view in degrees with the zoom at 0 and at 1, and how fast it narrows and widens in a second.</summary>
    private const float Widest = 45f,
        minFieldOfView = 3f,
        Narrows = 700f,
        Widens = 190f;

    private const float FirstZoom = 0.8f;

    /// <summary>Degrees of one step of <see cref="ZoomCamera"/>.</summary>
    private const float FIELDOFVIEW_D = 10f;

    /// <summary>A reload waits for the scope to come down.</summary>
    private bool isZoomReload;

    /// <summary>The scope is at the eye, and the zoom leads the view.</summary>
    public bool isZoomCam { get; private set; }

    /// <summary>The view without a scope, and the last one through it.</summary>
    private float fieldOfView,
        curFieldOfView = Widest;

    /// <summary>Fighters have no scopes, whatever the player holds in other battles.</summary>
    public bool IsSniperGun() => gunID == GUNID.Sniper_AWM && !VSystem.instance.isInPvpBattle();

    /// <summary>The zoom that the player wants. Nobody else needs one.</summary>
    private float WantedZoom =>
        isEndBattle || kept != null || VSystem.instance.player?.AlreadyDead() != false
            ? 0f
            : MainUIEvent.Instance?.sendSlider.Value ?? 0f;

    /// <summary>The zoom button: up to the eye, or down. During the work at the bolt it decides what comes after.</summary>
    public void SniperZoom()
    {
        if (IsSniperGun())
        {
            MainUIEvent.Instance?.SetZoomValue(WantedZoom > 0f ? 0f : FirstZoom);
        }
    }

    /// <summary>The aim's sensitivity for the slider's zoom, in steps. The view itself is slowed by the field of view instead.</summary>
    public float UpdateSensitivity()
    {
        VSystem game = VSystem.instance;
        float divisor = (Math.Clamp(MainUIEvent.Instance?.sendSlider.Value ?? 0f, 0f, 1f) * 13f) + 1f;
        if (game.IsChinaTownMap())
        {
            divisor -= divisor switch
            {
                > 6f and <= 12f => 7f,
                > 4f and <= 6f => 3f,
                _ => 0f,
            };
        }

        return game.userData.sensitivity / (divisor <= 4f ? 1f : divisor);
    }

    /// <summary>Zooms in by one step, without the slider.</summary>
    public void ZoomCamera()
    {
        if (isZoomCam)
        {
            Eye.FieldOfView = MathF.Max(Eye.FieldOfView - FIELDOFVIEW_D, minFieldOfView);
        }
    }

    /// <summary>The scope follows the zoom: up as soon as there is any.</summary>
    private void UpdateZoomSlider()
    {
        if (!IsSniperGun() || IsRiding || MainUIEvent.Instance is not { } display)
        {
            return;
        }

        float zoom = WantedZoom;
        if (zoom > 0f && !isLastHit && handStatus == TwoHandStatus.Idle)
        {
            Request(TwoHandStatus.SniperZoomIn);
        }
        else if (zoom <= 0f && isZoomIn && handStatus == TwoHandStatus.SniperZoomIn)
        {
            isZoomIn = false;
            Request(TwoHandStatus.SniperZoomOut);
        }

        if (isZoomCam && zoom > 0f)
        {
            UpdateZoom(display, Math.Min(zoom, 1f));
        }
    }

    private void UpdateZoom(MainUIEvent display, float zoom)
    {
        display.zoomSlider.SetZoomSide(zoom);
        float goal = Widest - ((Widest - minFieldOfView) * zoom);
        float step = (curFieldOfView > goal ? -Narrows : Widens) * Clock.Delta;
        curFieldOfView = MathF.Abs(goal - curFieldOfView) <= MathF.Abs(step) ? goal : curFieldOfView + step;
        Eye.FieldOfView = curFieldOfView;
    }

    private void PlaySniper(TwoHandStatus status)
    {
        switch (status)
        {
            case TwoHandStatus.SniperLoad:
                Play(GunAnimIdx.HandSniperLoad, GunAnimIdx.GunSniperLoad);
                soundLoad = SoundManager.instance.GunLoad(gunLoader?.configAnim);
                soundLoad?.Pitch = fireAnimSpeed;
                break;
            case TwoHandStatus.SniperZoomIn:
                Play(GunAnimIdx.HandSniperZoomIn, GunAnimIdx.GunSniperZoomIn);
                break;
            case TwoHandStatus.SniperZoomOut:
                ShowScope(false);
                Play(GunAnimIdx.HandSniperZoomOut, GunAnimIdx.GunSniperZoomOut);
                break;
        }
    }

    /// <summary>The shot's clip is over.</summary>
    private void EndSniperShot()
    {
        if (isZoomIn)
        {
            StartRoutine(WaitShootSniper(ZOOMSHOOT_WAIT_TIME));
        }
        else
        {
            Request(TwoHandStatus.SniperLoad);
        }
    }

    private IEnumerator<Wait> WaitShootSniper(float time)
    {
        yield return Wait.Seconds(time);
        while (IsRiding)
        {
            yield return Wait.Frame;
        }

        Request(TwoHandStatus.SniperZoomOut);
    }

    private void EndSniperLoad()
    {
        bool isWanted = isZoomIn && !isLastHit && WantedZoom > 0f;
        isZoomIn = false;
        Request(isWanted ? TwoHandStatus.SniperZoomIn : TwoHandStatus.Idle);
    }

    private void EndSniperZoomIn()
    {
        isZoomIn = true;
        ShowScope(true);
        if (VTutorialManager.isActiveTutorial3)
        {
            VTutorialManager.CompleteTutorialSniper();
            VSystem.instance.SaveGame();
        }
    }

    private void EndSniperZoomOut()
    {
        if (isZoomReload)
        {
            isZoomReload = isZoomIn = false;
            BeginReload();
        }
        else
        {
            Request(isZoomIn ? TwoHandStatus.SniperLoad : TwoHandStatus.Idle);
        }
    }

    /// <summary>First the scope comes down.</summary>
    private void ReloadFromScope()
    {
        isZoomReload = true;
        Request(TwoHandStatus.SniperZoomOut);
    }

    /// <summary>Through the scope neither hands nor gun are seen, nor what comes out of the gun.</summary>
    private void ShowScope(bool shown)
    {
        fieldOfView = isZoomCam ? fieldOfView : Eye.FieldOfView;
        isZoomCam = shown;
        Eye.FieldOfView = shown ? curFieldOfView : fieldOfView;
        MainUIEvent.Instance?.ShowZoomSniperUI(shown);
        HandsCamera.On = !shown;
    }

    private static Camera Eye => VSystem.instance.player!.mainCamera;
}
