using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.World;

public static class Liquids
{
    /// <summary>A slap on the surface, the hole that closes over what fell in, and drops that come down again.</summary>
    public static Signal Splash(Random random)
    {
        var slap = Noise.Pink(random, 0.16).BandPass(random.Vary(900, 0.2), 0.6).Shape(Envelope.AttackDecay(0.002, 0.14)).Normalize();
        var crown = Noise.White(random, 0.5).BandPass(Envelope.Glide(3400, 1500, 0.3), 0.7).Shape(Envelope.AttackDecay(0.03, 0.42)).Normalize();
        return new Signal(0.95)
            .Add(slap, 0, 1)
            .Add(Solids.Thud(random, 96, 0.14), 0.004, 0.5)
            .Add(crown, 0.02, 0.45)
            .Add(Bubbles(random, 0.35, 60, 240, 800), 0.07, 0.7)
            .Add(Bubbles(random, 0.45, 34, 700, 2200), 0.38, 0.22);
    }

    /// <summary>
    /// Bubbles in liquid. A bubble of 1 cm radius sings at 330 Hz, a smaller one higher, and its pitch rises as it breaks.
    /// </summary>
    public static Signal Bubbles(Random random, double seconds, double perSecond, double lowHertz, double highHertz)
    {
        var result = new Signal(seconds);
        var count = (int)Math.Ceiling(seconds * perSecond);
        for (var i = 0; i < count; i++)
        {
            var hertz = lowHertz * Math.Pow(highHertz / lowHertz, random.NextDouble());
            var decay = 14 / hertz;
            var bubble = Oscillator.Sine(decay, time => hertz * (1 + 0.5 * time / decay)).Shape(Envelope.AttackDecay(0.001, decay));
            var latest = Math.Max(0, seconds - decay);
            result.Add(bubble, random.NextDouble() * latest, Math.Pow(random.NextDouble(), 2));
        }
        return result.Fade(0.003, 0.01).Normalize();
    }
}
