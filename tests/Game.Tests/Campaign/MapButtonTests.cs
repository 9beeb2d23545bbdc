/*
 * Presses the reachable buttons of the map in several story states and reports those after which
 * nothing visible changes. For each state a new player is prepared, the button names are
 * collected, and each button is pressed from a cleared map. Shown gives a text snapshot before and
 * after the press, and CloseAll clears away what was opened so that the next button starts from
 * the same place.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Net;
using SableFen.Game.Tests.Tutorial;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Screens;
using static SableFen.Game.Tutorial.TutorialManager;

namespace SableFen.Game.Tests.Campaign;

/// <summary>Whatever can be pressed on the map does something, or says why not: in every state of the stories.</summary>
[Takes(40)]
public sealed class MapButtonTests
{
    /// <summary>A new player's map between the stories, and while each waits for him to come by.</summary>
    public static TheoryData<string, int[], int> States =>
        new()
        {
            { "the first story is told", [-1, 0, 0, 0, -1], 3 },
            { "supplies wait at the region screen", [-1, 0, 203, 0, -1], 4 },
            { "the supply story goes on there", [-1, 0, 206, 0, -1], 4 },
            { "special ops are due", [-1, 0, -1, 0, -1], 8 },
            { "the mission of the day is due", [-1, -1, -1, 0, -1], 13 },
            { "the depot is due", [-1, -1, -1, -1, 0], 13 },
            { "all is told", [-1, -1, -1, -1, -1], 13 },
        };

    private static GuiManager Gui => GuiManager.instance;

    private static VSystem Game => VSystem.instance;

    [Theory]
    [MemberData(nameof(States))]
    public void Every_button_answers(string state, int[] steps, int mission)
    {
        // Declared before the player so that it is disposed after him.
        using var server = new TestServer();
        using var player = new NewPlayer(
            prepare: () =>
            {
                NewPlayer.Reach(STORIES.TOTALSTORIES);
                Game.userData.curStepStories = [.. steps];
                Game.userData.regionStoreDatas = [new RegionStoreData(1, false, mission, 1, 1)];
            },
            server: server
        );
        ScreenCase.Pass(3f);
        List<string> silent = [],
            pressed = [];
        CloseAll();
        // The names are copied into an array before anything is pressed, because presses change
        // which buttons exist. Buttons that share a name are tried once, through the first of
        // them.
        foreach (string name in Buttons().Select(button => button.Object.Name).Distinct().ToArray())
        {
            if (Buttons().FirstOrDefault(button => button.Object.Name == name) is not { } button)
            {
                continue; // It goes with what another one opened.
            }

            pressed.Add(name);
            string before = Shown();
            button.Object.Send("OnClick");
            ScreenCase.Pass(0.7f);
            // A request to quit counts as an answer, although it opens no screen.
            if (Shown() == before && !Run.Current.QuitRequested)
            {
                silent.Add(name);
            }

            CloseAll();
        }

        // Without this, a map on which no button was found would pass with an empty list of silent
        // ones.
        Assert.Contains("BtnDailyRewards", pressed);
        Assert.True(silent.Count == 0, $"{state}: nothing comes of {string.Join(", ", silent)}");
    }

    /// <summary>
    /// Hidden, disabled and covered buttons are left out, since a player could not press them
    /// either.
    /// </summary>
    private static Button[] Buttons() =>
        [
            .. Gui
                .bigMap.Object.GetAllBelow<Button>()
                .Where(button => button.Object.ActiveInScene && button.IsInteractable && Touches.CanReach(button.Object)),
        ];

    /// <summary>
    /// Only the next game state and the types of the open screens are compared, so a change inside
    /// a screen that stays open does not count as an answer.
    /// </summary>
    private static string Shown() =>
        $"{Game.gameNextState} {string.Join(' ', Gui.Screens.Open.Select(screen => screen.GetType().Name))}";

    /// <summary>Back to the map, with nothing said.</summary>
    private static void CloseAll()
    {
        // The front screen is looked up anew each time, as closing one may bring up another. It
        // ends at a base screen or after 40 closings, so screens that keep coming cannot hang the
        // test.
        for (int i = 0; i < 40 && Gui.Screens.Open.LastOrDefault(screen => screen.Layer != ScreenLayer.Base) is { } front; i++)
        {
            front.Close();
            ScreenCase.Pass(0.2f);
        }

        ScreenCase.Pass(0.5f);
    }
}
