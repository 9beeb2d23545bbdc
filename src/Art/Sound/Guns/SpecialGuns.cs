using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Guns;

/// <summary>Guns that do more than burn powder behind a bullet.</summary>
public static class SpecialGuns
{
    /// <summary>A silencer keeps the blast and lets the bullet's crack out: a slap, not a bang.</summary>
    public static Signal SilencedRifle(Random random)
    {
        var puff = Noise.Pink(random, 0.22).BandPass(Envelope.Glide(1300, 260, 0.03), 0.9).Shape(Envelope.AttackDecay(0.0015, 0.20)).Normalize();
        var crack = Noise.White(random, 0.03).HighPass(3200).Shape(Envelope.AttackDecay(0.0002, 0.025)).Normalize();
        var dry = puff.Add(Solids.Thud(random, 88, 0.15), 0, 0.8).Add(crack, 0.001, 0.15).Normalize().Drive(1.6);
        return dry.Add(Solids.Steel(random, 1450, 0.07), 0.045, 0.30).Add(Solids.Steel(random, 1900, 0.06), 0.095, 0.24);
    }

    /// <summary>A small grenade leaves a wide tube: more cork than shot.</summary>
    public static Signal GrenadeLauncher(Random random)
    {
        var tube = Solids.Knock(random, 4).Ring(0.3, Resonance.Modes(random, 172, 0.22, 0.02, 1, 3, 5, 7)).Normalize();
        var puff = Noise.Pink(random, 0.25).LowPass(Envelope.Glide(3800, 380, 0.04)).Shape(Envelope.AttackDecay(0.002, 0.24)).Normalize();
        var dry = tube.Add(Solids.Thud(random, 66, 0.25), 0, 1).Add(puff, 0, 0.7).Normalize().Drive(2);
        return dry.Add(Solids.Steel(random, 900, 0.08), 0.13, 0.22);
    }

    /// <summary>Barrels on a motor: the whine climbs with the turns. The first bullet leaves after an eighth of a second.</summary>
    public static Signal MotorStart(Random random) => Motor(random, 0.45, Envelope.Through((0, 50), (0.13, 205), (0.45, 205)), 0.01, 0.25);

    public static Signal MotorEnd(Random random) => Motor(random, 1.5, Envelope.Through((0, 205), (0.3, 170), (1.5, 30)), 0.01, 0.9);

    /// <summary>Burning peat gas, held for as long as the trigger is.</summary>
    public static Signal Flame(Random random) => Loop.Seamless(4, 0.4, length =>
        {
            var flicker = random.Wander(17);
            var roar = Noise
                .Brown(random, length)
                .HighPass(90)
                .Add(Noise.Pink(random, length), 0, 1.3)
                .LowPass(time => 1700 + (700 * flicker(time)))
                .Shape(time => 0.85 + (0.15 * flicker(time + 2)))
                .Normalize();
            var hiss = Noise.White(random, length).BandPass(4200, 0.7).Shape(time => 0.7 + (0.3 * flicker(time + 1))).Normalize();
            return roar.Drive(2.4).HighPass(60).Add(hiss, 0, 0.2);
        });

    /// <summary>Gas, a spark, and the flame's first gulp of air.</summary>
    public static Signal FlameStart(Random random)
    {
        var gulp = Noise.Pink(random, 0.5).LowPass(Envelope.Through((0, 300), (0.14, 3200), (0.5, 900))).Shape(Envelope.Swell(0.12, 0.5, 0.3)).Normalize();
        return Solids.Steel(random, 3100, 0.03).Gain(0.35).Add(gulp.Drive(1.8), 0.03, 1).Add(Solids.Thud(random, 72, 0.25), 0.10, 0.7);
    }

    public static Signal FlameEnd(Random random)
    {
        var drops = Noise.Crackle(random, 0.7, time => 120 * Math.Exp(-time * 4)).BandPass(2300, 1).Normalize();
        return Noise.Pink(random, 0.7).LowPass(Envelope.Glide(2600, 250, 0.12)).Shape(Envelope.AttackDecay(0.004, 0.65)).Normalize().Add(drops, 0.05, 0.25);
    }

