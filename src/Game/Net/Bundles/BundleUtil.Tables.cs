/*
 * Clears table fields of ConfigManager once a bundle can supply newer ones. LoadDefaultConfig runs
 * the live event's groups, which clear their tables only while IsLoadFromBundle holds, that is,
 * when the request flag is set and the bundle is loaded. Decorations differ from the rest in that
 * their table is also loaded here, not just cleared.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Net;

/// <summary>Drops the tables that a bundle replaces, so that their next use reads them from it.</summary>
public static partial class BundleUtil
{
    private static ConfigManager Tables => ConfigManager.instance;

    public static void LoadDefaultConfig()
    {
        LoadEventPackConfig();
        LoadEventQuestConfig();
        LoadDecorConfig();
    }

    public static void LoadEventPackConfig()
    {
        // Without the live event's bundle the tables already read stay in use.
        if (!IsLoadFromBundle)
        {
            return;
        }

        Tables.configRecommend_Event = Tables.configRecommend_EventSkin = null;
        Tables.configRecommend_EventSkinSaleOff = Tables.configEventEquipments = null;
        Tables.configRecommendPack_Event = Tables.configRecommendPack_EventSkin = null;
        Tables.configRecommendPack_EventSkinSaleOff = Tables.configEventEquipmentPack = null;
        Tables.configRecommendPackItem_Event = Tables.configRecommendPackItem_EventSkin = null;
        Tables.configRecommendPackItem_EventSkinSaleOff = Tables.configEventEquipmentPackItems = null;
        VSystem.instance.lazyEventController.UnLoad();
    }

    public static void LoadEventQuestConfig()
    {
        if (IsLoadFromBundle)
        {
            Tables.configEventQuest = null;
        }

        // Runs with or without the bundle; the quest manager is told that its data is obsolete
        // exactly when the bundle is not in use.
        VSystem.instance.eventQuestManager.UpdateQuestInfo(isDataObsolete: !IsLoadFromBundle);
    }

    /// <summary>Weak devices do without the event's decorations.</summary>
    public static void LoadDecorConfig()
    {
        VSystem game = VSystem.instance;
        // Returns before the clearing below, so a table read earlier stays while the flag is off.
        if (!game.EventStatics.EVENT_DECOR_FOR_MAP)
        {
            return;
        }

        if (IsLoadFromBundle)
        {
            Tables.configDecor = null;
        }

        // When this fails after the clearing above, the table is left null.
        if (
            game.lazyEventController.isValidEventTimeAndDownloadDone()
            && DeviceInfo.instance.performanceLevel != PerformanceLevel.Low
        )
        {
            ConfigLoader.LoadDataConfig(ref Tables.configDecor, "DataEvents/MapDecor/ConfigDecor");
        }
    }

    public static void LoadSkinConfig(bool isReload)
    {
        if (isReload)
        {
            Tables.UnloadSkinConfig();
        }
    }

    /// <summary>The mini events' tables are those that their bundle carries.</summary>
    public static void LoadConfigForMiniEvent() => Tables.UnLoadConfigsInFirstBundle(masterConfigs?.GetAllAssetNames() ?? []);

    public static void LoadDataFromEventMasterConfigs() => LoadConfigForMiniEvent();

    public static void LoadResourceString()
    {
        // Depends only on the first bundle being loaded, not on the request flag of the live
        // event.
        if (firstBundle != null)
        {
            Tables.configResourceString_CDN = null;
        }
    }
}
