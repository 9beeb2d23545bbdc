/*
 * Builds the tables of two sorts of target trial and of the crossbow's zombie battles. Trials runs
 * once for each sort with its own pair of schemas, so numbering starts at 1 in both. Zombies makes
 * a further pair, of battles and waves. All these battles pass through the private AddBattle,
 * which fixes the gun, goal, health and district.
 */
using SableFen.Balance.Design;
using SableFen.Balance.Missions;

namespace SableFen.Balance.Tables;

/// <summary>The crossbow mini events' battles: targets placed from each post, and waves.</summary>
public static class CrossbowTables
{
    private const int Crossbow = 18,
        ClearGoal = 1;
    /// <summary>
    /// Added to a zombie battle's number to get its waves: battle 1 uses waves 401.
    /// </summary>
    private const int ZombieWaves = 400;

    /// <summary>They fall to one bolt in the body.</summary>
    private const double Health = 0.8;

    public static IEnumerable<TableText> Build()
    {
        var kinds = new TableText(Schemas.Targets);
        foreach (var kind in CrossbowTrials.Kinds)
        {
            kinds.Add(kind.Id, kind.Name, kind.Score, "");
        }

        var (battles, targets) = Trials(CrossbowTrials.Targets, Schemas.TargetTrials, Schemas.TargetsOfTrials);
        var (bullseyeBattles, bullseyes) = Trials(CrossbowTrials.Bullseyes, Schemas.BullseyeTrials, Schemas.BullseyesOfTrials);
        return [kinds, battles, targets, bullseyeBattles, bullseyes, .. Zombies()];
    }

    private static (TableText Battles, TableText Targets) Trials(TargetTrial[] trials, Schema battleFile, Schema targetFile)
    {
        var battles = new TableText(battleFile);
        var targets = new TableText(targetFile);
        foreach (var (index, trial) in trials.Index())
        {
            // The trial's position, counted from 1, is its battle id, its waves number and the
            // mission number in its target rows. A trial inserted earlier renumbers those after
            // it.
            AddBattle(battles, index + 1, index + 1, new Mission(trial.Place, 0.1, ""));
            foreach (var target in trial.Targets)
            {
                Add(targets, index + 1, Places.Get(trial.Place), target);
            }
        }

        return (battles, targets);
    }

    private static void Add(TableText table, int mission, Place place, Target target)
    {
        // A place counts its posts from 1, the array from 0.
        var post = Scenes.PostsOf(place.Scene)[place.Post - 1];
        var from = post.At(target.Distance, target.From);
        var to = post.At(target.Distance, target.To);
        // Both ends of the way get this one height, so a moving target stays level.
        var height = post.Entries.Street.Height + target.Kind.Foot + target.Height;

        // It faces the player from the middle of its way.
        var middle = (from + to) / 2;
        // The vector's Y holds the scene's Z. Zero degrees looks along positive Z: with the post
        // at 0, 0 and the middle at 0, 10, the result is 180, back towards the post.
        var facing = Math.Atan2(post.X - middle.X, post.Z - middle.Y) * 180 / Math.PI;
        table.Add(
            mission,
            target.Kind.Id,
            (double)from.X,
            height,
            (double)from.Y,
            (double)to.X,
            height,
            (double)to.Y,
            0.0,
            facing,
            0.0,
            target.Scale,
            target.Arrows,
            target.Start,
            target.Stays,
            target.Speed,
            target.IsWatched,
            0.0,
            0.0,
            1.7,
            0.0,
            180.0,
            0.0
        );
    }

    private static TableText[] Zombies()
    {
        var battles = new TableText(Schemas.CrossbowBattles);
        var waves = new TableText(Schemas.CrossbowWaves);
        foreach (var (index, mission) in CrossbowTrials.Zombies.Index())
        {
            AddBattle(battles, index + 1, ZombieWaves + index + 1, mission);
            // The waves number must match the one given to the battle above, or the battle points
            // at other waves.
            MissionTables.AddWaves(waves, CrossbowTrials.District, ZombieWaves + index + 1, mission);
        }

        return [battles, waves];
    }

    private static void AddBattle(TableText table, int id, int waves, Mission mission) =>
        MissionTables.AddBattle(
            table,
            CrossbowTrials.District,
            MissionKind.Farm,
            1,
            id,
            waves,
            mission,
            Health,
            ClearGoal,
            gun: Crossbow
        );
}
