/*
 * Draws each figure in two rows of six, one row for each direction and one column for each
 * distance, and checks that simplified meshes keep their limbs. Each test gives TakeSheet a name,
 * a picture size and an action that puts one figure below a given place. TakeSheet runs that
 * action for every cell, sets the level of detail and collects the meshes it meets. After the
 * pictures are taken, it compares each collected mesh with its coarsest form, bone by bone.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Battle.Preview;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;

namespace SableFen.Pictures;

/// <summary>
/// All figures with the meshes that they have at several distances, all drawn equally large: as they were made on the left,
/// then as they are seen from 3, 6, 12, 24 and 48 metres.
/// </summary>
public sealed class CreatureSheetTests
{
    /// <summary>Half the picture's height a metre before the player's eyes.</summary>
    private const float ViewSlope = 0.466f;

    /// <summary>However far away a figure is, it is drawn with nearly as many.</summary>
    private const int FewestTriangles = 1300;

    /// <summary>
    /// Metres, one for each column. Zero stands for the mesh as it was made and is treated apart
    /// below, since the formula divides by the distance.
    /// </summary>
    private static readonly float[] distances = [0f, 3f, 6f, 12f, 24f, 48f];
    /// <summary>
    /// Degrees about the upright axis, one for each row, the upper row first.
    /// </summary>
    private static readonly float[] views = [155f, 250f];

    public static TheoryData<string> Kinds => [.. ZombieKinds.All.Select(kind => kind.Name)];

    [PictureTheory]
    [MemberData(nameof(Kinds))]
    public void Zombies_keep_their_limbs(string name)
    {
        ZombieKind kind = ZombieKinds.All.First(one => one.Name == name);
        TakeSheet(name, kind.Preview.Frame, kind.Preview.Middle, place =>
        {
            ZombiePreviewer previewer = Templates.Create(ZombiePreviewer.Path)!.Get<ZombiePreviewer>()!;
            previewer.Setup(new PreviewZBInfo(1000 + 10 * (int)kind.Model, 0, 0), place);
            previewer.ShowModel();
            previewer.Rot(previewer.curRot * 2f);
        });
    }

    /// <summary>
    /// With a size of 2.2 and a middle of 0.8, the picture reaches from 0.3 below the ground to 1.9
    /// above it.
    /// </summary>
    [PictureTheory]
    [InlineData("Lucy")]
    [InlineData("Marta")]
    [InlineData("Nora")]
    [InlineData("Edith")]
    public void The_living_keep_their_limbs(string name) =>
        TakeSheet(name, 2.2f, 0.8f, place => Templates.Create($"Prefab/Victim/{name}", place));

    /// <summary>
    /// The fighter is made at the origin and moved afterwards. Its topmost object is moved, so that
    /// all of it comes along, and keepPose: false lets it take on the position and turn of the
    /// place.
    /// </summary>
    [PictureTheory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Fighters_keep_their_limbs(int set) =>
        TakeSheet($"fighter-{set}", 2.2f, 0.9f, place =>
            FighterTests.Fighter(set, "AK47", default, 0f).Animator.Object.Root.SetParent(place, keepPose: false)
        );

    [PictureFact]
    public void Half_an_apothecary_keeps_his_limbs() =>
        TakeSheet("apothecary-half", 2.2f, 0.8f, place =>
            Figures.Pose(ApothecaryClips.Find("Hop")!, default, 0f, 0f, Apothecaries.WearHalf).SetParent(place, keepPose: false)
        );

    /// <param name="size">Metres that a picture of the figure is high.</param>
    /// <param name="middle">Metres from the ground to the middle of that picture.</param>
    private static void TakeSheet(string name, float size, float middle, Action<SceneObject> add)
    {
        // Filled while the scene is built and read after the pictures are taken. As a set it holds
        // a mesh once, though the same one turns up in many cells.
        HashSet<Mesh> meshes = [];
        Studio.BothQualities(
            $"sheet/{name}",
            () =>
            {
                TestBundles.UseZombiePacks();
                new SceneObject("System").Add<VSystem>().On = false;
                Studio.Resize(1920, 1080);
                FilmStrip.Light(size, 0f);
                foreach ((int row, float yaw) in views.Index())
                {
                    foreach ((int column, float distance) in distances.Index())
                    {
                        // Columns lie 0.6 of the size apart around x = 0. Taking off the middle
                        // puts the centre of each figure half a size above or below zero: for 2.2
                        // and 0.8 the ground lies at 0.3 and -1.9, the centres at 1.1 and -1.1.
                        var place = new SceneObject("Place")
                        {
                            LocalPosition = new Vector3((column - 2.5f) * size * 0.6f, (0.5f - row) * size - middle, 0f),
                            LocalAngles = new Vector3(0f, yaw, 0f),
                        };
                        add(place);
                        foreach (SkinnedRenderer skin in place.GetAllBelow<SkinnedRenderer>(hidden: true))
                        {
                            // All cells are drawn equally large, so the bias has to stand in for
                            // distance. The base is the figure's size in the game relative to its
                            // size here: for a size of 2.2 it is about 1.57 at 3 metres and 0.1 at
                            // 48, which gives factors of about 2 and 0.03. Multiplying keeps the
                            // renderer's own bias.
                            skin.LodBias *= distance == 0f ? 1000f : MathF.Pow(size / (distance * ViewSlope), 1.5f);
                            meshes.Add(skin.Mesh!);
                        }
                    }
                }
            },
            6f
        );

        // Without a mesh the loop below would check nothing and pass.
        Assert.NotEmpty(meshes);
        foreach (Mesh mesh in meshes)
        {
            // Compares by bone, because a lost arm would hardly show in a figure for the whole
            // body. The coarsest mesh is asked for directly, so the result doesn't depend on the
            // distances above.
            Assert.All(new Silhouette(mesh.Data).Compare(mesh.LodFor(FewestTriangles).Data), limb =>
                Assert.True(limb.Share > 0.4, $"Of bone {limb.Bone}, {limb.Share:P0} are left.")
            );
        }
    }
}
