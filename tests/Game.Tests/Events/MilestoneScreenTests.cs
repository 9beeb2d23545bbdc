/*
 * Checks the milestone ranks: which are listed, what claiming one needs, and what happens when the
 * event ends. Each test arrives in a running Milestones event, gets tokens and opens the screen
 * from the map. The list runs from the dearest rank at the top to rank 10 at the bottom, so
 * Rows[^1] is the first to be reached and Rows[0] is rank 4 until the secret ranks 1 to 3 join
 * above it.
 */
using SableFen.Game.Events.Milestones;
using SableFen.Game.Store;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Events;

public sealed class MilestoneScreenTests : EventGame
{
    private static StPatrickEvent Screen => Gui.stpatrickEvent;

    private static IEnumerable<int> Ranks => Screen.Rows.Select(row => (int)row.RankRecord.RandId);

    [Fact]
    public void The_list_rolls_to_the_next_claim_and_the_fourth_rank_opens_the_secret_ones_to_who_paid()
    {
        Arrive("Milestones", days: 7);
        Game.AddLazyEventTokens(25);
        Gui.bigMap.OpenHalloweenEvent();
        Assert.Equal(Enumerable.Range(4, 7), Ranks);
        Pass(2f);
        Assert.True(Screen.Offset > 0f);
        (int cash, int tokens) = (Game.gameMoney, Game.lazyEventTokens);
        Click(Screen.Rows[^1].btnClaim.Object);
        // Claiming pays the reward but spends no tokens: they only measure how far the player has
        // come.
        Assert.Equal((cash + 1000, tokens), (Game.gameMoney, Game.lazyEventTokens));
        Assert.Equal([10], Player.claimRankRewardEvent2);

        // One token short: the bank sells some.
        Game.AddLazyEventTokens(34);
        // The player has 25 + 34 = 59 tokens and rank 9 asks for 60, so the click opens the bank
        // and claims nothing.
        Click(Screen.Rows[^2].btnClaim.Object);
        Assert.True(Gui.guiPayment.IsOpen);
        Assert.Equal([10], Player.claimRankRewardEvent2);
        Gui.guiPayment.Close();

        Player.isLazyEventPaidUser = true;
        Game.AddLazyEventTokens(800);
        // Claiming rank 4 as a paying player adds ranks 1 to 3 to the list.
        Screen.Rows[0].OnClaimClick();
        Assert.Equal(Enumerable.Range(1, 10), Ranks);
        Assert.True(Game.CheckHaveGun(7)); // With the event's skin.
    }

    [Fact]
    public void The_secret_ranks_show_as_soon_as_tokens_are_bought()
    {
        Arrive("Milestones", days: 7);
        Game.AddLazyEventTokens(820);
        Gui.bigMap.OpenHalloweenEvent();
        Screen.Rows[0].OnClaimClick();
        // Rank 4 is claimed, but nothing has been paid yet, so the secret ranks stay hidden.
        Assert.Equal(Enumerable.Range(4, 7), Ranks);
        PaymentController.instance.purchaseItemClick(Catalogue.IndexOf("sf.event.tokens"));
        Until(() => Gui.Get<LocalStoreDialog>().IsOpen);
        Gui.Get<LocalStoreDialog>().Answer(StoreAnswer.Pay);
        Until(() => Player.isLazyEventPaidUser);
        // No further claim or reopening is needed: the purchase alone refreshes the open list.
        Assert.Equal(Enumerable.Range(1, 10), Ranks);
    }

    [Fact]
    public void An_event_that_ends_in_mid_battle_pays_what_was_found_until_then()
    {
        Arrive("Milestones", days: 7);
        bool wasCollecting = false;
        WinMission(inBattle: () =>
        {
            wasCollecting = Live.IsCollectingTokens;
            EndEvent();
            Server.RunsEvents = false; // Nor does another one follow.
            // Collecting stops at once, in the middle of the battle, but the tokens found before
            // are still paid out after the win.
            Assert.False(Live.IsCollectingTokens);
        });
        Assert.True(wasCollecting);
        Assert.InRange(Game.lazyEventTokens, 1, 200);
        Gui.bigMap.OpenHalloweenEvent();
        Assert.Equal((false, true), (Gui.Existing<StPatrickEvent>()?.IsOpen ?? false, VMessageBox.instance.IsOpen));
    }

    [Fact]
    public void Ranks_that_were_reached_are_claimed_after_the_event_while_the_screen_stays_open()
    {
        Arrive("Milestones", days: 7);
        Game.AddLazyEventTokens(70);
        Gui.bigMap.OpenHalloweenEvent();
        EndEvent();
        // The 70 tokens were earned in time, so the open screen still lets the player claim after
        // the end.
        Screen.Rows[^1].OnClaimClick();
        Assert.Equal([10], Player.claimRankRewardEvent2);
        Settings.LoadConfigFromServer(102);
        Pass(0.2f);
        Assert.False(Screen.IsOpen);
        // Once the new configuration is in, the screen closes and the claims are emptied, so they
        // cannot block ranks of a later event.
        Assert.Empty(Player.claimRankRewardEvent2);
    }
}
