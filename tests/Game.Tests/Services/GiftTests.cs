/*
 * Follows gifts from the moment they are offered until they are paid, and checks that each pays
 * just once. Code tests write a list for the test server or use its own, enter codes in the dialog
 * and read the message box that answers. Other tests drive the reward dialogs, the suggestions
 * after lost battles and the rewards and quests of partner games. Arriving again in the same test
 * shows what outlasts a session, and balances are compared with those taken at the start.
 */
using SableFen.Engine;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Server;
using static SableFen.Game.Offers.GuiWatchVideo2;
using static SableFen.Game.Services.CrossPromotionController;

namespace SableFen.Game.Tests.Services;

/// <summary>Gift codes, the video gifts, free gold, the suggestion after losses, and partner games.</summary>
public sealed class GiftTests : AdFixture
{
    private static GuiManager Gui => GuiManager.instance;

    [Fact]
    public void A_code_is_redeemed_once()
    {
        Arrive();
        int gold = Game.payMoney;
        Click("BtnGiftCode");
        ScriptedPointer.Take().TypeText("FIRSTWATCH");
        Click("BtnRedeem");
        Assert.Equal("Received: 10 gold", Answer());
        // The same code twice in a row is stopped with a notice in the dialog and no message box,
        // so this reads the label instead of calling Answer.
        Click("BtnRedeem");
        Assert.Equal("* You have just tried this code.", Find.Named("noticeWarning")!.Get<Label>()!.Text);

        Arrive();
        Click("BtnGiftCode");
        Assert.Equal("This code is used up or holds nothing.", Try("FIRSTWATCH"));
        // Codes are case-sensitive, so the lower-case form is unknown. Neither the used-up code
        // nor these six invalid ones raise the failure counter, which would lock the dialog after
        // five.
        Assert.All(["firstwatch", "A", "B", "C", "D", "E"], code => Assert.Equal("This code is not valid.", Try(code)));
        Assert.Equal((gold + 10, 0), (Game.payMoney, Game.enterGiftCodeFailed));
    }

    /// <summary>
    /// Each fault leaves the code open to another try: it is not held to be just tried, it does not
    /// count as a failure, and the gift is still paid once an answer gets through.
    /// </summary>
    [Fact]
    public void A_code_whose_answer_failed_is_sent_again_and_pays()
    {
        Arrive();
        int gold = Game.payMoney;
        Click("BtnGiftCode");
        ScriptedPointer.Take().TypeText("FIRSTWATCH");
        foreach (Fault fault in (Fault[])[Fault.ServerError, Fault.SignInPage, Fault.CutBody])
        {
            // Each fault is spent by one request, so every click meets exactly the fault set for
            // it.
            Server.Faults.Set(VKCmd.VK_CMD_CHECK_REDEEM_CODE, fault, times: 1);
            Click("BtnRedeem");
            // The box shown while waiting has to be gone before the next click.
            Until(() => !VMessageBox.instance.IsOpen);
            Assert.Equal("* The server does not answer. Try again later.", Find.Named("noticeWarning")!.Get<Label>()!.Text);
        }

        Click("BtnRedeem");
        Assert.Equal("Received: 10 gold", Answer());
        Assert.Equal((gold + 10, 0), (Game.payMoney, Game.enterGiftCodeFailed));
    }

