/*
 * Builds the screen cases for the weekly mini events: the hub in each of its four weeks, the box
 * opening and the arrow offer. Every case first puts a week on through LiveEvents, because the
 * player data for a week is looked up only afterwards. ShowWeek then lets the case change that
 * data through a callback and shows the hub last, so the hub draws the arranged tokens and
 * tickets.
 */
using SableFen.Game.Battle.Targets;
using SableFen.Game.Config;
using SableFen.Game.Events;
using SableFen.Game.Events.Crates;
using SableFen.Game.Events.Crossbow;
using SableFen.Game.PlayerData;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Crossbow =>
        [
            Case<EventGunTrial>(hub =>
            {
                // Uses the general ShowEvent rather than ShowEventWeek, so the hub is shown
                // without being told a week.
                LiveEvents.PutOnMiniEvents(MiniEventWeek.Week2);
                hub.ShowEvent();
            }),
            Case<EventGunTrial>("targets", hub =>
                ShowWeek(hub, MiniEventWeek.Week1, data => (data.token, data.ticket, data.rankclaimed) = (760, 3, [1, 2]))
            ),
            Case<EventGunTrial>("zombies", hub =>
            {
                WearOutArmour();
                ShowWeek(hub, MiniEventWeek.Week2, data =>
                    (data.token, data.ticket, data.buytime, data.rankclaimed) = (95, 0, 1, [])
                );
            }),
            Case<EventGunTrial>("boxes", hub =>
                ShowWeek(hub, MiniEventWeek.Week3, data => (data.token, data.ticket, data.haveplayminievent) = (42, 3, true))
            ),
            Case<EventGunTrial>("bullseye", hub => ShowWeek(hub, MiniEventWeek.Week4, data => data.ticket = 12)),
            Case<OpenBoxScreen>(screen => ShowBox(screen)) with
            {
                Settles = 5f,
            },
            Case<BuyArrowUI>(offer => ShowOffer(offer, tickets: 5)) with
            {
                IsBeforeMap = true,
            },
            Case<BuyArrowUI>("no tickets", offer => ShowOffer(offer, tickets: 0)) with
            {
                IsBeforeMap = true,
            },
        ];

    /// <summary>
    /// The callback receives the stored object itself and changes it in place, for example 760
    /// tokens, 3 tickets and ranks 1 and 2 for "targets". A week without data would hand it a null
    /// and fail there.
    /// </summary>
    private static void ShowWeek(EventGunTrial hub, MiniEventWeek week, Action<MiniEventStoreData> arrange)
    {
        LiveEvents.PutOnMiniEvents(week);
        arrange(LazyEventController.GetMiniEventUserData(week)!);
        hub.ShowEventWeek(week);
    }

    /// <summary>
    /// Opens the box directly with two fixed rewards instead of drawing them, so the outcome is the
    /// same on every run. The empty callback means that nothing follows the opening.
    /// </summary>
    private static void ShowBox(OpenBoxScreen screen)
    {
        LiveEvents.PutOnMiniEvents(MiniEventWeek.Week3);
        screen.StartOpenBox(
            [new EventReward(LazyEventRewardEnum.GUN_PIECE, 4), new EventReward(LazyEventRewardEnum.GOLD, 20)],
            Gui.uiAtlasMonkeyEvent,
            "Brass",
            "Brass_opened",
            () => { }
        );
    }

    private static void ShowOffer(BuyArrowUI offer, int tickets)
    {
        LiveEvents.PutOnMiniEvents(MiniEventWeek.Week4);
        // The current week is set by hand because CurMiniEvent depends on it; with another week
        // the tickets would go to the wrong data, or the lookup could give null.
        Sys.lazyEventController.curEventWeek = (int)MiniEventWeek.Week4;
        Sys.lazyEventController.CurMiniEvent!.ticket = tickets;
        offer.Show();
    }
}
