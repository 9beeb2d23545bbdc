using System.Numerics;
using SableFen.Art.Places;
using SableFen.Balance.Design;
using SableFen.Game.Battle.Places;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Balance.Tables;

/// <summary>The tables of live events whose rows come in hundreds.</summary>
public static class EventTables
{
    private const int None = -1;

    /// <summary>Gold that a tier costs when it is bought.</summary>
    private const int TierPrice = 10;

    public static IEnumerable<TableText> Build() =>
        [.. Schemas.PassBoards.Zip(Passes.All, Board), ObjectSpots(), Decor(), .. EventOfferTables.Build()];

    /// <summary>Of a lantern's middle, and half its width.</summary>
    private const float LanternHeight = 1.5f,
        LanternRoom = 0.7f;

    /// <summary>Degrees beside a drum's spot.</summary>
    private const int Aside = 5;

    /// <summary>The thing that an event wants shot stands beside a spot of the drums, in plain view of each post.</summary>
    private static TableText ObjectSpots()
    {
        var table = new TableText(Schema.Of<ConfigEnvironmentPositionRecord>("DataEvents/Configs/ConfigEventObjectPosition"));
        foreach (int scene in Scenes.All.Order())
        {
            foreach (var post in Scenes.PostsOf(scene))
            {
                foreach ((float distance, float bearing) in BattlePlace.PlanOf(scene)?.TankSpots ?? [(15, -14), (18, 12)])
                {
                    var at = Sight.SpotFor(scene, post, distance, bearing + Aside);
                    table.Add(table.Rows + 1, scene, at.X, post.Entries.Street.Height, at.Y, (int)eEnvironment.EventObject);
                }
            }
        }

        return table;
    }

    /// <summary>Lanterns stand left and right, seen from the first post where that is possible, and before nobody's aim.</summary>
    private static TableText Decor()
    {
        var table = new TableText(Schema.Of<DecorRecord>("DataEvents/MapDecor/ConfigDecor"));
        foreach (int scene in Scenes.All.Order())
        {
            var posts = Scenes.PostsOf(scene);
            foreach (int side in new[] { -1, 1 })
            {
                var spots =
                    from post in posts
                    from bearing in new[] { 22, 19, 25, 16, 28, 13, 31, 34 }
                    from distance in new[] { 16, 18, 14, 20, 12, 23, 10, 26 }
                    let spot = post.At(distance, side * bearing)
                    where
                        posts.All(other => IsAside(other, spot) && IsClearOfEntries(other, spot))
                        && Sight.Reaches(scene, post, spot, LanternHeight, LanternRoom)
                    select (Vector2?)spot;
                if (spots.FirstOrDefault() is { } at)
                {
                    table.Add(
                        table.Rows + 1,
                        "MapDecor/Lanterns",
                        scene,
                        (SceneID)scene,
                        at.X,
                        posts[0].Entries.Street.Height,
                        at.Y
                    );
                }
            }
        }

        return table;
    }

    private static bool IsAside(Post post, Vector2 spot)
    {
        Vector2 way = spot - new Vector2(post.X, post.Z);
        double bearing = Math.IEEERemainder(double.RadiansToDegrees(Math.Atan2(way.X, way.Y)) - post.Yaw, 360);
        return way.Length() >= 22 || (way.Length() >= 6 && Math.Abs(bearing) >= 12);
    }

    /// <summary>It stands neither in the small house or the container of a post, nor before its opening.</summary>
    private static bool IsClearOfEntries(Post post, Vector2 spot)
    {
        const float Depth = 6.5f,
            HalfWidth = 1.6f;
        var eye = new Vector2(post.X, post.Z);
        return new[] { post.Entries.Window, post.Entries.Stack }.All(entry =>
        {
            Vector2 way = Vector2.Normalize(post.At(entry.Distance, entry.Bearing) - eye),
                offset = spot - eye;
            float along = Vector2.Dot(offset, way);
            return along < 0f || along > entry.Distance + Depth || (offset - way * along).Length() > HalfWidth;
        });
    }

    /// <summary>The last tier repeats for ever, so it pays money and no item that one has already.</summary>
    private static TableText Board(Schema schema, Pass pass)
    {
        var board = new TableText(schema);
        for (int tier = 1; tier <= pass.Tiers + 1; tier++)
        {
            bool isLoop = tier > pass.Tiers;
            (int freeId, int free) = isLoop ? (0, 2000) : Passes.FreeOf(pass, tier);
            (int paidId, int paid) = isLoop ? (1, 15) : Passes.PaidOf(pass, tier);
            board.Add(tier, pass.Cost(Math.Min(tier, pass.Tiers)), TierPrice, freeId, free, paidId, paid, None, 0);
        }

        return board;
    }
}
