/*
 * Adds a hidden ellipsoid bubble to a fighter's figure, as a child object that stays inactive
 * until someone switches it on. Mesh, texture and material are static, so every shield is given
 * the same ones. Make lays out the vertices with v running from overhead down to the ground, and
 * Draw paints the net in those same coordinates.
 */
using System.Numerics;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Fighters;

/// <summary>The bubble around a fighter who has just come back: a net of hexagons, brightest where it meets the ground and overhead.</summary>
internal static class FighterShield
{
    private const int Columns = 28,
        Rows = 16;

    private static readonly Vector3 radii = new(0.82f, 1.08f, 0.82f);

    private static readonly Texture net = TextureRecipe.Make("fighter-shield", 512, 256, Draw);

    /// <summary>
    /// Static fields are initialised in textual order, so this must stay below net, which it reads.
    /// </summary>
    private static readonly Material material = new(ShaderKind.Unlit)
    {
        Texture = net,
        IsTransparent = true,
        IsTwoSided = true,
        Tint = new Color(0.55f, 0.92f, 1f, 0.85f),
    };

    private static readonly Mesh bubble = new(Make);

    public static SceneObject Build(SceneObject figure)
    {
        var shield = new SceneObject("Shield", figure) { Active = false, Layer = figure.Layer };
        shield.Add<MeshRenderer>(renderer =>
        {
            (renderer.Mesh, renderer.Material) = (bubble, material);
            renderer.CastsShadow = false;
        });
        return shield;
    }

    private static MeshData Make()
    {
        var mesh = new MeshData();
        // Both loops run one past the count: the last column lies on the first but has u = 1
        // instead of 0, or the closing quads would squeeze the whole texture in backwards.
        for (int row = 0; row <= Rows; row++)
        for (int column = 0; column <= Columns; column++)
        {
            float u = (float)column / Columns,
                v = (float)row / Rows;
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            (float across, float up) = MathF.SinCos(v * MathF.PI);
            var direction = new Vector3(sin * across, up, cos * across);
            // The centre is at 1.02, so the top reaches 2.10 and the bottom would sink to -0.06;
            // the clamp below flattens it at 0.01.
            Vector3 place = direction * radii + new Vector3(0, radii.Y - 0.06f, 0);
            mesh.Vertices.Add(
                new Vertex
                {
                    Position = place with { Y = MathF.Max(place.Y, 0.01f) },
                    Normal = direction,
                    Tint = Color.White,
                    TexCoord = new Vector2(u, v),
                }
            );
            if (row > 0 && column > 0)
            {
                int here = mesh.Vertices.Count - 1,
                    above = here - Columns - 1;
                mesh.AddQuad(above - 1, here - 1, here, above);
            }
        }

        return mesh;
    }

    private static Texel Draw(float u, float v)
    {
        // Across must stay whole, so that u = 0 and u = 1 meet the same spot of the lattice and
        // the net closes.
        const float Across = 18,
            Down = 11;
        Vector2 at = new(u * Across, v * Down);
        float nearest = 9,
            second = 9;
        for (int row = (int)at.Y - 1; row <= (int)at.Y + 2; row++)
        for (int column = (int)at.X - 1; column <= (int)at.X + 2; column++)
        {
            // Odd rows shift by half a cell, which gives the cells six sides.
            float distance = Vector2.Distance(at, new Vector2(column + (row & 1) * 0.5f, row));
            (nearest, second) =
                distance < nearest ? (distance, nearest)
                : distance < second ? (nearest, distance)
                : (nearest, second);
        }

        // 1 where two centres are equally near, fading to 0 once the distances differ by 1/7.
        float border = Math.Clamp(1 - (second - nearest) * 7, 0, 1);
        float ends = MathF.Pow(MathF.Abs(v * 2 - 1), 3);
        // Inside a cell this gives 0.05 at mid-height and 0.27 at the ends; on a border, 0.21 and
        // 0.93.
        float strength = 0.05f + ends * 0.22f + border * (0.16f + ends * 0.5f);
        return new Texel(Vector3.Lerp(new(0.55f, 0.85f, 0.95f), Vector3.One, border), strength);
    }
}
