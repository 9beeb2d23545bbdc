/*
 * Plays through the settings as a player would, first on the map and then as the pause menu of a
 * battle, with clicks and key presses. EnterBattle is the shared way in: it starts a quick battle,
 * passes the loading screen with the given key and returns once the battle runs. Music picks its
 * track by the current game state at each read, so the same property means the map's piece before
 * a battle and the battle's piece during it. The nested Analytics records sent events as text to
 * search.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Services;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Screens.Moments;

namespace SableFen.Game.Tests.Ui;

/// <summary>The settings on the map, and as the menu of a battle.</summary>
public sealed class SettingsTests : MapFixture
{
    /// <summary>The piece of the present scene. The map's waits through a battle, to go on where it left off.</summary>
    private static SoundSource Music =>
        SoundManager
            .instance.Object.GetAllBelow<SoundSource>()
            .Single(source =>
                source.Clip?.Name
                == (Game.gameCurState == GameState.GAME_STATE_MAP ? "Sound/Music/NightMap" : "Sound/Music/Battle")
            );

    [Fact]
    public void Changes_act_at_once_and_cancel_puts_them_back()
    {
        // The level is read and not assumed, so that the test can step in a direction that exists:
        // down from High, otherwise up.
        PerformanceLevel graphics = DeviceInfo.instance.performanceLevel;
        Click("BtnSettings");
        Click("Music");
        Click(graphics == PerformanceLevel.High ? "QualityLess" : "QualityMore");
        // The volume is read only after 2.5 seconds, which leaves time for it to settle, here at 0
        // and after the cancel at 1.
        Run.StepFor(2.5f);
        Assert.Equal(0f, Music.Volume);
        Assert.NotEqual(graphics, DeviceInfo.instance.performanceLevel);

        Click("BtnClose");
        Run.StepFor(2.5f);
        Assert.Equal((1f, graphics), (Music.Volume, DeviceInfo.instance.performanceLevel));
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.Space)]
    public void The_battle_menu_pauses_the_music(Key goOn)
    {
        EnterBattle(goOn);
        Press(Key.Escape);
        Assert.False(Music.IsPlaying);
        Click("BtnResume");
        Assert.True(Music.IsPlaying);
    }

    [Fact]
    public void The_first_battle_cannot_be_left_and_its_menu_looks_so_and_says_why()
    {
        EnterBattle(Key.Enter);
        // The story step is set once the battle runs and before the menu opens, so that the menu
        // is built with the exit locked.
        Game.userData.curStepStories[(int)TutorialManager.STORIES.FIRSTSTORY] = 12;
        Press(Key.Escape);
        Assert.Equal(Kit.ButtonLocked, Find.Named("BtnExit")!.Get<Button>()!.Style);
        // The locked look doesn't make the button deaf: a click must still bring up the reason.
        Click("BtnExit");
        Assert.Contains(Find.All<Label>(), label => label.Text == "Can't exit. You must complete the tutorial first.");
    }

    /// <summary>A new player has no rage, cannot turn at the first post and carries one gun without a scope.</summary>
    [Fact]
    public void The_battle_menu_lists_only_keys_that_answer_there()
    {
        // The map's settings list all of these; the battle menu must leave them out until the
        // player has what they need.
        string[] special = ["KeySpace", "KeyF", "KeyQ", "Scope", "Zoom"];
        Click("BtnSettings");
        Click("Tab2");
        Assert.All(special.Append("KeyR").Append("Condition"), name => Assert.True(Find.Named(name)?.ActiveInScene, name));
        Click("BtnClose");

        EnterBattle(Key.Enter);
        Press(Key.Escape);
        Assert.True(Find.Named("KeyR")!.ActiveInScene);
        // Comparing with true lets a missing entry, which gives null, pass just like an inactive
        // one.
        Assert.All(special.Append("Condition"), name => Assert.NotEqual(true, Find.Named(name)?.ActiveInScene));
        Click("BtnResume");

        // Showing the rage button is enough for KeySpace to be listed the next time the menu
        // opens.
        MainUIEvent.Instance!.Object.Below("BtnPow")!.Active = true;
        Press(Key.Escape);
        Assert.True(Find.Named("KeySpace")!.ActiveInScene);
    }

    [Fact]
    public void Leaving_a_battle_stills_it_returns_the_clip_and_is_logged()
    {
        var log = new Analytics();
        // Both senders get the same log before the battle begins, so the events of either can be
        // found in it.
        Game.trackingManager.Service = Game.facebookEventManager.Analytics = log;
        EnterBattle(Key.Enter);
        int gun = Game.player!.gun.gunID;
        // Leaving must put the loaded rounds back into the stock: with 20 in stock and 5 in the
        // gun, 25 are expected. A gun without an entry counts as 0.
        int bullets = Game.userData.ammoInventory.GetValueOrDefault(gun) + Game.player.gun.curBullet;
        Press(Key.Escape);
        Click("BtnExit");
        Click("BtnYes");

        Assert.Equal(
            (PreviousBattleStatus.CANCEL, bullets, 1f),
            (Game.previousBattleStatus, Game.userData.ammoInventory.GetValueOrDefault(gun), Clock.Scale)
        );
        Assert.True(Game.player.gun.isEndBattle);
        Assert.Contains(log.Sent, line => line.Contains("SF_EndMission") && line.Contains("QUIT"));
        Assert.Contains(log.Sent, line => line.Contains("Abandon"));

        Gameplay.instance.Win(""); // A grenade was still in the air.
        Assert.Null(Gui.uiResultControl.GetControlResult());
        // The map's state has to be back before Music is read, or the property would look for the
        // battle's piece.
        Until(() => Game.subMapState == SubMapState.MAP_STATE_REGION);
        Run.StepFor(2.5f);
        Assert.Equal(("Sound/Music/NightMap", true, 1f), (Music.Clip!.Name, Music.IsPlaying, Music.Volume));
    }

    [Fact]
    public void Leaving_an_endless_run_shows_its_result_which_keys_hurry_and_close()
    {
        EnterBattle(Key.Enter);
        Press(Key.Escape);
        // The type is switched while the menu is open, so the exit takes the endless way although
        // the battle began as a quick one.
        Game.missiontype = MissionType.Endless;
        Click("BtnExit");
        Click("BtnYes");
        Assert.Equal((PreviousBattleStatus.CANCEL, true), (Game.previousBattleStatus, Game.isGameEnded));
        Until(() => Gui.uiResultControl.GetControlResult()!.idShow > 0);
        // The order matters: Space hurries the result on, then Enter closes it. The pause before
        // each press gives the screen time to take it.
        foreach (Key key in (Key[])[Key.Space, Key.Enter])
        {
            Run.StepFor(0.6f);
            Press(key);
        }

        Assert.True(Gui.uiResultControl.GetControlResult()!.isClosing);
    }

    private void EnterBattle(Key goOn)
    {
        Click("BtnQuickPlay");
        Click("BtnStart");
        Until(() => LoadingManager.instance.IsHolding);
        Run.Step();
        Assert.Equal("", Find.All<UILoadingController>().Single().Object.Below("Step")!.Get<Label>()!.Text);
        Run.StepFor(0.4f); // A screen takes no key before anybody can have seen it.
        Press(goOn);
        Run.StepFor(0.7f);
        Press(goOn);
        // A started battle isn't enough; callers also rely on the pointer being captured.
        Until(() => Game.isGameStarted && Pointer.IsCaptured);
    }

    private sealed class Analytics : IAnalytics
    {
        public List<string> Sent { get; } = [];

        /// <summary>
        /// Each detail is written as a tuple, so event "E" with ("a", 1) becomes "E (a, 1)", and a
        /// search finds names and values alike.
        /// </summary>
        public void Send(string eventName, params (string Name, object Value)[] details) =>
            Sent.Add($"{eventName} {string.Join(' ', details)}");
    }
}
