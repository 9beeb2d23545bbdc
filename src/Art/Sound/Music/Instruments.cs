using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Music;

/// <summary>Things that sustain: bows, brass, and the harbour's own voices.</summary>
public static class Instruments
{
    /// <summary>A bowed string: saw-shaped motion, a wooden body that favours 230 and 430 Hz, vibrato that comes late, and the bow's hair.</summary>
    public static Signal WarmString(double hertz, double seconds, double force, Random random) =>
        Bowed(hertz, seconds, rise: 0.7, fall: 1.1, brightness: 1700, random)
            .Add(Noise.Pink(random, seconds).BandPass(4200, 0.6).Shape(Envelope.Swell(0.7, seconds, 0.8)).Normalize(), 0, 0.015);

    public static Signal TenseString(double hertz, double seconds, double force, Random random) =>
        Bowed(hertz, seconds, rise: 0.16, fall: 0.35, brightness: 2400, random);

    /// <summary>The bow bounces off: the string is left to ring for a quarter of a second.</summary>
    public static Signal ShortString(double hertz, double seconds, double force, Random random)
    {
        var tuned = random.Vary(hertz, 0.0025);
        var bite = Noise.Pink(random, 0.03).BandPass(2200, 0.8).Shape(Envelope.AttackDecay(0.004, 0.03));
        return Body(Oscillator.Saw(0.34, _ => tuned, random.NextDouble()))
            .LowPass(Envelope.Glide(900 + 3600 * force, 500, 0.07))
            .Shape(Envelope.AttackDecay(0.009, 0.36))
            .Fade(0, 0.03)
            .Add(bite, 0, 0.5 * force);
    }

    /// <summary>Brass grows brighter as it grows louder: the cutoff follows the breath.</summary>
    public static Signal Brass(double hertz, double seconds, double force, Random random)
    {
        var breath = Envelope.Swell(0.09, seconds + 0.12, 0.22);
        var swell = Envelope.Through((0, 0.75), (seconds * 0.7, 1), (seconds + 0.12, 0.8));
        var tuned = random.Vary(hertz, 0.002);
        var shake = random.Wander(5);
        return Oscillator
            .Saw(seconds + 0.12, Pitch, random.NextDouble())
            .LowPass(time => 250 + 2600 * force * Math.Pow(breath(time) * swell(time), 2), 0.9)
            .Boost(520, 1.2, 5)
            .HighPass(90)
            .Shape(time => breath(time) * swell(time));

        // Lips start a little flat and find the note within 30 ms.
        double Pitch(double time) => tuned * (1 - 0.02 * Math.Exp(-time / 0.03) + 0.002 * shake(time));
    }

    public static Signal Bass(double hertz, double seconds, double force, Random random)
    {
        var length = seconds * 0.92;
        return Oscillator
            .Saw(length, _ => hertz, random.NextDouble())
            .Add(Oscillator.Sine(length, _ => hertz), 0, 1.1)
            .LowPass(Envelope.Glide(700 + 1500 * force, 330, 0.09), 1.1)
            .Drive(1.6)
            .HighPass(32)
            .Shape(Envelope.AttackDecay(0.004, 1.5))
            .Fade(0.002, Math.Min(0.05, length / 3));
    }

    /// <summary>A palm lies on the strings: a tick with a pitch, in the range that any loudspeaker has.</summary>
    public static Signal Muted(double hertz, double seconds, double force, Random random) =>
        Oscillator
            .Saw(0.22, _ => hertz, random.NextDouble())
            .Add(Oscillator.Saw(0.22, _ => hertz * 1.006, random.NextDouble()))
            .LowPass(Envelope.Glide(900 + 2400 * force, 320, 0.04), 1.2)
            .HighPass(150)
            .Shape(Envelope.AttackDecay(0.002, 0.26))
            .Fade(0, 0.03);

    /// <summary>A buoy's bell far out: its third partial is a minor third, and every partial is a pair that beats.</summary>
    public static Signal HarbourBell(double hertz, double seconds, double force, Random random)
    {
        (double Ratio, double Decay, double Level)[] partials =
        [
            (0.5, 9, 0.45),
            (1, 7, 0.55),
            (1.19, 5.5, 0.50),
            (1.5, 4, 0.20),
            (2, 4.5, 0.80),
            (2.52, 2.4, 0.25),
            (2.67, 2.2, 0.20),
            (3.01, 2.0, 0.35),
            (4.17, 1.2, 0.22),
            (5.43, 0.8, 0.12),
            (8.21, 0.45, 0.08),
            (11.3, 0.25, 0.05),
        ];
        var modes = partials.SelectMany(partial =>
            new[]
            {
                new Mode(hertz * partial.Ratio, partial.Decay, partial.Level),
                new Mode(hertz * partial.Ratio * random.Between(1.0012, 1.0028), partial.Decay * 0.9, partial.Level * 0.6),
            }
        );
        return Solids.Knock(random, 1.5).Ring(8, [.. modes]).LowPass(6000).Normalize().Fade(0.001, 1.5);
    }

    /// <summary>A ship's horn behind the fog: only its lowest overtones arrive.</summary>
    public static Signal FogHorn(double hertz, double seconds, double force, Random random) =>
        Oscillator
            .Saw(seconds, time => hertz * (1 - 0.03 * Math.Exp(-time / 0.2)))
            .Add(Oscillator.Saw(seconds, _ => hertz * 1.004))
            .LowPass(330)
            .LowPass(480)
            .HighPass(45)
            .Shape(Envelope.Swell(0.5, seconds, 0.9));

    /// <summary>Water breathing against a quay.</summary>
    public static Signal Sea(double hertz, double seconds, double force, Random random)
    {
        var length = seconds * 1.6;
        return Noise
            .Pink(random, length)
            .LowPass(Envelope.Through((0, 250), (length * 0.4, 3200), (length, 300)))
            .HighPass(90)
            .Shape(Envelope.Swell(length * 0.45, length, length * 0.5));
    }

    private static Signal Bowed(double hertz, double seconds, double rise, double fall, double brightness, Random random)
    {
        var length = seconds + fall;
        var tuned = random.Vary(hertz, 0.003);
        var easing = random.Between(4.7, 5.6);
        var drift = random.Wander(1.5);
        var breath = Envelope.Through((0, 0.7), (seconds * 0.45, 1), (length, 0.35));
        return Body(Oscillator.Saw(length, Pitch, random.NextDouble()))
            .LowPass(time => brightness * breath(time) * (1 + 0.2 * drift(time)))
            .Shape(Envelope.Swell(rise, length, fall))
            .Shape(time => breath(time) * (1 + 0.1 * drift(time + 3)));

        double Pitch(double time)
        {
            var vibrato = 0.0035 * Math.Clamp((time - 0.4) / 0.8, 0, 1);
            return tuned * (1 + vibrato * Math.Sin(Math.Tau * easing * time) + 0.0012 * drift(time));
        }
    }

    private static Signal Body(Signal motion) => motion.HighPass(48).Boost(230, 1.6, 4).Boost(430, 2, 3);
}
