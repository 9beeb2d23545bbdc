using SableFen.Art.Sound.Music;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Interface;

/// <summary>
/// Buttons and rewards in D minor, the key of the music, so they fit on top of it. Only a refusal leaves the key.
/// </summary>
public static class Tones
{
    private const double D4 = 293.66,
        Eb4 = 311.13,
        D5 = 587.33,
        F5 = 698.46;
    private const double A5 = 880.00,
        C6 = 1046.50,
        D6 = 1174.66,
        A6 = 1760.00;

    public static Signal Click(Random random) => Mallet(D6, 0.045).Gain(0.6).Add(Solids.Wood(random, 1900, 0.025), 0, 0.6);

    public static Signal Confirm(Random random) => Mallet(D5, 0.22).Add(Mallet(A5, 0.34), 0.075, 1).Add(Solids.Wood(random, 1500, 0.02), 0, 0.25);

    /// <summary>Two low tones a half step apart: they rub against each other, which any ear takes as no.</summary>
    public static Signal Refuse(Random random) =>
        Mallet(Eb4, 0.14).Add(Mallet(D4, 0.24), 0.09, 1).Add(Mallet(Eb4, 0.20), 0.09, 0.5).Add(Solids.Thud(random, 120, 0.07), 0, 0.4);

    /// <summary>A number runs up for half a second, and its ticks climb with it.</summary>
    public static Signal CountTick(Random random)
    {
        double[] ladder = [A5 / 2, C6 / 2, D5, F5, 783.99, A5, C6, D6, 1396.91, 1567.98, A6];
        var result = new Signal(0.5);
        foreach (var (step, hertz) in ladder.Index())
        {
            result.Add(Mallet(hertz, 0.04).Add(Solids.Wood(random, 2600, 0.015), 0, 0.4), step * 0.046, 0.7 + (0.03 * step));
        }
        return result;
    }

    public static Signal Reward(Random random) => Chimes(random, 0.065, 0.75, D5, F5, A5, C6, D6);

    public static Signal LevelUp(Random random)
    {
        var shimmer = Noise
            .White(random, 1.1)
            .BandPass(Envelope.Through((0, 2500), (0.5, 7500), (1.1, 5000)), 2)
            .Shape(Envelope.Swell(0.45, 1.1, 0.6))
            .Normalize();
        return Chimes(random, 0.11, 1.3, D5, A5, D6, A6)
            .Add(Solids.Thud(random, 73.4, 0.5), 0, 0.55)
            .Add(Chimes(random, 0, 1.2, F5, C6), 0.33, 0.6)
            .Add(shimmer, 0.05, 0.10);
    }

    /// <summary>Hard metal over a short blow: short enough to repeat every second.</summary>
    /// <param name="take">Each has another note of the same chord.</param>
    public static Signal HeadshotBadge(Random random, int take)
    {
        double[] chord = [D6, A5, 1396.91, A6];
        var tone = chord[take % chord.Length];
        var ping = Solids.Knock(random, 0.4).Ring(0.5, new Mode(tone, 0.45, 1), new Mode(tone * 2.76, 0.22, 0.5), new Mode(tone * 5.4, 0.1, 0.3)).Normalize();
        return ping.Add(Mallet(tone, 0.4), 0, 0.9).Add(Solids.Thud(random, 98, 0.13), 0, 0.6).Add(Solids.Steel(random, 1500, 0.05), 0, 0.35);
    }

    /// <summary>One cog of a reel. Twenty a second make the reel run.</summary>
    public static Signal ReelTick(Random random) => Solids.Wood(random, random.Vary(1750, 0.03), 0.022).Add(Mallet(D5, 0.03), 0, 0.35);

