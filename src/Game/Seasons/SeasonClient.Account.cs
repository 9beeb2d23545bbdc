/*
 * Logs the player in and keeps the season's time up to date. Request_Login sends the request and
 * TakeLogin sorts its answer: LogIn stores the account and starts energy and standing, a refusal
 * is recorded and shown, and silence gives a notice. The name and id go into the user data shared
 * by the modes, while the login flag belongs to this client and its season.
 */
using SableFen.Engine;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using SableFen.Protocol;

namespace SableFen.Game.Seasons;

/// <summary>The account, which all modes share, and the season's time.</summary>
public abstract partial class SeasonClient
{
    /// <summary>Opens the mode's screen on the tab that it had, or on the one for players who come from a battle.</summary>
    public abstract void OpenScreen(bool isAfterBattle = false);

    public void Request_Login()
    {
        // While blocked nothing is sent; the player sees the notice of the last failure again, if
        // it had a text.
        if (IsTempBlock)
        {
            EndLoginWait();
            HandleErrorResp();
            return;
        }

        // The account id is included only if one is known, so a first login goes out without it.
        FBEncode request = WithBuild(NewRequest());
        request.addString(VKKeys.SF_CLIENT_KEY_ALIASNAME, Game.userData.aliasName);
        request.addString(VKKeys.SF_CLIENT_KEY_COUNTRY, Game.countryAutoDetect);
        PlayerWait wait = GuiManager.instance.Screens.BeginWait();
        // Forced, because the gate otherwise wants a login first. The 5 second delay still holds,
        // and a dropped command brings no callback, so the waiting sign is hidden here.
        if (!PushCmd(commands.Login, request, reply => TakeLogin(reply, wait), isForceSendCmd: true))
        {
            EndLoginWait();
        }
    }

    /// <summary>Season and energy, after a pause.</summary>
    public void Request_GetTimeAndConfigsUpdate() =>
        PushCmd(commands.UpdateConfigAndTime, NewRequest(), TakeTime, isForceSendCmd: true);

    protected static string SeasonCode(FBDecode reply, int key) => reply.getString(key, SeasonManager.NoSeason)!;

    /// <summary>What only this mode's login tells.</summary>
    protected virtual void LoggedIn(FBDecode reply) { }

    protected static void StoreAlias(string alias)
    {
        Game.userData.aliasName = alias;
        VUtil.SaveSingleKeyToLocal("woalias", alias);
        foreach (SeasonManager season in Game.seasons)
        {
            // The name belongs to the account, so the leaderboard of each mode must show it.
            season.Server.Leaderboard.Rename(alias);
        }
    }

    private static void EndLoginWait() => GuiManager.instance.Existing<RegionMap>()?.SeasonWaiting.Hide();

    private void TakeTime(FBDecode? reply)
    {
        // Only silence takes the season offline; an answer that reports failure changes nothing
        // here.
        if (reply == null)
        {
            GoOffline();
        }
        else if (Reply.IsSuccess(reply))
        {
            Season.UpdateTime(
                reply.getLong(VKKeys.SF_RESP_EVENTINFO_TIME_REMAIN),
                SeasonCode(reply, VKKeys.SF_RESP_EVENTINFO_CURRENT_CODE)
            );
            // Before the login there is no energy yet, and this takes over the server clock alone.
            ApplyEnergy(reply);
        }
    }

    private void TakeLogin(FBDecode? reply, PlayerWait wait)
    {
        EndLoginWait();
        if (Reply.IsSuccess(reply))
        {
            LogIn(reply!);
            // The login counts even if the player has stopped waiting; only the screen stays
            // closed then.
            if (wait.IsOn)
            {
                OpenScreen();
            }
        }
        else if (reply != null)
        {
            // Must come first: HandleErrorResp reads the result and text that this stores.
            RecordFail(reply);
            HandleErrorResp();
        }
        else if (wait.IsOn)
        {
            SeasonNotice.Tell(SeasonNotice.NoConnection);
        }
    }

    private void LogIn(FBDecode reply)
    {
        // The id is stored before BeginEnergy, which may at once ask again for an unconfirmed
        // refill, and that request names the account.
        if (reply.getString(VKKeys.SF_RESP_GENID, null) is { } id)
        {
            Game.userData.woid = id;
            VUtil.SaveSingleKeyToLocal("woid", id);
        }

        // An empty name is ignored, so the player keeps the present one.
        if (reply.getString(VKKeys.SF_RESP_ALIASNAME, null) is { Length: > 0 } alias)
        {
            StoreAlias(alias);
        }

        Preferences.Save();
        // Set before BeginEnergy too: its refill request is not forced and would be dropped
        // without a login.
        IsLogin = Season.IsLogin = true;
        LoggedIn(reply);
        BeginEnergy(reply);
        ApplyStanding(reply);
    }
}
