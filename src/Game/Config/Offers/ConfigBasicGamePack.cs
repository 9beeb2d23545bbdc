using SableFen.Game.Core;

namespace SableFen.Game.Config;

public enum ePaymentStore
{
    GoogleStore,
    iOSStore,
    Winphone8Store,
    NaverStore,
    TStore,
}

/// <summary>A plain pack of one thing, with its amounts and prices in each store.</summary>
public sealed class PackConfig
{
    /// <summary>Values of <see cref="typeA"/>.</summary>
    public const int Gold = 1,
        Cash = 2;

    public int index,
        _value;

    [EmptyCell(0)]
    public int oldValue;
    public string fakePrice = "";

    /// <summary>What it gives: gold, cash, 10 + a boost's kind, 20 grenades, 21 aid kits.</summary>
    public int typeA;
    public float Price,
        newPrice;

    /// <summary>0 real money, 1 gold, 2 cash, 3 not for sale.</summary>
    public int priceType;

    /// <summary>1 limited, 2 daily.</summary>
    public short paymentType;

    /// <summary>Purchases of a limited pack, days of a daily one.</summary>
    [EmptyCell(0)]
    public int paymentParam;
    public short paymentIdx,
        bonus;
    public string bonusText = "",
        icon = "";

    /// <summary>The bank's tab.</summary>
    public int tagIndex;

    [EmptyCell(0)]
    public int idText,
        _iOSValue;

    [EmptyCell(0f)]
    public float iOSPrice,
        iOSNewPrice;

    [EmptyCell((short)0)]
    public short iOSBonus;

    [EmptyCell(0)]
    public int wp8Value;

    [EmptyCell(0f)]
    public float wp8Price,
        wp8NewPrice;

    [EmptyCell((short)0)]
    public short wp8Bonus;
    public string nIAID = "";

    [EmptyCell(0)]
    public int nIAValue,
        nIAPrice,
        nIANewPrice;

    [EmptyCell((short)0)]
    public short nIABonus;

    /// <summary>Cash grows with the pay of the active region.</summary>
    public int value => Scaled(_value);

    public int iOSValue => Scaled(_iOSValue);

    public bool IsLimited => paymentType == 1;

    public bool IsDaily => paymentType == 2;

    public static int ScaleCash(int amount)
    {
        RegionConfig? region = VSystem.instance is { } game
            ? ConfigManager.instance.configRegion.GetConfigById(game.regionManager.curActiveRegion)
            : null;
        return (int)((long)(region?.cashScale ?? 100) * amount / 100);
    }

    public int getValueWithStore(ePaymentStore store) =>
        store switch
        {
            ePaymentStore.iOSStore => iOSValue,
            ePaymentStore.Winphone8Store => wp8Value,
            _ => value,
        };

    private int Scaled(int amount) => typeA == Cash ? ScaleCash(amount) : amount;
}

public sealed class ConfigBasicGamePack() : GConfigDataTable<PackConfig>("ConfigBasicGamePack")
{
    public PackConfig? GetConfigByIndex(int index) => FindRecordByIndex(nameof(PackConfig.index), index);

    public PackConfig? GetConfigByTypeA(int itemID) => FindRecordByIndex(nameof(PackConfig.typeA), itemID);

    public PackConfig? GetConfigByPaymentIdx(int pmIdx) => FindRecordByIndex(nameof(PackConfig.paymentIdx), (short)pmIdx);

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(PackConfig.index));
        RebuildIndexField<int>(nameof(PackConfig.typeA));
        RebuildIndexField<short>(nameof(PackConfig.paymentIdx));
    }
}
