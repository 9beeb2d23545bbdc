/*
 * Tests the renderer by measuring small scenes: directions and depth, smooth edges, thin shapes,
 * the sun, blur and smoke. Most tests build a scene inside Studio.Shot and then read the
 * Screenshot's pixels by fractions of its width and height, often comparing two pictures that
 * differ in one setting. Others use the shot only for its running engine, and look at first uses,
 * page faults or what the garbage collector can free. AddBox gives each box the same name, so a
 * test that alters one looks it up right after adding it.
 */
using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Art.Places;
using SableFen.Engine;

namespace SableFen.Pictures;

public sealed class DrawingTests
{
    /// <summary>Three boxes: red to the right, green above, blue ahead. Space, winding and depth in one picture.</summary>
    [PictureFact]
    public void Right_is_right_up_is_up_and_near_hides_far()
    {
        Screenshot shot = Studio.Shot("axes", () =>
        {
            StudioLight.Build(4f, 0.8f);
            AddBox(new Vector3(1f, 0.8f, 0f), Color.Red);
            AddBox(new Vector3(0f, 1.7f, 0f), new Color(0f, 1f, 0f));
            AddBox(new Vector3(0f, 0.8f, 0f), new Color(0f, 0f, 1f));
            // This box stands behind the blue one and is added last; if depth were ignored, it
            // could paint the middle red.
            AddBox(new Vector3(0f, 0.8f, 3f), Color.Red);
        });
        Color right = shot.PixelAt(0.69, 0.5),
            above = shot.PixelAt(0.5, 0.18),
            middle = shot.PixelAt(0.5, 0.5);
        // Each colour need only be twice as strong as the others, which leaves room for light and
        // shading.
        Assert.True(right.R > right.G * 2 && right.R > right.B * 2, $"right: {right}");
        Assert.True(above.G > above.R * 2 && above.G > above.B * 2, $"above: {above}");
        Assert.True(middle.B > middle.R * 2 && middle.B > middle.G * 2, $"middle: {middle}");
    }

    /// <summary>
    /// Bodies and bullets in their pools, the other gun, the looks that a body may choose: uploading them when they first show would
    /// halt a battle.
    /// </summary>
    [PictureFact]
    public void What_is_hidden_or_prepared_is_ready_before_the_cover_lifts()
    {
        string[] made = [];
        _ = Studio.Shot("rehearsed", () =>
        {
            StudioLight.Build(4f, 0.8f);
            AddBox(new Vector3(0f, 0.8f, 0f), Color.Red);
            SceneObject box = Find.Named("Box")!;
            // Hidden before the renderer is turned on, so that only the rehearsal can make the box
            // ready.
            box.Active = false;
            MeshRenderer shown = box.Get<MeshRenderer>()!;
            MeshData other = shown.Mesh!.Data;
            // No renderer holds this mesh until the cover has lifted; Prepare alone announces it.
            var look = new Mesh("test-look", () => other);
            AssetSweep.Mark();
            look.Prepare();
            Renderer.IsOn = Renderer.IsSceneCovered = true;
            Renderer.Rehearse();
            Run.Current.Step();
            Assert.True(Run.Current.StepUntil(() => Renderer.IsSceneReady, 60f));
            Renderer.IsSceneCovered = false;
            box.Active = true;
            // Listening starts after the cover has lifted. The first step shows the hidden box,
            // the second swaps in the prepared mesh, and neither may make anything new.
            using var firstUses = new FirstUseListener();
            Run.Current.Step();
            shown.Mesh = look;
            Run.Current.Step();
            made = firstUses.Take();
        });
        Assert.Empty(made);
    }

