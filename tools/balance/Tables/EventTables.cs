using SableFen.Balance.Design;
using SableFen.Game.Battle.Places;
using SableFen.Game.Config;

namespace SableFen.Balance.Tables;

/// <summary>The tables of live events whose rows come in hundreds.</summary>
public static class EventTables
{
    private const int None = -1;

    /// <summary>Gold that a tier costs when it is bought.</summary>
    private const int TierPrice = 10;

    public static IEnumerable<TableText> Build() =>
        [.. Schemas.PassBoards.Zip(Passes.All, Board), ObjectSpots(), .. EventOfferTables.Build()];

    /// <summary>The thing that an event wants shot stands beside a spot of the drums, in plain view of the first post.</summary>
    private static TableText ObjectSpots()
    {
        const int Aside = 5;
        var table = new TableText(Schema.Of<ConfigEnvironmentPositionRecord>("DataEvents/Configs/ConfigEventObjectPosition"));
        foreach (int scene in Scenes.All.Order())
        {
            var post = Scenes.PostsOf(scene)[0];
            foreach ((float distance, float bearing) in BattlePlace.PlanOf(scene)?.TankSpots ?? [(15, -14), (18, 12)])
            {
                var at = post.At(distance, bearing + Aside);
                table.Add(table.Rows + 1, scene, at.X, post.Entries.Street.Height, at.Y, (int)eEnvironment.EventObject);
            }
        }

        return table;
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
