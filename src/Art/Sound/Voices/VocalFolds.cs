namespace SableFen.Art.Sound.Voices;

/// <summary>
/// Two vocal folds, each of two masses on springs, blown apart by the lungs and clapping together again.
/// When one side is slacker than the other they fall out of step, and the voice breaks by itself, as a hurt throat does.
/// Balance 1 to 0.7 stays clean. 0.64 drops to a third of its pitch when pressed. 0.60 to 0.62 speaks cleanly up to
/// pressure 1.5 and turns chaotic from 2 on. 0.40 is rough at any pressure. Units are centimetres, grams, milliseconds.
/// </summary>
public sealed class VocalFolds
{
    private const double Length = 1.4;
    private const double Thickness = 0.25;
    private const double RestArea = 0.05;
    private const double Damping = 0.01;
    private const double LungPressure = 0.008;
    private const double AirDensity = 0.00113;

    /// <summary>How fast these folds swing by themselves; other pitches are reached by stretching time.</summary>
    private readonly double ownHertz;

    private readonly Fold left;
    private readonly Fold right;

    /// <param name="balance">1 for a healthy voice; below 0.6 the sides fight.</param>
    public VocalFolds(double balance)
    {
        left = new Fold(1);
        right = new Fold(balance);
        ownHertz = 152 * balance;
    }

    /// <summary>Moves on by one sample and returns the air flow through the gap, about 0 to 1.</summary>
    public double Step(double hertz, double pressure)
    {
        const int partsPerSample = 2;
        var time = 1000.0 / Synthesis.Signal.Rate / partsPerSample * hertz / ownHertz;
        var lungs = LungPressure * pressure;
        var flow = 0.0;
        for (var part = 0; part < partsPerSample; part++)
        {
            flow = Move(time, lungs);
        }
        return flow;
    }

    private double Move(double time, double lungs)
    {
        var lower = RestArea + Length * (left.Lower + right.Lower);
        var upper = RestArea + Length * (left.Upper + right.Upper);
        var gap = Math.Max(0, RestArea + Length * (left.Innermost + right.Innermost));
        var push = 0.0;
        if (lower > 0)
        {
            var narrowing = gap / lower;
            push = lungs * (1 - narrowing * narrowing) * Length * Thickness;
        }
        left.Move(time, push, lower, upper);
        right.Move(time, push, lower, upper);
        return Math.Sqrt(2 * Math.Max(0, lungs) / AirDensity) * gap * 2;
    }

    private sealed class Fold(double tension)
    {
        private readonly double lowerMass = 0.125 / tension;
        private readonly double upperMass = 0.025 / tension;
        private readonly double lowerSpring = 0.08 * tension;
        private readonly double upperSpring = 0.008 * tension;
        private readonly double coupling = 0.025 * tension;
        private double lowerSpeed;
        private double upperSpeed;

        public double Lower { get; private set; } = 0.01;

        public double Upper { get; private set; } = 0.01;

        public double Innermost => Math.Min(Lower, Upper);

        public void Move(double time, double push, double lowerArea, double upperArea)
        {
            var lowerForce = push - Damping * lowerSpeed - lowerSpring * Lower - coupling * (Lower - Upper) + Collision(lowerArea, 3 * lowerSpring);
            var upperForce = -Damping * upperSpeed - upperSpring * Upper - coupling * (Upper - Lower) + Collision(upperArea, 3 * upperSpring);
            lowerSpeed += lowerForce / lowerMass * time;
            upperSpeed += upperForce / upperMass * time;
            Lower += lowerSpeed * time;
            Upper += upperSpeed * time;
        }

        private static double Collision(double area, double stiffness) => area < 0 ? -stiffness * area / (2 * Length) : 0;
    }
}
