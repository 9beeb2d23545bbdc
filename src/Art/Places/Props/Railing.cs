/*
 * Builds a straight railing between two foot points from three rails, evenly spaced posts and, if
 * asked, one collider along the whole run.
 */
using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>An iron railing at the edge of something deep.</summary>
internal static class Railing
{
    public const float High = 1.12f;

    public static void Build(PlaceKit kit, Vector3 from, Vector3 to, Vector3 paint, bool isSolid = true)
    {
        Vector3 direction = to - from;
        // This counts gaps, and the loop sets one post more: 5 m gives round(2.78) = 3 gaps and 4
        // posts. The minimum of 1 keeps i / posts from dividing by zero.
        int posts = Math.Max(1, (int)MathF.Round(direction.Length() / 1.8f));
        Vector3 up = Vector3.UnitY;
        foreach ((float height, float thick) in ((float, float)[])[(High, 0.075f), (0.62f, 0.04f), (0.22f, 0.04f)])
        {
            kit.Painted.AddBar(from + up * height, to + up * height, thick, paint);
        }

        for (int i = 0; i <= posts; i++)
        {
            Vector3 foot = from + direction * ((float)i / posts);
            kit.Painted.AddBox(foot + up * (High / 2f), new Vector3(0.09f, High, 0.09f), paint);
        }

        if (isSolid)
        {
            // The collider is long on its Z axis, so its yaw is measured from Z towards X.
            float yaw = MathF.Atan2(direction.X, direction.Z) * 180f / MathF.PI;
            kit.AddCollider((from + to) / 2f + up * 0.7f, new Vector3(0.14f, 1.4f, direction.Length()), yaw, SolidKind.Iron);
        }
    }
}
