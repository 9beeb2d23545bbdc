/*
 * Lines up the town's people in front of a camera and photographs them, mostly in both qualities.
 * Most tests pose bodies with Figures inside a callback of Studio, which builds the scene, and
 * place the camera or the people so that all are seen at the same angle. The check for spikes
 * reads the meshes instead and takes no picture. The picture tests assert only enough contrast to
 * show that something was drawn; whether two people look alike is for the eye to judge.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Art.Motion;
using SableFen.Art.Places;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>All people of the town side by side, so that nobody looks like his neighbour.</summary>
public sealed class PeopleTests
{
    /// <summary>
    /// Each kind paired with each index into Walkers.Of(kind), kind after kind. The index is what
    /// Figures.Walker takes as the look, so it must not be renumbered.
    /// </summary>
    private static readonly (WalkerKind Kind, int Look)[] people =
    [
        .. Enum.GetValues<WalkerKind>()
            .SelectMany(kind => Enumerable.Range(0, Walkers.Of(kind).Count).Select(look => (kind, look))),
    ];

    /// <summary>Pieces that are traced on a body may miss one that is narrower, and then reach to the horizon.</summary>
    [PictureFact]
    public void Nobody_has_spikes()
    {
        foreach (WalkerBody body in people.Select(one => Walkers.Of(one.Kind)[one.Look]))
        {
            // Measured from the origin of the body, so a spike counts in any direction, downwards
            // and sideways too.
            body.Mesh.Lend(mesh =>
                Assert.All(mesh.Vertices, vertex =>
                    Assert.True(vertex.Position.Length() < 2.2f, $"{body.Look.Name}: {vertex.Position}")
                )
            );
        }
    }

    [PictureFact]
    public void Everybody_has_a_face_and_a_figure_of_their_own()
    {
        // 36 fill both layouts evenly, three rows of 12 figures and four rows of 9 heads. The last
        // sheet may hold fewer, and sheets run on across kinds.
        foreach ((int sheet, (WalkerKind, int)[] shown) in people.Chunk(36).Index())
        {
            Draw($"people-{sheet + 1}", shown, columns: 12, across: 0.95f, high: 2.15f, middle: 0.94f, onlyHeads: false);
            Draw($"people-heads-{sheet + 1}", shown, columns: 9, across: 0.31f, high: 0.42f, middle: 1.54f, onlyHeads: true);
        }
    }

    /// <summary>Bodies are dealt as battles do it: the second of a look is another person.</summary>
    [PictureFact]
    public void No_two_in_a_crowd_are_the_same()
    {
        foreach (WalkerKind kind in Enum.GetValues<WalkerKind>())
        {
            (Screenshot sharp, Screenshot low) = Studio.BothQualities($"people-{kind}-crowd", () =>
            {
                Studio.Resize(1920, 1080);
                Camera camera = StudioLight.Build(5f, 0f);
                // At 5 metres this covers about 4.7 metres of height and 8.3 of width, enough for
                // two rows of twelve.
                camera.FieldOfView = 50f;
                camera.Object.LocalPosition = new Vector3(0f, 0f, -5f);
                camera.Object.LocalAngles = default;
                IReadOnlyList<WalkerBody> looks = Walkers.Of(kind);
                List<WalkerBody> dealt = [];
                while (dealt.Count < 24)
                {
                    dealt.Add(Walkers.Pick(kind, battle: 0, hasHat: false));
                }

                // Sorted by look, so that people who share one stand side by side and can be
                // compared. The sort is stable and keeps the order of dealing within a look.
                foreach (
                    (int i, WalkerBody body) in dealt
                        .OrderBy(body => looks.Select(look => look.Look).ToList().IndexOf(body.Look))
                        .Index()
                )
                {
                    // The whole division picks the row: number 13 is column 1 of the lower row, at
                    // x -3.06 and y -2.0.
                    var place = new Vector3((i % 12 - 5.5f) * 0.68f, i / 12 * -2.1f + 0.1f, 0f);
                    // 180 would face the camera squarely; 176 turns them slightly away from that.
                    Figures.Pose(WalkerClips.Find("Idle")!, place, 176f, 1f, (renderer, armature) =>
                        body.Wear(renderer, armature)
                    );
                }
            });
            Assert.All([sharp, low], shot => Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}"));
        }
    }

    /// <summary>The drowned and the apothecaries wear much the same, but nobody has a twin.</summary>
    [PictureFact]
    public void Nor_among_those_from_the_sea_and_the_ward()
    {
        Screenshot shot = Studio.Shot(
            "people-lesser-crowd",
            () =>
            {
                Studio.Resize(1920, 1080);
                Camera camera = StudioLight.Build(5f, 0f);
                camera.FieldOfView = 50f;
                camera.Object.LocalPosition = new Vector3(0f, 0f, -5f);
                camera.Object.LocalAngles = default;
                // Eight columns from x -3.7 to 3.65, with the drowned in the upper row and the
                // apothecaries 2.2 metres below them.
                for (int i = 0; i < 8; i++)
                {
                    Figures.Pose(
                        DrownedClips.Find("Idle")!,
                        new Vector3(i * 1.05f - 3.7f, 0.1f, 0f),
                        176f,
                        1f,
                        (skin, armature) =>
                            Drowned.WearNext(skin, new SceneObject("Clothes", armature.Object).Add<SkinnedRenderer>(), armature)
                    );
                    Figures.Pose(
                        ApothecaryClips.Find("Idle")!,
                        new Vector3(i * 1.05f - 3.7f, -2.1f, 0f),
                        176f,
                        1f,
                        (skin, armature) =>
                        {
                            Apothecaries.Wear(skin, new SceneObject("Glass", armature.Object).Add<SkinnedRenderer>(), armature);
                            Apothecaries.DressNext(armature, skin);
                        }
                    );
                }
            },
            0f
        );
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    /// <summary>As one sees them before they bite.</summary>
    [PictureTheory]
    [InlineData(WalkerKind.Homeless)]
    [InlineData(WalkerKind.Policeman)]
    [InlineData(WalkerKind.Machinist)]
    public void Everybody_bears_being_looked_at_from_arm_s_length(WalkerKind kind)
    {
        const float Distance = 1.25f;
        WalkerBody[] everybody = [.. Walkers.Of(kind)];
        foreach ((int sheet, WalkerBody[] shown) in everybody.Chunk(5).Index())
        {
            (Screenshot sharp, Screenshot low) = Studio.BothQualities($"people-{kind}-near-{sheet + 1}", () =>
            {
                Studio.Resize(1920, 620);
                Camera camera = StudioLight.Build(Distance, 0f);
                camera.FieldOfView = 29f;
                camera.Object.LocalPosition = new Vector3(0f, 0f, -Distance);
                camera.Object.LocalAngles = default;
                foreach ((int i, WalkerBody body) in shown.Index())
                {
                    // Centred for any number of people: five stand from -0.72 to 0.72, two at
                    // -0.18 and 0.18.
                    float x = (i - (shown.Length - 1) / 2f) * 0.36f;
                    // The arc tangent turns each by his own bearing, so that all show the camera
                    // the same side, 22 degrees off facing it. At x 0.72 it adds 29.9 degrees,
                    // which makes 187.9. Scaling the drop by the height brings short and tall
                    // faces alike to the camera's level.
                    Figures.Pose(
                        WalkerClips.Find("Idle")!,
                        new Vector3(x, -1.60f * body.Look.Height, 0f),
                        158f + MathF.Atan(x / Distance) * 180f / MathF.PI,
                        3.75f,
                        (renderer, armature) =>
                        {
                            body.Wear(renderer, armature);
                            // Hidden after Wear has dressed the renderer; people stand only 0.36
                            // metres apart here, and the picture is about faces.
                            renderer.ShowPart((int)BodyPart.LeftArm, false);
                            renderer.ShowPart((int)BodyPart.RightArm, false);
                        }
                    );
                }
            });
            Assert.All([sharp, low], shot => Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}"));
        }
    }

    /// <summary>As they come: a row of heads at three metres, one at six and one at ten, under the town's lamps.</summary>
    [PictureTheory]
    [InlineData(WalkerKind.Homeless)]
    [InlineData(WalkerKind.Policeman)]
    [InlineData(WalkerKind.Machinist)]
    public void Faces_keep_their_features_in_the_street(WalkerKind kind)
    {
        // Numbered before being cut into tens, so look remains the index into Walkers.Of while i
        // counts within the sheet: the first on the second sheet has look 10 and i 0.
        foreach ((int sheet, (int Look, WalkerBody Body)[] shown) in Walkers.Of(kind).Index().Chunk(10).Index())
        {
            (Screenshot sharp, Screenshot low) = Studio.BothQualities($"people-{kind}-faces-{sheet + 1}", () =>
            {
                Street.Instantiate();
                CloseUpTests.Look(new Vector3(0f, 1.6f, 0f), new Vector3(0f, 1.6f, 5f), 50f);
                // Farther rows are raised and the nearest lowered, so that no row hides the one
                // behind it.
                foreach ((float distance, float rise) in ((float, float)[])[(3f, -0.6f), (6f, 0f), (10f, 1.4f)])
                {
                    foreach ((int i, (int look, WalkerBody body)) in shown.Index())
                    {
                        // Ten people spread over an arc from -33.3 to 33.3 degrees.
                        float bearing = (i - (shown.Length - 1) / 2f) * 7.4f;
                        (float sin, float cos) = MathF.SinCos(bearing * MathF.PI / 180f);
                        // On a circle around the camera, so a row keeps one distance. The middle
                        // term evens out body heights: at 0.9, the head is 1.44 up and is lifted
                        // by 0.16 to 1.6.
                        Vector3 place = new(sin * distance, rise + 1.6f * (1f - body.Look.Height), cos * distance);
                        // Adding the bearing to 180 makes each face the camera from wherever he
                        // stands on the circle.
                        SceneObject person = Figures.Walker(kind, look, place, 180f + bearing, "MoveWalk3", 0.2f);
                        person.Get<SkinnedRenderer>()!.ShowOnly((int)BodyPart.Head);
                    }
                }
            });
            Assert.All([sharp, low], shot => Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}"));
        }
    }

    /// <summary>What has soaked into their clothes lies elsewhere on each, and is no scarf: at arm's length, at three and at eight metres.</summary>
    [PictureTheory]
    [InlineData(1.2f, 4)]
    [InlineData(3f, 11)]
    [InlineData(8f, 24)]
    public void Nobody_wears_blood_like_his_neighbour(float distance, int across)
    {
        foreach (WalkerKind kind in Enum.GetValues<WalkerKind>())
        {
            // Takes numbers 0, 5, 10 and so on, up to the wanted count; a kind with too few people
            // gives a shorter row.
            WalkerBody[] shown = [.. Walkers.Everybody(kind).Where((_, number) => number % 5 == 0).Take(across)];
            (Screenshot sharp, Screenshot low) = Studio.BothQualities($"people-{kind}-blood-{distance:0}m", () =>
            {
                Studio.Resize(1920, 900);
                Street.Instantiate();
                CloseUpTests.Look(new Vector3(0f, 1.7f, 0f), new Vector3(0f, 1.25f, distance), 45f);
                foreach ((int i, WalkerBody body) in shown.Index())
                {
                    // Shares 76 degrees among those shown, so that neighbours stay about 0.4
                    // metres apart at each distance: 4 people are 19 degrees apart at 1.2 metres,
                    // 24 are about 3.2 degrees apart at 8.
                    float bearing = (i - (shown.Length - 1) / 2f) * 76f / shown.Length;
                    (float sin, float cos) = MathF.SinCos(bearing * MathF.PI / 180f);
                    Vector3 place = new(sin * distance, 0f, cos * distance);
                    Figures.Pose(WalkerClips.Find("Idle")!, place, 180f + bearing, 3.75f, (renderer, armature) =>
                        body.Wear(renderer, armature)
                    );
                }
            });
            Assert.All([sharp, low], shot => Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}"));
        }
    }

    /// <summary>
    /// Draws one sheet as a grid, from the top left. The spacings across and high are in metres,
    /// and middle is the height on the body that comes to the centre of its cell.
    /// </summary>
    private static void Draw(
        string name,
        (WalkerKind Kind, int Look)[] shown,
        int columns,
        float across,
        float high,
        float middle,
        bool onlyHeads
    )
    {
        const float Distance = 5f;
        // Rounds up, so an incomplete last row still gets its space: 13 figures in 12 columns make
        // 2 rows.
        int rows = (shown.Length + columns - 1) / columns;
        (Screenshot sharp, Screenshot low) = Studio.BothQualities(name, () =>
        {
            Studio.Resize(1920, 1080);
            Camera camera = StudioLight.Build(Distance, 0f);
            // Chosen so that the rows just fill the height of the picture: three rows of 2.15
            // metres need about 65.6 degrees, four rows of heads at 0.42 about 19.
            camera.FieldOfView = 2f * MathF.Atan(high * rows / 2f / Distance) * 180f / MathF.PI;
            camera.Object.LocalPosition = new Vector3(0f, 0f, -Distance);
            camera.Object.LocalAngles = default;
            foreach ((int i, (WalkerKind kind, int look)) in shown.Index())
            {
                // Brings heads of short people up to the line of the others: a height of 0.9 is
                // lifted by 0.154 metres when middle is 1.54.
                float lift = onlyHeads ? (1f - Walkers.Of(kind)[look].Look.Height) * middle : 0f;
                // With 12 columns and 3 rows, the first figure stands at x -5.2, one row above the
                // centre; subtracting middle lowers the feet so that the body is centred.
                var place = new Vector3(
                    (i % columns - (columns - 1) / 2f) * across,
                    ((rows - 1) / 2f - i / columns) * high - middle + lift,
                    0f
                );
                SceneObject person = Figures.Walker(kind, look, place, 176f, "Idle", 3.75f);
                if (onlyHeads)
                {
                    SkinnedRenderer skin = person.Get<SkinnedRenderer>()!;
                    skin.ShowOnly((int)BodyPart.Head);
                    skin.LodBias = 100f;
                    skin.Feet = [];
                }
            }
        });
        Assert.All([sharp, low], shot => Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}"));
    }
}
