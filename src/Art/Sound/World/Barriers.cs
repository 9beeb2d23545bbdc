using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.World;

/// <summary>What stands between the player and zombies, giving way.</summary>
public static class Barriers
{
    /// <summary>A whole pane: one blow, then two storeys of shards meeting the pavement.</summary>
    public static Signal Window(Random random)
    {
        var rain = Impacts.Glass(random).Normalize();
        return Impacts
            .Glass(random)
            .Normalize()
            .Add(Solids.Thud(random, 130, 0.10), 0, 0.5)
            .Add(Solids.Wood(random, 260, 0.10), 0.004, 0.4)
            .Add(rain, random.Between(0.28, 0.38), 0.55)
            .Add(Impacts.Glass(random).Normalize(), random.Between(0.5, 0.65), 0.3);
    }

    /// <summary>A boot against a door: the lock holds for a moment, the frame does not.</summary>
    public static Signal DoorKick(Random random)
    {
        var splinters = Noise.Crackle(random, 0.4, time => 1600 * Math.Exp(-time * 12)).BandPass(1900, 0.9).Normalize();
        return Solids
            .Thud(random, 74, 0.28)
            .Add(Solids.Wood(random, 128, 0.28), 0, 1)
            .Add(splinters, 0.012, 0.6)
            .Add(Solids.Steel(random, 900, 0.10), 0.03, 0.4)
            .Add(Solids.Wood(random, 96, 0.35), random.Between(0.30, 0.40), 0.6);
    }

    /// <summary>A hinge nobody oiled since spring.</summary>
    public static Signal DoorCreak(Random random)
    {
        var grip = random.Wander(6);
        // It slips as often as a deep tone swings, but is far too small to sound that deep.
        var hinge = Oscillator
            .Saw(1.3, time => 62 + (34 * grip(time)) + (30 * time))
            .HighPass(500)
            .Ring(1.4, Resonance.Modes(random, 410, 0.06, 0.03, 1, 1.7, 2.6, 4.1, 5.9))
            .Shape(time => Math.Pow(0.5 + (0.5 * grip(time + 1)), 1.5))
            .Shape(Envelope.Swell(0.2, 1.3, 0.4));
        return hinge.Normalize().Add(Solids.Wood(random, 150, 0.15), 1.22, 0.5);
    }
}
