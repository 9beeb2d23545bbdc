using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Fx;

public sealed partial class SoundManager
{
    /// <summary>One more overlapping play of a clip restarts its oldest source.</summary>
    private const int MaxSources = 5;

    /// <summary>Seconds in which that one dies away: cut off at once, a cry would end in a click.</summary>
    private const float OldestDies = 0.12f;

    /// <summary>A flame burns on while the trigger is held: its sound is one loop, never started over.</summary>
    private const string Flame = "Guns_FlameThrower_Shoot_0001";

    /// <summary>Seconds after which a flame goes out that no further shot has fed. Of game time, as those between two shots are.</summary>
    private const float FlameFed = 0.3f;

    /// <summary>Seconds in which it does.</summary>
    private const float FlameDies = 0.12f;

    /// <summary>The same for what goes on in the background.</summary>
    private const float LoopDies = 0.5f;

    /// <summary>No stone breaks twice alike, and a gun is almost the same each time.</summary>
    private static readonly Variation things = new(0, 0.08f),
        shots = new(0, 0.03f);

    private readonly Dictionary<string, SourcePool> dicNameAuPoolAu = [];
    private readonly SoundSource?[] aSLoopSound = new SoundSource?[3];
    private readonly HashSet<int> loopsLeft = [];

    private SoundSource? flame;
    private float flameUntil;

    /// <summary>Plays a sound once. Returns its length in seconds, or 0 when nothing was started, or not yet.</summary>
    public float PlayAudio2D(string filename, float delay = 0, float volume = 1, float addPitch = 0) =>
        Start(filename, delay, volume, addPitch, Hearing.Here);

    /// <summary>The same for what happens somewhere in the place.</summary>
    /// <param name="size">Metres up to which it is heard as it is; see <see cref="Hearing"/>.</param>
    public float PlayAt(
        Vector3 place,
        string filename,
        float delay = 0,
        float volume = 1,
        float addPitch = 0,
        float size = Hearing.Impact
    ) => Start(filename, delay, volume, addPitch, Hearing.From(place, size), things);

    private float Start(
        string filename,
        float delay,
        float volume,
        float addPitch,
        Hearing heard,
        Variation variation = default
    ) => Begin(filename, delay, volume, addPitch, heard, variation)?.Clip!.LengthSoFar ?? 0;

    /// <summary>Returns its source, or null when nothing was started.</summary>
    private SoundSource? Begin(string filename, float delay, float volume, float addPitch, Hearing heard, Variation variation)
    {
        if (!WantsEffects || GetFreeAudioClip(filename) is not { } clip)
        {
            return null;
        }

        SoundSource source = GetFreeAudioSource(filename);
        if (IsFlame(filename))
        {
            flame = source;
            flameUntil = Clock.Time + FlameFed;
            if (source.IsPlaying)
            {
                source.Volume = volume;
                return null;
            }

            source.Loop = true;
        }

        source.Stop(OldestDies);
        source.Clip = clip;
        source.Volume = volume * heard.Volume;
        source.Pitch = (1 + addPitch) * (filename.StartsWith("Sound/Interface/", StringComparison.Ordinal) ? MusicSpeed : 1);
        Place(source, filename, heard, variation);
        source.Play(delay);
        return source;
    }

    /// <summary>Plays a sound once and returns its source. With control, the source belongs to the caller from now on.</summary>
    public SoundSource? PlayAudio2DHaveControl(string filename, bool isControl) =>
        WantsEffects ? StartControlled(filename, isControl) : null;

    /// <summary>Lets a sound run once unheard.</summary>
    public void CacheAudio2D(string fileName)
    {
        if (GetFreeAudioClip(fileName) is { } clip)
        {
            SoundSource source = GetFreeAudioSource(fileName);
            source.Clip = clip;
            source.Volume = 0;
            source.Play();
        }
    }

    /// <summary>
    /// Three sounds can go on until they are stopped. They fall silent with the player's setting, and during an ad, but not with
    /// the battle's last shot: a place outlives it.
    /// </summary>
    public void PlayLoopSound(int slot, string filename)
    {
        if (!WantsEffects)
        {
            return;
        }

        SoundSource source = aSLoopSound[slot] ??= new SceneObject($"Sound/spin_{slot}", Object).Add<SoundSource>();
        if (!source.IsPlaying)
        {
            source.Clip = GetFreeAudioClip(filename);
            source.Loop = source.KeepsVolume = true;
            source.Volume = 1;
            source.Play();
        }
    }

