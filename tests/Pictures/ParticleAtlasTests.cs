using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Pictures;

public sealed class ParticleAtlasTests
{
    /// <summary>Every particle sprite, on a middle grey.</summary>
    [PictureFact]
    public void Effect_sprites_side_by_side()
    {
        Screenshot shot = Studio.Shot("effect-sheet", () =>
        {
            Camera camera = StudioLight.Build(5f, 1.5f);
            camera.Background = new Color(0.30f, 0.32f, 0.34f);
            camera.OrthographicHeight = 8.2f;
            camera.Far = 4.9f;
            camera.Object.Position = camera.Object.Position with { Y = 5.4f };
            ParticleSystem all = new SceneObject("All").Add<ParticleSystem>(system =>
            {
                system.Texture = ParticleAtlas.Texture;
                system.Cells = 64;
                system.EndColor = Color.White;
            });
            for (int i = 0; i < 64; i++)
            {
                all.Emit(
                    new Particle
                    {
                        Position = new Vector3(i % 8 - 3.5f, 8.9f - i / 8, -1f),
                        Size = 0.97f,
                        Life = 9f,
                        Cell = i,
                        Color = Color.White,
                    }
                );
            }
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }
}
