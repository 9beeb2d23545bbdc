using SableFen.Balance;
using SableFen.Balance.Checks;
using SableFen.Balance.Tables;

// Without arguments: write all tables and follow every key in them.
// "verify" writes nothing, and complains when a file is older than the design.
if (args.Contains("verify"))
{
    return Report(Verification.Run());
}

foreach (var (schema, text) in Sheet.Build(Tuning.Load(RepoPaths.OwnFile("tuning.tsv"))))
{
    var file = RepoPaths.FileOf(schema);
    Directory.CreateDirectory(Path.GetDirectoryName(file)!);
    File.WriteAllText(file, text);
}

var findings = new Findings();
Verification.FollowKeys(findings);
return Report(findings);

static int Report(Findings findings)
{
    findings.Print();
    return findings.Faults.Count == 0 ? 0 : 1;
}