    /// <summary>Lightning held in a tube: a torn hum with sparks on top.</summary>
    public static Signal Lightning(Random random)
    {
        var hum = random.Vary(118, 0.05);
        var sparks = Noise.Crackle(random, 0.28, _ => 2600).HighPass(1800).Shape(Envelope.AttackDecay(0.001, 0.30)).Normalize();
        var arc = Oscillator
            .Saw(0.28, Envelope.Glide(hum * 7, hum, 0.025))
            .Add(Oscillator.Saw(0.28, Envelope.Glide(hum * 7.09, hum * 1.012, 0.025)), 0, 0.8)
            .BandPass(Envelope.Glide(5200, 900, 0.05), 0.7)
            .Shape(Envelope.AttackDecay(0.001, 0.26))
            .Normalize();
        return arc.Drive(2.2).Add(sparks, 0, 0.7).Add(Solids.Thud(random, 95, 0.12), 0, 0.6).Fade(0, 0.03);
    }

    /// <summary>It comes with the first bolt, so the coil is full at once, and sinks to what it can hold.</summary>
    public static Signal LightningStart(Random random) => Coil(random, 0.6, Envelope.Glide(1250, 440, 0.09), 0.002, 0.35);

    public static Signal LightningEnd(Random random) => Coil(random, 0.7, Envelope.Glide(440, 60, 0.2), 0.01, 0.5);

    /// <summary>The fog horn of the Rock, let go all at once: pressure first, then the note.</summary>
    public static Signal FogHorn(Random random)
    {
        var tone = random.Vary(73.4, 0.008);
        var horn = Oscillator
            .Saw(0.95, time => tone * (1 + (0.5 * Math.Exp(-time / 0.02))))
            .Add(Oscillator.Saw(0.95, _ => tone * 1.007))
            .Add(Oscillator.Saw(0.95, _ => tone * 1.498), 0, 0.5)
            .LowPass(Envelope.Glide(3400, 420, 0.13))
            .Shape(Envelope.AttackDecay(0.003, 1.1))
            .Normalize();
        return horn.Add(Gunshot.Blast(0.003), 0, 1.3).Add(Solids.Thud(random, 41, 0.5), 0, 0.9).Normalize().Drive(2.4).Fade(0, 0.1);
    }

    /// <summary>A string hits its stop, and an arrow is already gone.</summary>
    public static Signal Crossbow(Random random)
    {
        var flight = Noise.Pink(random, 0.3).BandPass(Envelope.Glide(3600, 900, 0.07), 1.1).Shape(Envelope.AttackDecay(0.006, 0.26)).Normalize();
        return CrossbowString(random).Add(Solids.Wood(random, 390, 0.08), 0, 1).Add(Solids.Thud(random, 145, 0.08), 0, 0.9).Add(flight, 0.004, 0.7);
    }

    public static Signal CrossbowString(Random random)
    {
        var modes = Resonance.Modes(random, random.Vary(182, 0.04), 0.22, 0.003, 1, 2, 3, 4, 5, 6, 7);
        return Solids.Knock(random, 0.8).Ring(0.3, modes).Normalize();
    }

    /// <summary>A bullet seen from close by: air torn along its path, low because time runs slowly.</summary>
    public static Signal BulletFlight(Random random)
    {
        const double length = 3;
        var spin = random.Wander(9);
        return Noise
            .Pink(random, length)
            .BandPass(time => 520 + (130 * spin(time)) + (90 * time), 1.6)
            .Add(Noise.Brown(random, length).BandPass(110, 1).Normalize(), 0, 0.5)
            .Shape(time => 0.75 + (0.25 * spin(time + 1)))
            .Shape(Envelope.Swell(0.25, length, 0.5));
    }

    private static Signal Motor(Random random, double seconds, Func<double, double> hertz, double rise, double fall)
    {
        var grind = Noise.Pink(random, seconds).BandPass(time => 900 + (hertz(time) * 6), 0.8).Normalize();
        return Oscillator
            .Saw(seconds, hertz)
            .Add(Oscillator.Saw(seconds, time => hertz(time) * 4.02), 0, 0.35)
            .LowPass(time => 300 + (hertz(time) * 12))
            .Normalize()
            .Add(grind, 0, 0.3)
            .Shape(time => 0.35 + (0.65 * hertz(time) / 205))
            .Fade(rise, fall)
            .Add(Solids.Steel(random, 700, 0.08), 0, 0.3);
    }

    private static Signal Coil(Random random, double seconds, Func<double, double> hertz, double rise, double fall)
    {
        var sparks = Noise.Crackle(random, seconds, time => hertz(time) * 0.6).HighPass(2200).Normalize();
        return Oscillator
            .Saw(seconds, hertz)
            .Add(Oscillator.Sine(seconds, time => hertz(time) * 2.01))
            .LowPass(time => hertz(time) * 5)
            .Normalize()
            .Add(sparks, 0, 0.3)
            .Fade(rise, fall);
    }
}
