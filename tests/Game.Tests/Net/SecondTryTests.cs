/*
 * Checks that each thing a player can ask for survives a failed request and comes at the next try,
 * exactly once. A table names for each request the target to disturb, the way to ask and the sign
 * that it has come. The main test goes through Begin, Break, ask, Hear and Mend, asks again where
 * needed, and then looks for the sign. Begin's amounts of gold, energy and score are the base of
 * the numbers in the table, so they have to change together. A second test checks that the game
 * finds a lost host again without being asked.
 */
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons;
using SableFen.Game.Settings;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using SableFen.Server;
using static SableFen.Protocol.VKCmd;

namespace SableFen.Game.Tests.Net;

/// <summary>
/// What failed once works at the next try. Each request fails in each way while the player asks for something; then all is well again,
/// and he does the same once more. It comes then, and nothing is paid or given twice.
/// </summary>
public sealed class SecondTryTests : PromptedGame
{
    /// <summary>
    /// The table is shared by all cases, but its lambdas read the running game only when called.
    /// The exact sums catch what is paid or given twice: from Begin's 500 gold, a refill leaves
    /// 480, the gift code makes 510 and the purchase 580. Likewise "battle" expects 2 energy after
    /// paying 1, so Begin must leave 3.
    /// </summary>
    private static readonly Dictionary<string, Request> requests = new()
    {
        ["region"] = new("EVR_TrainStation_001.vkobj", game => game.FetchRegion(), () => RegionBundles.AreLoaded(2)),
        ["endless battle"] = new("Railroad.vkobj", _ => Place.OnDownloadClick(), () => Place.IsReady),
        ["PvP"] = new(NetworkInfos.CDN_FILE_PVP_BUNDLE, _ => Region.CallOnClickPVP(), () => Gui.pvpUI.IsOpen),
        ["event"] = new(NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE, _ => Event.DownloadEvent(), () => Event.IsReady()),
        ["login"] = new(WO_CMD_LOGIN, game => game.EnterSeason(), () => Gui.worldOps.IsOpen),
        ["leaderboard"] = new(
            WO_CMD_GET_LEADERBOARD,
            game => game.OpenRanks(),
            () => Gui.worldOps.IsOpen && !IsShown("Connecting")
        ),
        ["battle"] = new(WO_CMD_DECREASE_AP, _ => Seasons.Request_DecreaseAP(1), () => Game.worldOpsAp!.curAP == 2),
        ["refill"] = new(WO_CMD_INCREASE_AP, game => game.Refill(), () => (Game.worldOpsAp!.curAP, Game.payMoney) == (5, 480)),
        ["score"] = new(WO_CMD_PUSH_SCORE, game => game.SendScore(), () => Season.Score == 200),
        ["prize"] = new(WO_CMD_GET_CUSTOM_EVENT_GLOBAL_RANK, game => game.EndSeason(), () => Season.lastEventRank == 1),
        ["name"] = new(WO_CMD_CREATE_ALIAS_NAME, game => game.Rename("Bea"), () => Player.aliasName == "Bea"),
        ["gift code"] = new(VK_CMD_CHECK_REDEEM_CODE, game => game.Redeem("FIRSTWATCH"), () => Game.payMoney == 510),
        ["feedback"] = new(Faults.Mail, game => game.SendFeedback(), () => BoxText == VUtil.GetString(TextThanks)),
        ["cloud save"] = new(VK_CMD_SAVE_USER_DATA, game => game.SaveInCloud(), () => Player.isSynchonized),
        ["cloud load"] = new(VK_CMD_LOAD_USER_DATA, game => game.LoadFromCloud(), () => Game.payMoney == GoldInCloud),
        ["purchase"] = new(VK_CMD_VERIFY_PAYMENT, game => game.Buy(), () => (Game.payMoney, Player.SpentStamps) == (580, 3)),
        ["deletion"] = new(VK_CMD_DELETE_ACCOUNT, game => game.DeleteAccount(), () => BoxText.StartsWith(Deleted)),
        ["deletion in the seasons"] = new(WO_CMD_DELETE_ACCOUNT, game => game.DeleteAccount(), () => BoxText.StartsWith(Deleted)),
    };

