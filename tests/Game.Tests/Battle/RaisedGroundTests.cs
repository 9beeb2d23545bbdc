using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Routes;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle;

/// <summary>Duckboards, crossings and lids of hatches: the navmesh knows none of them.</summary>
public sealed class RaisedGroundTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>Metres: between two who are tried, how far around the boards, and from a walker to where one of his soles may be.</summary>
    private const float Apart = 0.2f,
        Around = 0.9f,
        Stance = 0.37f;

    /// <summary>Metres: what is even for both feet, and how far off it they may be. A hatch's frame is a little lower than its lid.</summary>
    private const float Even = 0.03f,
        Off = 0.045f;

    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    /// <summary>Nobody walks in the boards, and nobody on air beside them. With one foot on either, he may do as he likes.</summary>
    [Theory]
    [ClassData(typeof(BuiltPlaces))]
    public void Walkers_stand_on_what_is_seen(SceneID scene)
    {
        Scenes.Load((int)scene);
        Gameplay.instance.On = false;
        GlobalLayers.SetLayerCollisions();
        List<Solid> decks = ((BattlePlace)Scenes.PlanOf((int)scene)).Place.Model.Layout.RaisedGround;
        List<(ZombieHieghtController Walker, float Seen)> tried = [];
        foreach (Solid deck in decks)
        {
            for (float x = -deck.Size.X / 2f - Around; x < deck.Size.X / 2f + Around; x += Apart)
            {
                for (float z = -deck.Size.Z / 2f - Around; z < deck.Size.Z / 2f + Around; z += Apart)
                {
                    Vector3 place = (deck.Centre + Vector3.Transform(new Vector3(x, 0f, z), deck.Rotation)) with { Y = 0f };
                    float[] soles =
                    [
                        SeenAt(place),
                        .. Enumerable
                            .Range(0, 8)
                            .Select(way =>
                                SeenAt(place + Vector3.Transform(Vector3.UnitZ * Stance, Angles.ToRotation(0f, way * 45f)))
                            ),
                    ];
                    if (soles.Max() - soles.Min() < Even && soles[0] > -Even)
                    {
                        tried.Add((Walker(place), soles[0]));
                    }
                }
            }
        }

        run.StepFor(1f);
        string[] wrong =
        [
            .. tried
                .Where(one => MathF.Abs(one.Walker.Lift - one.Seen) > Off)
                .Select(one => $"{one.Walker.Object.Position}: {one.Walker.Lift:0.00} on {one.Seen:0.00}"),
        ];
        output.WriteLine($"{tried.Count} tried, {tried.Count(one => one.Seen > Off)} of them on boards, {wrong.Length} wrong");
        Assert.Equal(decks.Count > 0, tried.Exists(one => one.Seen > Off));
        Assert.Empty(wrong);
    }

    private static float SeenAt(Vector3 place) =>
        SeenFaces.At(place + Vector3.UnitY * 2f, place, Vector3.UnitY, out Vector3 seen) == null ? -1f : seen.Y;

    private static ZombieHieghtController Walker(Vector3 place)
    {
        var body = new SceneObject("Walker") { LocalPosition = place, Layer = GlobalLayers.Zombie };
        body.Add<Body>(added => added.IsKinematic = true);
        body.Add<BoxCollider>(box => (box.Centre, box.Size, box.IsTrigger) = (Vector3.UnitY, new Vector3(1f, 2f, 1f), true));
        return body.Add<ZombieHieghtController>();
    }
}
