using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Voices;

/// <summary>The body behind a voice. What it says is the same for all; who says it is heard at once.</summary>
public sealed record Throat(string Name)
{
    /// <summary>Length of the throat against a grown man's.</summary>
    public double Size { get; init; } = 1;

    public double Pitch { get; init; } = 1;

    public bool IsWoman => Pitch > 1.25;

    /// <summary>Air that escapes past the folds, added to what the utterance has anyway.</summary>
    public double Breath { get; init; }

    public double Growl { get; init; }

    /// <summary>Balance of the folds, when this throat always breaks the same way.</summary>
    public double? Balance { get; init; }

    /// <summary>How much water stands in the chest.</summary>
    public double Wet { get; init; }

    /// <summary>How long it takes for everything, against the others.</summary>
    public double Pace { get; init; } = 1;

    /// <summary>How far its pitch goes up and down, against the others: 0 would be one tone.</summary>
    public double Range { get; init; } = 1;

    public Signal Say(Voice voice, Random random)
    {
        // The pitch around which the dead speak.
        const double middle = 110;
        var (pitch, pressure, pace) = (voice.Pitch, voice.Pressure, random.Vary(Pace, 0.15));
        var sound = (
            voice with
            {
                Seconds = voice.Seconds * pace,
                Pitch = time => middle * Math.Pow(pitch(time / pace) / middle, Range) * Pitch,
                Pressure = time => pressure(time / pace),
                Gesture = [.. voice.Gesture.Select(point => (point.Time * pace, point.Mouth))],
                Size = voice.Size * Size,
                Breath = voice.Breath + Breath,
                Growl = Math.Clamp(voice.Growl + Growl, 0, 0.8),
                Balance = Balance ?? voice.Balance,
            }
        ).Speak(random);
        return Wet > 0 ? sound.Add(Liquids.Bubbles(random, sound.Seconds * 0.85, 55, 170, 800), 0.04, Wet * 0.6).Normalize() : sound;
    }
}
