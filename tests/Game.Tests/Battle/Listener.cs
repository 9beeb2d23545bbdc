using SableFen.Engine;

namespace SableFen.Game.Tests.Battle;

/// <summary>Hears the whole mix of a headless run, frame by frame.</summary>
internal sealed class Listener
{
    private const int FramesASecond = 60;

    private readonly SoundMixer mixer = new(isOffline: true);
    private readonly float[] block = new float[SoundClip.Rate / FramesASecond * 2];
    private readonly List<double> levels = [];
    private readonly List<string> began = [];

    public Listener()
    {
        SoundOutput.Mixer = mixer;
        mixer.VoiceMixed += (_, _) => { };
        mixer.VoiceBegan += (clip, _) => began.Add(clip.Name);
        Run.Current.Join(FramePhase.Drawing, Hear);
    }

    public void Forget() => levels.Clear();

    /// <summary>How often one of the sounds whose paths begin like this was heard.</summary>
    public int Began(string path) => began.Count(sound => sound.StartsWith(path, StringComparison.Ordinal));

    /// <summary>In seconds.</summary>
    public double LongestSilence()
    {
        const double heard = 0.0005; // RMS of a wind that can just be heard.
        int longest = 0,
            silent = 0;
        foreach (double level in levels)
        {
            silent = level < heard ? silent + 1 : 0;
            longest = Math.Max(longest, silent);
        }

        return (double)longest / FramesASecond;
    }

    private void Hear()
    {
        mixer.Render(block);
        levels.Add(Math.Sqrt(block.Average(sample => (double)sample * sample)));
    }
}
