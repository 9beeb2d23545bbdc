using SableFen.Art.Sound;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Creatures;

/// <summary>A throat as long as a foghorn, boots that the quay remembers, and iron that comes and goes.</summary>
public static class ForemanSounds
{
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        .. VoiceSounds.OfBoss(
            new Throat("Foreman")
            {
                Size = 1.42,
                Pitch = 0.52,
                Growl = 0.20,
                Balance = 0.41,
            }
        ),
        new("Sound/Bosses/ForemanStep", -24.5, 4, Step),
        new("Sound/Bosses/ForemanBlow", -20.5, 3, Blow),
        new("Sound/Bosses/ForemanPlateOff", -21, 4, PlateOff),
        new("Sound/Bosses/ForemanPlateBack", -24.5, 4, PlateBack),
        new("Sound/Bosses/ForemanFall", -20.5, 1, Fall),
    ];

    /// <summary>A boot with an iron toe, and the chain a moment later.</summary>
    private static Signal Step(Random random) => Bodies.GiantStep(random).Add(Chain(random, 0.32, 16), 0.06, 0.28).Fade(0.001, 0.1).Normalize();

    private static Signal Blow(Random random) =>
        Bodies
            .GiantBlow(random)
            .Add(Solids.Steel(random, 520, 0.7), 0.002, 0.5)
            .Add(Solids.SheetMetal(random, 0.9), 0.01, 0.35)
            .Add(Chain(random, 0.6, 26), 0.1, 0.3)
            .Normalize();

    /// <summary>Rivets first, one after the other; then the plate rings, and lands somewhere.</summary>
    private static Signal PlateOff(Random random)
    {
        var result = new Signal(1.9);
        for (var rivet = 0; rivet < 4; rivet++)
        {
            result.Add(Solids.Steel(random, random.Between(900, 1900), 0.12), rivet * random.Between(0.014, 0.030), 0.55);
        }

        var ring = Solids.SheetMetal(random, 1.1).Drive(1.4).Normalize();
        return result
            .Add(ring, 0.05, 1)
            .Add(Solids.Thud(random, 74, 0.2), 0.04, 0.8)
            .Add(Solids.SheetMetal(random, 0.7), random.Between(0.62, 0.78), 0.42)
            .Add(Solids.SheetMetal(random, 0.4), random.Between(0.92, 1.1), 0.2)
            .Fade(0.001, 0.25)
            .Normalize();
    }

    /// <summary>It comes out through the skin, and something in there bolts it down.</summary>
    private static Signal PlateBack(Random random) =>
        Liquids
            .Bubbles(random, 0.5, 60, 160, 900)
            .Add(Solids.Scrape(random, 0.5, 900, 2.5), 0.04, 0.5)
            .Add(Solids.Steel(random, 420, 0.35), 0.50, 0.9)
            .Add(Solids.Thud(random, 95, 0.12), 0.50, 0.8)
            .Fade(0.01, 0.1)
            .Normalize();

    /// <summary>He breathes out for the last time, and keeps doing it until the ground stops him.</summary>
    private static Signal Fall(Random random)
    {
        var groan = Voice(
            random,
            2.2,
            Envelope.Through((0, 118), (0.2, 92), (1.1, 58), (2.2, 30)),
            Envelope.Through((0, 2.4), (0.15, 3), (0.9, 1.6), (2.2, 0.2)),
            [(0, Formants.Ah), (0.7, Formants.Aw), (1.5, Formants.Oo), (2.2, Formants.Closed)]
        );
        return new Signal(3.8)
            .Add(groan, 0, 1)
            .Add(Chain(random, 0.8, 24), 0.72, 0.3)
            .Add(Blow(random), 2.24, 1)
            .Add(Chain(random, 0.9, 18), 2.4, 0.25)
            .Fade(0.002, 0.3)
            .Normalize();
    }

    /// <summary>Two throats in one: a man's, and below it what he has become.</summary>
    private static Signal Voice(Random random, double seconds, Func<double, double> pitch, Func<double, double> pressure, (double, Formants)[] gesture)
    {
        var man = new Voice(seconds)
        {
            Pitch = pitch,
            Pressure = pressure,
            Gesture = gesture,
            Size = 1.28,
            Balance = 0.61,
            Breath = 0.35,
            Growl = 0.35,
        }.Speak(random);
        var below = new Voice(seconds)
        {
            Pitch = time => pitch(time) * 0.5,
            Pressure = pressure,
            Gesture = gesture,
            Size = 1.6,
            Balance = 0.41,
            Breath = 0.2,
            Growl = 0.3,
        }.Speak(random);
        return man.Add(below, 0.01, 0.85).Normalize().Drive(2.3);
    }

    private static Signal Chain(Random random, double seconds, int links)
    {
        var result = new Signal(seconds + 0.15);
        for (var link = 0; link < links; link++)
        {
            result.Add(Solids.Steel(random, random.Between(1500, 3600), 0.07), seconds * Math.Pow(random.NextDouble(), 1.5), random.Between(0.2, 1));
        }

        return result.Normalize();
    }
}
