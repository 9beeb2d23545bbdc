using SableFen.Balance.Tables;

namespace SableFen.Balance.Checks;

/// <summary>Whether the files are what the design says today, and whether every key in them leads somewhere.</summary>
public static class Verification
{
    public static Findings Run()
    {
        var findings = new Findings();
        var tables = Sheet.Build(Tuning.Load(RepoPaths.OwnFile("tuning.tsv")));
        findings.Each("files are up to date", tables, IsUpToDate, table => table.Schema.Path);
        FollowKeys(findings);
        return findings;
    }

    /// <summary>Reads the written files back as the game would.</summary>
    public static void FollowKeys(Findings findings)
    {
        var files = Schemas
            .All.Where(schema => File.Exists(RepoPaths.FileOf(schema)))
            .Select(schema => (schema, File.ReadAllText(RepoPaths.FileOf(schema))));
        var data = new GameData(files, findings.Faults);
        new CampaignChecks(data, findings).Run();
        new ArsenalChecks(data, findings).Run();
        new BurstChecks(data, findings).Run();
    }

    private static bool IsUpToDate((Schema Schema, string Text) table)
    {
        var file = RepoPaths.FileOf(table.Schema);
        return File.Exists(file) && File.ReadAllText(file) == table.Text;
    }
}
