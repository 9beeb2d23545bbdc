/*
 * Fights whole battles with a slow automatic player and fails if any zombie stayed out of reach or
 * struck unseen. The environment variable chooses seeds and battles; each pair gets a fresh run,
 * is entered and played to its end, and yields a line of text. Faulty lines are gathered and
 * asserted on last, so one bad battle does not hide the others.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Tests.Net;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle.Fights;

/// <summary>
/// Somebody with a person's limits can end every battle, and sees who strikes him. SABLE_FEN_FIGHTS=20 fights all battles with so
/// many seeds, "5-8:6201,Sniper301" only these with these seeds. What comes of each is then written at once, to the folder "fights"
/// beside the tests.
/// </summary>
[Takes(40)]
public sealed class EveryFightTests(ITestOutputHelper output)
{
    /// <summary>
    /// Without the variable this is empty; "20" gives one part, and "5-8:6201,Sniper301" gives the
    /// seeds and then the names.
    /// </summary>
    private static string[] Asked => Environment.GetEnvironmentVariable("SABLE_FEN_FIGHTS")?.Split(':') ?? [];

    [Fact]
    public void Nobody_is_out_of_reach_or_strikes_unseen()
    {
        string[] asked = Asked;
        int[] seeds = asked is [{ Length: > 0 } range, ..]
            ? [.. range.Split('-').Select(text => int.Parse(text, CultureInfo.InvariantCulture))]
            : [1];
        using var server = new TestServer();
        var faults = new List<string>();
        foreach (FightEntrance battle in Battles(asked))
        {
            // A single number is a count, so "20" runs seeds 1 to 20; "5-8" runs 5 to 8, and
            // nothing asked runs seed 1 alone.
            for (int seed = seeds.Length > 1 ? seeds[0] : 1; seed <= seeds[^1]; seed++)
            {
                string line = Fight(server, battle, seed, out bool isFaulty);
                Report(line, isLong: asked.Length > 0);
                if (isFaulty)
                {
                    faults.Add(line);
                }
            }
        }

        Assert.Empty(faults);
    }

    private static string Fight(TestServer server, FightEntrance battle, int seed, out bool isFaulty)
    {
        double begun = ThreadClock.Seconds;
        using var run = new Run(new RunSettings { Seed = seed });
        server.Connect(run);
        battle.Enter();
        var fight = new SlowFight(seed, battle.Longest);
        string end = fight.Play();
        isFaulty = fight.Breaches.Count > 0;
        return string.Join(
            "\n    ",
            fight.Breaches.Prepend($"{battle.Name}, seed {seed}: {end} ({ThreadClock.Seconds - begun:0.0} s of CPU)")
        );
    }

    /// <summary>
    /// Named battles need no tables. The others are listed from them inside a short run, and the
    /// list is complete before that run is disposed.
    /// </summary>
    private static IEnumerable<FightEntrance> Battles(string[] asked)
    {
        if (asked.Length > 1)
        {
            return asked[1].Split(',').Select(name => new FightEntrance(name));
        }

        using var run = new Run();
        return asked.Length == 1 ? FightEntrance.All() : FightEntrance.Few();
    }

    private void Report(string line, bool isLong)
    {
        output.WriteLine(line);
        if (isLong)
        {
            string folder = Path.Combine(AppContext.BaseDirectory, "fights");
            Directory.CreateDirectory(folder);
            // Appended after each fight, so a long session that breaks off keeps its results. The
            // process id in the name keeps simultaneous sessions apart.
            File.AppendAllText(Path.Combine(folder, $"{Environment.ProcessId}.txt"), line + "\n");
        }
    }
}
