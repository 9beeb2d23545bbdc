using System.Collections.Concurrent;
using System.Globalization;
using SableFen.Balance.Design;
using SableFen.Balance.Missions;
using SableFen.Engine;
using SableFen.Game.Core;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>Every mission of the campaign, once. A class for each district lets them run side by side.</summary>
[Takes(40)]
public abstract class MissionTests(int district, ITestOutputHelper output)
{
    /// <summary>Of 100, within two seconds: who is struck harder could not have done anything about it.</summary>
    private const int MostAtOnce = 50,
        MostAtOnceForWeak = 80;

    /// <summary>What each district has cost so far, and what it should.</summary>
    private static readonly ConcurrentDictionary<int, (int Cost, double Meant)> played = [];

    [Fact]
    public void Every_mission_can_be_played_to_its_end_and_costs_about_what_it_should()
    {
        List<string> told = ["mission       seconds  cost  meant  in 2 s  shots a kill  gun"],
            faults = [];
        List<Rehearsed> main = [];
        int cost = 0;
        double meant = 0.0;
        using var rehearsal = new Rehearsal(district);
        try
        {
            foreach ((MissionKind kind, int number, Mission mission) in rehearsal.Chapter.All)
            {
                Rng.Reseed(number); // Else a change in one battle would throw other dice in all after it.
                VSystem.instance.random.Reseed(number);
                Rehearsed one = rehearsal.Play(kind, number, mission);
                BattleRecord record = one.Record;
                told.Add(
                    string.Create(
                        CultureInfo.InvariantCulture,
                        $"{record.Name, -14}{record.Seconds, 7:0}{one.Cost, 6}{rehearsal.Meant(kind, mission), 7:0}{one.Worst, 8}{(float)record.Shots / record.Kills, 14:0.0}  {record.Gun} +{record.Parts}{(record.Won ? "" : " LOST")}"
                    )
                );
                cost += one.Cost;
                meant += rehearsal.Meant(kind, mission);
                if (kind == MissionKind.Main)
                {
                    main.Add(one);
                }

                if (!record.Won || record.Seconds is < 25f or > 200f || kind == MissionKind.Main && one.Worst > MostAtOnce)
                {
                    faults.Add(told[^1]);
                }
            }
        }
        finally
        {
            CareerReport.Write($"missions-{district}", told);
            output.WriteLine(string.Join('\n', told));
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.InRange(main.Average(one => one.Record.Seconds), 60f, 100f);

        // A boss takes a hundred and more, so his battle says nothing about bursts.
        BattleRecord[] common = [.. main.SkipLast(district > 1 ? 1 : 0).Select(one => one.Record)];
        Assert.InRange((float)common.Sum(record => record.Shots) / common.Sum(record => record.Kills), 1f, 9f);

        // A few battles in which the line breaks make most of the sum: with other dice the same district costs from 0.4 to 1.1 times as much,
        // or from 1.0 to 2.7 times.
        Assert.InRange(cost / meant, 0.3, 3.5);

        // Over all districts dice even out: 0.7 to 0.8 times as much, since a slow hand must bear the same battles. Whoever is last compares.
        played[district] = (cost, meant);
        if (played.Count == Balance.Missions.Campaign.Chapters.Length)
        {
            Assert.InRange(played.Values.Sum(one => one.Cost) / played.Values.Sum(one => one.Meant), 0.65, 1.1);
        }
    }

    [Fact]
    public void Nobody_slow_is_struck_down_at_once()
    {
        using var rehearsal = new Rehearsal(district);
        List<string> faults = [];
        foreach (
            (MissionKind kind, int number, Mission mission) in rehearsal.Chapter.All.Where(one => one.Kind == MissionKind.Main)
        )
        {
            Rehearsed one = rehearsal.Play(kind, number, mission, Hands.Weak);
            output.WriteLine($"{one.Record.Name, -14}{one.Cost, 6}{one.Worst, 6}");
            if (one.Worst > MostAtOnceForWeak)
            {
                faults.Add($"{one.Record.Name} takes {one.Worst}");
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    public sealed class OldQuay(ITestOutputHelper output) : MissionTests(1, output);

    public sealed class Saltmarket(ITestOutputHelper output) : MissionTests(2, output);

    public sealed class TheFen(ITestOutputHelper output) : MissionTests(3, output);

    public sealed class Railyard(ITestOutputHelper output) : MissionTests(4, output);

    public sealed class FeverHospital(ITestOutputHelper output) : MissionTests(5, output);

    public sealed class PrisonRock(ITestOutputHelper output) : MissionTests(6, output);
}
