/*
 * Gathers the toad's recipes: its voice, made from a Throat, and three sounds that Land, Fill and
 * Pop render from the Random they are given. Land and Fill share Croak, which comes back
 * normalized, so they can layer it by level alone. Each of the three fades and normalizes last, so
 * the levels inside set only the balance between layers.
 */
using SableFen.Art.Sound;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Creatures;

/// <summary>A croak with every landing, a creak that climbs, and a wet pop.</summary>
public static class ToadSounds
{
    public const string Hop = "Sound/Zombies/Toad/Hop",
        Fuse = "Sound/Zombies/Toad/Fuse",
        Burst = "Sound/World/ToadBurst";

    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        .. VoiceSounds.Of(
            new Throat("Toad")
            {
                Size = 0.86,
                Pitch = 0.46,
                Growl = 0.45,
                Wet = 0.35,
            }
        ),
        new(Hop, -26, 4, Land),
        new(Fuse, -23, 2, Fill) { IsInFront = true },
        new(Burst, -18, 3, Pop),
    ];

    /// <summary>A slow pulse train through the two resonances of the sac.</summary>
    private static Signal Croak(double seconds, Func<double, double> pulses, Func<double, double> formant)
    {
        Signal source = Oscillator.Saw(seconds, pulses);
        // The copy gives the low band its own signal, so both filters start from the same saw.
        Signal low = source.Copy().BandPass(formant, 7).Normalize(),
            high = source.BandPass(time => formant(time) * 2.7, 9).Normalize();
        return low.Add(high, 0, 0.55).Drive(2).Fade(0.02, 0.05).Normalize();
    }

    private static Signal Land(Random random)
    {
        // One draw scales pulses and formants alike, so both croaks of a landing shift together.
        double pitch = random.Vary(1, 0.12);
        return new Signal(0.6)
            .Add(Impacts.Flesh(random).Normalize(), 0, 0.5)
            .Add(Solids.Thud(random, 84, 0.1), 0, 0.5)
            .Add(Croak(0.11, _ => 58 * pitch, _ => 380 * pitch), 0.05, 0.7)
            .Add(Croak(0.24, time => (46 - 60 * time) * pitch, time => (470 - 500 * time) * pitch), 0.21, 1)
            .Fade(0.002, 0.05)
            .Normalize();
    }

    private static Signal Fill(Random random)
    {
        double pitch = random.Vary(1, 0.12);
        // Over 0.6 seconds the pulses climb from 36 to 187 and the formant from 340 to 1120,
        // before pitch.
        return Croak(0.6, time => (36 + 420 * time * time) * pitch, time => (340 + 1300 * time) * pitch)
            .Add(Liquids.Bubbles(random, 0.55, 80, 200, 1200), 0, 0.3)
            .Fade(0.01, 0.03)
            .Normalize();
    }

    /// <summary>
    /// The bubbles join after Drive, so they stay undistorted over the driven burst.
    /// </summary>
    private static Signal Pop(Random random) =>
        new Signal(1.3)
            .Add(Oscillator.Sine(0.25, Envelope.Glide(520, 70, 0.04)).Shape(Envelope.AttackDecay(0.002, 0.2)), 0, 1)
            .Add(Noise.Pink(random, 0.5).Shape(Envelope.AttackDecay(0.002, 0.25)).LowPass(Envelope.Glide(9000, 600, 0.07)).Normalize(), 0, 0.9)
            .Add(Bodies.LimbBurst(random).Normalize(), 0.01, 0.8)
            .Normalize()
            .Drive(2)
            .Add(Liquids.Bubbles(random, 0.9, 110, 400, 2600), 0.15, 0.3)
            .Fade(0.001, 0.2)
            .Normalize();
}
