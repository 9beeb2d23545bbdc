using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>One number that jumps out of a hit.</summary>
public sealed class ShowDamage : Component
{
    public const float timeHide = 0.7f;

    private const float CheckInterval = 0.05f;

    internal Label textMesh = null!;
    private float scale,
        counter,
        timeUpdate;

    internal Vector3 velocity { get; private set; }

    /// <summary>It still stands where it came out of the hit.</summary>
    internal bool IsFresh => counter < 0.2f;

    /// <summary>Over before it began: in the pool.</summary>
    internal bool IsOver => counter >= timeHide;

    public void Init(string text, float scale, Color color, Vector3 velocity)
    {
        textMesh.Text = text;
        textMesh.Color = color;
        this.scale = scale;
        this.velocity = velocity;
        counter = 0f;
        timeUpdate = 0f;
        Look();
    }

    protected override void FixedStep()
    {
        velocity += new Vector3(0f, -22f, 0f) * Clock.FixedDelta;
        Object.Position += velocity * (Clock.FixedDelta * 0.09f);
    }

    protected override void Step()
    {
        counter += Clock.Delta;
        timeUpdate += Clock.Delta;
        if (timeUpdate >= CheckInterval)
        {
            timeUpdate = 0f;
            Look();
        }
    }

    private void Look()
    {
        float share = Math.Clamp(counter / timeHide, 0f, 1f);
        float size = scale * (1f + 0.35f * MathF.Exp(-share * 12f));
        Object.LocalScale = new Vector3(size, size, 1f);
        textMesh.Alpha = Math.Clamp((1f - share) * 3f, 0f, 1f);
    }
}
