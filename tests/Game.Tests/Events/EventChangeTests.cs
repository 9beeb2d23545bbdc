/*
 * Checks that rewards left lying at the end of an event's last day are paid once, wherever
 * midnight finds the player. For each Place the test sets up a fresh last day with BeginLastDay,
 * makes the rewards in waiting reachable, lets PassMidnight carry the game into the new day and
 * claims whatever is left. Profile then writes the player's state as one line of text. That line
 * must survive a restart, and in the end it must be the same for each place as for the player who
 * claimed in time.
 */
using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Store;
using SableFen.Protocol;
using SableFen.Screens;

namespace SableFen.Game.Tests.Events;

/// <summary>Midnight ends a day, and perhaps an event, wherever the player is.</summary>
public sealed class EventChangeTests : EventGame
{
    /// <summary>
    /// Not the name of any settings but a mark: BeginLastDay runs the next event's settings instead
    /// and gives the player a pass that ends at midnight.
    /// </summary>
    private const string OwnPass = "his own pass";
    private const int Days = 7;

    /// <summary>What a player can reach and leave lying, and how he takes it himself.</summary>
    private static readonly (Action Reach, Action Claim)[] waiting =
    [
        (
            () => Player.dailyQuestData.ForEach(quest => quest.status = DailyQuestStatus.DONE),
            () =>
            {
                // In the Claimed case this runs while the quests are still DONE. The claims are
                // made again after midnight, so these calls must also do no harm when nothing
                // waits.
                Game.dailyQuestManager.ClaimBigReward();
                Player.dailyQuestData.ForEach(Game.dailyQuestManager.Claim);
            }
        ),
        (
            () => Game.dailyQuestManager.BattlePassQuests.ForEach(quest => quest.status = DailyQuestStatus.DONE),
            () => Game.dailyQuestManager.BattlePassQuests.ForEach(Game.dailyQuestManager.Claim)
        ),
        (
            () =>
                Game
                    .BattlePassQuestManager.GetQuests(1)
                    .ForEach(quest => (quest.curCounter, quest.status) = (1, DailyQuestStatus.DONE)),
            () => Game.BattlePassQuestManager.ClaimAll(1)
        ),
        (
            () => Player.eventQuestData.ForEach(quest => quest.status = HasCrates ? EventQuestStatus.DONE : EventQuestStatus.NEW),
            () =>
            {
                Game.eventQuestManager.ClaimBigReward();
                Player.eventQuestData.ForEach(Game.eventQuestManager.Claim);
            }
        ),
        (
            () => Game.AddLazyEventTokens(130),
            () =>
            {
                Live.CollectAll();
                // Tried on each listed rank, whether or not the tokens reach it; a rank that
                // cannot be claimed is simply refused.
                Live.GetListRank().ForEach(rank => Live.ClaimRank(rank.RandId));
            }
        ),
    ];

    /// <summary>What midnight finds him at.</summary>
    public enum Place
    {
        /// <summary>
        /// PassMidnight has no step of its own for this place: the game just stays where
        /// BeginLastDay left it.
        /// </summary>
        Map,
        Region,
        Battle,
        Closed,

        /// <summary>He has taken everything just before.</summary>
        Claimed,
    }

    /// <summary>
    /// Goes by the settings of the moment, so the answer can change at midnight, and Reach and
    /// Profile with it.
    /// </summary>
    private static bool HasCrates => Settings.Form == EventForm.FORM1;

    [Theory]
    [InlineData("BattlePass", "BattlePass")]
    [InlineData("Crates", "Crates")]
    [InlineData("BattlePass", "BattlePassFrost")]
    [InlineData("BattlePassFrost", "Crates")]
    [InlineData("Crates", "BattlePass")]
    [InlineData("Milestones", "BattlePass")]
    [InlineData(OwnPass, "BattlePass")]
    [InlineData(OwnPass, "Crates")]
    public void Whatever_waits_at_midnight_is_paid_once_and_the_next_event_takes_nothing_over(string from, string to)
    {
        Dictionary<Place, string> after = [];
        // Values come in the order of the enum, so Claimed, the yardstick, is run last. The places
        // can therefore be compared only after the loop.
        foreach (Place place in Enum.GetValues<Place>())
        {
            BeginLastDay(from, to);
            Array.ForEach(waiting, one => one.Reach());
            if (place == Place.Claimed)
            {
                Array.ForEach(waiting, one => one.Claim());
            }

            // The Closed case starts the game anew from what is stored, so the reached rewards
            // must be saved before midnight.
            Game.SaveChange();
            PassMidnight(place);
            if (from != to)
            {
                // With another event on, progress in the old pass quests must be gone, or the new
                // event would pay for it.
                Assert.All(Game.BattlePassQuestManager.battlePassQuestDatas, quest =>
                    Assert.Equal(DailyQuestStatus.NEW, quest.status)
                );
            }

            Array.ForEach(waiting, one => one.Claim()); // An event that goes on clears nothing.
            after[place] = Profile();
            // A second start on the same day must change nothing; a reward paid again on loading
            // would show up here.
            Start();
            GoToMap();
            Fetch();
            Pass(2f);
            Assert.Equal(after[place], Profile());
        }

        // Taking everything in time is the measure: who left it lying must end up with the same
        // goods and the same quest states.
        Assert.All(after, one => Assert.Equal(after[Place.Claimed], one.Value));
    }

