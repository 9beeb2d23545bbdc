using SableFen.Engine;

namespace SableFen.Game.Config;

/// <summary>Something that one slot of a box may hold.</summary>
public sealed class ConfigLazyEvent4GachasRecord
{
    public int Id,
        BoxId;

    /// <summary>From 1.</summary>
    public int Slot;
    public int RewardId,
        Amount;

    /// <summary>Weights within the slot.</summary>
    public int FreeRate,
        PaidRate;

    public int GetRate(bool isPaid) => isPaid ? PaidRate : FreeRate;
}

public sealed class ConfigLazyEvent4Gachas() : GConfigDataTable<ConfigLazyEvent4GachasRecord>("ConfigLazyEvent4Gachas")
{
    public ConfigLazyEvent4GachasRecord? GetRecordByIndex(int Id) => records.Find(row => row.Id == Id);

    public int GetNumOfSlot(int boxid) => records.Where(row => row.BoxId == boxid).Select(row => row.Slot).Append(1).Max();

    public List<ConfigLazyEvent4GachasRecord> GetRecordsBySlot(int boxid, int slot) =>
        records.FindAll(row => row.BoxId == boxid && row.Slot == slot);

    /// <summary>What the player can draw from the box.</summary>
    public List<ConfigLazyEvent4GachasRecord> GetRecordsByBoxId(int boxid)
    {
        bool isPaid = ConfigManager.instance.game.player.isLazyEventPaidUser;
        return records.FindAll(row => row.BoxId == boxid && row.GetRate(isPaid) >= 1);
    }

    /// <summary>One by weight. The first when all weights are 0, and nothing from an empty slot.</summary>
    public static ConfigLazyEvent4GachasRecord? GetRandomReward(List<ConfigLazyEvent4GachasRecord> records, bool isPaid)
    {
        int draw = Rng.Range(0, Math.Max(1, records.Sum(row => row.GetRate(isPaid))));
        return records.Find(row => (draw -= row.GetRate(isPaid)) < 0) ?? records.FirstOrDefault();
    }

    /// <summary>Opening after opening, slot after slot.</summary>
    public List<ConfigLazyEvent4GachasRecord> GetGachasRandom(int boxid, bool isPaid, int time)
    {
        int slots = GetNumOfSlot(boxid);
        return
        [
            .. Enumerable
                .Range(0, time * slots)
                .Select(draw => GetRandomReward(GetRecordsBySlot(boxid, draw % slots + 1), isPaid))
                .OfType<ConfigLazyEvent4GachasRecord>(),
        ];
    }
}
