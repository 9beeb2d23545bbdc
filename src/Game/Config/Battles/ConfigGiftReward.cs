using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Config;

public enum eTypeGiftReward : byte
{
    GameMoney,
    PayMoney,
    Grenades,
    AidKit,
    Event,
    InfinityBulletLimited,
    NoReloadLimited,
    BoostDamage,
    BoostCritical,
    BoostFireRate,
    CrossbowPiece,
    CrossbowArrow,
    PvPMedal,
}

/// <summary>Something to pick up in a battle.</summary>
public sealed class ConfigGiftRewardRecord
{
    public byte ID,
        Type;

    [NotInFile]
    public eTypeGiftReward typeGiftReward;
    public ushort value;
    public float percent;

    /// <summary>Where a gift made from this row lies.</summary>
    [NotInFile]
    public Vector3 position;
}

public sealed class ConfigGiftReward() : GConfigDataTable<ConfigGiftRewardRecord>("ConfigGiftReward")
{
    public float sumPercent { get; private set; }

    /// <summary>A gift by its weight, or nothing.</summary>
    public ConfigGiftRewardRecord? GetRadomReward() => WeightedDraw.From(records, row => row.percent);

    /// <summary>Zombies leave no gifts of this table.</summary>
    public List<ConfigGiftRewardRecord> GetRadomZombieGiftReward(float percent) => [];

    public ConfigGiftRewardRecord GetEventReward() => Tokens(1);

    /// <summary>
    /// Event tokens of a zombie, perhaps none. The live event draws them when it has rates for the player's tier.
    /// </summary>
    public ConfigGiftRewardRecord GetEventRewardZombieClover()
    {
        var roll = Rng.Range(0, 100);
        return Tokens(
            ConfigManager.instance.game.EventTokenDraw()
                ?? roll switch
                {
                    < 10 => 3,
                    < 30 => 2,
                    < 60 => 1,
                    _ => 0,
                }
        );
    }

    /// <summary>A boss's event tokens in one odd and ten equal gifts.</summary>
    public List<ConfigGiftRewardRecord> GetEventRewardBossClover()
    {
        var tokens = ConfigManager.instance.game.EventTokensOfBoss();
        var gifts = new List<ConfigGiftRewardRecord>();
        if (tokens % 10 > 0)
        {
            gifts.Add(Tokens(tokens % 10));
        }

        for (var gift = 0; gift < 10 && tokens >= 10; gift++)
        {
            gifts.Add(Tokens(tokens / 10));
        }

        return gifts;
    }

    protected override void OnDataLoaded()
    {
        RebuildIndexField<byte>(nameof(ConfigGiftRewardRecord.ID));
        records.ForEach(row => row.typeGiftReward = (eTypeGiftReward)row.Type);
        sumPercent = records.Sum(row => row.percent);
    }

    private static ConfigGiftRewardRecord Tokens(int value) =>
        new() { typeGiftReward = eTypeGiftReward.Event, value = (ushort)value };
}
