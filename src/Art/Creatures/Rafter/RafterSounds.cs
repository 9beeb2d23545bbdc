/*
 * Builds the rafter's sound recipes: his throat's voice sounds, and a crawl that Skitter puts
 * together from the random source it is handed.
 */
using SableFen.Art.Sound;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Creatures;

/// <summary>Claws on wood overhead, and a dry rattle in the throat: the only warning to look up.</summary>
public static class RafterSounds
{
    public const string Crawl = "Sound/Zombies/Rafter/Crawl";

    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        .. VoiceSounds.Of(
            new Throat("Rafter")
            {
                Size = 0.90,
                Pitch = 1.40,
                Breath = 0.45,
                Balance = 0.405,
            }
        ),
        new(Crawl, -27, 4, Skitter),
    ];

    private static Signal Skitter(Random random)
    {
        var sound = new Signal(0.8);
        for (int claw = 0; claw < 12; claw++)
        {
            // Whole-number division makes four footfalls of three claws, 0.135 seconds apart: claw
            // 7 belongs to the third, at 0.27 plus one gap of 0.012 to 0.024.
            sound.Add(
                Solids.Wood(random, random.Between(900, 1900), 0.03).Normalize(),
                claw / 3 * 0.135 + claw % 3 * random.Between(0.012, 0.024),
                random.Between(0.35, 0.8)
            );
        }

        // The saw slows by 20 a second, so a rate of 30 has come down to 21 after its 0.45
        // seconds.
        double rate = random.Between(24, 34);
        Signal rattle = Oscillator.Saw(0.45, time => rate - 20 * time).BandPass(random.Between(1300, 1800), 6).Fade(0.1, 0.2).Normalize();
        return sound.Add(rattle, 0.1, 0.6).Add(Solids.Scrape(random, 0.2, 2400, 3).Normalize(), 0.3, 0.2).Fade(0.001, 0.05).Normalize();
    }
}
