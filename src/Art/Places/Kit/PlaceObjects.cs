/*
 * Turns a filled PlaceKit into scene objects below a place, or into plain mesh data. Instantiate
 * walks the kit's lists and hangs objects on the place, with beams, mists, rain and motes on a
 * child of it. AllFaces needs only a plan, since it fills a kit of its own; Shapes and Feet read a
 * kit that the caller has filled. The one thing kept between calls is the unit square that the
 * boards share.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Instantiates what is not batched geometry: props, boards, lights and fires.</summary>
internal static class PlaceObjects
{
    private static readonly Lazy<Mesh> square = new(MakeSquare);

    /// <summary>
    /// The kit must be filled before this call: a prop added afterwards gets no object, and a
    /// second call would create everything twice.
    /// </summary>
    public static void Instantiate(PlaceKit kit, SceneObject place)
    {
        foreach (PlacedProp placed in kit.Props)
        {
            new SceneObject(placed.Prop.Name, place) { LocalPosition = placed.Position, LocalRotation = placed.Rotation }.Add<MeshRenderer>(renderer =>
            {
                renderer.Mesh = placed.Prop.Mesh;
                renderer.Material = placed.Prop.Material;
                renderer.CastsShadow = false; // Baked, with soft edges.
                renderer.IsStill = true;
            });
        }

        new SceneObject("Wires", place).Add<WireRenderer>(renderer =>
        {
            // Bars up to 0.08 m thick, which each batch noted besides their faces, merged into one
            // renderer for the whole place.
            renderer.Wires = [.. Enum.GetValues<Surface>().SelectMany(surface => kit[surface].Wires)];
            renderer.DrawOrder = -9;
        });
        foreach (Board board in kit.Boards)
        {
            new SceneObject("Board", place)
            {
                // The shared square has sides of 1, so the scale alone gives a board its width and
                // height.
                LocalPosition = board.Centre,
                LocalRotation = board.Rotation,
                LocalScale = new Vector3(board.Width, board.Height, 1f),
            }.Add<MeshRenderer>(renderer =>
            {
                renderer.Mesh = square.Value;
                renderer.Material = Signs.MaterialOf(board.Texture, board.Glow);
                renderer.CastsShadow = false;
                renderer.IsStill = true;
            });
        }

        foreach (PlaceLight lamp in kit.Lights.Where(lamp => !lamp.IsBakedOnly))
        {
            var thing = new SceneObject("Lamp", place) { LocalPosition = lamp.Position };
            thing.Add<PointLight>(own =>
            {
                own.Color = Color.Of(lamp.Color);
                own.Halo = lamp.Halo;
                own.ShinesDown = lamp.ShinesDown;
                // Baked light can't change, so a flickering lamp is left out of the bake and gets
                // a Flicker below.
                own.IsBaked = !lamp.Flickers;
            });
            if (lamp.Flickers)
            {
                thing.Add<Flicker>();
            }
        }

        new SceneObject("Faces", place).Add<SeenFaces>(faces => faces.Take(kit));
        new SceneObject("Things", place).Add<SeenThings>(things => things.Take(kit));
        // Stains at a pit are dropped, as there is no floor to carry them. The reach grows with
        // the stain: size 2 is tested with 0.8.
        Stains.Instantiate(place, [.. kit.Stains.Where(stain => !kit.HasPitAt(stain.Position, stain.Size * 0.4f))]);
        if (kit.Water is { } water)
        {
            new SceneObject("Water", place).Add<OpenWater>(open => (open.Level, open.Covers) = water);
        }

        // Weak devices do without these.
        var atmosphere = new SceneObject("EF", place);
        foreach (Beam beam in kit.Beams)
        {
            new SceneObject("Beam", atmosphere) { LocalPosition = beam.From }.Add<LineRenderer>(line =>
            {
                line.IsAdditive = true;
                line.StartWidth = beam.FromWidth;
                line.EndWidth = beam.ToWidth;
                line.StartColor = Color.Of(beam.Color, 0.30f);
                line.EndColor = Color.Of(beam.Color, 0f);
                line.SetPoints(beam.From, beam.To);
            });
        }

        // The mists get a parent of their own, so that HighQualityOnly sits on them and not on the
        // beams and rain beside them.
        var mists = new SceneObject("Mists", atmosphere);
        mists.Add<HighQualityOnly>();
        foreach ((Vector3 at, float size) in kit.Mists)
        {
            Mist.Instantiate(mists, at, size);
        }

        foreach ((Vector3 at, Vector2 size) in kit.Rains)
        {
            Rain.Instantiate(atmosphere, at, size);
        }

        kit.Motes.ForEach(motes => motes.Instantiate(atmosphere));
        foreach (Vector3 fire in kit.Fires)
        {
            // Fires hang on the place itself, so they stay when the atmosphere is left out.
            BarrelFire.Instantiate(place, fire);
        }
    }

    /// <summary>All that is drawn of a place but its wires: its surfaces, its props' simplest meshes, and its boards.</summary>
    public static MeshData[] AllFaces(PlacePlan plan)
    {
        var kit = new PlaceKit(hasFaces: true);
        plan.Populate(kit);
        var props = new MeshData();
        foreach (PlacedProp placed in kit.Props)
        {
            // Rotation comes first, then translation. The other way round, a prop at x = 5 with a
            // half turn about y would land at x = -5.
            props.Append(
                (placed.Prop.Mesh.Distant ?? placed.Prop.Mesh).Data,
                Matrix4x4.CreateFromQuaternion(placed.Rotation) * Matrix4x4.CreateTranslation(placed.Position)
            );
        }

        var boards = new QuadBatch(1f);
        foreach (Board board in kit.Boards)
        {
            // A box 5 cm thick, not the flat square that is drawn, so a board has faces on both
            // sides here.
            boards.AddBox(board.Centre, new(board.Width, board.Height, 0.05f), Vector3.One, board.Rotation);
        }

        return [.. Enum.GetValues<Surface>().Select(surface => kit[surface].Mesh), props, boards.Mesh];
    }

    /// <summary>Box proxies of all props, as occluders for the light bake.</summary>
    public static MeshData Shapes(PlaceKit kit)
    {
        var boxes = new QuadBatch(1f);
        foreach (PlacedProp placed in kit.Props)
        {
            foreach (Solid solid in placed.Prop.Solids)
            {
                // The solid's centre is turned with its prop before the position is added, and its
                // own rotation applies before the prop's. At 0.92 of its size, a solid 1 m wide
                // ends 4 cm further in on each side.
                boxes.AddBox(
                    placed.Position + Vector3.Transform(solid.Centre, placed.Rotation),
                    solid.Size * 0.92f,
                    Vector3.One,
                    placed.Rotation * solid.Rotation
                );
            }
        }

        return boxes.Mesh;
    }

    /// <summary>The lowest parts of all props, as what darkens the ground around them.</summary>
    public static MeshData Feet(PlaceKit kit)
    {
        var feet = new MeshData();
        // Each distinct prop is asked once, with all its placements, and appends to the same mesh.
        foreach (IGrouping<Prop, PlacedProp> same in kit.Props.GroupBy(placed => placed.Prop))
        {
            same.Key.AddFeet(feet, same);
        }

        return feet;
    }

    private static Mesh MakeSquare()
    {
        var face = new QuadBatch(1f);
        // It starts at x = 0.5 and runs towards -x, so that the normal, up cross right, points
        // along +z.
        face.AddFace(new Vector3(0.5f, -0.5f, 0f), -Vector3.UnitX, Vector3.UnitY, new Vector3(0.9f));
        Vector2[] corners = [new(0f, 1f), new(1f, 1f), new(0f, 0f), new(1f, 0f)];
        for (int i = 0; i < corners.Length; i++)
        {
            // Replaces the world-size coordinates with 0 to 1, v running downwards. This relies on
            // AddFace making just four vertices, lower row first: an edge of 1 m at the default
            // cell size gives one cell.
            face.Mesh.Vertices[i] = face.Mesh.Vertices[i] with { TexCoord = corners[i] };
        }

        return new Mesh(face.Mesh);
    }
}
