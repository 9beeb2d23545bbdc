/*
 * Lists the creature's sound recipes and synthesises the ones that are its own. Recipes joins a
 * set of voice sounds, made from one Throat, with five named entries that each point to a method
 * turning a Random into a Signal. Those methods build a main layer, mix others into it, fade the
 * ends and normalise the result. Layers draw on the same Random in turn, so adding or reordering
 * one can change how the later ones come out.
 */
using SableFen.Art.Sound;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Creatures;

/// <summary>A man who is a vessel: it slops when he walks, rises before he spits, and leaves him all at once.</summary>
public static class BilgeSounds
{
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        .. VoiceSounds.Of(
            new Throat("Bilge")
            {
                Size = 1.20,
                Pitch = 0.70,
                Breath = 0.05,
                Growl = 0.25,
                Wet = 0.55,
            }
        ),
        new("Sound/Zombies/Bilge/Slop", -30, 4, Slop),
        new("Sound/Zombies/Bilge/Retch", -25, 3, Retch),
        new("Sound/Zombies/Bilge/Spit", -22, 4, Spit),
        new("Sound/World/BilgeBurst", -17, 3, Burst),
        new("Sound/World/ClotBurst", -23, 3, ClotBurst),
    ];

    private static Signal Slop(Random random)
    {
        // The band climbs from 240 to 620 and sinks back to 200, which gives one slosh forth and
        // back.
        var wave = Noise.Pink(random, 0.8).BandPass(Envelope.Through((0, 240), (0.3, 620), (0.8, 200)), 1).Shape(Envelope.Swell(0.25, 0.8, 0.4)).Normalize();
        return wave.Gain(0.5).Add(Liquids.Bubbles(random, 0.8, 22, 70, 330), 0.05, 1).Fade(0.01, 0.1).Normalize();
    }

    /// <summary>The belly first, then the throat.</summary>
    private static Signal Retch(Random random)
    {
        // Pitch, pressure and gesture are keyed to the 0.95 given to the Voice, so a new length
        // means new keys in all three. Pressure peaks at 0.8, as the mouth is opening, and has
        // collapsed by the end.
        var throat = new Voice(0.95)
        {
            Pitch = Envelope.Through((0, 54), (0.4, 96), (0.75, 150), (0.95, 120)),
            Pressure = Envelope.Through((0, 0.6), (0.5, 1.8), (0.8, 2.8), (0.95, 0.3)),
            Gesture = [(0, Formants.Closed), (0.5, Formants.Oo), (0.85, Formants.Aw), (0.95, Formants.Ah)],
            Size = 1.25,
            Balance = 0.41,
            Breath = 0.2,
            Growl = 0.55,
        }.Speak(random);
        // The bubbles swell from 0.4 to full over their whole 0.9, leading up to the throw.
        return Liquids.Bubbles(random, 0.9, 60, 90, 700).Shape(Envelope.Through((0, 0.4), (0.9, 1))).Add(throat, 0.02, 0.8).Fade(0.01, 0.03).Normalize();
    }

    private static Signal Spit(Random random) =>
        Powers
            .VenomSpit(random)
            .Normalize()
            .Add(Powers.Whoosh(random, 0.35, 500, 1500), 0.02, 0.35)
            .Add(Liquids.Bubbles(random, 0.5, 70, 200, 900), 0.10, 0.5)
            .Fade(0.001, 0.08)
            .Normalize();

    /// <summary>A sack that tears, and a barrel that is emptied over the street.</summary>
    private static Signal Burst(Random random)
    {
        var rush = Noise.Pink(random, 1.3).BandPass(Envelope.Glide(2600, 420, 0.3), 0.7).Shape(Envelope.AttackDecay(0.02, 1.2)).Normalize();
        // Normalising before Drive lets 1.6 act on a known level, whatever BodyBurst returns;
        // normalising again at the end evens out what the added layers did to the sum.
        return Bodies
            .BodyBurst(random)
            .Normalize()
            .Drive(1.6)
            .Add(rush, 0.02, 0.6)
            .Add(Liquids.Bubbles(random, 1.1, 90, 110, 900), 0.12, 0.45)
            .Fade(0.001, 0.2)
            .Normalize();
    }

    /// <summary>
    /// Built like Burst but much shorter, with its noise band dropping from 3200 to 700 and higher
    /// bubbles, so it sounds smaller.
    /// </summary>
    private static Signal ClotBurst(Random random) =>
        Impacts
            .Flesh(random)
            .Normalize()
            .Add(Noise.Pink(random, 0.35).BandPass(Envelope.Glide(3200, 700, 0.06), 0.8).Shape(Envelope.AttackDecay(0.004, 0.3)).Normalize(), 0.003, 0.8)
            .Add(Liquids.Bubbles(random, 0.45, 120, 300, 1700), 0.03, 0.6)
            .Fade(0.001, 0.05)
            .Normalize();
}
