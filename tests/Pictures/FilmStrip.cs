/*
 * Lays clips out as strips of ten still figures and supplies the light and camera to view them. A
 * caller calls Light once per scene and then Draw once per strip, giving each its own height; the
 * callback it passes decides whose body is shown. Every figure has its own armature and a stopped
 * clip player, so later steps of the scene do not move the clip on.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>A clip as a row of frames on a strip of ground, beside one another.</summary>
internal static class FilmStrip
{
    public const int Frames = 10;
    public const float Row = 2.35f,
        SideView = 90f,
        AngledView = 145f;

    /// <summary>A distant, nearly orthographic camera, so that every frame can be compared with its neighbour.</summary>
    public static void Light(float height = Row * 2.04f, float middle = Row * 2f - 0.25f)
    {
        Atmosphere.Current = new Atmosphere { FogDensity = 0f, Exposure = 0.82f };
        new SceneObject("Sun") { LocalRotation = Angles.LookRotation(new Vector3(-0.5f, -0.72f, 0.62f)) }.Add<MainLight>(light =>
            light.Color = new Color(1.55f, 1.50f, 1.42f)
        );
        var cameraObject = new SceneObject("Camera") { LocalPosition = new Vector3(0f, middle + 6f, -110f) };
        cameraObject.LookAt(new Vector3(0f, middle, 0f));
        cameraObject.Add<Camera>(camera =>
        {
            // The tangent of half the angle is height / 110, so height is half of what is seen.
            // The default of about 4.8 gives an angle of 5 degrees and a view of 9.6 m, enough for
            // four rows of 2.35 m.
            camera.FieldOfView = 2f * MathF.Atan(height / 110f) * 180f / MathF.PI;
            camera.Background = new Color(0.55f, 0.57f, 0.58f);
        });
    }

    /// <param name="dress">Puts a body on the renderer that follows the armature.</param>
    public static void Draw(Clip clip, float height, float yaw, Action<SkinnedRenderer, Armature> dress, float cell = 1.25f)
    {
        DrawGround(height);
        // A loop ends where it begins, so its length is split into ten and the end is left out.
        // Other clips are split into nine, so that the last frame shows the end: one second gives
        // steps of 0.1 or 0.111.
        float step = clip.Seconds / (clip.Wrap == WrapMode.Loop ? Frames : Frames - 1);
        for (int i = 0; i < Frames; i++)
        {
            var figure = new SceneObject(clip.Name)
            {
                LocalPosition = new Vector3((i - (Frames - 1) / 2f) * cell, height, 0f),
                LocalAngles = new Vector3(0f, yaw, 0f),
            };
            Armature armature = figure.Add<Armature>(added => added.Skeleton = clip.Skeleton);
            figure.Add<SkinnedRenderer>(renderer => dress(renderer, armature));
            ClipPlayer player = figure.Add<ClipPlayer>();
            ClipState state = player.Add(clip, "shown");
            player.Play("shown");
            // The last frame of a clip that does not loop would fall on its very end; 2 ms less
            // keeps it inside.
            state.Time = MathF.Min(i * step, clip.Seconds - 0.002f);
            state.Speed = 0f;
            state.Wrap = WrapMode.Clamp;
            player.SampleNow();
        }
    }

    private static void DrawGround(float height)
    {
        var floor = new MeshData();
        // The corners go round the strip in order, as the quad below joins them. They carry the
        // height themselves, and the object stays at the origin.
        foreach ((float x, float z) in ((float, float)[])[(-8f, -0.9f), (-8f, 0.9f), (8f, 0.9f), (8f, -0.9f)])
        {
            floor.Vertices.Add(
                new Vertex
                {
                    Position = new Vector3(x, height, z),
                    Normal = Vector3.UnitY,
                    Tint = new Color(0.42f, 0.42f, 0.42f),
                }
            );
        }

        floor.AddQuad(0, 1, 2, 3);
        new SceneObject("Floor").Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = new Mesh(floor);
            renderer.Material = new Material(ShaderKind.Surface).With("gloss", 0f);
            // The strips hang above one another under a high sun, and a shadow would darken the
            // row below.
            renderer.CastsShadow = false;
        });
    }
}
