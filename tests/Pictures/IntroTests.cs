using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Screens;

namespace SableFen.Pictures;

public sealed class IntroTests
{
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
            Screenshot shot = Studio.Shot($"intro-{place}-{(int)second}", () => IntroStage.Enter(place), second, Quality.Low);
            Assert.True(shot.Contrast > 0.02, $"{place} shows nothing after {second} seconds.");
        }
    }
}
