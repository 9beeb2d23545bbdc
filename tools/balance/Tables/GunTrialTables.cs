using SableFen.Balance.Design;
using SableFen.Balance.Missions;

namespace SableFen.Balance.Tables;

/// <summary>When each gun is worth a trial, and which battle that is.</summary>
public static class GunTrialTables
{
    public static IEnumerable<TableText> Build()
    {
        var spans = new TableText(Schemas.TrialSpans);
        var details = new TableText(Schemas.TrialsOfGuns);
        foreach (var gun in Guns.All.OrderBy(gun => gun.Id))
        {
            var chapter = Campaign.Chapters[Math.Max(gun.District, 1) - 1];
            spans.Add(
                spans.Rows + 1,
                chapter.BattleId(MissionKind.Main, 1),
                chapter.BattleId(MissionKind.Main, chapter.Main.Length),
                gun.Id
            );
            details.Add(gun.Id, gun.Name, gun.Id, gun.Id); // A gun's one trial stands under its own id.
        }

        return [spans, details];
    }
}
