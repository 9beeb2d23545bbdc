using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>The main light's orthographic shadow map, covering a square in front of the camera.</summary>
internal sealed class ShadowMap
{
    /// <summary>Texels, and the metres that they cover: shadows are soft over three of them.</summary>
    private const int Size = 768;
    private const float Width = 24f;
    private const float Depth = 50f;
    private const float Lead = 10.5f;

    /// <summary>Metres from the ground to the camera, more or less.</summary>
    private const float EyeHeight = 1.7f;

    /// <summary>Sine of the light's height below which the map would cover too little of who stands in it.</summary>
    private const float Lowest = 0.4f;

    private readonly uint framebuffer;
    private readonly uint depth;

    public ShadowMap()
    {
        framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(framebuffer);
        depth = Rlgl.LoadTextureDepth(Size, Size, false);
        Rlgl.FramebufferAttach(framebuffer, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.DisableFramebuffer();
    }

    /// <summary>World space to the light's clip space.</summary>
    public Matrix4x4 ViewProjection { get; private set; } = Matrix4x4.Identity;

    public uint Texture => depth;

    private Vector3 centre;

    /// <summary>Metres that the map covers along the light's "up": its texels are square on level ground, however low the light stands.</summary>
    private float height = Width;

    /// <summary>Centres the map ahead of the camera, snapped to whole texels so that shadow edges do not shimmer.</summary>
    public void Aim(Camera camera, Quaternion light)
    {
        Vector3 right = Vector3.Transform(Vector3.UnitX, light),
            up = Vector3.Transform(Vector3.UnitY, light);
        Vector3 forward = Vector3.Transform(Vector3.UnitZ, light);
        Vector3 ahead = camera.Object.Forward with { Y = 0f };
        ahead = ahead.LengthSquared() < 1e-4f ? Vector3.Zero : Vector3.Normalize(ahead) * Lead;
        Vector3 aim = camera.Object.Position - Vector3.UnitY * EyeHeight + ahead;
        height = Width * MathF.Max(MathF.Abs(forward.Y), Lowest);
        float x = Snap(Vector3.Dot(aim, right), Width),
            y = Snap(Vector3.Dot(aim, up), height);
        float z = Vector3.Dot(aim, forward);
        centre = aim;
        const float across = 2f / Width,
            along = 2f / Depth;
        float upward = 2f / height;
        ViewProjection = new Matrix4x4(
            right.X * across,
            up.X * upward,
            forward.X * along,
            0f,
            right.Y * across,
            up.Y * upward,
            forward.Y * along,
            0f,
            right.Z * across,
            up.Z * upward,
            forward.Z * along,
            0f,
            -x * across,
            -y * upward,
            -z * along,
            1f
        );
    }

    /// <summary>Whether a bounding sphere can cast a shadow into the map.</summary>
    public bool Reaches(Vector3 position, float radius)
    {
        Vector3 seen = Vector3.Transform(position, ViewProjection);
        return MathF.Abs(seen.X) < 1f + radius * 2f / Width
            && MathF.Abs(seen.Y) < 1f + radius * 2f / height
            && Vector3.Distance(position, centre) < Depth;
    }

    private static float Snap(float place, float metres) => MathF.Round(place / (metres / Size)) * (metres / Size);

    public void Begin()
    {
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, Size, Size);
        Rlgl.ClearScreenBuffers();
    }
}
