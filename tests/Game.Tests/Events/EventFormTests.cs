/*
 * Takes the crate and milestone events from the server's calendar to their rewards. Arrive or
 * PutOn sets the calendar, and the tests then earn tokens, claim or open through Live and the
 * quest manager, and compare the purse before and after. Two tests start the game themselves, to
 * see an event appear on the map or to see damaged settings leave the player without one.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Events;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Events.Crates;
using SableFen.Game.Events.Milestones;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Services;
using SableFen.Screens;

namespace SableFen.Game.Tests.Events;

/// <summary>The events beside the battle pass, from the server's calendar to their last reward.</summary>
public sealed class EventFormTests : EventGame
{
    [Fact]
    public void A_crate_event_pays_tokens_for_quests_and_opens_crates_for_them()
    {
        Arrive("Crates", days: 7);
        Assert.Equal((true, false), (Live.isValidEventTimeAndDownloadDone(), Live.IsValidBattlePass));
        Assert.True(Live.HaveQuestShotEventObject());
        Assert.Equal("Rook Tower", CRConst.GetGameNameFromCode("rook"));
        Game.eventQuestManager.Init(force: true);
        // 400 kills finish several quests at once; the four that pay add up to 20 + 35 + 60 + 90 =
        // 205 tokens.
        Game.eventQuestManager.Counter(EventQuestType.KillEventZombies, 400);
        foreach (EventQuestData quest in Player.eventQuestData.FindAll(quest => quest.status == EventQuestStatus.DONE))
        {
            Game.eventQuestManager.Claim(quest);
        }

        Assert.Equal(20 + 35 + 60 + 90, Game.lazyEventTokens);
        int crate = (int)LazyEventCrate.EPIC;
        (int tokens, int cash) = (Game.lazyEventTokens, Game.gameMoney);
        List<LazyEventReward> rewards = [.. Live.OpenCrate(crate)!, .. Live.OpenCrate(crate)!];
        // The 205 tokens cover two crates. The third opening gives null and takes nothing, so the
        // cost below is counted twice.
        Assert.Null(Live.OpenCrate(crate));
        // What a crate holds is drawn, so the expected cash is built from the rewards that came
        // out.
        cash += rewards.Where(reward => reward.rewardId == LazyEventRewardEnum.CASH).Sum(reward => reward.amount);
        Assert.Equal(
            (tokens - 2 * Live.GetTokensCost(crate), cash, 2),
            (Game.lazyEventTokens, Game.gameMoney, Player.GoldenBoxOpened)
        );

        // The event's own chest, which turns into a lasting one when the event is over.
        GLootBox chest = ConfigManager.instance.configGLootBox.GetLootBox(7)!;
        Assert.Equal("Storm", chest.name);
        LootBoxManager.instance.AddLootBox(chest, readyforopen: true);
        // Start reads the stored game, so the chest must be saved before the event is taken off
        // the server.
        Game.SaveGameLocal();
        Server.RunsEvents = false;
        Start();
        GoToMap();
        Pass(1.5f);
        Assert.Equal((cash, "Platinum"), (Game.gameMoney, Player.LootBoxSlots[0]!.GetConfig().name));
        Assert.False(Live.isValidEventTime());
    }

    [Fact]
    public void Tokens_reach_ranks_and_the_secret_ones_open_to_paying_players()
    {
        Arrive("Milestones", days: 7);
        Assert.True(Live.IsCollectingTokens);
        Game.AddLazyEventTokens(5000);
        // 5000 tokens and 820 more would open the secret ranks, which puts their mark at 5820.
        Assert.Equal((7, 820), (Live.NumOfRewardAvailable(), Live.numberTokenToUnlockSecretMode()));
        // Rank 1 is a secret one: it stays shut until the player has paid, further down.
        Assert.False(Live.ClaimRank(1));
        int gold = Game.payMoney;
        Assert.True(Live.ClaimRank(4));
        Assert.False(Live.ClaimRank(4));
        // Claiming spends no tokens: 5000 remain, and the ranks to claim go from 7 to 6.
        Assert.Equal((gold + 25, 5000, 6), (Game.payMoney, Game.lazyEventTokens, Live.NumOfRewardAvailable()));
        Assert.True(Game.CheckHaveGun(7)); // With the event's skin.

        Player.isLazyEventPaidUser = true;
        // Paying opens three secret ranks at once, 6 + 3 = 9, without the missing 820 tokens.
        Assert.Equal(9, Live.NumOfRewardAvailable());
        Assert.True(Live.ClaimRank(1));
        Assert.True(Game.CheckHaveGun(39));
    }

    [Theory]
    [InlineData("Crates", typeof(HalloweenEvent))]
    [InlineData("Milestones", typeof(StPatrickEvent))]
    public void An_event_comes_by_itself_and_is_entered_from_the_map(string settings, Type screen)
    {
        PutOn(settings, days: 7);
        Start();
        LiveEvents.OpenPasses();
        GoToMap();
        // The button gets ready some time after the map appears, so a click before that could
        // miss.
        Until(() => EventButtonCtrl.state == EventButtonCtrl.EventState.Ready);
        Click(Find.Named("BtnBattlePass"));
        // The last of the open screens is the one just entered.
        Assert.Equal(screen, Gui.Screens.Open[^1].GetType());
    }

    [Theory]
    [InlineData("", "line 1")]
    [InlineData("""{ "FORM": 4, "IAP_PRODUCTS": [{ "index": 46, "value": "many" }] }""", "value \"many\"")]
    [InlineData("""{ "FORM": 9, "DATAEVT_EVENT4_BOARD": "../../secret" }""", null)]
    public void Damaged_settings_cost_the_event_and_nothing_else(string settings, string? reported)
    {
        Server.Write("Server/Events/Broken.json", settings);
        PutOn("Broken", days: 7);
        Start();
        GoToMap();
        // All three cases must end alike, without an event but with the map reached. They differ
        // in the error they log, and the one with null names none to look for.
        Assert.Equal((false, 0), (Live.IsValidBattlePass, Live.NumOfRewardAvailable()));
        LiveEvents.OpenPasses();
        Assert.False(EventButtonCtrl.CheckShowBtnLazyEvent());
        if (reported != null)
        {
            TestLog.ExpectError(reported);
        }
    }
}
