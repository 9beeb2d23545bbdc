/*
 * Plays the whole tutorial as a loop: wait until the game asks for something or a fight is on, act
 * once, look at the step again. IsAsked and IsFighting decide when there is something to do, and
 * Act picks between the automatic player, a key and a click. The loop ends when the step is -1,
 * and the checks after it look at what the story has left the player with.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Preview;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Pictures;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Playing;

/// <summary>A new player's first hour with a real mouse: he clicks wherever the overlay points.</summary>
[Takes(100)]
public sealed class FirstStoryTests : IDisposable
{
    /// <summary>
    /// The one step that Act answers with a key instead of a click.
    /// </summary>
    private const int ReloadStep = 13;

    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public FirstStoryTests() => VirtualScreen.Start();

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    /// <summary>
    /// Read anew from the profile at each use, so it can change between two lines of a method.
    /// </summary>
    private static int Step => Game.userData.curStepStories[0];

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void From_the_start_menu_to_free_play()
    {
        using var server = new GameServer(new ServerSettings(), waits: true);
        using var game = new GameDriver(home, isFirstPlay: true);
        NetworkInfos.Use(server.FillIn(new NetworkSettings()));
        server.BeginServing();
        game.Click("BtnPlay");
        for (int actions = 0; Step != -1; actions++)
        {
            // A step may take several actions, so the limit is on their total. A click without
            // effect ends here instead of looping on.
            Assert.True(actions < 150, $"The story does not get past step {Step}.");
            // The last action may end the story with nothing more to ask, so -1 ends the wait too.
            game.Await(() => Step == -1 || IsAsked() || IsFighting(), $"something to do at step {Step}", 240f);
            Act(game, actions);
        }

        // The new gun is in hand, the campaign stands at 3, and the gun's part levels add up to 1.
        Assert.Equal(
            (GUNID.MP5, 3, 1),
            (
                INode.GunInHand,
                RegionManager.GetCurProgress(1, RegionMissionType.Main),
                Game.userData.guns[GUNID.MP5].part_levels.Sum()
            )
        );
        // The shop is left only after the fitting has ended.
        game.Await(() => !Gui.controlShop.ctrItemUpgrade.IsFitting, "the part to be fitted");
        game.PressKey("Escape");
        game.PressKey("Escape");
        game.Await(() => !Gui.controlShop.IsOpen, "the way out of the shop");
        game.RunFor(1f);
        game.SavePicture("story-free-play");
        game.CloseWindow();
    }

    /// <summary>
    /// The pattern takes in all three numbers before &amp;&amp; applies, so each of these steps
    /// also needs a battle that is not over.
    /// </summary>
    private static bool IsFighting() => Step is 12 or 14 or 30 && StoryStage.Battle != null && !Game.isGameEnded;

    /// <summary>Also by the end of a loading, when there is no new creature to introduce.</summary>
    private static bool IsAsked() =>
        LoadingManager.instance.TouchPromptShown
        || Gui.Screens.Open.Any(screen =>
            screen
                is NPCGirl
                    or TutorialDarkNode
                    or UiZombie3D { IsReady: true }
                    or ControlResult { idShow: > 0, isClosing: false }
        );

    private static void Act(GameDriver game, int number)
    {
        // Kept so that the fight below can tell when the story has moved on.
        int step = Step;
        // Set on each action, so the automatic player is off again as soon as a click is wanted.
        Game.autoPlay.isAutoPlayBattle = IsFighting();
        if (IsFighting())
        {
            // Ends with the change of step, which need not be the end of the battle.
            game.FastForward(() => Step != step, "the fight", 300f);
            return;
        }

        game.RunFor(0.4f);
        game.SavePicture($"story-{number:00}-step-{step}");
        if (step == ReloadStep)
        {
            game.PressKey("r");
        }
        else
        {
            // Without an open overlay the area is all zeros, and the click goes to the point (0,
            // 0) of the display's units.
            Area hole = Gui.Existing<TutorialDarkNode>() is { IsOpen: true } overlay ? overlay.Hole : default;
            game.ClickAt(Display.ToPixels(new Vector2(hole.X, hole.Y)));
        }
    }
}
