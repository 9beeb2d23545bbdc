using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Pictures;

public sealed class EffectTests
{
    /// <summary>Every kind of speck a moment after it was born, the glowing ones in the upper row.</summary>
    [PictureFact]
    public void Particles_side_by_side()
    {
        Shot shot = Studio.Shot("effects", () =>
        {
            Camera camera = StudioLight.Build(5f, 1.1f);
            camera.Background = new Color(0.16f, 0.17f, 0.19f);
            Emit(Specks.Fire, -1.6f, 1.5f, 14);
            Emit(Specks.Blast, -0.5f, 1.7f, 14);
            Emit(Specks.Sparks, 0.6f, 1.7f, 40);
            Emit(Specks.MuzzleFlash, 1.5f, 1.7f, 1);
            Emit(Specks.BloodDrops, -1.6f, 0.7f, 60);
            Emit(Specks.BloodMist, -0.8f, 0.7f, 8);
            Emit(Specks.Smoke, 0f, 0.7f, 10);
            Emit(Specks.Dust, 0.8f, 0.7f, 8);
            Emit(parent => Specks.Chips(parent, new Color(0.7f, 0.55f, 0.4f)), 1.6f, 0.7f, 30);
            Decals.Add(EffectTextures.Splat, new Vector3(-0.9f, 0f, -1.2f), Vector3.UnitY, 0.9f, 30f, new Color(0.35f, 0.02f, 0.02f));
            Decals.Add(EffectTextures.Hole, new Vector3(0.4f, 0f, -1.2f), Vector3.UnitY, 0.4f, 30f);
            new SceneObject("Bolt").Add<LineDrawer>(line =>
            {
                (line.Glows, line.StartWidth, line.EndWidth, line.EndColor) = (true, 0.05f, 0.02f, new Color(0.4f, 0.6f, 1f));
                line.SetPoints(new Vector3(-2f, 2.3f, 0f), new Vector3(-0.6f, 2.4f, 0f), new Vector3(0.3f, 2.25f, 0f), new Vector3(2f, 2.4f, 0f));
            });
        }, 0.02f);
        Assert.True(shot.Contrast > 0.04, $"{shot.Contrast}");
    }

    private static void Emit(Func<SceneObject, ParticleSystem> look, float x, float y, int number)
    {
        var place = new SceneObject("Effect") { LocalPosition = new Vector3(x, y, 0f), LocalAngles = new Vector3(-20f, 150f, 0f) };
        look(place).Emit(number);
    }
}
