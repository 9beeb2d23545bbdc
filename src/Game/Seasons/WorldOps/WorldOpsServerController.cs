/*
 * Binds the shared season client to the commands, screen, energy and storage key of this mode, and
 * adds the requests that concern the whole account: the running seasons, the alias and the
 * deletion. WORequest_GetEventConfigs asks for the seasons, and its answer goes to both
 * worldOpsManager and pvpManager or marks the seasons as offline. AskAgain repeats that question,
 * and nextQuestion keeps the automatic repeats apart.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using SableFen.Protocol;

namespace SableFen.Game.Seasons;

/// <summary>The client of World Ops, which also asks for the seasons of all modes and keeps their account.</summary>
public sealed class WorldOpsServerController()
    : SeasonClient(
        new SeasonCommands(
            VKCmd.WO_CMD_LOGIN,
            VKCmd.WO_CMD_ASKING_CURRENT_AP,
            VKCmd.WO_CMD_DECREASE_AP,
            VKCmd.WO_CMD_INCREASE_AP,
            VKCmd.WO_CMD_PUSH_SCORE,
            VKCmd.WO_CMD_GET_LEADERBOARD,
            VKCmd.WO_CMD_GET_CUSTOM_EVENT_GLOBAL_RANK,
            VKCmd.WO_CMD_UPDATE_CONFIG_AND_TIME
        )
    )
{
    /// <summary>The preference that counts the changes of name.</summary>
    public const string AliasChangesKey = "numberTimeChangeAlias";

    private const float AskAgainAfter = 10f;

    private double nextQuestion;

    protected override SeasonManager Season => Game.worldOpsManager;

    /// <summary>
    /// Can be null while the screen does not exist, which is why the energy answers reach it
    /// through a null check.
    /// </summary>
    public override SeasonScreen? Screen => GuiManager.instance.Existing<WorldOpsUI>();

    public override SellingAPType EnergyType => SellingAPType.WORLDOPS;

    protected override ref ActionPoint? Energy => ref Game.worldOpsAp;

    protected override string UnsentKey => "woUnsentScores";

    public void WORequest_GetEventConfigs()
    {
        // The pause counts from the sending, not from the answer, and is set before the command
        // goes out. A question at 100 on this clock holds back automatic repeats until 110, while
        // a click passes at once and starts a new pause.
        nextQuestion = Clock.RealTime + AskAgainAfter;
        PushCmd(VKCmd.WO_CMD_GET_CONFIGS, WithBuild(new FBEncode()), WOResponse_GetEventConfigs, isForceSendCmd: true);
    }

    /// <summary>An answer was lost: asks for the seasons again, at a click at once and otherwise after a pause.</summary>
    public void AskAgain(bool isClick)
    {
        if (isClick || Clock.RealTime >= nextQuestion)
        {
            WORequest_GetEventConfigs();
        }
    }

    /// <param name="done">Hears whether the account has the name now.</param>
    public void WORequest_CreateAliasName(string newaliasname, Action<bool> done)
    {
        FBEncode request = NewRequest();
        request.addString(VKKeys.SF_CLIENT_KEY_ALIASNAME, newaliasname);
        PushCmd(VKCmd.WO_CMD_CREATE_ALIAS_NAME, request, reply =>
        {
            if (Reply.IsSuccess(reply))
            {
                // The name in the reply wins over the one that was typed; the typed one is used
                // only when the reply has none.
                StoreAlias(reply!.getString(VKKeys.SF_RESP_ALIASNAME, newaliasname)!);
                // Counted only after success, so a refused name does not use up a change.
                Preferences.SetInt(AliasChangesKey, Preferences.GetInt(AliasChangesKey) + 1);
            }

            done(Reply.IsSuccess(reply));
        });
    }

    /// <param name="done">Hears whether it is gone.</param>
    public void WORequest_DeleteAccount(Action<bool> done)
    {
        FBEncode request = WithBuild(NewRequest());
        // When the command is not sent its callback cannot report, so done is called here and the
        // caller still gets a result.
        if (!PushCmd(VKCmd.WO_CMD_DELETE_ACCOUNT, request, reply => done(Reply.IsSuccess(reply)), isForceSendCmd: true))
        {
            done(false);
        }
    }

    public void WORequest_PushScore(int score) => PushScore(score);

    public override void OpenScreen(bool isAfterBattle) =>
        GuiManager.instance.worldOps.Show(isAfterBattle ? WorldOpsUI.RankingType.Chest : WorldOpsUI.RankingType.Total);

    /// <summary>
    /// Uses the same amounts as IncreaseAP: 1 for a full refill, otherwise the bonus for an ad. The
    /// two have to stay in step.
    /// </summary>
    protected override void DescribeRefill(FBEncode request, bool isFull) =>
        request.addInt(VKKeys.SF_CLIENT_KEY_REFILL_AP_AMOUNT, isFull ? 1 : SellingAPBox.ADS_AP_BONUS_WO);

    protected override void LoggedIn(FBDecode reply)
    {
        ModManager mods = ModManager.Instance;
        // The present values serve as defaults, so a login reply without these keys leaves the
        // trade settings as they were.
        mods.DRONE_ID_FOR_TRADE = reply.getInt(VKKeys.SF_RESP_DRONE_ID_TO_TRADE, mods.DRONE_ID_FOR_TRADE);
        mods.POINT_TO_TRADE_A_DRONE = reply.getInt(VKKeys.SF_RESP_POINT_TO_TRADE_A_DRONE, mods.POINT_TO_TRADE_A_DRONE);
    }

    private static void WOResponse_GetEventConfigs(FBDecode? reply)
    {
        // No reply at all puts every season offline. A reply that reports failure changes nothing,
        // so the last known state stays.
        if (reply == null)
        {
            Array.ForEach(Game.seasons, season => season.status = SeasonStatus.Offline);
        }
        else if (Reply.IsSuccess(reply))
        {
            // One reply carries both modes, each with its own keys for code and remaining time; a
            // manager must be given the pair that belongs to it.
            Game.worldOpsManager.GetInfoFromServer(
                SeasonCode(reply, VKKeys.SF_RESP_EVENTINFO_CURRENT_CODE),
                reply.getLong(VKKeys.SF_RESP_EVENTINFO_TIME_REMAIN)
            );
            Game.pvpManager.GetInfoFromServer(
                SeasonCode(reply, VKKeys.SF_RESP_EVENT_PVP_CURRENT_CODE),
                reply.getLong(VKKeys.SF_RESP_EVENT_PVP_TIME_REMAIN)
            );
        }
    }
}
