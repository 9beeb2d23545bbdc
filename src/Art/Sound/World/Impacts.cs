using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.World;

/// <summary>Bullets arriving. The material decides everything: how long it rings, and in which bands.</summary>
public static class Impacts
{
    /// <summary>
    /// Flesh does not ring: a wet slap, a dull blow, and tissue closing behind the bullet. The hollow of the chest answers where a
    /// burst of fire leaves room for it.
    /// </summary>
    public static Signal Flesh(Random random)
    {
        var slap = Noise
            .Pink(random, 0.07)
            .BandPass(Envelope.Glide(2400, random.Vary(480, 0.15), 0.02), 0.8)
            .Shape(Envelope.AttackDecay(0.0015, 0.065))
            .Normalize();
        return new Signal(0.28)
            .Add(slap)
            .Add(slap, random.Vary(0.019, 0.2), 0.45)
            .Add(Solids.Thud(random, 92, 0.13), 0.001, 0.7)
            .Add(Solids.Thud(random, 310, 0.09), 0.001, 1.1)
            .Add(Liquids.Bubbles(random, 0.16, 150, 500, 1500), 0.025, 0.35);
    }

    /// <summary>Brick swallows tone at once; what lasts is grit falling off the wall.</summary>
    public static Signal Brick(Random random)
    {
        var crunch = Noise.White(random, 0.11).BandPass(random.Vary(1500, 0.15), 0.6).Shape(Envelope.AttackDecay(0.0004, 0.10)).Normalize();
        var grit = Noise.Crackle(random, 0.55, time => 900 * Math.Exp(-time * 8)).BandPass(3200, 0.8).Shape(Envelope.AttackDecay(0.01, 0.6)).Normalize();
        return crunch.Drive(1.8).Add(Solids.Thud(random, 160, 0.07), 0, 0.7).Add(grit, 0.03, 0.30);
    }

    public static Signal Wood(Random random)
    {
        var splinters = Noise.Crackle(random, 0.16, time => 1500 * Math.Exp(-time * 25)).BandPass(2400, 1).Shape(Envelope.AttackDecay(0.001, 0.15)).Normalize();
        return Solids.Wood(random, 215, 0.16).Add(Solids.Thud(random, 130, 0.09), 0, 0.5).Add(splinters, 0.002, 0.45);
    }

    public static Signal SheetMetal(Random random) =>
        Solids.SheetMetal(random, 1.1).Add(Solids.Thud(random, 150, 0.10), 0, 0.5).Add(Solids.Knock(random, 3).HighPass(2500), 0, 0.5);

    /// <summary>One crack, then shards: each a tiny bell of its own, fewer and fewer.</summary>
    public static Signal Glass(Random random)
    {
        var result = Noise.White(random, 0.05).HighPass(2200).Shape(Envelope.AttackDecay(0.0003, 0.05)).Normalize(0.9);
        for (var time = 0.004; time < 0.75; time += random.Between(0.002, 0.012 + time * 0.10))
        {
            var shard = Shard(random);
            result.Add(shard, time, random.Between(0.1, 0.6) * Math.Exp(-time * 3.2));
        }
        return result;
    }

    /// <summary>A bullet bent out of shape tumbles away: a whistle that sinks and flutters.</summary>
    public static Signal Ricochet(Random random)
    {
        const double length = 0.75;
        var start = random.Between(3100, 4300);
        var pitch = Envelope.Glide(start, start * random.Between(0.30, 0.42), 0.30);
        var tumble = Envelope.Glide(random.Between(95, 130), 38, 0.3);
        var tumbling = Oscillator.Sine(length, tumble);
        var whistle = Oscillator
            .Sine(length, pitch)
            .Add(Oscillator.Sine(length, time => pitch(time) * 2.01), 0, 0.25)
            .Add(Noise.White(random, length).BandPass(pitch, 9), 0, 1.4);
        for (var i = 0; i < whistle.Length; i++)
        {
            whistle.Samples[i] *= 0.6f + 0.4f * tumbling.Samples[i];
        }
        return Solids.Steel(random, 1700, 0.06).Add(whistle.Shape(Envelope.AttackDecay(0.012, 0.95)).Normalize(), 0.003, 0.55).Fade(0, 0.12);
    }

