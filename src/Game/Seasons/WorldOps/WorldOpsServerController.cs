using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using SableFen.Protocol;

namespace SableFen.Game.Seasons;

/// <summary>The World Ops commands of the season server: here those about the season and the account.</summary>
public sealed partial class WorldOpsServerController : SeasonClient
{
    /// <summary>The preference that counts the changes of name.</summary>
    public const string AliasChangesKey = "numberTimeChangeAlias";

    public static WorldOpsServerController instance => Game.worldOpsServer;

    private static WorldOpsManager Season => Game.worldOpsManager;

    private static WorldOpsUI? Screen => GuiManager.instance.Existing<WorldOpsUI>();

    public bool isWOTempBlock() => IsBlocked;

    public void WORequest_GetEventConfigs() =>
        PushCmd(VKCmd.WO_CMD_GET_CONFIGS, WithBuild(new FBEncode()), WOResponse_GetEventConfigs, isForceSendCmd: true);

    public void WORequest_GetTimeAndConfigsUpdate() =>
        PushCmd(VKCmd.WO_CMD_UPDATE_CONFIG_AND_TIME, NewRequest(), WOResponse_GetTimeAndConfigsUpdate, isForceSendCmd: true);

    public void WORequest_Login()
    {
        if (isWOTempBlock())
        {
            EndLoginWait();
            HandleErrorResp();
            return;
        }

        FBEncode request = WithBuild(NewRequest());
        request.addString(VKKeys.SF_CLIENT_KEY_ALIASNAME, Game.userData.aliasName);
        request.addString(VKKeys.SF_CLIENT_KEY_COUNTRY, Game.countryAutoDetect);
        if (!PushCmd(VKCmd.WO_CMD_LOGIN, request, WOResponse_Login, isForceSendCmd: true))
        {
            EndLoginWait();
        }
    }

    public void WORequest_CreateAliasName(string newaliasname)
    {
        FBEncode request = NewRequest();
        request.addString(VKKeys.SF_CLIENT_KEY_ALIASNAME, newaliasname);
        PushCmd(VKCmd.WO_CMD_CREATE_ALIAS_NAME, request, (_, reply) =>
        {
            if (Reply.IsSuccess(reply))
            {
                StoreAlias(reply!.getString(VKKeys.SF_RESP_ALIASNAME, newaliasname)!);
                Preferences.SetInt(AliasChangesKey, Preferences.GetInt(AliasChangesKey) + 1);
            }
        });
    }

    public void WORequest_DeleteAccount() =>
        PushCmd(VKCmd.WO_CMD_DELETE_ACCOUNT, WithBuild(NewRequest()), (_, _) => { }, isForceSendCmd: true);

    protected override void GoOffline() => WorldOpsManager.status = SeasonStatus.Offline;

    protected override void HideScreen() => Screen?.Hide();

    private static void EndLoginWait() => GuiManager.instance.Existing<RegionMap>()?.seasonWaiting.Hide();

    private static string SeasonCode(FBDecode reply) =>
        reply.getString(VKKeys.SF_RESP_EVENTINFO_CURRENT_CODE, WorldOpsManager.NoSeason)!;

    private void WOResponse_GetEventConfigs(int code, FBDecode? reply)
    {
        if (code != Net.HttpClient.Ok)
        {
            GoOffline();
        }
        else if (Reply.IsSuccess(reply))
        {
            Season.GetInfoFromServer(SeasonCode(reply!), reply!.getLong(VKKeys.SF_RESP_EVENTINFO_TIME_REMAIN));
        }
    }

    private void WOResponse_GetTimeAndConfigsUpdate(int code, FBDecode? reply)
    {
        if (code != Net.HttpClient.Ok)
        {
            GoOffline();
        }
        else if (Reply.IsSuccess(reply))
        {
            Season.UpdateWorldOpsTime(reply!.getLong(VKKeys.SF_RESP_EVENTINFO_TIME_REMAIN), SeasonCode(reply));
            ApplyEnergy(reply);
        }
    }

    private void WOResponse_Login(int code, FBDecode? reply)
    {
        EndLoginWait();
        if (Reply.IsSuccess(reply))
        {
            LogIn(reply!);
        }
        else if (reply != null)
        {
            RecordFail(reply);
            HandleErrorResp();
        }
    }

    private void LogIn(FBDecode reply)
    {
        if (reply.getString(VKKeys.SF_RESP_GENID, null) is { } id)
        {
            Game.userData.woid = id;
            VUtil.SaveSingleKeyToLocal("woid", id);
        }

        if (reply.getString(VKKeys.SF_RESP_ALIASNAME, null) is { Length: > 0 } alias)
        {
            StoreAlias(alias);
        }

        Preferences.Save();
        IsLogin = Season.isLoginWorldOps = true;
        oneAPPrice = reply.getInt(VKKeys.SF_RESP_GOLD_BUY_1AP, -1);
        ModManager mods = ModManager.Instance;
        mods.DRONE_ID_FOR_TRADE = reply.getInt(VKKeys.SF_RESP_DRONE_ID_TO_TRADE, mods.DRONE_ID_FOR_TRADE);
        mods.POINT_TO_TRADE_A_DRONE = reply.getInt(VKKeys.SF_RESP_POINT_TO_TRADE_A_DRONE, mods.POINT_TO_TRADE_A_DRONE);
        Game.seasonEnergy[SellingAPType.WORLDOPS] = this;
        Game.worldOpsAp = new ActionPoint(
            EnergyType,
            0,
            reply.getInt(VKKeys.SF_RESP_MAX_AP, -1),
            reply.getInt(VKKeys.SF_RESP_TIME_REFILL_1_AP, -1)
        );
        ApplyEnergy(reply);
        ApplyStanding(reply);

        // The player may have gone elsewhere while the answer was on its way.
        if (Game.subMapState == SubMapState.MAP_STATE_REGION && Campaign.StartBattleNotification.CanLaunch)
        {
            GuiManager.instance.worldOps.Show(WorldOpsUI.RankingType.Total);
        }
    }

    private void StoreAlias(string alias)
    {
        Game.userData.aliasName = alias;
        VUtil.SaveSingleKeyToLocal("woalias", alias);
        leaderboard.Rename(alias);
    }
}
