/*
 * Checks the exchange of items that zombies leave for rewards, from its description by the server
 * to its end. SetData takes the description, WinMission collects items, and the screen on the map
 * pays for them. SetDaysOn moves time, as the exchange has one date after which nothing drops and
 * a later one after which nothing is paid.
 */
using SableFen.Engine;
using SableFen.Game.Events.Exchange;
using SableFen.Game.Net;
using SableFen.Screens;

namespace SableFen.Game.Tests.Events;

public sealed class ItemExchangeTests : EventGame
{
    /// <summary>
    /// Put on the test server as lantern.png, the file to which the description's address leads.
    /// </summary>
    private static readonly byte[] picture = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg=="
    );

    private static ItemExchange Exchange => Game.ItemExchange;

    private static EventController Screen => Gui.eventController;

    [Fact]
    public void Zombies_leave_items_which_reach_rewards_until_the_event_ends()
    {
        Server.Write("Server/Pictures/lantern.png", picture);
        Start();
        Exchange.SetData(
            Exchanges.Lanterns(ServerConfigManager.instance.ServerNow, $"http://{NetworkInfos.CdnServer}/lantern.png")
        );
        // SetData is not called again after the next start, so the exchange has to come back from
        // this save, and its pictures have to be fetched anew.
        Game.SaveGameLocal(forceSave: true);

        Start();
        GoToMap();
        Until(() => Exchange is { MapIcon: not null, iconEventTex: not null });
        WinMission();
        int collected = Exchange.Collected;
        Assert.True(collected >= 5, $"{collected} items");

        Click(Find.Named("BtnItemExchange"));
        int gold = Game.payMoney;
        Click(Screen.listEventItems[0].BtnChange.Object);
        // Both calls go past the button to its handler, which must refuse by itself: the first
        // reward was just taken, and the fourth is not paid either. The gold therefore rises by 10
        // once, and the collected items are not used up.
        Screen.listEventItems[0].BtnChangeClick();
        Screen.listEventItems[3].BtnChangeClick();
        Assert.Equal((gold + 10, true, collected), (Game.payMoney, Screen.eventDialog.isActive, Exchange.Collected));
        Assert.Equal(1, Player.eventItems["lanternA"]);
        Assert.False(Player.eventItems.ContainsKey("lanternD"));

        // After three days nothing drops any more, and after six nothing is exchanged: also not on the open screen.
        SetDaysOn(3);
        Assert.Equal((false, true), (Exchange.DropEventItem(), Exchange.isActive()));
        SetDaysOn(3);
        // Gives the open screen time to notice the end and close itself.
        Pass(1.5f);
        Assert.Equal((false, false), (Screen.IsOpen, Find.Named("BtnItemExchange")?.ActiveInScene ?? false));
    }

    [Fact]
    public void An_exchange_that_begins_while_the_game_runs_gets_its_pictures_and_starts_its_count()
    {
        Server.Write("Server/Pictures/lantern.png", picture);
        Start();
        DateTime later = ServerConfigManager.instance.ServerNow.AddDays(2);
        Exchange.SetData(Exchanges.Lanterns(later, $"http://{NetworkInfos.CdnServer}/lantern.png"));
        GoToMap();
        // Asking for the screen before the first day opens nothing and creates no counters.
        Screen.ShowEvent();
        Assert.Equal((false, false), (Exchange.isActive(), Screen.IsOpen));
        Assert.Empty(Player.eventItems);

        SetDaysOn(2);
        Until(() => Exchange is { MapIcon: not null, iconEventTex: not null });
        Screen.ShowEvent();
        Assert.True(Screen.IsOpen);
        // The beginning sets up five counters at zero, one for the item and one for each of the
        // four rewards.
        Assert.Equal(
            ["lantern", "lanternA", "lanternB", "lanternC", "lanternD"],
            Player.eventItems.Where(item => item.Value == 0).Select(item => item.Key).Order()
        );
    }

    /// <summary>
    /// The word noevent, with or without quotes, is a regular answer and passes in silence.
    /// Everything else here is reported as malformed, even valid JSON that lacks the needed fields.
    /// </summary>
    [Theory]
    [InlineData("noevent", false)]
    [InlineData("\"noevent\"", false)]
    [InlineData("{ \"requirelist\": [", true)]
    [InlineData("[1, 2]", true)]
    [InlineData("{ \"requirelist\": [] }", true)]
    [InlineData("{ \"mapicon\": \"\", \"eventitemicon\": \"\", \"startdate\": \"soon\" }", true)]
    public void A_text_that_describes_no_exchange_means_none(string text, bool isReported)
    {
        Start();
        Exchange.SetData(text);
        GoToMap();
        Assert.Equal((false, false), (Exchange.isActive(), Exchange.DropEventItem()));
        Screen.ShowEvent();
        Assert.False(Screen.IsOpen);
        Assert.Equal(
            isReported,
            TestLog.Warnings.Any(line => line.Contains("item exchange is malformed", StringComparison.Ordinal))
        );
    }

    /// <summary>
    /// Moves the server's clock and the game's own by the same span, so that they agree. Calls add
    /// up: two of 3 days make 6.
    /// </summary>
    private void SetDaysOn(int days)
    {
        Server.Clock.Advance(TimeSpan.FromDays(days));
        GameWindow.WakeAfter(TimeSpan.FromDays(days).TotalSeconds);
    }
}
