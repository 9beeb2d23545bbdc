using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.Guns;

/// <summary>What hands do with a gun, and what falls out of it.</summary>
public static class Handling
{
    public static Signal DryClick(Random random) =>
        Solids.Steel(random, 2300, 0.045)
            .Add(Solids.Steel(random, 1300, 0.06), random.Vary(0.011, 0.2), 0.5)
            .Add(Solids.Thud(random, 240, 0.03), 0.011, 0.2);

    public static Signal MagazineOut(Random random) =>
        Solids.Steel(random, 2700, 0.04).Gain(0.6)
            .Add(Solids.Scrape(random, 0.13, 2600, 1.2), 0.035, 0.28)
            .Add(Solids.Steel(random, 1050, 0.09), random.Vary(0.15, 0.06), 0.75)
            .Add(Solids.Thud(random, 210, 0.05), 0.152, 0.35);

    public static Signal MagazineIn(Random random) =>
        Solids.Scrape(random, 0.11, 2100, 1.2).Gain(0.30)
            .Add(Solids.Steel(random, 780, 0.09), random.Vary(0.115, 0.05), 1)
            .Add(Solids.Thud(random, 170, 0.07), 0.115, 0.7)
            .Add(Solids.Steel(random, 2900, 0.04), random.Vary(0.142, 0.05), 0.5);

    /// <summary>Pulled back against its spring, then let go: the way home is faster and ends harder.</summary>
    public static Signal Bolt(Random random)
    {
        var home = random.Vary(0.235, 0.06);
        return Solids.Scrape(random, 0.10, 3000, 1.5).Gain(0.35)
            .Add(Solids.Steel(random, 1350, 0.08), 0.095, 0.65)
            .Add(Solids.Scrape(random, 0.05, 3600, 1.5), home - 0.05, 0.35)
            .Add(Solids.Steel(random, 980, 0.11), home, 1)
            .Add(Solids.Thud(random, 190, 0.05), home, 0.5)
            .Add(Spring(random), home, 0.10);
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

    private static Signal Case(Random random, double hertz)
    {
        var modes = Resonance.Modes(random, hertz, 0.13, 0.006, 1, 1.52, 2.24, 2.91, 3.6);
        return Solids.Knock(random, 0.35).Ring(0.16, modes).ToPeak();
    }

    private static Signal Spring(Random random) =>
        Solids.Knock(random, 1).Ring(0.22, Resonance.Modes(random, 610, 0.2, 0.02, 1, 2.7, 5.1, 8.3)).ToPeak();
}
