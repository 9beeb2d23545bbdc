/*
 * Synthesises the hound's noises from voices and filtered noise, without recordings. Recipes ties
 * a sound path to a method that takes a Random and returns a Signal, and that Random makes the
 * takes differ. Howl, Snarl and Yelp shape a Voice by curves over time, while Run mixes breaths
 * and claw clicks. Yelp serves both the death and the hurt sound, so a change to it is heard in
 * both.
 */
using SableFen.Art.Sound;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Creatures;

/// <summary>A howl, a snarl, a yelp, and claws that are heard before the pack is seen.</summary>
public static class HoundSounds
{
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        new("Sound/Zombies/Hound/Attack", -24, 3, Snarl) { IsInFront = true },
        new("Sound/Zombies/Hound/Death", -25, 2, random => Yelp(random).Add(Bodies.Fall(random).Normalize(), 0.3, 0.5)) { IsInFront = true },
        new("Sound/Zombies/Hound/Appear", -26, 2, Howl),
        new("Sound/Zombies/Hound/Hurt", -25, 3, random => Impacts.Flesh(random).Add(Yelp(random), 0.02, 0.6)),
        new("Sound/Zombies/Hound/Run", -30, 4, Run),
    ];

    /// <summary>It calls the pack: up, held, and down again.</summary>
    private static Signal Howl(Random random)
    {
        // The pitch curve scales with this one draw, so the call keeps its shape: 480 runs through
        // 240, 480, 451 and 264. The curves end at 1.5, the length of the voice; change them
        // together.
        var top = random.Between(430, 520);
        return new Voice(1.5)
        {
            Pitch = Envelope.Through((0, top * 0.5), (0.3, top), (0.9, top * 0.94), (1.5, top * 0.55)),
            Pressure = Envelope.Through((0, 0.8), (0.3, 2.2), (1.0, 2.0), (1.5, 0.1)),
            Gesture = [(0, Formants.Er), (0.35, Formants.Oo), (0.8, Formants.Aw), (1.5, Formants.Oo)],
            Size = 0.80,
            Balance = 0.70,
            Breath = 0.25,
            Growl = 0.2,
        }
            .Speak(random)
            .Drive(1.5);
    }

    /// <summary>Teeth closed, air forced past them, and a bark at the end.</summary>
    private static Signal Snarl(Random random)
    {
        var snarl = new Voice(1.15)
        {
            Pitch = Envelope.Through((0, 84), (0.6, 102), (0.9, 112), (1.15, 96)),
            Pressure = Envelope.Through((0, 0.6), (0.3, 1.7), (0.95, 2.3), (1.15, 0.3)),
            Gesture = [(0, Formants.Er), (0.8, Formants.Eh), (1.15, Formants.Er)],
            Size = 0.80,
            Balance = 0.405,
            Breath = 0.45,
            Growl = 0.4,
        }.Speak(random);
        // Its pitch leaps from 230 to 390 in 0.05 s, far above the snarl's 84 to 112, which sets
        // it apart as a bark.
        var bark = new Voice(0.24)
        {
            Pitch = Envelope.Through((0, 230), (0.05, 390), (0.24, 190)),
            Pressure = Envelope.Through((0, 2.4), (0.04, 3.0), (0.24, 0.1)),
            Gesture = [(0, Formants.Uh), (0.06, Formants.Ah), (0.24, Formants.Oo)],
            Size = 0.80,
            Balance = 0.61,
            Breath = 0.3,
            Growl = 0.1,
        }.Speak(random);
        // The bark enters 0.03 s before the snarl ends, so no gap opens between them. Drive comes
        // after the mix and so acts on both together.
        return snarl.Gain(0.8).Add(bark, 1.12, 1).Drive(2);
    }

    /// <summary>The hound loses: a yelp that breaks twice.</summary>
    private static Signal Yelp(Random random)
    {
        // Pitch falls, recovers and falls again: a top of 700 goes 420, 700, 525, 630, 315.
        var top = random.Between(620, 820);
        return new Voice(0.42)
        {
            Pitch = Envelope.Through((0, top * 0.6), (0.05, top), (0.2, top * 0.75), (0.27, top * 0.9), (0.42, top * 0.45)),
            Pressure = Envelope.Through((0, 1.8), (0.04, 2.6), (0.3, 1.4), (0.42, 0.1)),
            Gesture = [(0, Formants.Er), (0.06, Formants.Ah), (0.42, Formants.Oo)],
            Size = 0.74,
            Balance = 0.78,
            Breath = 0.2,
            Growl = 0.1,
        }
            .Speak(random)
            .Drive(1.5);
    }

    /// <summary>Two strides: breath in, breath out, and claws on wet stone between.</summary>
    private static Signal Run(Random random)
    {
        // Leaves room for the second stride, whose last breath ends at 0.40 + 0.17 + 0.20 = 0.77
        // s.
        var result = new Signal(0.85);
        for (var stride = 0; stride < 2; stride++)
        {
            var at = stride * 0.40;
            // The breath in is higher, shorter and half as loud as the breath out, which ends at
            // 0.37 s, before the next stride at 0.40.
            result.Add(Breath(random, random.Vary(1250, 0.08), 0.13), at, 0.45).Add(Breath(random, random.Vary(720, 0.08), 0.20), at + 0.17, 0.9);
            // Four footfalls in two quick pairs, 0.045 s apart within a pair.
            foreach (var step in (double[])[0, 0.045, 0.19, 0.235])
            {
                // Made afresh for each footfall, so no two clicks are the same take. Normalising
                // first lets the gain below alone set their level.
                var claws = Noise
                    .Crackle(random, 0.03, _ => 1900)
                    .BandPass(random.Vary(3900, 0.15), 1.1)
                    .Shape(Envelope.AttackDecay(0.0005, 0.025))
                    .Normalize();
                result.Add(claws, at + step, 0.34).Add(Solids.Thud(random, 140, 0.05), at + step, 0.28);
            }
        }

        // Normalising comes last, so the peak is measured after the fades.
        return result.Fade(0.003, 0.05).Normalize();
    }

    /// <summary>
    /// The swell's times are shares of the length, so short and long breaths have the same shape.
    /// </summary>
    private static Signal Breath(Random random, double hertz, double seconds) =>
        Noise.Pink(random, seconds).BandPass(hertz, 1.3).Shape(Envelope.Swell(seconds * 0.35, seconds, seconds * 0.5)).Normalize();
}
