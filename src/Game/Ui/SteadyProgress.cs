namespace SableFen.Game.Ui;

/// <summary>Smooths a progress that comes in leaps: it never goes back, and moves on a little while a long step stands still.</summary>
internal sealed class SteadyProgress
{
    /// <summary>Time constants in seconds: of catching up with what is done, and of moving towards the end of the running step.</summary>
    private const float CatchUp = 0.12f,
        Anticipate = 2f;

    public float Value { get; private set; }

    /// <param name="done">0 to 1; a full bar shows at once.</param>
    /// <param name="next">What will be done when the running step is over.</param>
    public void Step(float done, float next, float seconds)
    {
        Approach(done, CatchUp, seconds);
        Approach(next, Anticipate, seconds);
        Value = done >= 1f ? 1f : Value;
    }

    private void Approach(float goal, float time, float seconds) =>
        Value += Math.Max(0f, goal - Value) * (1f - MathF.Exp(-seconds / time));
}
