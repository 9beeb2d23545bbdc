using SableFen.Game.Config;
using SableFen.Game.Offers;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Store;

/// <summary>
/// All starter offers are one product, so an order names the one that it pays for: "1:3" is the pack with index 3 for players
/// who had paid before. It arrives even when the chain has moved on meanwhile.
/// </summary>
public sealed record StarterStep(bool IsPayers, int PackIndex)
{
    public OfferTables Tables =>
        IsPayers
            ? new(c.configRecommend_Starter_PUser, c.configRecommendPack_Starter_PUser, c.configRecommendPackItem_Starter_PUser)
            : new(c.configRecommend_Starter_FUser, c.configRecommendPack_Starter_FUser, c.configRecommendPackItem_Starter_FUser);

    private static ConfigManager c => ConfigManager.instance;

    /// <summary>None for a pack of another family.</summary>
    public static StarterStep? Of(RecommendPackRecord pack, TYPE type) =>
        type switch
        {
            TYPE.STARTER => new(c.configRecommendPack_Starter == c.configRecommendPack_Starter_PUser, pack.index),
            TYPE.STARTER_PAYUSER => new(true, pack.index),
            _ => null,
        };

    public static StarterStep? Parse(string text) =>
        text.Split(':') is [var payers, var index] && int.TryParse(index, out int pack) ? new(payers == "1", pack) : null;

    public override string ToString() => $"{(IsPayers ? 1 : 0)}:{PackIndex}";
}
