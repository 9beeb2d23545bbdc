using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Guns;

/// <summary>What one gun alone adds to its bang, so that it is known without being seen.</summary>
public static class Signatures
{
    /// <summary>Twelve-bore with a seeking sight: the sight answers each shot with a chirp.</summary>
    public static Signal SeekerChirps(Signal bang, Random random)
    {
        var chirp = Oscillator.Sine(0.09, Envelope.Through((0, 1400), (0.09, 2600))).Shape(Envelope.Swell(0.02, 0.09, 0.05));
        return bang.Add(chirp, 0.05, 0.22).Add(chirp, 0.14, 0.16);
    }

    /// <summary>What it hits freezes, and so does the air on the way: a hiss with needles in it.</summary>
    public static Signal Ice(Signal bang, Random random)
    {
        var frost = Noise.White(random, 0.3).BandPass(Envelope.Glide(5200, 9500, 0.1), 0.9).Shape(Envelope.AttackDecay(0.004, 0.3)).Normalize();
        return bang.Add(Powers.Needles(random, 0.28, 16), 0.012, 0.55).Add(frost, 0.004, 0.30);
    }

    /// <summary>Two barrels, one after the other.</summary>
    public static Signal SecondBarrel(Signal bang, Random random) => bang.Add(bang.Copy().HighPass(220), random.Vary(0.030, 0.05), 0.9);

    /// <summary>The belt jerks on by one cartridge, and its links fall on each other.</summary>
    public static Signal Links(Signal bang, Random random)
    {
        for (var time = 0.014; time < 0.075; time += random.Between(0.008, 0.016))
        {
            bang.Add(Solids.Steel(random, random.Between(2500, 4600), 0.035), time, random.Between(0.12, 0.3));
        }
        return bang;
    }

    /// <summary>
    /// Barrels turn under every shot. Narrow noise has the pitch of their gears but no phase, so the whine of one shot goes over
    /// into that of the next.
    /// </summary>
    public static Signal Motor(Signal bang, Random random)
    {
        var whine = Noise.White(random, 0.16).BandPass(820, 16).Normalize().Add(Noise.White(random, 0.16).BandPass(1640, 20).Normalize(), 0, 0.7);
        return bang.Add(whine.Shape(Envelope.Swell(0.03, 0.16, 0.08)), 0, 0.25);
    }

    /// <summary>Six chambers of thick steel ring on after the shot.</summary>
    public static Signal Cylinder(Signal bang, Random random)
    {
        var modes = Resonance.Modes(random, 1180, 0.5, 0.006, 1, 1.51, 2.33, 3.4);
        return bang.Add(Solids.Knock(random, 0.6).Ring(0.55, modes).Normalize(), 0.002, 0.42);
    }

    /// <summary>Slots in the muzzle throw the gas up: a spit as sharp as a whip.</summary>
    public static Signal Compensator(Signal bang, Random random)
    {
        var jet = Noise.White(random, 0.09).BandPass(Envelope.Glide(6500, 2600, 0.02), 1.4).Shape(Envelope.AttackDecay(0.0004, 0.08)).Normalize();
        return bang.Add(jet, 0.0005, 0.9).Add(jet, 0.019, 0.4);
    }
}
