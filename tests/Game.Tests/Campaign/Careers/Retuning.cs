using System.Globalization;
using SableFen.Balance;
using SableFen.Balance.Design;
using SableFen.Balance.Missions;
using SableFen.Balance.Tables;
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>
/// A tool that needs the test host: it plays real battles until each has the crowd at which it costs what its author asked for,
/// and writes that to tuning.tsv. It runs only for the districts and battles that the variable names ("2,3205").
/// </summary>
public sealed class Retuning
{
    private const string Variable = "SABLE_FEN_RETUNE";
    private const int Rounds = 6;

    /// <summary>The first of them only come near. What the others tried is averaged, since one battle says little.</summary>
    private const int Approach = 2;

    /// <summary>Of 100, within two seconds. More than that is unfair, whatever the battle costs.</summary>
    private const int TooMuchAtOnce = 45;

    /// <summary>Seconds. A battle that costs too little may not make up for it by its length, nor a dear one by being over at once.</summary>
    private const double Short = 62,
        Long = 105;

    /// <summary>The first missions of all only teach. Their crowds are written by hand.</summary>
    private const int Lessons = 2;

    /// <summary>With more than that nobody finds a moment to reload.</summary>
    private const double Least = 1.01,
        Most = 2.5;

    /// <summary>Who holds out for a time meets the last wave only when the one before it has fallen.</summary>
    private const double MostWhereTimed = 1.5;

    /// <summary>Health that a main mission may take from somebody slow, who has 100 and three aid kits that heal wholly.</summary>
    private const double MostForSlow = 220;

    private static string[] Asked => Environment.GetEnvironmentVariable(Variable)?.Split(',') ?? [];

    [WhenAsked]
    public void Finds_the_crowd_of_every_battle()
    {
        string file = RepoPaths.OwnFile("tuning.tsv");
        foreach (int district in Asked.Select(text => text[0] - '0').Distinct())
        {
            using var rehearsal = new Rehearsal(district);
            List<string> told = [];
            foreach (
                (MissionKind kind, int number, Mission mission) in rehearsal.Chapter.All.Where(one =>
                    one.Kind != MissionKind.Trial && (district > 1 || one.Kind != MissionKind.Main || one.Number > Lessons)
                )
            )
            {
                int id = rehearsal.Chapter.BattleId(kind, number);
                if (!Asked.Contains($"{district}") && !Asked.Contains($"{id}"))
                {
                    continue;
                }

                double crowd = Tuning.Load(file)[id],
                    sum = 0.0;
                told.Add(string.Create(CultureInfo.InvariantCulture, $"{id} meant {rehearsal.Meant(kind, mission):0}:"));
                for (int round = 1; round <= Rounds; round++)
                {
                    BringWaves(new Tuning { [id] = crowd });
                    Rehearsed played = rehearsal.Play(kind, number, mission);
                    told[^1] += string.Create(
                        CultureInfo.InvariantCulture,
                        $"  x{crowd:0.00} {played.Record.Seconds:0} s cost {played.Cost}{(played.Record.Won ? "" : " LOST")}"
                    );
                    double error = Error(mission, rehearsal.Meant(kind, mission), played);
                    if (kind == MissionKind.Main)
                    {
                        int slow = rehearsal.Play(kind, number, mission, Hands.Weak).Cost;
                        told[^1] += $"/{slow}";
                        error = Math.Min(error, Math.Max(1 - (slow / MostForSlow), -1));
                    }

                    crowd = Math.Clamp(crowd * Math.Exp(0.45 / round * error), Least, MostOf(mission)).Within(mission);
                    sum += round > Approach ? crowd : 0;
                }

                // Read anew, so that several districts can be measured at once.
                using var turn = new Mutex(false, Variable);
                turn.WaitOne();
                Tuning tuning = Tuning.Load(file);
                tuning[id] = (sum / (Rounds - Approach)).Within(mission);
                tuning.Save(file);
                turn.ReleaseMutex();
                CareerReport.Write($"retuning-{district}", told);
            }
        }
    }

    private static double MostOf(Mission mission) => mission.Goal == Goal.Survive ? MostWhereTimed : Most;

    private static void BringWaves(Tuning tuning) =>
        ConfigManager.instance.configMissionRegion.LoadFromString(
            $"{MissionTables.Build(tuning).Single(table => table.Schema == Schemas.Waves)}"
        );

    /// <summary>From -1, far too hard, to 1, far too easy.</summary>
    private static double Error(Mission mission, double meant, Rehearsed played)
    {
        // In proportion, so that the average is right: most battles cost little, and a few much.
        double error = played.Record.Won ? Math.Max((meant - played.Cost) / (meant + 15), -1) : -1;
        if (played.Worst > TooMuchAtOnce)
        {
            error = Math.Min(error, -0.5);
        }

        return mission.Goal == Goal.Survive ? error
            : played.Record.Seconds > Long ? Math.Min(error, 3 * (1 - (played.Record.Seconds / Long)))
            : error > 0 && played.Record.Seconds < Short && mission.Goal is Goal.Clear or Goal.Rescue
                ? Math.Max(error, ((Short / played.Record.Seconds) - 1) / 2)
            : error;
    }

    private sealed class WhenAskedAttribute : FactAttribute
    {
        public WhenAskedAttribute() =>
            Skip = Asked.Length == 0 ? $"Set {Variable} to the districts or battles to measure." : null;
    }
}
