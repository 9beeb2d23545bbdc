using System.Numerics;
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
        double white = shot.Share(0, 0, 1, 1, pixel => MathF.Min(pixel.R, MathF.Min(pixel.G, pixel.B)) > 0.97f);
        output.WriteLine($"{white:P1} is white");
        Assert.InRange(white, 0, 0.05);
    }

    /// <summary>They stand out of the ground, and one has snow on its end.</summary>
    [PictureFact]
    public void Its_soot_lies_on_sleepers_too()
    {
        Screenshot before = Studio.Shot("feet-clean", () => Burst(null), 6f),
            after = Studio.Shot("feet-soot", () => Burst(new Vector3(1.05f, 0f, 0.1f)), 6f);
        double BrightEnd(Screenshot shot) => shot.Share(0.825, 0.82, 0.84, 0.847, pixel => pixel.G > 0.4f);
        Assert.Equal((1.0, 0.0), (BrightEnd(before), BrightEnd(after)));
    }

    /// <param name="place">From the player's feet, ahead being z.</param>
    private static void Burst(Vector3? place)
    {
        Scenes.Load((int)SceneID.RailRoad);
        Gameplay.instance.On = false;
        Post post = BattlePlace.PlanOf((int)SceneID.RailRoad)!.Posts[0];
        new SceneObject("Camera")
        {
            LocalPosition = post.Position + Vector3.UnitY * Post.EyeHeight,
            LocalAngles = new Vector3(58f, post.Yaw + 35f, 0f),
        }.Add<Camera>();
        if (place is { } from)
        {
            EffectPoolManager.instance.SpawnEff(Blast)!.Position =
                post.Position + Vector3.Transform(from, Angles.ToRotation(0f, post.Yaw));
        }
    }
}
