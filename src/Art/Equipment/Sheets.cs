using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Equipment;

/// <summary>How far a rim reaches on one side, and how high its edge ends: above 0 it curls up, below it hangs.</summary>
public readonly record struct RimSide(float Reach, float Rise);

/// <summary>The rim of a hat: a thin sheet all around the crown, of another shape in front, behind and at the sides.</summary>
public sealed record Rim(Vector3 Centre, float Crown, float HalfThickness, RimSide Front, RimSide Back, RimSide Side) : Shape
{
    public override float Distance(Vector3 p)
    {
        Vector3 offset = p - Centre;
        float out_ = new Vector2(offset.X, offset.Z).Length();
        float ahead = out_ < 1e-4f ? 0 : offset.Z / out_;
        RimSide end = ahead > 0 ? Front : Back;
        float share = ahead * ahead;
        float reach = float.Lerp(Side.Reach, end.Reach, share);
        float rise = float.Lerp(Side.Rise, end.Rise, share);
        float along = Math.Clamp((out_ - Crown) / (reach - Crown), 0, 1.2f);
        float sheet = MathF.Abs(offset.Y - rise * along * MathF.Sqrt(along)) - HalfThickness;
        return MathF.Max(sheet, out_ - reach) * 0.75f;
    }
}

/// <summary>An upright board, facing +Z and bent back at its sides.</summary>
public sealed record BentBoard(Vector3 Centre, Vector2 HalfSize, float HalfThickness, float Corner, float Bend = 0) : Shape
{
    public override float Distance(Vector3 p)
    {
        Vector3 offset = p - Centre;
        float depth = MathF.Abs(offset.Z + Bend * offset.X * offset.X) - HalfThickness;
        Vector2 q = Vector2.Abs(new(offset.X, offset.Y)) - HalfSize + new Vector2(Corner);
        float outline = Vector2.Max(q, Vector2.Zero).Length() + MathF.Min(MathF.Max(q.X, q.Y), 0) - Corner;
        return MathF.Max(depth * 0.85f, outline);
    }
}

/// <summary>An egg that is hollow: masks, visors and pots.</summary>
public sealed record Bowl(Vector3 Centre, Vector3 Radii, float Thickness) : Shape
{
    private readonly Ellipsoid outer = new(Centre, Radii), inner = new(Centre, Radii - new Vector3(Thickness));

    public override float Distance(Vector3 p) => MathF.Max(outer.Distance(p), -inner.Distance(p));
}
