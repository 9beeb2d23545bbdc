/*
 * Plays the real flow of the game up to a chosen second and checks that the picture is not blank.
 * One test wins a boss battle and looks at what follows; the other enters two places and samples
 * their intros at several moments.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Screens;

namespace SableFen.Pictures;

public sealed class IntroTests
{
    [PictureFact]
    public void The_look_down_the_street_after_a_boss()
    {
        static void Win()
        {
            StraightToBattle.Begin(1205);
            IntroStage.AwaitLoading();
            LoadingManager.instance.OnTouchToPlay();
            LoadingManager.instance.IsReadyPlay2();
            // The battle runs for three seconds before it is won; the picture is taken four
            // seconds after the win.
            Run.Current.StepFor(3f);
            Gameplay.instance.Win("", showsLastShot: true);
        }

        Assert.True(Studio.Shot("after-boss", Win, 4f, Quality.Low).Contrast > 0.02);
    }

    [PictureFact]
    public void Each_shot_of_the_intros_shows_its_place()
    {
        foreach (
            (SceneID place, float second) in new[]
            {
                (SceneID.City_Corner, 1f),
                (SceneID.City_Corner, 4.2f),
                (SceneID.City_Corner, 6.9f),
                (SceneID.City_Corner, 10.5f),
                (SceneID.Bridge, 6.5f),
                (SceneID.Bridge, 12.5f),
            }
        )
        {
            // The cast drops the fraction, so 6.9 becomes 6 in the name. Two moments of one place
            // within the same whole second would share a name.
            Screenshot shot = Studio.Shot($"intro-{place}-{(int)second}", () => IntroStage.Enter(place), second, Quality.Low);
            Assert.True(shot.Contrast > 0.02, $"{place} shows nothing after {second} seconds.");
        }
    }
}
