using SableFen.Art.Sound.World;
using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.Voices;

/// <summary>Bosses, the dog, and the player's own throat and heart.</summary>
public static class Beasts
{
    /// <summary>The giant: a throat half as long again, a second voice an octave below, a chest that shakes the street.</summary>
    public static Signal GiantRoar(Random random)
    {
        var pitch = Envelope.Through((0, 52), (0.5, 104), (1.5, 92), (2.6, 44));
        var roar = new Voice(2.6)
        {
            Pitch = pitch,
            Pressure = Envelope.Through((0, 0.8), (0.35, 3.0), (1.7, 2.8), (2.6, 0.2)),
            Gesture = [(0, Mouth.Oo), (0.5, Mouth.Ah), (1.6, Mouth.Aw), (2.6, Mouth.Oo)],
            Size = 1.55, Balance = 0.41, Breath = 0.35, Growl = 0.35,
        }.Speak(random);
        var chest = Oscillator.Sine(2.6, time => pitch(time) * 0.5)
            .Shape(Envelope.Swell(0.4, 2.6, 0.9));
        return InTunnel(roar.Add(chest, 0, 0.08).Drive(2.6), 0.35);
    }

    /// <summary>The shrieker: folds driven so hard that the tone splits, over a growl of its own.</summary>
    public static Signal ShriekerRoar(Random random)
    {
        var shriek = new Voice(2.2)
        {
            Pitch = Envelope.Through((0, 210), (0.3, 470), (0.9, 560), (1.5, 430), (2.2, 170)),
            Pressure = Envelope.Through((0, 1.0), (0.2, 3.2), (1.5, 2.8), (2.2, 0.2)),
            Gesture = [(0, Mouth.Er), (0.3, Mouth.Eh), (1.2, Mouth.Ah), (2.2, Mouth.Uh)],
            Size = 0.92, Balance = 0.61, Breath = 0.35, Growl = 0.25,
        }.Speak(random);
        var growl = new Voice(2.2)
        {
            Pitch = Envelope.Through((0, 70), (0.4, 96), (2.2, 50)),
            Pressure = Envelope.Through((0, 1.0), (0.3, 2.6), (1.6, 2.2), (2.2, 0.2)),
            Gesture = [(0, Mouth.Uh), (0.5, Mouth.Ah), (2.2, Mouth.Uh)],
            Size = 1.25, Balance = 0.40, Breath = 0.2, Growl = 0.3,
        }.Speak(random);
        return InTunnel(shriek.Add(growl, 0, 0.6).Drive(2.4), 0.35);
    }

    /// <summary>Teeth closed, air forced past them, and a bark at the end.</summary>
    public static Signal DogSnarl(Random random)
    {
        var snarl = new Voice(1.15)
        {
            Pitch = Envelope.Through((0, 84), (0.6, 102), (0.9, 112), (1.15, 96)),
            Pressure = Envelope.Through((0, 0.6), (0.3, 1.7), (0.95, 2.3), (1.15, 0.3)),
            Gesture = [(0, Mouth.Er), (0.8, Mouth.Eh), (1.15, Mouth.Er)],
            Size = 0.80, Balance = 0.405, Breath = 0.45, Growl = 0.4,
        }.Speak(random);
        var bark = new Voice(0.24)
        {
            Pitch = Envelope.Through((0, 230), (0.05, 390), (0.24, 190)),
            Pressure = Envelope.Through((0, 2.4), (0.04, 3.0), (0.24, 0.1)),
            Gesture = [(0, Mouth.Uh), (0.06, Mouth.Ah), (0.24, Mouth.Oo)],
            Size = 0.80, Balance = 0.61, Breath = 0.3, Growl = 0.1,
        }.Speak(random);
        return snarl.Gain(0.8).Add(bark, 1.12, 1).Drive(2);
    }

    public static Signal PlayerHurt(Random random) => new Voice(0.34)
    {
        Pitch = Envelope.Through((0, random.Vary(150, 0.08)), (0.06, 178), (0.34, 112)),
        Pressure = Envelope.Through((0, 1.2), (0.04, 1.9), (0.2, 1.0), (0.34, 0.1)),
        Gesture = [(0, Mouth.Closed), (0.05, Mouth.Uh), (0.34, Mouth.Er)],
        Size = 1.0, Balance = 0.90, Breath = 0.28, Growl = 0.1,
    }.Speak(random).Add(Solids.Thud(random, 100, 0.09), 0, 0.5);

    /// <summary>Two valves closing, the second shorter and higher. Overtones let small speakers carry it.</summary>
    public static Signal Heartbeat(Random random) =>
        Valve(random, 46, 0.20)
            .Add(Valve(random, 62, 0.14), random.Vary(0.29, 0.03), 0.65)
            .Drive(2.5)
            .LowPass(420);

    private static Signal Valve(Random random, double hertz, double decay) =>
        Oscillator.Sine(decay, Envelope.Glide(hertz * 1.7, hertz, 0.03))
            .Shape(Envelope.Strike(0.012, decay))
            .Add(Noise.Brown(random, decay).Shape(Envelope.Strike(0.006, decay * 0.5)).ToPeak(), 0, 0.25)
            .Fade(0, 0.02);

    private static Signal InTunnel(Signal voice, double level) =>
        voice.Add(Room.Tunnel.Reverberate(voice.Copy()).Left, 0, level);
}
