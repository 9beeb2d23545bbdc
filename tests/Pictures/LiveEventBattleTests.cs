using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Screens;

namespace SableFen.Pictures;

/// <summary>A battle while a live event runs: its items and paint on the zombies, its lanterns and its fireworks in the place.</summary>
public sealed class LiveEventBattleTests
{
    private const int Battle = 1109;

    [PictureTheory]
    [InlineData("Crates", "EventObject(Clone)")]
    [InlineData("BattlePassFrost", "Lanterns(Clone)")]
    public void Zombies_and_places_are_dressed(string settings, string stands)
    {
        (Screenshot high, Screenshot low) = Studio.BothQualities($"event-battle-{settings}", () =>
        {
            StraightToBattle.Begin(Battle);
            Until(() => VSystem.instance?.curRegionBattleId == Battle);
            LiveEvents.PutOn(settings);
            VSystem.instance.eventStatics.PERCENT_PUMPKIN = 100;
            Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
            LoadingManager.instance.OnTouchToPlay();
            LoadingManager.instance.IsReadyPlay2();
            Until(() => VSystem.instance.isGameStarted);
            VSystem.instance.isUseCheatPlayerImmortal = true;
            Assert.Equal(Renderer.Quality == Quality.High || settings == "Crates", Find.Named(stands) != null);
            Until(() => VSystem.instance.zombilePool.zombiesSpawned.Exists(zombie => zombie.GetHasPumpkin()));
            Run.Current.StepFor(9f);
        });
        Assert.True(high.Contrast > 0.05 && low.Contrast > 0.05, $"{high.Contrast} {low.Contrast}");
    }

    /// <summary>Places are built on a worker thread, in real time.</summary>
    private static void Until(Func<bool> condition) =>
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    Thread.Sleep(VSystem.instance?.isGameStarted == true ? 0 : 2);
                    return condition();
                },
                300f
            )
        );
}