    /// <summary>
    /// Differs from the 500 gold that Begin leaves on the device, so seeing 400 shows that the
    /// cloud copy was loaded.
    /// </summary>
    private const int GoldInCloud = 400,
        TextThanks = 5415,
        TextDeleted = 5630;

    /// <summary>
    /// The order counts: the test takes everything from Silence onwards as carried out by the
    /// server.
    /// </summary>
    public enum Failure
    {
        /// <summary>The device has no network.</summary>
        Offline,

        /// <summary>Status 500.</summary>
        Error,

        /// <summary>Somebody else answers with status 200, such as a hotel's sign-in page.</summary>
        SignInPage,

        /// <summary>The server has done it, but no answer ever comes.</summary>
        Silence,

        /// <summary>So has it here, and the answer comes after the player has asked again.</summary>
        Late,

        /// <summary>So has it here, and the connection ends in the middle of the answer.</summary>
        CutOff,

        /// <summary>So has it here, and half the answer is announced as the whole.</summary>
        Damaged,
    }

    /// <summary>
    /// Pairs each of the 18 requests with each of the 7 failures, 126 cases in all. Only the name
    /// is handed over, and the test looks up the delegates by it.
    /// </summary>
    public static IEnumerable<object[]> Cells =>
        from request in requests.Keys
        from failure in Enum.GetValues<Failure>()
        select new object[] { request, failure };

    private static string Deleted => VUtil.GetString(TextDeleted);

    private static GuiManager Gui => GuiManager.instance;

    private static UserData Player => Game.userData;

    private static RegionMap Region => Gui.Get<RegionMap>();

    private static MissionDownload Place => Gui.bigMap.Object.GetBelow<MissionDownload>()!;

    private static EventDownload Event => EventDownload.Of(EventButtonCtrl.CDNEvent.MONKEYEVENT);

    private static WorldOpsServerController Seasons => Game.WorldOpsServer;

    private static WorldOpsManager Season => Game.worldOpsManager;

    [Theory]
    [MemberData(nameof(Cells))]
    public void It_comes_at_the_second_try(string name, Failure failure)
    {
        (object target, Action<SecondTryTests> ask, Func<bool> hasCome) = requests[name];
        // Before Silence the request cannot have succeeded. From there on it may have, even though
        // the player saw no answer.
        bool isServed = failure >= Failure.Silence,
            hasBar = $"{target}".EndsWith(NetworkInfos.OBJ_FILE_EXTENSION, StringComparison.Ordinal),
            isAsked = !hasBar && name != "prize"; // The game asks for that by itself.
        Begin();
        Break($"{target}", failure);
        ask(this);
        // The late answer takes 13 seconds, so a wait of 12 ends just before it and the second try
        // overlaps with the first.
        string told = Hear(hasCome, failure == Failure.Late ? 12f : 25f);
        Assert.True(isServed || !hasCome(), "It cannot have come.");
        // A message is not demanded for files with the object extension, for the prize, or for an
        // answer that is merely late.
        Assert.True(hasCome() || told != "" || !isAsked || failure == Failure.Late, "He is not told.");

        Mend();
        // Asking again is skipped if the thing has come meanwhile, or if a box is open and would
        // be in the way.
        if (!hasCome() && !Box.IsOpen)
        {
            ask(this);
        }

        // The wait also ends at the deadline without success, so that the last assertion can
        // report what the player read.
        double end = Clock.RealTime + 35;
        Until(() => hasCome() || Clock.RealTime >= end);
        // Gives a second answer time to arrive, so that a double payment or gift shows in the
        // sums.
        Pass(2f);
        if (!Box.IsOpen)
        {
            Seasons.Request_AskingCrtAP(); // The older answer may have come last, and hides what was paid twice.
            Pass(1f);
        }

        Assert.True(hasCome(), $"He read \"{told}\", and then \"{BoxText}\".");
    }