    public void StopLoopSound(int slot) => aSLoopSound[slot]?.Stop(LoopDies);

    /// <summary>For a place that is left before the next one is there: its sound dies away as the music rises.</summary>
    public void LeaveLoopSound(int slot) => loopsLeft.Add(slot);

    private void StepLoops()
    {
        if (loopsLeft.Count > 0 && bgAuSourceSound is { IsPlaying: true })
        {
            foreach (int slot in loopsLeft)
            {
                aSLoopSound[slot]?.Stop(FadeSeconds);
            }

            loopsLeft.Clear();
        }

        foreach (SoundSource? source in aSLoopSound)
        {
            source?.IsMuted = IsMutedByAd || !WantsEffects;
        }
    }

    private void StepFlame()
    {
        if ((Clock.Time > flameUntil || Clock.IsPaused) && flame is { IsPlaying: true })
        {
            flame.Volume -= Clock.RealDelta / FlameDies;
            if (flame.Volume <= 0)
            {
                flame.Stop();
            }
        }
    }

    private SoundSource? StartControlled(string filename, bool isControl, Variation variation = default)
    {
        if (GetFreeAudioClip(filename) is not { } clip)
        {
            return null;
        }

        SoundSource source = GetFreeAudioSource(filename);
        if (isControl)
        {
            dicNameAuPoolAu[filename].Sources.Remove(source);
        }

        source.Stop();
        source.Clip = clip;
        Place(source, filename, Hearing.Here, variation);
        source.Play();
        return source;
    }

    private static void Place(SoundSource source, string filename, Hearing heard, Variation variation)
    {
        (source.Speaker, source.PitchVaries, source.IsInFront) = variation;
        source.Cutoff = heard.Cutoff;
        source.Room = RoomShareOf(filename) * heard.Room;
    }

    /// <summary>How much the place gets of a sound beside the player. Menus and music are in no place.</summary>
    private static float RoomShareOf(string path) =>
        path.Contains("_Shoot_", StringComparison.Ordinal) ? 0.33f
        : path.StartsWith("Sound/Interface/", StringComparison.Ordinal)
        || path.StartsWith("Sound/Music/", StringComparison.Ordinal)
            ? 0f
        : path.StartsWith("Sound/Player/", StringComparison.Ordinal) ? 0.1f
        : path.StartsWith("Sound/GunSounds/", StringComparison.Ordinal) ? 0.15f
        : 0.4f;

    private SoundSource GetFreeAudioSource(string nameAu)
    {
        if (!dicNameAuPoolAu.TryGetValue(nameAu, out SourcePool? pool))
        {
            pool = new SourcePool(new SceneObject(nameAu, Object));
            dicNameAuPoolAu[nameAu] = pool;
        }

        return pool.Next(staysWithFirst: IsFlame(nameAu));
    }

    private static bool IsFlame(string path) => path.Contains(Flame, StringComparison.Ordinal);

    /// <summary>How a clip's takes are chosen.</summary>
    /// <param name="Speaker">Whose, where it has several speakers.</param>
    /// <param name="IsInFront">Everything else steps back for it, also if it doesn't for the clip as such.</param>
    private readonly record struct Variation(int Speaker, float PitchVaries, bool IsInFront = false);

    /// <summary>The sources of one clip, used in turn.</summary>
    private sealed class SourcePool(SceneObject holder)
    {
        private int cursor;

        public List<SoundSource> Sources { get; } = [];

        public SoundSource Next(bool staysWithFirst)
        {
            cursor = cursor >= MaxSources ? 0 : cursor;
            if (staysWithFirst && Sources.Count > 0)
            {
                return Sources[0];
            }

            if (cursor < Sources.Count)
            {
                return Sources[cursor++];
            }

            // Sources handed to callers leave gaps, so the new one may stand before the cursor.
            SoundSource added = holder.Add<SoundSource>();
            Sources.Add(added);
            cursor++;
            return added;
        }
    }
}
