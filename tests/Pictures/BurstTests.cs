/*
 * Fires at the middle of the view in places with different ground and measures how much of the
 * picture the puffs change. Build sets up the camera, Fire makes the hits in step with the gun's
 * rate, and Hidden compares two pictures. The shots of a series continue one scene, so their order
 * can't be changed.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>The puffs of a burst add up, and still nobody must be able to hide behind them.</summary>
public sealed class BurstTests(ITestOutputHelper output)
{
    /// <summary>As a share of the picture.</summary>
    private const double MostHidden = 0.008;

    [PictureTheory]
    [InlineData("cobbles", SceneID.City_Corner, 0f)]
    [InlineData("planks", SceneID.Slum, 0f)]
    [InlineData("mud", SceneID.Slum, 22f)]
    [InlineData("snow", SceneID.RailRoad, 15f)]
    public void A_burst_hides_nobody(string name, SceneID scene, float turn)
    {
        foreach (GunType gun in (GunType[])[GunType.Normal, GunType.ShotGun])
        {
            List<Screenshot> shots = Studio.Series([
                ($"burst-{name}-{gun}-0", () => Build(scene, turn)),
                ($"burst-{name}-{gun}-1", () => Fire(gun)),
                ($"burst-{name}-{gun}-2", () => Run.Current.StepFor(0.35f)),
            ]);
            // Both are measured against the untouched picture: once right after the burst, once
            // 0.35 seconds later, when the puffs have had time to spread.
            double[] hidden = [Hidden(shots[0], shots[1]), Hidden(shots[0], shots[2])];
            output.WriteLine($"{name}, {gun}: {hidden[0]:P2}, then {hidden[1]:P2}");
            Assert.All(hidden, share => Assert.InRange(share, 0, MostHidden));
        }
    }

    private static void Build(SceneID scene, float turn)
    {
        Scenes.Load((int)scene);
        Gameplay.instance.On = false; // There is no battle to be led.
        var post = BattlePlace.PlanOf((int)scene)!.Posts[0];
        new SceneObject("Camera")
        {
            LocalPosition = post.Position + Vector3.UnitY * 1.7f,
            LocalAngles = new Vector3(14f, post.Yaw + turn, 0f),
        }.Add<Camera>();
    }

    private static void Fire(GunType gun)
    {
        Camera eye = Camera.Main!;
        // A fixed seed gives the same spread in every run, so the shares can be compared.
        var random = new Random(7);
        (int shots, int pellets, float interval) = gun == GunType.ShotGun ? (2, 8, 0.42f) : (12, 1, 0.075f);
        // The shotgun makes 2 * 8 = 16 hits, the other gun 12 * 1.
        for (int i = 0; i < shots * pellets; i++)
        {
            // The offset is at most half the factor: 0.03 of the view for pellets, 0.012 for
            // single bullets.
            Vector2 off = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * (pellets > 1 ? 0.06f : 0.024f);
            (Vector3 from, Vector3 way) = eye.RayThrough((new Vector2(0.5f) + off) * eye.ViewportSize);
            if (
                Physics.RayCast(from, way, out RayHit hit, 60f, GlobalLayersMask.GroundMask | GlobalLayersMask.ObstacleMask)
                && hit.Object.Get<ControlEffectObject>() is { } surface
            )
            {
                surface.BeHit(hit.Point, (int)gun, hit.Distance);
            }

            // Time passes only after a whole shot: for the shotgun after i = 7 and i = 15, so that
            // eight pellets land at one moment.
            if ((i + 1) % pellets == 0)
            {
                Run.Current.StepFor(interval);
            }
        }
    }

    /// <summary>The share of the picture in which somebody would be hard to see.</summary>
    private static double Hidden(Screenshot before, Screenshot after)
    {
        const int Columns = 320,
            Rows = 180;
        int hidden = 0;
        for (int i = 0; i < Columns * Rows; i++)
        {
            double u = (i % Columns + 0.5) / Columns,
                v = (i / Columns + 0.5) / Rows;
            // Of 57,600 samples, 460 may differ this much before MostHidden is exceeded.
            hidden += Vector3.Distance(before.PixelAt(u, v).Rgb, after.PixelAt(u, v).Rgb) > 0.1f ? 1 : 0;
        }

        return hidden / (double)(Columns * Rows);
    }
}
