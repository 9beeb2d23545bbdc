/*
 * Lists the screen cases for the battle pass, its quests, its shops and the rewards it gives, with
 * the places on the map, region and season screens where it also appears. LiveEvents.PutOn must
 * run before any of these screens opens, because they read the event that it loads. ShowPass does
 * so and resets the player's progress; ShowQuests builds on it, and WearGlove is for screens that
 * show only what the pass has paid. Cases that need other progress write it after these helpers.
 */
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Events;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Progression;
using SableFen.Game.Seasons;
using SableFen.Game.Ui;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] BattlePass =>
        [
            Case<BattlePassEvent>(pass => ShowPass(pass, tokens: 0)),
            Case<BattlePassEvent>("under way", pass => ShowPass(pass, tokens: 460)),
            Case<BattlePassEvent>("paid", pass =>
            {
                ShowPass(pass, tokens: 340, isPaid: true);
                // ShowPass has just emptied both lists, so the claims are made afterwards and the
                // open page is refreshed to show them. Range takes a start and a count: tiers 1 to
                // 11 are claimed on the free side and 1 to 10 on the paid side.
                Sys.userData.claimFreePass = [.. Enumerable.Range(1, 11)];
                Sys.userData.claimBattlePass = [.. Enumerable.Range(1, 10)];
                pass.Refresh();
            }),
            Case<BattlePassEvent>("board's end", pass =>
            {
                // Unlocked before the pass opens, so the board already finds the gun owned.
                Sys.UnlockGunByEvent("Rime"); // From an earlier pass.
                ShowPass(pass, tokens: 20_000, isPaid: true);
            }),
            Case<BattlePassEvent>("weekly quests", pass => ShowQuests(pass, 1)),
            Case<BattlePassEvent>("daily quests", pass => ShowQuests(pass, 0)),
            Case<ControlMap2D>("battle pass", _ => LiveEvents.PutOn()) with
            {
                Settles = 1.2f,
            },
            Case<RegionMap>("battle pass", _ =>
            {
                // The glove must be earned before the region opens, as the screen is only shown
                // here and not refreshed later.
                WearGlove();
                EnterRegion(main: 14, special: 2);
            }) with
            {
                Settles = 1.2f,
            },
            Case<WorldOpsUI>("glove", screen =>
            {
                WearGlove();
                InSeason(screen, difficulty: 2).Show(WorldOpsUI.RankingType.Personal);
            }),
            Case<BattlePassBuyMoreTier>(shop =>
            {
                // The pass is opened first and the shop over it. Paid and with 460 tokens, the
                // player can then ask for five more tiers.
                ShowPass(Gui.battlePassEvent, tokens: 460, isPaid: true);
                shop.Show();
                shop.MoreFiveTier();
            }),
            Case<BattlePassUpgrade>(shop =>
            {
                LiveEvents.PutOn();
                shop.Show();
            }),
            Case<BattlePassUpgrade>("frost", shop =>
            {
                // Other settings than the default, so the same shop shows another pass. The gun
                // and the glove are unlocked before it opens.
                LiveEvents.PutOn("BattlePassFrost");
                Sys.UnlockGunByEvent("Southpaw"); // From an earlier pass.
                Sys.UnlockGlove("HandNoel");
                shop.Show();
            }),
            Case<PopupReceiveBPReward>(popup =>
            {
                ShowPass(Gui.battlePassEvent, tokens: 460);
                popup.ShowRewardClaim(PopupReceiveBPReward.Everything, isClaimFree: true);
            }),
            Case<PopupReceiveRewards>(popup =>
            {
                LiveEvents.PutOn();
                // The rewards come from the loaded event, so it has to be on before they are asked
                // for. The range is tiers 1 to 9, with those of the paid side.
                popup.Show(Sys.lazyEventController.GetForm4Rewards(1, 9, isPaid: true));
            }),
            Case<BattlePassCollectAll>(panel =>
            {
                LiveEvents.PutOn();
                panel.ShowReward(Sys.lazyEventController.GetForm4Rewards(1, 20, isPaid: true));
            }),
            Case<BattlePassCollectAll>("event over", panel =>
            {
                LiveEvents.PutOn();
                panel.ShowReward(Sys.lazyEventController.GetForm4Rewards(1, 4, isPaid: true), UiScreen.Say("Kept for you"));
            }),
        ];

    /// <summary>The pass's first tier pays it.</summary>
    private static void WearGlove()
    {
        // The event goes on first, then the player is given tier 1, paid and claimed, in one step.
        LiveEvents.PutOn();
        (Sys.userData.isLazyEventPaidUser, Sys.userData.battlePassTier, Sys.userData.claimBattlePass) = (true, 1, [1]);
    }

    private static void ShowPass(BattlePassEvent pass, int tokens, bool isPaid = false)
    {
        LiveEvents.PutOn();
        // The whole progress is written anew: tier 0, the given tokens and no claims. Cases share
        // one player, so what an earlier case claimed would otherwise show up here.
        Sys.userData.isLazyEventPaidUser = isPaid;
        (Sys.userData.battlePassTier, Sys.userData.lazyEventTokens) = (0, tokens);
        (Sys.userData.claimFreePass, Sys.userData.claimBattlePass) = ([], []);
        pass.ShowEvent();
    }

    private static void ShowQuests(BattlePassEvent pass, int tab)
    {
        ShowPass(pass, tokens: 460);
        // The event's code is read only after ShowPass has put the event on.
        Sys.userData.showBPQuestInEvent = EventStatics.instance.currentEventCodeNumer; // The explanation was read.
        foreach (BattlePassQuestType group in (BattlePassQuestType[])[BattlePassQuestType.Normal, BattlePassQuestType.Elite])
        {
            // The first quest of both groups is finished by hand. Counter and status have to
            // agree: a quest that wants 10 gets a counter of 10 and DONE. It is done before the
            // tab is shown, and for either tab.
            BattlePassQuestData quest = Sys.BattlePassQuestManager.GetQuests(1, group)[0];
            (quest.curCounter, quest.status) = (quest.counterObjective, DailyQuestStatus.DONE);
        }

        pass.ShowQuests(tab);
    }
}
