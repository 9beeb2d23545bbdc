/*
 * Defines the queen's sounds as a list of recipes: the boss voice set made from her Throat,
 * followed by three of her own. Those three name a method that takes a Random and returns a
 * Signal. Bolt and Ward layer noise and tones, while Shriek mixes two voices.
 */
using SableFen.Art.Sound;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;

namespace SableFen.Art.Creatures;

/// <summary>The Mire Queen's voice.</summary>
public static class QueenSounds
{
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        .. VoiceSounds.OfBoss(
            new Throat("Queen")
            {
                Size = 1.18,
                Pitch = 1.55,
                Growl = 0.25,
                Balance = 0.61,
                Wet = 0.25,
            }
        ),
        new("Sound/Bosses/Shriek", -22, 1, Shriek),
        new("Sound/Bosses/QueenBolt", -22, 3, Bolt),
        new("Sound/Bosses/QueenWard", -24, 1, Ward),
    ];

    /// <summary>The crack of the spark, its sizzle, and thunder from close by.</summary>
    private static Signal Bolt(Random random)
    {
        var crack = Noise.White(random, 0.12).HighPass(900).Shape(Envelope.AttackDecay(0.0003, 0.11)).Normalize();
        // The crackle thins out from 3000 to about 33 by the end of its 0.9 s, as exp(-4.5) is
        // 0.011. Normalize comes before Drive so that Drive works on a known level.
        var sizzle = Noise.Crackle(random, 0.9, time => 3000 * Math.Exp(-time * 5)).HighPass(1200).Normalize().Drive(5);
        // The crack joins the rumble before Drive, so the two distort as one; the sizzle is added
        // after it and is spared that. The last Normalize evens out the level that the layers add
        // up to.
        return Noise
            .Brown(random, 1.5)
            .LowPass(Envelope.Glide(2600, 220, 0.12))
            .Shape(Envelope.Through((0, 1), (0.3, 0.6), (1.5, 0)))
            .Normalize()
            .Gain(0.6)
            .Add(crack, 0, 1.2)
            .Normalize()
            .Drive(2.2)
            .Add(sizzle, 0.01, 0.8)
            .Fade(0.001, 0.2)
            .Normalize();
    }

    /// <summary>A shield of marsh light opens: a fifth that slides up.</summary>
    private static Signal Ward(Random random) =>
        Oscillator
            .Sine(0.9, time => 300 + 160 * time)
            .Add(Oscillator.Sine(0.9, time => 452 + 240 * time), 0, 0.6)
            .Add(Noise.Pink(random, 0.9).Normalize(), 0, 0.4)
            .Shape(Envelope.Through((0, 0), (0.15, 1), (0.9, 0)))
            .Normalize();

    /// <summary>Folds driven so hard that the tone splits, over a growl of its own.</summary>
    private static Signal Shriek(Random random)
    {
        var shriek = new Voice(2.2)
        {
            Pitch = Envelope.Through((0, 210), (0.3, 470), (0.9, 560), (1.5, 430), (2.2, 170)),
            Pressure = Envelope.Through((0, 1.0), (0.2, 3.2), (1.5, 2.8), (2.2, 0.2)),
            Gesture = [(0, Formants.Er), (0.3, Formants.Eh), (1.2, Formants.Ah), (2.2, Formants.Uh)],
            Size = 0.92,
            Balance = 0.61,
            Breath = 0.35,
            Growl = 0.25,
        }.Speak(random);
        // It lasts the same 2.2 s as the shriek and lies far below it, peaking at 96 against 560.
        // Both draw from one Random, the shriek first, so swapping them can change how both sound.
        var growl = new Voice(2.2)
        {
            Pitch = Envelope.Through((0, 70), (0.4, 96), (2.2, 50)),
            Pressure = Envelope.Through((0, 1.0), (0.3, 2.6), (1.6, 2.2), (2.2, 0.2)),
            Gesture = [(0, Formants.Uh), (0.5, Formants.Ah), (2.2, Formants.Uh)],
            Size = 1.25,
            Balance = 0.40,
            Breath = 0.2,
            Growl = 0.3,
        }.Speak(random);
        return shriek.Add(growl, 0, 0.6).Drive(2.4);
    }
}
