using SableFen.Engine;
using SableFen.Protocol;

namespace SableFen.Game.PlayerData;

/// <summary>One owned gun and how far each of its parts is upgraded.</summary>
public sealed class InfoGun
{
    public const int FullLevel = 5;

    public int gun_id;
    private readonly int[] _part_levels = new int[(int)GunPartType.Total];

    /// <summary>One level per <see cref="GunPartType"/>. Readers get a copy; writing takes the first six, and 0 for those missing.</summary>
    public int[] part_levels
    {
        get => [.. _part_levels];
        set
        {
            for (int i = 0; i < _part_levels.Length; i++)
            {
                _part_levels[i] = value.ElementAtOrDefault(i);
            }
        }
    }

    public bool IsFullUpgrade() => Array.TrueForAll(_part_levels, level => level >= FullLevel);

    public void FullUpgrade() => Array.Fill(_part_levels, FullLevel);

    public byte[] ToBinary()
    {
        var en = new FBEncode(64);
        en.addInt(0, gun_id);
        en.addInt(1, _part_levels.Length);
        for (int i = 0; i < _part_levels.Length; i++)
        {
            en.addInt(i + 2, _part_levels[i]);
        }

        return en.toByteArray();
    }

    /// <summary>Takes over a record whole, or nothing of it when it is damaged or lacks a level that it announces.</summary>
    public void LoadFromBinary(byte[]? bin)
    {
        var de = new FBDecode();
        bool whole = de.decode(bin);
        int count = de.getInt(1, -1);
        for (int i = 0; whole && i < count; i++)
        {
            whole = de.containsKey(i + 2);
        }

        if (!whole)
        {
            Log.Error("!!! DECODE GUN INFO ERROR - NEED CHECK !!!");
            return;
        }

        gun_id = de.getInt(0, -1);
        for (int i = 0; i < _part_levels.Length; i++)
        {
            _part_levels[i] = i < count ? de.getInt(i + 2, -1) : 0;
        }
    }
}

/// <summary>One owned armour.</summary>
public sealed class InfoArmor
{
    public int level;
    public int durability;
}

/// <summary>The parts of a gun that can be upgraded. Total counts them, and stands for "no part".</summary>
public enum GunPartType
{
    Muzzle,
    Ammo,
    Body,
    Grip,
    Magazine,
    Barrel,
    Total,
}

/// <summary>The boosts that a player takes into battle.</summary>
public enum BoostItems
{
    None = -1,
    NoLimitBullet,
    NeverReload,
    IncreaseDamage50,
    IncreaseFireSpeed30,
    DoubleGold,
    DoubleXP,
    DoubleFatalRate,
    NeverRepair,
    Count,
}
