/*
 * Synthesises the drowned man's noises from random noise and ready-made impacts and bubbles.
 * Recipes names each sound and the method that makes it, beside the voice sounds derived from one
 * throat. Each method shapes its layers, brings most of them to a common level, and mixes them
 * with a start time in seconds and a gain. The result is faded at both ends and normalised last,
 * so gains inside a method set only the balance between its layers.
 */
using SableFen.Art.Sound;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Creatures;

/// <summary>Water in the chest, water in every step, and the gas that ends it.</summary>
public static class DrownedSounds
{
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        .. VoiceSounds.Of(
            new Throat("Drowned")
            {
                Size = 0.94,
                Pitch = 1.18,
                Breath = 0.25,
                Wet = 0.65,
            }
        ),
        new("Sound/Zombies/Drowned/Wade", -28, 4, Wade),
        new("Sound/Zombies/Drowned/Fuse", -24, 2, Fuse) { IsInFront = true },
        new("Sound/World/DrownedBurst", -17, 3, Burst),
    ];

    /// <summary>A bare foot comes down, and a barrel of water follows it.</summary>
    private static Signal Wade(Random random)
    {
        // The band climbs from 300 to 900 Hz in the first 0.2 s and sinks to 260, as a wave that
        // rushes up and drains off.
        var swash = Noise.Pink(random, 0.7).BandPass(Envelope.Through((0, 300), (0.2, 900), (0.7, 260)), 0.9).Shape(Envelope.Swell(0.18, 0.7, 0.4)).Normalize();
        var slap = Impacts.Flesh(random).Normalize();
        // The starts are staggered: thud at once, slap after 4 ms, swash after 60 ms, bubbles
        // after 120 ms. The last layer ends at about 0.82 s, inside the 0.9 s.
        return new Signal(0.9)
            .Add(Solids.Thud(random, 68, 0.16), 0, 0.8)
            .Add(slap, 0.004, 0.5)
            .Add(swash, 0.06, 0.55)
            .Add(Liquids.Bubbles(random, 0.7, 34, 95, 420), 0.12, 0.9)
            .Fade(0.002, 0.08)
            .Normalize();
    }

    /// <summary>Skin that creaks like a rope, gas that finds the first hole, and everything inside coming to the boil.</summary>
    private static Signal Fuse(Random random)
    {
        // The layers share this length and grow towards its end, so the loudest moment comes just
        // before the burst would follow.
        const double Length = 1.5;
        var hiss = Noise
            .White(random, Length)
            .BandPass(Envelope.Through((0, 900), (Length, 4200)), 1.6)
            .Shape(Envelope.Through((0, 0), (0.5, 0.18), (1.2, 0.6), (Length - 0.02, 1), (Length, 0)))
            .Normalize();
        var boil = Liquids.Bubbles(random, Length, 90, 140, 1500).Shape(Envelope.Through((0, 0.2), (Length, 1))).Normalize();
        // The crackle thickens with the square of time: 60 at the start, 300 after one second, 600
        // at the end.
        var creak = Noise
            .Crackle(random, Length, time => 60 + 240 * time * time)
            .BandPass(Envelope.Through((0, 320), (Length, 1150)), 5)
            .Shape(Envelope.Through((0, 0.2), (Length - 0.02, 1), (Length, 0)))
            .Normalize();
        // The boil is still at full level at the end, unlike hiss and creak, so the closing fade
        // is what keeps it from clicking.
        return hiss.Gain(0.5).Add(boil, 0, 0.6).Add(creak, 0, 0.9).Fade(0.01, 0.02).Normalize();
    }

    /// <summary>A blow like a drum, then the harbour comes down again.</summary>
    private static Signal Burst(Random random)
    {
        // Normalising before Drive gives the drive the same peak to work on, whatever the random
        // noise was.
        var atmosphere = Noise
            .Brown(random, 0.9)
            .Add(Noise.Pink(random, 0.9), 0, 0.5)
            .Shape(Envelope.AttackDecay(0.003, 0.5))
            .LowPass(Envelope.Glide(7000, 220, 0.10))
            .Normalize()
            .Drive(2.6);
        // The drops are densest 0.55 s in, at 900, against about 208 at the start. Mixed in at
        // 0.18 s, the peak falls at 0.73 s.
        var rain = Noise.Crackle(random, 1.6, time => 900 * Math.Exp(-Math.Pow((time - 0.55) * 2.2, 2))).BandPass(1900, 0.7).Normalize();
        // Rain and bubbles join after the second Drive, so the blow is distorted and they are not.
        return new Signal(1.9)
            .Add(atmosphere, 0, 1)
            .Add(Solids.Thud(random, 46, 0.5), 0, 1.1)
            .Add(Bodies.BodyBurst(random).Normalize(), 0.006, 0.9)
            .Normalize()
            .Drive(1.8)
            .Add(rain, 0.18, 0.22)
            .Add(Liquids.Bubbles(random, 0.9, 70, 200, 1400), 0.25, 0.25)
            .Fade(0.001, 0.2)
            .Normalize();
    }
}
