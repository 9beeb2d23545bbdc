using System.Diagnostics;

namespace SableFen.Benchmarks;

/// <summary>
/// How much the embedded server delays the first picture; the limit is 50 ms. Starts the built program in turns with and without
/// it, on a display (Xvfb needs -noreset) and a throw-away home, and times each from its launch to the logos.
/// </summary>
internal static class FirstPicture
{
    private const int Rounds = 25;

    public static void Run(string program)
    {
        string home = Directory.CreateTempSubdirectory("first-picture").FullName;
        try
        {
            Time(program, home, server: ""); // Fills the caches.
            (double With, double Without)[] rounds =
            [
                .. Enumerable.Range(0, Rounds).Select(_ => (Time(program, home, ""), Time(program, home, "none"))),
            ];
            Report("with the server", rounds.Select(round => round.With));
            Report("without", rounds.Select(round => round.Without));
            Report("difference in a round", rounds.Select(round => round.With - round.Without));
        }
        finally
        {
            Directory.Delete(home, recursive: true);
        }
    }

    private static void Report(string name, IEnumerable<double> milliseconds)
    {
        double[] sorted = [.. milliseconds.Order()];
        Console.WriteLine($"{name, -22} median {sorted[Rounds / 2], 5:0} ms, from {sorted[0]:0} to {sorted[^1]:0}");
    }

    private static double Time(string program, string home, string server)
    {
        var start = new ProcessStartInfo(program, "--first-picture") { RedirectStandardOutput = true };
        start.Environment["SABLEFEN_SERVER"] = server;
        start.Environment["XDG_DATA_HOME"] = home;
        var watch = Stopwatch.StartNew();
        using Process game = Process.Start(start)!;
        while (game.StandardOutput.ReadLine() is { } line)
        {
            if (line == "first picture")
            {
                watch.Stop();
            }
        }

        game.WaitForExit();
        return watch.IsRunning
            ? throw new InvalidOperationException("The game showed no picture. Is there a display?")
            : watch.Elapsed.TotalMilliseconds;
    }
}
