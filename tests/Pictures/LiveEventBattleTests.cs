/*
 * Runs a real battle with a live event switched on and pictures what the event adds to it. Begin
 * brings the battle to its start with the event in force; the tests then wait for dressed zombies
 * or place balloons and gifts before the player.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Gifts;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Screens;
using static SableFen.Screens.Moments;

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
            Begin(settings);
            // Checks both ways: the crates' object must stand at either quality, while the
            // lanterns must stand at high quality and be absent at low.
            Assert.Equal(Renderer.Quality == Quality.High || settings == "Crates", Find.Named(stands) != null);
            Until(() => VSystem.instance.zombilePool.zombiesSpawned.Exists(zombie => zombie.GetHasPumpkin()));
            Run.Current.StepFor(9f);
        });
        Assert.True(high.Contrast > 0.05 && low.Contrast > 0.05, $"{high.Contrast} {low.Contrast}");
    }

    /// <summary>Tokens where zombies fell, in the event's colours, and the gifts that fly along routes.</summary>
    [PictureFact]
    public void Tokens_and_gifts()
    {
        Screenshot shot = Studio.Shot("event-tokens", () =>
        {
            Begin("BattlePassFrost");
            PlayerController player = VSystem.instance.player!;
            // A point relative to where the player looks, except that the height is absolute: it
            // replaces the sum's Y, so 0 is the ground whatever the player's own height.
            Vector3 Before(float aside, float height, float distance) =>
                (player.Object.Position + player.Object.Forward * distance + player.Object.Right * aside) with
                {
                    Y = height,
                };
            string[] balloons = GiftRouteManager.instance.itemPrefabs;
            for (int i = 0; i < balloons.Length; i++)
            {
                Templates.Create(balloons[i])!.Position = Before(i * 1.5f - 1f, 1.4f, 7f);
            }

            for (int i = 0; i < 3; i++)
            {
                GuiManager.instance.giftController.gift!.CreateGift(
                    ConfigManager.instance.configGiftReward.GetEventReward(),
                    Before(i * 1.2f - 2.4f, 0f, 4.5f),
                    forceonground: true
                );
            }

            Run.Current.StepFor(0.9f);
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    private static void Begin(string settings)
    {
        StraightToBattle.Begin(Battle);
        // The instance may still be null at first; the comparison is then false and the wait goes
        // on.
        Until(() => VSystem.instance?.curRegionBattleId == Battle);
        LiveEvents.PutOn(settings);
        // Raised to 100 before the battle starts, so that the wait for a pumpkin wearer does not
        // hang on chance.
        VSystem.instance.EventStatics.PERCENT_PUMPKIN = 100;
        Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => VSystem.instance.isGameStarted);
        // Keeps the player alive through the seconds that follow, in which nobody fights back.
        VSystem.instance.isUseCheatPlayerImmortal = true;
    }
}
