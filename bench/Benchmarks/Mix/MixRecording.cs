using SableFen.Art.Sound.Synthesis;
using SableFen.Engine;

namespace SableFen.Benchmarks.Mix;

/// <summary>What a headless run of the game sounds like: the whole mix, and each kind of sound by itself.</summary>
internal sealed class MixRecording
{
    private const int FramesASecond = 60,
        SamplesAFrame = SoundClip.Rate / FramesASecond;

    private readonly SoundMixer mixer = new(isOffline: true);
    private readonly float[] block = new float[SamplesAFrame * 2];
    private readonly List<float> left = [],
        right = [];
    private readonly Dictionary<string, List<float>> stems = [];

    /// <summary>Records every frame that the run takes from now on.</summary>
    public MixRecording(Run run)
    {
        SoundOutput.Mixer = mixer;
        mixer.VoiceMixed += Keep;
        run.Join(FramePhase.Drawing, Record);
    }

    /// <summary>The limiter's lowest gain in each frame.</summary>
    public List<float> LimiterGains { get; } = [];

    public int Frames => LimiterGains.Count;

    public static double SecondsOf(Range frames) => (double)(frames.End.Value - frames.Start.Value) / FramesASecond;

    public static int FramesOf(float seconds) => (int)(seconds * FramesASecond);

    /// <summary>"Shots" are the guns' reports; each piece of music is by itself, and everything else is named after its folder.</summary>
    public static string StemOf(string path) =>
        path.Contains("_Shoot_", StringComparison.Ordinal) ? "Shots"
        : path.Contains("/Music/", StringComparison.Ordinal) ? Path.GetFileName(path)
        : path.Split('/')[1];

    public Signal[] Mix(Range frames) => [Part(left, frames), Part(right, frames)];

    /// <summary>As it goes into the mix, before the limiter. Silent when nothing of that kind was heard.</summary>
    public Signal[] Stem(string name, Range frames)
    {
        List<float> samples = stems.GetValueOrDefault(name, []);
        Fill(samples, left.Count);
        Signal middle = Part(samples, frames);
        return [middle, middle];
    }

    /// <summary>The mix, and beside it each kind of sound, as WAV files whose names begin like this.</summary>
    public void WriteTo(string path)
    {
        Signal[] mix = Mix(..);
        WavFile.Write(path + ".wav", mix[0].ToSamples(mix[1]), channels: 2);
        foreach (string stem in stems.Keys)
        {
            WavFile.Write($"{path}-{stem}.wav", Stem(stem, ..)[0].ToSamples(), channels: 1);
        }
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
        mixer.Render(block);
        LimiterGains.Add(mixer.LimiterGain);
        for (int i = 0; i < block.Length; i += 2)
        {
            left.Add(block[i]);
            right.Add(block[i + 1]);
        }
    }

    private void Keep(SoundClip clip, ReadOnlySpan<float> voice)
    {
        string name = StemOf(clip.Name);
        if (!stems.TryGetValue(name, out List<float>? samples))
        {
            stems[name] = samples = [];
        }

        Fill(samples, left.Count + SamplesAFrame);
        for (int i = 0; i < SamplesAFrame; i++)
        {
            samples[left.Count + i] += (voice[i * 2] + voice[(i * 2) + 1]) / 2;
        }
    }
}
