/*
 * Passes the wordings of packs and promos through Fixed, which gives a fault or null. The ??
 * chains stop at the first fault, so a row shows its next one only once that is mended.
 */
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

/// <summary>Cards and offer dialogs show an untranslated wording as it stands, so nothing else would tell of one.</summary>
public sealed class PacksAreTranslated : ContentCheck
{
    public override IEnumerable<string> Faults() => Packs().Concat(Promos());

    /// <summary>
    /// The fixed tables come first, then those of PromosCanBeOffered.Families, so a family added
    /// there is covered here too. A pack table outside both must be added to this array.
    /// </summary>
    private static IEnumerable<string> Packs() =>
        new ConfigRecommendPack[]
        {
            Tables.configGoldPack,
            Tables.configGameMoneyPack,
            Tables.configPvPMedalPack,
            Tables.configSupportItemPack,
            Tables.configSupportBoostPack,
            Tables.configOfferBoostPack,
            Tables.configSuggestionCashPack,
            Tables.configPiggyBankPack,
            Tables.configRecommendPack_Permanent,
        }
            .Concat(PromosCanBeOffered.Families.Select(family => family.Packs!))
            .SelectMany(table => Rows(table, pack => Fixed(pack.name) ?? Fixed(pack.label1) ?? Fixed(pack.label2)));

    private static IEnumerable<string> Promos() =>
        PromosCanBeOffered.Families.SelectMany(family =>
            Rows(family.Promos!, promo =>
                Fixed(promo.name) ?? Fixed(promo.title1) ?? Fixed(promo.title2) ?? Fixed(promo.title3) ?? Fixed(promo.title4)
            )
        );
}
