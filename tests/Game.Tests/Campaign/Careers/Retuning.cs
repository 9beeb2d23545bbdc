using System.Globalization;
using SableFen.Balance;
using SableFen.Balance.Design;
using SableFen.Balance.Missions;
using SableFen.Balance.Tables;
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>
/// A tool that needs the test host: it sets the health of the dead by real battles, and writes the factors to tuning.tsv. It runs only for the districts and battles that the variable names ("2,3205").
/// </summary>
public sealed class Retuning
{
    private const string Variable = "SABLE_FEN_RETUNE";
    private const int Rounds = 3;

    /// <summary>More health makes a battle long before it makes it hard, so length limits it.</summary>
    private const double LongEnough = 85,
        Least = 0.35,
        Most = 1.2;

    private static string[] Asked => Environment.GetEnvironmentVariable(Variable)?.Split(',') ?? [];

    [WhenAsked]
    public void Corrects_the_health_of_every_battle()
    {
        string file = RepoPaths.OwnFile("tuning.tsv");
        foreach (int district in Asked.Select(text => text[0] - '0').Distinct())
        {
            using var rehearsal = new Rehearsal(district);
            List<string> told = [];
            foreach (
                (MissionKind kind, int number, Mission mission) in rehearsal.Chapter.All.Where(one =>
                    one.Kind != MissionKind.Trial
                )
            )
            {
                int id = rehearsal.Chapter.BattleId(kind, number);
                if (!Asked.Contains($"{district}") && !Asked.Contains($"{id}"))
                {
                    continue;
                }

                Measure measure = Tuning.Load(file)[id];
                told.Add(string.Create(CultureInfo.InvariantCulture, $"{id} meant {rehearsal.Meant(kind, mission):0}:"));
                for (int round = 1; round <= Rounds; round++)
                {
                    ConfigManager.instance.configBattleRegion(RegionMissionType.Main).GetConfigByID(id)!.biasHealthZombie =
                        (float)measure.Health;
                    (BattleRecord record, int cost) = rehearsal.Play(kind, number, mission);
                    told[^1] += string.Create(
                        CultureInfo.InvariantCulture,
                        $"  x{measure.Health:0.00} {record.Seconds:0} s cost {cost}{(record.Won ? "" : " LOST")}"
                    );
                    double step = Math.Exp(0.45 / round * Error(mission, rehearsal.Meant(kind, mission), record, cost));
                    measure = measure with { Health = Math.Clamp(measure.Health * step, Least, Most) };
                }

                // Read anew, so that several districts can be measured at once.
                using var turn = new Mutex(false, Variable);
                turn.WaitOne();
                Tuning tuning = Tuning.Load(file);
                tuning[id] = measure;
                tuning.Save(file);
                turn.ReleaseMutex();
                CareerReport.Write($"retuning-{district}", told);
            }
        }
    }

    /// <summary>From -1, far too hard, to 1, far too easy.</summary>
    private static double Error(Mission mission, double meant, BattleRecord record, int cost)
    {
        double error = record.Won ? (meant - cost) / (meant + cost + 15) : -1;
        error = error > 0 ? error / 2 : error; // Costs have a long tail: one cheap battle says less than one dear one.
        double limit = mission.Goal == Goal.Survive ? double.MaxValue : LongEnough + (LongEnough * mission.Pressure / 2);
        return Math.Max(-1, Math.Min(error, 3 * (1 - (record.Seconds / limit))));
    }

    private sealed class WhenAskedAttribute : FactAttribute
    {
        public WhenAskedAttribute() =>
            Skip = Asked.Length == 0 ? $"Set {Variable} to the districts or battles to measure." : null;
    }
}
