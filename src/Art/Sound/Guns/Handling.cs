using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Guns;

/// <summary>What hands do with a gun, and what falls out of it.</summary>
public static class Handling
{
    public static Signal DryClick(Random random) =>
        Solids.Steel(random, 2300, 0.045).Add(Solids.Steel(random, 1300, 0.06), random.Vary(0.011, 0.2), 0.5).Add(Solids.Thud(random, 240, 0.03), 0.011, 0.2);

    /// <summary>Two pulls on an empty gun: nothing left to load.</summary>
    public static Signal DryReload(Random random) => DryClick(random).Add(Cloth(random, 0.14), 0.02, 0.2).Add(DryClick(random), random.Vary(0.16, 0.1), 0.8);

    public static Signal MagazineOut(Random random) =>
        Solids
            .Steel(random, 2700, 0.04)
            .Gain(0.6)
            .Add(Solids.Scrape(random, 0.13, 2600, 1.2), 0.035, 0.28)
            .Add(Solids.Steel(random, 1050, 0.09), random.Vary(0.15, 0.06), 0.75)
            .Add(Solids.Thud(random, 210, 0.05), 0.152, 0.35);

    public static Signal MagazineIn(Random random) =>
        Solids
            .Scrape(random, 0.11, 2100, 1.2)
            .Gain(0.30)
            .Add(Solids.Steel(random, 780, 0.09), random.Vary(0.115, 0.05), 1)
            .Add(Solids.Thud(random, 170, 0.07), 0.115, 0.7)
            .Add(Solids.Steel(random, 2900, 0.04), random.Vary(0.142, 0.05), 0.5);

    /// <summary>Pulled back against its spring, then let go: the way home is faster and ends harder.</summary>
    public static Signal Bolt(Random random)
    {
        var home = random.Vary(0.235, 0.06);
        return Solids
            .Scrape(random, 0.10, 3000, 1.5)
            .Gain(0.35)
            .Add(Solids.Steel(random, 1350, 0.08), 0.095, 0.65)
            .Add(Solids.Scrape(random, 0.05, 3600, 1.5), home - 0.05, 0.35)
            .Add(Solids.Steel(random, 980, 0.11), home, 1)
            .Add(Solids.Thud(random, 190, 0.05), home, 0.5)
            .Add(Spring(random), home, 0.10);
    }

    /// <summary>A slide that stood open since the last shot: a thumb lets it go.</summary>
    public static Signal SlideHome(Random random) =>
        Solids
            .Steel(random, 2600, 0.03)
            .Gain(0.35)
            .Add(Solids.Scrape(random, 0.04, 3600, 1.5), 0.01, 0.35)
            .Add(Solids.Steel(random, 980, 0.11), 0.05, 1)
            .Add(Solids.Thud(random, 190, 0.05), 0.05, 0.5)
            .Add(Spring(random).Fade(0, 0.15), 0.05, 0.10);

    /// <summary>The same, and cold gas follows it into the chamber.</summary>
    public static Signal GasIn(Random random) =>
        SlideHome(random).Add(Noise.White(random, 0.3).HighPass(2600).Shape(Envelope.AttackDecay(0.02, 0.32)).Normalize(), 0.06, 0.4);

    /// <summary>The wooden grip under the barrel, back and forth: the sound that clears a stairway.</summary>
    public static Signal Pump(Random random)
    {
        var forth = random.Vary(0.17, 0.06);
        return Solids
            .Scrape(random, 0.09, 1700, 1)
            .Gain(0.4)
            .Add(Solids.Steel(random, 620, 0.10), 0.075, 0.9)
            .Add(Solids.Wood(random, 480, 0.06), 0.078, 0.5)
            .Add(Solids.Scrape(random, 0.08, 2100, 1), forth - 0.07, 0.4)
            .Add(Solids.Steel(random, 820, 0.11), forth, 1)
            .Add(Solids.Thud(random, 150, 0.07), forth, 0.7);
    }

    /// <summary>A sniper's bolt: handle up, back, forth, down, with the case flying out in between.</summary>
    public static Signal TurnBolt(Random random) =>
        Solids
            .Steel(random, 1700, 0.05)
            .Gain(0.5)
            .Add(Solids.Scrape(random, 0.12, 2400, 1.4), 0.06, 0.35)
            .Add(Solids.Steel(random, 1020, 0.09), 0.17, 0.8)
            .Add(ShellOnAsphalt(random).Cut(0.25).Fade(0, 0.1).Gain(0.16), 0.33)
            .Add(Solids.Scrape(random, 0.12, 2800, 1.4), 0.34, 0.35)
            .Add(Solids.Steel(random, 880, 0.10), 0.46, 1)
            .Add(Solids.Thud(random, 180, 0.06), 0.46, 0.6)
            .Add(Solids.Steel(random, 2100, 0.05), 0.56, 0.55);

