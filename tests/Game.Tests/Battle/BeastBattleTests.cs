/*
 * Writes a mission of three waves around one kind of zombie and lets the battle run until it is
 * decided. It must be won with all zombies destroyed, so one that gets stuck fails the test by
 * running out of time.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Config;

namespace SableFen.Game.Tests.Battle;

/// <summary>The automatic player meets each kind three times: alone, in a pack, and behind others at the end of a wave.</summary>
public sealed class BeastBattleTests : CampaignBattle
{
    private const int Mission = 1102;

    [Theory]
    [InlineData(1130, 4.8f)]
    [InlineData(1180, 2.3f)]
    [InlineData(1160, 1.1f)]
    public void Is_fought_to_the_end(int id, float speed)
    {
        (int Wave, int Zombie, int Number, float Speed, float After)[] rows =
        [
            (1, id, 1, speed, 0f),
            (2, id, 5, speed, 0f),
            (3, 1010, 3, 1.1f, 0f),
            (3, id, 3, speed, 4f),
        ];
        // The table is written before Enter, so that the battle is built from these rows.
        // Invariant formatting keeps the point in 4.8 on a machine whose language writes a comma.
        Write(
            "ConfigMissionRegion_5.13",
            [
                string.Join('\t', new ConfigMission().ColumnNames),
                .. rows.Select(
                    (row, i) =>
                        FormattableString.Invariant(
                            $"{i + 1}\t{Mission}\t{row.Wave}\t0\t{row.Zombie}\t{row.Number}\t0\t{row.Speed}\t{row.After}\t9\t1.2\t0\t\t\t10\t0"
                        )
                ),
            ]
        );
        Enter(Mission);
        Assert.True(
            Run.Current.StepUntil(() => Gameplay.instance.IsDecided, 240f),
            string.Join(
                '\n',
                System.zombilePool.zombiesSpawned.Select(zombie =>
                    $"{zombie.ZOMBIE_TYPE} {zombie.livingState} {zombie.stateManager?.currentState} at {zombie.Object.Position}"
                )
            )
        );
        // The rows add up to 1 + 5 + 3 + 3 = 12 zombies.
        Assert.Equal((Gameplay.Outcome.Won, 12), (Gameplay.instance.Result, Gameplay.instance.currentZombieDestroyed));
    }
}