    [Fact]
    public void Five_empty_gifts_lock_the_codes_for_half_an_hour()
    {
        Server.Write(
            "Server/giftcodes.json",
            """{"A":{"type":"Gold","amount":0},"B":{"type":"Cash","amount":0},"SKIN":{"type":"GunSkin","amount":1,"gun":"MP5"}}"""
        );
        Arrive();
        Click("BtnGiftCode");
        // A and B take turns because repeating a code at once would be refused as just tried. Both
        // hold an amount of zero; unlike unknown codes, these count as failures, and the fifth
        // brings the lock.
        Assert.All(["A", "B", "A", "B", "A"], code => Assert.Equal("This code is used up or holds nothing.", Try(code)));
        Assert.Matches(@"^Too many wrong codes.* 30\smin", Try("B"));

        Leave(minutes: 5);
        Arrive();
        Click("BtnGiftCode");
        // Accepts 24 as well as 25, because arriving and clicking take a little of the time that
        // is left.
        Assert.Matches(@"^Too many wrong codes.* 2[45]\smin", Try("B"));

        // Makes 30 minutes in all, so the lock is over. The successful code then sets the failure
        // counter back to 0.
        Leave(minutes: 25);
        Arrive();
        Click("BtnGiftCode");
        Assert.EndsWith("MP5", Try("SKIN"), StringComparison.Ordinal);
        Assert.Equal((true, 0), (Game.CheckHaveGun(Game.GetGunID("MP5")), Game.enterGiftCodeFailed));

        void Leave(int minutes)
        {
            // Moves the clock of the game and that of the server together, so that both agree on
            // how much of the lock has passed.
            Today = Clock.Now.AddMinutes(minutes);
            Server.Clock.Advance(TimeSpan.FromMinutes(minutes));
        }
    }

    /// <summary>
    /// A gift naming a gun the game does not have is refused with the same words as an empty one,
    /// but without counting as a failure. The token code pays once and is then used up.
    /// </summary>
    [Fact]
    public void A_token_code_is_recorded_and_an_unknown_gun_is_refused_uncounted()
    {
        Server.Write(
            "Server/giftcodes.json",
            """{"T":{"type":"EventTokens","amount":25},"G":{"type":"GunSkin","amount":1,"gun":"Spoon"}}"""
        );
        Arrive();
        Click("BtnGiftCode");
        Assert.Contains("25", Try("T"), StringComparison.Ordinal);
        Assert.All(["G", "T"], code => Assert.Equal("This code is used up or holds nothing.", Try(code)));
        Assert.Equal(0, Game.enterGiftCodeFailed);
    }

    [Fact]
    public void A_code_sent_again_before_its_answer_pays_once()
    {
        Arrive();
        int cash = Game.gameMoney;
        Click("BtnGiftCode");
        // The X in between keeps the second LOWTIDE from being refused as just tried, so both
        // requests really go out before the first answer arrives. Only one payment of 2000 may
        // follow.
        foreach (string code in (string[])["LOWTIDE", "X", "LOWTIDE"])
        {
            Send(code);
            VMessageBox.instance.Hide(); // As the time-out does.
        }

        Pass(5f);
        Assert.Equal(cash + 2000, Game.gameMoney);
    }

    /// <summary>
    /// 14 and 15 lie on either side of the step from one gold to two, and 44 and 45 on either side
    /// of the step from gold to cash.
    /// </summary>
    [Theory]
    [InlineData(14, Reward.Goldx1)]
    [InlineData(15, Reward.Goldx2)]
    [InlineData(44, Reward.Goldx5)]
    [InlineData(45, Reward.Cash150)]
    [InlineData(89, Reward.Cash350)]
    [InlineData(97, Reward.Damage)]
    [InlineData(99, Reward.FireRate)]
    public void The_draw_follows_its_table(int roll, Reward gift) => Assert.Equal(gift, GiftAt(roll));

