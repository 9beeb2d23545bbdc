using System.Numerics;

namespace SableFen.Engine;

public enum CameraClearMode
{
    /// <summary>Clears depth, and colour to the sky or the background colour.</summary>
    Everything,

    /// <summary>Clears depth only, to draw on top: the first-person weapon.</summary>
    DepthOnly,

    /// <summary>Draws into what is there.</summary>
    Nothing,
}

/// <summary>Looks along the forward direction of its object. Cameras draw one after the other, the lowest order first.</summary>
public sealed class Camera : Component
{
    public static IReadOnlyList<Camera> All => RenderScene.Current.Cameras;

    /// <summary>The first to draw on the screen; none when no camera works.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? first = null;
            foreach (Camera camera in RenderScene.Current.Cameras)
            {
                first = camera.Target == null && (first == null || camera.Order < first.Order) ? camera : first;
            }

            return first;
        }
    }

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView { get; set; } = 60f;

    /// <summary>Height of an orthographic view in metres; 0 for perspective.</summary>
    public float OrthographicHeight { get; set; }

    public float Near { get; set; } = 0.05f;

    public float Far { get; set; } = 400f;

    /// <summary>One bit for each layer it sees.</summary>
    public int LayerMask { get; set; } = ~0;

    public float Order { get; set; }

    public CameraClearMode ClearMode { get; set; }

    /// <summary>What lies behind everything; none is the sky.</summary>
    public Color? Background { get; set; }

    /// <summary>The render target; null is the screen.</summary>
    public RenderTexture? Target { get; set; }

    public Vector2 ViewportSize => Target == null ? Screen.Size : new Vector2(Target.Width, Target.Height);

    /// <summary>From the world to the camera: x right, y up, z ahead.</summary>
    public Matrix4x4 View
    {
        get
        {
            (Vector3 right, Vector3 up, Vector3 forward) = Axes;
            Vector3 position = Object.Position;
            return new Matrix4x4(
                right.X,
                up.X,
                forward.X,
                0f,
                right.Y,
                up.Y,
                forward.Y,
                0f,
                right.Z,
                up.Z,
                forward.Z,
                0f,
                -Vector3.Dot(right, position),
                -Vector3.Dot(up, position),
                -Vector3.Dot(forward, position),
                1f
            );
        }
    }

    /// <summary>The view's basis vectors, including camera shake.</summary>
    internal (Vector3 Right, Vector3 Up, Vector3 Ahead) Axes
    {
        get
        {
            Quaternion rotation = Target == null ? Object.Rotation * CameraShake.Rotation : Object.Rotation;
            return (
                Vector3.Transform(Vector3.UnitX, rotation),
                Vector3.Transform(Vector3.UnitY, rotation),
                Vector3.Transform(Vector3.UnitZ, rotation)
            );
        }
    }

    /// <summary>View space to OpenGL clip space (-1 to 1 on all axes).</summary>
    public Matrix4x4 Projection
    {
        get
        {
            Vector2 size = ViewportSize;
            float depth = 1f / (Far - Near);
            if (OrthographicHeight > 0f)
            {
                float high = 2f / OrthographicHeight;
                return new Matrix4x4(
                    high * size.Y / size.X,
                    0f,
                    0f,
                    0f,
                    0f,
                    high,
                    0f,
                    0f,
                    0f,
                    0f,
                    2f * depth,
                    0f,
                    0f,
                    0f,
                    -(Far + Near) * depth,
                    1f
                );
            }

            float zoom = 1f / MathF.Tan(FieldOfView * MathF.PI / 360f);
            return new Matrix4x4(
                zoom * size.Y / size.X,
                0f,
                0f,
                0f,
                0f,
                zoom,
                0f,
                0f,
                0f,
                0f,
                (Far + Near) * depth,
                1f,
                0f,
                0f,
                -2f * Far * Near * depth,
                0f
            );
        }
    }

    public bool Sees(int layer) => (LayerMask & (1 << layer)) != 0;

    /// <summary>Whether any of a ball lies in the picture, be it behind something else.</summary>
    public bool Sees(Vector3 middle, float radius) => new CameraView(this).Sees(middle, radius, out _);

    /// <summary>World to viewport: x and y 0 to 1 from the lower left, z the view depth in metres.</summary>
    public Vector3 ToViewport(Vector3 point)
    {
        Vector3 viewSpace = Vector3.Transform(point, View);
        var clip = Vector4.Transform(new Vector4(viewSpace, 1f), Projection);
        float scale = 0.5f / (MathF.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W);
        return new Vector3(clip.X * scale + 0.5f, clip.Y * scale + 0.5f, viewSpace.Z);
    }

    /// <summary>A point of the world in pixels from the lower left; z is the metres ahead.</summary>
    public Vector3 ToScreen(Vector3 point) => ToViewport(point) * new Vector3(ViewportSize, 1f);

    /// <summary>The point of the world that lies at a pixel, so many metres ahead.</summary>
    public Vector3 ToWorld(Vector2 pixel, float forward)
    {
        Vector2 size = ViewportSize;
        Vector2 fromMiddle = pixel / size * 2f - Vector2.One;
        float halfHeight = OrthographicHeight > 0f ? OrthographicHeight / 2f : MathF.Tan(FieldOfView * MathF.PI / 360f) * forward;
        return Object.Position
            + Object.Forward * forward
            + Object.Right * (fromMiddle.X * halfHeight * size.X / size.Y)
            + Object.Up * (fromMiddle.Y * halfHeight);
    }

    /// <summary>From where and in which direction one looks through a pixel.</summary>
    public (Vector3 From, Vector3 Direction) RayThrough(Vector2 pixel)
    {
        Vector3 from = ToWorld(pixel, Near);
        return (from, Vector3.Normalize(ToWorld(pixel, Near + 1f) - from));
    }

    protected internal override void Enabled() => RenderScene.Current.Cameras.Add(this);

    protected internal override void Disabled() => RenderScene.SwapRemove(RenderScene.Current.Cameras, this);
}
