using System.Numerics;
using SableFen.Art.Foreman;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>The Foreman in neutral light, with his armour and without.</summary>
public sealed class ForemanTests
{
    [PictureFact]
    public void He_stands_in_iron_and_without()
    {
        Shot shot = Studio.Shot("foreman", () =>
        {
            StudioLight.Build(7.2f, 1.45f);
            Air.Current = Air.Current with { FogDensity = 0f };
            for (int i = 0; i < 3; i++)
            {
                var figure = new SceneObject("Foreman") { LocalPosition = new Vector3(i * 3.1f - 3.1f, 0f, 0f), LocalAngles = new Vector3(0f, new[] { 165f, 215f, 20f }[i], 0f) };
                Armature armature = figure.Add<Armature>(added => added.Skeleton = ForemanSkeleton.Shared);
                figure.Add<SkinnedDrawer>(drawer => Foremen.WearBody(drawer, armature));
                if (i != 1)
                {
                    new SceneObject("Armour", figure).Add<SkinnedDrawer>(drawer => Foremen.WearArmour(drawer, armature));
                }
            }
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    [PictureTheory]
    [InlineData("Idle", "Move")]
    [InlineData("Run", "Ram")]
    [InlineData("Attack", "BeHit")]
    [InlineData("Howl", "AppearJump")]
    [InlineData("Dead", "Dead")]
    public void He_moves_in_ten_frames(string first, string second)
    {
        Shot shot = Studio.Shot($"clips/Foreman-{first}+{second}", () =>
        {
            FilmStrip.Light(height: 7.3f, middle: 6.9f);
            for (int row = 0; row < 4; row++)
            {
                FilmStrip.Draw(
                    ForemanClips.Find(row < 2 ? second : first)!, row * 3.6f, row % 2 == 0 ? FilmStrip.AngledView : FilmStrip.SideView, Dress, cell: 2.55f);
            }
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    private static void Dress(SkinnedDrawer drawer, Armature armature)
    {
        Foremen.WearBody(drawer, armature);
        new SceneObject("Armour", armature.Object).Add<SkinnedDrawer>(armour => Foremen.WearArmour(armour, armature));
    }
}
