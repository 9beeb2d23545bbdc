using SableFen.Game.Config;

namespace SableFen.Game.Battle.Flow;

/// <summary>What the player gathers on the way; the result screen pays it.</summary>
public sealed partial class Gameplay
{
    public List<ConfigLuckyMissionGiftRecord> totalReward = [],
        waveRewards = [],
        itemDrops = [];

    /// <summary>Adds to the entry of the same kind, or begins one. The record is the list's from then on.</summary>
    public void AddTotalReward(ConfigLuckyMissionGiftRecord record) => AddTo(totalReward, record);

    /// <summary>Adds to the battle's cash, and tells how much it was.</summary>
    public int AddCash(int cash)
    {
        cash = game.Boosted(eTypeLuckyGift.GameMoney, cash);
        AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.GameMoney, number = cash });
        return cash;
    }

    public void AddWaveReward(ConfigLuckyMissionGiftRecord record) => AddTo(waveRewards, record);

    public void AddItemDrop(ConfigLuckyMissionGiftRecord record) => AddTo(itemDrops, record);

    public void DoubleTotalReward() => totalReward.ForEach(entry => entry.number *= 2);

    /// <summary>How much of a boost the waves have given for good.</summary>
    public int GetWaveRewardPermanentBoost(int boosttype) =>
        waveRewards.Find(entry => entry.typeGift == eTypeLuckyGift.Boost && entry.value == boosttype)?.number ?? 0;

    private static void AddTo(List<ConfigLuckyMissionGiftRecord> list, ConfigLuckyMissionGiftRecord record)
    {
        if (list.Find(entry => entry.typeGift == record.typeGift && entry.value == record.value) is { } same)
        {
            same.number += record.number;
        }
        else
        {
            list.Add(record);
        }
    }
}
