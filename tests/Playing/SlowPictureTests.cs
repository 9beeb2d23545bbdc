/*
 * Checks that the window goes on drawing while its pictures are still being made, and that they
 * show up afterwards. A red sprite and a blue texture both have makers that block in WhenMade
 * until the test sets isMade. PlayedFrame captures a frame and looks for the two colours: neither
 * may be there before the event is set, and both must come after it.
 */
using System.Diagnostics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Pictures;
using SkiaSharp;

namespace SableFen.Playing;

/// <summary>Guns, gloves and gear are drawn from models, and making one takes seconds.</summary>
public sealed class SlowPictureTests
{
    private const string Atlas = "Slow pictures";

    /// <summary>
    /// Serves as the makers' longest wait and as the limit for the first frame. If drawing waited
    /// for a maker, that frame would take the full 20 seconds and fail the test.
    /// </summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(20);
    /// <summary>
    /// Static because the static recipe and the test share it. Once set it stays set, so it lets
    /// both makers through, whichever comes first.
    /// </summary>
    private static readonly ManualResetEventSlim isMade = new();

    [SpriteAtlas(Atlas)]
    public static IEnumerable<SpriteRecipe> Sprites() =>
        [
            SpriteRecipe.OfModel("gun", 200f, 200f, new Mesh(() => WhenMade(new MeshData())), (canvas, _, _) =>
                canvas.Clear(SKColors.Red)
            ),
        ];

    [ScreenFact]
    public void The_frames_go_on_and_each_shows_when_it_is_ready()
    {
        VirtualScreen.Start();
        using var run = new Run(new RunSettings { Headless = false });
        GameWindow.Open("Slow pictures", WindowTexts.OfUser);
        SceneObject screen = UiRoot.Create("Screen").Object;
        screen.AddSprite("Sprite", "", Area.Whole(200f, 200f, -150f)).Show(Atlas, "gun");
        screen.AddPicture("Picture", Area.Whole(200f, 200f, 150f)).Texture = new Texture(1, 1, () =>
            WhenMade<byte[]>([0, 0, 255, 255])
        );

        var watch = Stopwatch.StartNew();
        (bool, bool) before = PlayedFrame();
        Assert.True(watch.Elapsed < patience, "The window stood still.");
        Assert.Equal((false, false), before);

        isMade.Set();
        while (PlayedFrame() != (true, true))
        {
            // The watch still runs from before the first frame, so this allows 40 seconds in all.
            Assert.True(watch.Elapsed < 2 * patience, "The pictures never showed.");
        }

        GameWindow.Close();
    }

    /// <summary>Whether the sprite shows, and the texture.</summary>
    private static (bool Sprite, bool Texture) PlayedFrame()
    {
        Task<TextureData> frame = Renderer.CaptureFrame();
        // The capture completes only as frames are played, so waiting for the task without playing
        // them would hang.
        while (!frame.IsCompleted)
        {
            GameWindow.PlayFrame();
        }

        byte[] pixels = frame.Result.Pixels;
        // Compares the first three of each pixel's four bytes and leaves out the last. The match
        // is exact: a blended edge pixel does not count.
        bool Has(params byte[] color) => pixels.Chunk(4).Any(pixel => pixel.AsSpan(0, 3).SequenceEqual(color));
        return (Has(255, 0, 0), Has(0, 0, 255));
    }

    private static T WhenMade<T>(T thing)
    {
        // When patience runs out the thing is handed over all the same, so a failed test leaves no
        // maker blocked for good.
        isMade.Wait(patience);
        return thing;
    }
}