    /// <summary>
    /// Kills in a row. All begin on the same D, and each grade from 0 to 7 climbs a step higher than the last: three notes for the
    /// first, ten for the highest. On the way up join a bell, a drum under every note, and at the top the brass.
    /// </summary>
    public static Func<Random, Signal> Streak(int grade) =>
        random =>
        {
            double[] ladder = [D4, 349.23, 440.00, 523.25, D5, F5, A5, C6, D6, 1396.91, A6];
            var (last, gap) = (grade + 2, 0.085 - (0.005 * grade));
            var climb = new Signal(0.1);
            for (var step = 0; step < last; step++)
            {
                climb.Add(Mallet(ladder[step], 0.25), step * gap, 0.55 + (0.04 * step));
                if (grade >= 4)
                {
                    climb.Add(Drums.FrameDrum(0, 0, 0.5 + (0.05 * step), random).Normalize(), step * gap, 0.35);
                }
            }

            var top = last * gap;
            climb
                .Add(Mallet(ladder[last], 0.8 + (0.08 * grade)), top, 1)
                .Add(Mallet(ladder[last] / 2, 0.8 + (0.08 * grade)), top, 0.6)
                .Add(Solids.Thud(random, 73.4, 0.30 + (0.04 * grade)), top, 0.9)
                .Add(Solids.Steel(random, 880, 0.16), top, 0.25 + (0.04 * grade));
            if (grade >= 2)
            {
                climb.Add(Instruments.HarbourBell(D4, 1, 1, random).Cut(1.2).Fade(0, 0.8), top, 0.12 * grade);
            }

            if (grade >= 6)
            {
                foreach (var hertz in (double[])[D4 / 2, 220, D4, 440])
                {
                    climb.Add(Instruments.Brass(hertz, 0.7, 1, random).Normalize(), top, 0.3);
                }
            }

            return climb;
        };

    /// <summary>Something wrapped lands in the hand.</summary>
    public static Signal Gift(Random random) => Solids.Wood(random, 330, 0.07).Add(Chimes(random, 0.07, 0.5, D5, A5, D6).Normalize(), 0.03, 0.9);

    /// <summary>A whole box of it: the reward's ladder, twice.</summary>
    public static Signal Treasure(Random random) =>
        Reward(random).Add(Chimes(random, 0.05, 0.9, A5, D6, 1396.91, A6).Normalize(), 0.36, 0.7).Add(Solids.Thud(random, 73.4, 0.4), 0.36, 0.5);

    /// <summary>Grinding wheel and sparks: two seconds at the workbench.</summary>
    public static Signal Workbench(Random random)
    {
        var hand = random.Wander(3);
        var wheel = Noise
            .White(random, 2)
            .BandPass(time => 2600 + (900 * hand(time)), 2.2)
            .Add(Oscillator.Saw(2, time => 210 + (25 * hand(time))).BandPass(1300, 0.8), 0, 0.5)
            .Shape(time => Math.Clamp(0.35 + hand(time), 0.08, 1))
            .Normalize();
        var sparks = Noise.Crackle(random, 2, time => 900 * Math.Max(0, hand(time))).HighPass(3500).Normalize();
        return wheel.Add(sparks, 0, 0.5).Fade(0.08, 0.25);
    }

    /// <summary>A stamp comes down on paper, and the harbour approves.</summary>
    public static Signal Stamp(Random random) =>
        Solids.Thud(random, 98, 0.16).Add(Solids.Wood(random, 240, 0.09), 0, 0.8).Add(Chimes(random, 0.08, 0.8, D5, A5, D6).Normalize(), 0.07, 0.6);

    private static Signal Chimes(Random random, double gap, double decay, params double[] tones)
    {
        var result = new Signal(0.1);
        for (var i = 0; i < tones.Length; i++)
        {
            result.Add(Mallet(tones[i], decay), i * gap, random.Between(0.85, 1));
        }
        return result;
    }

    /// <summary>A tuned wooden bar: its first overtone lies two octaves up, and dies four times as fast.</summary>
    private static Signal Mallet(double hertz, double decay) =>
        Signal
            .From(decay, time =>
                Math.Sin(Math.Tau * hertz * time) * Math.Exp(-6.9 * time / decay)
                + 0.30 * Math.Sin(Math.Tau * hertz * 4 * time) * Math.Exp(-27 * time / decay)
                + 0.08 * Math.Sin(Math.Tau * hertz * 9.9 * time) * Math.Exp(-60 * time / decay)
            )
            .Fade(0.0012, 0.006);
}