    /// <summary>Most doors only look whether the host was there.</summary>
    [Theory]
    [InlineData(Failure.Offline)]
    [InlineData(Failure.Error)]
    [InlineData(Failure.SignInPage)]
    [InlineData(Failure.Silence)]
    [InlineData(Failure.CutOff)]
    public void A_host_that_was_lost_is_found_again(Failure failure)
    {
        Launch();
        // First everything fails from the launch on, so the configuration is never heard. Later
        // only the status file fails, which is enough to make the network count as unavailable.
        Break(Faults.Everything, failure);
        Pass(25f);
        Assert.False(ServerConfigManager.instance.IsHeard);
        Mend();
        // The test asks for nothing here, so the game itself has to try again within these 21
        // seconds.
        Pass(21f);
        Assert.Equal((true, true), (Game.isNetworkAvailable, ServerConfigManager.instance.IsHeard));

        Break(NetworkInfos.CDN_FILE_STATUS, failure);
        Game.QuickCheckNetworkShell(_ => { });
        Pass(11f);
        Assert.False(Game.isNetworkAvailable);
        Mend();
        Pass(21f);
        Assert.True(Game.isNetworkAvailable);
    }

    private static bool IsShown(string name) => Find.Named(name) is { ActiveInScene: true };

    /// <summary>
    /// On the region screen, with all modes open and a copy in the cloud. In World Ops one battle has been fought, and one paid for.
    /// </summary>
    private void Begin()
    {
        StartSignedIn();
        // Purchases go through the local store, whose sheet Buy answers.
        PaymentController.Platform = new LocalStore();
        var region = Game.regionManager.curRegion.storeData;
        (region.curmainmisson, region.curspecialmission, Player.playBatleTime) = (13, 2, 13);
        GoToMap();
        MissionDownload.Add(Gui.bigMap.Object, new Area(0f, 0f, 340f, 140f)).BattleEndlessCDNMode();
        // The text is typed once here. SendFeedback only opens the popup again and presses the
        // button, so the input has to keep it.
        Gui.guiFeedback.ShowFeedbackPopup();
        Find.Named("fbInput")!.Get<TextInput>()!.Text = "More hounds";
        Gui.guiFeedback.Close();
        // The order matters: 400 gold goes to the cloud first, and only then does the device get
        // its 500. The flag is cleared in between, or "cloud save" would look done before it was
        // asked for.
        Game.AddPayMoney(GoldInCloud - Game.payMoney);
        Game.client.SaveUserData(null, isConfirmed: true);
        Until(() => Player.isSynchonized);
        Player.isSynchonized = false;
        Game.AddPayMoney(500 - Game.payMoney);
        (Player.aliasName, Player.woid) = ("Ann", "");
        Seasons.Request_Login();
        Until(() => Gui.worldOps.IsOpen);
        Gui.worldOps.Hide(); // It would begin the battle.
        PayBattle();
        // The base for "score", which expects 200 after another 100.
        Seasons.WORequest_PushScore(100);
        // Keeps the season client's gap between two commands before the next battle is paid.
        Pass(SeasonClient.DELAY_TIME_BETWEEN_2_CMD);
        PayBattle();
        Gui.bigMap.EnterRegion();
        Pass(SeasonClient.DELAY_TIME_BETWEEN_2_CMD + 1f);
    }

    /// <summary>
    /// Waits until the energy has really dropped before the battle begins, so that the next step
    /// starts from a settled amount.
    /// </summary>
    private void PayBattle()
    {
        int energy = Game.worldOpsAp!.curAP;
        Seasons.Request_DecreaseAP(1);
        Until(() => Game.worldOpsAp.curAP < energy);
        Seasons.BeginBattle();
    }

    private void Break(string target, Failure failure)
    {
        // Being offline is a matter of the device, so the server's faults stay untouched and the
        // target is ignored.
        if (failure == Failure.Offline)
        {
            Web.Reachability = Reachability.None;
            return;
        }

        // Silence and Late both use the delay fault and differ only in its length. Ten minutes
        // outlast every wait in these tests, while 13 seconds fall just after the 12 of Hear.
        Server.Faults.Delay = failure == Failure.Late ? TimeSpan.FromSeconds(13) : TimeSpan.FromMinutes(10);
        Server.Faults.Set(
            target,
            failure switch
            {
                Failure.Error => Fault.ServerError,
                Failure.SignInPage => Fault.SignInPage,
                Failure.CutOff => Fault.CutConnection,
                Failure.Damaged => Fault.CutBody,
                _ => Fault.Delay,
            }
        );
    }

