using SableFen.Art.Sound.Synthesis;
using SableFen.Engine;

namespace SableFen.Game.Tests.Battle.Mix;

/// <summary>What a headless run of the game sounds like: the whole mix, and each kind of sound by itself.</summary>
internal sealed class MixRecording
{
    private const int FramesASecond = 60,
        SamplesAFrame = SoundClip.Rate / FramesASecond,
        PartsAFrame = 3,
        SamplesAPart = SamplesAFrame / PartsAFrame; // The mixer tells of no more at once.

    /// <summary>The stems of what the place answers, and of what grenades do.</summary>
    public const string Room = "Room",
        Explosions = "Explosions";

    private readonly SoundMixer mixer = new(isOffline: true);
    private readonly float[] block = new float[SamplesAPart * 2];
    private readonly List<float> left = [],
        right = [];
    private readonly Dictionary<string, List<float>> stems = [];

    /// <summary>Records every frame that the run takes from now on.</summary>
    public MixRecording(Run run)
    {
        SoundOutput.Mixer = mixer;
        mixer.VoiceMixed += (clip, voice) => Keep(StemOf(clip.Name), voice);
        mixer.VoiceBegan += (clip, form) => Sounds.Add(new HeardSound(Frames, clip.Name, form));
        mixer.RoomMixed += answer => Keep(Room, answer);
        run.Join(FramePhase.Drawing, Record);
    }

    /// <summary>The limiter's lowest gain in each frame.</summary>
    public List<float> LimiterGains { get; } = [];

    /// <summary>Each one that began.</summary>
    public List<HeardSound> Sounds { get; } = [];

    public int Frames => LimiterGains.Count;

    public static double SecondsOf(Range frames) => (double)(frames.End.Value - frames.Start.Value) / FramesASecond;

    public static int FramesOf(float seconds) => (int)(seconds * FramesASecond);

    /// <summary>
    /// "Shots" are the guns' reports; each piece of music is by itself, as is what <see cref="SoundKind"/> measures, and everything else
    /// is named after its folder.
    /// </summary>
    public static string StemOf(string path) =>
        path.Contains("_Shoot_", StringComparison.Ordinal) ? "Shots"
        : path == "Sound/World/Explosion" ? Explosions
        : path.Contains("/Music/", StringComparison.Ordinal) ? Path.GetFileName(path)
        : SoundKind.Of(path)?.Path ?? path.Split('/')[1];

    public IEnumerable<string> Stems => stems.Keys;

    public Signal[] Mix(Range frames) => [Part(left, frames), Part(right, frames)];

    /// <summary>As it goes into the mix, before the limiter. Silent when nothing of that kind was heard.</summary>
    /// <param name="name">With all that lie below it. An empty one is everything.</param>
    public Signal[] Stem(string name, Range frames)
    {
        Signal middle = new(new float[Part(left, frames).Length]);
        foreach ((string stem, List<float> samples) in stems)
        {
            if (name.Length == 0 || $"{stem}/".StartsWith($"{name}/", StringComparison.Ordinal))
            {
                Fill(samples, left.Count);
                middle.Add(Part(samples, frames));
            }
        }

        return [middle, middle];
    }

    private static Signal Part(List<float> samples, Range frames)
    {
        (int start, int count) = frames.GetOffsetAndLength(samples.Count / SamplesAFrame);
        return new Signal([.. samples.GetRange(start * SamplesAFrame, count * SamplesAFrame)]);
    }

    private static void Fill(List<float> samples, int length)
    {
        while (samples.Count < length)
        {
            samples.Add(0f);
        }
    }

    private void Record()
    {
        float lowest = 1f;
        for (int part = 0; part < PartsAFrame; part++)
        {
            mixer.Render(block);
            lowest = Math.Min(lowest, mixer.LimiterGain);
            for (int i = 0; i < block.Length; i += 2)
            {
                left.Add(block[i]);
                right.Add(block[i + 1]);
            }
        }

        LimiterGains.Add(lowest);
    }

    private void Keep(string name, ReadOnlySpan<float> voice)
    {
        if (!stems.TryGetValue(name, out List<float>? samples))
        {
            stems[name] = samples = [];
        }

        Fill(samples, left.Count + SamplesAPart);
        for (int i = 0; i < SamplesAPart; i++)
        {
            samples[left.Count + i] += (voice[i * 2] + voice[(i * 2) + 1]) / 2;
        }
    }
}
