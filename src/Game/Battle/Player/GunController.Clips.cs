using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>Plays clips on hands, gun and view. Shots and reloads play as fast as the gun works.</summary>
public sealed partial class GunController
{
    private ClipPlayer? handAnimation,
        gunAnimation;

    /// <summary>The player of the view's clips, and who else plays clips on it.</summary>
    public ClipPlayer? CameraAnimationShake;
    public CameraAnim? camIsPlaying;

    /// <summary>The scope is at the eye, or will be again once the bolt has been worked.</summary>
    public bool isZoomIn;

    /// <summary>The battle's last shot is shown in slow motion.</summary>
    public bool isLastHit;

    public void PlayHandAnimation(GunAnimIdx clip)
    {
        awaited = PlayOnce(handAnimation, clip, 0.1f, isRaising: clip == GunAnimIdx.HandChangeGunUp);
        if (awaited == null)
        {
            // A gun without this clip does without the movement, and is free again all the same.
            StartHandAnimationEvt((int)clip, NoClipTime);
        }
    }

    public void PlayGunAnimation(GunAnimIdx clip) =>
        PlayOnce(gunAnimation, clip, 0.1f, isRaising: clip == GunAnimIdx.GunChangeGunUp);

    public void PlayCamAnimation(GunAnimIdx clip) =>
        PlayOnce(CameraAnimationShake, clip, LengthOf(CameraAnimationShake, clip) > 0.2f ? 0.2f : 0.05f, isRaising: false);

    public void PlayHandAnimationLoop(GunAnimIdx clip)
    {
        awaited = null;
        bool rises = handAnimation?.IsPlayingClip(GunClipNames.Of(GunAnimIdx.HandChangeGunUp)) == true;
        PlayLoop(handAnimation, clip, rises ? 0.03f : 0.1f);
    }

    public void PlayGunAnimationLoop(GunAnimIdx clip)
    {
        float length = LengthOf(gunAnimation, clip);
        bool rises = gunAnimation?.IsPlayingClip(GunClipNames.Of(GunAnimIdx.GunChangeGunUp)) == true;
        PlayLoop(
            gunAnimation,
            clip,
            rises ? 0.03f
                : length > 0.2f ? 0.1f
                : length / 2
        );
    }

    public void PlayCamAnimationLoop(GunAnimIdx clip)
    {
        float length = LengthOf(CameraAnimationShake, clip);
        PlayLoop(CameraAnimationShake, clip, length > 0.2f ? 0.2f : length / 2);
    }

    /// <summary>For the last hit's slow motion: these loops begin when the present clips have ended.</summary>
    public void PlayHandSetLastHit(GunAnimIdx clip) => PlayAfterOthers(handAnimation, clip);

    public void PlayGunSetLastHit(GunAnimIdx clip) => PlayAfterOthers(gunAnimation, clip);

    public void PlayCamSetLastHit(GunAnimIdx clip) => PlayAfterOthers(CameraAnimationShake, clip);

    private void PlayAfterOthers(ClipPlayer? player, GunAnimIdx clip)
    {
        bool isShort = clip is GunAnimIdx.HandReload or GunAnimIdx.GunReload || LengthOf(player, clip) <= 0.2f;
        PlayLoop(player, clip, isShort ? 0.1f : 0.2f, QueueMode.AfterOthers);
    }

    private ClipState? PlayOnce(ClipPlayer? player, GunAnimIdx clip, float fade, bool isRaising)
    {
        ClipState? state = player?.CrossFadeQueued(GunClipNames.Of(clip), isRaising ? 0 : fade, QueueMode.Now);
        state?.Speed = SpeedOf(clip);
        player?.Wrap = WrapMode.Default;
        return state;
    }

    private void PlayLoop(ClipPlayer? player, GunAnimIdx clip, float fade, QueueMode when = QueueMode.Now)
    {
        if (player?.CrossFadeQueued(GunClipNames.Of(clip), fade, when) is { } state)
        {
            state.Speed = SpeedOf(clip);
            state.Wrap = WrapMode.Loop;
        }
    }

    private float SpeedOf(GunAnimIdx clip) =>
        clip switch
        {
            GunAnimIdx.HandShootStart
            or GunAnimIdx.HandShootIdle
            or GunAnimIdx.GunShootStart
            or GunAnimIdx.GunShootIdle
            or GunAnimIdx.HandSniperLoad
            or GunAnimIdx.GunSniperLoad
            or GunAnimIdx.AnimCamShotStart
            or GunAnimIdx.AnimCamShot => fireAnimSpeed,
            GunAnimIdx.HandReload or GunAnimIdx.GunReload => reloadAnimSpeed,
            _ => 1,
        };

    private static float LengthOf(ClipPlayer? player, GunAnimIdx clip) => player?.LengthOf(GunClipNames.Of(clip)) ?? 0;
}
