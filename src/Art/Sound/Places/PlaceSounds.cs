using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Places;

/// <summary>The loops that places choose from.</summary>
public static class PlaceSounds
{
    public const string Wind = "Sound/Places/Wind",
        Water = "Sound/Places/Water",
        Harbour = "Sound/Places/Harbour",
        Rain = "Sound/Places/Rain",
        Ward = "Sound/Places/Ward",
        Vault = "Sound/Places/Vault",
        Fire = "Sound/Places/Fire";

    public static readonly PlaceLoop[] Loops =
    [
        new(Wind, random => PlaceLoop.Seamless(seconds => Gusts(random, seconds, 340))),
        new(Water, Lapping),
        // All that there is to hear at the start menu, and the map's music follows.
        new(Harbour, Lapping) { Loudness = -25 },
        new(Rain, Drizzle),
        new(Ward, TubeLight),
        new(Vault, Underground),
        new(Fire, BarrelFire),
    ];

    /// <summary>Air over roofs. A gust is louder and higher at once, and whistles where it finds an edge.</summary>
    private static Signal Gusts(Random random, double seconds, double hertz)
    {
        var gust = random.Wander(0.35);
        var flutter = random.Wander(2.1);
        double Strength(double time) => 0.5 + (0.38 * gust(time)) + (0.12 * flutter(time));
        var rush = Noise.Pink(random, seconds).BandPass(time => hertz * (0.7 + (0.9 * Strength(time))), 0.6).Shape(time => 0.25 + Strength(time)).Normalize();
        var edge = Noise
            .White(random, seconds)
            .BandPass(time => hertz * (2.6 + (1.2 * Strength(time))), 14)
            .Shape(time => Math.Pow(Strength(time), 3))
            .Normalize();
        return rush.Add(edge, 0, 0.30);
    }

    /// <summary>Small waves against piles: each washes, and leaves some bubbles under the boards.</summary>
    private static Signal Lapping(Random random)
    {
        var waves = new Signal(PlaceLoop.Seconds);
        for (var at = random.Between(0, 1); at < PlaceLoop.Seconds - 0.6; at += random.Between(1.1, 2.7))
        {
            var length = random.Between(1.2, 2.2);
            var wash = Noise
                .Pink(random, length)
                .LowPass(Envelope.Through((0, 350), (length * 0.35, 1500), (length, 260)))
                .HighPass(160)
                .Shape(Envelope.Swell(length * 0.3, length, length * 0.6))
                .Normalize();
            waves
                .Add(wash, at, random.Between(0.35, 1))
                .Add(Liquids.Bubbles(random, length * 0.7, 16, 260, 900), at + (length * 0.3), random.Between(0.25, 0.6));
        }

        return PlaceLoop.Wrap(waves).Add(PlaceLoop.Seamless(seconds => Gusts(random, seconds, 260)), 0, 0.35);
    }

    /// <summary>Thin rain on iron and planks: a veil of drops too many to tell apart, and single ones nearby.</summary>
    private static Signal Drizzle(Random random)
    {
        var density = random.Wander(0.4);
        var veil = PlaceLoop.Seamless(seconds => Noise.White(random, seconds).BandPass(4200, 0.5).Shape(time => 0.85 + (0.15 * density(time))).Normalize());
        var near = new Signal(PlaceLoop.Seconds);
        for (var at = 0.0; at < PlaceLoop.Seconds - 0.1; at += random.Between(0.01, 0.11))
        {
            var hertz = random.Between(900, 3800);
            var drop = Noise.White(random, 0.012).BandPass(hertz, 5).Shape(Envelope.AttackDecay(0.0004, 0.011)).Normalize();
            near.Add(drop, at, Math.Pow(random.NextDouble(), 3) * 0.8);
        }

        return veil.Gain(0.2).Add(PlaceLoop.Wrap(near)).Add(PlaceLoop.Seamless(seconds => Gusts(random, seconds, 280)), 0, 0.3);
    }

