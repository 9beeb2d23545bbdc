/*
 * Fills, empties and replaces the tables that can change while the game runs. Init loads the
 * special offers into plain fields and the special cash pack's lifetime into a property; the
 * reload methods later empty those fields and fill them from another set of files. Tables behind
 * accessors go another way: setting one to null, or naming it to UnLoadConfigsInList, drops it,
 * and its next use reads it again. The battle-pass offers sit in fields of their own, which their
 * getters pass to the loader by reference on each read.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Config;

/// <summary>Which tables are read again, and when.</summary>
public sealed partial class ConfigManager
{
    /// <summary>What the battle pass's cards show, for a pass that names no table of its own.</summary>
    public const string UsualPassCards = "ConfigEventBattlePassPacksItems4_64";

    /// <summary>
    /// A file set's prefix goes between this folder and the table name: "Loop2_" leads to
    /// Config/Recommend/EventPack/Loop2_ConfigSpecialOffer.
    /// </summary>
    private const string Offers = "Config/Recommend/EventPack/";

    /// <summary>The special offers on show, of both forms.</summary>
    public ConfigRecommend? configRecommend_SpecialOffers,
        configRecommend_SpecialOffersForm2;
    public ConfigRecommendPack? configRecommendPack_SpecialOffers,
        configRecommendPack_SpecialOffersForm2;
    public ConfigRecommendPackItem? configRecommendPackItem_SpecialOffers,
        configRecommendPackItem_SpecialOffersForm2;

    /// <summary>The live event's battle-pass offers.</summary>
    private ConfigRecommend? _configRecommend_Event_BattlePass;
    private ConfigRecommendPack? _configRecommendPack_Event_BattlePass;
    private ConfigRecommendPackItem? _configRecommendPackItem_Event_BattlePass;

    public bool isLoadCheatConfig { get; private set; }

    /// <summary>Seconds that a special cash pack shows after it was opened.</summary>
    public long specialCashPackTimelife { get; private set; }

    public ConfigRecommend? configRecommend_Event_BattlePass
    {
        get => Slot(ref _configRecommend_Event_BattlePass, "DataEvents/ConfigEventBattlePass4_64");
        set => _configRecommend_Event_BattlePass = value;
    }

    public ConfigRecommendPack? configRecommendPack_Event_BattlePass
    {
        get => Slot(ref _configRecommendPack_Event_BattlePass, "DataEvents/ConfigEventBattlePassPacks4_64");
        set => _configRecommendPack_Event_BattlePass = value;
    }

    public ConfigRecommendPackItem? configRecommendPackItem_Event_BattlePass
    {
        // The path is worked out at each read: players new to the battle pass get the NU1 cards,
        // others the file that game.BattlePassCards names under DataEvents.
        get =>
            Slot(
                ref _configRecommendPackItem_Event_BattlePass,
                game.IsNewToBattlePass()
                    ? "Config/Events/BPNU/ConfigEventBattlePassPacksItems4_64_NU1"
                    : "DataEvents/" + game.BattlePassCards
            );
        set => _configRecommendPackItem_Event_BattlePass = value;
    }

    public void Init()
    {
        isReloadedNRUSpecialConfig = false;
        FillSpecialOffers("");
        FillSpecialOffersForm2();
        LoadConstSpecialCashPack();
        BundleUtil.LoadConfigForMiniEvent();
        BundleUtil.LoadResourceString();
        // Without a VSystem instance the default bundle configuration is skipped, and the rest of
        // Init still stands.
        if (VSystem.instance != null)
        {
            BundleUtil.LoadDefaultConfig();
        }
    }

    public void LoadConstSpecialCashPack()
    {
        // isEmpty is asked before the lookup, so an empty table and one without id 0 both end as a
        // null offer, a warning and a lifetime of 0 seconds.
        var offer = configSuggestionCash.isEmpty ? null : configSuggestionCash.GetConfigById(0);
        if (offer is null)
        {
            Log.Warning("The table of suggested cash packs has no offer 0, which says how long a special cash pack shows.");
        }

        specialCashPackTimelife = offer?.lifeTime ?? 0;
    }

    /// <summary>Drops what a new configuration bundle may change at once.</summary>
    public void UnLoad()
    {
        // These offers live in fields, out of reach of UnLoadConfigsInList, so they are emptied
        // separately. This method does not refill them, and the Form2 fields keep their rows.
        EmptySpecialOffers();
        UnLoadConfigsInList(["configpermanentpacks", "configpermanentpacksitems", "configpermanent", "configbasicgamepack"]);
    }

    public void UnloadPermanentPackConfig() =>
        UnLoadConfigsInList(["configpermanentpacks", "configpermanentpacksitems", "configpermanent"]);

    public void UnloadSkinConfig()
    {
        // Null goes through Store to Drop, which keeps a loaded table as a fallback in case the
        // next read fails.
        configItemSkin = null;
        configHandSkin = null;
    }

    public void UnloadSupportItemConfig()
    {
        configSupportItem = null;
        configSupportItemPack = null;
        configSupportItemPackItem = null;
    }

    public void UnloadStarterPackConfig()
    {
        UnLoadConfigsInList([
            "configpromov2fuser",
            "configpromov2fuserpacks",
            "configpromov2fuserpacksitems",
            "configromorulefuser",
            "configpromov2puser",
            "configpromov2puserpacks",
            "configpromov2puserpacksitems",
            "configromorulepuser",
        ]);
        // Comes after the drop, so that a lookup of the trial gun reads the starter pack anew.
        ResetStarterPackConst();
    }

    /// <summary>The starter pack names the gun that its trial lends.</summary>
    public static void ResetStarterPackConst() => VSystem.instance?.guntrainManager.GetGunTrialInStarterPack();

    /// <summary>Puts on the special offers that the server has scheduled.</summary>
    public void ReloadSpecialOfferConfigBySchedule()
    {
        var schedule = game.OfferSchedule();
        // Arms are tried in order, so a form other than 1 is out before its pack id counts. Form 1
        // with pack 3 gives "Loop3_"; pack 0 split by payment gives "PaidUser_" if purchasedmoney
        // is above 0, else "FreeUser_". Other schedules give null.
        var files = schedule switch
        {
            { Form: not 1 } => null,
            { PackId: >= 1 and <= 5 } => $"Loop{schedule.PackId}_",
            { PackId: 0, SplitsByPayment: true } => game.player.purchasedmoney > 0 ? "PaidUser_" : "FreeUser_",
            _ => null,
        };
        // Null leaves the offers on show as they are.
        if (files is not null)
        {
            EmptySpecialOffers();
            FillSpecialOffers(files);
        }
    }

    public void ReloadSpecialOfferConfigForm2()
    {
        configRecommend_SpecialOffersForm2 = null;
        configRecommendPack_SpecialOffersForm2 = null;
        configRecommendPackItem_SpecialOffersForm2 = null;
        FillSpecialOffersForm2();
    }

    public void LoadAppleReviewCheatConfig() => isLoadCheatConfig = true;

    /// <summary>
    /// Hands the field itself to the loader, so what is loaded stays in the field and outside
    /// gameConfigs, where dropping tables by name does not touch it.
    /// </summary>
    private static T? Slot<T>(ref T? slot, string path)
        where T : class, IConfigDataTable, new()
    {
        ConfigLoader.LoadDataConfig(ref slot, path);
        return slot;
    }

    private void EmptySpecialOffers()
    {
        configRecommend_SpecialOffers = null;
        configRecommendPack_SpecialOffers = null;
        configRecommendPackItem_SpecialOffers = null;
    }

    private void FillSpecialOffers(string which)
    {
        ConfigLoader.LoadDataConfig(ref configRecommendPack_SpecialOffers, $"{Offers}{which}ConfigSpecialOfferPacks");
        ConfigLoader.LoadDataConfig(ref configRecommendPackItem_SpecialOffers, $"{Offers}{which}ConfigSpecialOfferPacksItems");
        ConfigLoader.LoadDataConfig(ref configRecommend_SpecialOffers, $"{Offers}{which}ConfigSpecialOffer");
    }

    private void FillSpecialOffersForm2()
    {
        ConfigLoader.LoadDataConfig(ref configRecommendPack_SpecialOffersForm2, Offers + "Form2ConfigSpecialOfferPacks");
        ConfigLoader.LoadDataConfig(ref configRecommendPackItem_SpecialOffersForm2, Offers + "Form2ConfigSpecialOfferPacksItems");
        ConfigLoader.LoadDataConfig(ref configRecommend_SpecialOffersForm2, Offers + "Form2ConfigSpecialOffer");
    }
}
