/*
 * Checks what the player sees during a battle: which parts appear, when warnings and hints come
 * and go, and how bars, clocks and numbers move. Tests set fields of the battle directly, run
 * simulated frames and then find objects by path or name; those that need a particular gun or a
 * target use ShootingRange instead of HudFixture. Many parts are hidden by shrinking them and not
 * by switching them off, which is why scale is measured so often. Waits are chosen to fall just
 * before or just after the end of an animation, so changing a duration in the HUD means changing
 * the numbers here.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events.Exchange;
using SableFen.Game.Fx;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Tests.Battle;

/// <summary>What the battle's HUD shows, when, and for which kind of battle.</summary>
public sealed class HudTests
{
    /// <summary>
    /// The expected names follow the order of the parts array below. Rage appears only once the
    /// furthest region is 2, PvP offers a gun change in its place, and Scanning is in no row
    /// because it has to stay hidden in all of them.
    /// </summary>
    [Theory]
    [InlineData(MissionType.RegionMission, RegionMissionType.Main, 1, "BtnGrenades BtnAidKit")]
    [InlineData(MissionType.RegionMission, RegionMissionType.Main, 2, "BtnGrenades BtnAidKit BtnPow")]
    [InlineData(MissionType.RegionMission, RegionMissionType.PvP, 2, "BtnGrenades BtnAidKit BtnChangeGun")]
    [InlineData(MissionType.RegionMission, RegionMissionType.WorldOps, 2, "BtnGrenades BtnAidKit BtnPow Score WorldOpsTime")]
    [InlineData(MissionType.CrossbowEventTrialZombie, RegionMissionType.Main, 2, "BtnPow Score")]
    [InlineData(MissionType.AR, RegionMissionType.Main, 2, "BtnGrenades BtnAidKit ARScore")]
    public void Each_kind_of_battle_shows_its_own_parts(MissionType mission, RegionMissionType region, int furthest, string shown)
    {
        using var stage = new HudFixture(mission, region, furthest);
        string[] parts =
        [
            "Corners/Supplies/BtnGrenades",
            "Corners/Supplies/BtnAidKit",
            "Corners/Supplies/BtnPow",
            "Corners/Gun/BtnChangeGun",
            "Middle/Score",
            "Middle/WorldOpsTime",
            "Middle/Scanning",
            "Corners/Mission/ARScore",
        ];
        // Only the last piece of a path is compared: "Corners/Gun/BtnChangeGun" becomes
        // "BtnChangeGun".
        Assert.Equal(shown, string.Join(' ', parts.Where(stage.Shows).Select(path => path[(path.LastIndexOf('/') + 1)..])));
        Assert.DoesNotContain(LayoutCheck.Faults(), fault => fault.Contains("MainUI", StringComparison.Ordinal));
    }

    /// <summary>
    /// The stored number says how often the hint was given. From 0 it is shown and becomes 1; from
    /// 1 it is not shown and stays 1, so both rows end with the same number.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void The_first_arrow_after_the_first_kill_is_explained_once(int timesExplained, bool isExplained)
    {
        using var stage = new HudFixture(before: () => Preferences.SetInt("hint_arrows", timesExplained));
        stage.Game.isShowFirstPlay = true;
        GuiManager.instance.Show(GuiManager.instance.radaController);
        // Five units behind the camera is out of sight, which is what calls for an arrow.
        var behind = new SceneObject("Behind") { Position = Camera.Main!.Object.Position - Camera.Main.Object.Forward * 5f };
        GuiManager.instance.radaController.rada!.CreateRadaEffect(behind, 0f);
        stage.Pass(1f);
        // The arrow alone explains nothing yet: the hint also waits for the first kill.
        Assert.Null(Find.Named("BeginnersHint"));
        stage.Battle.currentZombieDestroyed = 1;
        stage.Pass(1f);
        Assert.Equal(isExplained, Find.Named("BeginnersHint") != null);
        Assert.Equal(1, Preferences.GetInt("hint_arrows"));
    }

    /// <summary>
    /// The same plate is written with a short, a long and again the short text. If letters were
    /// fitted to each text, or a smaller size stuck after the long one, the three heights would
    /// differ.
    /// </summary>
    [Fact]
    public void A_hint_has_letters_of_one_size_whatever_was_said_before()
    {
        using var stage = new HudFixture();
        string[] hints =
        [
            "You cannot die in your first missions.",
            "Arrows point to zombies out of your sight. The red ones are near.",
            "You cannot die in your first missions.",
        ];
        float[] heights =
        [
            .. hints.Select(hint =>
            {
                SceneObject plate = stage.Hud.Object.Child("Corners/Body/BeginnersHint")!;
                plate.Get<HintPlate>()!.Write(hint);
                return plate.Child("Text")!.Get<Label>()!.TextHeight;
            }),
        ];
        Assert.All(heights, height => Assert.Equal(heights.Max(), height));
    }

    /// <summary>What outlives a battle steps before all that the next one brings.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_mark_stays_on_its_target_while_a_shot_shakes_the_view(bool isLaterBattle)
    {
        using var range = new ShootingRange(GUNID.M1911);
        EffectPoolManager.instance.ShowHPBarZB(range.Zombie(new Vector3(1f, 0f, 6f)).Object, 0.5f, ShowHPType.Total);
        // Switching the weight off and on puts it behind the health bar in the order of stepping,
        // as in a later battle where the pooled bar is older than the gun.
        if (isLaterBattle)
        {
            range.Gun.Weight!.On = false;
            range.Gun.Weight.On = true;
        }

        range.Pass(0.1f);
        range.Gun.Weight!.Kick(1f, isHeld: false);
        range.Step();
        SceneObject bar = Find.One<HealthBar>()!.Object;
        Vector3 before = bar.Position;
        Run.Current.Step(0f); // Nothing moves, so it has to be there already.
        // A bar that had followed the view of the previous frame would jump to its right place in
        // the empty step. The limit is a hundredth of a display unit.
        Assert.InRange(Vector3.Distance(before, bar.Position) * Display.UnitsPerMetre, 0f, 0.01f);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void The_first_sniper_mission_tells_how_to_use_the_scope(int mission, bool isTold)
    {
        using var range = new ShootingRange(GUNID.Sniper_AWM);
        range.Game.missiontype = MissionType.Sniper;
        range.Game.userData.CurMissionSniper = mission;
        range.Pass(2f);
        // Two seconds without a zombie bring no hint, even in the first mission. It appears once
        // one is active.
        Assert.Null(Find.Named("BeginnersHint"));
        Gameplay.instance.currZombieActive = 1;
        range.Pass(0.2f);
        Assert.Equal(isTold, Find.Named("BeginnersHint") != null);
        // Zooming is what the hint asks for, so it has to take the hint away. In the second row
        // there was none, and the end is the same.
        range.Gun.SniperZoom();
        range.Pass(0.5f);
        Assert.Equal((true, null), (range.Gun.isZoomCam, Find.Named("BeginnersHint")));
    }

    [Fact]
    public void While_the_story_waits_for_a_reload_the_trigger_makes_its_tip_swell()
    {
        using var stage = new HudFixture();
        TutorialDarkNode overlay = TutorialManager.tutorialDarkNode;
        // The story line that waits for a reload, together with isStopShooting, turns a pull of
        // the trigger into a reminder.
        overlay.Show(null, new StoryLineConfig { idControl = "ONCLICK_RELOAD" });
        TutorialManager.instance.isStopShooting = true;
        stage.Pass(0.1f);
        SceneObject tip = overlay.Object.Child("Tip")!;
        Assert.Equal(1f, tip.LocalScale.X);
        stage.Hud.OnFireBtnPressEvent(true);
        // Short enough to catch the tip while it is swollen.
        stage.Pass(0.05f);
        Assert.InRange(tip.LocalScale.X, 1.1f, 1.3f);
    }

    /// <summary>
    /// No frame runs between HideAll and the checks, so hiding has to work at once. The HUD's own
    /// parts are switched off, while the radar only shrinks to nothing.
    /// </summary>
    [Fact]
    public void The_end_of_a_battle_hides_the_radar_and_the_dark_ends_with_the_rest()
    {
        using var stage = new HudFixture();
        GuiManager.instance.Show(GuiManager.instance.radaController);
        SceneObject radar = GuiManager.instance.radaController.rada!.Object;
        Assert.Equal(1f, radar.LocalScale.X);
        Assert.Equal(1f, ImageEffects.Current.DarkEnds);
        stage.Hud.HideAll();
        Assert.DoesNotContain(stage.Hud.Object.Children, part => part.Active);
        Assert.InRange(radar.LocalScale.X, 0f, 0.01f);
        Assert.Equal(0f, ImageEffects.Current.DarkEnds);
    }

    /// <summary>The camera leaves the player, so nothing that follows the fight belongs on the picture.</summary>
    [Fact]
    public void The_cutscene_of_a_victory_has_the_picture_to_itself()
    {
        using var stage = new HudFixture();
        GuiManager screens = GuiManager.instance;
        (GuiController Part, SceneObject Seen)[] parts =
        [
            (screens.comboController, screens.comboController.combo!.Object),
            (screens.shotPopupController, screens.shotPopupController.shotPopup!.Object),
            (screens.giftController, screens.giftController.gift!.Object),
        ];
        // The timeline does nothing for 4 seconds. It only has to be still running one second
        // after the win.
        Gameplay.instance.cutScene = new SceneObject("Cutscene");
        Gameplay.instance.cutScene.Add<Timeline>().During(0f, 4f, _ => { });
        VNofitication.instance.ShowAchi("Achievement earned", "Clean shot 1");
        stage.Pass(0.5f);
        Assert.True(VNofitication.instance.IsSeen);
        // Handed in while the first message is on view, so the later check also shows that no
        // second one follows it into the cutscene.
        VNofitication.instance.ShowQuest("Quest complete", "Headshots: 50");
        var tokens = new SceneObject("Tokens");
        EventItemDropController.AddTo(tokens);
        tokens.Get<EventItemDropController>()!.Init(new Texture(1, 1, [255, 255, 255, 255]));
        // Proves that the token was visible before the win, without which the check after it would
        // mean nothing.
        Assert.True(tokens.Children[0].Active);
        Gameplay.instance.Win("");
        stage.Pass(1f);
        Assert.True(Gameplay.instance.isPlayCutScene);
        Assert.False(VNofitication.instance.IsSeen);
        Assert.False(tokens.Children[0].Active);
        Assert.All(parts, part => Assert.InRange(part.Seen.LocalScale.X, 0f, 0.01f));
    }

    /// <summary>
    /// The line is compared with the HUD's own worldOpsMaxScore, so the test holds whatever score
    /// the server info leads to.
    /// </summary>
    [Fact]
    public void A_World_Ops_battle_opens_with_the_score_to_reach()
    {
        using var stage = new HudFixture(region: RegionMissionType.WorldOps);
        stage.Hud.ShowOpening();
        Assert.Contains(stage.Hud.Object.GetBelow<OpeningLines>()!.Object.GetAllBelow<Label>(), line =>
            line.Text == $"Score for a better chest: {stage.Hud.worldOpsMaxScore}"
        );
    }

    [Fact]
    public void A_mod_in_a_slot_has_an_icon_that_jumps_when_it_works()
    {
        // The mod has to be in its slot before the battle starts, since the HUD is expected to
        // have its icon already when the fixture is done.
        using var stage = new HudFixture(region: RegionMissionType.WorldOps, before: () =>
        {
            ModManager.Instance.ReceiveMod(3, 10);
            ModManager.Instance.EquipMod(ModManager.Instance.modInventoryData[0]);
        });
        SceneObject icon = Assert.Single(stage.Hud.moditemdic).Value.Object;
        Assert.Equal(1f, icon.LocalScale.X);
        // Whether a mod works is a matter of chance, so it is asked until it says yes, at most
        // 1000 times. The icon must already be larger when that answer comes, before any frame has
        // run.
        for (int tries = 0; tries < 1000 && !ModManager.Instance.IsActiveMod(ModType.FreezeZombie, checkWQ: true); tries++) { }

        Assert.True(icon.LocalScale.X > 1f);
        stage.Pass(1.1f);
        Assert.Equal(1f, icon.LocalScale.X, 0.001f);
    }

    /// <summary>
    /// Three of ten kills is 0.3. Half a second in, the bar should be about half way, near 0.15,
    /// and after 1.2 seconds it has to stand at the full value.
    /// </summary>
    [Fact]
    public void Kills_run_up_the_bar_within_a_second()
    {
        using var stage = new HudFixture();
        stage.Battle.totalZombie = 10;
        stage.Hud.SetProgressVisible(true);
        stage.Battle.currentZombieDestroyed = 3;
        Meter bar = stage.Hud.Object.Child("Corners/Gun/Line/MissionProgress/Meter")!.Get<Meter>()!;
        stage.Pass(0.5f);
        Assert.InRange(bar.Value, 0.12f, 0.18f);
        stage.Pass(0.7f);
        Assert.Equal(0.3f, bar.Value, 0.001f);
    }

    /// <summary>
    /// Pass counts real seconds although the clock runs at a fifth of its speed. One step and 3.3
    /// seconds stay below 3.5, and another 0.4 goes beyond it. Then the win is shown and the clock
    /// is back at full speed.
    /// </summary>
    [Fact]
    public void The_last_hit_takes_three_and_a_half_real_seconds_and_wins()
    {
        using var stage = new HudFixture();
        stage.Battle.Win("", showsLastShot: true);
        stage.Step();
        Assert.Equal(0.2f, Clock.Scale);
        stage.Pass(3.3f);
        Assert.False(stage.Battle.showwingame);
        stage.Pass(0.4f);
        Assert.Equal((true, 1f), (stage.Battle.showwingame, Clock.Scale));
        // The volume is read one frame later than the clock's speed, as it follows only then.
        stage.Step();
        Assert.Equal(1f, SoundOutput.Volume);
    }

    /// <summary>
    /// One kill pays nothing, and from two on the sum is the same 10, however many fall. Only
    /// rewards of the GameMoney type are added up.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 10)]
    [InlineData(7, 10)]
    public void Several_killed_at_once_pay_cash(int kills, int cash)
    {
        using var stage = new HudFixture();
        stage.Hud.CheckMultiKill(kills);
        Assert.Equal(
            cash,
            stage.Battle.totalReward.Where(reward => reward.typeGift == eTypeLuckyGift.GameMoney).Sum(reward => reward.number)
        );
    }

    /// <summary>
    /// Maximum health is 100, and 30 is the first value that counts as low. At 20 a supply is
    /// pointed to: a grenade when 8 zombies are near and one is left, otherwise an aid kit. With
    /// neither in stock only the warning remains.
    /// </summary>
    [Theory]
    [InlineData(100, 3, 3, 0, "")]
    [InlineData(31, 3, 3, 0, "")]
    [InlineData(30, 3, 3, 0, "low")]
    [InlineData(20, 2, 1, 8, "low grenade")]
    [InlineData(20, 2, 1, 5, "low aid")]
    [InlineData(20, 0, 1, 8, "low aid")]
    [InlineData(20, 0, 0, 8, "low")]
    public void Low_health_warns_and_points_to_what_helps(int health, int grenades, int kits, int alive, string warnings)
    {
        using var stage = new HudFixture();
        stage.Player.grenadesCount = grenades;
        stage.Player.aidKitCount = kits;
        stage.Battle.currZombieActive = alive;
        stage.Player.curHP = health;
        stage.Pass(0.1f);
        string seen = string.Join(
            ' ',
            new[]
            {
                stage.Battle.isPlayerLowHP ? "low" : "",
                stage.Shows("Corners/Supplies/BtnGrenades/Hint") ? "grenade" : "",
                stage.Shows("Corners/Supplies/BtnAidKit/Hint") ? "aid" : "",
            }.Where(word => word.Length > 0)
        );
        Assert.Equal(warnings, seen);
        // The tip and the low health flag have to agree in every row, not only in the low ones.
        Assert.Equal(stage.Battle.isPlayerLowHP, stage.Shows("LowHealth/Tip"));
        // Pressing the aid kit button has to leave no hint behind, also where it was the grenade
        // that was pointed to.
        stage.Hud.BtnAidKitOnClick();
        stage.Pass(0.1f);
        Assert.False(stage.Shows("Corners/Supplies/BtnGrenades/Hint") || stage.Shows("Corners/Supplies/BtnAidKit/Hint"));
    }

    /// <summary>
    /// The limit is the same 30 as for the warning, but at 0 the heart is silent.
    /// </summary>
    [Theory]
    [InlineData(100, false)]
    [InlineData(31, false)]
    [InlineData(30, true)]
    [InlineData(0, false)]
    public void The_heart_is_heard_for_as_long_as_health_is_low(int health, bool isHeard)
    {
        using var stage = new HudFixture();
        bool Beats() =>
            SoundManager
                .instance.Object.GetAllBelow<SoundSource>()
                .Any(source => source.IsPlaying && source.Clip!.Name == "Sound/Player/LowHealth");

        stage.Player.curHP = health;
        // Five looks, a second apart, show that the sound goes on and does not end after one beat.
        for (int second = 0; second < 5; second++)
        {
            stage.Pass(1f);
            Assert.Equal(isHeard, Beats());
        }

        // A pause silences the heart and resuming brings it back only if health is still low. Full
        // health then ends it for good.
        stage.Game.PauseGame();
        stage.Pass(0.1f);
        Assert.False(Beats());
        stage.Game.ResumeGame();
        stage.Pass(0.1f);
        Assert.Equal(isHeard, Beats());
        stage.Player.curHP = stage.Player.maxHP;
        stage.Pass(0.1f);
        Assert.False(Beats());
    }

    [Fact]
    public void Ten_headshots_make_the_rage_ready_once()
    {
        using var stage = new HudFixture();
        // Nine gains of 0.1 make 0.9, which is not enough. The tenth is 0.11, so the sum of 1.01
        // cannot fall short through rounding.
        for (int i = 0; i < 9; i++)
        {
            stage.Hud.GiveBonusRage(0.1f);
        }

        stage.Pass(1.2f);
        Assert.False(stage.Hud.ReadyForRage());
        stage.Hud.GiveBonusRage(0.11f);
        stage.Pass(1.2f);
        Assert.True(stage.Hud.ReadyForRage());
        Assert.NotNull(Find.Named("BeginnersHint"));

        // The rage is spent and the slowing begins within the call, before another frame. The hint
        // that offered it goes during the second that follows.
        stage.Hud.BtnPowOnClick();
        Assert.Equal((false, Gameplay.eZombiesState.BeginSlow), (stage.Hud.ReadyForRage(), stage.Battle.zombiesState));
        stage.Pass(1f);
        Assert.Equal(1f, Find.Named("PowPanel")!.LocalScale.X, 0.01f); // Nobody is there yet: its time waits.
        Assert.Null(Find.Named("BeginnersHint"));
    }

    /// <summary>They are strongest at their own edges, which must lie outside.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    [InlineData(3840, 1080)]
    public void What_colours_the_edges_of_the_window_has_none_inside_it(int width, int height)
    {
        using var stage = new HudFixture();
        // The window changes size after the HUD is up, so the effects have to measure it when they
        // start and not at the start of the battle.
        Display.Resize(width, height);
        stage.Hud.GiveBonusRage(1f);
        stage.Pass(1.2f);
        stage.Hud.BtnPowOnClick();
        AssertCovers("RageFire");
        // Checked again while the fire fades, since an effect that shrinks as it leaves would draw
        // its edges into the view.
        stage.Hud.BeginDisableFireEffect();
        AssertCovers("RageFire");
        stage.Hud.BehitVenom(5f);
        AssertCovers("Blur");

        void AssertCovers(string name)
        {
            Widget edges = Find.Named(name)!.Get<Widget>()!;
            // Twenty frames, a third of a second, so that growing or pulsing cannot uncover an
            // edge between two looks.
            for (int frame = 0; frame < 20; frame++)
            {
                stage.Step();
                // The widget's own size is multiplied by its scale in the scene and turned into
                // display units, to compare with the window. One unit may be missing through
                // rounding.
                Vector3 size = new Vector3(edges.Size, 0f) * edges.Object.Scale * Display.UnitsPerMetre;
                Assert.True(size.X >= Display.Size.X - 1f && size.Y >= Display.Size.Y - 1f, $"{name} is {size.X} x {size.Y}.");
            }
        }
    }

    [Fact]
    public void A_battle_without_rage_never_offers_it()
    {
        using var stage = new HudFixture();
        // The fixture sets this to 1, which allows rage. At 0 even three times the full amount
        // must not make it ready.
        stage.Battle.currBattle!.powDamageReceived = 0;
        stage.Hud.GiveBonusRage(3f);
        stage.Pass(2f);
        Assert.False(stage.Hud.ReadyForRage());
    }

    [Fact]
    public void World_ops_are_won_by_points_or_by_the_clock()
    {
        using var stage = new HudFixture(region: RegionMissionType.WorldOps);
        // After one frame about 125.88 seconds are left. The clock cuts the fraction off and shows
        // 02:05; rounding would give 02:06.
        stage.Hud.worldOpsTimeRemaining = 125.9f;
        stage.Step();
        Assert.Equal("02:05", stage.Text("Middle/WorldOpsTime"));
        stage.Hud.AddWorldOpsScore(60);
        Assert.False(stage.Battle.IsDecided);
        stage.Hud.worldOpsTimeRemaining = 0.01f;
        int ends = 0;
        // The right outcome and reason add 1, anything else adds 10. A total of 1 therefore proves
        // that the battle ended once, and for this reason.
        stage.Battle.Ended += (outcome, reason) =>
            ends += outcome == Gameplay.Outcome.Won && reason == "missionOverTime" ? 1 : 10;
        stage.Pass(0.2f);
        Assert.Equal(1, ends);
    }

    /// <summary>
    /// Three seconds were asked for, so the alert is still at least full size at 2.9 and gone at
    /// 3.1.
    /// </summary>
    [Fact]
    public void An_alert_pulses_for_as_many_seconds_as_asked()
    {
        using var stage = new HudFixture();
        stage.Hud.ActiveAlert(3, "Alert", 32, "FF0000", 100f);
        SceneObject alert = stage.Hud.Object.Child("Middle/Titles/Alert")!;
        stage.Pass(2.9f);
        Assert.True(alert.LocalScale.X >= 1f);
        stage.Pass(0.2f);
        Assert.True(alert.LocalScale.X < 0.01f);
    }

    /// <summary>
    /// A larger clip takes more room, so the bar moves further to the left: from -100 with 8 rounds
    /// to -143 with 100.
    /// </summary>
    [Theory]
    [InlineData(8, -100f)]
    [InlineData(30, -120f)]
    [InlineData(100, -143f)]
    public void The_kills_bar_makes_room_for_the_clip(int clip, float x)
    {
        using var stage = new HudFixture();
        stage.Hud.UpdateMissionProgressPos(new UpgradeWeaponRecord { maxClip = (ushort)clip });
        Assert.Equal(x, stage.Hud.Object.Child("Corners/Gun/Line/MissionProgress")!.LocalPosition.X);
    }

    /// <summary>Right beside a level arm, 132 reads as -132.</summary>
    [Fact]
    public void A_damage_number_stands_in_no_line_with_the_crosshairs_arms()
    {
        const int SubmachineGun = 1;
        using var range = new ShootingRange(SubmachineGun);
        range.Game.userData.showDamageType = (int)eShowDamage.Alway;
        foreach (float spread in (float[])[0f, 10f, 25f])
        {
            range.Hud.targetPanel.UpdateAccuracy(spread);
            // The hit lies straight ahead of the camera, behind the middle of the crosshair, where
            // the number and the arms are most likely to meet.
            GuiManager.instance.ShowDamage(132, false, Camera.Main!.Object.Position + Camera.Main.Object.Forward * 5f, true);
            range.Step();
            SceneObject number = Assert.Single(Find.All<ShowDamage>()).Object;
            Vector3 place = number.Position * Display.UnitsPerMetre;
            Area ink = number.Get<Label>()!.TextBounds,
                arms = range.Hud.targetPanel.LevelArms;
            // Makes sure that the measured arms really open with the spread, or the comparison
            // below would be made with the wrong area.
            Assert.True(arms.Right > 10f + spread, $"{arms}");
            // Either is enough: the number stands clear above or below the arms, by more than half
            // of both heights together, or it begins more than 8 units beyond the right arm.
            Assert.True(
                MathF.Abs(place.Y) > (arms.Height + ink.Height) / 2f || MathF.Abs(place.X) - ink.Width / 2f > arms.Right + 8f,
                $"Spread {spread}: {ink} at {place}, and the arms {arms}."
            );
            // Gives the number time to go, because the next round expects to find exactly one.
            range.Pass(1f);
        }
    }

    [Fact]
    public void The_crosshair_takes_its_pieces_from_the_gun_and_opens_with_its_spread()
    {
        using var stage = new HudFixture();
        TargetPanel panel = stage.Hud.targetPanel;
        // Only the upper and the upper right piece are described. The other six of the eight have
        // to be derived from them.
        panel.SetTypeTarget(
            new UpgradeWeaponRecord
            {
                typeTarget = eTypeTarget.Eight,
                spriteUp = 1,
                spriteUpRight = 3,
                upLocalY = 20,
                upRightLocalY = 14,
            }
        );
        stage.Pass(0.6f);
        Assert.Equal(
            "Up Right Down Left UpRight DownRight UpLeft DownLeft",
            string.Join(' ', panel.Object.Children.Where(piece => piece.Active).Select(piece => piece.Name))
        );
        // The spread is added to the gun's distance: 14 stands for none, so 20 means that the
        // crosshair is open by 6 at this moment.
        Assert.Equal(20f, panel.Object.Child("UpRight")!.LocalPosition.X, 0.01f);
        panel.UpdateAccuracy(0f);
        Assert.Equal(14f, panel.Object.Child("UpRight")!.LocalPosition.X, 0.01f);
        panel.UpdateAccuracy(5f);
        // With a spread of 5 the straight pieces stand at 20 + 5 and the slanted ones at 14 + 5.
        // Left is the mirror of Up, which gives -25.
        Assert.Equal((-25f, 19f), (panel.Object.Child("Left")!.LocalPosition.X, panel.Object.Child("UpLeft")!.LocalPosition.Y));
    }

    /// <summary>
    /// 65.25 seconds are one minute, 5 seconds and 25 hundredths. Hundredths below ten are written
    /// without a leading zero, and none at all reads "00" alone but "0" in the joined text.
    /// </summary>
    [Theory]
    [InlineData(65.25f, "01", "05", "25", "01:05:25")]
    [InlineData(3.05f, "00", "03", "5", "00:03:5")]
    [InlineData(2f, "00", "02", "00", "00:02:0")]
    public void Times_are_written_in_pairs(float seconds, string minutes, string rest, string hundredths, string all) =>
        Assert.Equal(
            (minutes, rest, hundredths, all),
            (
                VSystem.ParseMinute(seconds),
                VSystem.ParseSecond(seconds),
                VSystem.ParseMilisecond(seconds),
                VSystem.ParseToMSMS(seconds)
            )
        );

    [Fact]
    public void A_gun_that_comes_hot_into_the_battle_does_less_damage_and_says_so()
    {
        const int Rifle = 1;
        // The profile is changed in the hook, so the battle already starts with the rifle in the
        // first slot and its heat stored.
        using var stage = new HudFixture(before: () =>
        {
            UserData profile = VSystem.instance.userData;
            profile.equipedItems[DataPlayerDefault.Default_SlotEqui1] = Rifle;
            profile.guns[Rifle] = new InfoGun { gun_id = Rifle };
            int whole = ConfigManager.instance.configUpgradeItem.GetConfigById(Rifle)!.ThoiGianNguoiOH100;
            // Heat is stored as the moment at which the gun will be cool. Here that is 60 percent
            // of the whole time ahead, which costs a quarter of the damage.
            profile.inventoryOverHeat[Rifle] = $"{VUtil.GetNumberOfSecondsFromMilestone() + (whole * 60 / 100)}";
        });
        stage.Gun.Init(DataPlayerDefault.Default_SlotEqui1, first: true);
        Assert.Equal((int)(stage.Gun.gunConfig!.damage_ * 0.75f), stage.Gun.damage);
        Assert.Equal(("-25% DMG", true), (stage.Text("Corners/Gun/OverHeat/Loss"), stage.Shows("Corners/Gun/OverHeat/Heat")));
    }

    /// <summary>
    /// The challenge is the same in both rows, and only the kind of battle changes the words. The
    /// time follows them, so just the beginning is compared.
    /// </summary>
    [Theory]
    [InlineData(RegionMissionType.Main, "Hold out")]
    [InlineData(RegionMissionType.PvP, "Time left")]
    public void The_clock_says_what_it_counts(RegionMissionType region, string words)
    {
        using var stage = new HudFixture(region: region);
        stage.Hud.UpdateChallengeStatus(new ChallengeChecker { challengeType = ChallengeType.Survive, SurviveTime = 65f });
        Assert.StartsWith(words, stage.Text("Corners/Mission/ChallengeObjective"));
    }

    /// <summary>Those that everybody has in the first wave are gone by then.</summary>
    [Fact]
    public void A_gun_that_aims_itself_marks_its_targets_in_every_wave_of_an_AR_battle()
    {
        using var stage = new HudFixture(MissionType.AR);
        // Puts the battle beyond its first wave, where only the gun's AutoAim type can be the
        // reason for a mark.
        stage.Battle.currWaveBattle = 1;
        stage.Hud.gunConfigCur = new UpgradeWeaponRecord { gunType = (byte)GunType.AutoAim };
        FastCollider target = new SceneObject("Target")
        {
            Position = stage.Player.Object.Position + stage.Player.Object.Forward,
        }.Add<FastCollider>();
        // The target goes straight into the HUD's list, so the test does not depend on how targets
        // are found.
        stage.Hud.listTarget.Add(target);
        stage.Step();
        Assert.Equal(target, Assert.Single(Find.All<AutoTargetCrosshair>(), mark => mark.Object.ActiveInScene).myTarget);
    }

    [Fact]
    public void A_quiet_frame_makes_no_garbage()
    {
        using var stage = new HudFixture();
        stage.Pass(5f); // Past the start-up's delayed jobs.
        // The player is switched off so that only the rest of the battle is measured, and the
        // short wait lets the change settle before counting starts.
        stage.Player.Object.Active = false;
        stage.Pass(0.1f);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 120; i++)
        {
            stage.Step();
        }

        // The average may be up to 64 bytes a frame, about 7,680 over the 120 frames. Only this
        // thread's allocations are counted.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 120, 0, 64);
    }
}
