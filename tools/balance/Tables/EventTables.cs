using SableFen.Balance.Design;
using SableFen.Game.Config;

namespace SableFen.Balance.Tables;

/// <summary>The tables of live events whose rows come in hundreds.</summary>
public static class EventTables
{
    private const int None = -1;

    /// <summary>Gold that a tier costs when it is bought.</summary>
    private const int TierPrice = 10;

    public static IEnumerable<TableText> Build() => Schemas.PassBoards.Zip(Passes.All, Board);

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
