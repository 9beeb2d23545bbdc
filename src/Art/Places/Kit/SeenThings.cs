using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>The faces of the metal things of a place. Their colliders are a few boxes, from which a bonnet or a windscreen slopes away.</summary>
public sealed class SeenThings : Component
{
    /// <summary>Metres by which such a box may reach past what it stands for.</summary>
    private const float Loose = 0.02f;

    /// <summary>Triangles that are enough to find where a sculpted thing was struck.</summary>
    private const int Triangles = 4000;

    private static readonly RunSlot<Scene> scene = new(() => new Scene());

    private Thing[] things = [];

    public void Take(PlaceKit layout)
    {
        if (Run.Current.Settings.Headless)
        {
            return; // Nobody sees a hole, and no mesh was made.
        }

        PlacedProp[] metal = [.. layout.Props.Where(static placed => Array.Exists(placed.Prop.Solids, IsMetal))];
        Dictionary<Prop, Shape> shapes = metal.Select(static placed => placed.Prop).Distinct().AsParallel().ToDictionary(static prop => prop, ShapeOf);
        things = [.. metal.Select(placed => new Thing(placed, shapes[placed.Prop]))];
    }

    /// <summary>What is seen of the thing in whose collider a ray ends; none where that is no metal thing, or the ray passes it by.</summary>
    public static Matter? At(Vector3 eye, Vector3 end, out Vector3 place, out Vector3 normal)
    {
        (place, normal) = (end, Vector3.UnitY);
        foreach (Thing thing in scene.Value.Things.OrNone()?.things ?? [])
        {
            if (thing.Find(eye, end, ref place, ref normal) is { } matter)
            {
                return matter;
            }
        }

        return null;
    }

    protected override void Created() => scene.Value.Things = this;

    private static bool IsMetal(Solid solid) => solid is { Kind: SolidKind.Iron, Matter: null or Matter.Iron };

    private static Shape ShapeOf(Prop prop)
    {
        Shape? shape = null;
        (prop.Mesh.HasLods ? prop.Mesh.LodFor(Triangles) : prop.Mesh).Lend(mesh => shape = new Shape(mesh));
        return shape!;
    }

    private sealed class Shape
    {
        private readonly RayTracer faces;
        private readonly bool[] areGlass;

        public Shape(MeshData mesh)
        {
            faces = new RayTracer([mesh]);
            areGlass = Array.ConvertAll(faces.Sources, source => MeshBaker.IsGlass(mesh.Vertices[source.Vertex]));
        }

        public Matter? Trace(Vector3 from, Vector3 way, float farthest, out float distance, out Vector3 normal)
        {
            (int triangle, distance) = faces.Trace(from, way, farthest);
            normal = triangle < 0 ? default : faces.NormalOf(triangle);
            return triangle < 0 ? null
                : areGlass[triangle] ? Matter.Glass
                : Matter.Iron;
        }
    }

    private sealed class Thing(PlacedProp placed, Shape shape)
    {
        private const float Farthest = 4f; // Metres behind the collider.

        private readonly Quaternion back = Quaternion.Inverse(placed.Rotation);

        public Matter? Find(Vector3 eye, Vector3 end, ref Vector3 place, ref Vector3 normal)
        {
            Vector3 struck = Vector3.Transform(end - placed.Position, back);
            if (!Array.Exists(placed.Prop.Solids, solid => IsMetal(solid) && IsWithin(solid, struck)))
            {
                return null;
            }

            Vector3 from = Vector3.Transform(eye - placed.Position, back),
                way = Vector3.Normalize(struck - from);
            Matter? found = shape.Trace(from, way, Vector3.Distance(from, struck) + Farthest, out float distance, out Vector3 facing);
            if (found != null)
            {
                place = eye + Vector3.Normalize(end - eye) * distance;
                normal = Vector3.Transform(Vector3.Dot(facing, way) > 0f ? -facing : facing, placed.Rotation);
            }

            return found;
        }

        private static bool IsWithin(in Solid solid, Vector3 point)
        {
            Vector3 off = Vector3.Abs(Vector3.Transform(point - solid.Centre, Quaternion.Inverse(solid.Rotation)));
            return Vector3.LessThanOrEqualAll(off, solid.Size / 2f + new Vector3(Loose));
        }
    }

    private sealed class Scene
    {
        public SeenThings? Things;
    }
}
