using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Needs;

/// <summary>A crawl route that ends at a ceiling.</summary>
internal sealed record CeilingNeed() : PlaceNeed("crawl route to a ceiling")
{
    /// <summary>Metres from the route's end within which a crawler finds the ceiling.</summary>
    private const float Reach = 3f;

    public override bool IsMet(BattlePlace.Ground place, int position) =>
        Battle.Places.Routes.Of(place.Plan, position) is ({ } post, float bearing)
        && place.Plan.CrawlPath(post, bearing) is [_, .., Vector3 end]
        && place.Model.Layout.Solids.Any(solid => solid.Kind == SolidKind.Ceiling && Distance(solid, end) <= Reach);

    /// <summary>Whatever the place, there is something to hold on to: a rope ladder along each route, on poles at its far end.</summary>
    public override void Furnish(PlacePlan plan, int position)
    {
        foreach (VRoute route in Measured.Below(CrawlRouteManager.instance.Object))
        {
            var ladder = new SceneObject("Rope ladder");
            Vector3 start = route.GetPositionOnRoute(0f);
            AddPiece(
                ladder,
                RopeLadder.Poles,
                start with
                {
                    Y = 0f,
                },
                (route.GetPositionOnRoute(0.1f) - start) with
                {
                    Y = 0f,
                },
                new Vector3(1f, start.Y + 0.3f, 1f)
            );
            float spans = MathF.Ceiling(route.GetLength());
            for (int i = 0; i < spans; i++)
            {
                Vector3 from = route.GetPositionOnRoute(i / spans),
                    along = route.GetPositionOnRoute((i + 1) / spans) - from;
                AddPiece(ladder, RopeLadder.Span, from, along, new Vector3(1f, 1f, along.Length()));
            }
        }
    }

    private static void AddPiece(SceneObject ladder, Mesh mesh, Vector3 place, Vector3 heading, Vector3 scale) =>
        new SceneObject("Piece", ladder)
        {
            LocalPosition = place,
            LocalRotation = Angles.LookRotation(heading),
            LocalScale = scale,
        }.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.Material) = (mesh, RopeLadder.Material));
}
