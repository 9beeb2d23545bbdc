using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

/// <summary>Cards show an untranslated wording as it stands, so nothing else would tell of one.</summary>
public sealed class PacksAreTranslated : ContentCheck
{
    public override IEnumerable<string> Faults() =>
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
        }.SelectMany(table => Rows(table, pack => Fixed(pack.name) ?? Fixed(pack.label1) ?? Fixed(pack.label2)));
}
