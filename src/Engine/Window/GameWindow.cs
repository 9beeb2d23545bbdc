using Raylib_cs;
using SkiaSharp;

namespace SableFen.Engine;

/// <summary>The window of the run under way. Without one everything here stays silent.</summary>
public static class GameWindow
{
    private const int MaxFramesPerSecond = 60;

    /// <summary>The first frames are shown before JIT warm-up starts.</summary>
    private const int FramesBeforeWarmUp = 4;

    /// <summary>Nobody sees the frames of a minimised window, so it spares the processor.</summary>
    private const int MinimisedFrameMilliseconds = 100;

    /// <summary>No frame takes so many seconds: the computer slept, or the program was stopped.</summary>
    private const double SleepSeconds = 10;

    private static readonly RunSlot<WindowState> slot = new(() => new WindowState(), SlotLife.Run);

    /// <summary>The window lost the keyboard (false), or got it back.</summary>
    public static event Action<bool> FocusChanged
    {
        add => slot.Value.FocusChanged += value;
        remove => slot.Value.FocusChanged -= value;
    }

    /// <summary>The window was put away (true), or came back.</summary>
    public static event Action<bool> MinimisedChanged
    {
        add => slot.Value.MinimisedChanged += value;
        remove => slot.Value.MinimisedChanged -= value;
    }

    public static bool IsOpen => slot.Existing is { IsOpen: true };

    public static bool HasFocus => slot.Value.HasFocus;

    public static bool IsMinimised => slot.Value.IsMinimised;

    /// <summary>The real-time loop is running: nothing may block a frame.</summary>
    public static bool IsPlaying => IsOpen && slot.Value.LastFrame != 0;

    /// <summary>OpenGL is provided by a software rasteriser.</summary>
    public static bool IsSoftwareRendered => IsOpen && slot.Value.IsSoftwareRendered;

    /// <summary>Borderless over the whole screen; the game keeps the shape of the desktop.</summary>
    public static bool IsFullScreen
    {
        get => slot.Value.IsFullScreen;
        set
        {
            if (IsOpen && value != slot.Value.IsFullScreen)
            {
                Raylib.ToggleBorderlessWindowed();
                Raylib.ClearWindowState(ConfigFlags.TopmostWindow); // The toggle sets it, and would hide the active window.
                if (OperatingSystem.IsMacOS())
                {
                    MacWindow.CoverDesktop(value);
                }

                slot.Value.IsFullScreen = value;
            }
        }
    }

    /// <summary>
    /// Opens the window as large as it was when it last closed, or takes over the one that an earlier run left open.
    /// The run must not be headless.
    /// </summary>
    /// <param name="refusals">In the player's language.</param>
    public static void Open(string title, WindowRefusals refusals)
    {
        WindowSettings settings = WindowSettings.Read();
        if (!Raylib.IsWindowReady())
        {
            OpenNew(title, settings, refusals);
        }

        // Stays the size to remember while the window fills the screen.
        (slot.Value.Width, slot.Value.Height) = (settings.Width, settings.Height);
        slot.Value.IsOpen = true;
        string gpu = GpuInfo.Read();
        Log.Info($"Graphics: {gpu}");
        slot.Value.IsSoftwareRendered = GpuInfo.IsSoftwareRenderer(gpu);
        IsFullScreen = settings.Mode == WindowMode.Full;
        PollWindow();
        Run.Current.Join(FramePhase.Input, PollWindow);
        Renderer.Join();
    }

    /// <summary>For the title bar and the taskbar. macOS takes it from the application's bundle.</summary>
    /// <param name="picture">Square, its colours not multiplied by its alpha.</param>
    public static unsafe void SetIcon(SKBitmap picture)
    {
        if (IsOpen && !OperatingSystem.IsMacOS())
        {
            Raylib.SetWindowIcon(
                new Image
                {
                    Data = (void*)picture.GetPixels(),
                    Width = picture.Width,
                    Height = picture.Height,
                    Mipmaps = 1,
                    Format = PixelFormat.UncompressedR8G8B8A8,
                }
            );
        }
    }

    /// <summary>Plays frame after frame until the game ends, or the player closes the window.</summary>
    public static void PlayToEnd()
    {
        while (PlayFrame()) { }

        Close();
    }

    /// <summary>One frame, as long as the time since the one before. False when that was the last.</summary>
    public static bool PlayFrame()
    {
        Run run = Run.Current;
        if (Raylib.WindowShouldClose())
        {
            run.RaiseClosing();
            run.Quit();
            return false;
        }

        WindowState window = slot.Value;
        double now = UptimeClock.Seconds,
            seconds = window.LastFrame == 0 ? 0 : now - window.LastFrame;
        window.LastFrame = now;
        if (seconds > SleepSeconds)
        {
            WakeAfter(seconds);
            seconds = 0;
        }

        run.Step((float)seconds);
        if (window.IsMinimised)
        {
            Thread.Sleep(MinimisedFrameMilliseconds);
        }

        if (Clock.Frame == FramesBeforeWarmUp)
        {
            JitWarmUp.Begin();
        }

        return !run.QuitRequested;
    }

