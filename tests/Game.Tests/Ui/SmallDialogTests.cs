using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Developer.Probes;
using SableFen.Game.Progression;
using SableFen.Game.Settings;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Ui;

public sealed class SmallDialogTests : MapFixture
{
    [Fact]
    public void The_sniper_survey_is_queued_once_keeps_its_stars_and_is_saved_as_answered()
    {
        GuiFeedBackSniper.Show();
        GuiFeedBackSniper.Show();
        Click("BTN4");
        Click("BtnSubmit");
        Run.StepFor(1f);
        Assert.Equal([4, 0, 0, 0], Gui.feedBackSniper.dataScore);
        Assert.Equal((false, false), (Gui.feedBackSniper.IsOpen, GuiFeedBackSniper.IsShowFeedBackSniper()));
    }

    [Fact]
    public void The_rating_stars_invite_until_one_is_chosen()
    {
        VMessageBox.instance.Show(VMessageType.CustomRateApp, "", "");
        Run.StepFor(0.7f);
        Assert.Equal((3, 0), (Lit(), VMessageBox.instance.CountHilightStar()));

        Click("Star0");
        Run.StepFor(1.2f);
        Assert.Equal(1, Lit());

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
    public void Probes_copy_a_pose_and_set_the_time_scale_once()
    {
        var thing = new SceneObject("Probe") { LocalPosition = new Vector3(1.5f, 2f, 3f) };
        CopyTransform copy = thing.Add<CopyTransform>();
        thing.Add<TestTimeScale>();
        Run.Step();
        Assert.Matches(@"^1\.5\t2\t3\t(-?0\t){3}1\t1\t1\t$", copy.ThongSoTransform);
        Assert.Equal(0.1f, Clock.Scale);

        Clock.Scale = 1f;
        Run.Step();
        Assert.Equal(1f, Clock.Scale);
    }
}
