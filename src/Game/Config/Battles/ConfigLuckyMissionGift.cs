/*
 * Picks the gifts a lucky mission pays. Loading turns each row's Type into typeGift, which the
 * draw needs to keep kinds apart, and the draw then walks the rows in table order.
 */
namespace SableFen.Game.Config;

/// <summary>
/// Type is cast straight to this, so the order fixes the numbers: GameMoney is 0, DNA 11.
/// </summary>
public enum eTypeLuckyGift : byte
{
    GameMoney,
    PayMoney,
    Consumable,
    Boost,
    Event,
    Piece,
    FrankScore,
    SpecialWeaponEventScore,
    CrossbowPiece,
    CrossbowArrow,
    EXP,
    DNA,
}

/// <summary>A gift that a lucky mission may pay.</summary>
public sealed class ConfigLuckyMissionGiftRecord
{
    public byte ID,
        Type;

    [NotInFile]
    public eTypeLuckyGift typeGift;

    /// <summary>Which consumable, boost and so on.</summary>
    public byte value;
    public int number;
    public float percent;

    public ConfigLuckyMissionGiftRecord() { }

    /// <summary>
    /// Copies field by field, so a field added to the record must be added here too.
    /// </summary>
    public ConfigLuckyMissionGiftRecord(ConfigLuckyMissionGiftRecord other)
    {
        ID = other.ID;
        Type = other.Type;
        typeGift = other.typeGift;
        value = other.value;
        number = other.number;
        percent = other.percent;
    }
}

public sealed class ConfigLuckyMissionGift() : GConfigDataTable<ConfigLuckyMissionGiftRecord>("ConfigLuckyMissionGift")
{
    private const int Most = 4;

    /// <summary>Each row tries its luck in turn; at most four win, and no two of one kind.</summary>
    public List<ConfigLuckyMissionGiftRecord> GetRandomListLuckyMissionGift()
    {
        var random = ConfigManager.instance.game.random;
        var gifts = new List<ConfigLuckyMissionGiftRecord>(Most);
        foreach (var row in records)
        {
            // A percent of 30 wins on a roll of 29 and loses on 30. The roll comes first, so a row
            // of a kind already won still uses one up.
            if (row.percent > random.Range(0, 100) && !gifts.Exists(gift => gift.typeGift == row.typeGift))
            {
                // The table's own row, not a copy: changing it changes later draws.
                gifts.Add(row);
            }

            if (gifts.Count == Most)
            {
                break;
            }
        }

        return gifts;
    }

    protected override void OnDataLoaded()
    {
        RebuildIndexField<byte>(nameof(ConfigLuckyMissionGiftRecord.ID));
        records.ForEach(row => row.typeGift = (eTypeLuckyGift)row.Type);
    }
}
