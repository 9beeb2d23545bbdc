/*
 * Keeps the price, purchase limit and card layout of each pack on sale. Loading indexes the rows
 * by index, and only GetConfigByIndex uses that; the lookups by purchase and by offer family scan
 * the rows in table order. Apart from Clone, what callers get are the table's own records, so a
 * change to one shows everywhere.
 */
namespace SableFen.Game.Config;

/// <summary>A pack on sale: what it costs and how its card is laid out.</summary>
public sealed class RecommendPackRecord
{
    public int index;

    /// <summary>Offer family.</summary>
    public int promoType;
    public float posX,
        posY;
    public int sizeX,
        sizeY;
    public short purchaseId;
    public string name = "";
    public int balanceUserType;
    public float price;

    /// <summary>The former price, struck through.</summary>
    public string fakePrice = "";
    public float fPosX,
        fPosY;
    public string fColor = "";
    public int fSize;
    public bool hasArrow;
    public float aPosX,
        aPosY,
        aScale;

    public string label1 = "",
        dim1 = "";
    public float posX1,
        posY1;
    public string color1 = "";
    public int size1;

    public string label2 = "",
        dim2 = "";
    public float posX2,
        posY2;
    public string color2 = "";
    public int size2;

    public bool hasOffer;
    public string offerStr = "";

    /// <summary>How often it can be bought.</summary>
    public int buyTimes;
    public string bgExt = "";
    public bool highlightText;
    public bool highlightItem;
    public float highlightItemX,
        highlightItemY;
    public bool hasBandroll;
    public string bandrollText = "";
    public bool highlightItem2;
    public float highlightItem2X,
        highlightItem2Y;
    public string nameColor = "";
    public float priceX,
        priceY;
    public string priceColor = "";
    public int priceSize;

    /// <summary>Empty shows no countdown.</summary>
    public string timerColor = "";
    public float timerX,
        timerY;
    public int timerSize;

    /// <summary>
    /// A shallow copy is enough, as the fields are numbers, flags and immutable strings: changing
    /// the copy leaves the table's row as it was.
    /// </summary>
    public RecommendPackRecord Clone() => (RecommendPackRecord)MemberwiseClone();
}

public sealed class ConfigRecommendPack() : GConfigDataTable<RecommendPackRecord>("ConfigRecommendPack")
{
    public RecommendPackRecord? GetConfigByIndex(int index) => FindRecordByIndex(nameof(RecommendPackRecord.index), index);

    /// <summary>
    /// The first row wins when several share a purchase id; -1 means that none has it.
    /// </summary>
    public int GetPackIndexByPurchaseID(int purchaseId) => records.Find(row => row.purchaseId == purchaseId)?.index ?? -1;

    /// <summary>
    /// The list is new and may be sorted or cut, and it is empty for an unknown family.
    /// </summary>
    public List<RecommendPackRecord> GetListConfigByType(int type) => records.FindAll(row => row.promoType == type);

    /// <summary>
    /// Hands out the table's own list, so adding, removing or sorting here alters the table itself.
    /// </summary>
    public List<RecommendPackRecord> GetAllConfig() => records;

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(RecommendPackRecord.index));
}
