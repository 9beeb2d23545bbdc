/*
 * An explosion is set off in two real scenes, at a player's feet beside the railway and next to an
 * open hatch in the city, and the pixels are measured. The flash is judged on its own picture; the
 * soot is judged by comparing a picture with the blast to one without it, taken from the same eye
 * at the same time. Burst and BurstAtHatch each load the scene, switch the gameplay off and place
 * the camera, so the blast is the only difference within a pair.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>A grenade at the feet of a player who looks down at it, beside a railway in snow.</summary>
[Takes(5)]
public sealed class BlastAtFeetTests(ITestOutputHelper output)
{
    private const string Blast = "Effects/FX Explosion Fireball Upward Small Ver 2";

    /// <summary>Its first picture, before there is fire to cover the ground.</summary>
    [PictureFact]
    public void Its_light_does_not_burn_out_snow()
    {
        Screenshot shot = Studio.Shot("feet-flash", () => Burst(new Vector3(0.8f, 0.3f, 1.2f)));
        // The darkest channel must exceed 0.97, so strongly coloured light such as (1, 0.9, 0.5)
        // does not count as white. Up to a twentieth of the picture may.
        double white = shot.Share(0, 0, 1, 1, pixel => MathF.Min(pixel.R, MathF.Min(pixel.G, pixel.B)) > 0.97f);
        output.WriteLine($"{white:P1} is white");
        Assert.InRange(white, 0, 0.05);
    }

    /// <summary>They stand out of the ground, and one has snow on its end.</summary>
    [PictureFact]
    public void Its_soot_lies_on_sleepers_too()
    {
        // Both are taken at 6 s, when soot is to be seen and not fire.
        Screenshot before = Studio.Shot("feet-clean", () => Burst(null), 6f),
            after = Studio.Shot("feet-soot", () => Burst(new Vector3(1.05f, 0f, 0.1f)), 6f);
        // A small patch on the end of one sleeper. Its share of bright pixels must go from all to
        // none, so the camera and this patch have to be changed together.
        double BrightEnd(Screenshot shot) => shot.Share(0.825, 0.82, 0.84, 0.847, pixel => pixel.G > 0.4f);
        Assert.Equal((1.0, 0.0), (BrightEnd(before), BrightEnd(after)));
    }

    /// <summary>Most missions begin beside one.</summary>
    [PictureFact]
    public void It_blackens_the_ground_beside_an_open_hatch()
    {
        Screenshot before = Studio.Shot("hatch-clean", () => BurstAtHatch(isBurst: false), 6f),
            after = Studio.Shot("hatch-soot", () => BurstAtHatch(isBurst: true), 6f);
        double Light(Screenshot shot, double u, double v) => shot.PixelAt(u, v).Rgb.Length();
        output.WriteLine(
            $"cover {Light(before, 0.5, 0.563)} {Light(after, 0.5, 0.563)}, hatch {Light(before, 0.336, 0.556)} {Light(after, 0.336, 0.556)}"
        );
        // The cover must lose over 30 % of its light: from 1.0 it has to fall below 0.7.
        Assert.True(Light(after, 0.5, 0.563) < Light(before, 0.5, 0.563) * 0.7);
        // The hatch must keep its light to within 0.03, so soot may not be laid over the opening.
        Assert.Equal(Light(before, 0.336, 0.556), Light(after, 0.336, 0.556), 0.03);
    }

    private static void BurstAtHatch(bool isBurst)
    {
        Scenes.Load((int)SceneID.City_Corner);
        Gameplay.instance.On = false;
        // Blast and eye are both measured from the first open shaft, so they follow it if it is
        // moved.
        Vector3 hatch = Find.All<OpenShaft>()[0].Object.Position,
            place = hatch + new Vector3(1.22f, 0f, 0.87f),
            eye = place + new Vector3(2.33f, 1.7f, -3.25f);
        new SceneObject("Camera")
        {
            // The view is aimed 0.3 above the blast, from 1.7 above its level.
            LocalPosition = eye,
            LocalRotation = Angles.LookRotation(place + 0.3f * Vector3.UnitY - eye),
        }.Add<Camera>();
        if (isBurst)
        {
            EffectPoolManager.instance.SpawnEff(Blast)!.Position = place;
        }
    }

    /// <param name="place">From the player's feet, ahead being z.</param>
    private static void Burst(Vector3? place)
    {
        Scenes.Load((int)SceneID.RailRoad);
        Gameplay.instance.On = false;
        // The first post of the railway's plan gives the player's standing place and direction.
        Post post = BattlePlace.PlanOf((int)SceneID.RailRoad)!.Posts[0];
        new SceneObject("Camera")
        {
            LocalPosition = post.Position + Vector3.UnitY * Post.EyeHeight,
            LocalAngles = new Vector3(58f, post.Yaw + 35f, 0f),
        }.Add<Camera>();
        if (place is { } from)
        {
            // The offset is turned by the post's yaw alone. The camera looks 35 degrees to the
            // side of that and 58 down, so "ahead" means the post's direction and not the middle
            // of the picture.
            EffectPoolManager.instance.SpawnEff(Blast)!.Position =
                post.Position + Vector3.Transform(from, Angles.ToRotation(0f, post.Yaw));
        }
    }
}
