using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Pictures;

/// <summary>A spin of the depot's reels from the first pull to the lit prize, in both qualities.</summary>
public sealed class DepotPictureTests
{
    [PictureFact]
    public void A_reel_draws_back_runs_slows_and_lights_its_prize()
    {
        (Screenshot High, Screenshot Low)[] moments =
        [
            .. new[] { 0.1f, 0.7f, 2.6f, 5.5f }.Select(
                (seconds, i) => Studio.BothQualities($"depot-{i + 1}", () => Spin(seconds))
            ),
        ];
        Assert.All(moments, moment => Assert.True(moment is { High.Contrast: > 0.05, Low.Contrast: > 0.05 }));
        Assert.True(Amber(moments[^1].High) > Amber(moments[0].High) + 0.2, "The prize is not lit.");
    }

    private static void Spin(float seconds)
    {
        ScreenCase.Arrive(isBeforeMap: false);
        GuiManager gui = GuiManager.instance;
        gui.Show(gui.timingGiftController);
        Run.Current.StepFor(0.5f);
        VSystem.instance.userData.totalSpinCount = 24;
        for (int reel = 0; reel < 3; reel++)
        {
            gui.Get<ControlTimingGift>().SetFreeSpin(reel);
        }

        Run.Current.StepFor(seconds);
    }

    /// <summary>The share of warm light at the first reel's pay line.</summary>
    private static double Amber(Screenshot shot) =>
        shot.Share(0.06, 0.42, 0.26, 0.52, color => color.R > 1.4f * color.B && color.R > 0.3f);
}
