/*
 * Describes the zombie kinds, with health by body part, damage, speed and worn items, and finds
 * one by zombieId. After loading, the rows are indexed and each one turns its scale text into a
 * vector.
 */
using System.Numerics;
using SableFen.Game.Core;

namespace SableFen.Game.Config;

/// <summary>One zombie kind and its strength.</summary>
public sealed class ZombieRecord
{
    public int zombieId;
    public ushort zombieType;
    public string name = "";
    public int totalHP,
        headHP,
        bodyHP,
        lArmHP,
        rArmHP,
        lLegHP,
        rLegHP;
    public int damage,
        attackSpeed;

    /// <summary>What it wears, by <see cref="EquipmentItem.EquipmentId"/>; 0 is nothing.</summary>
    public ushort hatId,
        shieldId;

    /// <summary>"x;y;z"</summary>
    public string strLocalScale = "";

    /// <summary>
    /// Stays zero on all axes when the text has fewer than three parts.
    /// </summary>
    [NotInFile]
    public Vector3 localScale;
    public float giftPercent;
    public float moveSpeed;
    public int armor;
    public float speedRegenArmor;
    public float rightAimBoss;

    internal void ParseData()
    {
        // "1;2;1" splits into three parts and gives the vector (1, 2, 1). Parts after the third
        // are ignored.
        var parts = strLocalScale.Split(';');
        if (parts.Length >= 3)
        {
            localScale = new Vector3(VUtil.FloatParse(parts[0]), VUtil.FloatParse(parts[1]), VUtil.FloatParse(parts[2]));
        }
    }
}

public sealed class ConfigZombie() : GConfigDataTable<ZombieRecord>("ConfigZombie")
{
    public ZombieRecord? GetZombieRecord(int zombieId) => FindRecordByIndex(nameof(ZombieRecord.zombieId), zombieId);

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(ZombieRecord.zombieId));
        foreach (var row in records)
        {
            row.ParseData();
        }
    }
}
