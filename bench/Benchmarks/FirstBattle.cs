using System.Diagnostics;
using System.Globalization;
using SableFen.Pictures;
using SableFen.Playing;

namespace SableFen.Benchmarks;

/// <summary>
/// What a player gets on the first start of the published program, with a new profile and an empty art cache: the wait between
/// the click on Play and the first battle, how the bar moves in it, and the peak of memory. He clicks at once, so that
/// nothing is made ahead while he looks at the menu. The second start has the cache of the first, and a new profile again.
/// </summary>
internal static class FirstBattle
{
    private const double Limit = 5,
        LimitOnFewCores = 10;
    private const int ManyCores = 8,
        Megabyte = 1 << 20;

    /// <summary>The window, and what is where in it.</summary>
    private const int Width = 1280,
        Height = 720,
        PlayX = 235,
        PlayY = 316,
        BarX = 84,
        BarY = 633,
        BarWidth = 1100;

    private static readonly TimeSpan patience = TimeSpan.FromMinutes(3);

    /// <summary>What was put off during the loading is made now, and counts for the memory as well.</summary>
    private static readonly TimeSpan intoTheBattle = TimeSpan.FromSeconds(30);

    /// <summary>Whether the first start stayed under the limits.</summary>
    public static bool Run(string program)
    {
        VirtualScreen.Start();
        string home = Directory.CreateTempSubdirectory("first-battle").FullName;
        try
        {
            bool isGood = Play(program, home, "first start");
            Directory.Delete(Path.Combine(home, "data"), recursive: true);
            Play(program, home, "second start");
            return isGood;
        }
        finally
        {
            Directory.Delete(home, recursive: true);
        }
    }

    private static bool Play(string program, string home, string name)
    {
        var start = new ProcessStartInfo(program) { RedirectStandardOutput = true };
        start.Environment["XDG_DATA_HOME"] = Path.Combine(home, "data");
        start.Environment["XDG_CACHE_HOME"] = Path.Combine(home, "cache");
        start.Environment["DISPLAY"] = VirtualScreen.Name;
        var watch = Stopwatch.StartNew();
        using Process game = Process.Start(start)!;
        try
        {
            using var input = new X11Input();
            Task clicked = Told("GAME_STATE_LOADING_MAP"),
                begun = Told("GAME_STATE_ACTION_PHRASE", after: clicked);
            while (!clicked.Wait(200))
            {
                input.Resize(Width, Height); // Puts it into the corner of the screen.
                input.MoveTo(PlayX, PlayY);
                input.SetButton(true);
                input.SetButton(false);
                Check();
            }

            (TimeSpan click, TimeSpan cpu) = (watch.Elapsed, game.TotalProcessorTime);
            var bar = new BarWatch();
            while (!begun.Wait(20))
            {
                bar.See(watch.Elapsed, input.CountBright(BarX, BarY, BarWidth, 1) / (double)BarWidth);
                Check();
            }

            double wait = (watch.Elapsed - click).TotalSeconds,
                used = (game.TotalProcessorTime - cpu).TotalSeconds,
                limit = Environment.ProcessorCount < ManyCores ? LimitOnFewCores : Limit;
            Thread.Sleep(intoTheBattle);
            game.Refresh();
            long memory = game.PeakWorkingSet64 / Megabyte;
            Console.WriteLine(
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"{name}: {wait:0.0} s from Play to the battle (limit {limit} s on {Environment.ProcessorCount} cores), {used:0.0} s of CPU; {bar}; {memory} MB at the peak (limit {PeakMemory.Limit} MB)"
                )
            );
            return wait < limit && memory < PeakMemory.Limit && bar.Falls == 0;
        }
        finally
        {
            game.Kill();
            game.WaitForExit();
        }

        async Task Told(string text, Task? after = null)
        {
            await (after ?? Task.CompletedTask);
            while (await game.StandardOutput.ReadLineAsync() is { } line && !line.Contains(text, StringComparison.Ordinal)) { }
        }

        void Check()
        {
            if (game.HasExited || watch.Elapsed > patience)
            {
                throw new TimeoutException($"The {name} does not come to the battle.");
            }
        }
    }
}
