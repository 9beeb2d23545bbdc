using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;

namespace SableFen.Game.Battle.Places;

/// <summary>Three rows of three cells, the foremost row first. The battle moves it to its first stand point.</summary>
internal static class StandGrid
{
    public static void Build(PlacePlan plan)
    {
        if (plan.StandGridStep <= 0f)
        {
            return;
        }

        Post first = plan.Posts[0];
        var grid = new SceneObject(PointStandOnScene.ObjectName)
        {
            LocalPosition = first.Position,
            LocalAngles = new Vector3(0f, first.Yaw, 0f),
        };
        SceneObject Cell(int i) =>
            new("Cell", grid) { LocalPosition = new Vector3(i % 3 - 1, 0f, 1 - i / 3) * plan.StandGridStep };
        grid.Add<PointStandOnScene>(cells => cells.arrPointStand = [.. Enumerable.Range(0, 9).Select(Cell)]);
    }
}