    /// <summary>What crates hold is drawn, so they are only counted.</summary>
    private static string Profile()
    {
        int crates = Preferences.GetInt("bp101SilverBO") + Preferences.GetInt("bp101GoldBO");
        string goods =
            crates > 0
                ? $"{crates} crates"
                : $"{Game.payMoney} {Game.gameMoney} {Game.grenadesCount} {Game.aidKitCount} {string.Join(' ', Player.inventoryBoostItem)}";
        // With crates the tier is written as 0, so it plays no part in the comparison. The quest
        // states follow in a fixed order, and one differing quest is enough to make two profiles
        // unequal.
        return $"{Settings.currentEventCodeName}: {goods}, {Game.lazyEventTokens} tokens, tier {(HasCrates ? 0 : Player.battlePassTier)}, "
            + $"gloves {string.Join(' ', Player.listHandSkin)}, quests "
            + string.Join(
                ' ',
                Player
                    .eventQuestData.Select(quest => (int)quest.status)
                    .Concat(Player.dailyQuestData.Select(quest => (int)quest.status))
                    .Concat(Game.dailyQuestManager.BattlePassQuests.Select(quest => (int)quest.status))
                    .Concat(Game.BattlePassQuestManager.battlePassQuestDatas.Select(quest => (int)quest.status))
            );
    }

    private void PassMidnight(Place place)
    {
        switch (place)
        {
            case Place.Region:
                Gui.bigMap.EnterRegion();
                break;
            case Place.Battle:
                Game.EnterRegionBattle(1101);
                // The loading screen stops and waits for a touch, so the touch has to come after
                // it holds.
                Until(() => LoadingManager.instance.IsHolding);
                LoadingManager.instance.OnTouchToPlay();
                LoadingManager.instance.IsReadyPlay2();
                Until(() => Game.isGameStarted);
                break;
            case Place.Closed:
                // Midnight is less than a minute away, so these 10 minutes pass it while the game
                // is not running. The new start then finds the next day.
                Server.Clock.Advance(TimeSpan.FromMinutes(10));
                Start();
                GoToMap();
                break;
        }

        // The day had 60 seconds left at the start, so 80 are enough to cross midnight in the
        // running game.
        Pass(80f);
        if (place == Place.Battle)
        {
            // Leaves the battle without playing it out. The map must be reached and the transition
            // be over before the screens are closed and the events fetched.
            Game.gameNextState = GameState.GAME_STATE_LOADING_MAP;
            Until(() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle);
        }

        Gui.HideAll();
        Pass(3f);
        Fetch();
        Pass(2f);
    }

    /// <summary>A minute before midnight, with a bought pass. An event that is followed by itself goes on.</summary>
    private void BeginLastDay(string from, string to)
    {
        DeleteLocalStore();
        DateTime begins = new RunSettings().StartDate.Date,
            midnight = begins.AddDays(Days);
        string first = from == OwnPass ? to : from;
        Server.RunsEvents = true;
        // The first turn lasts 7 days and ends at midnight, unless the same event follows. Then it
        // lasts 14, so midnight falls in its middle and nothing changes over.
        Server.Write(
            "Server/events.json",
            JsonSerializer.Serialize(
                new
                {
                    begins = begins.ToString("yyyy-MM-dd"),
                    turns = new[]
                    {
                        new { settings = first, days = first == to ? 2 * Days : Days },
                        new { settings = to, days = 2 * Days },
                    },
                }
            )
        );
        Today = midnight.AddSeconds(-60);
        // Set before Start, and in the server's time zone, since midnight here is the server's.
        Server.Clock.AdjustTime(new DateTimeOffset(Today.Ticks, ServerTime.Zone));
        Start();
        LiveEvents.OpenPasses();
        // The server's event goes on past midnight in this case, so the pass is the one thing that
        // ends.
        if (from == OwnPass)
        {
            (Player.battlePassId, Player.battlePassNewUserEndTime) = (0, TimeForm.FileTicks.Of(midnight));
        }

        Game.SaveGameLocal(forceSave: true);
        GoToMap();
        Fetch();
        Pass(2f);
        // Makes sure that the case is what it claims to be before the pass is bought for it.
        Assert.Equal(from == OwnPass, Live.current.IsOwnPass);
        EventGrant.BuyBattlePass(0);
    }
}
