using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Pictures;

namespace SableFen.Playing;

/// <summary>The whole game in its window, driven by finding controls by name and clicking them.</summary>
internal sealed partial class GameDriver : IDisposable
{
    private const int ThreadCpuClock = 3;

    private readonly Run run;
    private readonly X11Input input = new();

    public GameDriver(string home, bool isFirstPlay = false)
    {
        run = new Run(new RunSettings { Headless = false, DataFolder = home });
        GameWindow.Open("Sable Fen", WindowTexts.OfUser);
        InitGame.Begin(isFirstPlay);
    }

    /// <summary>What this process has used so far, on all threads.</summary>
    public static double CpuSeconds => Environment.CpuUsage.TotalTime.TotalSeconds;

    /// <summary>
    /// Thread CPU time of each frame, in seconds. The other programs of a busy machine hardly count.
    /// </summary>
    public List<double> Frames { get; } = [];

    /// <summary>A profile whose stories are told has World Ops, and the season's popup would race a click on the region screen.</summary>
    public bool IntroducesSeasons { get; init; }

    public void Dispose()
    {
        GameWindow.Close();
        run.Dispose();
        input.Dispose();
    }

    /// <summary>Runs frames until the condition holds, and fails on timeout.</summary>
    public void Await(Func<bool> what, string description, float seconds = 120f)
    {
        long start = Stopwatch.GetTimestamp();
        while (!what())
        {
            if (!PlayFrame() || Stopwatch.GetElapsedTime(start).TotalSeconds > seconds)
            {
                Assert.Fail(
                    $"Timed out after {seconds} seconds: {description}. The game is in {VSystem.instance?.gameCurState}, the pointer on {Touches.At(Pointer.Position)?.Name ?? "nothing"}."
                );
            }
        }
    }

    /// <summary>Runs fixed time steps and renders two a second: a fight must not depend on how fast this machine draws.</summary>
    public void FastForward(Func<bool> what, string description, float gameSeconds)
    {
        for (int frame = 0; !what(); frame++)
        {
            Assert.True(frame < gameSeconds * 60f, $"Timed out after {gameSeconds} seconds of game time: {description}.");
            Renderer.IsOn = frame % 30 == 0;
            run.Step();
        }

        Renderer.IsOn = true;
    }

    /// <summary>At least three frames: on a slow machine one frame outlasts the wait, and input acts only in the next but one.</summary>
    public void RunFor(float seconds)
    {
        long start = Stopwatch.GetTimestamp();
        int frames = Frames.Count + 3;
        Await(() => Frames.Count >= frames && Stopwatch.GetElapsedTime(start).TotalSeconds >= seconds, "waiting", seconds + 60f);
    }

    /// <summary>Waits until the control takes a press, goes there and clicks.</summary>
    public void Click(string control, float seconds = 120f)
    {
        Await(() => Find.Named(control) is { } thing && Touches.CanReach(thing), $"a click on {control}", seconds);
        RunFor(0.3f); // panels pop in
        Await(() => !Touches.IsUnread, $"a page that hears a click on {control}", seconds);
        ClickAt(Display.ToPixels(Touches.CentreOf(Find.Named(control)!)));
    }

    /// <summary>Writes the next frame to artifacts/pictures.</summary>
    public void SavePicture(string name)
    {
        Task<TextureData> frame = Renderer.CaptureFrame();
        Await(() => frame.IsCompleted, "a picture");
        new Screenshot(frame.Result, Renderer.DrawCalls).Save(Path.Combine(Screenshot.Folder, name + ".png"));
    }

    public void Resize(int width, int height)
    {
        input.Resize(width, height);
        Await(() => Screen.Size == new Vector2(width, height), $"a window of {width} x {height}");
    }

    public void Focus(bool game)
    {
        input.Focus(game);
        Await(() => GameWindow.HasFocus == game, game ? "focus" : "loss of focus");
    }

    /// <summary>Minimises the window and brings it back once the game has noticed; else after some seconds, since it may be blocked.</summary>
    public void MinimiseAndRestore()
    {
        using var rescue = new Timer(
            _ =>
            {
                using var other = new X11Input();
                other.Minimise(false);
            },
            null,
            TimeSpan.FromSeconds(15),
            Timeout.InfiniteTimeSpan
        );
        input.Minimise(true);
        Await(() => GameWindow.IsMinimised, "the game to notice that it is minimised", 14f);
        input.Minimise(false);
        Await(() => !GameWindow.IsMinimised, "the window back");
    }

    public void ClickAt(Vector2 pixels)
    {
        Vector2 corner = Raylib.GetWindowPosition();
        input.MoveTo((int)(corner.X + pixels.X), (int)(corner.Y + Screen.Height - pixels.Y));
        RunFor(0.1f);
        input.SetButton(true);
        input.SetButton(false); // Within one frame, as a touchpad taps.
        RunFor(0.1f);
    }

    /// <summary>Holds the left button down where the pointer is.</summary>
    public void HoldButton(float seconds)
    {
        input.SetButton(true);
        RunFor(seconds);
        input.SetButton(false);
        RunFor(0.1f);
    }

    public void PressKey(string key)
    {
        input.SetKey(key, true);
        RunFor(0.1f);
        input.SetKey(key, false);
        RunFor(0.1f);
    }

    /// <summary>See <see cref="X11Input.SetLayout"/>.</summary>
    public void SetLayout(string layouts, uint active = 0) => input.SetLayout(layouts, active);

    /// <summary>Closes the window by its close button and plays the last frames.</summary>
    public void CloseWindow()
    {
        Assert.True(input.CloseWindow());
        long start = Stopwatch.GetTimestamp();
        while (GameWindow.PlayFrame())
        {
            Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds < 30, "The window does not close.");
        }
    }

    private bool PlayFrame()
    {
        if (!IntroducesSeasons && VSystem.IsInstanceValid() && VSystem.instance.seasons.Any(season => season.IsIntroDue))
        {
            Array.ForEach(VSystem.instance.seasons, season => season.MarkIntroduced());
        }

        double before = ThreadCpuSeconds();
        bool goesOn = GameWindow.PlayFrame();
        Frames.Add(ThreadCpuSeconds() - before);
        return goesOn;
    }

    private static double ThreadCpuSeconds()
    {
        _ = ReadClock(ThreadCpuClock, out Timespec now);
        return now.Seconds + now.Nanoseconds * 1e-9;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Timespec now);

    private struct Timespec
    {
        public long Seconds,
            Nanoseconds;
    }
}
