using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Playing;

/// <summary>The whole game in its window, with somebody in front of it who finds controls by their names and clicks them.</summary>
internal sealed partial class PlayedGame : IDisposable
{
    private const int ThreadTime = 3;

    private readonly Run run;
    private readonly Hands hands = new();

    public PlayedGame(string home)
    {
        run = new Run(new RunSettings { Headless = false, DataFolder = home });
        GameWindow.Open("Sable Fen");
        InitGame.Begin();
    }

    /// <summary>
    /// Seconds that each frame kept this thread at work. The other programs of a busy machine hardly count.
    /// </summary>
    public List<double> Frames { get; } = [];

    public void Dispose()
    {
        GameWindow.Close();
        run.Dispose();
        hands.Dispose();
    }

    /// <summary>Looks on until something has come about, and fails when it does not within so many seconds.</summary>
    public void Await(Func<bool> what, string named, float seconds = 60f)
    {
        long start = Stopwatch.GetTimestamp();
        while (!what())
        {
            if (!PlayFrame() || Stopwatch.GetElapsedTime(start).TotalSeconds > seconds)
            {
                Assert.Fail($"In vain for {seconds} seconds: {named}. The game is in {VSystem.instance?.gameCurState}, the pointer on {Touches.At(Pointer.Position)?.Name ?? "nothing"}.");
            }
        }
    }

    /// <summary>Even frames for so much game time at most, of which the screen shows every sixth: a fight must not hang on how fast this machine draws.</summary>
    public void Hasten(Func<bool> what, string named, float gameSeconds)
    {
        for (int frame = 0; !what(); frame++)
        {
            Assert.True(frame < gameSeconds * 60f, $"In vain for {gameSeconds} seconds of the game: {named}.");
            Renderer.IsOn = frame % 6 == 0;
            run.Step();
        }

        Renderer.IsOn = true;
    }

    public void LookOn(float seconds)
    {
        long start = Stopwatch.GetTimestamp();
        Await(() => Stopwatch.GetElapsedTime(start).TotalSeconds >= seconds, "looking on", seconds + 60f);
    }

    /// <summary>Waits for the control, goes there and clicks.</summary>
    public void Click(string control, float seconds = 60f)
    {
        Await(() => Find.Named(control) is { } thing && Touches.CanReach(thing), $"a click on {control}", seconds);
        LookOn(0.3f); // panels pop in
        ClickAt(Display.ToPixels(Touches.MiddleOf(Find.Named(control)!)));
    }

    public void Resize(int width, int height)
    {
        hands.Resize(width, height);
        Await(() => Screen.Size == new Vector2(width, height), $"a window of {width} x {height}");
    }

    public void Focus(bool game)
    {
        hands.Focus(game);
        Await(() => GameWindow.HasFocus == game, game ? "the keys" : "another window with the keys");
    }

    public void ClickAt(Vector2 pixels)
    {
        Vector2 corner = Raylib.GetWindowPosition();
        hands.MoveTo((int)(corner.X + pixels.X), (int)(corner.Y + Screen.Height - pixels.Y));
        LookOn(0.1f);
        hands.Press(true);
        LookOn(0.1f);
        hands.Press(false);
        LookOn(0.1f);
    }

    public void Strike(string key)
    {
        hands.Strike(key, true);
        LookOn(0.1f);
        hands.Strike(key, false);
        LookOn(0.1f);
    }

    /// <summary>Closes the window by its cross and plays the last frames.</summary>
    public void CloseWindow()
    {
        Assert.True(hands.CloseWindow());
        long start = Stopwatch.GetTimestamp();
        while (GameWindow.PlayFrame())
        {
            Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds < 30, "The window does not close.");
        }
    }

    private bool PlayFrame()
    {
        double before = WorkedSeconds();
        bool goesOn = GameWindow.PlayFrame();
        Frames.Add(WorkedSeconds() - before);
        return goesOn;
    }

    private static double WorkedSeconds()
    {
        _ = ReadClock(ThreadTime, out Moment now);
        return now.Seconds + now.Nanoseconds * 1e-9;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Moment now);

    private struct Moment
    {
        public long Seconds, Nanoseconds;
    }
}
