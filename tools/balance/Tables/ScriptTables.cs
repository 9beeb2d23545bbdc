/*
 * Turns the scripts that campaign waves name into rows of three linked tables. Uses walks the
 * missions for each script, scene and post; Build then writes a behaviour row per step and a
 * position row per spot, since spots are measured from the post. Action gives a wave the same ids
 * through IdOf, so both sides must pass the same scene and post.
 */
using SableFen.Balance.Design;
using SableFen.Balance.Missions;
using SableFen.Game.Config;

namespace SableFen.Balance.Tables;

/// <summary>Behaviours, their conditions and their target positions. A script has rows for each post at which a mission uses it.</summary>
public static class ScriptTables
{
    /// <summary>Behaviour of zombies that target the victim.</summary>
    public const string AttackVictim = "2";

    public static IEnumerable<TableText> Build()
    {
        var behaviors = new TableText(Schemas.Behaviors);
        var spots = new TableText(Schemas.TargetPositions);
        // The row behind AttackVictim; the two ids must agree.
        behaviors.Add(2, (int)ZombieBehavior.Attack, "NPC", 0.0, 0, "");
        // Groups often share a script at one post, and without Distinct their rows would repeat
        // ids.
        foreach (var (script, scene, stand) in Uses().Distinct())
        {
            foreach (var (number, step) in script.Steps.Index())
            {
                // Ids stay unique only up to nine steps, script number 99 and post 9; a tenth step
                // would run into the next script's digits.
                var id = IdOf(script, scene, stand, number);
                var names = new List<string>();
                foreach (var spot in step.Spots)
                {
                    // Posts count from 1, the array from 0.
                    var at = Scenes.PostsOf(scene)[stand - 1].At(spot.Distance, spot.Bearing);
                    names.Add($"{script.Name}_{id}_{names.Count + 1}");
                    // The count has already grown here, so the first spot of 61032 gets 610321 and
                    // a name ending in _61032_1.
                    spots.Add((id * 10) + names.Count, names[^1], at.X, 0.0, at.Y, spot.Radius);
                }

                // Only a move without spots heads for the player; other steps without spots leave
                // the cell empty.
                var target = step is { Behavior: ZombieBehavior.Move, Spots: [] } ? "Player" : string.Join('|', names);
                behaviors.Add(
                    id,
                    (int)step.Behavior,
                    target,
                    step.Speed,
                    (int)step.End,
                    string.Join(';', step.Until.Select(until => until.Id))
                );
            }
        }

        // Taken from all scripts, used or not, with one row for each shared condition.
        var triggers = new TableText(Schemas.Triggers);
        foreach (
            var until in Scripts
                .All.SelectMany(script => script.Steps)
                .SelectMany(step => step.Until)
                .Distinct()
                .OrderBy(until => until.Id)
        )
        {
            triggers.Add(until.Id, (int)until.Condition, (double)until.Amount);
        }

        return [behaviors, triggers, spots];
    }

    /// <summary>The cell of a wave's row.</summary>
    public static string Action(Script script, int scene, int stand) =>
        string.Join(';', script.Steps.Select((_, number) => IdOf(script, scene, stand, number)));

    /// <summary>61032 is, in scene 6 at post 1, the second step of script 3.</summary>
    private static int IdOf(Script script, int scene, int stand, int step) =>
        (scene * 10000) + (stand * 1000) + (script.Number * 10) + step + 1;

    private static IEnumerable<(Script Script, int Scene, int Stand)> Uses() =>
        from entry in Campaign.Chapters.SelectMany(chapter => chapter.All)
        from wave in entry.Mission.Waves.Index()
        from one in Wave.Read(wave.Item).Groups
        where one.Script != ""
        select (Scripts.Find(one.Script)!, Places.Get(entry.Mission.Place).Scene, entry.Mission.StandPointOf(wave.Index + 1));
}
