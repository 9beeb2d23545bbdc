/*
 * Photographs what comes after a battle: the result screen, the offer to revive, a new rank and
 * the way back to the map. Most tests hand Shoot a callback that sets up the outcome; Shoot builds
 * a halted battle with Stand, runs the callback, shows the result screen if wanted and checks the
 * layout at three screen sizes. The last test plays a real mission with the automatic player
 * instead.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Progression;
using SableFen.Game.Ui;
using static SableFen.Screens.Moments;

namespace SableFen.Pictures;

/// <summary>A battle ends over the street it was fought in.</summary>
public sealed class ResultTests
{
    private static readonly (int Width, int Height)[] screens = [(1280, 720), (1920, 1080), (1024, 768)];

    /// <summary>
    /// Read anew at each use, because Stand creates another VSystem for every shot; a stored
    /// reference would point to an earlier one.
    /// </summary>
    private static VSystem Game => VSystem.instance;

    private static Gameplay Battle => Gameplay.instance;

    [PictureFact]
    public void Victory() => Shoot("victory", 1.2f, () => Fought(won: true));

    [PictureFact]
    public void Defeat() => Shoot("defeat", 2f, () => Fought(won: false));

    /// <summary>The words land after a moment; on a slow machine what comes before them stands there for long.</summary>
    [PictureTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nothing_hides_the_battle_before_the_words_come(bool won)
    {
        // Only 0.05 seconds pass after the screen is shown, so this catches its very first look.
        // The contrast limit is 0.1 here, twice that of the other tests, as the street has to be
        // visible.
        Screenshot shot = Studio.Shot($"result-begins-{won}", () =>
        {
            Stand();
            Fought(won);
            GuiManager.instance.Show(GuiManager.instance.uiResultControl);
            Run.Current.StepFor(0.05f);
        });
        Assert.True(shot.Contrast > 0.1, $"contrast {shot.Contrast}");
    }

    [PictureFact]
    public void A_won_mission_pays_and_raises_the_level() => Shoot("result-won", 7.5f, () =>
        {
            // The callback runs before the result screen is shown, so level and experience are in
            // place when it opens.
            Fought(won: true);
            Game.userData.level = 4;
            Game.userData.XP = 190;
        });

    [PictureFact]
    public void An_achievement_leaves_the_rewards_free() => Shoot("result-achievement", 7f, () =>
        {
            Fought(won: true);
            for (int notice = 0; notice < 3; notice++)
            {
                VNofitication.instance.ShowAchi($"{VUtil.GetString(1)} {notice}", VUtil.GetString(5604));
            }
        });

    [PictureFact]
    public void A_long_reward_list_scrolls() => Shoot("result-rich", 7.5f, () =>
        {
            Fought(won: true);
            // Four kinds are entered both as drops and as total rewards, on top of the money that
            // Fought has already added, to make the list long.
            foreach (
                eTypeLuckyGift kind in (ReadOnlySpan<eTypeLuckyGift>)
                    [eTypeLuckyGift.Consumable, eTypeLuckyGift.Boost, eTypeLuckyGift.Event, eTypeLuckyGift.PayMoney]
            )
            {
                Battle.AddItemDrop(new ConfigLuckyMissionGiftRecord { typeGift = kind, number = 2 });
                Battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = kind, number = 2 });
            }
        });

    [PictureFact]
    public void A_lost_mission_tells_what_would_help() => Shoot("result-lost", 9f, () => Fought(won: false));

    [PictureFact]
    public void The_offer_to_get_up_again() =>
        Shoot("you-are-down", 1f, () => GuiManager.instance.Show(GuiManager.instance.reviveUIController), showsResult: false);

    [PictureFact]
    public void A_new_rank() =>
        Shoot(
            "rank-up",
            2.5f,
            () =>
            {
                Game.userData.level = 12;
                Game.RankUp();
                GuiManager.instance.unlockItemUI.ShowMe();
            },
            showsResult: false
        );

    /// <summary>A mission won by the automatic player, seen from its last shot to the map.</summary>
    [PictureFact]
    public void The_end_of_a_real_mission()
    {
        // Every moment plays the mission again from the map. A row holds the picture's name, the
        // condition that marks the moment and the seconds to wait after it.
        foreach (
            (string moment, Func<bool> hasCome, float later) in ((string, Func<bool>, float)[])
                [
                    ("won", () => Game.isGameEnded, 0.9f),
                    ("told", () => Game.isGameEnded, 7f),
                    ("leaving", () => Game.gameCurState == GameState.GAME_STATE_LOADING_MAP, 0.4f),
                    ("promoted", () => Game.showingLevelUpUI, 2.4f),
                ]
        )
        {
            Screenshot shot = Studio.Shot($"road-{moment}", () =>
            {
                Scenes.Load((int)SceneID.Map);
                Until(() => VSystem.instance?.goSuperMenu != null);
                Game.SuperMenuPlay();
                Until(IsOnMap);
                Game.userData.XP = 170;
                Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = true;
                Game.regionManager.StartMission(1, RegionMissionType.Main);
                // Automatic processing stays on until the mission is left or the moment has come,
                // and is then switched off so that it can't carry the game further. For "won" the
                // second wait ends at once; for "promoted" the first can end when the map loads,
                // and the second then waits for the level-up screen.
                Until(() => Game.gameCurState == GameState.GAME_STATE_LOADING_MAP || hasCome());
                Game.autoPlay.isAutoProcessMission = false;
                Until(hasCome);
                Run.Current.StepFor(later);
            });
            Assert.True(shot.Contrast > 0.05, $"{moment}: contrast {shot.Contrast}");
        }
    }

    private static bool IsOnMap() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle;

    /// <summary>
    /// Sets the outcome that the result screen is to report. It needs the game and battle objects,
    /// so it can run only after Stand.
    /// </summary>
    private static void Fought(bool won)
    {
        Game.isWin = won;
        (ControlResult.zombieKilled, ControlResult.headShots, ControlResult.comboKillBonus) = won ? (47, 180, 60) : (19, 40, 10);
        Battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.GameMoney, number = won ? 240 : 50 });
        Game.regionManager.curRegion.curMissionId = won ? 1 : 14;
        Game.regionManager.curRegion.curMissionType = RegionMissionType.Main;
    }

    /// <summary>
    /// Makes one picture per screen size, such as "victory-1280x720". The scene is built afresh
    /// each time, so the callback runs three times and must not rely on what it did before.
    /// </summary>
    private static void Shoot(string name, float after, Action fight, bool showsResult = true)
    {
        foreach ((int width, int height) in screens)
        {
            Screenshot shot = Studio.Shot($"{name}-{width}x{height}", () =>
            {
                Studio.Resize(width, height);
                Stand();
                fight();
                if (showsResult)
                {
                    GuiManager.instance.Show(GuiManager.instance.uiResultControl);
                }

                Run.Current.StepFor(after);
                // Checked inside the scene's own action, while the screen is still laid out at
                // this size.
                Assert.Empty(LayoutCheck.Faults());
            });
            Assert.True(shot.Contrast > 0.05, $"{name}: contrast {shot.Contrast}");
        }
    }

    /// <summary>
    /// Puts the game into the middle of a battle without playing one. The system gets a step to
    /// start up before its fields are set, and a second step lets the new state take hold before
    /// the player is placed.
    /// </summary>
    private static void Stand()
    {
        VSystem game = new SceneObject("System").Add<VSystem>();
        Run.Current.Step();
        Street.Instantiate();
        game.curSceneID = SceneID.City_Corner;
        game.missiontype = MissionType.RegionMission;
        game.curRegionBattleId = 1101;
        // The battle itself is switched off, so that it doesn't go on while the screens are shown.
        Battle.On = false;
        // Current and next state are set together, so that no change of state is left pending.
        game.gameCurState = game.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        game.isGameStarted = true;
        Run.Current.Step();
        Find.One<LogoController>()?.Object.DestroyNow();
        game.player!.Init();
        game.player.Object.LocalPosition = new Vector3(0.1f, 1.62f, -3.3f);
        game.player.SetPlayerRotation(Quaternion.Identity);
    }
}
