/*
 * Renders places with and without bullet hits and compares the two pictures where the bullets
 * struck. Fire sends rays through a Grid of view positions, hits the surfaces it finds and notes
 * the places; IsChanged, or a measure of the test's own, then looks for a difference there. The
 * brick and batten tests hit their surfaces directly, without Fire. Lists of struck places are
 * filled while shots are taken, so they can be read only after Studio has returned. View positions
 * count their height from below and pictures from above, so a stored place must be flipped once,
 * and once only.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Fighters;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>Colliders are boxes behind, before or below what is seen, and still each bullet must leave a mark where it struck.</summary>
public sealed class BulletMarkTests(ITestOutputHelper output)
{
    /// <summary>
    /// Across times Down gives at most 40 bullets, which stays under Most. The much denser grid of
    /// the other test has to be cut off at Most while it fires.
    /// </summary>
    private const int Across = 8,
        Down = 5,
        Most = 50; // More would replace the first.
    /// <summary>
    /// Post is the least collider width that counts. MarksFrom and MarksTo bound the distance of a
    /// hit, and Behind is how far past a hit the view must still be open before the hit counts as
    /// being in the air.
    /// </summary>
    private const float Post = 0.3f, // There, a hole moves to where it has room.
        MarksFrom = 3f,
        MarksTo = 11f,
        Behind = 0.8f;

    [PictureTheory]
    [InlineData(SceneID.City_Corner, 1, 40f)]
    [InlineData(SceneID.City_Corner, 1, -38f)]
    [InlineData(SceneID.RailRoad, 1, 15f)]
    [InlineData(SceneID.City_Corner, 2, 50f)]
    public void Bullets_leave_marks_where_they_strike(SceneID scene, int post, float turn)
    {
        // The format keeps the sign of the turn, so 40 and -38 give "+40" and "-38" and the rows
        // of one scene don't share a name.
        string name = $"marks-{scene}{turn:+0;-0}";
        List<Vector2> struck = [];
        Screenshot before = Studio.Shot($"{name}-before", () => Build(scene, post, turn)),
            after = Studio.Shot(name, () =>
            {
                Build(scene, post, turn);
                // Keeps the list to the hits of this run, even if the callback is run more than
                // once.
                struck.Clear();
                // Columns lie at 0.0625 to 0.9375 of the width. Rows start at 0.7 / 6 = 0.117 and
                // end at 0.783 of the height, so the top fifth of the view gets no bullet. The
                // filter needs a BoxCollider on whatever is struck beyond MarksFrom.
                Fire(
                    Grid(
                        Across,
                        Down,
                        new Vector2(0.5f / Across, 0.7f / (Down + 1f)),
                        new Vector2(1f / Across, 1f / (Down + 1f))
                    ),
                    struck,
                    (_, hit, _) => hit.Distance > MarksFrom && hit.Object.Get<BoxCollider>()!.Size.X > Post
                );
            });
        int seen = struck.Count(spot => IsChanged(before, after, spot));
        // The lower bound on hits keeps the test from passing on nothing, since 0 of 0 would
        // satisfy the share. With all 40 struck, 32 must be seen.
        Assert.True(struck.Count > 5 && seen >= struck.Count * 0.8, $"{seen} of {struck.Count}");
    }

    /// <summary>
    /// Boxes reach past what they stand for: bullets end there, with nothing to leave a mark on. The first row is the street of the first
    /// missions, the last ones are matches between players.
    /// </summary>
    [PictureTheory]
    [InlineData(SceneID.City_Corner, 1, 40f)]
    [InlineData(SceneID.City_Corner, 1, -38f)]
    [InlineData(SceneID.City_Corner, 2, 0f)]
    [InlineData(SceneID.Hospital, 1, 0f)]
    [InlineData(SceneID.Bridge, 1, 0f)]
    [InlineData(SceneID.Prison, 1, 0f)]
    [InlineData(SceneID.Subway_Station, 1, 0f)]
    [InlineData(SceneID.Slum, 1, 0f)]
    [InlineData(SceneID.RailRoad, 1, 0f)]
    [InlineData(SceneID.Biolab, 1, 0f)]
    [InlineData(SceneID.ChinaTown, 0, 0f)]
    [InlineData(SceneID.Harbour, 0, 0f)]
    [InlineData(SceneID.Harbour, 0, 130f)]
    public void No_mark_hangs_where_nothing_is_seen(SceneID scene, int post, float turn)
    {
        const int Columns = 48,
            Rows = 24;
        string name = $"air-{scene}-{post}{turn:+0;-0}";
        List<Vector2> struck = [];
        // The picture with marks is taken first, because the one without needs the number of
        // bullets to let the same time pass.
        Screenshot after = Studio.Shot(name, () =>
            {
                Enter();
                Camera eye = Camera.Main!;
                var seen = new SolidSight();
                // TakeWhile is lazy: it looks at struck before Fire gets the next place, while
                // Fire itself adds to that list, so firing ends at the 50th hit and not after all
                // 1152 places. A hit counts only if it is on no pane, in no open shaft, and
                // nothing solid is seen up to 0.8 behind it.
                Fire(
                    Grid(Columns, Rows, new Vector2(0.5f / Columns, 0.5f / Rows), new Vector2(1f / Columns, 1f / Rows))
                        .TakeWhile(_ => struck.Count < Most),
                    struck,
                    (spot, hit, surface) =>
                        !surface.Panes.Any(pane => pane.IsStruckAt(hit.Point))
                        && OpenShaft.At(hit.Point) == null
                        && IsClear(eye, seen, spot * eye.ViewportSize, hit.Distance + Behind)
                );
            }),
            before = Studio.Shot($"{name}-before", () =>
            {
                // As long, or a lamp that flickers would count as a mark.
                Enter();
                // Repeats the clock of Fire, which makes one step for a counted hit and then waits
                // 3.5 seconds. The list is already full here, as the other shot was taken before.
                struck.ForEach(_ => Run.Current.Step());
                Run.Current.StepFor(3.5f);
            });
        // A reach of 1 compares just the pixel that was struck, so a change beside it isn't taken
        // for a mark.
        Vector2[] marked = [.. struck.Where(spot => IsChanged(before, after, spot, reach: 1))];
        // Written before the assertion, so that the places are known when it fails.
        output.WriteLine($"{name}: {struck.Count} bullets, {marked.Length} marks: {string.Join(' ', marked)}");
        Assert.Empty(marked);

        // A post of 0 stands for a match between players: the scene is built at post 1, since
        // Build takes 1 off the number to get an index, and the camera is then moved to a cover.
        void Enter()
        {
            Build(scene, Math.Max(post, 1), turn);
            if (post == 0)
            {
                Templates.Create($"PvP_Positions_{scene}");
                SceneObject own = Camera.Main!.Object;
                // Any scene but Harbour gets the ChinaTown layout, so a further scene with post 0
                // needs its own case here.
                CoverSpot spot = (scene == SceneID.Harbour ? CoverLayout.Harbour : CoverLayout.ChinaTown).Covers[^1];
                // The middle is given relative to the cover, and so has to be turned by the
                // cover's yaw before it is added to its position.
                Vector3 middle = spot.Position + Vector3.Transform(spot.Cover.Middle, Angles.ToRotation(0f, spot.Yaw));
                // The offset turns with the view: the camera stays 4.5 behind the cover and 1.8
                // above its middle whichever way it looks.
                own.Position = middle + Vector3.Transform(new Vector3(0f, 1.8f, -4.5f), Angles.ToRotation(0f, turn));
                own.LocalAngles = new Vector3(14f, turn, 0f);
            }
        }
    }

    /// <summary>To bullets a car is two boxes, from which its bonnet, its wings and its windscreen slope away.</summary>
    [PictureFact]
    public void Cars_keep_their_holes()
    {
        List<Vector2> struck = [];
        // The second entry builds nothing and fires into the scene that Enter left, so the order
        // of the two matters and both pictures share one camera.
        List<Screenshot> shots = Studio.Series([
            ("car-whole", Enter),
            ("car-shot", () => Fire(Grid(9, 5, new Vector2(0.37f, 0.29f), new Vector2(0.028f, 0.05f)), struck, IsIron)),
        ]);
        int seen = struck.Count(spot => IsChanged(shots[0], shots[1], spot));
        // The grid has 45 places. If all of them hit iron, 41 must show a hole.
        Assert.True(struck.Count > 25 && seen >= struck.Count * 0.9, $"{seen} of {struck.Count}");

        static void Enter()
        {
            Build(SceneID.City_Corner, 2, 20f);
            SceneObject eye = Camera.Main!.Object;
            // Moves the eye 3.5 ahead and 1 aside as it looks. The view is tilted, so without Y =
            // 0 the step ahead would also change the height of the eye.
            eye.Position += Vector3.Transform(new Vector3(1f, 0f, 3.5f), eye.Rotation) with { Y = 0f };
        }
    }

    /// <summary>A hole that is only darker is lost in black paint, and a small one from across the street.</summary>
    [PictureTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void Holes_in_a_black_car_show_bare_metal(bool isLow)
    {
        // Width in pixels of the square searched round a hit: from -7 to +7 both ways, 225 pixels.
        const int Reach = 15;
        List<Vector2> struck = [];
        List<Screenshot> shots = Studio.Series(
            [
                ("black-car-whole", Enter),
                ("black-car-shot", () => Fire(Grid(9, 4, new Vector2(0.42f, 0.435f), new Vector2(0.022f)), struck, IsIron)),
            ],
            isLow ? Quality.Low : Quality.High
        );
        // The difference keeps its sign: a hole counts only if some pixel near it has gained more
        // than 0.15 in green. IsChanged would accept a darker hole as well.
        int bright = struck.Count(spot =>
            Enumerable
                .Range(0, Reach * Reach)
                .Max(i =>
                {
                    // i runs through the square row by row: 0 is the corner at (-7, -7), and 112
                    // is the struck pixel itself, as 112 % 15 and 112 / 15 are both 7.
                    double u = spot.X + (i % Reach - Reach / 2) / (double)shots[0].Width,
                        v = spot.Y + (i / Reach - Reach / 2) / (double)shots[0].Height;
                    return shots[1].PixelAt(u, v).G - shots[0].PixelAt(u, v).G;
                }) > 0.15f
        );
        output.WriteLine($"{bright} of {struck.Count}");
        Assert.True(struck.Count > 25 && bright >= struck.Count * 0.5, $"{bright} of {struck.Count}"); // Those in lamps and chrome are dark.

        static void Enter()
        {
            Scenes.Load((int)SceneID.City_Corner);
            Gameplay.instance.On = false;
            // First throws if the layout has no car, so the test can't go on with an empty view.
            PlacedProp car = new PlaceModel(new CityCorner()).Layout.Props.First(placed =>
                StreetProps.Cars.Contains(placed.Prop)
            );
            // Looking from the nearest post keeps the car large enough for the fixed grid of the
            // test to fall on it.
            var post = new CityCorner().Posts.MinBy(post => Vector3.Distance(post.Position, car.Position))!;
            Vector3 eye = post.Position + Vector3.UnitY * 1.7f;
            new SceneObject("Camera")
            {
                LocalPosition = eye,
                LocalRotation = Angles.LookRotation(car.Position + Vector3.UnitY * 0.6f - eye),
            }.Add<Camera>();
        }
    }

    /// <summary>The brick house in the lane, from near and from the other side.</summary>
    [PictureTheory]
    [InlineData(3f)]
    [InlineData(6f)]
    [InlineData(9f)]
    public void Chips_in_brick_are_seen_at_a_glance(float away)
    {
        // The width on the wall, in world units, over which a chip must be seen.
        const float Wide = 0.10f;
        // The viewer stands straight out from the wall along X, which is why the camera below is
        // turned by 270 degrees to look back along -X.
        Vector3 wall = new(-7.6f, 4.15f, 4.1f),
            stand = wall + Vector3.UnitX * away;
        List<Vector3> struck = [];
        (Screenshot High, Screenshot Low) before = Take("-before", isShotAt: false),
            after = Take("", isShotAt: true);
        // Half the chip's width as a share of the picture's height, for a view of 60 degrees: at 3
        // away the view is 3.46 high, so 0.05 becomes 0.0144; at 9 it is a third of that.
        float reach = Wide / 2f / (2f * MathF.Tan(MathF.PI / 6f) * away);
        Assert.All(struck, spot =>
        {
            float high = Change(before.High, after.High, spot, reach),
                low = Change(before.Low, after.Low, spot, reach);
            // The weaker quality decides, so a chip that shows well in one can't make up for the
            // other.
            Assert.True(MathF.Min(high, low) > 0.11f, $"{high:0.00} {low:0.00}");
        });

        (Screenshot High, Screenshot Low) Take(string name, bool isShotAt) => Studio.BothQualities($"brick-{away}{name}", () =>
            {
                Scenes.Load((int)SceneID.City_Corner);
                Gameplay.instance.On = false;
                Camera eye = new SceneObject("Camera")
                {
                    LocalPosition = stand,
                    LocalAngles = new Vector3(0f, 270f, 0f),
                }.Add<Camera>();
                // isShotAt is part of the loop's condition: without shots the body is skipped, and
                // the same scene is only left to run.
                for (int i = -2; i <= 1 && isShotAt; i++)
                {
                    // In C# the remainder keeps the sign, so i = -2, -1, 0, 1 gives heights of 0,
                    // -0.11, 0 and 0.11, at 0.42 from one shot to the next.
                    Vector3 way = Vector3.Normalize(wall + new Vector3(0f, 0.11f * (i % 2), i * 0.42f) - stand);
                    Physics.RayCast(
                        stand,
                        way,
                        out RayHit hit,
                        away + 2f,
                        GlobalLayersMask.ObstacleMask | GlobalLayersMask.GroundMask
                    );
                    Run.Current.Step(); // Each hit in a frame of its own.
                    hit.Object.Get<ControlEffectObject>()!.BeHit(hit.Point, (int)GunType.Normal, hit.Distance);
                    // Stored with its height from below, unlike what Fire stores, because Change
                    // does the flipping.
                    struck.Add(eye.ToViewport(hit.Point));
                }

                Run.Current.StepFor(3.5f);
            });
    }

    /// <summary>A batten before boards, both in deep shade: the boards have no part of its mark, and the mark is no lamp.</summary>
    [PictureTheory]
    [InlineData(0.08f)]
    [InlineData(0.6f)]
    public void A_mark_lies_on_what_was_struck_and_in_its_light(float light)
    {
        const float Half = 0.05f,
            Thick = 0.03f,
            Away = 1.5f;
        List<Screenshot> shots = Studio.Series([($"batten-{light}-before", Build), ($"batten-{light}", () =>
            {
                // Strikes the front of the batten at x = 0.03, only 0.02 from its edge, so a mark
                // that isn't cut off there would reach the boards.
                Find.One<ControlEffectObject>()!.SimulateBeHit(new Vector3(Half * 0.6f, 0f, -Thick), (int)GunType.Normal);
                Run.Current.StepFor(3.5f);
            })]);
        (Screenshot before, Screenshot after) = (shots[0], shots[1]);
        // Half the batten's width as a share of the picture's width: 0.05 at a distance of 1.47 is
        // 0.0295 of the height, or 0.0166 of the width in a 16:9 picture.
        float edge = Half / (Away - Thick) / (2f * MathF.Tan(MathF.PI / 6f)) * after.Height / after.Width;
        int changed = 0;
        for (int i = 0; i < after.Width * after.Height; i++)
        {
            double u = (i % after.Width + 0.5) / after.Width,
                v = (i / after.Width + 0.5) / after.Height;
            (float old, float own) = (before.PixelAt(u, v).G, after.PixelAt(u, v).G);
            // Smaller differences are passed over. A pixel beyond this must lie on the batten,
            // with four pixels to spare, and may not be 2.2 times as bright as before.
            if (MathF.Abs(own - old) > 0.02f)
            {
                changed++;
                Assert.True(
                    Math.Abs(u - 0.5) < edge + 4.0 / after.Width && own < old * 2.2f,
                    $"{old} to {own} at {u:0.000} {v:0.000}"
                );
            }
        }

        // Without this, a hit that leaves no mark would pass, as no pixel would have been checked.
        Assert.True(changed > 100, $"{changed}");

        void Build()
        {
            // The same two boxes are built twice, once for SeenFaces and once for the mesh, so
            // that what is known of the faces agrees with what is drawn.
            foreach (bool isDrawn in (ReadOnlySpan<bool>)[false, true])
            {
                var kit = new PlaceKit(hasFaces: isDrawn);
                // The batten fills z from -0.03 to 0, and the boards begin at 0.
                kit.Painted.AddBox(new Vector3(0f, 0f, -Thick / 2f), new Vector3(Half * 2f, 4f, Thick), Vector3.One);
                kit.Painted.AddBox(new Vector3(0f, 0f, 0.5f), new Vector3(4f, 4f, 1f), Vector3.One);
                if (isDrawn)
                {
                    new SceneObject("Boards").Add<MeshRenderer>(boards =>
                    {
                        boards.Mesh = new Mesh(kit.Painted.Mesh);
                        boards.Material = new Material(ShaderKind.Unlit) { Tint = new Color(light, light, light) };
                    });
                }
                else
                {
                    new SceneObject("Faces").Add<SeenFaces>(faces => faces.Take(kit));
                }
            }

            // The collider's front is at 0.97 - 1 = -0.03, level with the batten. It is as wide as
            // the boards and so lies 0.03 before them.
            var box = new SceneObject("Collider") { LocalPosition = new Vector3(0f, 0f, 1f - Thick) };
            box.Add<BoxCollider>(collider => collider.Size = new Vector3(4f, 4f, 2f));
            box.Add<ControlEffectObject>(surface => surface.Made = Matter.Wood);
            new SceneObject("Camera") { LocalPosition = new Vector3(0f, 0f, -Away) }.Add<Camera>();
        }
    }

    /// <summary>Places in the view, row by row from below.</summary>
    private static IEnumerable<Vector2> Grid(int columns, int rows, Vector2 first, Vector2 step) =>
        Enumerable.Range(0, columns * rows).Select(i => first + new Vector2(i % columns, i / columns) * step);

    /// <param name="struck">Takes the places that a bullet hit, as pictures have them: from above.</param>
    private static void Fire(
        IEnumerable<Vector2> spots,
        List<Vector2> struck,
        Func<Vector2, RayHit, ControlEffectObject, bool> isWanted
    )
    {
        // Needs a main camera, so the scene must be built before.
        Camera eye = Camera.Main!;
        foreach (Vector2 spot in spots)
        {
            (Vector3 from, Vector3 way) = eye.RayThrough(spot * eye.ViewportSize);
            // isWanted is asked last, when there is surely a surface. A place that fails any test
            // costs no step and isn't recorded.
            if (
                Physics.RayCast(from, way, out RayHit hit, MarksTo, GlobalLayersMask.GroundMask | GlobalLayersMask.ObstacleMask)
                && hit.Object.Get<ControlEffectObject>() is { } surface
                && isWanted(spot, hit, surface)
            )
            {
                Run.Current.Step(); // No more than a few hits show in one frame.
                surface.BeHit(hit.Point, (int)GunType.Normal, hit.Distance);
                struck.Add(spot with { Y = 1f - spot.Y });
            }
        }

        // Lets what flies up at a hit pass, so that pictures taken afterwards show what stays.
        Run.Current.StepFor(3.5f);
    }

    /// <summary>
    /// Has the shape of Fire's filter, and keeps bullets that miss the car and hit something else
    /// out of the count.
    /// </summary>
    private static bool IsIron(Vector2 spot, RayHit hit, ControlEffectObject surface) => surface.effectType == EffectType.Iron;

    /// <summary>Nothing opaque is nearer, here and a few pixels around.</summary>
    private static bool IsClear(Camera eye, SolidSight seen, Vector2 pixel, float distance)
    {
        // Five rays are sent: through the pixel and five pixels to either side, above and below.
        // One near surface on any of them is enough to refuse the place.
        const float Around = 5f;
        return ((Vector2[])[default, new(Around, 0f), new(-Around, 0f), new(0f, Around), new(0f, -Around)]).All(step =>
        {
            (Vector3 from, Vector3 way) = eye.RayThrough(pixel + step);
            return seen.DistanceAlong(from, way) > distance;
        });
    }

    /// <summary>How much the colour differs on average, within this share of the picture's height.</summary>
    private static float Change(Screenshot before, Screenshot after, Vector3 spot, float reach)
    {
        const int Samples = 12;
        return Enumerable
            .Range(0, Samples * Samples)
            .Average(i =>
            {
                // The samples go from -reach to +reach: column 0 gives -0.5 * 2 and column 11
                // gives 0.5 * 2. Height / Width turns a share of the height into one of the width,
                // so the area is square.
                double u = spot.X + (i % Samples / (Samples - 1.0) - 0.5) * 2.0 * reach * before.Height / before.Width,
                    v = 1.0 - spot.Y + (i / Samples / (Samples - 1.0) - 0.5) * 2.0 * reach;
                return Vector3.Distance(before.PixelAt(u, v).Rgb, after.PixelAt(u, v).Rgb);
            });
    }

    /// <summary>
    /// Posts are numbered from 1. The turn is added to the post's own yaw, so 0 looks the way the
    /// post faces.
    /// </summary>
    private static void Build(SceneID scene, int number, float turn)
    {
        Scenes.Load((int)scene);
        Gameplay.instance.On = false; // There is no battle to be led.
        var post = BattlePlace.PlanOf((int)scene)!.Posts[number - 1];
        new SceneObject("Camera")
        {
            LocalPosition = post.Position + Vector3.UnitY * 1.7f,
            LocalAngles = new Vector3(6f, post.Yaw + turn, 0f),
        }.Add<Camera>();
    }

    /// <summary>Whether something of another brightness has appeared within a few pixels.</summary>
    private static bool IsChanged(Screenshot before, Screenshot after, Vector2 spot, int reach = 5)
    {
        // The greatest difference counts, not the average, so one changed pixel among the 25 of
        // the usual reach is enough.
        float most = 0f;
        for (int i = 0; i < reach * reach; i++)
        {
            double u = spot.X + (i % reach - reach / 2) / (double)before.Width,
                v = spot.Y + (i / reach - reach / 2) / (double)before.Height;
            most = MathF.Max(most, Vector3.Distance(before.PixelAt(u, v).Rgb, after.PixelAt(u, v).Rgb));
        }

        return most > 0.08f;
    }
}
