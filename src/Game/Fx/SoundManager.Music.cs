using SableFen.Art.Sound;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Fx;

public sealed partial class SoundManager
{
    private const float FadeSeconds = 2;

    /// <summary>Seconds for which a fanfare's last chord dies away.</summary>
    private const float RingsOut = 2.6f;

    /// <summary>Danger that is forgotten each second, as a share of what there is.</summary>
    private const float Calming = 0.08f;

    /// <summary>Layers of the battle's music join and leave within this many seconds for all of them.</summary>
    private const float LayerSeconds = 8;

    private SoundSource? bgAuSourceSound;
    private float fadeFrom;
    private float fadeTo;

    /// <summary>How much of the fade is over. Below 0 it is still to begin.</summary>
    private float fadePart = 1;
    private bool fadesInGameTime;
    private float danger;
    private BattlePart battlePart;
    private float untilResult;

    /// <summary>No battle is as long as its music, nor is a look at the map: each goes on where it left off, in seconds.</summary>
    private readonly Dictionary<SoundClip, float> leftOff = [];

    /// <summary>A scene begins with its own music.</summary>
    private enum BattlePart
    {
        Fight,
        Decided,
        Result,
    }

    private static SceneID Scene => VSystem.instance is { } system ? system.curSceneID : SceneID.Splash;

    private EffectID TrackOfScene =>
        Scene is SceneID.Map or SceneID.Splash or SceneID.End || battlePart == BattlePart.Result
            ? EffectID.s_InMap
            : EffectID.s_InBattle_Train;

    /// <summary>An ad is showing. This is apart from the player's setting, which may be saved meanwhile.</summary>
    public bool IsMutedByAd { get; set; }

    /// <summary>Follows the player's music setting and the scene. Asked after every loading and every change of the setting.</summary>
    public void SetEnableSoundBG()
    {
        if (!WantsMusic || Scene is SceneID.Splash or SceneID.End || battlePart == BattlePart.Decided)
        {
            StopSoundBack();
            return;
        }

        bgAuSourceSound ??= PlayBGMusic2DHaveControl(VUtil.GetPathEffByID(TrackOfScene), true);
        PlayBackSound();
    }

    /// <summary>Plays a piece of music and returns its source. With control, the source belongs to the caller from now on.</summary>
    public SoundSource? PlayBGMusic2DHaveControl(string filename, bool isControl) =>
        WantsMusic ? StartControlled(filename, isControl) : null;

    /// <summary>Fades the music to a volume within two seconds.</summary>
    public void SetBackSoundVolume(float volume)
    {
        if (WantsMusic)
        {
            Fade(volume);
        }
    }

    /// <summary>The same after some game time.</summary>
    public void SetBackSoundVolume(float volume, float delay) => StartRoutine(SetBackSoundVolumeLater(volume, delay));

    /// <summary>Fades to silence. The music runs on unheard.</summary>
    public void StopSoundBack() => Fade(0);

    public void ForceStopSoundBack() => bgAuSourceSound?.Stop();

    public void PauseSoundBack() => bgAuSourceSound?.Pause();

    /// <summary>The last shot has fallen, and its music fades. Menus that close now must not bring it back.</summary>
    public void EndBattleMusic()
    {
        battlePart = BattlePart.Decided;
        StopSoundBack();
        if (WantsMusic)
        {
            InitEff(VUtil.GetPathEffByID(EffectID.s_InMap)); // The result is read to it. After a first battle it has yet to be made.
        }
    }

    /// <summary>
    /// Something is still shown before the result: the music fades with the end of that, and leaves no hole before the fanfare.
    /// </summary>
    /// <param name="seconds">Which this takes.</param>
    /// <param name="inGameTime">A slow machine takes longer to show it.</param>
    public void EndBattleMusic(float seconds, bool inGameTime)
    {
        EndBattleMusic();
        (fadePart, fadesInGameTime) = (1f - (seconds / FadeSeconds), inGameTime);
    }