    [Fact]
    public void Gift_dialogs_pay_once_and_give_the_queue_back()
    {
        Arrive();
        (int gold, int cash) = (Game.payMoney, Game.gameMoney);
        GuiWatchVideo2 crates = Gui.Get<GuiWatchVideo2>();
        crates.WorldMapShow(GuiWatchVideo2.Type.ClaimAndWatch);
        Until(() => crates.IsOpen);
        Game.userData.level = 10;
        crates.ShowClaimAndWatchAgain(Reward.Cash350, AmountOf(Reward.Cash350));
        crates.OnBtnNo();
        Click("Box2");
        crates.SetReward(Reward.Cash350);
        Click("BtnNoVideo");
        // With no popup left the comparison sees null, which also differs from WATCHVIDEOADS, so
        // the wait ends for an empty queue as well as for a queue that has moved on.
        Until(() => PopupController.Instance.CurPopup?.PopupName != POPUP_NAME.WATCHVIDEOADS);
        crates.WorldMapShow(GuiWatchVideo2.Type.Claim);
        Click("BtnClaim");
        Until(() => PopupController.Instance.CurPopup?.PopupName != POPUP_NAME.WATCHVIDEOADS);

        // Each round confirms twice, once by click and once by a direct call. Only the round that
        // pays adds its 20 gold, and only once; the -5 leaves no trace in the balances compared
        // below.
        foreach (bool pays in (bool[])[false, true])
        {
            Game.sr_GuiFreeGoldFB.Show(false, false, "", "", 20, -5, pays);
            Click("BtnYesOnly");
            Game.sr_GuiFreeGoldFB.OnBtnYesOnly();
        }

        Game.ApplyResponseGoldFromOfferWall(30);
        // The 30 gold of the offer wall are not in the balance yet. They are added when Answer
        // confirms the message, which makes 20 + 30 = 50.
        Assert.Equal(gold + 20, Game.payMoney);
        Assert.Equal("Received: 30 gold", Answer());
        Assert.Equal((gold + 50, cash + 35_000), (Game.payMoney, Game.gameMoney));

        Assert.True(GuiWatchVideo.Show());
        Click("BtnQuickPlay");
        Click("BtnWatchVideo");
        Watch();
        // The video adds 2 gold to those 50 and is counted once as a free gold view.
        Assert.Equal((gold + 52, 1), (Game.payMoney, Game.userData.dicVideoAdsInfo.adsFreeGold));
    }

    [Fact]
    public void The_extra_offer_runs_out_and_can_be_put_off_until_midnight()
    {
        Arrive();
        ExtraRewardUI offer = Gui.extraRewardUI;
        // The multiplier 2.5 turns 1 into 2.5 and 3 into 7.5. Shown as 2 and 8, both halves go to
        // the even neighbour. The offer is gone after 2.2 seconds, just past the 2 passed here.
        offer.Show(1, 2.5f, 2, "", () => { }, 3);
        Assert.Equal(
            ["2", "8"],
            offer.Object.Below("Card")!.Children.Select(child => child.Child("After")?.Get<Label>()!.Text).OfType<string>()
        );
        Pass(2.2f);
        Assert.False(offer.IsOpen);
        // With 0 in the place of the seconds the offer stays open until a button is pressed, which
        // the click below relies on.
        offer.Show(12_345, 3, 0, "", () => { }, 0);
        Label before = offer.Object.Below("Before")!.Get<Label>()!;
        Assert.Equal(Label.WidthOf("12,345", before.Style), before.TextWidth, 0.5f); // A larger sum than the last has its full size.
        Click("BtnDoNotShowToday");
        offer.CheckTimeDoNotShow();
        Assert.Equal((false, true), (offer.IsOpen, offer.DoNotShowToday()));
        // The choice is stored as the ticks of the next midnight, written as text.
        Assert.Equal($"{Clock.Now.Date.AddDays(1).Ticks}", Preferences.GetText("ads_do_not_show_today_v2"));
        // Stands in for the passing of midnight: once the stored moment is no longer ahead, the
        // next check lifts the block.
        Preferences.SetText("ads_do_not_show_today_v2", $"{GameClock.Now.Ticks}");
        offer.CheckTimeDoNotShow();
        Assert.False(offer.DoNotShowToday());
    }

