using System.Numerics;

namespace SableFen.Art.Sculpting;

/// <summary>A signed distance field primitive: negative inside, positive outside, in metres.</summary>
public abstract record Shape
{
    public abstract float Distance(Vector3 p);
}

/// <summary>A capsule with a different radius at each end. The workhorse for limbs.</summary>
public sealed record RoundCone(Vector3 From, Vector3 To, float FromRadius, float ToRadius) : Shape
{
    private readonly Vector3 axis = To - From;
    private readonly float inverseLength = 1 / MathF.Max((To - From).LengthSquared(), 1e-9f);

    public override float Distance(Vector3 p)
    {
        Vector3 offset = p - From;
        float t = Math.Clamp(Vector3.Dot(offset, axis) * inverseLength, 0, 1);
        return (offset - axis * t).Length() - (FromRadius + (ToRadius - FromRadius) * t);
    }
}

/// <summary>An ellipsoid, optionally rotated. Its distance is approximate but smooth.</summary>
public sealed record Ellipsoid(Vector3 Centre, Vector3 Radii, Quaternion? Rotation = null) : Shape
{
    private readonly Quaternion inverse = Quaternion.Inverse(Rotation ?? Quaternion.Identity);

    public override float Distance(Vector3 p)
    {
        Vector3 local = p - Centre;
        if (Rotation is not null)
        {
            local = Vector3.Transform(local, inverse);
        }

        float scaled = (local / Radii).Length();
        float slope = (local / (Radii * Radii)).Length();
        return slope < 1e-4f ? -MathF.Min(Radii.X, MathF.Min(Radii.Y, Radii.Z)) : scaled * (scaled - 1) / slope;
    }
}

/// <summary>A box with rounded edges, optionally rotated.</summary>
public sealed record RoundBox(Vector3 Centre, Vector3 HalfSize, float Rounding, Quaternion? Rotation = null) : Shape
{
    private readonly Quaternion inverse = Quaternion.Inverse(Rotation ?? Quaternion.Identity);

    public override float Distance(Vector3 p)
    {
        Vector3 local = p - Centre;
        if (Rotation is not null)
        {
            local = Vector3.Transform(local, inverse);
        }

        Vector3 q = Vector3.Abs(local) - HalfSize + new Vector3(Rounding);
        float inside = MathF.Min(MathF.Max(q.X, MathF.Max(q.Y, q.Z)), 0);
        return Vector3.Max(q, Vector3.Zero).Length() + inside - Rounding;
    }
}

/// <summary>A cylinder with rounded rims, for barrels, wheels and pins.</summary>
public sealed record RoundCylinder(Vector3 From, Vector3 To, float Radius, float Rounding) : Shape
{
    private readonly Vector3 centre = (From + To) / 2;
    private readonly Vector3 axis = Vector3.Normalize(To - From);
    private readonly float halfLength = (To - From).Length() / 2;

    public override float Distance(Vector3 p)
    {
        Vector3 offset = p - centre;
        float along = Vector3.Dot(offset, axis);
        float across = (offset - axis * along).Length();
        var q = new Vector2(across - Radius + Rounding, MathF.Abs(along) - halfLength + Rounding);
        return Vector2.Max(q, Vector2.Zero).Length() + MathF.Min(MathF.Max(q.X, q.Y), 0) - Rounding;
    }
}

/// <summary>A ball of which only the part beyond a plane is kept: eyelids and helmets.</summary>
public sealed record Dome(Vector3 Centre, float Radius, Vector3 Up, float Start) : Shape
{
    public override float Distance(Vector3 p)
    {
        Vector3 offset = p - Centre;
        return MathF.Max(offset.Length() - Radius, Start - Vector3.Dot(offset, Up));
    }
}

/// <summary>Everything on one side of a plane. Carve with it to end a sleeve.</summary>
public sealed record HalfSpace(Vector3 Point, Vector3 Direction) : Shape
{
    public override float Distance(Vector3 p) => -Vector3.Dot(p - Point, Direction);
}

/// <summary>Another shape with a ragged border, for torn cloth and wounds.</summary>
public sealed record Torn(Shape Inner, float Depth, float Frequency = 30) : Shape
{
    public override float Distance(Vector3 p)
    {
        float distance = Inner.Distance(p);
        bool far = MathF.Abs(distance) > Depth + 0.05f;
        return far ? distance : distance + (Noise.Fbm(p * Frequency) - 0.5f) * 2 * Depth;
    }
}
