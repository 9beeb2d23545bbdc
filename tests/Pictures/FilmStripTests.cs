using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>Clips as rows of frames, from the side and from the front at an angle: the only way to judge a movement in a picture.</summary>
public sealed class FilmStripTests
{
    private const int Frames = 10;
    private const float Cell = 1.25f, Row = 2.35f;

    public static TheoryData<string, string> Pairs
    {
        get
        {
            var pairs = new TheoryData<string, string>();
            foreach (string[] pair in WalkerClips.Names.Chunk(2))
            {
                pairs.Add(pair[0], pair[^1]);
            }

            return pairs;
        }
    }

    [PictureTheory]
    [MemberData(nameof(Pairs))]
    public void Clips_in_ten_frames(string first, string second)
    {
        Shot shot = Studio.Shot($"clips/{first}+{second}", () =>
        {
            Light();
            DrawStrip(first, 3, SideView);
            DrawStrip(first, 2, AngledView);
            DrawStrip(second, 1, SideView);
            DrawStrip(second, 0, AngledView);
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    private const float SideView = 90f, AngledView = 145f;

    private static void Light()
    {
        Air.Current = new Air { FogDensity = 0f, Exposure = 0.82f };
        new SceneObject("Sun") { LocalRotation = Angles.Looking(new Vector3(-0.5f, -0.72f, 0.62f)) }
            .Add<MainLight>(light => light.Color = new Color(1.55f, 1.50f, 1.42f));

        // From far away everything stands upright, and every frame can be compared with its neighbour.
        float middle = Row * 2f - 0.25f;
        var eye = new SceneObject("Camera") { LocalPosition = new Vector3(0f, middle + 6f, -110f) };
        eye.LookAt(new Vector3(0f, middle, 0f));
        eye.Add<Camera>(camera =>
            (camera.FieldOfView, camera.Background) = (2f * MathF.Atan(Row * 2.04f / 110f) * 180f / MathF.PI,
            new Color(0.55f, 0.57f, 0.58f)));
    }

    private static void DrawStrip(string name, int row, float turn)
    {
        Clip clip = WalkerClips.Find(name)!;
        WalkerBody body = Walkers.Of(WalkerKind.Homeless)[0];
        DrawGround(row * Row);
        float step = clip.Seconds / (clip.Wrap == WrapMode.Loop ? Frames : Frames - 1);
        for (int i = 0; i < Frames; i++)
        {
            var figure = new SceneObject(name) { LocalPosition = new Vector3((i - (Frames - 1) / 2f) * Cell, row * Row, 0f),
                LocalAngles = new Vector3(0f, turn, 0f) };
            Armature armature = figure.Add<Armature>(added => added.Skeleton = HumanSkeleton.Shared);
            figure.Add<SkinnedDrawer>(drawer => body.Wear(drawer, armature));
            ClipPlayer player = figure.Add<ClipPlayer>();
            ClipState state = player.Add(clip, "shown");
            player.Play("shown");
            (state.Time, state.Speed, state.Wrap) = (MathF.Min(i * step, clip.Seconds - 0.002f), 0f, WrapMode.Clamp);
            player.SampleNow();
        }
    }

    private static void DrawGround(float height)
    {
        var floor = new MeshData();
        foreach ((float x, float z) in ((float, float)[])[(-8f, -0.9f), (-8f, 0.9f), (8f, 0.9f), (8f, -0.9f)])
        {
            floor.Vertices.Add(new Vertex { Position = new Vector3(x, height, z), Normal = Vector3.UnitY,
                Tint = new Color(0.42f, 0.42f, 0.42f) });
        }

        floor.AddQuad(0, 1, 2, 3);
        new SceneObject("Floor")
            .Add<MeshDrawer>(drawer =>
            (drawer.Mesh, drawer.Material, drawer.CastsShadow) = (new Mesh(floor), new Material(ShaderKind.Surface)
            .With("gloss", 0f), false));
    }
}
