using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>What leans on a wall, or stands on its edge, would stand there for good: its lower end slides away from under it.</summary>
internal static class Toppling
{
    private const float SecondsToLook = 0.25f,
        Slow = 0.25f,
        Steep = 0.5f,
        Slip = 0.8f,
        Slippery = 0.15f;

    private const int MostSlips = 10;

    /// <summary>A box that is this many times as long as thick has a flat side to lie on.</summary>
    private const float Flat = 1.5f;

    /// <summary>Of its height, aside.</summary>
    private const float Lean = 0.05f;

    /// <param name="down">From its upper end to its lower one.</param>
    public static IEnumerator<Wait> LieDown(SceneObject thing, Func<Vector3> down)
    {
        bool isSlow = false;
        for (int slips = 0; slips < MostSlips; )
        {
            yield return Wait.Seconds(SecondsToLook);
            if (thing.Get<Body>() is not { } body)
            {
                yield break;
            }

            bool wasSlow = isSlow;
            isSlow = body.Velocity.Length() < Slow;
            if (!isSlow || !wasSlow)
            {
                continue;
            }

            Vector3 along = down();
            if (-along.Y <= Steep * along.Length())
            {
                if (body.IsSleeping)
                {
                    yield break;
                }

                continue;
            }

            Vector3 away = along with { Y = 0f };
            away = away.Length() > 0.01f ? Vector3.Normalize(away) : thing.Right;
            body.Friction = Slippery;
            Vector3 push = away * (Slip * body.Mass);
            body.AddImpulse(push, body.CentreOfMass + along / 2f);
            body.AddImpulse(-push, body.CentreOfMass - along / 2f);
            slips++;
        }
    }

    public static IEnumerator<Wait> LieDown(SceneObject thing, BoxCollider board) => LieDown(thing, () => DownAlong(board));

    /// <summary>From the upper edge of a board, or end of a rod, to its lower one. Nothing for what is as thick as long.</summary>
    private static Vector3 DownAlong(BoxCollider board)
    {
        Vector3 size = Vector3.Abs(board.Size * board.Object.Scale),
            down = default,
            face = default;
        float thickness = MathF.Min(size.X, MathF.Min(size.Y, size.Z)),
            length = 0f;
        for (int i = 0; i < 3; i++)
        {
            Vector3 edge = default;
            edge[i] = 1f;
            edge = Vector3.Transform(edge, board.Object.Rotation);
            if (size[i] > Flat * thickness)
            {
                down -= edge * edge.Y;
                length += MathF.Abs(edge.Y) * size[i];
            }
            else
            {
                face = edge.Y < 0f ? -edge : edge;
            }
        }

        // Upright, it must fall on its face and not roll along its edge.
        return length * (down + Lean * face);
    }
}
