/*
 * Builds the screen cases for the live events: crates, milestone ranks, the item exchange, event
 * notices, the login welcome and skin packs, along with the event buttons on the map. A case
 * usually puts an event on through LiveEvents or PutExchangeOn, then writes the player's progress
 * into Sys.userData, and shows the screen last. Artwork that the notices and banners need is taken
 * from local atlases and turned into textures, so these cases do not wait for a download.
 */
using SableFen.Art.Interface;
using SableFen.Art.Loot;
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Config;
using SableFen.Game.Events;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Events.Crates;
using SableFen.Game.Events.Exchange;
using SableFen.Game.Events.LoginReward;
using SableFen.Game.Events.Milestones;
using SableFen.Game.Events.Notices;
using SableFen.Game.Net;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] OtherEvents =>
        [
            Case<HalloweenEvent>(crates => ShowCrates(crates, tokens: 240)),
            Case<HalloweenEvent>("no tokens", crates => ShowCrates(crates, tokens: 12)),
            Case<HalloweenEvent>("how it works", crates =>
            {
                ShowCrates(crates, tokens: 240);
                // The explanation is opened from the crate screen, so that screen has to be
                // showing first.
                crates.ShowInfo();
            }),
            Case<OpenBoxScreen>("crate", box =>
            {
                // Opens a crate directly with two fixed rewards, so nothing depends on chance. The
                // farm skin goes through Named first, while the gold is used as it is.
                LiveEvents.PutOn("Crates");
                box.StartOpenBox(
                    [
                        LazyEventController.Named(new EventReward(LazyEventRewardEnum.FARM_SKIN, 1)),
                        new EventReward(LazyEventRewardEnum.GOLD, 20),
                    ],
                    LootSprites.CrateAtlas,
                    "halloween_gold_trunk",
                    "halloween_gold_trunk_opened",
                    () => { }
                );
            }) with
            {
                Settles = 5f,
            },
            Case<StPatrickEvent>(ranks => ShowRanks(ranks, tokens: 250, isPaid: false)),
            Case<StPatrickEvent>("secret ranks", ranks =>
            {
                // The gun is unlocked before the ranks are shown, so the screen already finds it
                // owned.
                Sys.UnlockGunByEvent("Sexton");
                ShowRanks(ranks, tokens: 1300, isPaid: true);
            }),
            Case<EventController>(exchange => ShowExchange(exchange)),
            Case<EventController>("exchanged", exchange =>
            {
                ShowExchange(exchange);
                // Takes the first row, which exists only once ShowExchange has opened the screen
                // and filled its list.
                exchange.listEventItems[0].BtnChangeClick();
            }) with
            {
                IgnoresEscape = true, // It closes the reward first.
            },
            Case<ControlMap2D>("item exchange", _ => PutExchangeOn()) with
            {
                Settles = 1.2f,
            },
            Case<ControlMap2D>("event banner", _ =>
            {
                LiveEvents.PutOn("Crates");
                Sys.regionManager.curRegion.storeData.curmainmisson = 12;
                // Stands the local picture in for the event banner by writing it to the shared
                // field that holds it.
                BundleUtil.eventBanner = Atlases.Find("dynamicPopup", "contentImg")!.ToTexture(1f);
            }) with
            {
                Settles = 1.2f,
            },
            Case<ControlMap2D>("older event button", map =>
            {
                LiveEvents.PutOn("Crates");
                Sys.userData.hadGetLoginReward = true; // Its welcome would follow.
                // The map may already carry this button from an earlier run, and adding it again
                // would stack a second one on top.
                if (map.Object.Child("BtnOlder") == null)
                {
                    Area place = map.Object.Room().Centre(HalloweenEventButton.Width, HalloweenEventButton.Height);
                    HalloweenEventButton.Add(map.Object, "BtnOlder", place, EventButtonCtrl.CDNEvent.LAZYEVENT);
                }
            }),
            Case<EventNotiPopup>(notice =>
            {
                LiveEvents.PutOn();
                // The rules are parsed from a bundle built out of the local JSON text, so the
                // notice goes through the same parsing as real rules.
                notice.Show(Signal("dynamicPopup", new SpecialPopupRules(TestBundles.Of("staticconfigs", NoticeRules()))));
            }),
            Case<EventNotiPopup>("without artwork", notice => notice.Show(Signal(null, null))),
            Case<EventNotiPopup_Obsolete>(notice =>
            {
                ServerConfigManager server = ServerConfigManager.instance;
                // The older notice reads its picture and times from the server configuration
                // instead of from a signal, so they are set there before it opens. The remaining
                // time of 400,000,000 milliseconds is a little over four and a half days, counted
                // from now.
                server.popupImage = Atlases.Find("dynamicPopup", "contentImg")!.ToTexture(1f);
                (server.beginSpecialPopupTimer, server.specialPopupRemainTimeInMilliseconds) = (Clock.Now, 400_000_000);
                notice.Open();
            }),
            Case<DialogLoginReward>(welcome =>
            {
                LiveEvents.PutOn("Milestones");
                // Marks the login reward as not yet received, because the welcome is meant for a
                // player who still has it to collect.
                Sys.userData.hadGetLoginReward = false;
                welcome.Open();
            }),
            Case<DialogSkinPack>(packs =>
            {
                LiveEvents.PutOn("Crates");
                packs.ShowMe(DialogSkinPack.FarmSkin);
            }),
        ];

    /// <summary>
    /// Closes the screen before changing anything, so that ShowEvent opens it anew with these
    /// balances even if it was already showing. 240 and 12 tokens give the cases with and without
    /// enough to spend.
    /// </summary>
    private static void ShowCrates(HalloweenEvent crates, int tokens)
    {
        crates.Close();
        LiveEvents.PutOn("Crates");
        (Sys.userData.lazyEventTokens, Sys.userData.SilverBoxOpened, Sys.userData.GoldenBoxOpened) = (tokens, 3, 16);
        crates.ShowEvent();
    }

    private static void ShowRanks(StPatrickEvent ranks, int tokens, bool isPaid)
    {
        LiveEvents.PutOn("Milestones");
        (Sys.userData.lazyEventTokens, Sys.userData.isLazyEventPaidUser) = (tokens, isPaid);
        // Claimed ranks count down from 10: the free player has taken two, 10 and 9, and the paid
        // one seven, from 10 to 4.
        Sys.userData.claimRankRewardEvent2 = isPaid ? [10, 9, 8, 7, 6, 5, 4] : [10, 9];
        ranks.ShowEvent();
    }

    /// <summary>
    /// The exchange has to be on before the items are set and the screen shown. The player then
    /// holds 14 of one item and 1 of the other, keyed by the names the exchange uses.
    /// </summary>
    private static void ShowExchange(EventController exchange)
    {
        PutExchangeOn();
        Sys.userData.eventItems = new() { ["lantern"] = 14, ["lanternB"] = 1 };
        exchange.ShowEvent();
    }

    private static void PutExchangeOn()
    {
        // The offer is built around the server's present time, so it is running whenever the case
        // is shown.
        Sys.ItemExchange.SetData(Exchanges.Lanterns(ServerConfigManager.instance.ServerNow));
        // The value is thrown away, so only the read itself matters: it makes the exchange work
        // out its event from the data just set, before the icon is given to it.
        _ = Sys.ItemExchange.eventData;
        Texture icon = Atlases.Find(Sprite.InterfaceAtlas, Art.Interface.Icons.SpriteName("EventToken"))!.ToTexture(3f);
        Sys.ItemExchange.SetIconEvent(icon);
    }

    private static string NoticeRules() => File.ReadAllText(Resources.FileOf("Server/Bundles/PopupImage/staticconfigs", ".json"));

    /// <summary>
    /// Describes one notice that starts now and leads to the main event. Null for both atlas and
    /// rules gives the notice without artwork; otherwise the rules say how the named atlas is used.
    /// </summary>
    private static SpecialPopupSignal Signal(string? atlas, SpecialPopupRules? rules) =>
        new()
        {
            popupName = POPUP_NAME.EVENTBANNER1,
            popupIndex = 101,
            popupActionCmd = SPECIAL_POPUP_ACTION_CMD.GOTO_MAIN_EVENT,
            popupImageAtlas = atlas,
            popupImageRules = rules,
            beginSpecialPopupTimer = Clock.Now,
            specialPopupRemainTimeInMilliseconds = 400_000_000,
        };
}