    [Fact]
    public void The_fourth_sixth_and_tenth_loss_bring_a_suggestion_each()
    {
        Start();
        (Game.countLoseToAd, Game.idGunRecommand) = (4, Game.GetGunID(GunInfos.AK47));
        // Set by hand because this test writes the loss count directly and does not go through
        // CountLoss, which is given the kind of battle.
        Game.WouldBoostsHaveHelped = true;
        GoToMap();
        Click("BtnCloseAd");
        // Where calls Suggests in order and the state carries over. Coming to the map has already
        // used up the first 4, and the second 6 is a repeat, so both stay silent. After 10 a new
        // round begins and 4 suggests again.
        Assert.Equal([6, 10, 4], ((int[])[4, 5, 6, 6, 9, 10, 4]).Where(Suggests));
        Game.AddBoostItems(BoostItems.NeverReload, 1);
        Assert.Equal((false, 11), (Suggests(11), Game.countLoseToAd));

        Assert.True(Suggests(6));
        Click("BtnCheckIt");
        Assert.Equal((true, Bank.BankShopTab.Extra), (Gui.guiPayment.IsOpen, Gui.guiPayment.curTagIndex));

        static bool Suggests(int losses)
        {
            // Closes what an earlier call left open, so that IsOpen speaks only for this loss
            // count.
            Gui.Get<ShowAdAtLose>().CloseAd();
            Game.countLoseToAd = losses;
            ShowAdAtLose.ShowItemByLoseCount();
            return Gui.Get<ShowAdAtLose>().IsOpen;
        }
    }

    /// <summary>
    /// A region mission sends the sixth suggestion to the Item tab and has no tenth; the other two
    /// kinds lead to Extra and get both.
    /// </summary>
    [Theory]
    [InlineData(MissionType.RegionMission, Bank.BankShopTab.Item, false)]
    [InlineData(MissionType.Endless, Bank.BankShopTab.Extra, true)]
    [InlineData(MissionType.AR, Bank.BankShopTab.Extra, true)]
    public void Boosts_are_suggested_only_after_a_battle_that_takes_them(
        MissionType mission,
        Bank.BankShopTab sixth,
        bool hasTenth
    )
    {
        Start();
        GoToMap();
        for (int loss = 1; loss <= 10; loss++)
        {
            Game.CountLoss(mission);
            ShowAdAtLose.ShowItemByLoseCount();
            // The fourth loss is expected to stay silent here, where the test sets no recommended
            // gun.
            Assert.Equal(loss == 6 || (loss == 10 && hasTenth), Gui.Get<ShowAdAtLose>().IsOpen);
            if (loss == 6)
            {
                Click("BtnCheckIt");
                Assert.Equal(sixth, Gui.guiPayment.curTagIndex);
                Gui.guiPayment.OnCloseClick();
            }
        }

        // The count returns to 0 after ten losses even when the tenth brought no suggestion.
        Assert.Equal(0, Game.countLoseToAd); // They begin anew.
    }

    [Fact]
    public void A_partners_reward_is_paid_once_and_its_quest_outlasts_the_run()
    {
        Start();
        int gold = Game.payMoney;
        // Entries are separated by semicolons. The one without a colon is skipped, and the later
        // entry for rook replaces the earlier, which is why the messages say Rook Tower.
        CRConst.UpdateListGameFromCDN("rook:Old;broken;rook:Rook Tower:2");
        Preferences.SetText(KEY_ON_RECIEVE_GAMENAME, "rook");
        Preferences.SetText(KEY_ON_RECIEVE_REWARD_TYPE, "gold");
        Preferences.SetInt(KEY_ON_RECIEVE_REWARD_VALUE, 50);
        Preferences.SetText(KEY_ON_RECIEVE_QUEST_GAMENAME, "rook");
        // The semicolon here, and the comma and semicolon in the callback, are the very separators
        // of the saved quest text. Unless they were escaped, they would split the record when it
        // is read back; the callback returns with %2C and %3B.
        Preferences.SetText(KEY_ON_RECIEVE_QUEST_GAMEICON, "ro;ok");
        Preferences.SetText(KEY_ON_RECIEVE_QUEST_CALLBACK, "https://example.org/a,b;c");
        Preferences.SetInt(KEY_ON_RECIEVE_QUEST_TYPE, 0);
        Preferences.SetInt(KEY_ON_RECIEVE_QUEST_VALUE, 2);
        GoToMap();
        Assert.Equal("Congratulations! Received 50 golds by played game Rook Tower", Answer());
        Assert.Equal("Receive request from game Rook Tower. Need complete 2 mission", Answer());
        // A second quest from the same game, needing just one battle. Since the battle below
        // completes nothing, it was not taken while the first is still running.
        Game.crosspromotionController.ReceiveQuest("rook", "", CR_QUEST_TYPE.COMPLETE_MISSION, 1, 0, "twin");
        Game.crosspromotionController.MonitorCompleteBattle();
        Assert.Empty(Game.crosspromotionController.GetAllQuestComplete());
        // Adds a record with a non-numeric field and one that is too short. Loading has to skip
        // both and keep the good quest beside them.
        Game.userData.CrossPromotionQuests += "x,0,0,0,0,u,g,i,0;1,2;";
        Game.SaveGameLocal();

        Arrive();
        CrossPromotionController partners = Game.crosspromotionController;
        // The second of the two battles needed. The first was counted before the save, so the
        // quest is complete only if its progress was stored too.
        partners.MonitorCompleteBattle();
        Assert.Equal(
            (gold + 50, "https://example.org/a%2Cb%3Bc"),
            (Game.payMoney, Assert.Single(partners.GetAllQuestComplete()).callbackUrl)
        );
        Game.isWin = true;
        Game.missiontype = MissionType.RegionMission;
        Gui.Show(Gui.uiResultControl);
        Click("BtnCrossPromotion");
        Assert.Equal("", Game.userData.CrossPromotionQuests);
    }

