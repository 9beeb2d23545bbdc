using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Game.Tests.Memory;

/// <summary>Sculpting runs on several threads, so what all of them allocate is counted, and no other test may run meanwhile.</summary>
[CollectionDefinition(nameof(SculptingTests), DisableParallelization = true)]
[Collection(nameof(SculptingTests))]
public sealed class SculptingTests
{
    /// <summary>Several giants are sculpted at a time, each in a space that is mostly empty.</summary>
    [Fact]
    public void Empty_space_around_a_sculpture_takes_no_memory()
    {
        Sculpture ball = new Sculpture().Add(new RoundCone(Vector3.Zero, Vector3.UnitY * 0.1f, 0.1f, 0.1f), MaterialId.Skin);
        long before = GC.GetTotalAllocatedBytes(precise: true);
        MeshData mesh = SurfaceNets.Build(ball, new Bounds(new(-1f), new(1f)), 0.01f, _ => new Paint(Vector3.One));
        Assert.InRange(GC.GetTotalAllocatedBytes(precise: true) - before, 0, 16 << 20);
        Assert.InRange(mesh.FindBounds().Size.Y, 0.29f, 0.31f);
    }
}
