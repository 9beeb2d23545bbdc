/*
 * Plays the cloud save through its screens and message boxes, with the test server behind them.
 * Most tests start signed in, put a copy into the cloud, and then start again on an emptied device
 * or make the server fail. They compare the profile, the text of the box and the number of
 * requests that the server has counted. The helpers at the end hold the common steps. A restart
 * replaces the game object, so a test that expects one keeps the old object and waits until Game
 * is another.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Game.Tests.PlayerData;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Server;
using static SableFen.Protocol.VKCmd;

namespace SableFen.Game.Tests.Net;

/// <summary>The cloud copy as a player meets it, against the real server.</summary>
public sealed class CloudCopyTests : PromptedGame
{
    private const string Saved = "Game successfully saved.";

    /// <summary>
    /// Looked up at each use, because a restart brings a new GuiManager.
    /// </summary>
    private static SyncDataGui Sync => GuiManager.instance.Get<SyncDataGui>();

    /// <summary>
    /// Each fault is one run of the theory below. NotAlive is missing here because it counts as
    /// being offline and has its own test.
    /// </summary>
    public static TheoryData<Fault> Faults =>
        [
            Fault.Delay,
            Fault.ServerError,
            Fault.Missing,
            Fault.EmptyBody,
            Fault.CutConnection,
            Fault.CutBody,
            Fault.ResultTwo,
            Fault.SignInPage,
        ];

    [Fact]
    public void A_played_profile_goes_up_and_comes_back_whole_to_an_empty_device()
    {
        StartSignedIn();
        GoToMap();
        // Lets the game fight the battle by itself. Both switches go off again once the map is
        // loading, so that no further mission starts.
        Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = true;
        Game.regionManager.StartMission(1, RegionMissionType.Main);
        Until(() => Gameplay.IsInstanceValid() && Gameplay.instance.IsDecided, frames: 20_000);
        Until(() => Game.gameCurState == GameState.GAME_STATE_LOADING_MAP);
        Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = false;
        ArriveOnMap();
        Pass(2f);
        GuiManager.instance.unlockItemUI.Close();
        GuiManager.instance.HideAll();
        Game.RemoveMission(Game.userData.dicMission.Keys.First()); // A copy never holds the map's first battle.
        GuiManager.instance.bigMap.Refresh();
        OpenSyncScreen();
        Click("BtnUpload");
        Answer(5217, "BtnYes");
        Answer(Saved, "BtnOK");
        // Taken after the upload and before the local store goes, as the state that the copy must
        // bring back.
        SortedDictionary<string, string> played = ProfileFields.Carried(Game.userData);

        DeleteLocalStore();
        StartSignedIn();
        // The emptied device is back at mission 1; the copy brings mission 2.
        Assert.Equal(1, Game.regionManager.curRegion.storeData.curmainmisson);
        Answer("Saved in the cloud", "BtnYes");
        Until(() => Game.isLoadCloudBefore);
        SortedDictionary<string, string> loaded = ProfileFields.Carried(Game.userData);
        // Compares field by field, so a failure names the fields that differ and both of their
        // values.
        Assert.Empty(
            played
                .Keys.Where(field => played[field] != loaded[field])
                .Select(field => $"{field}: {played[field]} became {loaded[field]}")
        );
        ArriveOnMap();
        Assert.Equal((2, false), (Game.regionManager.curRegion.storeData.curmainmisson, Game.IsNewRegisterUser));

        // From now on it is on the device too, and every save goes up without a word.
        StartSignedIn();
        // No box is open: the copy now matches the device and is not offered.
        Assert.Equal((2, ""), (Game.regionManager.curRegion.storeData.curmainmisson, BoxText));
        // Counted first, so that only the upload caused by the next save is measured.
        int uploads = Server.Faults.Requests(VK_CMD_SAVE_USER_DATA);
        SaveWithGold(321);
        Assert.Equal((uploads + 1, Game.payMoney), (Server.Faults.Requests(VK_CMD_SAVE_USER_DATA), Game.crtGoldOnCloud));
    }

    [Fact]
    public void A_refused_copy_is_not_offered_again_but_the_sync_screen_loads_it_and_restarts()
    {
        LeaveCopyAndStartEmpty();
        Answer("Saved in the cloud", "BtnNo");
        StartSignedIn();
        // The cloud copy is known but not offered again, and the gold is the new profile's 15, not
        // the copy's 777.
        Assert.Equal((true, "", 15), (Game.haveCloudData, BoxText, Game.payMoney));
        GoToMap();
        // A static value that outlives the game object; it must be back at -1 after the restart.
        RegionMap.curRegionId = 3;
        VSystem before = Game;
        OpenSyncScreen();
        Assert.Equal("777", Sync.Object.Below("Cloud")!.Below("gold")!.Get<Label>()!.Text);
        Click("BtnDownload");
        Answer("Saved in the cloud", "BtnYes");
        Answer(5210, "BtnOK");

        Until(() => Game is { isGameLogoShowing: false } && Game != before);
        Assert.Equal(
            (777, true, true, -1),
            (Game.payMoney, Game.userData.isSynchonized, VSystem.s_isRestartSession, RegionMap.curRegionId)
        );
        GoToMap();
        // The restarted session must also be able to begin a battle, not just show the map.
        Game.regionManager.StartMission(1, RegionMissionType.Main);
        Until(() => LoadingManager.instance.IsHolding);
    }

    /// <summary>A new player's own pass hides everybody's event until the game has restarted with the copy, or was closed.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_paid_battle_pass_outlasts_a_new_device_on_which_the_player_began_anew(bool closes)
    {
        Server.RunsEvents = true;
        // The event begins today and lasts 28 days, so it runs throughout the test.
        Server.Write(
            "Server/events.json",
            $$"""{ "begins": "{{Today:yyyy-MM-dd}}", "turns": [{ "settings": "BattlePass", "days": 28 }] }"""
        );
        StartSignedIn();
        (Game.userData.battlePassId, Game.userData.isLazyEventPaidUser, Game.userData.battlePassTier) = (-2, true, 12);
        Upload();
        DeleteLocalStore();
        StartSignedIn();
        Answer("Saved in the cloud", "BtnNo");
        // Makes the player a newcomer again, who gets the pass bpn_1 at tier 0 in place of
        // everybody's event.
        Game.userData.battlePassId = 0;
        Game.userData.CheckBattlePassNewUser();
        GoToMap();
        Assert.Equal(("bpn_1", 0), (Game.EventStatics.currentEventCodeName, Game.userData.battlePassTier));
        VSystem before = Game;
        OpenSyncScreen();
        Click("BtnDownload");
        Answer("Saved in the cloud", "BtnYes");
        if (closes)
        {
            // Waits for the restart message but does not press its button: the game is closed
            // there and started anew.
            Until(() => BoxText == VUtil.GetString(5210));
            StartSignedIn();
        }
        else
        {
            Answer(5210, "BtnOK");
            Until(() => Game is { isGameLogoShowing: false } && Game != before);
        }

        GoToMap();
        // Both ways must end with the paid pass and tier 12 from the copy.
        Assert.Equal((true, 12), (Game.userData.isLazyEventPaidUser, Game.userData.battlePassTier));
        Assert.Empty(Game.userData.RestOfCloudCopy); // Or the next start would undo what he does in the event.
    }

    [Theory]
    [MemberData(nameof(Faults))]
    public void A_server_that_answers_badly_changes_nothing_and_the_player_is_told(Fault fault)
    {
        LeaveCopyAndStartEmpty();
        Until(() => Game.userData.firebaseAbTestingInfo.Count > 0); // The remote configuration writes into the profile too.
        SortedDictionary<string, string> before = ProfileFields.Carried(Game.userData);
        Server.Faults.Set(VK_CMD_LOAD_USER_DATA, fault);
        Answer("Saved in the cloud", "BtnYes");
        Answer(5229, "BtnOK");
        // The failed load must leave every carried field as it was, not only the gold.
        Assert.Equal(before, ProfileFields.Carried(Game.userData));

        Server.Faults.Set(VK_CMD_ASK_USER_DATA_IS_VISIBLE, fault);
        // Forgets that the cloud was asked already, so that the settings ask again and meet the
        // fault.
        Game.isAlreadyAskUserDataOnCloud = false;
        Click("BtnSettings");
        Click("Tab1");
        Click("CloudSave");
        Answer(5629, "BtnOK");

        // Stays null until the callback has run, so a callback that never comes fails the check
        // below as well.
        int? result = null;
        Server.Faults.Set(VK_CMD_SAVE_USER_DATA, fault);
        Game.QuickSaveGameOnCloud(DISPLAY_TYPE.ANYWHERE, code => result = code);
        Answer(5497, "BtnOK");
        Assert.Equal((SaveLoadResultCode.FAILED, false), (result, Game.userData.isSynchonized));
    }

    [Fact]
    public void A_host_that_is_not_alive_counts_as_offline()
    {
        // The fault lies on the status file and not on a command: the host itself seems down, and
        // the sign-in does not happen.
        Server.Faults.Set(NetworkInfos.CDN_FILE_STATUS, Fault.NotAlive);
        StartSignedIn();
        Click("BtnSettings");
        Click("Tab1");
        Click("CloudSave");
        Answer(5233, "BtnOK");
        Assert.False(Game.gPGSManager.isSignedIn());
    }

    [Fact]
    public void The_sync_screen_waits_for_one_transfer_and_not_for_ever()
    {
        StartSignedIn();
        OpenSyncScreen();
        Server.Faults.Set(VK_CMD_SAVE_USER_DATA, Fault.Delay);
        Click("BtnUpload");
        Answer(5217, "BtnYes");
        // Calls the handler directly while the upload still waits. No box may open, as the screen
        // takes one transfer at a time.
        Sync.OnDownloadDataFromCloud_Click();
        // After 14 seconds the screen still waits; 3.5 seconds later it has closed with the
        // failure message. The limit must lie between the two.
        Pass(14f);
        Assert.Equal((true, ""), (Sync.IsOpen, BoxText));
        Pass(3.5f);
        Assert.Equal((false, VUtil.GetString(5497)), (Sync.IsOpen, BoxText));
    }

    [Fact]
    public void The_sync_screen_shows_what_another_device_has_saved_since_the_start()
    {
        StartSignedIn();
        GoToMap();
        OpenSyncScreen();
        Until(() => !Sync.Object.Below("BtnDownload")!.Get<Button>()!.IsInteractable); // The cloud is empty.
        Click("BtnCancel");
        Game.payMoney = 555;
        // Sends the profile with 555 gold past the game's own save, as another device would. The
        // callback then sets the local gold to 20, which makes the two differ and also tells the
        // wait below that the upload is done.
        Game.client.DoSaveUserData(Game.userData.ggid, Game.userData.ToBinayData(), (_, _) => Game.payMoney = 20);
        Until(() => Game.payMoney == 20);
        OpenSyncScreen();
        Until(() => Sync.Object.Below("Cloud")!.Below("gold")?.Get<Label>()!.Text == "555");
        Assert.True(Sync.Object.Below("BtnDownload")!.Get<Button>()!.IsInteractable);
    }

    [Fact]
    public void A_first_copy_can_be_loaded_though_the_server_does_not_tell_of_it_again()
    {
        StartSignedIn();
        GoToMap();
        OpenSyncScreen();
        Until(() => !Sync.Object.Below("BtnDownload")!.Get<Button>()!.IsInteractable);
        Click("BtnCancel");
        Upload();
        Game.userData.isSynchonized = false; // Or the settings' switch turns it off instead.
        // The question about the copy now fails, so the screen can know of it only from the upload
        // just made.
        Server.Faults.Set(VK_CMD_ASK_USER_DATA_IS_VISIBLE, Fault.ServerError);
        OpenSyncScreen();
        Pass(1f);
        Assert.True(Sync.Object.Below("BtnDownload")!.Get<Button>()!.IsInteractable);
    }

    [Fact]
    public void A_failed_automatic_sign_in_is_not_repeated_and_nothing_moves_without_one()
    {
        Launch();
        // The first automatic sign-in is cancelled. The player's own try then ends in a message
        // too.
        Service.NextSignIn = SignInStatus.Canceled;
        Pass(6f);
        Click("BtnSettings");
        Click("Tab1");
        Click("GamesService");
        Answer(5222, "BtnOK");
        Game.DoPreApplicationQuit();
        StartSignedIn();
        // The new run has not tried again, although StartSignedIn usually ends signed in.
        Assert.False(Game.gPGSManager.isSignedIn());
        Game.QuickSaveGameOnCloud(DISPLAY_TYPE.ANYWHERE, null);
        Answer(5227, "BtnOK");
        Game.QuickEnterGameByLoadDataFromCloud(callFromIG: true, null);
        Answer(5228, "BtnOK");
        // Counts cannot be negative, so a sum of 0 means that neither command was sent.
        Assert.Equal(0, Server.Faults.Requests(VK_CMD_SAVE_USER_DATA) + Server.Faults.Requests(VK_CMD_LOAD_USER_DATA));

        (Game.userData.aliasName, Game.userData.woid) = ("Pike", "old");
        OpenSyncScreen();
        // Opening the sync screen has signed the player in: the id is now the service's, while the
        // name and woid he had are kept.
        Assert.Equal((Service.UserId, "Pike", "old"), (Game.userData.ggid, Game.userData.aliasName, Game.userData.woid));
    }

    [Fact]
    public void Signing_out_or_in_as_another_ends_the_uploads()
    {
        StartSignedIn();
        Upload();
        // The same device with another account in the service: the copy belongs to the first one.
        Network = Network with { Account = "somebody else" };
        StartSignedIn();
        SaveWithGold(1);
        // The one request is that of Upload; the save under the other account sent nothing.
        Assert.Equal((1, false), (Server.Faults.Requests(VK_CMD_SAVE_USER_DATA), Game.haveCloudData));

        Upload();
        Click("BtnSettings");
        Click("Tab1");
        Click("GamesService");
        // The click before has signed the player out, so this save must not raise the count above
        // 2.
        SaveWithGold(2);
        Assert.Equal((2, false), (Server.Faults.Requests(VK_CMD_SAVE_USER_DATA), Game.userData.isLoginGoogle));
    }

    [Fact]
    public void A_copy_found_too_late_for_the_start_menu_is_offered_at_the_tutorial()
    {
        StartSignedIn();
        Upload();
        DeleteLocalStore();
        Launch();
        Until(() => Game is { isGameLogoShowing: false });
        // With the picker open, the start menu cannot offer the copy: it is found, but no box
        // appears. The offer is left to the tutorial.
        GuiManager.instance.LanguagePicker.Open();
        Pass(4f);
        Assert.Equal((true, ""), (Game.haveCloudData, BoxText));
        GuiManager.instance.LanguagePicker.Close();
        GoToMap();
        Game.AskSyncDataAtTutorial();
        Answer("Saved in the cloud", "BtnYes");
        Answer(5210, "BtnOK");
        Until(() => VSystem.s_isRestartSession);
    }

    [Theory]
    [InlineData(true, "BtnYes", "Load data from cloud successful.", 777)]
    [InlineData(true, "BtnNo", "Load data was canceled.", 15)]
    [InlineData(false, "BtnYes", "Save data to cloud successful.", 15)]
    public void The_cloud_check_of_the_start_menu_ends_in_the_game(bool loads, string choice, string outcome, int gold)
    {
        LeaveCopyAndStartEmpty();
        // The start has already offered the copy. It is refused, so that the check begins with 15
        // gold on the device against 777 in the cloud.
        Click("BtnNo");
        (loads ? (Action)Game.LoadFromCloud : Game.SaveToCloud)();
        Answer("Do you want to", "BtnYes");
        Answer("On this device", choice);
        Answer(outcome, "BtnOK");
        ArriveOnMap();
        // Only the row that loads and agrees ends with the copy's 777; cancelling or saving keeps
        // the 15.
        Assert.Equal(gold, Game.payMoney);
    }

    [Fact]
    public void Reminders_keep_their_distance_and_end_after_three_refusals()
    {
        StartSignedIn();
        GoToMap();
        List<int> reminded = [];
        // Reminders come at battles 1, 6 and 11, five apart. A fourth would be due at 16, so 17
        // battles show that three refusals end them.
        for (int battle = 1; battle <= 17; battle++)
        {
            Game.QuickRemindSyncDataWhenCompleteBattle();
            if (Box.IsOpen)
            {
                reminded.Add(battle);
                Answer(5619, "BtnNo");
                // The shopping reminder shares the pause: right after a refusal it must stay
                // silent.
                Game.QuickRemindSyncDataWhenShoppingSuccessful();
                Assert.Equal("", BoxText);
                float shown = Clock.Time;
                // Waits for the pause to end, which must take about 300 seconds; the limit of 400
                // only stops an endless wait.
                Run.Current.StepUntil(() => !Game.isTempBlockRemindSyncData(), 400f);
                Assert.InRange(Clock.Time - shown, 298f, 300f);
            }
        }

        Assert.Equal([1, 6, 11], reminded);
        Game.userData.inventory[9] = 1;
        Game.payMoney = 17;
        // Spending 8 of 17 leaves 9 and brings no reminder. Spending the other 9 brings the
        // shopping reminder, even after the three refusals.
        Game.AddPayMoney(-8);
        Pass(1f);
        Assert.Equal("", BoxText);
        Game.AddPayMoney(-9);
        Answer(5618, "BtnYes");
        Until(() => Sync.IsOpen);
    }

    [Fact]
    public void The_maps_reminder_signs_in_and_uploads()
    {
        Launch();
        // Set before the start menu appears, so the run reaches the map signed out and the
        // reminder has to sign in itself.
        Preferences.SetInt(GPGSHelper.KEY_IGNORE_AUTO_LOGIN, 1);
        Until(() => Game is { isGameLogoShowing: false });
        GoToMap();
        Region region = Game.regionManager.curRegion;
        // Both numbers must name the same mission, which is then finished without a battle.
        region.storeData.curmainmisson = region.curMissionId = 4;
        region.FinishCurMission();
        GuiManager.instance.bigMap.EnterRegion();
        Click("BtnBack");
        // Three boxes follow one another: the reminder, the question before the upload and the
        // success.
        Answer(5386, "BtnYes");
        Answer(5217, "BtnYes");
        Answer(Saved, "BtnOK");
        Assert.True(Game.userData.isSynchonized);
    }

    /// <summary>The last save of a run may have found no server, or nobody signed in.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_the_cloud_has_missed_goes_up_after_the_next_sign_in(bool wasSignedOut)
    {
        StartSignedIn();
        GoToMap();
        Upload();
        if (wasSignedOut)
        {
            Preferences.SetInt(GPGSHelper.KEY_IGNORE_AUTO_LOGIN, 1);
            Preferences.Save();
            Pass(0.2f);
            // With the switch saved above, this run begins signed out in spite of the method's
            // name.
            StartSignedIn();
            GoToMap();
        }

        // The save below changes the gold on the device but does not reach the cloud.
        Server.Faults.Set(VK_CMD_SAVE_USER_DATA, Fault.CutConnection);
        SaveWithGold(321);
        Pass(2f);
        Server.Faults.Clear();
        if (wasSignedOut)
        {
            // One case signs in within the same run, the other by the next start; each must send
            // what was missed.
            Game.WhenSignedIn(() => { });
        }
        else
        {
            StartSignedIn();
            GoToMap();
        }

        Pass(3f);
        string? gold = null;
        // Asks the server for the copy directly, as the game's own notion of the cloud would prove
        // nothing.
        Game.client.FindCloudCopy(copy => gold = copy!.getString(VKKeys.VK_RESP_KEY_INT_RESULT_02, null));
        Pass(1f);
        Assert.Equal($"{Game.payMoney}", gold);
    }

    [Fact]
    public void The_service_keeps_the_best_of_what_a_signed_in_player_reports()
    {
        Start(online: false);
        GPGSManager games = Game.gPGSManager;
        // Nobody is signed in yet, so the callback must not run; if it does, the test fails.
        games.UnlockAchievement("early", _ => Assert.Fail("Nobody is signed in."));
        Game.SignInGoogle();
        Answer("successful", "BtnOK");
        games.UnlockAchievement("first", _ => { });
        // Reported after the full unlock, so the lower 40 must not replace 100. In the same way
        // the score of 3 below must not replace 70.
        Game.gamecenterMng.SubmitAchievement(40f, "first");
        games.ReportScoreLeaderboard(GPGSManager.CampaignLeaderboard, 70);
        Game.gamecenterMng.UpdateScore(3f);
        IReadOnlyList<Score> scores = [];
        games.LoadMetaDataLeaderBoard(GPGSManager.CampaignLeaderboard, loaded => scores = loaded);
        // Nothing has been answered yet, so the progress is still the -1 of an unknown
        // achievement.
        Assert.Equal(-1f, Game.gamecenterMng.GetAchievementProgress("first"));
        Pass(0.1f);
        Assert.Equal(
            (100f, -1f),
            (Game.gamecenterMng.GetAchievementProgress("first"), Game.gamecenterMng.GetAchievementProgress("early"))
        );
        Assert.Equal((70, true), (scores[1].Value, scores[1].IsOwn));
        List<string> unlocked = [];
        Game.achievementManager.Submitted += (id, _) => unlocked.Add(id);
        Game.achievementManager.UnlockOldRankAchievement("first");
        Game.achievementManager.UnlockOldRankAchievement("early");
        // "first" is already reached at the service, so only "early" is submitted.
        Assert.Equal(["early"], unlocked);
        Game.OpenAchievement();
        Answer(5352, "BtnOK");
    }

    /// <summary>
    /// Goes the player's way through the options, because the CloudSave button also signs in and
    /// asks the server before the screen opens.
    /// </summary>
    private void OpenSyncScreen()
    {
        GuiManager.instance.Show(GuiManager.instance.optionControllerController);
        Click("Tab1");
        Click("CloudSave");
        Until(() => Sync.IsOpen);
    }

    /// <summary>
    /// Needs a signed-in player. It returns only after the success box is answered, so the copy is
    /// then on the server.
    /// </summary>
    private void Upload()
    {
        Game.QuickSaveGameOnCloud(DISPLAY_TYPE.ANYWHERE, null);
        Answer(Saved, "BtnOK");
    }

    /// <summary>
    /// Opens and awaits no box, so it serves both where an automatic upload is expected and where
    /// none may come; 0.2 seconds are enough for the request to be counted.
    /// </summary>
    private void SaveWithGold(int gold)
    {
        Game.AddPayMoney(gold);
        Game.SaveGame();
        Pass(0.2f);
    }

    /// <summary>
    /// Ends signed in on an empty device, with a copy of 777 gold in the cloud and the offer to
    /// load it still open. The caller has to answer that box first.
    /// </summary>
    private void LeaveCopyAndStartEmpty()
    {
        StartSignedIn();
        Game.payMoney = 777;
        Upload();
        DeleteLocalStore();
        StartSignedIn();
    }
}
