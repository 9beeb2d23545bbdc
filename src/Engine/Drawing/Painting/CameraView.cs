using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>
/// What a camera sees in this frame. Here, and only here, the game's left-handed space meets the graphics card:
/// the projection looks along +z, and triangles that run clockwise in the picture are the front ones.
/// </summary>
internal readonly struct CameraView
{
    private readonly float sideX, sideY, near, far, tanX, tanY;
    private readonly bool isFlat;

    public CameraView(Camera camera)
    {
        Camera = camera;
        Eye = camera.Object.Position;
        (Right, Up, Ahead) = camera.Axes;
        Vector2 size = camera.PictureSize;
        isFlat = camera.FlatHeight > 0f;
        tanY = isFlat ? camera.FlatHeight / 2f : MathF.Tan(camera.FieldOfView * MathF.PI / 360f);
        tanX = tanY * size.X / size.Y;
        sideX = MathF.Sqrt(1f + tanX * tanX);
        sideY = MathF.Sqrt(1f + tanY * tanY);
        (near, far) = (camera.Near, camera.Far);

        // A picture that is drawn into is read from its first row on, which the card takes for the lowest.
        IsUpsideDown = camera.Target != null;
        Matrix4x4 projection = camera.Projection;
        projection.M22 *= IsUpsideDown ? -1f : 1f;
        FromWorld = camera.View * projection;
    }

    public Camera Camera { get; }
    public Vector3 Eye { get; }
    public Vector3 Right { get; }
    public Vector3 Up { get; }
    public Vector3 Ahead { get; }
    public Matrix4x4 FromWorld { get; }
    public bool IsUpsideDown { get; }

    /// <summary>The direction through the picture's right and upper edge, less the one ahead.</summary>
    public Vector3 ToRightEdge => isFlat ? Vector3.Zero : Right * tanX;

    public Vector3 ToUpperEdge => isFlat ? Vector3.Zero : Up * (IsUpsideDown ? -tanY : tanY);

    /// <summary>Faces turned away are left out from here on. The shadow map counts like an upright picture.</summary>
    public static void CullBackFaces(bool upsideDown)
    {
        const int back = 1, front = 0;
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(upsideDown ? back : front);
    }

    public static void RestoreCulling()
    {
        Rlgl.SetCullFace(1);
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>Whether any of a ball may be seen, and which share of the picture's height it fills.</summary>
    public bool Sees(Vector3 centre, float radius, out float height)
    {
        Vector3 way = centre - Eye;
        float z = Vector3.Dot(way, Ahead), x = MathF.Abs(Vector3.Dot(way, Right)), y = MathF.Abs(Vector3.Dot(way, Up));
        height = isFlat ? radius / tanY : radius / (tanY * MathF.Max(way.Length(), near));
        if (z < near - radius || z > far + radius)
        {
            return false;
        }

        return isFlat
            ? x < tanX + radius && y < tanY + radius
            : x < z * tanX + radius * sideX && y < z * tanY + radius * sideY;
    }
}
