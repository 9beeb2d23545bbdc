using SableFen.Art.Sound.Mastering;
using SableFen.Art.Sound.Synthesis;
using SableFen.Engine;

namespace SableFen.Art.Sound;

/// <summary>How one sound is made, under the resource path that the game asks for.</summary>
/// <param name="Loudness">Its place in the mix: loudness of its loudest 0.4 s, in LUFS.</param>
/// <param name="Takes">Variations; the game plays another one each time.</param>
/// <param name="Make">Is told which take it makes, from 1.</param>
public sealed record Recipe(string Path, double Loudness, int Takes, Func<Random, int, Signal> Make)
{
    /// <summary>For takes that differ only by chance.</summary>
    public Recipe(string path, double loudness, int takes, Func<Random, Signal> make)
        : this(path, loudness, takes, (random, _) => make(random)) { }

    /// <summary>Its noise lies at -89 dB.</summary>
    private const int Grain = 4;

    /// <summary>Whether its end leads into its beginning: it is played for as long as it is wanted.</summary>
    public bool Loops { get; init; }

    /// <summary>Whatever else sounds steps back for it, and it for nothing: shots, what tells of a hit, and what warns.</summary>
    public bool IsInFront { get; init; }

    /// <summary>Bodies that have this sound in common. They make takes in turn, so there are as many of each.</summary>
    public int Speakers { get; init; } = 1;

    /// <summary>The same take always sounds the same.</summary>
    public Signal MakeTake(int take)
    {
        var seed = Path.Aggregate(17, (sum, letter) => unchecked((sum * 31) + letter)) + (take * 7919);
        var sound = Make(new Random(seed), take);
        return Loops ? Finish.Loop(sound, Loudness) : Finish.Effect(sound, Loudness);
    }

    public byte[] Pack()
    {
        var takes = Enumerable.Range(1, Takes).Select(take => MakeTake(take).ToSamples(grain: Grain)).ToArray();
        return SoundTracks.PackSpeakers(1, Speakers, takes);
    }
}
