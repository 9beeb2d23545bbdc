/*
 * Builds the heaviest battle scene and holds it to a budget of draw calls and frame time. The same
 * build serves the two pictures and the timing, and both let 1.7 seconds pass. A routine started
 * with the player waits 1.5 of them, then fires the gun and sets off the blasts, so the measured
 * moment has the effects in full view. Moving either time means moving the other.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.PlayerData;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>The most that a battle ever shows: thirty zombies in hats and behind shields, fire and blood, and the gun.</summary>
[Takes(40)]
public sealed class FullFightTests(ITestOutputHelper output)
{
    private const int MaxDrawCalls = 250;
    private const int Rifle = 1;

    private static readonly string[] blasts = ["Effects/FX Explosion Fireball Upward Small Ver 2", ZombieEffect.TornApart];

    /// <summary>On a software renderer, the low quality takes at most half the time. A GPU is quick either way.</summary>
    [PictureFact]
    public void Stays_within_the_draw_call_and_frame_time_budgets()
    {
        var ground = new BattlePlace.Ground(new CityCorner());
        (Screenshot high, Screenshot low) = Studio.BothQualities("full-fight", () => Build(ground), 1.7f);
        (double slow, double quick) = Studio.FrameTimes(() =>
        {
            Build(ground);
            Run.Current.StepFor(1.7f);
        });
        output.WriteLine($"high: {high.DrawCalls} draws, {slow:F0} ms; low: {low.DrawCalls} draws, {quick:F0} ms");
        // The lower bound catches a scene that came out nearly empty and would pass any budget.
        Assert.InRange(high.DrawCalls, 60, MaxDrawCalls);
        Assert.InRange(low.DrawCalls, 60, MaxDrawCalls);
        // A fast machine passes by the first half alone. Otherwise a high frame of 80 ms asks for
        // a low one of 40 ms or less.
        Assert.True(slow < 25 || quick <= slow / 2, $"high {slow:F0} ms, low {quick:F0} ms");
    }

    private static void Build(BattlePlace.Ground ground)
    {
        Post post = ground.Plan.Posts[0];
        ground.Model.Prepare();
        ground.Model.Instantiate();
        Navigation.Use(ground.Floor);
        EquipmentTests.Crowd(new Vector3(post.X, 0f, post.Z), i =>
        {
            // Rows of five, 2.1 apart, with angles that narrow with distance and odd rows shifted
            // by 4 degrees. Number 13 is in row 2, column 3: distance 8.4, angle 11.8.
            Vector2 at = post.At(4.2f + i / 5 * 2.1f, (i % 5 - 2) * (15f - i / 5 * 1.6f) + i / 5 % 2 * 4f);
            return new Vector3(at.X, 0f, at.Y);
        });
        VSystem game = VSystem.instance;
        game.curSceneID = SceneID.City_Corner;
        // The rifle is entered as owned and equipped before the player is created and initialised.
        game.userData.equipedItems = new Dictionary<int, int> { [0] = Rifle };
        game.userData.guns[Rifle] = new InfoGun { gun_id = Rifle };
        game.player = Templates.Create("Prefab/Player/Player")!.Get<PlayerController>();
        game.player!.Init();
        game.player.Object.SetPose(new Vector3(post.X, 1.7f, post.Z), Angles.ToRotation(2, post.Yaw));
        game.player.destinationRot = game.player.Object.Rotation;
        game.player.StartRoutine(Rage(post));
    }

    private static IEnumerator<Wait> Rage(Post post)
    {
        yield return Wait.Seconds(1.5f);
        VSystem.instance.player!.gun.Fire(true);
        for (int i = 0; i < 8; i++)
        {
            // Eight blasts sweep from -30 to 33 degrees while going from 5 to 15.5 away, and the
            // two kinds alternate.
            Vector2 at = post.At(5f + i * 1.5f, i * 9f - 30f);
            EffectPoolManager.instance.SpawnEff(blasts[i % blasts.Length])!.Position = new Vector3(at.X, 0f, at.Y);
        }
    }
}
