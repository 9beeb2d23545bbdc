/*
 * Builds the sounds of thrown elements, venom, fireworks and a blade by laying signals over each
 * other, each with its own start in seconds and its own gain. The ice and fire shots and the knife
 * start from Whoosh, and both ice sounds take their splinters from Needles. Random is drawn from
 * in the order the code runs, so moving a layer changes what a given seed yields.
 */
using SableFen.Art.Sound.Guns;
using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.World;

/// <summary>Fire, ice and lightning that the player throws, and fireworks.</summary>
public static class Powers
{
    /// <summary>Cold air rushes past, with needles in it.</summary>
    public static Signal IceShot(Random random) => Whoosh(random, 0.75, 900, 4600).Add(Needles(random, 0.6, 34), 0.06, 0.45);

    /// <summary>Everything freezes at once, then cracks.</summary>
    public static Signal IceBurst(Random random) =>
        Solids
            .Thud(random, 68, 0.35)
            .Add(Noise.White(random, 0.5).HighPass(1800).Shape(Envelope.AttackDecay(0.002, 0.45)).Normalize(), 0, 0.6)
            .Add(Needles(random, 1.0, 60), 0.01, 0.8)
            .Add(Impacts.Glass(random).Normalize(), 0.09, 0.6);

    public static Signal FireShot(Random random) => Whoosh(random, 0.7, 300, 2400).Add(SpecialGuns.FlameStart(random).Normalize(), 0.02, 0.8);

    public static Signal FireBurst(Random random)
    {
        // Normalised before Drive, so that the distortion does not depend on how loud the random
        // noise came out.
        var fire = Noise
            .Brown(random, 1.6)
            .Add(Noise.Pink(random, 1.6), 0, 0.5)
            .Shape(Envelope.AttackDecay(0.02, 1.4))
            .LowPass(Envelope.Glide(6500, 260, 0.25))
            .Normalize()
            .Drive(2.2);
        // The rate falls from 260 to about 35 after one second. Laid in at 0.05 s, the sparks end
        // at 1.55 s, within the 1.6 s of fire.
        var sparks = Noise.Crackle(random, 1.5, time => 260 * Math.Exp(-time * 2)).BandPass(2600, 0.8).Normalize();
        return fire.Add(Solids.Thud(random, 52, 0.6), 0, 0.9).Add(sparks, 0.05, 0.25);
    }

    /// <summary>Venom leaves a throat: a wet cough and a string of it in the air.</summary>
    public static Signal VenomSpit(Random random) =>
        Noise
            .Pink(random, 0.3)
            .BandPass(Envelope.Glide(2600, 700, 0.05), 0.9)
            .Shape(Envelope.AttackDecay(0.01, 0.28))
            .Normalize()
            .Add(Liquids.Bubbles(random, 0.5, 90, 260, 1500), 0.03, 0.9)
            .Add(Solids.Thud(random, 120, 0.10), 0, 0.6);

    /// <summary>A rocket bursts high over the harbour.</summary>
    public static Signal Firework(Random random)
    {
        // The rate starts near 156 and peaks at 500 at 0.45 s; laid in 0.15 s late, the stars are
        // thickest 0.6 s after the bang.
        var stars = Noise.Crackle(random, 1.3, time => 500 * Math.Exp(-Math.Pow((time - 0.45) * 2.4, 2))).HighPass(2500).Normalize();
        var powder = Noise.Pink(random, 0.5).HighPass(120).Shape(Envelope.AttackDecay(0.002, 0.4)).Normalize();
        var burst = Gunshot.Blast(0.002).Add(Solids.Thud(random, 70, 0.25), 0, 0.7).Add(powder, 0, 1).Normalize();
        // The street answers a duller copy, so that burst itself stays bright for the dry layer.
        var far = Reverb.Street.Reverberate(burst.Copy().LowPass(2400)).Left;
        return burst.Add(far, 0.02, 0.7).Add(stars, 0.15, 0.7);
    }

    /// <summary>A string of crackers thrown between feet.</summary>
    public static Signal Crackers(Random random)
    {
        var result = new Signal(2.4);
        // Steps of 0.03 to 0.12 s give between 19 and 74 crackers, and the last has at least 0.2 s
        // left to die away.
        for (var time = 0.0; time < 2.2; time += random.Between(0.03, 0.12))
        {
            var cracker = Gunshot
                .Blast(random.Between(0.0005, 0.0009))
                .Add(Noise.White(random, 0.05).BandPass(2400, 0.6).Shape(Envelope.AttackDecay(0.0003, 0.045)), 0, 0.8);
            result.Add(cracker.Normalize(), time, random.Between(0.35, 1));
        }
        return result;
    }

    /// <summary>
    /// The band climbs for the first 35 percent of the time, then sinks to 1.2 times where it
    /// began: IceShot goes from 900 Hz to 4600 Hz at 0.26 s and ends at 1080 Hz.
    /// </summary>
    public static Signal Whoosh(Random random, double seconds, double from, double to) =>
        Noise
            .Pink(random, seconds)
            .BandPass(Envelope.Through((0, from), (seconds * 0.35, to), (seconds, from * 1.2)), 1.1)
            .Shape(Envelope.Swell(seconds * 0.3, seconds, seconds * 0.55))
            .Normalize();

    /// <summary>A long blade through the air, which sings on.</summary>
    public static Signal Knife(Random random)
    {
        var blade = Solids.Knock(random, 0.4).Ring(0.8, Resonance.Modes(random, 2300, 1.1, 0.01, 1, 1.83, 2.76, 3.5));
        return Whoosh(random, 0.3, 700, 3800).Add(blade.Fade(0.004, 0).Normalize(), 0.16, 0.8);
    }

    public static Signal Needles(Random random, double seconds, int count)
    {
        var result = new Signal(seconds);
        for (var i = 0; i < count; i++)
        {
            // The power crowds the needles towards the start: a draw of 0.5 becomes 0.29, so about
            // half of them fall in the first 29 percent.
            var time = seconds * Math.Pow(random.NextDouble(), 1.8);
            var modes = Resonance.Modes(random, random.Between(3800, 9000), random.Between(0.04, 0.16), 0.01, 1, 1.58);
            result.Add(Solids.Knock(random, 0.2).Ring(0.14, modes).Normalize(), time, random.Between(0.1, 0.7));
        }
        return result.Normalize();
    }
}
