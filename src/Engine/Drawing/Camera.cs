using System.Numerics;

namespace SableFen.Engine;

public enum CameraClearing
{
    /// <summary>Begins a new picture with the sky, or with its background colour.</summary>
    Everything,

    /// <summary>Draws over what is there, in front of all of it: the gun in the hands.</summary>
    DepthOnly,

    /// <summary>Draws into what is there.</summary>
    Nothing,
}

/// <summary>Looks along the forward direction of its object. Cameras draw one after the other, the lowest order first.</summary>
public sealed class Camera : Component
{
    public static IReadOnlyList<Camera> All => Stage.Current.Cameras;

    /// <summary>The first to draw on the screen; none when no camera works.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? first = null;
            foreach (Camera camera in Stage.Current.Cameras)
            {
                first = camera.Target == null && (first == null || camera.Order < first.Order) ? camera : first;
            }

            return first;
        }
    }

    /// <summary>From the lower to the upper edge of the picture, in degrees.</summary>
    public float FieldOfView { get; set; } = 60f;

    /// <summary>Height of the picture in metres for a view without perspective; 0 for a natural one.</summary>
    public float FlatHeight { get; set; }

    public float Near { get; set; } = 0.05f;

    public float Far { get; set; } = 400f;

    /// <summary>One bit for each layer it sees.</summary>
    public int LayerMask { get; set; } = ~0;

    public float Order { get; set; }

    public CameraClearing Clears { get; set; }

    /// <summary>What lies behind everything; none is the sky.</summary>
    public Color? Background { get; set; }

    /// <summary>The picture it draws into; none is the screen.</summary>
    public CameraPicture? Target { get; set; }

    public Vector2 PictureSize => Target == null ? Screen.Size : new Vector2(Target.Width, Target.Height);

    /// <summary>From the world to the camera: x right, y up, z ahead.</summary>
    public Matrix4x4 View
    {
        get
        {
            (Vector3 right, Vector3 up, Vector3 ahead) = Axes;
            Vector3 place = Object.Position;
            return new Matrix4x4(
                right.X, up.X, ahead.X, 0f,
                right.Y, up.Y, ahead.Y, 0f,
                right.Z, up.Z, ahead.Z, 0f,
                -Vector3.Dot(right, place), -Vector3.Dot(up, place), -Vector3.Dot(ahead, place), 1f);
        }
    }

    /// <summary>The directions of its picture, which shakes when the ground does.</summary>
    internal (Vector3 Right, Vector3 Up, Vector3 Ahead) Axes
    {
        get
        {
            Quaternion turn = Target == null ? Object.Rotation * Tremor.Turn : Object.Rotation;
            return (Vector3.Transform(Vector3.UnitX, turn), Vector3.Transform(Vector3.UnitY, turn), Vector3.Transform(Vector3.UnitZ, turn));
        }
    }

    /// <summary>From the camera to the picture: all three from -1 to 1, as the graphics card wants them.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            Vector2 size = PictureSize;
            float depth = 1f / (Far - Near);
            if (FlatHeight > 0f)
            {
                float high = 2f / FlatHeight;
                return new Matrix4x4(
                    high * size.Y / size.X, 0f, 0f, 0f,
                    0f, high, 0f, 0f,
                    0f, 0f, 2f * depth, 0f,
                    0f, 0f, -(Far + Near) * depth, 1f);
            }

            float zoom = 1f / MathF.Tan(FieldOfView * MathF.PI / 360f);
            return new Matrix4x4(
                zoom * size.Y / size.X, 0f, 0f, 0f,
                0f, zoom, 0f, 0f,
                0f, 0f, (Far + Near) * depth, 1f,
                0f, 0f, -2f * Far * Near * depth, 0f);
        }
    }

    public bool Sees(int layer) => (LayerMask & (1 << layer)) != 0;

    /// <summary>A point of the world in the picture: x and y from 0 to 1 from the lower left, z the metres ahead, negative behind.</summary>
    public Vector3 ToPicture(Vector3 point)
    {
        Vector3 seen = Vector3.Transform(point, View);
        var flat = Vector4.Transform(new Vector4(seen, 1f), Projection);
        float share = 0.5f / (MathF.Abs(flat.W) < 1e-6f ? 1e-6f : flat.W);
        return new Vector3(flat.X * share + 0.5f, flat.Y * share + 0.5f, seen.Z);
    }

    /// <summary>A point of the world in pixels from the lower left; z is the metres ahead.</summary>
    public Vector3 ToScreen(Vector3 point) => ToPicture(point) * new Vector3(PictureSize, 1f);

    /// <summary>The point of the world that lies at a pixel, so many metres ahead.</summary>
    public Vector3 ToWorld(Vector2 pixel, float ahead)
    {
        Vector2 size = PictureSize;
        Vector2 fromMiddle = pixel / size * 2f - Vector2.One;
        float halfHeight = FlatHeight > 0f ? FlatHeight / 2f : MathF.Tan(FieldOfView * MathF.PI / 360f) * ahead;
        return Object.Position + Object.Forward * ahead
            + Object.Right * (fromMiddle.X * halfHeight * size.X / size.Y) + Object.Up * (fromMiddle.Y * halfHeight);
    }

    /// <summary>From where and in which direction one looks through a pixel.</summary>
    public (Vector3 From, Vector3 Direction) RayThrough(Vector2 pixel)
    {
        Vector3 from = ToWorld(pixel, Near);
        return (from, Vector3.Normalize(ToWorld(pixel, Near + 1f) - from));
    }

    protected internal override void Enabled() => Stage.Current.Cameras.Add(this);

    protected internal override void Disabled() => Stage.Leave(Stage.Current.Cameras, this);
}
