using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Guns;

/// <summary>A shot in layers: blast, crack, gas, body and mechanism. What walls answer belongs to the place.</summary>
public static class Gunshot
{
    private const double VoiceDecibels = 9;

    public static Signal Fire(Shot shot, Random random)
    {
        var blast = Blast(random.Vary(shot.BlastMilliseconds, 0.06) / 1000);
        var gas = Gas(shot, random);
        return new Signal(0.6)
            .Add(blast, 0, 1.9)
            .Add(GroundEcho(blast), random.Vary(0.0085, 0.1), 0.55)
            .Add(gas, 0, 1.1)
            .Add(Crack(random), 0.0006, shot.Crack * 0.8)
            .Add(Solids.Thud(random, shot.BodyHertz, shot.BodyDecay), 0.0015, 0.60)
            .Normalize()
            .Drive(2)
            .Boost(random.Vary(shot.VoiceHertz, 0.03), 0.9, VoiceDecibels)
            .Add(Mechanism(shot, random));
    }

    /// <summary>The pressure wave of any explosion: instant rise, fall through zero, shallow suction after it.</summary>
    public static Signal Blast(double push) => Signal.From(push * 12, time => (1 - time / push) * Math.Exp(-1.2 * time / push));

    private static Signal GroundEcho(Signal blast) => blast.Copy().LowPass(4500);

    /// <summary>Most of the gas is gone in a moment, the rest trails: without that drop a bang is only a hiss.</summary>
    private static Signal Gas(Shot shot, Random random)
    {
        var decay = random.Vary(shot.RoarDecay, 0.08);
        var burst = Envelope.AttackDecay(0.0005, decay * 0.22);
        var trail = Envelope.AttackDecay(0.0005, decay * 1.1);
        return Noise
            .Pink(random, decay * 1.3)
            .HighPass(140)
            .Shape(time => 0.82 * burst(time) + 0.18 * trail(time))
            .LowPass(Envelope.Glide(15000, random.Vary(shot.RoarEndHertz, 0.1), decay * 0.16))
            .Normalize()
            .Drive(1.5);
    }

    private static Signal Crack(Random random) =>
        Noise.White(random, 0.03).HighPass(random.Vary(2600, 0.1)).Shape(Envelope.AttackDecay(0.0001, 0.028)).Normalize();

    private static Signal Mechanism(Shot shot, Random random)
    {
        var result = new Signal(0.25);
        foreach (var (time, hertz, level) in shot.Mechanism)
        {
            result.Add(Solids.Steel(random, hertz, 0.07), random.Vary(time, 0.05), random.Vary(level, 0.2));
        }
        return result;
    }
}