    /// <summary>Half-dead tubes on the mains: the ballast hums at twice the current's frequency, and the air duct breathes.</summary>
    private static Signal TubeLight(Random random)
    {
        // Whole periods fit into the loop, so the tones need no seam.
        const double mains = 100;
        var hum = new Signal(PlaceLoop.Seconds);
        foreach (var (overtone, level) in ((double, double)[])[(1, 0.7), (2, 1), (3, 0.35), (4, 0.45), (6, 0.2), (8, 0.12), (12, 0.06)])
        {
            hum.Add(Oscillator.Sine(PlaceLoop.Seconds, _ => mains * overtone), 0, level);
        }

        var duct = PlaceLoop.Seamless(seconds =>
        {
            var breath = random.Wander(0.5);
            return Noise.Pink(random, seconds).BandPass(420, 0.5).Shape(time => 0.8 + (0.2 * breath(time))).Normalize();
        });
        var starter = new Signal(PlaceLoop.Seconds);
        for (var at = random.Between(1, 4); at < PlaceLoop.Seconds - 1; at += random.Between(2, 6))
        {
            for (var tick = random.Next(1, 4); tick > 0; tick--)
            {
                starter.Add(Solids.Steel(random, random.Between(2600, 3400), 0.03), at + random.Between(0, 0.5), random.Between(0.1, 0.5));
            }
        }

        return hum.Normalize().Gain(0.22).Add(duct, 0, 0.8).Add(PlaceLoop.Wrap(starter));
    }

    /// <summary>A vault below the street: a generator somewhere behind the wall, and water that finds its way down.</summary>
    private static Signal Underground(Random random)
    {
        const double turns = 24;
        var engine = new Signal(PlaceLoop.Seconds);
        foreach (var (overtone, level) in ((double, double)[])[(2, 1), (3, 0.5), (4, 0.8), (6, 0.5), (8, 0.3), (10, 0.2)])
        {
            engine.Add(Oscillator.Sine(PlaceLoop.Seconds, _ => turns * overtone), 0, level);
        }

        var air = PlaceLoop.Seamless(seconds => Noise.Pink(random, seconds).BandPass(300, 0.5).Normalize());
        var drips = new Signal(PlaceLoop.Seconds);
        for (var at = random.Between(0, 1); at < PlaceLoop.Seconds; at += random.Between(0.5, 2.6))
        {
            var hertz = random.Between(700, 1700);
            var drip = Oscillator.Sine(0.05, time => hertz * (1 + (6 * time))).Shape(Envelope.AttackDecay(0.001, 0.05));
            drips.Add(drip, at, random.Between(0.2, 1));
        }

        var echo = Reverb.Tunnel.Reverberate(drips.Copy()).Left;
        return engine.Normalize().Gain(0.35).Add(air, 0, 0.7).Add(PlaceLoop.Wrap(drips.Add(echo, 0, 0.7)));
    }

    /// <summary>Wet planks in a barrel: flames that flap in the draught, and sap that bursts.</summary>
    private static Signal BarrelFire(Random random)
    {
        var flames = PlaceLoop.Seamless(seconds =>
        {
            var flap = random.Wander(7);
            var heat = random.Wander(0.6);
            return Noise
                .Pink(random, seconds)
                .BandPass(time => 260 + (120 * heat(time)), 0.5)
                .Shape(time => 0.6 + (0.25 * flap(time)) + (0.15 * heat(time)))
                .Normalize();
        });
        var sap = new Signal(PlaceLoop.Seconds);
        for (var at = 0.0; at < PlaceLoop.Seconds - 0.1; at += -Math.Log(1 - random.NextDouble()) / 14)
        {
            var crack = Noise.White(random, 0.02).BandPass(random.Between(1200, 5200), 1.5).Shape(Envelope.AttackDecay(0.0003, random.Between(0.004, 0.02)));
            sap.Add(crack.Normalize(), at, Math.Pow(random.NextDouble(), 4));
        }

        return flames.Gain(0.5).Add(PlaceLoop.Wrap(sap), 0, 0.7);
    }
}
