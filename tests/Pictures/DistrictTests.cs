/*
 * Plays missions up to a chosen wave and bounds the draw calls of that moment, and checks that a
 * place looks the same after its release. The first test loads a battle through the real loading
 * screen, lets autoplay rush the earlier waves, then stands still while zombies are about. The
 * seconds parameter is counted down inside the picture's action and read again after it.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using Xunit.Abstractions;
using static SableFen.Screens.Moments;

namespace SableFen.Pictures;

/// <summary>Missions of the station, the fen and the railyard as the player sees them, at their fullest.</summary>
public sealed class DistrictTests(ITestOutputHelper output)
{
    [PictureTheory]
    [InlineData(2205, 3, 7f)]
    [InlineData(2106, 2, 7f)]
    [InlineData(4108, 3, 4.5f)]
    [InlineData(3205, 1, 8f)]
    [InlineData(3115, 3, 12f)]
    [InlineData(3102, 2, 7f)]
    [InlineData(4205, 3, 6f)]
    [InlineData(4114, 4, 8f)]
    public void A_wave_stays_within_its_draw_calls(int battle, int wave, float seconds)
    {
        Screenshot shot = Studio.Shot($"district-{battle}", () =>
        {
            StraightToBattle.Begin(battle);
            ConfigManager.instance.configCDNRegion.records.ForEach(row => row.sceneName = null!); // There is no host to fetch the place from.
            TestBundles.UseZombiePacks();
            // The loading screen must be holding before it is touched; only then can the battle
            // start.
            Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
            VSystem game = VSystem.instance;
            LoadingManager.instance.OnTouchToPlay();
            LoadingManager.instance.IsReadyPlay2();
            Until(() => game.isGameStarted);
            Run.Current.StepUntil(
                () =>
                {
                    game.player!.curHP = game.player.maxHP;
                    // With wave 3, autoplay runs while currWaveBattle is 0 or 1 and stops at 2.
                    game.autoPlay.isAutoPlayBattle = Gameplay.instance.currWaveBattle + 1 < wave; // Bats must be shot.
                    if (!game.autoPlay.isAutoPlayBattle)
                    {
                        game.player.SetPlayerRotation(Angles.ToRotation(0f, game.player.newpos!.PlayerY));
                        // Time counts only while a zombie is active, so the picture shows a wave
                        // that has been there for the given seconds.
                        return game.zombilePool.NumOfActiveZombie() > 0 && (seconds -= Clock.Delta) < 0f;
                    }

                    if (Clock.Frame % 30 == 0)
                    {
                        // Every thirtieth frame the earlier waves are cleared, to reach the wanted
                        // one within the limit.
                        game.zombilePool.KillAllActiveZombies();
                    }

                    return false;
                },
                400f
            );
        });
        output.WriteLine($"{battle}: {shot.DrawCalls} draws");
        // StepUntil's result is not asserted above; seconds falls below zero only if the countdown
        // ran out.
        Assert.True(seconds < 0f, "The wave did not come.");
        Assert.InRange(shot.DrawCalls, 30, 250);
    }

    [PictureFact]
    public void A_released_place_is_drawn_as_before()
    {
        // Both pictures take the same steps, so the station loaded for the first is among what the
        // second releases before loading it again.
        Screenshot Shot(string name) => Studio.Shot(name, () =>
            {
                BattlePlace.ReleaseAllBut((int)SceneID.Bridge);
                Scenes.Load((int)SceneID.Subway_Station);
                Gameplay.instance.On = false;
                new SceneObject("Camera") { LocalPosition = new(0f, 1.7f, 0f) }.Add<Camera>();
            });
        Screenshot before = Shot("released-before"),
            after = Shot("released-after");
        Assert.Equal(before.DrawCalls, after.DrawCalls);
        Assert.Equal(before.Contrast, after.Contrast, 0.003);
    }
}
