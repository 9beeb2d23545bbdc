using SableFen.Balance.Design;
using SableFen.Balance.Missions;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Balance.Tables;

/// <summary>The waves and health of the endless watch and of sweeps, and the prizes of the reel.</summary>
public static class EndlessTables
{
    private const int Place = 25,
        WavesInBlock = 5;

    /// <summary>
    /// The reel from its top: the prize, and its chance in percent on a wave's first spin and on later ones. The game swaps a
    /// useless prize for the second, and its developer's switch moves 25 percent from each of the first two to the 8th and 9th.
    /// Cash is in tenths of what a first mission pays in the gun's district. Money is given here as the player gets it.
    /// </summary>
    private static readonly (eTypeGiftReward Prize, int Number, int First, int Again)[] reel =
    [
        (eTypeGiftReward.GameMoney, 3, 25, 45),
        (eTypeGiftReward.GameMoney, 8, 25, 25),
        (eTypeGiftReward.Grenades, 1, 9, 8),
        (eTypeGiftReward.AidKit, 1, 9, 8),
        (eTypeGiftReward.BoostDamage, 1, 7, 4),
        (eTypeGiftReward.BoostCritical, 1, 7, 4),
        (eTypeGiftReward.BoostFireRate, 1, 7, 3),
        (eTypeGiftReward.Grenades, 3, 3, 1),
        (eTypeGiftReward.NoReloadLimited, 1, 3, 1),
        (eTypeGiftReward.PayMoney, 2, 5, 1),
    ];

    public static IEnumerable<TableText> Build() =>
        [
            Waves(Schemas.EndlessWaves, EndlessModes.Endless, bonus: false),
            Waves(Schemas.SweepWaves, EndlessModes.Sweeps, bonus: true),
            Health(Schemas.EndlessHealth, EndlessModes.Endless),
            Health(Schemas.SweepHealth, EndlessModes.Sweeps),
            Reel(Schemas.FirstReel, isFirst: true),
            Reel(Schemas.LaterReel, isFirst: false),
        ];

    /// <summary>Every run ends as a loss, which pays only a share of its money: the least amount whose share is <paramref name="kept"/>.</summary>
    private static int BeforeLoss(int kept) => (int)Math.Ceiling(kept * 100.0 / VSystem.DefaultPercentLoseReward);

    private static TableText Waves(Schema schema, WaveBlock[] blocks, bool bonus)
    {
        var table = new TableText(schema);
        foreach (var (index, block) in blocks.Index())
        {
            var last = WavesInBlock * (index + 1);
            var mission = new Mission(Place, 0.3, "", block.Waves);
            MissionTables.AddWaves(table, block.District, index + 1, mission, last - WavesInBlock + 1, bonus ? last : 0);
        }

        return table;
    }

    private static TableText Health(Schema schema, WaveBlock[] blocks)
    {
        var table = new TableText(schema);
        foreach (var (index, block) in blocks.Index())
        {
            table.Add(index + 1, index + 1, (WavesInBlock * index) + 1, WavesInBlock * (index + 1), block.Health);
        }

        return table;
    }

    /// <summary>An option's row for every gun comes after those for single guns: the game takes the first that fits.</summary>
    private static TableText Reel(Schema schema, bool isFirst)
    {
        var table = new TableText(schema);
        foreach (var (index, (prize, number, first, again)) in reel.Index())
        {
            void Add(int gun, int amount) =>
                table.Add(table.Rows + 1, index + 1, isFirst ? first : again, (int)prize, prize.ToString(), gun, amount);
            int Cash(int district) => BeforeLoss(Districts.Get(district).FirstPay * number / 100 * 10);

            var isCash = prize == eTypeGiftReward.GameMoney;
            foreach (var gun in Guns.All.Where(gun => isCash && gun.District > 1).OrderBy(gun => gun.Id))
            {
                Add(gun.Id, Cash(gun.District));
            }

            Add(
                0,
                isCash ? Cash(1)
                    : prize == eTypeGiftReward.PayMoney ? BeforeLoss(number)
                    : number
            );
        }

        return table;
    }
}
