using System.Numerics;
using Raylib_cs;

namespace SableFen.Pictures;

/// <summary>
/// A fixed piece of work for the renderer, drawn with the window library's own shader. What else the machine does makes it dearer
/// as it does the game's frames: measured in turns, their ratio holds where milliseconds do not.
/// </summary>
internal sealed class Yardstick : IDisposable
{
    private const int Layers = 24,
        PictureSize = 512,
        Balls = 4,
        BallSegments = 150;

    private readonly Texture2D picture;
    private readonly Model ball = Raylib.LoadModelFromMesh(Raylib.GenMeshSphere(1f, BallSegments, BallSegments));

    public Yardstick()
    {
        Image cells = Raylib.GenImageCellular(PictureSize, PictureSize, PictureSize / 20);
        picture = Raylib.LoadTextureFromImage(cells);
        Raylib.UnloadImage(cells);
        Measure(); // The driver compiles its shader.
    }

    /// <summary>Milliseconds of CPU time, on all threads.</summary>
    public double Measure()
    {
        TimeSpan before = Environment.CpuUsage.TotalTime;
        Raylib.BeginDrawing();
        var window = new Rectangle(0, 0, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        for (int i = 0; i < Layers; i++)
        {
            Raylib.DrawTexturePro(
                picture,
                new Rectangle(0, 0, PictureSize, PictureSize),
                window,
                default,
                0f,
                new Color(255, 255, 255, 60)
            );
        }

        Raylib.BeginMode3D(new Camera3D(new Vector3(0, 0, 8), default, Vector3.UnitY, 45f, CameraProjection.Perspective));
        for (int i = 0; i < Balls; i++)
        {
            Raylib.DrawModel(ball, new Vector3(i - 1.5f, 0, 0), 1f, Color.White);
        }

        Raylib.EndMode3D();
        Raylib.EndDrawing();
        return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
    }

    public void Dispose()
    {
        Raylib.UnloadModel(ball);
        Raylib.UnloadTexture(picture);
    }
}
