using SableFen.Art.Sound.Music;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;

namespace SableFen.Art.Sound.World;

/// <summary>What is heard when nobody shoots.</summary>
public static class Stillness
{
    /// <summary>Time has nearly stopped: a bang that goes on sinking, air drawn back, a ringing ear, and a slow heart.</summary>
    public static Signal SlowMotion(Random random)
    {
        const double length = 3.6;
        var sinking = Oscillator
            .Sine(length, Envelope.Glide(150, 41, 0.5))
            .Add(Oscillator.Sine(length, Envelope.Glide(302, 83, 0.5)), 0, 0.5)
            .Shape(Envelope.AttackDecay(0.01, 4.5))
            .Drive(1.8);
        var wander = random.Wander(1.5);
        var air = Noise
            .Pink(random, length)
            .BandPass(Envelope.Through((0, 2600), (1.2, 420), (length, 900)), 1.1)
            .Shape(time => 0.7 + (0.3 * wander(time)))
            .Shape(Envelope.Swell(0.5, length, 1.1))
            .Normalize();
        var ear = Oscillator.Sine(length, _ => 3140).Add(Oscillator.Sine(length, _ => 3163), 0, 0.7).Shape(Envelope.Swell(0.2, length, 2.4)).Normalize();
        return sinking
            .Normalize()
            .Gain(0.4)
            .Add(air, 0, 1)
            .Add(ear, 0, 0.05)
            .Add(Player.Heartbeat(random).Normalize(), 0.75, 0.8)
            .Add(Player.Heartbeat(random).Normalize(), 1.95, 0.7)
            .Cut(length)
            .Fade(0.004, 0.7);
    }

    /// <summary>A bell buoy rolls in the swell, far out: two or three strokes, none like the other.</summary>
    public static Signal Buoy(Random random)
    {
        var result = new Signal(6);
        var hertz = random.Vary(392, 0.004);
        for (var at = 0.0; at < random.Between(1.5, 3.2); at += random.Between(0.7, 1.5))
        {
            result.Add(Instruments.HarbourBell(hertz, 1, 1, random), at, random.Between(0.3, 1));
        }

        return result.LowPass(1700).Cut(7).Fade(0, 1.5);
    }

    /// <summary>A hull leans on its fender: rope tightens, boards slip against each other, water sucks at the planks.</summary>
    public static Signal Mooring(Random random)
    {
        var length = random.Between(1.1, 2.3);
        var grip = random.Wander(5);
        var creak = Oscillator
            .Saw(length, time => random.Between(0.98, 1.02) * (38 + (17 * grip(time)) + (12 * time)))
            .HighPass(180)
            .Ring(length, Resonance.Modes(random, random.Between(190, 290), 0.09, 0.04, 1, 1.62, 2.41, 3.6, 5.2))
            .Shape(time => Math.Pow(0.5 + (0.5 * grip(time + 1)), 2))
            .Shape(Envelope.Swell(0.3, length, 0.5));
        return creak
            .Normalize()
            .Add(Solids.Wood(random, random.Between(110, 170), 0.2), length * 0.9, 0.6)
            .Add(Liquids.Bubbles(random, 0.7, 14, 220, 700), length * 0.5, 0.25);
    }
}
