/*
 * Photographs the same spot of a tram rail twice, once lit and once under a roof that shades it,
 * and compares how much light is left. Brightness samples a narrow strip of each picture; the
 * ratio of shaded to lit must be higher on the rail than on the stones.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>Metal that shows nothing but the moon's highlight turns black where somebody's shadow falls on it.</summary>
public sealed class MetalShadowTests
{
    /// <summary>On the right-hand tram rail, where zombies walk along it towards the first post.</summary>
    private static readonly Vector3 rail = new(-2.22f, 0f, 7.64f);

    [PictureFact]
    public void The_tram_rail_keeps_as_much_light_in_a_shadow_as_the_stones_beside_it()
    {
        var place = new PlaceModel(new CityCorner());
        Screenshot lit = Studio.Shot("tram-rail-lit", () => Build(place)),
            shaded = Studio.Shot("tram-rail-shaded", () =>
            {
                Build(place);
                // An 18 metre square, 5 metres above the rail, shades the stones beside it too.
                new SceneObject("Roof") { LocalPosition = rail + Vector3.UnitY * 5f }.Add<MeshRenderer>(roof =>
                {
                    roof.Mesh = MakeRoof(9f);
                    roof.Material = new Material(ShaderKind.Surface);
                });
            });
        // Dividing by the lit picture cancels how bright each surface is by itself. The camera
        // aims at the rail, so it lies at u 0.5; the stones are averaged over u 0.62 to 0.86.
        double onRail = Brightness(shaded, 0.5) / Brightness(lit, 0.5),
            beside = Enumerable.Range(0, 5).Average(i => Brightness(shaded, 0.62 + i * 0.06) / Brightness(lit, 0.62 + i * 0.06));
        Assert.True(onRail > beside, $"{onRail:F2} on the rail, {beside:F2} on the stones");
    }

    private static void Build(PlaceModel place)
    {
        place.Instantiate();
        CloseUpTests.Look(new Vector3(0f, 1.7f, 0f), rail, 6f);
    }

    private static Mesh MakeRoof(float half)
    {
        var roof = new MeshData();
        foreach ((float x, float z) in ((float, float)[])[(-half, -half), (-half, half), (half, half), (half, -half)])
        {
            roof.Vertices.Add(new Vertex { Position = new Vector3(x, 0f, z), Normal = Vector3.UnitY });
        }

        // Both windings, so that the roof has a face upwards and downwards.
        roof.AddQuad(0, 1, 2, 3);
        roof.AddQuad(3, 2, 1, 0);
        return new Mesh(roof);
    }

    /// <summary>
    /// Averages green over v 0.46 to 0.54; the added 0.02 keeps the divisor above zero on black
    /// pixels.
    /// </summary>
    private static double Brightness(Screenshot shot, double u) =>
        Enumerable.Range(0, 9).Average(i => shot.PixelAt(u, 0.46 + i * 0.01).G + 0.02);
}
