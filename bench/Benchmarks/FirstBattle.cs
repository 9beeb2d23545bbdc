using System.Diagnostics;
using System.Globalization;
using SableFen.Pictures;
using SableFen.Playing;

namespace SableFen.Benchmarks;

/// <summary>
/// What a player gets on the first start of the published program, with a new profile and empty caches: the wait between the click on
/// Play and the first battle, how the bar moves in it, and the peak of memory.
/// </summary>
internal static class FirstBattle
{
    /// <summary>Seconds on eight cores, for who clicks through logos and menu, and for who looks at the menu first.</summary>
    private const double LimitAtOnce = 4.5,
        LimitAfterLook = 3.5,
        Look = 3;

    /// <summary>Megabytes, published.</summary>
    private const int MostMemory = 700;
    private const int Megabyte = 1 << 20;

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

    /// <summary>Whether both kinds of players stayed under the limits.</summary>
    public static bool Run(string program)
    {
        VirtualScreen.Start(isOwn: false);
        return Play(program, "clicks at once", 0, LimitAtOnce)
            & Play(program, $"looks at the menu for {Look} s", Look, LimitAfterLook);
    }

    private static bool Play(string program, string player, double look, double limit)
    {
        string home = Directory.CreateTempSubdirectory("first-battle").FullName;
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
            TimeSpan? menuSeen = look > 0 ? null : TimeSpan.Zero;
            while (!clicked.Wait(200))
            {
                input.Resize(Width, Height); // Puts it into the corner of the screen.
                input.MoveTo(PlayX, PlayY);
                menuSeen ??= input.CountBright(PlayX - 100, PlayY, 200, 1) > 100 ? watch.Elapsed : null;
                if ((watch.Elapsed - menuSeen)?.TotalSeconds >= look)
                {
                    input.SetButton(true);
                    input.SetButton(false);
                }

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
                used = (game.TotalProcessorTime - cpu).TotalSeconds;
            Thread.Sleep(intoTheBattle);
            game.Refresh();
            long memory = game.PeakWorkingSet64 / Megabyte;
            Console.WriteLine(
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"{player}: {wait:0.0} s from Play to the battle (limit {limit} s on 8 cores, here {Environment.ProcessorCount}), {used:0.0} s of CPU; {bar}; {memory} MB at the peak (limit {MostMemory} MB)"
                )
            );
            return wait < limit && memory < MostMemory && bar.Falls == 0;
        }
        finally
        {
            game.Kill();
            game.WaitForExit();
            Directory.Delete(home, recursive: true);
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
                throw new TimeoutException($"Who {player} does not come to the battle.");
            }
        }
    }
}
