using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Server;
using static SableFen.Protocol.VKCmd;

namespace SableFen.Game.Tests.Net;

/// <summary>While cloud save is on, no copy is replaced that this device neither wrote nor loaded, unless the player says so.</summary>
public sealed class ForeignCopyTests : PromptedGame
{
    private const int PackOfGold = 80,
        StampsForPack = 3;

    /// <summary>Orders that are paid and not delivered.</summary>
    private static int Waiting => PaymentController.StampsOfWaitingOrders / StampsForPack;

    private static int Paid => Game.userData.lifeIAPCounter + Waiting;

    private static SyncDataGui Sync => GuiManager.instance.Get<SyncDataGui>();

    public static TheoryData<int> Seeds => [.. Damage.Seeds(usual: 6)];

    private string GoldInCloud
    {
        get
        {
            FBDecode? copy = null;
            Game.client.DoAskUserDataVisible(Game.userData.ggid, (code, data) => copy = Reply.OfSummary(code, data));
            Until(() => copy != null);
            return copy!.getString(VKKeys.VK_RESP_KEY_INT_RESULT_02, "")!;
        }
    }

    [Fact]
    public void Two_devices_that_take_turns_lose_nothing_without_a_question()
    {
        StartInStep(gold: 700);
        GoTo("other");
        StartSignedIn();
        Answer("Saved in the cloud", "BtnYes");
        ArriveOnMap();
        Earn(50);
        Assert.Equal((750, "750"), (Game.payMoney, GoldInCloud));

        // Back at the first, whose profile is older. Putting the question off changes nothing, whatever is saved.
        GoTo("");
        StartSignedIn();
        Until(() => Sync.IsOpen);
        Assert.True(Sync.Object.Below("Question")!.ActiveInScene);
        Assert.Equal("750", Sync.Object.Below("Cloud")!.Below("gold")!.Get<Label>()!.Text);
        Press(Key.Escape);
        Assert.False(Sync.IsOpen);
        GoToMap();
        Earn(1);
        Assert.Equal((701, "750"), (Game.payMoney, GoldInCloud));

        // Asked again at the next start: now the copy is taken, and played on.
        StartSignedIn();
        Until(() => Sync.IsOpen);
        VSystem before = Game;
        Click("BtnDownload");
        Answer("Saved in the cloud", "BtnYes");
        Answer(5210, "BtnOK");
        Until(() => Game is { isGameLogoShowing: false } && Game != before);
        GoToMap();
        Earn(10);
        Assert.Equal((760, "760", ""), (Game.payMoney, GoldInCloud, BoxText));

        // The second one keeps its own instead.
        GoTo("other");
        StartSignedIn();
        Until(() => Sync.IsOpen);
        Click("BtnUpload");
        Answer("This replaces the cloud save", "BtnYes");
        Pass(3f);
        Assert.Contains("Game successfully saved.", BoxText, StringComparison.Ordinal);
        Click("BtnOK");
        GoToMap();
        Earn(5);
        Assert.Equal((755, "755", false), (Game.payMoney, GoldInCloud, Sync.IsOpen));
    }

    /// <summary>He agrees to replace the other's copy, but no answer comes, or his own disk is full. Then he puts it off.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_agreed_in_vain_is_asked_again(bool isDiskFull)
    {
        StartInStep(gold: 700);
        GoToMap();
        SaveFromElsewhere(gold: 900);
        StartSignedIn();
        Until(() => Sync.IsOpen);
        string fresh = Path.Combine(Home, "preferences.dat.new");
        if (isDiskFull)
        {
            Directory.CreateDirectory(fresh);
            TestLog.ExpectError("preferences.dat could not be written");
            Game.AddPayMoney(1);
        }
        else
        {
            Server.Faults.Set(VK_CMD_SAVE_USER_DATA, Fault.ServerError);
        }

        Click("BtnUpload");
        Answer("This replaces the cloud save", "BtnYes");
        Answer(5497, "BtnOK");
        Press(Key.Escape);
        Server.Faults.Clear();
        if (isDiskFull)
        {
            Directory.Delete(fresh);
        }

        StartSignedIn();
        Until(() => Sync.IsOpen);
        GoToMap();
        Earn(1);
        Assert.Equal("900", GoldInCloud);
    }

