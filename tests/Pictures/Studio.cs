using Raylib_cs;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Pictures;

/// <summary>
/// Renders scenes and saves the screenshots in artifacts/pictures. One window on one thread serves all tests;
/// each shot is a run of its own.
/// </summary>
public static class Studio
{
    private const int Width = 1280,
        Height = 720;

    private static readonly Lazy<RenderThread> thread = new(() => new RenderThread());

    /// <summary>Why no pictures can be taken here; null when they can.</summary>
    public static string? SkipReason => VirtualScreen.SkipReason;

    public static string Folder => Screenshot.Folder;

    /// <summary>Builds things, lets some game time pass and takes a picture named "name-quality.png".</summary>
    public static Screenshot Shot(string name, Action build, float seconds = 0f, Quality? quality = null) =>
        thread.Value.Invoke(() => Take(name, build, seconds, quality ?? Quality.High));

    /// <summary>Several pictures of one run, each with what leads to it.</summary>
    public static List<Screenshot> Series(IEnumerable<(string Name, Action Build)> steps, Quality? quality = null) =>
        thread.Value.Invoke(() =>
        {
            using Run run = Begin(quality ?? Quality.High);
            return steps.Select(step => Take(run, step.Name, step.Build, 0f, quality ?? Quality.High)).ToList();
        });

    /// <summary>The same moment in both qualities.</summary>
    public static (Screenshot High, Screenshot Low) BothQualities(string name, Action build, float seconds = 0f) =>
        (Shot(name, build, seconds, Quality.High), Shot(name, build, seconds, Quality.Low));

    /// <summary>Another size of the window, for the shot that is being built.</summary>
    public static void Resize(int width, int height)
    {
        Raylib.SetWindowSize(width, height);
        Display.Resize(width, height);
    }

    /// <summary>One frame of so many seconds, while a shot is being built.</summary>
    public static Screenshot Draw(float seconds)
    {
        TextureData? image = null;
        void Read() => image = Renderer.ReadPixels();
        Renderer.AddOverlay(int.MaxValue, Read);
        Renderer.IsOn = true;
        Run.Current.Step(seconds);
        Renderer.IsOn = false;
        Renderer.RemoveOverlay(Read);
        return new Screenshot(image!, Renderer.DrawCalls);
    }

    /// <summary>Shows a template alone before a grey wall.</summary>
    public static Screenshot Template(string path, float distance = 3f, float height = 1f, float seconds = 0f) =>
        Shot(
            path.Replace('/', '-'),
            () =>
            {
                StudioLight.Build(distance, height);
                Templates.Create(path);
            },
            seconds
        );

    /// <summary>Median milliseconds of CPU time for a frame in each quality, on all threads: what else the machine does hardly counts.</summary>
    public static (double High, double Low) FrameTimes(Action build, int frames = 7) =>
        thread.Value.Invoke(() =>
        {
            using Run run = Begin(Quality.High);
            build();
            List<double> high = [],
                low = [];
            for (int i = -1; i < frames; i++)
            {
                double highTime = Time(run, Quality.High),
                    lowTime = Time(run, Quality.Low);
                if (i >= 0)
                {
                    high.Add(highTime);
                    low.Add(lowTime);
                }
            }

            high.Sort();
            low.Sort();
            return (high[frames / 2], low[frames / 2]);
        });

    private static double Time(Run run, Quality quality)
    {
        Renderer.Quality = quality;
        TimeSpan before = Environment.CpuUsage.TotalTime;
        run.Step();
        return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
    }

    /// <summary>The window outlives the runs, and the game takes its quality from the device: each shot sets both anew.</summary>
    private static Run Begin(Quality quality)
    {
        var run = new Run(new RunSettings { Headless = false });
        GameWindow.Open("Pictures", WindowTexts.OfUser);
        Raylib.SetTargetFPS(0);
        Resize(Width, Height);
        DeviceInfo.instance.performanceLevel = quality == Quality.High ? PerformanceLevel.High : PerformanceLevel.Low;
        Renderer.Quality = quality;
        return run;
    }

    private static Screenshot Take(string name, Action build, float seconds, Quality quality)
    {
        using Run run = Begin(quality);
        return Take(run, name, build, seconds, quality);
    }

    private static Screenshot Take(Run run, string name, Action build, float seconds, Quality quality)
    {
        Renderer.IsOn = false;
        Screenshot shot;
        try
        {
            build();
            run.StepFor(seconds);
            Renderer.IsOn = true;
            run.Step();
            shot = Draw(1e-4f);
        }
        finally
        {
            Renderer.IsOn = true;
        }

        Assert.Same(quality, Renderer.Quality);
        shot.Save(Path.Combine(Folder, $"{name}-{quality.Name}.png"));
        return shot;
    }
}
