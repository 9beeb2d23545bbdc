using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Net;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Game.Tutorial.TutorialManager;

namespace SableFen.Game.Tests.Tutorial;

/// <summary>Somebody who does only what the tutorial shows, through the pointer and the keys. The automatic player fights for him.</summary>
public sealed class NewPlayer : IDisposable
{
    private readonly Run run;
    private readonly TutorialHand hand;

    /// <summary>Starts the game and presses Play.</summary>
    /// <param name="prepare">Changes the profile on the start menu.</param>
    public NewPlayer(string? home = null, Action? prepare = null, bool isFirstPlay = true, TestServer? server = null)
    {
        run = new Run(new RunSettings { DataFolder = home });
        server?.Connect(run);
        hand = new TutorialHand();
        InitGame.Begin(isFirstPlay);
        Assert.True(run.StepUntil(() => VSystem.instance?.goSuperMenu != null, 60f));
        prepare?.Invoke();
        Game.SuperMenuPlay();
        Assert.True(run.StepUntil(() => Game.gameCurState == GameState.GAME_STATE_MAP, 60f));
    }

    public static VSystem Game => VSystem.instance;

    public static GuiManager Gui => GuiManager.instance;

    /// <summary>Runs before each thing that he does.</summary>
    public Action? BeforeActing
    {
        set => hand.BeforeActing = value;
    }

    /// <summary>Instead of clicking on what the tutorial points at.</summary>
    public bool UsesKeys
    {
        set => hand.UsesKeys = value;
    }

    /// <summary>With nothing to follow on the map, he opens the region screen.</summary>
    public bool GoesToRegion { get; set; }

    public static int StepOf(STORIES story) => Game.userData.curStepStories[(int)story];

    public static bool IsShown(STORIES story, int step) =>
        StepOf(story) == step && TutorialManager.instance.GetCurNodeActive() != null;

    /// <summary>A profile at which the story is due, with the ones before it told.</summary>
    public static void Reach(STORIES story)
    {
        (List<int> steps, int mission) = story switch
        {
            STORIES.FIRSTSTORY => (new List<int> { 0, 0, 0, 0, 0 }, 1),
            STORIES.FARM_MISSION => ([-1, 0, 0, 0, -1], 4),
            STORIES.SPPECIAL_MISSION => ([-1, 0, -1, 0, -1], 8),
            STORIES.DAILY_MISSION => ([-1, -1, -1, 0, -1], 13),
            _ => ([-1, -1, -1, -1, 0], 13),
        };
        Game.userData.curStepStories = steps;
        Game.userData.regionStoreDatas = [new RegionStoreData(1, false, mission, 1, 1)];
        if (story == STORIES.SPPECIAL_MISSION)
        {
            Array.Fill(Game.userData.guns[GUNID.M1911].part_levels, 5);
        }
    }

    public void Dispose() => run.Dispose();

    public void Finish(STORIES story) => Follow(() => StepOf(story) == -1);

    public void Follow(Func<bool> until, Action? eachFrame = null)
    {
        for (double end = Clock.RealTime + 600; !until(); run.Step(1f / 30f))
        {
            if (Clock.RealTime > end)
            {
                Assert.Fail(
                    $"Stuck at {string.Join(' ', Game.userData.curStepStories)} in {Game.gameCurState}, with {string.Join(", ", Gui.Screens.Open)}."
                );
            }

            eachFrame?.Invoke();
            if (!hand.IsBusy && Clock.Frame % 8 == 0)
            {
                Act();
            }

            if (!TransitionManager.instance!.IsIdle)
            {
                Thread.Sleep(1); // Scenes load on other threads.
            }
        }
    }

    private void Act()
    {
        if (hand.Act())
        {
            return;
        }

        if (
            Gui.Screens.Open.LastOrDefault(screen => screen.Layer == ScreenLayer.Dialog) is { } popup and not BattleRequireWarning
        )
        {
            popup.Close();
        }
        else if (GoesToRegion && StoryStage.Map != null)
        {
            Gui.bigMap.QuickPlay();
        }
    }
}