    public static Signal Ground(Random random)
    {
        var earth = Noise.Crackle(random, 0.4, time => 1300 * Math.Exp(-time * 11)).BandPass(1700, 0.7).Normalize();
        return Solids
            .Thud(random, 115, 0.08)
            .Add(Noise.Pink(random, 0.07).LowPass(1400).Shape(Envelope.AttackDecay(0.001, 0.06)).Normalize(), 0, 0.9)
            .Add(earth, 0.01, 0.45);
    }

    /// <summary>One of three bullets glances off and sings; more would tire the ear.</summary>
    public static Func<Random, int, Signal> Stray(Func<Random, Signal> surface) =>
        (random, take) => take % 3 == 0 ? surface(random).Normalize().Add(Ricochet(random).Normalize(), 0.004, 0.45) : surface(random);

    /// <summary>
    /// A bullet that does nothing: a dead knock, without the ring of armour or the splash of flesh, and a breath that sinks. The shot
    /// covers the knock; the breath outlasts it.
    /// </summary>
    public static Signal Protected(Random random)
    {
        var breath = Oscillator.Sine(0.4, Envelope.Glide(random.Vary(1500, 0.06), 700, 0.3)).Shape(Envelope.AttackDecay(0.03, 0.36));
        return Solids.Wood(random, random.Between(300, 360), 0.08).Add(Solids.Thud(random, 130, 0.09), 0, 0.8).Add(breath, 0.012, 0.4);
    }

    /// <summary>Cloth and fat catch fire: one gulp of air, and then they sputter.</summary>
    public static Signal Burn(Random random)
    {
        var gulp = Noise
            .Pink(random, 0.4)
            .BandPass(Envelope.Through((0, 300), (0.05, random.Vary(1100, 0.2)), (0.4, 260)), 0.9)
            .Shape(Envelope.AttackDecay(0.02, 0.38))
            .Normalize();
        var fat = Noise
            .White(random, 0.7)
            .BandPass(random.Vary(5200, 0.15), 0.8)
            .Shape(time => 0.3 + (0.7 * random.NextDouble()))
            .Shape(Envelope.AttackDecay(0.05, 0.9))
            .Normalize();
        var pops = Noise
            .Crackle(random, 0.7, time => 130 * Math.Exp(-time * 2))
            .BandPass(random.Vary(2600, 0.2), 1.2)
            .Shape(Envelope.AttackDecay(0.02, 1.1))
            .Normalize();
        return gulp.Add(fat, 0.02, 0.22).Add(pops, 0.03, 0.9);
    }

    /// <summary>A wall of air arrives: the chest takes it, and what the body wears flaps behind it.</summary>
    public static Signal Wave(Random random)
    {
        var flap = random.Wander(26);
        var cloth = Noise
            .Pink(random, 0.42)
            .BandPass(random.Vary(680, 0.15), 0.7)
            .Shape(time => Math.Pow(0.5 + 0.5 * flap(time), 2))
            .Shape(Envelope.AttackDecay(0.004, 0.4))
            .Normalize();
        return Solids
            .Thud(random, 78, 0.2)
            .Add(Noise.Pink(random, 0.08).LowPass(1200).Shape(Envelope.AttackDecay(0.001, 0.07)).Normalize(), 0, 0.8)
            .Add(cloth, 0.012, 0.7);
    }

    private static Signal Shard(Random random)
    {
        var modes = Resonance.Modes(random, random.Between(2300, 6200), random.Between(0.05, 0.22), 0.01, 1, 1.61, 2.4);
        return Solids.Knock(random, 0.25).Ring(0.2, modes).Normalize();
    }
}
