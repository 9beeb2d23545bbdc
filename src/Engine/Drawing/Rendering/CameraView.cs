using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>
/// A camera's frustum for this frame. The only place where the game's left-handed space is converted for OpenGL:
/// the projection looks along +z, and front faces are clockwise on screen.
/// </summary>
internal readonly struct CameraView
{
    private readonly float sideX,
        sideY,
        near,
        far,
        tanX,
        tanY;
    private readonly bool isOrthographic;

    /// <param name="nearest">Where its depth range begins, of -1 to 1 for the whole depth buffer.</param>
    /// <param name="furthest">And where it ends.</param>
    public CameraView(Camera camera, float nearest = -1f, float furthest = 1f)
    {
        Camera = camera;
        Eye = camera.Object.Position;
        (Right, Up, Forward) = camera.Axes;
        Vector2 size = camera.ViewportSize;
        isOrthographic = camera.OrthographicHeight > 0f;
        tanY = isOrthographic ? camera.OrthographicHeight / 2f : MathF.Tan(camera.FieldOfView * MathF.PI / 360f);
        tanX = tanY * size.X / size.Y;
        sideX = MathF.Sqrt(1f + tanX * tanX);
        sideY = MathF.Sqrt(1f + tanY * tanY);
        near = camera.Near;
        far = camera.Far;

        // Textures are read top row first, but OpenGL renders bottom row first: flip y.
        IsFlipped = camera.Target != null;
        Matrix4x4 projection = camera.Projection;
        projection.M22 *= IsFlipped ? -1f : 1f;
        float range = (furthest - nearest) / 2f,
            middle = nearest + range;
        projection.M33 = projection.M33 * range + projection.M34 * middle;
        projection.M43 = projection.M43 * range + projection.M44 * middle;
        EndlessDepth = isOrthographic ? null : (projection.M33 + 1f) / 2f;
        ViewProjection = camera.View * projection;
    }

    public Camera Camera { get; }
    public Vector3 Eye { get; }
    public Vector3 Right { get; }
    public Vector3 Up { get; }
    public Vector3 Forward { get; }
    public Matrix4x4 ViewProjection { get; }
    public bool IsFlipped { get; }

    /// <summary>What the depth buffer's values approach at an endless distance; none without a perspective.</summary>
    public float? EndlessDepth { get; }

    /// <summary>Offsets from the forward vector to the frustum's right and top edges.</summary>
    public Vector3 ToRightEdge => isOrthographic ? Vector3.Zero : Right * tanX;

    public Vector3 ToUpperEdge => isOrthographic ? Vector3.Zero : Up * (IsFlipped ? -tanY : tanY);

    /// <summary>Enables back-face culling. The shadow map counts as not flipped.</summary>
    public static void CullBackFaces(bool upsideDown)
    {
        const int back = 1,
            front = 0;
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(upsideDown ? back : front);
    }

    public static void RestoreCulling()
    {
        Rlgl.SetCullFace(1);
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>Sphere-frustum test; also gives the fraction of the viewport's height that the sphere fills.</summary>
    public bool Sees(Vector3 centre, float radius, out float height)
    {
        Vector3 offset = centre - Eye;
        float z = Vector3.Dot(offset, Forward),
            x = MathF.Abs(Vector3.Dot(offset, Right)),
            y = MathF.Abs(Vector3.Dot(offset, Up));
        height = isOrthographic ? radius / tanY : radius / (tanY * MathF.Max(offset.Length(), near));
        if (z < near - radius || z > far + radius)
        {
            return false;
        }

        return isOrthographic
            ? x < tanX + radius && y < tanY + radius
            : x < z * tanX + radius * sideX && y < z * tanY + radius * sideY;
    }

    /// <summary>Box-frustum test. What is long or high has a sphere around it that reaches far beyond it.</summary>
    public bool Sees(in Bounds box, in Matrix4x4 place)
    {
        Vector3 half = box.Size / 2f,
            offset = Vector3.Transform(box.Centre, place) - Eye,
            x = new Vector3(place.M11, place.M12, place.M13) * half.X,
            y = new Vector3(place.M21, place.M22, place.M23) * half.Y,
            z = new Vector3(place.M31, place.M32, place.M33) * half.Z;

        // The box's distance along the normal of a plane, from its nearest corner.
        float Nearest(Vector3 normal) =>
            Vector3.Dot(offset, normal)
            - MathF.Abs(Vector3.Dot(x, normal))
            - MathF.Abs(Vector3.Dot(y, normal))
            - MathF.Abs(Vector3.Dot(z, normal));
        if (Nearest(-Forward) > -near || Nearest(Forward) > far)
        {
            return false;
        }

        (Vector3 leanX, Vector3 leanY) = isOrthographic ? default : (Forward * tanX, Forward * tanY);
        (float sideways, float upwards) = isOrthographic ? (tanX, tanY) : default;
        return Nearest(Right - leanX) <= sideways
            && Nearest(-Right - leanX) <= sideways
            && Nearest(Up - leanY) <= upwards
            && Nearest(-Up - leanY) <= upwards;
    }
}
