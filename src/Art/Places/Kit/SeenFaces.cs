using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// The faces of a place by what they are made of. Its colliders are plain boxes, one under a whole street, and can't tell planks from the
/// mud below them.
/// </summary>
public sealed class SeenFaces : Component
{
    /// <summary>Metres by which faces may stand out of the collider behind them, or lie in it.</summary>
    private const float MostAbove = 0.35f,
        MostBelow = 0.25f;

    /// <summary>The least cosine between a face and the struck side of the collider.</summary>
    private const float Alike = 0.8f;

    private static readonly RunSlot<Scene> scene = new(() => new Scene());

    private Face[] faces = [];

    public void Take(PlaceKit layout) =>
        faces = [
            .. from surface in Enum.GetValues<Surface>()
            from face in layout[surface].Faces
            select new Face(face, Vector3.Normalize(Vector3.Cross(face.Up, face.Right)), surface),
        ];

    /// <summary>What is seen where a ray ends in a collider; none where the scene shows something else there, such as a prop.</summary>
    /// <param name="normal">Of the collider there.</param>
    /// <param name="place">Where it is seen.</param>
    public static Surface? At(Vector3 eye, Vector3 end, Vector3 normal, out Vector3 place)
    {
        place = end;
        return scene.Value.Faces.OrNone()?.Find(eye, end, normal, ref place);
    }

    /// <summary>What is seen where a ray meets a hole in the ground: its frame, or a wall of the shaft.</summary>
    /// <param name="normal">Of what is seen.</param>
    public static Surface? In(Vector3 eye, Vector3 hole, out Vector3 place, out Vector3 normal)
    {
        (place, normal) = (hole, Vector3.UnitY);
        return scene.Value.Faces.OrNone()?.FindIn(eye, hole, ref place, ref normal);
    }

    protected override void Created() => scene.Value.Faces = this;

    private Surface? FindIn(Vector3 eye, Vector3 hole, ref Vector3 place, ref Vector3 normal)
    {
        const float Frame = 0.02f; // It stands out of the ground, whose own faces know of no hole.
        Surface? found = null;
        Vector3 way = hole - eye;
        float nearest = float.PositiveInfinity,
            first = 1f - MostAbove / way.Length();
        foreach (ref readonly Face face in faces.AsSpan())
        {
            float towards = Vector3.Dot(way, face.Normal),
                far = Vector3.Dot(face.Shape.Corner - eye, face.Normal) / towards;
            Vector3 point = eye + way * far;
            bool isFloor = face.Normal.Y > Alike && point.Y < hole.Y + Frame;
            if (towards < 0f && far > first && far < nearest && !isFloor && face.Shape.Covers(point))
            {
                (found, nearest, place, normal) = (face.Surface, far, point, face.Normal);
            }
        }

        return found;
    }

    private Surface? Find(Vector3 eye, Vector3 end, Vector3 normal, ref Vector3 place)
    {
        Surface? found = null;
        float nearest = float.PositiveInfinity;
        Vector3 way = end - eye;
        foreach (ref readonly Face face in faces.AsSpan())
        {
            if (Vector3.Dot(face.Normal, normal) < Alike)
            {
                continue;
            }

            float far = Vector3.Dot(face.Shape.Corner - eye, face.Normal) / Vector3.Dot(way, face.Normal);
            Vector3 point = eye + way * far;
            if (far > 0f && far < nearest && Vector3.Dot(point - end, normal) is > -MostBelow and < MostAbove && face.Shape.Covers(point))
            {
                (found, nearest, place) = (face.SurfaceAt(point), far, point);
            }
        }

        return found;
    }

    private readonly record struct Face(Glazing Shape, Vector3 Normal, Surface Surface)
    {
        /// <summary>A railway's bed shows stones, snow and sleepers in one texture.</summary>
        public Surface SurfaceAt(Vector3 point)
        {
            if (Surface != Surface.Ballast)
            {
                return Surface;
            }

            Vector3 offset = point - Shape.Corner;
            return Track.SeenOnBed(Vector3.Dot(offset, Shape.Right) / Shape.Right.LengthSquared(), Vector3.Dot(offset, Vector3.Normalize(Shape.Up)));
        }
    }

    private sealed class Scene
    {
        public SeenFaces? Faces;
    }
}
