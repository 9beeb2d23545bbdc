namespace SableFen.Art.Sound.Synthesis;

public static class Distortion
{
    /// <summary>Soft clipping with tanh: the same peak, but denser and louder.</summary>
    public static Signal Drive(this Signal signal, double amount)
    {
        var samples = signal.Samples;
        var scale = 1 / Math.Tanh(amount);
        for (var i = 0; i < samples.Length; i++)
        {
            samples[i] = (float)(Math.Tanh(samples[i] * amount) * scale);
        }
        return signal;
    }
}
