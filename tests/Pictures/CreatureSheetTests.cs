using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Preview;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;

namespace SableFen.Pictures;

/// <summary>
/// Every kind with the meshes that it has at several distances, all drawn equally large: as it was made on the left, then
/// as it is seen from 3, 6, 12, 24 and 48 metres.
/// </summary>
public sealed class CreatureSheetTests
{
    /// <summary>Half the picture's height a metre before the player's eyes.</summary>
    private const float ViewSlope = 0.466f;

    /// <summary>However far away a figure is, it is drawn with nearly as many.</summary>
    private const int FewestTriangles = 1300;

    private static readonly float[] distances = [0f, 3f, 6f, 12f, 24f, 48f];
    private static readonly float[] views = [155f, 250f];

    public static TheoryData<string> Kinds => [.. ZombieKinds.All.Select(kind => kind.Name)];

    [PictureTheory]
    [MemberData(nameof(Kinds))]
    public void It_keeps_its_limbs_at_every_distance(string name)
    {
        ZombieKind kind = ZombieKinds.All.First(one => one.Name == name);
        HashSet<Mesh> meshes = [];
        Studio.BothQualities(
            $"sheet/{name}",
            () =>
            {
                TestBundles.UseZombiePacks();
                new SceneObject("System").Add<VSystem>().On = false;
                Studio.Resize(1920, 1080);
                float size = kind.Preview.Frame;
                FilmStrip.Light(size, 0f);
                foreach ((int row, float yaw) in views.Index())
                {
                    foreach ((int column, float distance) in distances.Index())
                    {
                        var place = new SceneObject("Place")
                        {
                            LocalPosition = new Vector3(
                                (column - 2.5f) * size * 0.6f,
                                (0.5f - row) * size - kind.Preview.Middle,
                                0f
                            ),
                        };
                        Show(kind, place, yaw);
                        foreach (SkinnedRenderer skin in place.GetAllBelow<SkinnedRenderer>(hidden: true))
                        {
                            skin.LodBias *= distance == 0f ? 1000f : MathF.Pow(size / (distance * ViewSlope), 1.5f);
                            meshes.Add(skin.Mesh!);
                        }
                    }
                }
            },
            6f
        );

        Assert.NotEmpty(meshes);
        foreach (Mesh mesh in meshes)
        {
            Assert.All(new Silhouette(mesh.Data).Compare(mesh.LodFor(FewestTriangles).Data), limb =>
                Assert.True(limb.Share > 0.4, $"Of bone {limb.Bone}, {limb.Share:P0} are left.")
            );
        }
    }

    private static void Show(ZombieKind kind, SceneObject place, float yaw)
    {
        ZombiePreviewer previewer = Templates.Create(ZombiePreviewer.Path)!.Get<ZombiePreviewer>()!;
        previewer.Setup(new PreviewZBInfo(1000 + 10 * (int)kind.Model, 0, 0), place);
        previewer.ShowModel();
        previewer.Rot((previewer.curRot - yaw) * 2f);
    }
}
