using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.World;

/// <summary>Knocks on solid things, shared by guns, shells, impacts and steps.</summary>
public static class Solids
{
    private static readonly double[] SteelPart = [1, 1.47, 2.09, 2.56, 3.39, 4.08, 5.27];
    private static readonly double[] Plank = [1, 1.82, 2.74, 4.1, 5.6];

    /// <summary>A short push of noise. Hard things touch for less than a millisecond, soft ones for several.</summary>
    public static Signal Knock(Random random, double milliseconds) => Noise.White(random, milliseconds / 1000).Fade(0, milliseconds / 1000);

    /// <summary>A small steel part snapping against another: bright, dead within a tenth of a second.</summary>
    public static Signal Steel(Random random, double hertz, double decay)
    {
        var knock = Knock(random, 0.8);
        var modes = Resonance.Modes(random, hertz, decay, 0.04, SteelPart);
        return knock.Ring(decay, modes).Add(knock.HighPass(1500), 0, 0.8).Normalize();
    }

    public static Signal Wood(Random random, double hertz, double decay)
    {
        var modes = Resonance.Modes(random, hertz, decay, 0.05, Plank);
        return Knock(random, 1.8).Ring(decay, modes).Normalize();
    }

    /// <summary>
    /// A flat sheet bends in waves along both edges, so its modes crowd together without any harmony:
    /// a car door, not a bell. Where the bullet strikes decides how much each mode gets.
    /// </summary>
    public static Signal SheetMetal(Random random, double decay)
    {
        var lowest = random.Vary(58, 0.15);
        var modes = new List<Mode>();
        for (var i = 0; i < 144; i++)
        {
            var (along, across) = (1 + i % 12, 1 + i / 12);
            var hertz = lowest * (along * along + 1.7 * across * across) / 2.7;
            var loss = 1 + hertz / 4000;
            modes.Add(new Mode(random.Vary(hertz, 0.03), decay / loss, random.Between(0.15, 1)));
        }
        return Knock(random, 0.9).Ring(decay, modes).HighPass(140).Normalize();
    }

    /// <summary>A dull blow: a low tone that sinks while it dies, as when something heavy gives way.</summary>
    public static Signal Thud(Random random, double hertz, double decay)
    {
        var tone = random.Vary(hertz, 0.10);
        return Oscillator.Sine(decay, Envelope.Glide(tone * 2.2, tone, 0.014)).Shape(Envelope.AttackDecay(0.002, decay)).Fade(0, 0.01);
    }

    /// <summary>Something sliding over something rough.</summary>
    public static Signal Scrape(Random random, double seconds, double hertz, double quality)
    {
        var grip = random.Wander(45);
        return Noise
            .White(random, seconds)
            .BandPass(hertz, quality)
            .Shape(time => 0.65 + 0.35 * grip(time))
            .Shape(Envelope.Swell(seconds * 0.3, seconds, seconds * 0.4))
            .Normalize();
    }
}