    /// <summary>The result is read to the music of the map, which then plays on there.</summary>
    /// <param name="fanfare">Seconds of the one that has just begun. The music rises while it rings out.</param>
    public void PlayResultMusic(float fanfare)
    {
        battlePart = BattlePart.Decided;
        untilResult = Math.Max(fanfare - RingsOut, FadeSeconds);
    }

    /// <summary>For a map that is left at once, no music is made: that would take the first battle's loading time and memory.</summary>
    private void BeginScene()
    {
        battlePart = BattlePart.Fight;
        untilResult = 0;
        if (!LoadingManager.instance.IsPassingMap || SoundLibrary.IsMade(VUtil.GetPathEffByID(TrackOfScene)))
        {
            SetEnableSoundBG();
        }
    }

    /// <summary>Its music and its place have died away, and the map's background work needs the memory.</summary>
    private static IEnumerator<Wait> ReleaseBattle()
    {
        yield return Wait.RealSeconds(FadeSeconds * 2);
        SoundLibrary.ReleaseLong();
    }

    private IEnumerator<Wait> SetBackSoundVolumeLater(float volume, float delay)
    {
        yield return Wait.Seconds(delay);
        SetBackSoundVolume(volume);
    }

    private void PlayBackSound()
    {
        if (bgAuSourceSound == null)
        {
            return;
        }

        SoundClip? clip = GetFreeAudioClip(VUtil.GetPathEffByID(TrackOfScene));
        if (bgAuSourceSound.Clip != clip)
        {
            if (bgAuSourceSound.Clip is { } left)
            {
                leftOff[left] = bgAuSourceSound.PlayedSeconds % left.Length;
                StopLayers(FadeSeconds);
            }

            if (IsBattleMusic)
            {
                StartRoutine(ReleaseBattle());
            }

            // What follows may begin in its middle, so it rises while the other one dies away.
            bgAuSourceSound.Stop(FadeSeconds);
            danger = bgAuSourceSound.Intensity = bgAuSourceSound.Volume = 0;
            bgAuSourceSound.Clip = clip;
        }

        bgAuSourceSound.Pitch = MusicSpeed;
        bgAuSourceSound.Loop = true;
        SetBackSoundVolume(1);
        if (!bgAuSourceSound.IsPlaying)
        {
            bgAuSourceSound.Play(fromSeconds: clip == null ? 0 : leftOff.GetValueOrDefault(clip));
        }
    }

    private void Fade(float volume)
    {
        if (bgAuSourceSound != null)
        {
            fadeFrom = bgAuSourceSound.Volume;
            fadeTo = volume;
            fadePart = 0;
            fadesInGameTime = false;
        }
    }

    /// <summary>Mostly on real time: menus that hold the game still must not hold its music.</summary>
    private void StepMusic()
    {
        danger = Math.Max(0, danger - (danger * Calming * Clock.Delta));
        if (untilResult > 0 && (untilResult -= Clock.RealDelta) <= 0)
        {
            battlePart = BattlePart.Result;
            SetEnableSoundBG();
        }

        if (bgAuSourceSound == null)
        {
            return;
        }

        bgAuSourceSound.IsMuted = IsMutedByAd;
        if (fadePart < 1)
        {
            fadePart = Math.Min(1, fadePart + ((fadesInGameTime ? Clock.Delta : Clock.SeenDelta) / FadeSeconds));
            bgAuSourceSound.Volume = fadeFrom + ((fadeTo - fadeFrom) * Math.Max(0, fadePart));
        }

        float change = Clock.RealDelta / LayerSeconds;
        bgAuSourceSound.Intensity += Math.Clamp(danger - bgAuSourceSound.Intensity, -change, change);
    }

    /// <summary>What is heard in a battle tells how dangerous it is: the music adds its layers by that.</summary>
    private void Alarm(float amount) => danger = Math.Min(1, danger + amount);
}
