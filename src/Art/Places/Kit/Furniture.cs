/*
 * Turns the lists that a PlaceKit has gathered into scene objects under the given place, and
 * separately into plain boxes for shading. Stand reads each list once, so the kit must be complete
 * before the call; what is added later does not appear. Shapes touches no scene and needs only the
 * props.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Puts what is not made of faces into the scene: props, boards, lamps and fires.</summary>
internal static class Furniture
{
    /// <summary>
    /// Built when the first board asks for it, then shared by all boards.
    /// </summary>
    private static readonly Lazy<Mesh> square = new(MakeSquare);

    public static void Stand(PlaceKit kit, SceneObject place)
    {
        foreach (PlacedProp placed in kit.Props)
        {
            new SceneObject(placed.Prop.Name, place) { LocalPosition = placed.Place, LocalRotation = placed.Turn }
                .Add<MeshDrawer>(drawer => (drawer.Mesh, drawer.Material) = (placed.Prop.Mesh, placed.Prop.Material));
        }

        foreach (Board board in kit.Boards)
        {
            new SceneObject("Board", place)
            {
                // The shared square is one unit wide and high about its middle, so the scale is
                // the board's size: 2 by 0.5 reaches 1 to either side and 0.25 up and down.
                LocalPosition = board.Centre, LocalRotation = board.Turn, LocalScale = new Vector3(board.Width, board.Height, 1f),
            }.Add<MeshDrawer>(drawer =>
                (drawer.Mesh, drawer.Material, drawer.CastsShadow) = (square.Value, Signs.MaterialOf(board.Picture, board.Glow), false));
        }

        // Lamps marked as only kept get no object here, but stay in the kit's list.
        foreach (PlaceLamp lamp in kit.Lamps.Where(lamp => !lamp.IsOnlyKept))
        {
            var thing = new SceneObject("Lamp", place) { LocalPosition = lamp.Place };
            thing.Add<Lamp>(own =>
            {
                (own.Color, own.Halo, own.ShinesDown, own.IsKept) = (Color.Of(lamp.Color), lamp.Halo, lamp.ShinesDown, !lamp.Flickers);
            });
            if (lamp.Flickers)
            {
                thing.Add<Flicker>();
            }
        }

        Stains.Stand(place, kit.Stains);

        // Weak devices do without these.
        var air = new SceneObject("EF", place);
        foreach (Beam beam in kit.Beams)
        {
            new SceneObject("Beam", air) { LocalPosition = beam.From }.Add<LineDrawer>(line =>
            {
                (line.Glows, line.StartWidth, line.EndWidth) = (true, beam.FromWidth, beam.ToWidth);
                (line.StartColor, line.EndColor) = (Color.Of(beam.Color, 0.30f), Color.Of(beam.Color, 0f));
                line.SetPoints(beam.From, beam.To);
            });
        }

        var mists = new SceneObject("Mists", air);
        // The mists have a parent of their own so that this component sits above them alone, and
        // not above beams and rain.
        mists.Add<HighQualityOnly>();
        foreach ((Vector3 at, float size) in kit.Mists)
        {
            Mist.Stand(mists, at, size);
        }

        foreach ((Vector3 at, Vector2 size) in kit.Rains)
        {
            Rain.Stand(air, at, size);
        }

        foreach (Vector3 fire in kit.Fires)
        {
            BarrelFire.Stand(place, fire);
        }
    }

    /// <summary>The rough shape of all props, for their shade.</summary>
    public static MeshData Shapes(PlaceKit kit)
    {
        var boxes = new QuadBatch(1f);
        foreach (PlacedProp placed in kit.Props)
        {
            foreach (Solid solid in placed.Prop.Solids)
            {
                // The solid's centre is turned with the prop before it is moved, and the product
                // applies the solid's own turn first, then the prop's. The factor takes 8 percent
                // off each side: 0.50 becomes 0.46.
                boxes.AddBox(placed.Place + Vector3.Transform(solid.Centre, placed.Turn), solid.Size * 0.92f, Vector3.One, placed.Turn * solid.Turn);
            }
        }

        return boxes.Mesh;
    }

    private static Mesh MakeSquare()
    {
        var face = new QuadBatch(1f);
        face.AddFace(new Vector3(0.5f, -0.5f, 0f), -Vector3.UnitX, Vector3.UnitY, new Vector3(0.9f));
        // Matched to the vertices by index, so this order depends on the one in which AddFace
        // stores its corners.
        Vector2[] corners = [new(0f, 1f), new(1f, 1f), new(0f, 0f), new(1f, 0f)];
        for (int i = 0; i < corners.Length; i++)
        {
            // The changed copy has to be stored back whole to replace the vertex in the list.
            face.Mesh.Vertices[i] = face.Mesh.Vertices[i] with { TexCoord = corners[i] };
        }

        return new Mesh(face.Mesh);
    }
}
