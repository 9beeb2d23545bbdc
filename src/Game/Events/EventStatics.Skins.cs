using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Store;

namespace SableFen.Game.Events;

/// <summary>The guns, skins and gloves that the event hands out. Their pictures are fetched ahead.</summary>
public sealed partial class EventStatics
{
    private const string GunsFile = "cdnGuns";

    /// <summary>The shop's number for skins that only this event gives.</summary>
    public int currentEventSkinID = 307;

    /// <summary>The gun and skin that everybody can win.</summary>
    public string eventFarmGun = "XM1014";
    public int eventFarmSkinId = 4;
    public Color eventFarmSkinColorName = Color.Red;

    /// <summary>Those that are for sale; a second pair may be listed in the shop.</summary>
    public string eventPayGun = "";
    public int eventPaySkinId;
    public Color eventPaySkinColorName = Color.Red;
    public string eventFarmGun2 = "NA1",
        eventPayGun2 = "NA2";

    /// <summary>Reward ids of further skins and gloves of the event.</summary>
    public int[] extra_skin_list = [];

    public string eventFarmSkinName => NameOf(eventFarmGun, eventFarmSkinId);

    public string eventPaySkinName => NameOf(eventPayGun, eventPaySkinId);

    /// <summary>Cash of the event's login reward, for each rank of the player.</summary>
    public int loginRewardMoney = 3000;

    /// <summary>The two packs with the event's skins, while they are on sale.</summary>
    public int purchaseIdSaleOffSkinPack1 = Catalogue.IndexOf("sf.event.skin.sale"),
        purchaseIdSaleOffSkinPack2 = Catalogue.IndexOf("sf.event.skin.pay.sale");

    private static VSystem Game => VSystem.instance;

    private static string NameOf(string gun, int skin) =>
        ConfigManager.instance.configItemSkin.GetSkinNameResourceId(gun, skin) is > 0 and var name ? VUtil.GetString(name) : "";

    /// <summary>The pictures of skins that the first bundle lists, whatever event is on.</summary>
    public static void LoadCDNGuns()
    {
        try
        {
            if (BundleUtil.firstBundle?.Text(GunsFile) is { } text)
            {
                new EventSettings(text).Texts("CDN_GUNS").ToList().ForEach(Fetch);
            }
        }
        catch (Exception fault) when (fault is JsonException or InvalidDataException)
        {
            Log.Error($"The list of skins to fetch ({GunsFile}) is damaged: {fault.Message}");
        }
    }

    private void RequestSkins()
    {
        foreach ((string gun, int skin) in new[] { (eventPayGun, eventPaySkinId), (eventFarmGun, eventFarmSkinId) })
        {
            if (gun != "" && !Game.IsSkinInCache($"{gun}_{skin}"))
            {
                Game.PushToWaitingDownloadEarly($"{gun}_{skin}");
            }
        }

        CheckDownloadExtraSkin();
    }

    /// <summary>Most pictures are in the game already, and the host has no bundle for those.</summary>
    private void CheckDownloadExtraSkin()
    {
        foreach (int rewardid in extra_skin_list)
        {
            string? picture = LazyEventController.GetRewardDetail(
                rewardid,
                out LazyEventRewardEnum type,
                out int item,
                out int skin
            )
                ? PictureOf(type, item, skin)
                : null;
            if (picture != null)
            {
                Fetch(picture);
            }
        }
    }

    private static void Fetch(string picture)
    {
        if (!Game.IsSkinInCache(picture) && DownloadManager.Existing?.IsListed(BundleUtil.FileOf(picture)) == true)
        {
            Game.RequestDownloadSkinFromCDN(picture, null, null, silentDownload: true);
        }
    }

    private string? PictureOf(LazyEventRewardEnum type, int item, int skin) =>
        type switch
        {
            LazyEventRewardEnum.FARM_SKIN
            or LazyEventRewardEnum.PAY_SKIN
                when ConfigManager.instance.configItem.GetConfigByID(item)?.picName is { } gun
                    && (gun, skin) != (eventFarmGun, eventFarmSkinId)
                    && (gun, skin) != (eventPayGun, eventPaySkinId) => $"{gun}_{skin}",
            LazyEventRewardEnum.GLOVE => ConfigManager.instance.configHandSkin.GetIDSkinRecords(item)?.picName,
            _ => null,
        };
}
