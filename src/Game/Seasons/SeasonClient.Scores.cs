using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using SableFen.Protocol;

namespace SableFen.Game.Seasons;

/// <summary>Scores and ranks.</summary>
public abstract partial class SeasonClient
{
    private const int TextScoreNotSent = 10268;

    private bool isSendingScore;

    /// <summary>The preference with the scores that the server has not answered yet, each as "code:score;".</summary>
    protected abstract string UnsentKey { get; }

    /// <summary>False when it was not sent.</summary>
    public bool Request_GetLeaderBoard() => PushCmd(commands.GetLeaderboard, NewRequest(), reply =>
        {
            if (reply == null)
            {
                LostConnectionAction(needChangeIconStatus: false);
            }
            else if (Reply.IsSuccess(reply))
            {
                ApplyStanding(reply);
            }
            else
            {
                Leaderboard.Keep();
            }
        });

    /// <summary>Asks for the final rank in a season that is over.</summary>
    public void Request_GetCustomEventRank(string customEventCode)
    {
        FBEncode request = NewRequest();
        request.addString(VKKeys.SF_CLIENT_KEY_CUSTOM_EVENT_CODE, customEventCode);

        // Before sending: without a network the answer comes at once.
        Season.isWatingToGetReward = true;
        if (!PushCmd(commands.GetCustomEventRank, request, TakePastRank, isForceSendCmd: true))
        {
            Season.isWatingToGetReward = false;
        }
    }

    /// <summary>One after the other, oldest first.</summary>
    public void SendScores(bool tellsFailure = false)
    {
        string[] oldest = Preferences.GetText(UnsentKey).Split(';')[0].Split(':');
        if (isSendingScore || !IsLogin || oldest.Length < 2 || !int.TryParse(oldest[1], out int score))
        {
            return;
        }

        FBEncode request = NewRequest();
        request.addInt(VKKeys.SF_CLIENT_KEY_SCORE, score);
        request.addString(VKKeys.SF_CLIENT_PRIVATE_CODE, oldest[0]);
        request.addInt(VKKeys.SF_CLIENT_CURRENT_GOLD, Game.payMoney);
        request.addInt(VKKeys.SF_CLIENT_CURRENT_LEVEL, Game.level);
        request.addInt(VKKeys.SF_CLIENT_PLAYING_DAY, Math.Abs(Game.PlayedDay + 1));
        request.addInt(VKKeys.SF_CLIENT_TOTAL_MONEY_PURCHASE, (int)Game.userData.purchasedmoney);
        request.addString(VKKeys.SF_CLIENT_VERSION_CODE, $"{VersionInfo.BuildNumber}");
        DescribeScore(request, oldest[2..]);
        isSendingScore = true;
        ResetCommandDelay(commands.PushScore);
        PushCmd(commands.PushScore, request, reply => TakeScoreAnswer(reply, tellsFailure));
    }

    /// <summary>
    /// Keeps the score of the last battle, in one write with what the battle pays, until the server has answered. Sending it twice is
    /// safe: a battle's code counts once.
    /// </summary>
    /// <param name="more">For <see cref="DescribeScore"/>.</param>
    public void KeepScore(int score, params int[] more)
    {
        IEnumerable<string> others = Preferences
            .GetText(UnsentKey)
            .Split(';', StringSplitOptions.RemoveEmptyEntries)
            .Where(entry => !entry.StartsWith($"{battlePrivateCode}:", StringComparison.Ordinal));
        string last = string.Join(':', [battlePrivateCode, score, .. more]);
        Preferences.SetText(UnsentKey, string.Concat(others.Append(last).Select(entry => $"{entry};")));
        Preferences.Save();
    }

    /// <summary>The server hears of it when the player is sure to keep what came with it.</summary>
    protected void PushScore(int score, params int[] more)
    {
        KeepScore(score, more);
        Preferences.SaveThen(_ => SendScores(tellsFailure: true));
    }

    /// <summary>What only this mode reports with a score.</summary>
    protected virtual void DescribeScore(FBEncode request, string[] more) { }

    private void TakeScoreAnswer(FBDecode? reply, bool tellsFailure)
    {
        isSendingScore = false;
        if (reply == null)
        {
            if (tellsFailure)
            {
                PopupController.Instance.Push(
                    _ => TellUnsent(),
                    POPUP_NAME.MESSAGEBOX,
                    POPUP_TYPE.MESSAGEBOX,
                    DISPLAY_TYPE.REGIONMAP
                );
            }

            return;
        }

        string unsent = Preferences.GetText(UnsentKey);
        Preferences.SetText(UnsentKey, unsent[(unsent.IndexOf(';') + 1)..]);
        Preferences.Save();
        if (Reply.IsSuccess(reply))
        {
            ApplyStanding(reply, keepsMissingLists: true);
        }
        else
        {
            RecordFail(reply);
            if (failResult == FailBan)
            {
                GoOffline();
            }
        }

        SendScores(tellsFailure);
    }

    /// <summary>The score may have arrived by the time the notice has its turn.</summary>
    private void TellUnsent()
    {
        if (Preferences.GetText(UnsentKey) == "")
        {
            PopupController.Instance.Pop();
        }
        else
        {
            SeasonNotice.Warn(VUtil.GetString(TextScoreNotSent));
        }
    }

    private void TakePastRank(FBDecode? reply)
    {
        Season.isWatingToGetReward = false;
        if (reply == null)
        {
            // The profile keeps the old season's code, so the next start asks again and the prize is not lost.
            LostConnectionAction(needChangeIconStatus: true);
        }
        else if (Reply.IsSuccess(reply) && reply.getLong(VKKeys.SF_RESP_CURRENT_RANK) is >= 0 and var rank)
        {
            Season.lastEventRank = rank + 1;
            Season.lastTotalRank = Math.Max(rank + 1, reply.getLong(VKKeys.SF_RESP_LEADERBOARD_TOTALUSER));
            Season.Score = reply.getInt(VKKeys.SF_RESP_CURRENT_SCORE, Season.Score); // It decides which tiers are owed.
        }
        else
        {
            // Who did not score is owed nothing.
            Season.CloseLastSeason();
            Game.SaveGameLocal();
        }
    }

    private void ApplyStanding(FBDecode reply, bool keepsMissingLists = false)
    {
        Season.Score = reply.getInt(VKKeys.SF_RESP_CURRENT_SCORE, Season.Score);
        Leaderboard.UpdateLeaderboard(reply, keepsMissingLists);
    }
}
