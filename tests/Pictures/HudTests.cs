/*
 * Takes pictures of the HUD by two routes. Shoot uses Stand, which puts a battle together by hand
 * with its Gameplay switched off, and repeats the moment at three screen sizes. Play uses
 * StartBattle, which goes through the menus into a real mission and lets it run for 14 seconds
 * first. In both, the test's own change comes last before the picture. Shoot checks the layout
 * itself, while Play leaves that to the test.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Gifts;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Progression;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using static SableFen.Screens.Moments;

namespace SableFen.Pictures;

/// <summary>The battle's HUD over a street at night, in the moments that a player meets.</summary>
public sealed class HudTests
{
    /// <summary>
    /// Two sizes at 16:9 and one at 4:3, where the HUD has less width for its height.
    /// </summary>
    private static readonly (int Width, int Height)[] screens = [(1280, 720), (1920, 1080), (1024, 768)];

    private static MainUIEvent Hud => MainUIEvent.Instance!;

    private static PlayerController Player => VSystem.instance.player!;

    [PictureFact]
    public void A_battle_begins() => Shoot("start", () => { });

    [PictureFact]
    public void A_fight_with_a_wide_crosshair() => Shoot("fight", () =>
        {
            Gameplay.instance.currentZombieDestroyed = 9;
            Gameplay.instance.currWaveBattle = 2;
            Player.curHP = 74;
            Player.gun.curBullet = 11;
            Player.gun.curRadius = 3f;
            // Comes after the counts above, so that the HUD is refreshed with the new numbers.
            Hud.UpdateTaget();
            Hud.GiveBonusRage(0.6f);
            Run.Current.StepFor(1f);
            // Raised after the long step, so only Shoot's last 0.2 seconds lie between this hit
            // and the picture.
            Gameplay.instance.numberOfShootedAmmoOnZombie++;
        });

    [PictureFact]
    public void Low_health() => Shoot("low-health", () =>
        {
            Player.curHP = 14;
            Player.gun.curBullet = 4;
            Player.grenadesCount = 0;
        });

    /// <summary>The first missions cannot be lost, and say so; a large wave is announced.</summary>
    [PictureFact]
    public void A_beginner_is_bitten_as_the_large_wave_comes() => Shoot("beginner", () =>
        {
            VSystem.instance.isShowFirstPlay = true;
            VSystem.instance.userData.curStepStories[2] = 0;
            Player.curHP = 1;
            Hud.ActiveAlert(3, "Alert", 32, "FF0000", 100f);
            Hud.ShowLargeWave();
            Run.Current.StepFor(1.4f);
        });

    [PictureFact]
    public void Rage_is_ready_then_runs()
    {
        // Gives the whole bonus at once, then 1.2 seconds for the HUD to show it.
        void Fill()
        {
            Hud.GiveBonusRage(1f);
            Run.Current.StepFor(1.2f);
        }

        Shoot("rage-ready", Fill);
        Shoot("rage", () =>
        {
            // Filled again, because each Shoot builds its battle from nothing.
            Fill();
            Hud.BtnPowOnClick();
            // Written after the click, so these values are the ones that stand when the steps
            // below run.
            Player.pow = true;
            Gameplay.instance.currentTimePow = 1.73f;
            Run.Current.StepFor(0.6f);
        });
    }

    [PictureFact]
    public void A_boss_comes() => Shoot("boss", () =>
        {
            Hud.SetProgressVisible(false);
            // No boss is spawned: the test writes straight into the bar's parts. They are found by
            // path, so renaming one of them breaks this test.
            SceneObject boss = Hud.Object.Child("Middle/Boss")!;
            boss.Child("Health")!.Get<Meter>()!.Value = 0.62f;
            boss.Child("Armour")!.Get<Meter>()!.Value = 0.4f;
            boss.Child("Name")!.Get<Label>()!.Text = "The Stevedore";
            Hud.ActiveAlert(3, "Alert", 32, "FF0000", 100f);
        });

    [PictureFact]
    public void All_notices_come_at_once() => Shoot("notices", () =>
        {
            Hud.SetProgressVisible(false);
            Hud.Object.Child("Middle/Boss/Name")!.Get<Label>()!.Text = "The Stevedore";
            Hud.Object.Child("Corners/Mission/Wave")!.Get<Label>()!.Text = "Wave 3 of 4";
            Hud.ShowOpening();
            VNofitication.instance.ShowAchi("Achievement", "Kill 500 zombies");
            // The notices start in stages. In the picture the opening and the achievement are 1.3
            // seconds old, the alert 0.7 and the popups 0.2.
            Run.Current.StepFor(0.6f);
            Hud.ActiveAlert(3, "Wave 3", 32, "FF0000", 100f);
            Run.Current.StepFor(0.5f);
            // The popup controller is shown before its shotPopup is used.
            GuiManager.instance.Show(GuiManager.instance.shotPopupController);
            ShotPopup popups = GuiManager.instance.shotPopupController.shotPopup!;
            popups.CreateShotEffect2((int)ePopup.HeadKill, default, 10);
            popups.CreateShotEffect2((int)ePopup.Fatal, default, 0);
            popups.CreateShotEffect2((int)ePopup.MultiKill, default, 10);
        });

    [PictureFact]
    public void The_menu_lies_over_the_battle() => Shoot("paused", () => Hud.IGMBtnOnClick());

    [PictureFact]
    public void Through_the_scope() => Shoot("scope", () =>
        {
            Hud.ShowZoomSniperUI(true);
            // The HUD and its slider are each given the same zoom, 0.4, so that the two agree.
            Hud.SetZoomValue(0.4f);
            Hud.zoomSlider.SetZoomSide(0.4f);
        });

    [PictureFact]
    public void A_mission_as_it_is_played()
    {
        Play("mission", () =>
        {
            Hud.SimulateFireButtonFressed(true);
            for (int i = 0; i < 90; i++)
            {
                // Aims before every step, since the zombies keep moving and the nearest may die.
                AimAtNearest();
                Run.Current.Step();
            }
        });
        Play("revive", () =>
        {
            Player.curHP = 1;
            // One point of health against a hit of 50. The attacker is the first spawned zombie,
            // so at least one must have come during Play's 14 seconds.
            Player.BeHit(50, (int)ZombieModel.Homeless, VSystem.instance.zombilePool.zombiesSpawned[0], null);
            Run.Current.StepFor(3f);
            Assert.Empty(LayoutCheck.Faults());
        });
    }

    [PictureTheory]
    [InlineData("lucy-hurt", 45, 0.3f)]
    [InlineData("lucy-dead", 500, 9f)]
    public void Lucy_is_attacked(string name, int damage, float later) => Play(name, () =>
        {
            Gameplay.instance.victims!.DecreaseHP(damage, VSystem.instance.zombilePool.zombiesSpawned[0]);
            Run.Current.StepFor(later);
            Assert.Empty(LayoutCheck.Faults());
        });

    [PictureFact]
    public void Zombie_drops()
    {
        // Drops three gifts side by side, 7 ahead. Both pictures use the same drop and differ only
        // in the wait: 0.85 seconds or 3.75.
        static void Drop(float seconds)
        {
            Gift gift = GuiManager.instance.giftController.gift!;
            foreach (
                (eTypeGiftReward kind, int value, float x) in ((eTypeGiftReward, int, float)[])
                    [
                        (eTypeGiftReward.GameMoney, 25, -1.4f),
                        (eTypeGiftReward.AidKit, 1, 0.2f),
                        (eTypeGiftReward.PayMoney, 2, 1.6f),
                    ]
            )
            {
                gift.CreateGift(
                    new ConfigGiftRewardRecord { typeGiftReward = kind, value = (ushort)value },
                    new Vector3(x, 0.5f, 7f),
                    false
                );
            }

            Run.Current.StepFor(seconds);
        }

        Play("gifts", () => Drop(0.85f));
        Play("gifts-paid", () => Drop(3.75f));
    }

    private static void Play(string name, Action change)
    {
        Screenshot shot = Studio.Shot($"hud-{name}", () =>
        {
            StartBattle(1101);
            // Time for zombies to come: tests take the first spawned one by index, which fails on
            // an empty list.
            Run.Current.StepFor(14f);
            change();
        });
        Assert.True(shot.Contrast > 0.05, $"{name}: contrast {shot.Contrast}");
    }

    /// <summary>
    /// Walks the game through its own states, waiting for each before it asks for the next. The
    /// caller must have a run in progress, and on return the battle has started.
    /// </summary>
    internal static void StartBattle(int battle)
    {
        Scenes.Load((int)SceneID.Map);
        // The instance may still be null in the first steps after the load, hence the question
        // mark.
        Until(() => VSystem.instance?.goSuperMenu != null);
        VSystem.instance.SuperMenuPlay();
        Until(() => VSystem.instance.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle);
        VSystem.instance.missiontype = MissionType.RegionMission;
        // Mission type and battle number are set before the loading state is requested below, so
        // that loading finds them.
        VSystem.instance.curRegionBattleId = battle;
        VSystem.instance.gameNextState = GameState.GAME_STATE_LOADING_SENCE;
        Until(() => LoadingManager.instance.IsHolding);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => VSystem.instance.isGameStarted);
    }

    /// <summary>
    /// Turns the player to the head of the nearest living zombie, and leaves the aim alone when
    /// there is none. Nearness is measured from the camera to the zombie's own position, not to its
    /// head.
    /// </summary>
    internal static void AimAtNearest()
    {
        Vector3 eye = Player.mainCamera.Object.Position;
        ZombieBase? nearest = VSystem
            .instance.zombilePool.zombiesSpawned.Where(zombie => !zombie.isDead())
            .MinBy(zombie => Vector3.Distance(zombie.Object.Position, eye));
        if (nearest?.headPart is { } head)
        {
            Vector3 direction = head.Object.Position - eye;
            // Pitch and yaw in degrees; 57.2958 is 180 divided by pi. Pitch is negative for a head
            // above the eye: one that is 1 up and 1 ahead gives pitch -45 and yaw 0.
            Player.SetPlayerRotation(
                Angles.ToRotation(
                    -MathF.Atan2(direction.Y, new Vector2(direction.X, direction.Z).Length()) * 57.2958f,
                    MathF.Atan2(direction.X, direction.Z) * 57.2958f
                )
            );
        }
    }

    /// <summary>
    /// The change runs once per screen size, each time on a new stand, so it must not count on
    /// anything left from the last run.
    /// </summary>
    private static void Shoot(string name, Action change)
    {
        foreach ((int width, int height) in screens)
        {
            Screenshot shot = Studio.Shot($"hud-{name}-{width}x{height}", () =>
            {
                // Resized before the stand is built, so the HUD is laid out for this size from the
                // start.
                Studio.Resize(width, height);
                Stand();
                Run.Current.StepFor(1.2f);
                change();
                Run.Current.StepFor(0.2f);
                // Checked inside the shot, while the scene still exists.
                Assert.Empty(LayoutCheck.Faults());
            });
            Assert.True(shot.Contrast > 0.05, $"{name}: contrast {shot.Contrast}");
        }
    }

    /// <summary>
    /// Builds a battle that looks started without playing one. The order matters: the system gets a
    /// step before the street is made, and the state is set before the second step, after which the
    /// player is initialised.
    /// </summary>
    private static void Stand()
    {
        VSystem game = new SceneObject("System").Add<VSystem>();
        Run.Current.Step();
        Street.Instantiate();
        game.curSceneID = SceneID.City_Corner;
        game.missiontype = MissionType.RegionMission;
        VSystem.instance.userData.regionStoreDatas.Add(new(2));
        Gameplay battle = Gameplay.instance;
        // With Gameplay off, the battle does not run on and change the numbers that a test writes.
        battle.On = false;
        battle.currBattle = new BattleConfig { powDamageReceived = 1, ChallengeId = 1 };
        battle.numberWaveBattle = 4;
        battle.totalZombie = 26;
        // Current and next state are made equal, so no change of state is pending.
        game.gameCurState = game.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        game.isGameStarted = true;
        Run.Current.Step();
        // The logo would cover the HUD; the question mark allows for there being none.
        Find.One<LogoController>()?.Object.DestroyNow();
        Player.Init();
        Player.Object.LocalPosition = new Vector3(0.1f, 1.62f, -3.3f);
        Player.SetPlayerRotation(Quaternion.Identity);
        Hud.SetProgressVisible(true);
    }
}
