using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

internal readonly partial record struct Site
{
    /// <summary>An upright rectangle that looks along +z.</summary>
    public void Panel(Surface surface, float left, float right, float low, float high, float z, Vector3 tint) =>
        Kit[surface].AddFace(At(right, low, z), At(left, low, z) - At(right, low, z), Vector3.UnitY * (high - low), tint);

    /// <summary>An open cylinder with smooth normals.</summary>
    /// <param name="isInsideOut">Only its far half is drawn: a backdrop from every side for what stands in it.</param>
    /// <param name="endTint">What the tint fades to along it.</param>
    public void Pipe(Surface surface, Vector3 from, Vector3 to, float radius, Vector3 tint, bool isInsideOut = false, Vector3? endTint = null)
    {
        Vector3 start = At(from),
            along = At(to) - start,
            axis = Vector3.Normalize(along);
        Vector3 u = Vector3.Normalize(Vector3.Cross(axis, MathF.Abs(axis.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY)),
            v = Vector3.Cross(u, axis);
        int sides =
            radius < 0.2f ? 6
            : radius < 1f ? 12
            : 20;
        float sign = isInsideOut ? -1f : 1f;
        Vector3 Rim(int side) => start + (u * MathF.Cos(side * MathF.Tau / sides) + v * (sign * MathF.Sin(side * MathF.Tau / sides))) * radius;

        List<Vertex> vertices = Kit[surface].Mesh.Vertices;
        int first = vertices.Count;
        for (int side = 0; side < sides; side++)
        {
            Kit[surface].AddFace(Rim(side), Rim(side + 1) - Rim(side), along, tint);
        }

        // The texture runs around it without a seam, where there is room for it.
        float repeats = SurfaceMaterials.RepeatsOf(surface),
            around = MathF.Tau * radius * repeats;
        around = around < 0.5f ? around : MathF.Round(around);
        int perSide = (vertices.Count - first) / sides;
        for (int i = first; i < vertices.Count; i++)
        {
            Vector3 offset = vertices[i].Position - start,
                outwards = Vector3.Normalize(offset - axis * Vector3.Dot(offset, axis));
            int side = (i - first) / perSide;
            float angle = MathF.Atan2(sign * Vector3.Dot(outwards, v), Vector3.Dot(outwards, u)) / MathF.Tau,
                turns = angle + MathF.Round((side + 0.5f) / sides - angle);
            float far = Vector3.Dot(offset, axis);
            Vector3 own = Vector3.Lerp(tint, endTint ?? tint, far / along.Length());
            vertices[i] = vertices[i] with
            {
                Normal = outwards * sign,
                Tint = Byte4.Of(own.X, own.Y, own.Z, 1f),
                TexCoord = new Vector2(turns * around, -far * repeats),
            };
        }
    }

    /// <summary>A level disc, seen from above and below.</summary>
    public void Disc(Surface surface, Vector3 centre, float radius, Vector3 tint)
    {
        const int Sides = 20;
        Vector3 middle = At(centre);
        Vector3 Rim(int side) => middle + new Vector3(MathF.Cos(side * MathF.Tau / Sides), 0f, MathF.Sin(side * MathF.Tau / Sides)) * radius;
        List<Vertex> vertices = Kit[surface].Mesh.Vertices;
        int first = vertices.Count;
        for (int side = 0; side < Sides; side++)
        {
            Kit[surface].AddTriangle(Rim(side), Rim(side + 1), middle, tint);
            Kit[surface].AddTriangle(Rim(side + 1), Rim(side), middle, tint);
        }

        // One texture over all of it.
        float repeats = SurfaceMaterials.RepeatsOf(surface);
        for (int i = first; i < vertices.Count; i++)
        {
            vertices[i] = vertices[i] with { TexCoord = new Vector2(vertices[i].Position.X, -vertices[i].Position.Z) * repeats };
        }
    }

    /// <summary>The triangle over a wall that looks along +z, in strips, so that baked light has vertices clear of the eaves.</summary>
    public void Gable(Surface surface, float half, float eaves, float ridge, Vector3 tint)
    {
        const int Strips = 6;
        float rise = (ridge - eaves) / Strips;
        for (int i = 0; i < Strips; i++)
        {
            float outer = half * (Strips - i) / Strips,
                inner = outer - half / Strips,
                y = eaves + i * rise;
            if (inner > 0.01f)
            {
                Panel(surface, -inner, inner, y, y + rise, 0f, tint);
            }

            Kit[surface].AddTriangle(At(outer, y, 0f), At(inner, y, 0f), At(inner, y + rise, 0f), tint);
            Kit[surface].AddTriangle(At(-inner, y, 0f), At(-outer, y, 0f), At(-inner, y + rise, 0f), tint);
        }
    }
}
