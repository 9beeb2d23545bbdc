/*
 * Puts notices on the screen as a battle, its report, the revive screen or the map would, resizes
 * the display, and asks Collisions which boxes overlap. The battle tests build a HudFixture and
 * let time go by with Pass; those of the map step a Run. Most of the state is global (Gui,
 * VNofitication.instance, VSystem.instance), so a stage or run has to exist before anything is
 * shown. Where a missing notice would let a test succeed for nothing, BoxOf first proves that it
 * is visible.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Screens;
using static SableFen.Game.Tests.Battle.OverlayBoxes;

namespace SableFen.Game.Tests.Battle;

/// <summary>Whatever a battle has to say at once, no notice lies over another: in every language, from 4:3 to 21:9.</summary>
[Takes(50)]
public sealed class NoticePlacesTests
{
    private const string Hint = "Corners/Body/BeginnersHint";

    private static readonly (int Width, int Height)[] screens = [(1024, 768), (1280, 720), (2560, 1080)];

    private static GuiManager Gui => GuiManager.instance;

    public static TheoryData<Country_Use_Lang> Spoken => [.. Languages.Written.Select(language => language.Id)];

    [Theory]
    [MemberData(nameof(Spoken))]
    public void No_notice_lies_over_another(Country_Use_Lang language)
    {
        var faults = new List<string>();
        // Stages one kind of battle and adds its overlaps to faults, at each screen size. The
        // change runs before the parts are looked up and switched on, so it can prepare them but
        // need not show them. Parts are paths below the HUD.
        void Look(string battle, MissionType mission, RegionMissionType region, Action<HudFixture> change, params string[] parts)
        {
            using var stage = new HudFixture(mission, region, before: () => VSystem.instance.ChangeLang(language));
            change(stage);
            // Union, because a part such as Corners/Victim is also among the children of Corners.
            // Listed twice, it would be set against itself.
            SceneObject[] own = [.. parts.Select(part => PartOf(stage, part))],
                notices = [.. ShowWhatEveryBattleHas(stage).Union(own)];
            Array.ForEach(own, part => part.Active = true);
            SceneObject hint = PartOf(stage, Hint);
            string arrows = UiScreen.Say("Arrows point to zombies out of your sight. The red ones are near.");
            foreach ((int width, int height) in screens)
            {
                Display.Resize(width, height);
                hint.Active = false;
                // Collected into an array at once: a lazy sequence would be read only after the
                // hint is shown, and would measure the wrong state.
                string[] found = [.. Collisions(notices)];
                hint.Active = true; // It reaches over the supplies, farther than the health that it belongs to.
                hint.Get<HintPlate>()!.Write(arrows);
                // The second look adds the hint, without its parent Corners/Body, on which it may
                // lie, and without the notification. As that leaves out the whole of Body, the
                // armour inside it is checked by itself. Union also drops what both looks found,
                // so an overlap is reported once for each battle and size.
                faults.AddRange(
                    found
                        .Union(Collisions([hint, .. notices.Where(one => one != hint.Parent && one != Gui.Notify.Object)]))
                        .Union(Collisions([hint, PartOf(stage, "Corners/Body/Armour")]))
                        .Select(fault => $"{battle}, {width} x {height}: {fault}")
                );
            }
        }

        // The longest list: a boss, a victim and a hint together. The labels are filled by hand,
        // since no real boss or victim is in this battle.
        Look(
            "boss",
            MissionType.RegionMission,
            RegionMissionType.Main,
            stage =>
            {
                Write(stage, "Middle/Boss/Name", VUtil.GetString(5317));
                Write(stage, "Corners/Victim/Plate/Name", VUtil.GetString(5317));
                PartOf(stage, "Middle/BeginnersHint")
                    .Get<HintPlate>()!
                    .Write(UiScreen.Say("The thin bar is armour. It grows back."));
            },
            "Middle/Boss",
            "Middle/BeginnersHint",
            "Corners/Victim",
            "Middle/PowPanel"
        );
        Look(
            "rescue",
            MissionType.RegionMission,
            RegionMissionType.Main,
            _ =>
            {
                Victim her = Gameplay.instance.victims = Templates.Create("Prefab/Victim/Lucy")!.Get<Victim>()!;
                her.SetUp("Lucy", 1f, 100);
                her.NameId = 5317;
            },
            "Corners/Victim"
        );
        Look(
            "World Ops",
            MissionType.RegionMission,
            RegionMissionType.WorldOps,
            _ => { },
            "Middle/Score",
            "Middle/WorldOpsTime",
            "Middle/ModHud"
        );
        Look(
            "AR",
            MissionType.AR,
            RegionMissionType.Main,
            stage =>
            {
                // The search for a plane is begun and runs for four seconds before its parts are
                // switched on and measured.
                stage.Hud.StartDetectPlane();
                stage.Pass(4f);
            },
            "Middle/Scanning",
            "Middle/DetectPlaneCountdown",
            "Middle/BtnResetAR"
        );
        Look(
            "trial",
            MissionType.CrossbowEventTrialZombie,
            RegionMissionType.Main,
            stage => Write(stage, "Middle/ChallengeObjective", VUtil.GetString(5604)),
            "Middle/Score",
            "Middle/ChallengeObjective"
        );
        Look("endless", MissionType.Endless, RegionMissionType.Main, _ => { }, "Middle/PowPanel");
        // Asserted only here, so that one failure lists the overlaps of all six battles at all
        // three sizes.
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>A match has no waves, and so no title.</summary>
    [Fact]
    public void The_feed_of_a_match_leaves_the_hit_words_free()
    {
        using var stage = new HudFixture(region: RegionMissionType.PvP);
        BattlePlayer[] fighters =
        [
            .. Enumerable.Range(0, 2).Select(_ => new SceneObject("Fighter").Add<BattlePlayer>(one => one.On = false)),
        ];
        Array.ForEach(fighters, fighter => fighter.aliasName = "A name as long as names get");
        // Three kills in a row, so that the feed has several lines. They are read from Shown
        // further down, each as a notice of its own.
        for (int kill = 0; kill < 3; kill++)
        {
            Gui.pvpKillerLog.ShowPVPKiller(fighters[0], fighters[1], 10);
        }

        stage.Pass(0.4f);
        SceneObject words = ShowHitWords(ePopup.HeadKillPVP);
        Write(stage, "Corners/Mission/ChallengeObjective", VUtil.GetString(10546) + "\n02:10");
        SceneObject lesson = PartOf(stage, "Middle/MatchLesson");
        lesson.Active = true;
        SceneObject[] notices =
        [
            words,
            lesson,
            PartOf(stage, "Corners/Mission"),
            .. Gui.pvpKillerLog.Shown.Select(line => line.Object),
        ];
        foreach ((int width, int height) in screens)
        {
            Display.Resize(width, height);
            Assert.Empty(Collisions(notices));
        }
    }

    [Fact]
    public void Achievements_and_the_video_leave_the_report_of_a_battle_free()
    {
        using var stage = new HudFixture();
        VNofitication.instance.ShowAchi(VUtil.GetString(1), VUtil.GetString(5604));
        stage.Pass(0.4f);
        Gui.Show(Gui.uiResultControl);
        stage.Pass(7f);
        // The banner is shown a second time, since seven seconds have gone by since the report
        // opened. It has to be up together with the reward card when the boxes are measured.
        VNofitication.instance.ShowAchi(VUtil.GetString(1), VUtil.GetString(5604));
        Gui.extraRewardUI.Show(12345f, 3f, 0, VUtil.GetString(5604), () => { }, 12f);
        stage.Pass(0.4f);
        SceneObject screen = Gui.uiResultControl.GetControlResult()!.Object,
            report = screen.Child("goMain/Content")!,
            pig = PiggyBankIconCtrl.Add(screen).Object;
        SceneObject[] cards = [VNofitication.instance.Object, Gui.extraRewardUI.Object];
        foreach ((int width, int height) in screens)
        {
            Display.Resize(width, height);
            stage.Pass(0.3f);
            // A card that is not visible could not collide, and the next check would succeed
            // without proving anything.
            Assert.All(cards, card => Assert.NotNull(BoxOf(card)));
            // Only a fault whose text begins with a card's name counts. Parts of the report may
            // lie over one another.
            Assert.DoesNotContain(Collisions([pig, .. report.Children, .. cards]), fault =>
                Array.Exists(cards, card => fault.StartsWith(card.Name, StringComparison.Ordinal))
            );
        }
    }

    /// <summary>
    /// First everything that belongs to the fight is shown and proved visible, even just after the
    /// player's death. Then the revive screen opens, and 0.4 s later all of it must be gone, while
    /// the banner and the notification stay and keep clear of the choices.
    /// </summary>
    [Fact]
    public void Who_is_down_reads_his_choices()
    {
        using var stage = new HudFixture();
        VNofitication.instance.ShowAchi(VUtil.GetString(1), VUtil.GetString(5604));
        stage.Game.ShowNotify("Your armour takes part of each blow, and wears out.");
        stage.Pass(0.4f);
        SceneObject lastHit = Gui.shotPopupController.shotPopup!.Object;
        Gui.shotPopupController.shotPopup.CreateShotEffect2((int)ePopup.HeadKill, default, 10);
        stage.Hud.BehitVenom(5f);
        // Three units straight ahead of the camera, so that what follows the biter is in view.
        var biter = new SceneObject("Biter") { LocalPosition = Camera.Main!.Object.Position + 3f * Camera.Main.Object.Forward };
        EffectPoolManager.instance.ShowHPBarZB(biter, 0.5f, ShowHPType.Total);
        Gui.ShowDamage(100, false, biter.Position, forceShow: true, biter);
        stage.Pass(0.1f);
        SceneObject[] overBattle = [lastHit, stage.Hud.Object, .. Find.All<SceneFollower>().Select(mark => mark.Object)];
        // The hit words, the HUD and two followers, which mark the biter. With fewer, the checks
        // below would pass over something that was never shown.
        Assert.Equal(4, overBattle.Length);
        stage.Player.PlayerDead();
        Assert.All(overBattle, part => Assert.NotNull(BoxOf(part)));
        Gui.Show(Gui.reviveUIController);
        stage.Pass(0.4f);
        Assert.All(overBattle, part => Assert.Null(BoxOf(part)));
        // The drops are not hidden with the rest, so they have to lie on a lower layer than the
        // buttons.
        Assert.True(LayerOf(Find.Named("Drop0")!) < LayerOf(Gui.Get<ReviveUI>().Object), "Spit lies on the buttons.");
        SceneObject[] notices = [VNofitication.instance.Object, Gui.Notify.Object];
        foreach ((int width, int height) in screens)
        {
            Display.Resize(width, height);
            stage.Pass(0.1f);
            // The notification was shown only once and must last through all sizes: at the third,
            // about 1.2 s have gone by since then.
            Assert.NotNull(BoxOf(Gui.Notify.Object));
            // Cover and Blood are left out, so a notice may lie over them.
            Assert.DoesNotContain(
                Collisions([
                    .. Gui.Get<ReviveUI>().Object.Children.Where(part => part.Name is not ("Cover" or "Blood")),
                    .. notices,
                ]),
                fault => Array.Exists(notices, notice => fault.StartsWith(notice.Name, StringComparison.Ordinal))
            );
        }
    }

    [Theory]
    [MemberData(nameof(Spoken))]
    public void An_achievement_leaves_the_map_s_top_bar_free(Country_Use_Lang language)
    {
        using var run = new Run();
        ScreenCase.Arrive(isBeforeMap: false);
        VSystem.instance.ChangeLang(language);
        VSystem.instance.level = 50;
        VSystem.instance.XP = ConfigManager.instance.configLevelUp.GetConfigByLevel(50)!.exp - 1;
        SceneObject bar = Gui.bigMap.Object.GetBelow<TopBar>()!.Object;
        SceneObject[] parts = [.. new[] { "Rank", "LevelProgress", "Experience", "energy" }.Select(name => bar.Child(name)!)];
        foreach ((int width, int height) in screens)
        {
            Display.Resize(width, height);
            // Each size gets a banner of its own: half a second to come in, then, after the check,
            // four more seconds before the next one is called.
            VNofitication.instance.ShowAchi(VUtil.GetString(1), VUtil.GetString(5604));
            run.StepFor(0.5f);
            Assert.NotNull(BoxOf(VNofitication.instance.Object));
            Assert.Empty(Collisions([.. parts, VNofitication.instance.Object]));
            run.StepFor(4f);
        }
    }

    /// <summary>
    /// Counted from the first call: at 0.5 s the banner is seen and the line is called, at 1 s the
    /// line has taken its place, at 3.5 s the line is closed and the banner is back, and at 6.5 s
    /// the banner is gone too. It is put off, not dropped.
    /// </summary>
    [Fact]
    public void In_the_menus_a_banner_waits_for_the_line_that_answers_the_player()
    {
        using var run = new Run();
        ScreenCase.Arrive(isBeforeMap: false);
        VNofitication banner = VNofitication.instance;
        banner.ShowAchi(VUtil.GetString(1), VUtil.GetString(5604));
        run.StepFor(0.5f);
        Assert.True(banner.IsSeen);
        VSystem.instance.ShowNotify("Please wait");
        run.StepFor(0.5f);
        Assert.Equal((true, false), (Gui.Notify.IsOpen, banner.IsSeen));
        run.StepFor(2.5f);
        Assert.Equal((false, true), (Gui.Notify.IsOpen, banner.IsSeen));
        run.StepFor(3f);
        Assert.False(banner.IsSeen);
    }

    private static SceneObject PartOf(HudFixture stage, string path) => stage.Hud.Object.Child(path)!;

    private static void Write(HudFixture stage, string label, string text) => PartOf(stage, label).Get<Label>()!.Text = text;

    /// <summary>
    /// Brings up what any battle may show and returns it as the list to compare. Time passes
    /// between the first steps, so that the opening, the banner and the alert are each under way
    /// before the next is added. The caller switches on the parts of its own battle afterwards.
    /// </summary>
    private static SceneObject[] ShowWhatEveryBattleHas(HudFixture stage)
    {
        MainUIEvent hud = stage.Hud;
        hud.ShowOpening();
        stage.Pass(1f);
        VNofitication.instance.ShowAchi(VUtil.GetString(1), VUtil.GetString(5604));
        stage.Pass(0.4f);
        hud.ActiveAlert(1, string.Format(UiScreen.Say("Wave {0}"), 12), 32, "FF0000", 100f);
        stage.Pass(0.5f);
        // Two digits on both sides make for a long line.
        Write(stage, "Corners/Mission/Wave", string.Format(UiScreen.Say("Wave {0} of {1}"), 12, 12));
        PartOf(stage, "Middle/NoticeEmpty").SetActiveWithChildren(true);
        // Set to full size here for every battle, but it counts as a notice only where the caller
        // names it, as the boss and endless battles do.
        PartOf(stage, "Middle/PowPanel").LocalScale = Vector3.One;
        Gui.Show(Gui.comboController);
        Combo combo = Gui.comboController.combo!;
        BattleTally.Current.Deaths = 21;
        combo.PlusCombo();
        VSystem.instance.ShowNotify("Please wait");
        ShowHitWords(ePopup.HeadKill);
        ShotPopup popups = Gui.shotPopupController.shotPopup!;
        popups.CreateShotEffect2((int)ePopup.ForcedDead, default, 0);
        popups.CreateShotEffect2((int)ePopup.MultiKill, default, 10);
        // Corners gives its direct children, so each panel is one entry, and Look can leave out
        // Corners/Body by comparing it with the hint's parent. The badges are gathered last, after
        // all three hit effects have been made.
        return
        [
            .. PartOf(stage, "Corners").Children,
            PartOf(stage, "Middle/Titles"),
            PartOf(stage, "Middle/Opening"),
            PartOf(stage, "Middle/NoticeEmpty"),
            VNofitication.instance.Object,
            Gui.Notify.Object,
            combo.Object,
            popups.parNumControler.Object,
            .. popups.ShotBonus.Children.Where(one => one.Name == "Badge"),
        ];
    }

    /// <summary>
    /// The controller is shown before its popup is used. The words just made are taken to be the
    /// last child of ShotBonus, so this depends on new ones being added at the end.
    /// </summary>
    private static SceneObject ShowHitWords(ePopup kind)
    {
        Gui.Show(Gui.shotPopupController);
        ShotPopup popups = Gui.shotPopupController.shotPopup!;
        popups.CreateShotEffect2((int)kind, default, 100);
        return popups.ShotBonus.Children[^1];
    }

    /// <summary>
    /// The depth of the UiRoot that a thing hangs under. It fails for a thing without one.
    /// </summary>
    private static int LayerOf(SceneObject thing) => thing.GetAbove<UiRoot>()!.Depth;
}
