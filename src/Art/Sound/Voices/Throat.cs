using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Voices;

/// <summary>The body behind a voice. What it says is the same for all; who says it is heard at once.</summary>
public sealed record Throat(string Name)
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
    public static readonly Throat Drifter = new("Drifter");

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
