using System.Numerics;

namespace SableFen.Engine;

/// <summary>Sliding movement and line-of-sight tests, by grid traversal.</summary>
internal sealed partial class NavGround
{
    /// <summary>Keeps a point off the very edge of its node.</summary>
    private const float Edge = 1e-3f;

    /// <summary>
    /// Moves a point over the ground; where it meets an edge or an obstacle it slides along. Whoever stands on covered
    /// ground may walk off it.
    /// </summary>
    public Vector2 Slide(ref int node, Vector2 from, Vector2 move)
    {
        Vector2 at = from;
        for (int i = 0; i < 64 && move != Vector2.Zero; i++)
        {
            if (!Cross(node, at, move, out int side, out float share))
            {
                return at + move;
            }

            at += move * share;
            move *= 1f - share;
            int next = mesh.Links[node * NavMesh.Sides + side];
            if (next >= 0 && (covered[next] == 0 || covered[node] > 0))
            {
                node = next;
                at = Inside(node, at);
                continue;
            }

            at = Inside(node, at);
            move = (side & 1) == 0 ? move with { X = 0f } : move with { Y = 0f };
        }

        return Inside(node, at);
    }

    /// <summary>Whether one can walk straight from one point to another.</summary>
    public bool HasLineOfSight(int node, Vector2 from, Vector2 to)
    {
        Vector2 at = from;
        int most = mesh.Width + mesh.Depth;
        for (int i = 0; i < most; i++)
        {
            Vector2 move = to - at;
            if (!Cross(node, at, move, out int side, out float share))
            {
                return true;
            }

            int next = mesh.Links[node * NavMesh.Sides + side];
            if (next < 0 || covered[next] > 0)
            {
                return false;
            }

            node = next;
            at = Inside(node, at + move * share);
        }

        return false;
    }

    /// <summary>Which side of its node a move leaves by, and after which share of the move. False when it stays within.</summary>
    private bool Cross(int node, Vector2 at, Vector2 move, out int side, out float share)
    {
        Vector2 middle = mesh.CentreOf(node);
        float half = mesh.Cell * 0.5f;
        side = -1;
        share = 1f;
        if (move.X != 0f)
        {
            float x = (middle.X + MathF.CopySign(half, move.X) - at.X) / move.X;
            if (x < share)
            {
                side = move.X > 0f ? 0 : 2;
                share = MathF.Max(x, 0f);
            }
        }

        if (move.Y != 0f)
        {
            float y = (middle.Y + MathF.CopySign(half, move.Y) - at.Y) / move.Y;
            if (y < share)
            {
                side = move.Y > 0f ? 1 : 3;
                share = MathF.Max(y, 0f);
            }
        }

        return side >= 0;
    }

    private Vector2 Inside(int node, Vector2 point)
    {
        Vector2 middle = mesh.CentreOf(node);
        var inner = new Vector2(mesh.Cell * 0.5f - Edge);
        return Vector2.Clamp(point, middle - inner, middle + inner);
    }
}
