using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>Keeps the drone's hull off what the player has to see: what he aims at, and the clocks along the upper edge.</summary>
public sealed partial class Drone
{
    /// <summary>Half the hull's size with some air around it, in metres.</summary>
    private const float HalfWidth = 0.35f,
        HalfHeight = 0.2f;

    /// <summary>In half heights of the view, from its middle.</summary>
    private const float AimRadius = 0.3f,
        ClockEdge = 0.7f;

    /// <summary>The share of the way out that it makes in a second, at first.</summary>
    private const float Dodging = 8f;

    private static bool IsRightOfAim(Vector3 place)
    {
        SceneObject eye = Player.cameraAnim.Object;
        return Vector3.Dot(place - eye.Position, eye.Right) >= 0f;
    }

    /// <summary>
    /// The nearest place that covers nothing, on the side of the aim on which the drone is. Without a target it also stays in the
    /// player's view.
    /// </summary>
    private Vector3 OutOfTheWay(Vector3 place)
    {
        Camera camera = Player.mainCamera;
        SceneObject eye = Player.cameraAnim.Object;
        Vector3 away = place - eye.Position;
        float ahead = Vector3.Dot(away, eye.Forward),
            aside = Vector3.Dot(away, eye.Right),
            above = Vector3.Dot(away, eye.Up),
            halfView = MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2f)) * ahead;
        if (ahead <= 0f)
        {
            return place;
        }

        float ceiling = ClockEdge * halfView - HalfHeight,
            height = above < halfView + HalfHeight ? MathF.Min(above, ceiling) : above,
            nearest = AimRadius * halfView + HalfWidth,
            farthest = halfView * camera.ViewportSize.X / camera.ViewportSize.Y - HalfWidth,
            distance = MathF.Abs(aside);
        if (distance < nearest && MathF.Abs(height) < AimRadius * halfView + HalfHeight)
        {
            distance = nearest;
        }
        else if (target == null && distance > farthest)
        {
            distance = MathF.Max(nearest, farthest);
        }

        bool isRight = distance == MathF.Abs(aside) ? aside >= 0f : IsRightOfAim(Object.Position);
        return place + eye.Right * ((isRight ? distance : -distance) - aside) + eye.Up * (height - above);
    }
}
