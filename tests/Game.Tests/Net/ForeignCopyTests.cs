using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Server;
using static SableFen.Protocol.VKCmd;

namespace SableFen.Game.Tests.Net;

/// <summary>While cloud save is on, no copy is replaced that this device neither wrote nor loaded, unless the player says so.</summary>
public sealed class ForeignCopyTests : PromptedGame
{
    private static SyncDataGui Sync => GuiManager.instance.Get<SyncDataGui>();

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
        Answer("Game successfully saved.", "BtnOK");
        GoToMap();
        Earn(5);
        Assert.Equal((755, "755", false), (Game.payMoney, GoldInCloud, Sync.IsOpen));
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

    /// <summary>The answer is lost, comes late, or the program ends before it: it is this device's own copy all the same.</summary>
    [Theory]
    [InlineData(Fault.CutBody, false)]
    [InlineData(Fault.CutConnection, false)]
    [InlineData(Fault.Delay, false)]
    [InlineData(Fault.Delay, true)]
    [InlineData(Fault.ServerError, false)]
    public void An_upload_whose_answer_is_lost_brings_no_question(Fault fault, bool isKilled)
    {
        StartInStep(gold: 700);
        GoToMap();
        Server.Faults.Delay = TimeSpan.FromSeconds(20);
        Server.Faults.Set(VK_CMD_SAVE_USER_DATA, fault, times: 1);
        Earn(1);
        if (!isKilled)
        {
            Earn(2); // The second is on its way together with the first.
            Pass(1f);
            Assert.Equal("703", GoldInCloud);
            Pass(21f);
        }

        StartSignedIn();
        GoToMap();
        Earn(4);
        Pass(2f);
        Assert.Equal((false, "", $"{Game.payMoney}"), (Sync.IsOpen, BoxText, GoldInCloud));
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

    /// <summary>Sent by hand just before the program is killed, or by more saves than the profile remembers.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void What_a_slow_server_has_to_take_brings_no_question(int saves)
    {
        StartInStep(gold: 700);
        GoToMap();
        Earn(1);
        Server.Faults.Delay = TimeSpan.FromSeconds(8);
        Server.Faults.Set(VK_CMD_SAVE_USER_DATA, Fault.Delay);
        for (int i = 0; i < saves; i++)
        {
            Game.AddPayMoney(1);
            Game.SaveGame();
            Pass(0.05f);
        }

        if (saves == 0)
        {
            Game.payMoney++;
            Game.QuickSaveGameOnCloud(DISPLAY_TYPE.ANYWHERE, null);
            Pass(0.1f);
            StartSignedIn();
            GoToMap();
        }

        Pass(10f);
        Server.Faults.Clear();
        Earn(1);
        Pass(1f);
        Assert.Equal((false, false, $"{Game.payMoney}"), (Sync.IsOpen, Game.IsCloudCopyForeign, GoldInCloud));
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

    /// <summary>A power cut takes the server's last seconds with it.</summary>
    [Fact]
    public void An_earlier_copy_of_this_device_that_is_back_brings_no_question()
    {
        StartInStep(gold: 700);
        GoToMap();
        byte[] earlier = [];
        Earn(1);
        Game.client.DoLoadUserData(Game.userData.ggid, (code, data) =>
            earlier = Reply.OfSuccess(code, data)!.getBinary(VKKeys.VK_RESP_KEY_BINARY_DATA)!
        );
        Earn(2);
        Earn(3);
        bool isBack = false;
        Game.client.DoSaveUserData(Game.userData.ggid, earlier, (_, _) => isBack = true);
        Until(() => isBack);
        Assert.Equal("701", GoldInCloud);
        StartSignedIn();
        GoToMap();
        Earn(4);
        Assert.Equal((false, "710"), (Sync.IsOpen, GoldInCloud));
    }

    /// <summary>An update brings the question only where another device may have saved, or this one has lost a save.</summary>
    [Theory]
    [InlineData(true, 0, false)]
    [InlineData(true, 5, true)]
    [InlineData(false, 0, true)]
    public void A_profile_of_an_older_version_knows_the_copy_on_its_own_server(bool isOwnServer, int lostGold, bool isAsked)
    {
        Network = Network with { IsOwnServer = isOwnServer };
        StartInStep(gold: 700);
        Game.payMoney -= lostGold;
        Game.userData.CloudRevisions = [];
        Game.SaveGameLocal(forceSave: true);
        StartSignedIn();
        Assert.Equal(isAsked, Game.IsCloudCopyForeign);
        GoToMap();
        Earn(1);
        Assert.Equal(isAsked ? "700" : "701", GoldInCloud);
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

    /// <summary>As a device does that doesn't say which copies it knows.</summary>
    private void SaveFromElsewhere(int gold)
    {
        int own = Game.payMoney;
        Game.payMoney = gold;
        bool isSaved = false;
        Game.client.DoSaveUserData(Game.userData.ggid, Game.userData.ToBinayData(), (_, _) => isSaved = true);
        Game.payMoney = own;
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
