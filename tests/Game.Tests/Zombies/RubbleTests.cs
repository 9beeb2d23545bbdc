using System.Numerics;
using SableFen.Art.Thrown;
using SableFen.Engine;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Tests.Zombies;

public sealed class RubbleTests : IDisposable
{
    private const int Stones = 12;

    private readonly ZombieArena field = new();

    public void Dispose() => field.Dispose();

    /// <summary>On an edge or a corner, a stone seems to hover.</summary>
    [Theory]
    [InlineData(nameof(Rubble.Masonry))]
    [InlineData(nameof(Rubble.Troll))]
    public void Stones_lie_on_their_faces(string kind)
    {
        DummyZombie.AddGround();
        Rubble rubble = kind == nameof(Rubble.Troll) ? Rubble.Troll : Rubble.Masonry;
        rubble.Scatter(Stones, new Vector3(0f, 1f, 6f), Missiles.Stone);
        field.Run.StepFor(8f);
        // One may lean on another.
        Assert.InRange(
            Find.All<FallenPiece>().Count(stone => Depth(stone.Object) is > -0.02f and < 0.08f),
            Stones * 3 / 4,
            Stones
        );
    }

    /// <summary>Of what is in the ground, as a share of the stone's scale.</summary>
    private static float Depth(SceneObject stone) =>
        -stone.Get<MeshRenderer>()!.Mesh!.Data.Vertices.Min(vertex => stone.ToWorldPoint(vertex.Position).Y) / stone.LocalScale.X;
}