    /// <summary>The other device saves while this one plays: the question waits for the map.</summary>
    [Fact]
    public void A_copy_that_appears_during_play_is_asked_about_between_battles()
    {
        StartInStep(gold: 700);
        GoToMap();
        SaveFromElsewhere(gold: 900);
        Game.regionManager.StartMission(1, RegionMissionType.Main);
        Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && Game.isGameStarted);
        Earn(1);
        Pass(3f);
        Assert.Equal((false, "900"), (Sync.IsOpen, GoldInCloud));
        Game.LeaveBattle();
        ArriveOnMap();
        Until(() => Sync.IsOpen);
        Assert.Equal("900", GoldInCloud);
    }

    /// <summary>
    /// Three devices are played in turns, each left at any moment and with its last save damaged at times, while the server's answers
    /// get lost or come late. The cloud gives nothing up that the player has not given up himself, what is paid arrives, and nothing
    /// counts twice.
    /// </summary>
    [Theory]
    [MemberData(nameof(Seeds))]
    public void Devices_played_in_turns_lose_and_double_nothing(int seed)
    {
        var random = new Random(seed);
        Fault[] faults = [Fault.CutBody, Fault.CutConnection, Fault.Delay, Fault.ServerError];
        Server.Faults.Delay = TimeSpan.FromSeconds(20);
        string[] devices = ["", "second", "third"];
        Dictionary<string, (string[] Codes, int Paid)> left = [];
        string[] inCloud = [];
        string device = "";
        StartInStep(gold: 0);
        for (int visit = 0; visit < 12; visit++)
        {
            GoTo(device = random.Next(2) == 0 ? devices[random.Next(3)] : device);
            bool isDamaged = random.Next(6) == 0 && File.Exists(Path.Combine(Home, "preferences.dat.previous"));
            if (isDamaged)
            {
                File.WriteAllBytes(Path.Combine(Home, "preferences.dat"), [1, 2, 3]);
                TestLog.ExpectError("preferences.dat is damaged");
            }

            Server.Faults.Clear();
            StartSignedIn();
            if (isDamaged)
            {
                Answer("Your last save is damaged", "BtnOK");
                Pass(1f);
            }
            else
            {
                Assert.Equal(left.GetValueOrDefault(device, ([], 0)).Codes, Game.userData.usedGiftCode);
            }

            string[] before = inCloud;
            inCloud = CodesInCloud();
            Assert.Empty(before.Except(inCloud));
            bool isAsked = BoxText != "" || Sync.IsOpen;
            if (Choose(random.Next(4)))
            {
                inCloud = CodesInCloud();
            }

            GoToMap();
            Pass(1f);
            if (!isAsked && !isDamaged)
            {
                Assert.Equal(left.GetValueOrDefault(device).Paid, Paid);
            }

            if (Game.userData is { usedGiftCode.Count: 0, lifeIAPCounter: 0 })
            {
                Game.payMoney = 0; // A new player has some.
                Game.SaveGameLocal(forceSave: true);
            }

            Server.Faults.Set(VK_CMD_SAVE_USER_DATA, faults[random.Next(4)], times: random.Next(3));
            for (int codes = random.Next(4); codes > 0; codes--)
            {
                Game.userData.usedGiftCode.Add($"{visit} {codes}");
                Earn(1);
                Pass(random.Next(3));
            }

            if (random.Next(2) == 0 && Waiting == 0)
            {
                Server.Faults.Set(VK_CMD_VERIFY_PAYMENT, faults[random.Next(4)], times: random.Next(2));
                Box.Hide();
                PaymentController.instance.purchaseItemClick(PurchaseItems.PayMoneySmall);
                LocalStoreDialog sheet = GuiManager.instance.Get<LocalStoreDialog>();
                Until(() => sheet.IsOpen);
                sheet.Answer(StoreAnswer.Pay);
                Pass(0.1f + random.Next(3));
            }

            left[device] = ([.. Game.userData.usedGiftCode], Paid);
            int bought = Game.userData.lifeIAPCounter;
            Assert.Equal(
                (left[device].Codes.Distinct().Count() + (PackOfGold * bought), StampsForPack * bought),
                (Game.payMoney, Game.userData.SpentStamps)
            );
        }
    }

    /// <summary>A kill between the two would leave a copy there that this device does not know.</summary>
    [Fact]
    public void A_copy_goes_up_only_after_the_save_that_knows_it()
    {
        StartInStep(gold: 700);
        GoToMap();
        int sent = -1;
        Preferences.Store.Written += _ => sent = Web.InFlight;
        Earn(1);
        Assert.Equal((0, $"{Game.payMoney}"), (sent, GoldInCloud));
    }

    /// <summary>An upload is still on its way as he agrees, and its answer tells of another device's.</summary>
    [Fact]
    public void The_player_replaces_only_the_copy_that_he_was_told_of()
    {
        StartInStep(gold: 700);
        GoToMap();
        SaveFromElsewhere(gold: 900);
        Server.Faults.Delay = TimeSpan.FromSeconds(3);
        Server.Faults.Set(VK_CMD_SAVE_USER_DATA, Fault.Delay, times: 1);
        Earn(1);
        int? result = null;
        Game.client.SaveUserData(code => result = code, isConfirmed: true);
        Until(() => result != null);
        Assert.Equal((SaveLoadResultCode.FAILED, "900"), (result, GoldInCloud));
        Until(() => Sync.IsOpen);
    }

    /// <summary>
    /// The screen has asked what the cloud holds, or an upload is on its way. The answer tells of another device's copy while he is
    /// asked whether to replace the one before it.
    /// </summary>
    [Theory]
    [InlineData(VK_CMD_ASK_USER_DATA_IS_VISIBLE)]
    [InlineData(VK_CMD_SAVE_USER_DATA)]
    public void A_question_that_is_answered_speaks_of_the_copy_that_is_replaced(int late)
    {
        StartInStep(gold: 700);
        GoToMap();
        bool isUpload = late == VK_CMD_SAVE_USER_DATA;
        if (isUpload)
        {
            Sync.ShowMe();
            Pass(0.5f);
        }

        SaveFromElsewhere(gold: 900);
        Server.Faults.Delay = TimeSpan.FromSeconds(3);
        Server.Faults.Set(late, Fault.Delay, times: 1);
        if (isUpload)
        {
            Earn(1);
        }
        else
        {
            Sync.ShowMe();
            Pass(0.5f);
        }

        Click("BtnUpload");
        Pass(4f);
        Answer("This replaces the cloud save", "BtnYes");
        Answer(5497, "BtnOK");
        Assert.Equal("900", GoldInCloud);

        // He is asked anew, about the one that is there.
        Assert.Equal((true, "900"), (Sync.IsOpen, Sync.Object.Below("Cloud")!.Below("gold")!.Get<Label>()!.Text));
        Click("BtnUpload");
        Answer("This replaces the cloud save", "BtnYes");
        Answer("Game successfully saved.", "BtnOK");
        Assert.Equal((false, $"{Game.payMoney}"), (Sync.IsOpen, GoldInCloud));
    }

    [Fact]
    public void A_lost_save_does_not_take_the_copy_with_it()
    {
        StartInStep(gold: 700);
        GoToMap();
        Earn(100);
        GoTo("spare");
        GoTo("");
        File.WriteAllBytes(Path.Combine(Home, "preferences.dat"), [1, 2, 3]);
        StartSignedIn();
        TestLog.ExpectError("preferences.dat is damaged");
        Answer("Your last save is damaged", "BtnOK");
        Until(() => Sync.IsOpen);
        GoToMap();
        Earn(1);
        Assert.Equal("800", GoldInCloud);
    }

    [Fact]
    public void A_second_game_that_cannot_save_uploads_nothing()
    {
        StartInStep(gold: 700);
        int uploads = Server.Faults.Requests(VK_CMD_SAVE_USER_DATA);
        Preferences.Store.Lock();
        Earn(5);
        int? result = null;
        Game.client.SaveUserData(code => result = code, isConfirmed: true);
        Assert.Equal((uploads, SaveLoadResultCode.FAILED), (Server.Faults.Requests(VK_CMD_SAVE_USER_DATA), result));
    }

    /// <summary>Deleted elsewhere, or the server has lost its database: there is nothing to lose, so nobody is asked.</summary>
    [Fact]
    public void Where_no_copy_is_left_the_next_save_makes_one()
    {
        StartInStep(gold: 700);
        bool isGone = false;
        Game.client.DeleteUserData(Game.userData.ggid, done => isGone = done);
        Until(() => isGone);
        StartSignedIn();
        GoToMap();
        Earn(5);
        Assert.Equal((false, "705"), (Sync.IsOpen, GoldInCloud));
    }

    /// <summary>There is one box for all messages, and an order may arrive at any time.</summary>
    [Fact]
    public void A_loaded_copy_begins_the_game_anew_though_another_message_takes_the_place_of_its_notice()
    {
        StartInStep(gold: 700);
        GoToMap();
        VSystem before = Game;
        Game.QuickEnterGameByLoadDataFromCloud(callFromIG: true, null);
        Until(() => BoxText == VUtil.GetString(5210));
        VSystem.Tell(VUtil.GetString(10660));
        Answer(10660, "BtnOK");
        Until(() => Game.Exists() && Game != before, 200);
    }

    private string[] CodesInCloud()
    {
        FBDecode? copy = null;
        Game.client.DoLoadUserData(Game.userData.ggid, (code, data) => copy = Reply.OfSummary(code, data));
        Until(() => copy != null);
        return Reply
            .Decode(copy!.getBinary(VKKeys.VK_RESP_KEY_BINARY_DATA))
            ?.getArrayString(VKKeys.VK_USERDATA_KEY_USE_GIFT_CODE_LIST)
            ?? [];
    }

    /// <summary>Answers whatever is asked about the two profiles. True when the cloud's has been given up.</summary>
    private bool Choose(int answer)
    {
        VSystem before = Game;
        if (BoxText != "")
        {
            Answer("Saved in the cloud", answer == 0 ? "BtnNo" : "BtnYes");
            Until(() => answer == 0 || Game.isLoadCloudBefore);
        }
        else if (Sync.IsOpen && answer == 0)
        {
            Press(Key.Escape);
        }
        else if (Sync.IsOpen && answer == 1)
        {
            Click("BtnUpload");
            Answer("This replaces the cloud save", "BtnYes");
            Answer("Game successfully saved.", "BtnOK");
            return true;
        }
        else if (Sync.IsOpen)
        {
            Click("BtnDownload");
            Answer("Saved in the cloud", "BtnYes");
            Answer(5210, "BtnOK");
            Until(() => Game is { isGameLogoShowing: false } && Game != before);
        }

        return false;
    }

    private void StartInStep(int gold)
    {
        StartSignedIn();
        Game.payMoney = gold;
        Game.QuickSaveGameOnCloud(DISPLAY_TYPE.ANYWHERE, null);
        Answer("Game successfully saved.", "BtnOK");
    }

    private void Earn(int gold)
    {
        Game.AddPayMoney(gold);
        Game.SaveGame();
        Pass(0.3f);
    }

    private void SaveFromElsewhere(int gold)
    {
        (int own, string writer) = (Game.payMoney, Game.userData.CopyWriter);
        (Game.payMoney, Game.userData.CopyWriter) = (gold, "another");
        bool isSaved = false;
        Game.client.DoSaveUserData(Game.userData.ggid, Game.userData.ToBinayData(), (_, _) => isSaved = true);
        (Game.payMoney, Game.userData.CopyWriter) = (own, writer);
        Until(() => isSaved);
    }

    private void Press(Key key)
    {
        var hand = ScriptedPointer.Take();
        hand.Tap(key);
        hand.Finish();
        Pass(0.5f);
    }
}
