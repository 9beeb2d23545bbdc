/*
 * Makes the battle's percussion out of filtered noise, gliding tones and ringing modes. The
 * methods share one signature, so that Battle and BattleLayers can hand them to a part like any
 * other instrument. GreatDrum and FrameDrum differ only in the numbers they give to TraceHit,
 * which builds a struck skin from three sounds. The others are put together on the spot.
 */
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Music;

/// <summary>
/// Pitch and length are fixed inside each drum, so hertz and seconds have no effect on the sound.
/// </summary>
public static class Drums
{
    /// <summary>How a round skin rings against its lowest tone.</summary>
    private static readonly double[] Skin = [1, 1.59, 2.14, 2.30, 2.65, 2.92, 3.5];

    /// <summary>
    /// The lower and longer of the two skins: 68 Hz against 148, and a decay of 0.85 against 0.35.
    /// </summary>
    public static Signal GreatDrum(double hertz, double seconds, double force, Random random) => TraceHit(random, 68, 0.85, force, stick: 1400);

    /// <summary>
    /// Its stick is centred at 2600 Hz instead of 1400, which sets the stroke apart from the great
    /// drum when both fall together.
    /// </summary>
    public static Signal FrameDrum(double hertz, double seconds, double force, Random random) => TraceHit(random, 148, 0.35, force, stick: 2600);

    /// <summary>The heart under the battle, felt more than heard. Its knock is for loudspeakers that have no such depth.</summary>
    public static Signal Heart(double hertz, double seconds, double force, Random random)
    {
        // Made apart from the deep tone and added after Drive, so the distortion does not touch
        // it. Normalize comes first to make the share of 0.8 mean the same whatever the noise was.
        var knock = Noise.Pink(random, 0.06).BandPass(310, 1.4).Shape(Envelope.AttackDecay(0.002, 0.06)).Normalize();
        return Oscillator.Sine(0.3, Envelope.Glide(115, 49, 0.03)).Shape(Envelope.AttackDecay(0.003, 0.34)).Drive(1.8).Add(knock, 0, 0.8).Fade(0, 0.03);
    }

    /// <summary>
    /// Force sets how long the stroke lasts and not its gain: 0.02 + 0.05 * force gives 0.07 s at a
    /// force of 1 and 0.045 s at 0.5.
    /// </summary>
    public static Signal Rattle(double hertz, double seconds, double force, Random random) =>
        Noise.White(random, 0.07).BandPass(random.Vary(7200, 0.06), 1.1).Shape(Envelope.AttackDecay(0.004, 0.02 + 0.05 * force)).Gain(1.5);

    /// <summary>Harbour iron: a struck plate with its deep end cut off.</summary>
    public static Signal Iron(double hertz, double seconds, double force, Random random) =>
        Solids.SheetMetal(random, 1.3).HighPass(420).LowPass(5200).Normalize();

    /// <summary>
    /// Adds up the ringing skin, a thud and the slap of the stick. A harder stroke is brighter and
    /// has more slap, while the shares of skin and thud stay fixed.
    /// </summary>
    private static Signal TraceHit(Random random, double hertz, double decay, double force, double stick)
    {
        // The calls below draw from the same random, so changing their order changes the sound
        // that a given seed makes.
        var modes = Resonance.Modes(random, random.Vary(hertz, 0.015), decay, 0.004, Skin);
        // The filter comes before Ring and so shapes the blow that sets the skin ringing: it opens
        // to 3000 Hz at a force of 1 and to 1750 at 0.5. Normalize then evens out the level, which
        // leaves force to act on the colour.
        var skin = Solids.Knock(random, 3.5).LowPass(500 + 2500 * force).Ring(decay, modes).Normalize();
        // Uses the plain pitch, not the varied one, and 0.6 of the decay: 0.51 for the great drum
        // and 0.21 for the frame drum.
        var bend = Solids.Thud(random, hertz, decay * 0.6);
        var slap = Noise.White(random, 0.03).BandPass(stick, 0.8).Shape(Envelope.AttackDecay(0.0005, 0.025)).Normalize();
        return skin.Gain(0.7).Add(bend, 0, 0.8).Add(slap, 0, 0.55 * force).Fade(0, 0.05);
    }
}
