using SableFen.Art.Characters;

namespace SableFen.Art.Sound.Voices;

/// <summary>Who speaks for the walkers: one throat for each of the people that they look like, by the name of that look.</summary>
public static class Throats
{
    /// <summary>The common dead: three men and three women, thin, heavy, old and young.</summary>
    public static readonly Throat[] Drifters =
    [
        // Talks through his nose, and hurries.
        new("Clerk")
        {
            Size = 0.93,
            Pitch = 1.18,
            Breath = 0.05,
            Pace = 0.88,
        },
        new("Docker")
        {
            Size = 1.20,
            Pitch = 0.74,
            Growl = 0.22,
            Pace = 1.12,
        },
        // Two young women: one sobs, the other screams.
        new("Student")
        {
            Size = 0.80,
            Pitch = 1.85,
            Breath = 0.22,
            Growl = -0.12,
            Pace = 1.05,
            Range = 0.8,
        },
        // Sixty years of pipe smoke.
        new("Fisherman")
        {
            Size = 1.04,
            Pitch = 0.92,
            Breath = 0.30,
            Balance = 0.405,
            Pace = 1.28,
        },
        // Heavy and past sixty. She has shouted up many stairs.
        new("Landlady")
        {
            Size = 0.92,
            Pitch = 1.36,
            Wet = 0.5,
            Growl = 0.16,
            Pace = 1.0,
            Range = 0.7,
        },
        new("Runner")
        {
            Size = 0.86,
            Pitch = 1.52,
            Breath = 0.08,
            Growl = 0.10,
            Balance = 0.64,
            Pace = 0.78,
            Range = 1.35,
        },
    ];

    /// <summary>Wide chests full of soot.</summary>
    public static readonly Throat[] Stokers =
    [
        new("Stoker")
        {
            Size = 1.10,
            Pitch = 0.82,
            Breath = 0.16,
            Growl = 0.15,
        },
        new("Fireman")
        {
            Size = 1.0,
            Pitch = 1.06,
            Breath = 0.30,
            Growl = 0.05,
            Pace = 0.85,
            Range = 1.2,
        },
        // She coughed for thirty years before the fever.
        new("Greaser")
        {
            Size = 0.88,
            Pitch = 1.48,
            Breath = 0.34,
            Growl = 0.10,
            Pace = 1.10,
            Range = 0.85,
        },
    ];

    /// <summary>They still give orders.</summary>
    public static readonly Throat[] Constables =
    [
        new("Riot")
        {
            Size = 1.14,
            Pitch = 0.74,
            Balance = 0.64,
            Breath = 0.02,
            Growl = 0.05,
        },
        new("Sergeant")
        {
            Size = 1.06,
            Pitch = 0.98,
            Balance = 0.64,
            Breath = 0.05,
            Growl = 0.18,
            Pace = 0.82,
            Range = 1.15,
        },
        // Used to being heard from one end of the block to the other.
        new("Warder")
        {
            Size = 0.92,
            Pitch = 1.42,
            Balance = 0.64,
            Breath = 0.04,
            Growl = 0.20,
            Pace = 0.90,
            Range = 1.1,
        },
    ];

    /// <summary>Which of its kind's voices somebody has. A look without a throat of its own speaks with that of another man or woman.</summary>
    public static int SpeakerOf(WalkerKind people, Look look)
    {
        Throat[] throats = people switch
        {
            WalkerKind.Machinist => Stokers,
            WalkerKind.Policeman => Constables,
            _ => Drifters,
        };
        int own = Array.FindIndex(throats, throat => throat.Name == look.Name);
        int[] fitting = own >= 0 ? [own] : [.. Enumerable.Range(0, throats.Length).Where(other => throats[other].IsWoman == look.Build.Bust > 0)];
        return fitting[look.Name.Length % fitting.Length];
    }
}