    /// <summary>
    /// The computer has slept for so long since the last frame. The game is told as if its window had been minimised meanwhile:
    /// nobody could see it.
    /// </summary>
    public static void WakeAfter(double seconds)
    {
        WindowState window = slot.Value;
        bool wasMinimised = window.IsMinimised;
        Run.Guard(() => window.SetMinimised(true));
        Run.Current.Clock.Sleep(seconds);
        Run.Current.Post(() => window.SetMinimised(wasMinimised));
    }

    public static void Close()
    {
        if (IsOpen)
        {
            WindowSettings.Save(slot.Value);
            slot.Value.IsOpen = false;
            GpuResources.InvalidateAll();
            Raylib.CloseWindow();
        }
    }

    private static void OpenNew(string title, WindowSettings settings, WindowRefusals refusals)
    {
        nint display = OperatingSystem.IsLinux() ? X11Desktop.Connect() : 0;
        if (OperatingSystem.IsLinux() && display == 0)
        {
            throw new InvalidOperationException(refusals.NoDesktop);
        }

        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);

        // Without AlwaysRunWindow the library blocks while the window is minimised, and the game never learns that it was.
        Raylib.SetConfigFlags(
            ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow | ConfigFlags.HiddenWindow
        );
        OpenGlCheck.Begin(refusals.NoOpenGl);
        Raylib.InitWindow(settings.Width, settings.Height, title);
        OpenGlCheck.End();
        if (display != 0)
        {
            X11Desktop.Disconnect(display);
        }

        if (!Raylib.IsWindowReady())
        {
            throw new InvalidOperationException(refusals.NoOpenGl);
        }

        // The monitor may be a smaller one than last time. Windows would cap the size without telling the library.
        // Its units are pixels but on macOS, so on a dense monitor a first window would be tiny.
        float scale = settings.IsDefault && !OperatingSystem.IsMacOS() ? Math.Max(1f, Raylib.GetWindowScaleDPI().X) : 1f;
        WindowRoom place = WindowRoom.OfWindow().Fit((int)(settings.Width * scale), (int)(settings.Height * scale));
        Raylib.SetWindowSize(place.Width, place.Height);
        Raylib.SetWindowPosition(place.Left, place.Top);
        Raylib.SetWindowMinSize(WindowSettings.MinWidth, WindowSettings.MinHeight);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        if (settings.Mode == WindowMode.Maximised)
        {
            Raylib.MaximizeWindow();
        }

        MousePresses.Watch();
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetTargetFPS(MaxFramesPerSecond);
    }

    /// <summary>Not while it is minimised: Windows gives it no size then.</summary>
    private static void MeasureWindow(WindowState window)
    {
        Screen.SetSize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (!window.IsFullScreen)
        {
            window.IsMaximised = Raylib.IsWindowMaximized();
            if (!window.IsMaximised)
            {
                (window.Width, window.Height) = (Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
            }
        }
    }

    /// <summary>Within the frame, whose clocks already know how long the window was away.</summary>
    private static void PollWindow()
    {
        WindowState window = slot.Value;
        window.SetFocus(Raylib.IsWindowFocused());
        window.SetMinimised(Raylib.IsWindowMinimized());
        if (!window.IsMinimised)
        {
            MeasureWindow(window);
        }

        if (SoundOutput.Mixer is { } mixer)
        {
            mixer.IsMuted = window.IsMinimised;
        }
    }
}

internal sealed class WindowState
{
    public event Action<bool>? FocusChanged;
    public event Action<bool>? MinimisedChanged;

    public bool IsOpen { get; set; }
    public bool IsFullScreen { get; set; }
    public bool IsMaximised { get; set; }
    public bool IsSoftwareRendered { get; set; }
    public bool HasFocus { get; private set; } = true;
    public bool IsMinimised { get; private set; }

    /// <summary>When the latest frame began, by <see cref="UptimeClock"/>; 0 before the first.</summary>
    public double LastFrame { get; set; }

    public WindowMode Mode =>
        IsFullScreen ? WindowMode.Full
        : IsMaximised ? WindowMode.Maximised
        : WindowMode.Window;

    /// <summary>Size while it is neither maximised nor full screen, in the window library's units.</summary>
    public int Width { get; set; }
    public int Height { get; set; }

    public void SetFocus(bool value)
    {
        if (value != HasFocus)
        {
            HasFocus = value;
            FocusChanged?.Invoke(value);
        }
    }

    public void SetMinimised(bool value)
    {
        if (value != IsMinimised)
        {
            IsMinimised = value;
            MinimisedChanged?.Invoke(value);
        }
    }
}
