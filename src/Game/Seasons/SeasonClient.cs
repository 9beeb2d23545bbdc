using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Protocol;

namespace SableFen.Game.Seasons;

/// <summary>
/// A mode's client of the season server. The modes have the same commands under numbers of their own. Here are the send gate,
/// the fail codes and the ban clock.
/// </summary>
public abstract partial class SeasonClient(SeasonCommands commands)
{
    public const float DELAY_TIME_BETWEEN_2_CMD = 5f;
    public const int FailBan = 100,
        FailBlock = 101,
        FailNotice = 102;

    /// <summary>Game time before which each command is not sent again.</summary>
    private readonly Dictionary<int, float> delayCmd = [];
    private int failStrDescId = -1;
    private long _remainBanTimeInSeconds = -1;
    private double _realTimeFromGetValue;

    public bool IsLogin { get; protected set; }

    public int failResult { get; private set; }

    /// <summary>The server's clock in milliseconds, as last received.</summary>
    public long systemTimer { get; protected set; }

    public Leaderboard Leaderboard { get; } = new();

    /// <summary>-1 when no ban is known.</summary>
    public long remainBanTimeInSeconds =>
        _remainBanTimeInSeconds < 0 ? -1 : _remainBanTimeInSeconds - (long)(Clock.RealTime - _realTimeFromGetValue);

    protected static VSystem Game => VSystem.instance;

    protected abstract SeasonManager Season { get; }

    /// <summary>The mode's screen, if it was ever opened.</summary>
    public abstract SeasonScreen? Screen { get; }

    /// <summary>By a ban or for the rest of the run: neither login nor battle is asked for.</summary>
    public bool IsTempBlock => failResult == FailBlock || (failResult == FailBan && remainBanTimeInSeconds > 0);

    public bool CanSendCommand(int cmdid) => delayCmd.GetValueOrDefault(cmdid) <= Clock.Time;

    public void ResetCommandDelay(int cmdid) => delayCmd.Remove(cmdid);

    /// <summary>Shows the notice of the last failure, if it came with a text.</summary>
    public void HandleErrorResp()
    {
        if (failStrDescId == -1)
        {
            return;
        }

        switch (failResult)
        {
            case FailBan when remainBanTimeInSeconds != -1:
                SeasonNotice.Tell(
                    VUtil.ParseString(failStrDescId, [VUtil.SecondToStringFull(remainBanTimeInSeconds)], forceFromCDNOnly: true),
                    GoOffline
                );
                break;
            case FailBlock:
                VSystem.Ask(VUtil.GetString(failStrDescId), () => Game.OpenStoreToRate());
                break;
            case FailNotice:
                SeasonNotice.Tell(VUtil.GetString(failStrDescId));
                break;
        }
    }

    /// <summary>In place of a request: its answer comes after a second, whatever the server does.</summary>
    public static void FakeResponseWaiting(Action callback) => VUtil.DelayFunc(callback, 1f);

    public void LostConnectionAction(bool needChangeIconStatus)
    {
        if (needChangeIconStatus)
        {
            GoOffline();
        }

        SeasonNotice.Warn(SeasonNotice.NoConnection, () => Screen?.Hide());
    }

    /// <summary>A request that names the player's account.</summary>
    protected static FBEncode NewRequest()
    {
        var request = new FBEncode();
        if (!Game.userData.IsWOIDNull())
        {
            request.addString(VKKeys.SF_CLIENT_KEY_USER_ID, Game.userData.woid);
        }

        return request;
    }

    protected static FBEncode WithBuild(FBEncode request)
    {
        request.addString(VKKeys.SF_CLIENT_KEY_PLATFORM, VUtil.CurrentPlatformToString());
        request.addString(VKKeys.SF_CLIENT_VERSION_CODE, $"{VersionInfo.BuildNumber}");
        return request;
    }

    protected void GoOffline() => Season.status = SeasonStatus.Offline;

    /// <summary>False when the gate drops the command: then no callback comes.</summary>
    /// <param name="callback">Gets the answer; nothing when none came, or a damaged one, or somebody else's page.</param>
    /// <param name="isForceSendCmd">It may leave before the login.</param>
    protected bool PushCmd(int cmdId, FBEncode data, Action<FBDecode?> callback, bool isForceSendCmd = false)
    {
        if (!(IsLogin || isForceSendCmd) || !CanSendCommand(cmdId))
        {
            return false;
        }

        delayCmd[cmdId] = Clock.Time + DELAY_TIME_BETWEEN_2_CMD;
        if (Net.HttpClient.instance is not { } http)
        {
            Answer(null);
            return true;
        }

        http.SendCmd(
            cmdId,
            data.toByteArray(),
            (_, bytes) => Answer(Reply.Decode(bytes)),
            NetworkInfos.WorldQuestServerUrl,
            NetworkInfos.WorldQuestServerPort
        );
        return true;

        void Answer(FBDecode? reply)
        {
            if (!Reply.IsSuccess(reply))
            {
                ResetCommandDelay(cmdId); // The player may try again at once.
            }

            // The server writes the result last: without it the end is missing.
            callback(reply?.containsKey(VKKeys.SF_RESP_SUCCESS) == true ? reply : null);
        }
    }

    protected void RecordFail(FBDecode reply)
    {
        failResult = reply.getInt(VKKeys.SF_RESP_INT_RESULT, -1);
        failStrDescId = reply.getInt(VKKeys.SF_RESP_REASON_BAN_NICK_STR_ID, -1);
        if (failResult == FailBan)
        {
            _remainBanTimeInSeconds = reply.getLong(VKKeys.SF_RESP_TIME_BAN_NICK);
            _realTimeFromGetValue = Clock.RealTime;
        }
    }
}
