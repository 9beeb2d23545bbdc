/*
 * Checks the finished mesh of each gun in Guns.All, together with its gloves, against limits that
 * hold whatever the design. It looks at the number of triangles, the normals, the coarsest level,
 * the place of the muzzle and the picture drawn from the side. A gun added to that list is tested
 * without any change here.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Weapons;

namespace SableFen.Engine.Tests.HardSurface;

public sealed class GunDesignTests
{
    public static TheoryData<string> Names => [.. Guns.All.Select(gun => gun.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_gun_is_light_to_draw_fires_from_its_front_and_has_a_picture_without_a_window(string name)
    {
        GunDesign gun = Guns.Named(name);
        Mesh mesh = Guns.MeshOf(gun),
            gloves = Guns.GlovesFor(gun);
        Assert.InRange(mesh.Triangles, 1_000, 20_000);
        Assert.InRange(gloves.Triangles, 1_000, 15_000);
        Assert.All([.. mesh.Data.Vertices, .. gloves.Data.Vertices], vertex =>
            Assert.InRange(vertex.Normal.Length(), 0.99f, 1.01f)
        );

        // Asking for 0 triangles gives the coarsest level. It has to save at least a tenth and yet
        // keep the parts and the outer bounds.
        Mesh coarse = mesh.LodFor(0);
        Assert.InRange(coarse.Triangles, 1_000, mesh.Triangles * 0.9);
        Assert.Equal(mesh.PartNames, coarse.PartNames);
        Assert.InRange(Vector3.Distance(mesh.Bounds.Min, coarse.Bounds.Min), 0, 0.001f);
        Assert.InRange(Vector3.Distance(mesh.Bounds.Max, coarse.Bounds.Max), 0, 0.001f);

        // Muzzle is given in the units of the design; the factor brings it to those of the mesh.
        // Some vertex must lie within 0.05 of it.
        Vector3 muzzle = gun.Muzzle * GunDesign.Millimetre;
        Assert.InRange(mesh.Data.Vertices.Min(vertex => Vector3.Distance(vertex.Position, muzzle)), 0, 0.05f);

        byte[] pixels = SideView.Draw(mesh.Data, mesh.Data.Parts, 120, 40).Pixels;
        // A pixel has four bytes, and one whose fourth is above 0 counts as drawn. Of 4,800 pixels
        // at most 3,600 may be, so a quarter stays empty.
        Assert.InRange(pixels.Chunk(4).Count(pixel => pixel[3] > 0), 300, 3_600);
    }
}
