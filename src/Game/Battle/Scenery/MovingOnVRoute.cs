using SableFen.Engine;

namespace SableFen.Game.Battle.Scenery;

/// <summary>Takes its object along a route and says when it has arrived.</summary>
public sealed class MovingOnVRoute : Component
{
    private const float BrakesFrom = 0.9f;

    public VRoute Route = null!;

    /// <summary>Metres a second; the least while braking; and how fast it changes.</summary>
    public float Speed,
        MinSpeed,
        Accelerate;

    /// <summary>Called once, on arrival.</summary>
    public Action? OnFinishedVRoute;

    /// <summary>It also turns as the route does.</summary>
    public bool Rotate = true;
    public bool AutoBrake;

    /// <summary>Its place on the route, 0 to 1.</summary>
    public float RouteFactor;

    private float curSpeed;

    protected override void Step()
    {
        RouteFactor = Math.Clamp(RouteFactor + Clock.Delta * SpeedNow() / Math.Max(Route.GetLength(), 1e-3f), 0f, 1f);
        Object.Position = Route.GetPositionOnRoute(RouteFactor);
        if (Rotate)
        {
            Object.Rotation = Route.GetOrientationOnRoute(RouteFactor);
        }

        if (RouteFactor >= 1f)
        {
            On = false;
            OnFinishedVRoute?.Invoke();
        }
    }

    private float SpeedNow()
    {
        if (!AutoBrake)
        {
            return Speed;
        }

        if (RouteFactor < BrakesFrom)
        {
            curSpeed += curSpeed < Speed ? Accelerate * Clock.Delta : 0f;
        }
        else if (curSpeed > MinSpeed)
        {
            curSpeed -= Accelerate * Clock.Delta;
        }

        return curSpeed;
    }
}
