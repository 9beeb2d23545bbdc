/*
 * Tests small dialogs, banners, cards and probes, each on its own, over the map that the fixture
 * provides. Most tests open one piece through its public call, click its parts by name, step the
 * run and compare the visible texts or state. Some build their own objects under a new UiRoot or
 * as bare scene objects, because the piece needs no full screen.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Developer.Probes;
using SableFen.Game.Fx.Sequences;
using SableFen.Game.Progression;
using SableFen.Game.Progression.Ranks;
using SableFen.Game.Seasons;
using SableFen.Game.Settings;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Ui;

public sealed class SmallDialogTests : MapFixture
{
    [Fact]
    public void The_sniper_survey_is_queued_once_keeps_its_stars_and_is_saved_as_answered()
    {
        GuiFeedBackSniper.Show();
        // The second call must add nothing: after a single submit the survey has to be closed, not
        // open again for another answer.
        GuiFeedBackSniper.Show();
        Click("BTN4");
        Click("BtnSubmit");
        Run.StepFor(1f);
        // The click on BTN4 fills the first of four scores; the questions left alone stay at 0.
        Assert.Equal([4, 0, 0, 0], Gui.feedBackSniper.dataScore);
        Assert.Equal((false, false), (Gui.feedBackSniper.IsOpen, GuiFeedBackSniper.IsShowFeedBackSniper()));
    }

    [Fact]
    public void The_rating_stars_invite_until_one_is_chosen()
    {
        VMessageBox.instance.Show(VMessageType.CustomRateApp, "", "");
        Run.StepFor(0.7f);
        // One star is lit as an invitation although none is chosen, so the lit count is 1 and the
        // box's own count is 0.
        Assert.Equal((1, 0), (Lit(), VMessageBox.instance.CountHilightStar()));

        Click("Star2");
        Run.StepFor(1.2f);
        // Star names count from 0, so Star2 is the third and lights three.
        Assert.Equal(3, Lit());

        static int Lit() => Enumerable.Range(0, 5).Count(star => Find.Named($"Star{star}")!.Get<Sprite>()!.Color == Color.White);
    }

    [Fact]
    public void A_banner_leaves_when_it_is_clicked()
    {
        VNofitication.instance.ShowQuest("Title", "Text");
        Click("Board");
        Run.Step();
        Assert.False(VNofitication.instance.isShow);
    }

    [Fact]
    public void The_notice_and_the_reminder_close_by_their_buttons_and_the_reminder_counts_itself()
    {
        Gui.ShowNotice();
        Click("BtnClose");
        Gui.remindLoginFB.Show();
        Click("BtnYes");
        Assert.Equal(
            (false, false, 1),
            (Gui.Get<NoticeControl>().IsOpen, Gui.remindLoginFB.IsOpen, Game.popupRequestLoginFacebookTimelifeCounter)
        );
    }

    [Fact]
    public void The_recommendation_comes_only_when_switched_on_and_names_an_open_quest()
    {
        // Off comes first, while no recommendation is up yet. The on pass then leaves the box
        // showing for the click below.
        foreach (bool isOn in (bool[])[false, true])
        {
            Game.useNoticePanelForQuest = isOn;
            Gui.bigMap.ShowRecommend();
            Run.StepFor(2f);
            Assert.Equal(isOn, Texts().Contains("Daily quest"));
        }

        Click("RecommendBox");
        Assert.False(Gui.guiQuest.IsOpen);

        // Enough is done for today: a main quest is next.
        Game.userData.dailyQuestData.ForEach(quest => quest.status = DailyQuestStatus.CLAIMED);
        // With all daily quests claimed, asking again must move on to a main quest.
        Gui.bigMap.ShowRecommend();
        Run.StepFor(2f);
        Assert.Contains("Main", Texts());
    }

    [Fact]
    public void A_gun_on_the_turntable_stops_and_its_camera_hides_with_the_others()
    {
        var table = new SceneObject("Turntable");
        MyRotation rotation = table.Add<MyRotation>();
        table.Add<TestGun>(probe =>
            probe.MainGun = table.Add<MeshRenderer>(gun => gun.Material = new Material(ShaderKind.Surface))
        );
        // The table is listed by hand before CameraGun3D is added to it; the final count of 1
        // shows that the list holds it only once.
        Game.listCamera3D.Add(table);
        table.Add<CameraGun3D>();
        Click("Rotation");
        Game.SetActiveCameraGun3D(false);
        Assert.Equal((false, false, 1), (rotation.On, table.Active, Game.listCamera3D.Count));
    }

    [Fact]
    public void Unlock_panels_name_a_gun_and_an_achievement_and_a_pair_takes_the_inner_places()
    {
        SceneObject root = UiRoot.Create("Unlocks", depth: 20).Object;
        Area[] places = root.Room().Columns(5, 0f);
        SceneObject[] slots = [.. places[..3].Select(place => root.AddGroup("Slot", place).Object)];
        slots[0].Add<UnlockItemUIInfo>().SetInfoGun(2);
        slots[1].Add<UnlockItemUIInfo>().SetInfoAch(12);
        // Three slots stand in the first three of five columns, but only two are used. The third
        // is switched off, and slot 0, which began left of it, must end up to its right.
        UnlockItemUIInfo.LineUp(2, slots, places);
        Assert.Contains(VUtil.GetString(ConfigManager.instance.configItem.GetConfigByID(2)!.idName), Texts());
        Assert.Contains("Gravekeeper 2", Texts());
        Assert.Equal((false, true), (slots[2].Active, slots[0].Position.X > slots[2].Position.X));
    }

    [Fact]
    public void A_plain_gun_card_answers_clicks_and_an_unknown_gun_leaves_it_empty()
    {
        int clicks = 0;
        RequiredGunItem card = RequiredGunItem.Add(
            UiRoot.Create("Guns", depth: 20).Object,
            "GunCard",
            new Area(0f, 0f, 190f, 160f)
        );
        card.SetUp(RequiredGunItem.Layout.Plain, "MP5", () => clicks++);
        Click("GunCard");
        // The expected name comes from the configuration, so a changed text doesn't break the
        // test.
        string name = VUtil.GetString(ConfigManager.instance.configItem.GetConfigByName("MP5")!.idName);
        Assert.Equal([name], Shown());

        card.SetUp(RequiredGunItem.Layout.Full, "No such gun", () => clicks++);
        // The handler is called directly, since the emptied card may offer nothing to click. The
        // count stays at 1, so an unknown gun also disarms the callback.
        card.OnClick();
        Assert.Empty(Shown());
        Assert.Equal(1, clicks);

        string[] Shown() =>
            [.. card.Object.GetAllBelow<Label>().Where(label => label.Object.ActiveInScene).Select(label => label.Text)];
    }

    [Fact]
    public void The_stand_in_for_a_season_reply_comes_once_after_a_second()
    {
        int answers = 0;
        SeasonClient.FakeResponseWaiting(() => answers++);
        Run.StepFor(0.9f);
        Assert.Equal(0, answers);
        // This makes 2.1 seconds in all, long enough for a reply that repeated every second to
        // have come twice.
        Run.StepFor(1.2f);
        Assert.Equal(1, answers);
    }

    [Fact]
    public void Probes_copy_a_pose_and_set_the_time_scale_once()
    {
        var thing = new SceneObject("Probe") { LocalPosition = new Vector3(1.5f, 2f, 3f) };
        CopyTransform copy = thing.Add<CopyTransform>();
        thing.Add<TestTimeScale>();
        Run.Step();
        // The tab-separated values are position, rotation and scale, each followed by a tab. The
        // pattern allows -0 because a zero angle may come out with a minus sign.
        Assert.Matches(@"^1\.5\t2\t3\t(-?0\t){3}1\t1\t1\t$", copy.ThongSoTransform);
        Assert.Equal(0.1f, Clock.Scale);

        // The speed is put back by hand and must survive the next step, which it wouldn't if the
        // probe set the scale in every frame.
        Clock.Speed = 1f;
        Run.Step();
        Assert.Equal(1f, Clock.Scale);
    }
}
