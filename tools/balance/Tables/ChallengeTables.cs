/*
 * Turns the gun challenges into battles, their waves and a list of stars, pieces and health by
 * difficulty. Build makes the battle and list tables itself but adds the waves to the caller's
 * table, so that table must be written out after this call. One id, made from gun and kind, links
 * the rows of all three.
 */
using SableFen.Balance.Design;
using SableFen.Balance.Missions;

namespace SableFen.Balance.Tables;

/// <summary>Challenges of the guns: three battles for each, in four difficulties.</summary>
public static class ChallengeTables
{
    /// <summary>Waves of a challenge stand under this number and the challenge's own.</summary>
    private const int Waves = 2000;

    /// <summary>Health factor of the battle itself. The difficulty's is added.</summary>
    private const int Health = 1;

    public static TableText[] Build(TableText waves)
    {
        var battles = new TableText(Schemas.ChallengeBattles);
        var list = new TableText(Schemas.Challenges);
        foreach (var (number, challenge) in GunChallenges.All.Index())
        {
            var gun = Guns.All.First(gun => gun.Id == challenge.Gun);
            var district = Math.Max(gun.District, 1);
            foreach (var (kind, mission) in challenge.Missions(number))
            {
                // Gun 18 with kind 2 gives id 182 and waves 2182. Ids stay distinct only while
                // kinds are below ten.
                var id = (challenge.Gun * 10) + kind;
                var goal = mission.Goal == Goal.KillKind ? GoalList.HuntGoal(challenge.Prey) : kind;
                MissionTables.AddBattle(
                    battles,
                    district,
                    MissionKind.Farm,
                    1,
                    id,
                    Waves + id,
                    mission,
                    Health,
                    goal,
                    gun: challenge.Gun,
                    dead: Districts.Tenths.Id
                );
                MissionTables.AddWaves(waves, Districts.Tenths.Id, Waves + id, mission);
                // Stars come first for all difficulties, then pieces, then health, in the order of
                // Difficulties. Health is rounded before the battle's own 1 is taken off: a
                // computed 14.6 becomes 15 and is listed as 14.
                list.Add([
                    id,
                    challenge.Gun,
                    id,
                    goal,
                    .. GunChallenges.Difficulties.Select(level => (object)level.Stars),
                    .. GunChallenges.Difficulties.Select(level => (object)level.Pieces),
                    .. GunChallenges.Difficulties.Select(level => (object)HealthOf(district, challenge.Power * level.Health)),
                ]);
            }
        }

        return [battles, list];
    }

    /// <summary>In tenths, whole ones.</summary>
    private static int HealthOf(int district, double power) =>
        (int)Math.Round(power * Districts.Get(district).Health / Districts.Tenths.Health) - Health;
}
