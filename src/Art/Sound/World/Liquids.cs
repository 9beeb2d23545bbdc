using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.World;

public static class Liquids
{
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
