using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Player;

/// <summary>The curve that an arrow would fly now, a point for each frame. Its object stays level: x runs ahead and y up.</summary>
public sealed class DirectionLine : Component
{
    private const float RageVelocity = 500,
        RageStep = 0.75f,
        RageReach = 100,
        LongestFlight = 5;

    /// <summary>Degrees. Straight up, the rage's curve would divide by zero.</summary>
    private const float SteepestPitch = 89;

    /// <summary>Seconds. The tiny frames of slow motion would make an endless list.</summary>
    private const float ShortestStep = 1f / 600;

    private float velocity = 50,
        speedRatio = 1;

    public List<Vector3> points { get; } = [];

    public void Recompute()
    {
        if (VSystem.instance.player is not { } player)
        {
            return;
        }

        Vector3 look = Angles.From(player.Object.Rotation);
        float pitch = Math.Clamp(-MathF.IEEERemainder(look.X, 360), -SteepestPitch, SteepestPitch),
            fall = Physics.Gravity.Length() / 2;
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(pitch));
        Object.Rotation = Angles.ToRotation(0, look.Y - 90);

        // In rage the points lie evenly far apart, whatever the frame time.
        float speed = player.pow ? RageVelocity : velocity,
            step = player.pow ? RageStep / (cos * speed) : MathF.Max(Clock.Delta * speedRatio, ShortestStep),
            end = player.pow ? RageReach / (cos * speed) : LongestFlight;
        points.Clear();
        for (int i = 0; (i - 1) * step < end && (i < 2 || Clock.Delta > 0); i++)
        {
            float t = i * step;
            points.Add(new Vector3(t * cos * speed, (t * sin * speed) - (fall * t * t), 0));
        }
    }

    protected override void Enabled()
    {
        if (VSystem.instance.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1) is { } bow)
        {
            velocity = bow.arrowVelocity;
            speedRatio = bow.arrowSpeedRatio;
        }
    }

    protected override void Step() => Recompute();
}
