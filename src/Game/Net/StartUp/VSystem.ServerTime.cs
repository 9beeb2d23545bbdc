using System.Globalization;
using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using SableFen.Protocol;

namespace SableFen.Game.Core;

/// <summary>Where the time comes from: the game server, else a time service, else the device.</summary>
public sealed partial class VSystem
{
    private const float TimeServicePatience = 60f;

    private float beginTimeToAsk3rdService;
    private string placeToAsk3rdService = "";
    private OncePerSecond serverSecond;

    /// <summary>A server time has been applied; see <see cref="DailyClock"/>.</summary>
    public event Action? ServerTimeApplied;

    /// <summary>None until a server has told the time.</summary>
    public DailyClock? DailyClock { get; private set; }

    /// <summary>Asks for the start-up configuration, without retry: the map asks again when it loads.</summary>
    public void AskServerAtBeginning()
    {
        var request = new FBEncode(16);
        request.addInt(VKKeys.VK_PROTOCOL_KEY_REQUEST_SPECIAL_OFFER, 1);
        AskForTime(VKCmd.VK_CMD_CHECK_SERVER_CONFIG, request.toByteArray(), isStart: true, ServerConfigManager.instance.InitData);
    }

    /// <summary>Sets the server's clock again, which stood still while the device slept.</summary>
    public void GetServerTimeOnly() =>
        AskForTime(VKCmd.VK_CMD_GET_SERVER_TIME, null, isStart: false, reply =>
            ServerConfigManager.instance.GetServerTimeOnly(
                reply.getString(VKKeys.VK_RESP_KEY_STRING_RESULT, null),
                ServerTime.Format
            )
        );

    /// <summary>The server's clock passes midnight while the game is open, has done so while the device slept, or was set back.</summary>
    private void WatchServerDate()
    {
        ServerConfigManager server = ServerConfigManager.instance;
        if (server.HaveServerTime && serverSecond.IsDue(server.lServerTime) && IsOtherDay(server.ServerNow))
        {
            InitWithServerTime(server.ServerNow.ToString("s", CultureInfo.InvariantCulture));
        }
    }

    private bool IsOtherDay(DateTime now) =>
        DailyClock != null && VUtil.GetNumberOfDayFromMilestoneFMaster(now) != DailyClock.dayGetRealTime;

    /// <summary>Sets the daily timers by the wall clock in the text, whatever its zone. An unreadable one changes nothing.</summary>
    public void InitWithServerTime(string strTime)
    {
        if (!DateTimeOffset.TryParse(strTime, CultureInfo.InvariantCulture, out DateTimeOffset moment))
        {
            return;
        }

        DateTime time = moment.DateTime;
        DailyClock = new DailyClock(time, (int)Clock.RealTime, VUtil.GetNumberOfDayFromMilestoneFMaster(time));
        if (level >= VDefine.MIN_LEVEL_UNLOCK_ENLESS_MISSION && userData.TimeServerRefreshRewardEndless == 0)
        {
            UpdateRealTimeToRefreshRewardsEndless(time, applyWithCheat: true);
            Preferences.SetText("TimeServerRefreshRewardEndless", $"{userData.TimeServerRefreshRewardEndless}");
        }

        if (serverTimeStartPlayingGame == 0)
        {
            serverTimeStartPlayingGame = time.Ticks;
        }

        playingTimeInDay = (int)((time.Ticks - serverTimeStartPlayingGame) / TimeSpan.TicksPerDay);
        ServerTimeApplied?.Invoke();
    }

    /// <summary>The profile is about to be replaced: no day may begin for the one that goes.</summary>
    public void ForgetServerDay() => DailyClock = null;

    /// <summary>A new day brings the event's popup back.</summary>
    public void CheckNewDayLocal()
    {
        ref long last = ref lastplayinglocaltime != 0 ? ref lastplayinglocaltime : ref userData.lastLocalTimePlaying;
        userData.skipEventPopupToday &= GameDay.Since(ref last) == 0;
    }

    private static string? FormattedTime(string json)
    {
        try
        {
            return
                JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(json) is { } members
                && members.TryGetValue("formatted", out JsonElement time)
                ? time.ToString()
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private void AskForTime(int command, byte[]? request, bool isStart, Action<FBDecode> apply) =>
        HttpClient.instance?.SendCmd(command, request, (code, data) =>
        {
            if (code != HttpClient.Ok)
            {
                beginTimeToAsk3rdService = Clock.Time;
                placeToAsk3rdService = isStart ? "StartGame" : "OnGameResume";
                StartRoutine(GetDateTimeFrom3rdPartyWebService(isStart));
            }
            else if (Reply.Decode(data) is { } reply)
            {
                apply(reply);
            }
        });

    private IEnumerator<Wait> GetDateTimeFrom3rdPartyWebService(bool callInitFirstTimeWhenSuccess)
    {
        using var request = WebRequest.Get(NetworkInfos.DATETIME_3RDPARTY_WEBSERVICE);
        for (float waited = 0f; !request.IsDone && waited <= TimeServicePatience; waited += Clock.Delta)
        {
            yield return Wait.Frame;
        }

        ServerConfigManager server = ServerConfigManager.instance;
        string error = !request.IsDone
            ? "Timeout"
            : request.Error ?? (server.GetServerTimeOnly(FormattedTime(request.Text)) ? "" : "ResponseInvalidFormat");
        if (error == "" && callInitFirstTimeWhenSuccess)
        {
            InitWithServerTime(server.servertime);
        }

        TrackingManager.LogAskTimeFrom3rdPartyWebService(
            placeToAsk3rdService,
            Clock.Time - beginTimeToAsk3rdService,
            error == "",
            error,
            LogDashboard.FACEBOOK
        );
    }
}