    /// <summary>The low quality draws fewer pixels than it shows, which would make stairs of every roof.</summary>
    [PictureTheory]
    [InlineData(9f)]
    [InlineData(12f)]
    [InlineData(18f)]
    public void A_slanting_edge_has_no_steps_at_low_quality(float degrees)
    {
        const int Top = 60,
            Rows = 380;
        Screenshot shot = Studio.Shot(
            $"edge-{degrees}",
            () =>
            {
                StudioLight.Build(4f, 0.3f);
                AddBox(new Vector3(0f, 0.7f, 0f), Color.Black);
                SceneObject box = Find.Named("Box")!;
                // A box is 0.6 wide, so this one is 1.8, and its tilted right side runs through
                // the rows that are measured.
                box.LocalScale = new Vector3(3f);
                box.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * MathF.PI / 180f);
            },
            quality: Quality.Low
        );
        double[] edge = [.. Enumerable.Range(Top, Rows).Select(y => EdgeIn(shot, y))];
        // Fits a straight line through the edge by least squares: place is its mean column, and
        // slope the columns it moves per row, measured from the middle row 189.5.
        double middle = (Rows - 1) / 2.0,
            place = edge.Average(),
            slope =
                edge.Select((x, i) => (x - place) * (i - middle)).Sum() / edge.Select((_, i) => Math.Pow(i - middle, 2)).Sum();
        // The root mean square distance from that line. A staircase of whole pixels would stray by
        // about 1 / √12 = 0.29 and so fail.
        double away = Math.Sqrt(edge.Select((x, i) => Math.Pow(x - place - (slope * (i - middle)), 2)).Average());
        Assert.True(away < 0.25, $"{away:0.00} pixels");
    }

    /// <summary>Where bars of a pixel's width cross, they have no gaps. Letters are made of the same.</summary>
    [PictureFact]
    public void A_lattice_stays_whole_at_low_quality()
    {
        const float Between = 0.09f;
        const int ThinBar = -22,
            Around = 5;
        Screenshot shot = Studio.Shot(
            "lattice",
            () =>
            {
                StudioLight.Build(4f, 0.3f);
                AddBar(new Vector3(0f, 0.3f, 0.6f), new Vector3(4f, 4f, 0.1f), Color.White);
                // Five upright and five level bars cross, 0.09 apart. Scaled by 0.014, each is
                // only 0.6 * 0.014 = 0.0084 thick.
                for (int i = -2; i <= 2; i++)
                {
                    AddBar(new Vector3(i * Between, 0.3f, 0f), new Vector3(0.014f, 1f, 0.01f), Color.Black);
                    AddBar(new Vector3(0f, 0.3f + i * Between, 0f), new Vector3(1f, 0.014f, 0.01f), Color.Black);
                }
            },
            quality: Quality.Low
        );
        // The darkest of ten pixels in a row, 27 to 18 left of the middle, where one upright bar
        // is expected. The search has some width, so the bar need not sit on an exact column.
        float Darkest(int y) =>
            Enumerable
                .Range(ThinBar - Around, 2 * Around)
                .Min(x => shot.PixelAt(0.5 + x / (double)shot.Width, 0.5 + y / (double)shot.Height).G);
        // Takes the palest of the hundred rows. One row without a dark pixel is a gap in the bar,
        // and is enough to fail.
        Assert.InRange(Enumerable.Range(-60, 100).Max(Darkest), 0f, 0.6f);
    }

    /// <summary>A ball beside the middle of a perspective view is an egg; nobody sees the sun so.</summary>
    [PictureTheory]
    [InlineData(0f, 0f, 1280)]
    [InlineData(38f, 0f, 1280)]
    [InlineData(-34f, 18f, 1280)]
    [InlineData(50f, 10f, 1800)]
    public void The_sun_is_round_wherever_it_stands(float yaw, float pitch, int width)
    {
        const int Height = 720;
        Screenshot shot = Studio.Shot($"sun-{yaw}-{width}", () =>
        {
            Studio.Resize(width, Height);
            // The sky is black throughout, so that the sun is the only bright thing to measure.
            Atmosphere.Current = new Atmosphere
            {
                HasNightSky = true,
                SkyPattern = new Texture(1, 1, [0, 0, 0, 255]),
                SkyLow = Color.Black,
                SkyHigh = Color.Black,
                Skyline = 0f,
            };
            // The light falls along (0, -0.5, -0.87), so the sun stands 30 degrees up. The
            // camera's pitch - 30 looks straight at it when yaw and pitch are 0; other values push
            // the sun away from the middle.
            new SceneObject("Sun") { LocalRotation = Angles.LookRotation(new Vector3(0f, -0.5f, -0.87f)) }.Add<MainLight>();
            new SceneObject("Camera") { LocalAngles = new Vector3(pitch - 30f, yaw, 0f) }.Add<Camera>();
        });
        // Pixels are listed row by row: at a width of 1280, index 1290 is column 10 of row 1.
        float[] brightness =
        [
            .. Enumerable
                .Range(0, width * Height)
                .Select(i => shot.PixelAt(i % width / (width - 1.0), i / width / (Height - 1.0)).R),
        ];
        // Measured against the brightest pixel, so that the dimmer glow around the disc is left
        // out.
        float edge = brightness.Max() * 0.85f;
        (int X, int Y)[] disc =
        [
            .. Enumerable.Range(0, brightness.Length).Where(i => brightness[i] > edge).Select(i => (i % width, i / width)),
        ];
        // Guards the check of roundness, which would mean little for a few stray pixels or a large
        // glare.
        Assert.InRange(disc.Length, 500, 4000);
        // The standard deviation of the disc's pixels along one direction, which grows in step
        // with the disc's width that way.
        double Spread(Func<(int X, int Y), double> along)
        {
            double middle = disc.Average(along);
            return Math.Sqrt(disc.Average(at => Math.Pow(along(at) - middle, 2)));
        }

        // Across, down and along both diagonals; the factor √0.5 keeps the diagonals to the same
        // scale. A circle has equal spreads, while an egg is longer in some direction, even if it
        // lies aslant.
        double[] spreads =
        [
            Spread(at => at.X),
            Spread(at => at.Y),
            Spread(at => (at.X + at.Y) * Math.Sqrt(0.5)),
            Spread(at => (at.X - at.Y) * Math.Sqrt(0.5)),
        ];
        Assert.True(spreads.Max() < spreads.Min() * 1.06, string.Join(" ", spreads));
    }

    [PictureFact]
    public void Radial_blur_smears_outwards_and_leaves_the_middle()
    {
        static Screenshot Take(string name, float amount) => Studio.Shot(name, () =>
            {
                BuildTwoBoxes();
                ImageEffects.Current.RadialBlur = amount;
            });
        Screenshot sharp = Take("sharp", 0f),
            blurred = Take("radial-blur", 1f);
        // Neither box has any green, but the light wall does, so red smeared over the wall shows
        // as a loss of green.
        float RednessAdded(double u) => sharp.PixelAt(u, 0.5).G - blurred.PixelAt(u, 0.5).G;
        Assert.Equal(0f, RednessAdded(0.5), 0.02f);
        // Between the two boxes, on the inner side of the red one: a blur that runs outwards must
        // not reach here, while 0.79 lies beyond the red box.
        Assert.Equal(0f, RednessAdded(0.61), 0.02f);
        Assert.InRange(RednessAdded(0.79), 0.1f, 0.5f);
    }

    /// <summary>Smoke that stands half in a slanting wall thins out towards it; a flat sprite would be cut along a line.</summary>
    [PictureTheory]
    [InlineData(1f)]
    [InlineData(5f)]
    public void Walls_do_not_cut_smoke(float clouds)
    {
        static float SharpestStep(string name, bool isSoft, float clouds)
        {
            (Screenshot high, Screenshot low) = Studio.BothQualities(name, () =>
            {
                StudioLight.Build(4f, 1.5f);
                AddBox(new Vector3(0f, 1.5f, 0f), Color.White);
                // Scaling turns the box into a thin wall, 7.2 by 7.2 by 0.06, and the turn of 50
                // degrees makes it pass through the smoke.
                SceneObject wall = Find.Named("Box")!;
                (wall.LocalScale, wall.LocalRotation) = (new Vector3(12f, 12f, 0.1f), Angles.ToRotation(0f, 50f));
                new SceneObject("Smoke").Add<ParticleSystem>(smoke =>
                {
                    smoke.IsSoft = isSoft;
                    // The value serves as both count and factor: 1 emits one cloud with 2, and 5
                    // emits five with 10 each.
                    for (int i = 0; i < clouds; i++)
                    {
                        smoke.Emit(new Vector3(0f, 1.5f, 0f), Vector3.Zero, 2f * clouds, 9f, Color.Black);
                    }
                });
            });
            // The greatest change between neighbouring pixels of the middle row, in the worse of
            // the two qualities.
            return ((Screenshot[])[high, low]).Max(shot =>
                Enumerable.Range(shot.Width / 3, shot.Width / 2).Max(x => MathF.Abs(Light(shot, x) - Light(shot, x - 1)))
            );
        }

        static float Light(Screenshot shot, int x) => shot.PixelAt(x / (shot.Width - 1.0), 0.5).G;
        float cut = SharpestStep($"cut-smoke-{clouds}", isSoft: false, clouds),
            soft = SharpestStep($"soft-smoke-{clouds}", isSoft: true, clouds);
        // The hard smoke has to show a clear cut. Otherwise the soft smoke could pass merely
        // because the scene had no cut to hide.
        Assert.True(cut > 0.15f && soft < 0.04f, $"{cut:0.00} {soft:0.00}");
    }

    /// <summary>A stalk a tenth of a pixel thick, leaning: each row of the picture shows some of it.</summary>
    [PictureFact]
    public void What_is_slender_never_breaks_into_dots()
    {
        static Screenshot Take(string name, bool hasStalk) => Studio.Shot(name, () =>
            {
                StudioLight.Build(12f, 1f);
                var stalk = new QuadBatch(1f);
                stalk.AddSpike(new Vector3(-0.4f, 0f, 0f), new Vector3(0.4f, 2f, 0f), 0.001f, new Vector3(0.02f));
                // The stalk is there in both pictures but active in one, so any difference between
                // them comes from it.
                new SceneObject("Stalk") { Active = hasStalk }.Add<MeshRenderer>(renderer =>
                    (renderer.Mesh, renderer.Material) = (
                        new Mesh(stalk.Mesh),
                        new Material(ShaderKind.Surface).With("slender", 0.1f)
                    )
                );
            });
        Screenshot without = Take("no-stalk", hasStalk: false),
            with = Take("stalk", hasStalk: true);
        // Adds up the change in all three channels, so the stalk counts whatever the wall's colour
        // behind it.
        bool Shows(double u, double v)
        {
            Color wall = without.PixelAt(u, v),
                own = with.PixelAt(u, v);
            return MathF.Abs(wall.R - own.R) + MathF.Abs(wall.G - own.G) + MathF.Abs(wall.B - own.B) > 0.08f;
        }

        // Looks at the rows from 45 to 55 percent of the height, within the middle fifth of the
        // width, and keeps those where no pixel shows the stalk.
        int[] broken =
        [
            .. Enumerable
                .Range(with.Height * 45 / 100, with.Height / 10)
                .Where(row =>
                    !Enumerable
                        .Range(with.Width * 4 / 10, with.Width / 5)
                        .Any(x => Shows(x / (with.Width - 1.0), row / (with.Height - 1.0)))
                ),
        ];
        Assert.Empty(broken);
    }

    internal static void BuildTwoBoxes()
    {
        StudioLight.Build(4f, 0.8f);
        AddBox(new Vector3(0f, 0.8f, 0f), new Color(0f, 0f, 1f));
        AddBox(new Vector3(1f, 0.8f, 0f), Color.Red);
    }

    /// <summary>
    /// Elsewhere the first frames of a battle would wait for the system to hand memory over, page by page. The place that was left has
    /// given its pages back, and its holes are filled first.
    /// </summary>
    [PictureFact]
    public void Memory_for_the_next_frames_has_been_touched_before_the_cover_lifts()
    {
        const int Frame = 16;
        long faults = 0;
        _ = Studio.Shot("touched", () =>
        {
            StudioLight.Build(4f, 0.8f);
            AddBox(new Vector3(0f, 0.8f, 0f), Color.Red);
            Renderer.IsOn = Renderer.IsSceneCovered = true;
            // Large and small pieces are taken in turn. The small ones stay, so that freeing the
            // large ones leaves sixteen separate holes that cannot merge.
            Run.Current.Step();
            (nint Piece, nint Between)[] left = [.. Enumerable.Range(0, Frame).Select(_ => (Take(1100), Take(70)))];
            Array.ForEach(left, pair => Free(pair.Piece));
            NativeHeap.Trim();
            // Rehearsed after the trim, since it is the emptied holes that have to be filled again
            // before the scene counts as ready.
            Renderer.Rehearse();
            Run.Current.Step();
            Assert.True(Run.Current.StepUntil(() => Renderer.IsSceneReady, 60f));
            long before = PageFaults();
            // Each piece of 1024 KB fits into a hole of 1100. With pages of 4 KB, sixteen
            // untouched pieces would cost about 4096 faults, far above the limit of 1000.
            nint[] taken = [.. Enumerable.Range(0, Frame).Select(_ => Take(1024))]; // As a software renderer takes it.
            faults = GameWindow.IsSoftwareRendered ? PageFaults() - before : 0;
            Array.ForEach([.. taken, .. left.Select(pair => pair.Between)], Free);
        });
        Assert.InRange(faults, 0, 1000);
    }

    /// <summary>
    /// Clearing writes to the whole piece, because allocation alone need not bring its pages in.
    /// The shift turns kilobytes into bytes, and the caller has to hand the result to Free.
    /// </summary>
    private static unsafe nint Take(int kilobytes)
    {
        void* memory = NativeMemory.Alloc((nuint)kilobytes << 10);
        new Span<byte>(memory, kilobytes << 10).Clear();
        return (nint)memory;
    }

    private static unsafe void Free(nint memory) => NativeMemory.Free((void*)memory);

    /// <summary>Of this thread.</summary>
    private static long PageFaults() =>
        OperatingSystem.IsLinux()
            ? long.Parse(File.ReadAllText("/proc/thread-self/stat").Split(") ")[^1].Split(' ')[7], CultureInfo.InvariantCulture)
            : 0;

    /// <summary>The disk cache brings the pixels back when a new window needs them.</summary>
    [PictureTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void Pixels_that_are_on_disk_and_drawn_are_not_kept_in_memory(bool areMadeUnderCover)
    {
        const string Name = "test-uploaded";
        Directory.CreateDirectory(RecipeCache.Folder);
        // Files of an earlier run would supply the pixels from disk. The maker would then not run,
        // pixels would stay null, and the last assertion fails on null too.
        foreach (string old in Directory.EnumerateFiles(RecipeCache.Folder, $"{Name}-*"))
        {
            File.Delete(old);
        }

        WeakReference? pixels = null;
        var texture = new Texture(Name, 64, 64, () =>
        {
            byte[] made = new byte[64 * 64 * 4];
            // A weak reference tells whether the array still lives without keeping it alive
            // itself.
            pixels = new WeakReference(made);
            return made;
        });
        _ = Studio.Shot("uploaded", () =>
        {
            StudioLight.Build(4f, 0.8f);
            AddBox(new Vector3(0f, 0.8f, 0f), Color.Red);
            Find.Named("Box")!.Get<MeshRenderer>()!.Material = new Material(ShaderKind.Surface) { Texture = texture };
            if (areMadeUnderCover)
            {
                // Here the texture is made ready during the rehearsal; in the other case its first
                // ordinary drawing does it.
                Renderer.IsOn = Renderer.IsSceneCovered = true;
                Run.Current.Step();
                Assert.True(Run.Current.StepUntil(() => Renderer.IsSceneReady, 60f));
                Renderer.IsSceneCovered = false;
            }
        });
        GC.Collect();
        Assert.False(pixels?.IsAlive, "The pixels are kept.");
        // Keeps the texture itself reachable past the collection, so the pixels cannot have gone
        // merely because their owner did.
        GC.KeepAlive(texture);
    }

    /// <summary>Pixels from the left to where the right half of a row changes most, between two of them.</summary>
    private static double EdgeIn(Screenshot shot, int y)
    {
        const int Around = 5;
        double[] bright =
        [
            .. Enumerable
                .Range(0, shot.Width)
                .Select(x => (double)shot.PixelAt((x + 0.5) / (shot.Width - 1), (y + 0.5) / (shot.Height - 1)).G),
        ];
        // Finds the sharpest change across two pixels. The range ends five columns early, so that
        // most + Around stays within the row.
        int most = Enumerable.Range(shot.Width / 2, shot.Width / 2 - Around).MaxBy(x => Math.Abs(bright[x + 1] - bright[x - 1]));
        (double before, double behind) = (bright[most - Around], bright[most + Around]);
        // Each pixel counts as 1 if it looks like the near side, 0 if like the far side, and a
        // fraction between, which places the edge within a pixel. The ten pixels add a constant of
        // about five, which drops out when the line is fitted. The two sides must differ in
        // brightness, or this divides by zero.
        return Enumerable.Range(most - Around, 2 * Around).Sum(x => (bright[x] - behind) / (before - behind)) + most;
    }

    /// <summary>
    /// The size is a scale on a box 0.6 wide, not a length. Renaming the box leaves the name free,
    /// so that the next lookup finds the next box.
    /// </summary>
    internal static void AddBar(Vector3 place, Vector3 size, Color color)
    {
        AddBox(place, color);
        SceneObject bar = Find.Named("Box")!;
        (bar.Name, bar.LocalScale) = ("Bar", size);
    }

    internal static void AddBox(Vector3 place, Color color)
    {
        // Each side gets four corners of its own, because corners shared between sides could not
        // carry a flat normal for each.
        var mesh = new MeshData();
        foreach (
            Vector3 side in (Vector3[])
                [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ]
        )
        {
            // For the top and bottom, UnitY is parallel to the side and the cross product would be
            // zero, so UnitX stands in. For the side UnitZ, right is UnitX and up is UnitY.
            Vector3 right = MathF.Abs(side.Y) > 0.5f ? Vector3.UnitX : Vector3.Cross(Vector3.UnitY, side),
                up = Vector3.Cross(side, right);
            int first = mesh.Vertices.Count;
            // The corners go round the side in the same sense as seen from outside, whichever side
            // it is. For UnitZ the first lies at (-0.3, -0.3, 0.3).
            foreach ((float x, float y) in ((float, float)[])[(-1f, -1f), (1f, -1f), (1f, 1f), (-1f, 1f)])
            {
                mesh.Vertices.Add(
                    new Vertex
                    {
                        Position = (side + right * x + up * y) * 0.3f,
                        Normal = side,
                        Tint = color,
                    }
                );
            }

            mesh.AddQuad(first, first + 1, first + 2, first + 3);
        }

        new SceneObject("Box") { LocalPosition = place }.Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = new Mesh(mesh);
            renderer.Material = new Material(ShaderKind.Painted);
        });
    }
}
