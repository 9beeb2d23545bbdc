/*
 * Checks the tables behind special offers; a null from a row's function means that the row has no
 * fault. The first check loads each family as three tables, promos, packs and items, and follows
 * them downwards, since a promo without packs or a pack without items has nothing to sell. The
 * second looks at the rules that lead from one starter promo to the next, and at the guns they
 * name.
 */
using SableFen.Game.Config;
using SableFen.Game.Offers;
using SableFen.Game.Store;

namespace SableFen.Game.Tests.Config;

/// <summary>The chain counts its steps, and the dialogs and marks of special offers go by their rows.</summary>
public sealed class PromosCanBeOffered : ContentCheck
{
    /// <summary>
    /// The list below opens with a bar, so its first piece is empty and gives the file without a
    /// prefix, ConfigSpecialOffer itself.
    /// </summary>
    private const string EventPacks = "Config/Recommend/EventPack/";

    /// <summary>The families that come and go.</summary>
    internal static OfferTables[] Families =>
        [
            Of("Config/Recommend/StarterPack_v2/ConfigPromoV2FUser"),
            Of("Config/Recommend/StarterPack_v2/ConfigPromoV2PUser"),
            Of("Config/Recommend/TriggerPack/ConfigTrigger"),
            Of("Config/Recommend/ChallengePack/ConfigChallenge"),
            .. "|Form2|FreeUser_|PaidUser_|Loop1_|Loop2_|Loop3_|Loop4_|Loop5_"
                .Split('|')
                .Select(which => Of($"{EventPacks}{which}ConfigSpecialOffer")),
        ];

    public override IEnumerable<string> Faults() => Families.SelectMany(FaultsOf);

    private static OfferTables Of(string path) =>
        new(
            ConfigLoader.LoadDataConfigWithoutTryCatch<ConfigRecommend>(path),
            ConfigLoader.LoadDataConfigWithoutTryCatch<ConfigRecommendPack>(path + "Packs"),
            ConfigLoader.LoadDataConfigWithoutTryCatch<ConfigRecommendPackItem>(path + "PacksItems")
        );

    /// <summary>
    /// Ids and indexes must equal row positions, counted from 0. The price is compared in cents
    /// with half a cent of play, because a float such as 4.99 times 100 need not be exactly 499; a
    /// negative purchaseId skips that comparison.
    /// </summary>
    private static IEnumerable<string> FaultsOf(OfferTables tables) => [.. Rows(tables.Promos!, promo => promo.id
                != tables.Promos!.records.IndexOf(promo)
                    ? "its id is not its row"
                : tables.PacksOf(promo.id).Count == 0 ? "it has no pack"
                : null), .. Rows(tables.Packs!, pack => pack.index != tables.Packs!.records.IndexOf(pack)
                    ? "its index is not its row"
                : tables.ItemsOf(pack.index).Count == 0 ? "it is empty"
                : pack.purchaseId >= 0 && Math.Abs(pack.price * 100f - Catalogue.CentsOf(pack.purchaseId)) > 0.5f
                    ? "its product has another price"
                : null), .. Rows(tables.Items!, item => item.type is "GUN" or "SKIN" or "SKIN_ONLY" && Tables.configItem.GetConfigByName(item.item) == null ? $"there is no gun {item.item}" : null)];
}

public sealed class PromoRulesNameWhatExists : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        FaultsOf(Tables.configPromoRule_FUser, Tables.configRecommend_Starter_FUser)
            .Concat(FaultsOf(Tables.configPromoRule_PUser, Tables.configRecommend_Starter_PUser));

    private static IEnumerable<string> FaultsOf(ConfigPromoRule rules, ConfigRecommend promos) => Rows(rules, rule =>
        {
            // In a row -1 means no promo, and it is also the default here, so -1 coming out means
            // that all three ids are fine.
            int unknown = new[] { rule.promoID, rule.nextID_Bought, rule.nextID_Ignored }.FirstOrDefault(
                id => id != -1 && promos.GetConfigById(id) == null,
                -1
            );
            // Either field may hold several names split by semicolons; joined, they are searched
            // as one list, and empty fields drop out.
            string? gun = $"{rule.gunPicMin};{rule.gunPicMax}"
                .Split(';', StringSplitOptions.RemoveEmptyEntries)
                .FirstOrDefault(name => Tables.configItem.GetConfigByName(name) == null);
            return unknown != -1 ? $"there is no promo {unknown}"
                : gun != null ? $"there is no gun {gun}"
                : null;
        });
}
