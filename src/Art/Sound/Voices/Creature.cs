using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Voices;

/// <summary>The body behind a voice. What it says is the same for all; who says it is heard at once.</summary>
public sealed record Creature(string Name)
{
    /// <summary>Length of the throat against a grown man's.</summary>
    public double Size { get; init; } = 1;

    public double Pitch { get; init; } = 1;

    /// <summary>Air that escapes past the folds, added to what the utterance has anyway.</summary>
    public double Breath { get; init; }

    public double Growl { get; init; }

    /// <summary>Balance of the folds, when this throat always breaks the same way.</summary>
    public double? Balance { get; init; }

    /// <summary>How much water stands in the chest.</summary>
    public double Wet { get; init; }

    /// <summary>The neighbour next door: an ordinary dead throat.</summary>
    public static readonly Creature Homeless = new("Homeless");

    /// <summary>All who sound different, named like the game's zombie models.</summary>
    public static readonly Creature[] Others =
    [
        // The stoker's chest is wide and full of soot.
        new("Machinist")
        {
            Size = 1.10,
            Pitch = 0.82,
            Breath = 0.16,
            Growl = 0.15,
        },
        // The constable still gives orders.
        new("Policeman")
        {
            Size = 1.14,
            Pitch = 0.74,
            Balance = 0.64,
            Breath = 0.02,
            Growl = 0.05,
        },
        new("Venom")
        {
            Size = 1.20,
            Pitch = 0.70,
            Breath = 0.05,
            Growl = 0.25,
            Wet = 0.55,
        },
        new("Boomer")
        {
            Size = 0.94,
            Pitch = 1.18,
            Breath = 0.25,
            Wet = 0.65,
        },
        new("Toad")
        {
            Size = 0.86,
            Pitch = 0.46,
            Growl = 0.45,
            Wet = 0.35,
        },
        new("Scientist")
        {
            Size = 0.96,
            Pitch = 1.28,
            Breath = 0.30,
            Balance = 0.62,
        },
        new("CrawlCeiling")
        {
            Size = 0.90,
            Pitch = 1.40,
            Breath = 0.45,
            Balance = 0.405,
        },
        new("Singer")
        {
            Size = 0.90,
            Pitch = 2.05,
            Balance = 0.64,
        },
        new("Chief")
        {
            Size = 1.42,
            Pitch = 0.52,
            Growl = 0.20,
            Balance = 0.41,
        },
        new("Queen")
        {
            Size = 1.18,
            Pitch = 1.55,
            Growl = 0.25,
            Balance = 0.61,
            Wet = 0.25,
        },
    ];

    public Signal Say(Voice voice, Random random)
    {
        var pitch = voice.Pitch;
        var sound = (
            voice with
            {
                Pitch = time => pitch(time) * Pitch,
                Size = voice.Size * Size,
                Breath = voice.Breath + Breath,
                Growl = Math.Min(0.8, voice.Growl + Growl),
                Balance = Balance ?? voice.Balance,
            }
        ).Speak(random);
        return Wet > 0 ? sound.Add(Liquids.Bubbles(random, voice.Seconds * 0.85, 55, 170, 800), 0.04, Wet * 0.6).Normalize() : sound;
    }
}