    /// <summary>
    /// The gift sets energy to the maximum whatever its value says: 3 below becomes full, while 7
    /// above stays 7 above and is not cut down.
    /// </summary>
    [Theory]
    [InlineData(-3, 0)]
    [InlineData(7, 7)]
    public void A_partners_gift_fills_the_energy_and_takes_none(int aboveMaximum, int left)
    {
        Start();
        Game.GetObjAP().curAP = Game.GetMaxAP() + aboveMaximum;
        Preferences.SetText(KEY_ON_RECIEVE_GAMENAME, "rook");
        Preferences.SetText(KEY_ON_RECIEVE_REWARD_TYPE, "ap");
        Preferences.SetInt(KEY_ON_RECIEVE_REWARD_VALUE, 1);
        GoToMap();
        Assert.StartsWith("Congratulations! Received full AP", Answer(), StringComparison.Ordinal);
        Assert.Equal(Game.GetMaxAP() + left, Game.GetCurAP());
    }

    [Theory]
    [InlineData(9, 0)]
    [InlineData(10, 1)]
    public void The_result_of_main_mission_ten_asks_for_the_sync_reminder(int mission, int asked)
    {
        Arrive();
        Game.regionManager.SetRegion(1);
        Game.regionManager.StartMission(mission, RegionMissionType.Main);
        // Loading a whole mission takes far longer than the other waits, hence the larger limit.
        Until(() => LoadingManager.instance.IsHolding, 30_000);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => Game.isGameStarted);
        Gui.Show(Gui.uiResultControl);
        // The result screen builds up over time. Reading the counter before its continue button
        // appears could miss the request.
        Until(() => Find.Named("BtnContinue") != null);
        Pass(1f);
        Assert.Equal(asked, Preferences.GetInt("completeBattleCounter"));
    }

    private static void Send(string code)
    {
        // Fills the field and calls the handler directly, with no pointer involved. The gift code
        // dialog must already be open.
        Find.Named("inCode")!.Get<TextInput>()!.Text = code;
        Gui.Get<GiftCodeEvent>().BtnOKClick();
    }

    private string Try(string code)
    {
        Send(code);
        return Answer();
    }

    /// <summary>Reads the next message box and confirms it.</summary>
    private string Answer()
    {
        VMessageBox box = VMessageBox.instance;
        // The box may first show a waiting state without an OK button, so its type is awaited, not
        // merely its opening. The text is read before OnBtnOK, since confirming closes the box and
        // may also pay out the gift.
        Until(() => box.crtType == VMessageType.OKBtnOnly);
        string text = box.Object.Below("Caption")!.Get<Label>()!.Text;
        box.OnBtnOK();
        return text;
    }
}
