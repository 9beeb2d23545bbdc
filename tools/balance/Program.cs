using SableFen.Balance;
using SableFen.Balance.Battle;
using SableFen.Balance.Checks;
using SableFen.Balance.Missions;
using SableFen.Balance.Progress;
using SableFen.Balance.Tables;

// Without arguments: write all tables and follow every key in them.
// "tune"    measures every battle first. Needed after a change of guns, zombies or waves.
//           With numbers after it, only those districts.
// "play"    also sends three players through the campaign and writes the curves of it.
// "verify"  writes nothing, and complains when a file is older than the design.
if (args.Contains("verify"))
{
    return Report(Verification.Run());
}

var findings = new Findings();
var measures = RepoPaths.OwnFile("tuning.tsv");
if (args.Contains("tune"))
{
    var named = Campaign.Chapters.Where(chapter => args.Contains($"{chapter.District}")).ToArray();
    var chapters = named.Length > 0 ? named : Campaign.Chapters;
    Tuner.Measure(new GameData(Sheet.Build(new Tuning()), findings.Faults), chapters, Tuning.Load(measures)).Save(measures);
}

foreach (var (schema, text) in Sheet.Build(Tuning.Load(measures)))
{
    var file = RepoPaths.FileOf(schema);
    Directory.CreateDirectory(Path.GetDirectoryName(file)!);
    File.WriteAllText(file, text);
}

var data = Verification.FollowKeys(findings);
if (args.Contains("play"))
{
    new Curves(data).Write(RepoPaths.OwnFile("curves"));
}

return Report(findings);

static int Report(Findings findings)
{
    findings.Print();
    return findings.Faults.Count == 0 ? 0 : 1;
}
