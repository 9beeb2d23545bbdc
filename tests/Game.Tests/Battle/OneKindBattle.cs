using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

/// <summary>Tests that watch one zombie in a real battle.</summary>
public abstract class OneKindBattle : CampaignBattle
{
    private const int Mission = 1102,
        Plenty = 100000;

    /// <summary>Health that the player has lost, when nobody shoots.</summary>
    protected static int Lost => Plenty - System.player!.curHP;

    protected static void Until(Func<bool> condition, float seconds = 40f) =>
        Assert.True(Run.Current.StepUntil(condition, seconds));

    protected static T Await<T>()
        where T : ZombieBase
    {
        T? found = null;
        Until(() => (found = System.zombilePool.zombiesSpawned.OfType<T>().FirstOrDefault(zombie => zombie.IsRunning)) != null);
        return found!;
    }

    /// <param name="level">Of the automatic player's gun; without one nobody shoots, and the player cannot die.</param>
    /// <param name="company">Ids of others in the same wave, each at the next area.</param>
    protected T Meet<T>(int id, int area = 0, int? level = null, params int[] company)
        where T : ZombieBase
    {
        Write(
            "ConfigMissionRegion_5.13",
            [
                string.Join('\t', new ConfigMission().ColumnNames),
                .. company
                    .Prepend(id)
                    .Select((zombie, i) => $"{i + 1}\t{Mission}\t1\t0\t{zombie}\t1\t{area + i}\t1\t0\t9\t1\t0\t\t\t10\t0"),
            ]
        );
        TestBundles.UseZombiePacks();
        Enter(Mission, plays: level != null, () =>
        {
            foreach (var gun in System.userData.guns.Values)
            {
                gun.part_levels = [.. gun.part_levels.Select(_ => level ?? 0)];
            }

            System.player!.Init();
        });
        T met = Await<T>();
        if (level == null)
        {
            System.player!.maxHP = System.player.curHP = Plenty;
        }

        return met;
    }
}