    /// <summary>
    /// Undoes both the device's and the server's side, so it need not know which failure was set.
    /// </summary>
    private void Mend()
    {
        Web.Reachability = Reachability.Always;
        Server.Faults.Clear();
    }

    /// <summary>What the player reads until it has come or the time is over. He closes the box, and refuses what it offers.</summary>
    private string Hear(Func<bool> hasCome, float seconds)
    {
        string told = "";
        double end = Clock.RealTime + seconds;
        Until(() =>
        {
            // Read afresh in each frame. A box that still ignores being closed does not count yet,
            // and without a box the warning notice is read instead.
            told =
                BoxText != "" && !Box.isIgnoredHide() ? BoxText
                : IsShown("noticeWarning") ? Find.Named("noticeWarning")!.Get<Label>()!.Text
                : "";
            return hasCome() || told != "" || Clock.RealTime >= end;
        });
        // After a success the box stays open, because the signs for feedback and both deletions
        // read its text.
        if (!hasCome() && told == BoxText)
        {
            Box.Hide();
            Pass(0.5f);
        }

        return told;
    }

    private void FetchRegion()
    {
        // Unlocks and changes the region only the first time. A second try already stands in
        // region 2 and goes straight to the download.
        if (RegionMap.curRegionId == 1)
        {
            Game.regionManager.UnlockNextRegion();
            Region.ChangeRegion(2, false);
        }

        Region.DownloadCDNClick();
    }

    private void EnterSeason()
    {
        // Begin has logged in already, so the flag is taken back to make the click log in again.
        Season.IsLogin = false;
        Region.CallOnClickWO();
    }

    private void OpenRanks() => Gui.worldOps.Show(WorldOpsUI.RankingType.Global);

    private void SendScore()
    {
        Seasons.WORequest_PushScore(100);
        Pass(1f);
        Seasons.Request_GetLeaderBoard(); // It tells the standing.
    }

    private void EndSeason()
    {
        // Moves the server on by a week only while the saved code is still the current one, so a
        // second try after the change does not skip another season.
        if (Season.SavedCode == Season.curEventCode)
        {
            Server.Clock.Advance(TimeSpan.FromDays(7));
        }

        Seasons.AskAgain(isClick: true);
    }

    private void Refill()
    {
        Gui.sellingAPBox.Show(SellingAPType.WORLDOPS);
        Gui.sellingAPBox.OnRefillByGoldClick();
    }

    private void Rename(string name)
    {
        Gui.Get<OptionController>().Open();
        Gui.Get<OptionController>().OnAliasSet(name);
        Click("BtnYes");
    }

    private void Redeem(string code)
    {
        Gui.Show(Gui.GiftCodeController);
        Find.Named("inCode")!.Get<TextInput>()!.Text = code;
        Click("BtnRedeem");
    }

    private void SendFeedback()
    {
        Gui.guiFeedback.ShowFeedbackPopup();
        Click("BtnSend");
    }

    private void SaveInCloud() => Game.QuickSaveGameOnCloud(DISPLAY_TYPE.ANYWHERE, null);

    private void LoadFromCloud() => Game.QuickEnterGameByLoadDataFromCloud(callFromIG: true, null);

    private void Buy()
    {
        PaymentController.instance.purchaseItemClick(PurchaseItems.PayMoneySmall);
        Pass(1f);
        // The sheet is answered only if it is open, so a second try that brings up no sheet passes
        // through as well.
        if (Gui.Get<LocalStoreDialog>() is { IsOpen: true } sheet)
        {
            sheet.Answer(StoreAnswer.Pay);
        }
    }

    private void DeleteAccount()
    {
        Game.DeleteAccountClick();
        Click("BtnYes");
    }

    /// <summary>
    /// The target is a file name or a command. The test formats it as text, both to set the fault
    /// and to check the extension.
    /// </summary>
    private sealed record Request(object Target, Action<SecondTryTests> Ask, Func<bool> HasCome);
}