    /// <summary>A shell pressed against the spring of a tube, until it snaps behind the catch.</summary>
    public static Signal ShellIn(Random random) =>
        Solids
            .Scrape(random, 0.10, 1500, 1.1)
            .Gain(0.35)
            .Add(Solids.Steel(random, 1250, 0.05), random.Vary(0.095, 0.08), 0.9)
            .Add(Solids.Thud(random, 230, 0.05), 0.096, 0.5);

    /// <summary>The cylinder swings on its hinge and ticks past its notches.</summary>
    public static Signal Cylinder(Random random)
    {
        var result = Solids.Steel(random, 1500, 0.06).Add(Solids.Thud(random, 260, 0.05), 0.002, 0.5);
        for (var (time, gap) = (0.07, 0.018); time < 0.32; time += gap, gap *= 1.22)
        {
            result.Add(Solids.Steel(random, 3300, 0.02), time, 0.22);
        }
        return result;
    }

    public static Signal Casings(Random random)
    {
        var result = new Signal(0.3);
        for (var i = 0; i < 6; i++)
        {
            result.Add(ShellOnAsphalt(random), random.Between(0, 0.14), random.Between(0.3, 0.6));
        }
        return result.Normalize();
    }

    /// <summary>A belt of cartridges dragged over the edge of its box.</summary>
    public static Signal Belt(Random random)
    {
        var result = new Signal(0.6);
        for (var time = 0.0; time < 0.5; time += random.Between(0.022, 0.05))
        {
            result.Add(Solids.Steel(random, random.Between(1900, 3600), 0.035), time, random.Between(0.25, 0.6));
        }
        return result.Normalize();
    }

    /// <summary>The sheet lid over belt and chamber, slammed with the flat of the hand.</summary>
    public static Signal Lid(Random random) =>
        Solids.Steel(random, 430, 0.14).Add(Solids.Steel(random, 1500, 0.07), 0.004, 0.6).Add(Solids.Thud(random, 130, 0.10), 0, 0.9);

    /// <summary>A thread turning home, then gas entering: a bottle changed.</summary>
    public static Signal Bottle(Random random)
    {
        var result = new Signal(0.9);
        for (var click = 0; click < 3; click++)
        {
            result.Add(Solids.Scrape(random, 0.13, 1900, 2), click * 0.17, 0.5);
        }
        var gas = Noise.White(random, 0.4).HighPass(2600).Shape(Envelope.AttackDecay(0.02, 0.45)).Normalize();
        return result.Add(Solids.Steel(random, 520, 0.12), 0.5, 1).Add(gas, 0.52, 0.4).Normalize();
    }

    /// <summary>A cell seated in its socket: contacts click, and a coil wakes up.</summary>
    public static Signal Cell(Random random)
    {
        var wake = Oscillator.Sine(0.5, Envelope.Glide(160, 620, 0.2)).Add(Oscillator.Sine(0.5, Envelope.Glide(322, 1246, 0.2)), 0, 0.4);
        return Solids.Steel(random, 1150, 0.07).Add(Solids.Thud(random, 200, 0.07), 0, 0.7).Add(wake.Shape(Envelope.Swell(0.2, 0.5, 0.25)), 0.05, 0.25);
    }

    /// <summary>An empty brass case: a small bell that bounces, each hop a fixed share of the last one.</summary>
    public static Signal ShellOnAsphalt(Random random)
    {
        var result = new Signal(0.8);
        var (time, hop, level) = (0.0, random.Vary(0.17, 0.15), 1.0);
        var tone = random.Vary(3900, 0.08);
        while (hop > 0.012)
        {
            result.Add(Case(random, tone), time, level);
            result.Add(Solids.Knock(random, 2).BandPass(1500, 1), time, level * 0.4);
            time += random.Vary(hop, 0.12);
            hop *= 0.58;
            level *= random.Between(0.55, 0.72);
        }
        return result;
    }

    public static Signal Cloth(Random random, double seconds) => Solids.Scrape(random, seconds, 1100, 0.5);

    private static Signal Case(Random random, double hertz)
    {
        var modes = Resonance.Modes(random, hertz, 0.13, 0.006, 1, 1.52, 2.24, 2.91, 3.6);
        return Solids.Knock(random, 0.35).Ring(0.16, modes).Normalize();
    }

    private static Signal Spring(Random random) => Solids.Knock(random, 1).Ring(0.22, Resonance.Modes(random, 610, 0.2, 0.02, 1, 2.7, 5.1, 8.3)).Normalize();
}
