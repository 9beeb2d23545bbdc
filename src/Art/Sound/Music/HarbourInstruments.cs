using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Music;

/// <summary>What was left lying in each district, and still gives a tone.</summary>
public static class HarbourInstruments
{
    /// <summary>Two reeds for each button, one a little sharp, and an arm that never pulls evenly.</summary>
    public static Signal Concertina(double hertz, double seconds, double force, Random random)
    {
        var length = seconds + 0.05;
        var arm = random.Wander(4);
        return Oscillator
            .Saw(length, _ => hertz, random.NextDouble())
            .Add(Oscillator.Saw(length, _ => hertz * 1.006, random.NextDouble()))
            .LowPass(1800 + (2200 * force))
            .HighPass(240)
            .Boost(950, 1.2, 6)
            .Shape(Envelope.Swell(0.04, length, 0.09))
            .Shape(time => 0.85 + (0.15 * arm(time)));
    }

    /// <summary>The pump organ of a mission hall: more air than tone.</summary>
    public static Signal Harmonium(double hertz, double seconds, double force, Random random)
    {
        var length = seconds + 0.3;
        var air = Noise.Pink(random, length).BandPass(hertz * 3, 1.5).Normalize();
        return Oscillator
            .Sine(length, _ => hertz)
            .Add(Oscillator.Sine(length, _ => hertz * 2.002), 0, 0.55)
            .Add(Oscillator.Sine(length, _ => hertz * 2.997), 0, 0.35)
            .Add(Oscillator.Sine(length, _ => hertz * 4.01), 0, 0.2)
            .Add(air, 0, 0.07)
            .Shape(Envelope.Swell(0.18, length, 0.3));
    }

    /// <summary>Somebody out in the reeds still has his whistle.</summary>
    public static Signal Whistle(double hertz, double seconds, double force, Random random)
    {
        var length = seconds + 0.12;
        var lips = random.Wander(3);
        double Pitch(double time) =>
            hertz * (1 - (0.03 * Math.Exp(-time / 0.04)) + (0.006 * Math.Clamp(time - 0.35, 0, 1) * Math.Sin(Math.Tau * 5.1 * time)) + (0.002 * lips(time)));
        return Oscillator
            .Sine(length, Pitch)
            .Add(Oscillator.Sine(length, time => Pitch(time) * 2), 0, 0.12)
            .Add(Noise.White(random, length).BandPass(hertz * 1.5, 2).Normalize(), 0, 0.10)
            .Shape(Envelope.Swell(0.06, length, 0.15));
    }

    /// <summary>A length of rail on two ropes, struck with a hammer.</summary>
    public static Signal Rail(double hertz, double seconds, double force, Random random) =>
        Solids
            .Knock(random, 0.7)
            .Ring(0.8, Resonance.Modes(random, hertz, 0.6, 0.002, 1, 2.756, 5.404, 8.93))
            .Normalize()
            .Add(Solids.Steel(random, 1500, 0.05), 0, 0.35 * force)
            .Fade(0, 0.1);

    /// <summary>From the children's ward. Its comb has lost some teeth, and the others have gone flat.</summary>
    public static Signal MusicBox(double hertz, double seconds, double force, Random random)
    {
        var flat = random.Between(0.994, 1.001);
        return Solids.Knock(random, 0.25).Ring(1.5, Resonance.Modes(random, hertz * flat, 1.3, 0.001, 1, 3.01, 6.27)).Normalize().Fade(0, 0.2);
    }

    /// <summary>Men behind walls, with their mouths nearly closed.</summary>
    public static Signal Choir(double hertz, double seconds, double force, Random random)
    {
        var length = seconds + 0.4;
        var drift = random.Wander(2);
        var throat = Oscillator
            .Saw(length, time => hertz * (1 + (0.004 * drift(time)) + (0.004 * Math.Sin(Math.Tau * 4.9 * time))), random.NextDouble())
            .LowPass(900);
        new VocalTract(random.Between(0.96, 1.08), (0, Formants.Oo), (seconds * 0.5, Formants.Aw), (length, Formants.Oo)).Colour(throat);
        return throat.HighPass(70).Normalize().Shape(Envelope.Swell(0.25, length, 0.4));
    }

    /// <summary>The harbour's alarm bell, damped by the hand that rings it.</summary>
    public static Signal Tocsin(double hertz, double seconds, double force, Random random) =>
        Solids
            .Knock(random, 1)
            .Ring(1.6, Resonance.Modes(random, hertz, 1.5, 0.002, 0.5, 1, 1.19, 1.5, 2, 2.67, 3.01))
            .LowPass(5000)
            .Normalize()
            .Fade(0.001, 0.3);
}
