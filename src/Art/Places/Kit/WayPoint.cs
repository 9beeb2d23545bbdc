using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>A point that walkers from a spawn entry go to first, as seen from the post.</summary>
/// <param name="Distance">Metres.</param>
/// <param name="Bearing">Degrees to the right of the post's view.</param>
/// <param name="Ground">Height of the ground there.</param>
public sealed record WayPoint(float Distance, float Bearing, Leap Leap = Leap.None, float Ground = 0f)
{
    public Vector3 PositionAt(Post post)
    {
        Vector2 at = post.At(Distance, Bearing);
        return new Vector3(at.X, Ground, at.Y);
    }
}
