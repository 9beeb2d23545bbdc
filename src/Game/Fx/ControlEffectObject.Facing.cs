using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>Which side of the box was struck, and how an effect turns to face out of it.</summary>
public sealed partial class ControlEffectObject
{
    /// <summary>A point lies on a side when it is within one part in so many of a metre.</summary>
    private const float k = 1000f;

    private const float HoleRadius = 0.11f;

    /// <summary>Metres. On a side as narrow as this, the pale dust around a hole would reach past both edges.</summary>
    private const float Narrow = 0.25f;

    /// <summary>Degrees by which splinters turn: the boards of a wall lie across, but the grain of a post runs up it.</summary>
    private static readonly FloatRange levelGrain = (-8f, 8f),
        uprightGrain = (82f, 98f);

    /// <summary>Puts an effect at a point of this surface, facing outwards. It stays where it hangs in the tree.</summary>
    public void PrepareEffect(SceneObject? eff, Vector3 pointHit)
    {
        boxCollider = boxCollider.OrNone() ?? Object.Get<BoxCollider>();
        if (eff == null || boxCollider == null)
        {
            return;
        }

        SceneObject? home = eff.Parent;
        eff.SetParent(Object);
        eff.Position = pointHit;
        Vector3 size = boxCollider.Size;
        DirectionEff(eff, eff.LocalPosition - boxCollider.Centre, size.X, size.Y, size.Z, "z");
        eff.SetParent(home);
    }

    /// <summary>As near to an edge as a hole still has room: past it, half of the hole would hang in the air.</summary>
    /// <param name="isNarrow">The struck side has no room for one at all.</param>
    private Vector3 InsideEdges(Vector3 point, out bool isNarrow)
    {
        isNarrow = false;
        boxCollider = boxCollider.OrNone() ?? Object.Get<BoxCollider>();
        if (boxCollider == null)
        {
            return point;
        }

        Vector3 half = boxCollider.Size / 2f,
            place = Object.ToLocal(point) - boxCollider.Centre;
        for (int i = 0; i < 3; i++)
        {
            if (!CompareFloat(MathF.Abs(place[i]), half[i]))
            {
                float room = MathF.Max(0f, half[i] - HoleRadius);
                place[i] = Math.Clamp(place[i], -room, room);
                isNarrow |= half[i] * 2f < Narrow;
            }
        }

        return Object.ToWorldPoint(place + boxCollider.Centre);
    }

    /// <summary>The normal of the side of the box on which a point lies.</summary>
    private Vector3 SideAt(Vector3 point)
    {
        if (boxCollider == null)
        {
            return Vector3.UnitY;
        }

        Vector3 place = Object.ToLocal(point) - boxCollider.Centre,
            off = Vector3.Abs(Vector3.Abs(place) - boxCollider.Size / 2f);
        Vector3 side =
            off.X < off.Y && off.X < off.Z ? new Vector3(MathF.Sign(place.X), 0f, 0f)
            : off.Y < off.Z ? new Vector3(0f, MathF.Sign(place.Y), 0f)
            : new Vector3(0f, 0f, MathF.Sign(place.Z));
        return Vector3.Transform(side, Object.Rotation);
    }

    /// <summary>Turns an effect so that its axis <paramref name="dirEff"/> points out of the struck side.</summary>
    public static void DirectionEff(SceneObject transform, Vector3 myPos, float xSize, float ySize, float zSize, string dirEff)
    {
        string side = "";
        side = CompareFloat(myPos.X, xSize / 2f) ? "x" : side;
        side = CompareFloat(myPos.X, -xSize / 2f) ? "-x" : side;
        side = CompareFloat(myPos.Y, ySize / 2f) ? "y" : side;
        side = CompareFloat(myPos.Y, -ySize / 2f) ? "-y" : side;
        side = CompareFloat(myPos.Z, zSize / 2f) ? "z" : side;
        side = CompareFloat(myPos.Z, -zSize / 2f) ? "-z" : side;
        GetTran(out float x, out float y, out float z, dirEff, side);
        transform.LocalAngles = new Vector3(x, y, z);
    }

    public static void GetTran(out float x, out float y, out float z, string dirFrom, string dirTo)
    {
        x = 0f;
        y = 0f;
        z = 0f;
        if (dirTo == "-" + dirFrom)
        {
            // Half a turn, or the dust would fly into the wall.
            (x, y) = dirFrom == "y" ? (180f, 0f) : (0f, 180f);
            return;
        }

        if (dirTo == "" || dirFrom.Contains(dirTo, StringComparison.Ordinal) || dirTo.Contains(dirFrom, StringComparison.Ordinal))
        {
            return;
        }

        string both = dirFrom + dirTo;
        float degrees = both.Contains('-', StringComparison.Ordinal) ? 270f : 90f;
        x = both.Contains('x', StringComparison.Ordinal) ? 0f : -degrees;
        y = both.Contains('y', StringComparison.Ordinal) ? 0f : degrees;
        z = both.Contains('z', StringComparison.Ordinal) ? 0f : degrees;
    }

    private static bool CompareFloat(float a, float b) => (int)(k * (a - b)) == 0;
}
