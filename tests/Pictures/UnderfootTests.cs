using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>Ground that nobody built, where players look closest: straight down from their own height.</summary>
[Takes(10)]
public sealed class UnderfootTests(ITestOutputHelper output)
{
    /// <summary>A texture made of little squares has nearly all its edges along two directions; in earth, grass and snow they run all ways.</summary>
    [PictureTheory]
    [InlineData(SceneID.Slum, 1f, -2f)]
    [InlineData(SceneID.RailRoad, 0f, 1.2f)]
    public void It_shows_no_grid(SceneID scene, float x, float z)
    {
        Screenshot shot = Studio.Shot($"underfoot-{scene}-{x}", () =>
        {
            Scenes.Load((int)scene);
            Gameplay.instance.On = false;
            new SceneObject("Camera")
            {
                LocalPosition = new Vector3(x, Post.EyeHeight, z),
                LocalAngles = new Vector3(90f, 0f, 0f),
            }.Add<Camera>();
        });
        double along = AlongAxes(shot);
        output.WriteLine($"{along:P0} of its edges lie along the axes");
        Assert.InRange(along, 0.1, 0.32);
    }

    /// <summary>The share of all edges, by their strength, that are within 11 degrees of upright or level: a quarter if they run all ways.</summary>
    private static double AlongAxes(Screenshot shot)
    {
        const int Step = 2;
        float At(int x, int y)
        {
            Color color = shot.PixelAt((x + 0.5) / shot.Width, (y + 0.5) / shot.Height);
            return color.R + color.G + color.B;
        }

        double all = 0,
            along = 0;
        for (int y = 100; y < shot.Height - 100; y += 3)
        {
            for (int x = 200; x < shot.Width - 200; x += 3)
            {
                float across = At(x + Step, y) - At(x - Step, y),
                    down = At(x, y + Step) - At(x, y - Step),
                    strength = across * across + down * down;
                all += strength;
                along +=
                    MathF.Min(MathF.Abs(across), MathF.Abs(down)) < 0.2f * MathF.Max(MathF.Abs(across), MathF.Abs(down))
                        ? strength
                        : 0f;
            }
        }

        return along / all;
    }
}
