using SableFen.Art.Sound.Guns;
using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.World;

/// <summary>Explosion, falls and feet: everything heavy that meets the ground.</summary>
public static class Bodies
{
    public static Signal Explosion(Random random)
    {
        var fire = Noise
            .Brown(random, 2.6)
            .Add(Noise.Pink(random, 2.6), 0, 0.6)
            .Shape(Envelope.AttackDecay(0.004, 2.1))
            .LowPass(Envelope.Glide(9000, 170, 0.22))
            .Normalize()
            .Drive(3);
        var ground = Oscillator.Sine(1.3, Envelope.Glide(95, 34, 0.09)).Shape(Envelope.AttackDecay(0.004, 1.2));
        var debris = Noise.Crackle(random, 2.2, time => 420 * Math.Exp(-Math.Pow((time - 0.7) * 1.7, 2))).BandPass(2100, 0.6).Normalize();
        return new Signal(2.6).Add(Gunshot.Blast(0.005), 0, 2.6).Add(fire, 0.001, 0.85).Add(ground, 0.002, 0.8).Normalize().Drive(2.4).Add(debris, 0.25, 0.10);
    }

    /// <summary>Knees, trunk, arm: three blows, the second the heaviest, with cloth between them.</summary>
    public static Signal Fall(Random random)
    {
        var trunk = random.Vary(0.19, 0.12);
        return new Signal(0.8)
            .Add(Blow(random, 105, 0.12), 0, 0.45)
            .Add(Blow(random, 62, 0.24), trunk, 1)
            .Add(Slap(random, 420, 0.12), trunk, 1.1)
            .Add(Blow(random, 135, 0.09), trunk + random.Vary(0.14, 0.2), 0.32)
            .Add(Solids.Scrape(random, 0.42, 1300, 0.5), 0.02, 0.08);
    }

    /// <summary>Heel, then sole, on wet asphalt with grit.</summary>
    public static Signal Footstep(Random random)
    {
        var sole = random.Vary(0.072, 0.15);
        return new Signal(0.24)
            .Add(Blow(random, 112, 0.07), 0, 0.8)
            .Add(Solids.Knock(random, 2.2).BandPass(random.Vary(1150, 0.15), 0.9), 0, 0.6)
            .Add(Grit(random, 0.09), sole, 0.28)
            .Add(Blow(random, 170, 0.05), sole, 0.25);
    }

    /// <summary>A lame leg: the shoe sticks and slips, then the foot is set down.</summary>
    public static Signal DraggingFoot(Random random)
    {
        var length = random.Between(0.42, 0.62);
        var slip = random.Wander(28);
        var drag = Noise
            .Pink(random, length)
            .BandPass(time => 1300 + 500 * slip(time * 0.3), 0.7)
            .Shape(time => Math.Pow(0.55 + 0.45 * slip(time), 2))
            .Shape(Envelope.Swell(0.12, length, 0.14))
            .Normalize();
        return drag.Add(Grit(random, length), 0, 0.30).Add(Blow(random, 98, 0.08), length * 0.96, 0.9);
    }

    /// <summary>Half a ton sets its foot down, and loose things answer. The paving's clap is what small loudspeakers have of it.</summary>
    public static Signal GiantStep(Random random)
    {
        var rattle = Noise.Crackle(random, 0.5, time => 500 * Math.Exp(-time * 7)).BandPass(1500, 0.8).Normalize();
        return Solids
            .Thud(random, 44, 0.5)
            .Add(Blow(random, 70, 0.25), 0, 0.9)
            .Normalize()
            .Drive(1.8)
            .Add(Slap(random, 460, 0.2), 0.002, 1.4)
            .Add(Solids.Wood(random, 240, 0.2), 0.004, 0.8)
            .Add(rattle, 0.03, 0.35);
    }

    /// <summary>A fist as big as a barrel comes down on the street.</summary>
    public static Signal GiantBlow(Random random)
    {
        var stones = Noise.Crackle(random, 1.2, time => 700 * Math.Exp(-time * 3.5)).BandPass(1300, 0.7).Normalize();
        var dry = GiantStep(random).Add(Impacts.Brick(random).Normalize(), 0.004, 0.8).Normalize().Drive(2);
        return dry.Add(stones, 0.08, 0.3);
    }

    /// <summary>A limb comes off: bone, then everything that was around it.</summary>
    public static Signal LimbBurst(Random random) =>
        Impacts
            .Flesh(random)
            .Normalize()
            .Add(Solids.Wood(random, 760, 0.05), 0, 0.7)
            .Add(Liquids.Bubbles(random, 0.35, 170, 180, 1300), 0.02, 0.8)
            .Add(Impacts.Flesh(random).Normalize(), random.Between(0.20, 0.28), 0.4);

    /// <summary>A whole body bursts.</summary>
    public static Signal BodyBurst(Random random) =>
        LimbBurst(random)
            .Normalize()
            .Add(Solids.Thud(random, 58, 0.4), 0, 1.2)
            .Add(Liquids.Bubbles(random, 0.7, 120, 120, 900), 0.05, 0.9)
            .Add(LimbBurst(random).Normalize(), 0.16, 0.5);

    private static Signal Blow(Random random, double hertz, double decay)
    {
        var cloth = Noise.Pink(random, decay).LowPass(random.Vary(700, 0.2)).Shape(Envelope.AttackDecay(0.002, decay * 0.8)).Normalize();
        return Solids.Thud(random, hertz, decay).Add(cloth, 0, 0.6);
    }

    /// <summary>Something broad meets the ground with its whole face.</summary>
    private static Signal Slap(Random random, double hertz, double seconds) =>
        Noise.Pink(random, seconds).BandPass(random.Vary(hertz, 0.1), 0.7).Shape(Envelope.AttackDecay(0.003, seconds * 0.95)).Normalize();

    private static Signal Grit(Random random, double seconds) =>
        Noise.Crackle(random, seconds, _ => 1400).BandPass(3300, 0.7).Shape(Envelope.Swell(seconds * 0.2, seconds, seconds * 0.6)).Normalize();
}
