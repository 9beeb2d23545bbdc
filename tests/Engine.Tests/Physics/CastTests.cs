/*
 * Checks rays, swept spheres and overlaps against colliders placed along the Z axis or beside it.
 * `Put` makes an object, the test adds its collider, and casts start at or above the origin, so
 * expected distances follow from the positions: a box of side 1 at 5 is met at 4.5. `Reach`
 * reduces a ray to one number, which is asked for again after changes to a collider or its object.
 */
using System.Numerics;

namespace SableFen.Engine.Tests;

public sealed class CastTests : IDisposable
{
    private readonly Run run = new();
    private readonly List<RayHit> hits = [];

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_ray_goes_through_everything_in_order()
    {
        // Added out of order, so the sorted result cannot come from the order of creation.
        Put("far", 9, layer: 3).Add<SphereCollider>();
        Put("near", 3, layer: 3).Add<BoxCollider>();
        Put("middle", 6, layer: 4).Add<CapsuleCollider>(capsule => capsule.IsTrigger = true);
        Put("beside", 5, layer: 3, x: 3).Add<BoxCollider>();

        // The direction has length 2, yet distances must come out in world units, not in multiples
        // of it.
        Physics.RayCastAll(Vector3.Zero, new Vector3(0, 0, 2), hits);
        Assert.Equal(["near", "middle", "far"], hits.Select(hit => hit.Object.Name));
        Assert.Equal([2.5f, 5.5f, 8.5f], hits.Select(hit => hit.Distance), (a, b) => MathF.Abs(a - b) < 1e-3f);
        Assert.All(hits, hit => Assert.Equal(-1, hit.Normal.Z, 3));
        Assert.All(hits, hit => Assert.Equal(hit.Distance, hit.Point.Z, 3));

        Assert.Equal(2, Physics.RayCastAll(Vector3.Zero, Vector3.UnitZ, hits, layers: 1 << 3));
        Assert.Equal(2, Physics.RayCastAll(Vector3.Zero, Vector3.UnitZ, hits, triggers: false));
        Assert.Equal(1, Physics.RayCastAll(Vector3.Zero, Vector3.UnitZ, hits, distance: 5));
        Assert.Equal(0, Physics.RayCastAll(Vector3.Zero, Vector3.Zero, hits));
        Assert.True(Physics.RayCast(Vector3.Zero, Vector3.UnitZ, out RayHit first, layers: 1 << 4));
        Assert.Equal("middle", first.Object.Name);
    }

    [Theory]
    [InlineData(0f, 0.9f, 0f)] // past the box, within the sphere's reach
    [InlineData(0f, 0f, 30f)]
    [InlineData(45f, 0.8f, 0f)]
    [InlineData(20f, 0.3f, 65f)]
    public void A_sphere_stops_where_it_first_touches(float yaw, float height, float roll)
    {
        BoxCollider box = Put("box", 5).Add<BoxCollider>();
        box.Object.LocalAngles = new Vector3(0, yaw, roll);
        var from = new Vector3(0, height, 0);

        Assert.True(Physics.SphereCast(from, 0.5f, Vector3.UnitZ, out RayHit hit));
        // `Distance` is how far the centre travels. In the first case the centre passes 0.4 above
        // the top of the box, so it stops √(0.25 − 0.16) = 0.3 before the front at 4.5, which is
        // 4.2.
        Vector3 centre = from + Vector3.UnitZ * hit.Distance;
        Assert.Equal(0.5f, Vector3.Distance(centre, box.NearestPoint(centre)), 2);
        Assert.Equal(0.5f, Vector3.Distance(centre, hit.Point), 2);
        // A little less travel must miss, which shows that the hit was the first touch.
        Assert.False(Physics.SphereCast(from, 0.5f, Vector3.UnitZ, out _, hit.Distance - 0.05f));
        // However the box is turned, its half diagonal of 0.87 and the radius of 0.5 add up to
        // less than 1.5.
        Assert.False(Physics.SphereCast(from + new Vector3(0, 1.5f, 0), 0.5f, Vector3.UnitZ, out _));
    }

    [Fact]
    public void Colliders_follow_their_object_and_every_change()
    {
        var parent = new SceneObject("parent");
        SceneObject thing = Put("thing", 5);
        thing.SetParent(parent);
        BoxCollider box = thing.Add<BoxCollider>();
        Assert.Equal(4.5f, Reach());
        parent.LocalPosition = new Vector3(0, 0, 2);
        Assert.Equal(6.5f, Reach());
        parent.LocalPosition = new Vector3(0, 0, 3);
        parent.LocalPosition = new Vector3(0, 0, 4);
        Assert.Equal(8.5f, Reach());
        // The scale also stretches the child's offset: 4 + 2 × 5 = 14, less a half depth of 1,
        // gives 13.
        parent.LocalScale = new Vector3(1, 1, 2);
        Assert.Equal(13f, Reach());
        box.Size = new Vector3(1, 1, 4);
        Assert.Equal(10f, Reach());
        box.Centre = new Vector3(0, 0, 1);
        Assert.Equal(12f, Reach());
        box.On = false;
        Assert.Equal(-1f, Reach());
        // Switched off, the box is left out of the world's casts but still answers one made on it
        // directly.
        Assert.True(box.SphereCast(Vector3.Zero, 0f, Vector3.UnitZ, out _));
        box.On = true;
        parent.Active = false;
        Assert.Equal(-1f, Reach());
        parent.Active = true;
        Assert.Equal(12f, Reach());
        thing.DestroyNow();
        Assert.Equal(-1f, Reach());
    }

    [Fact]
    public void A_sphere_finds_what_it_touches()
    {
        Put("in", 1).Add<SphereCollider>();
        Put("out", 4).Add<SphereCollider>();
        var found = new List<Collider>();
        Assert.Equal(1, Physics.OverlapSphere(Vector3.Zero, 1f, found));
        Assert.Equal("in", found[0].Object.Name);
        Assert.Equal(0, Physics.OverlapSphere(Vector3.Zero, 0.4f, found));
    }

    private static SceneObject Put(string name, float z, int layer = 0, float x = 0) =>
        new(name) { LocalPosition = new Vector3(x, 0, z), Layer = layer };

    /// <summary>
    /// A miss gives -1, which no distance can be; rounding lets the tests compare exactly.
    /// </summary>
    private float Reach() => Physics.RayCast(Vector3.Zero, Vector3.UnitZ, out RayHit hit) ? MathF.Round(hit.Distance, 3) : -1f;
}
