namespace SableFen.Game.Config;

/// <summary>One thing in a pack, and how the pack's card shows it.</summary>
public sealed class RecommendPackItemRecord
{
    public int index;

    /// <summary>The pack's <see cref="RecommendPackRecord.index"/>.</summary>
    public int packID;

    /// <summary>Name of the gun, skin or boost.</summary>
    public string item = "";

    /// <summary>GUN, SKIN, SKIN_ONLY, GOLD, CASH, MEDAL, GRENADE, AIDKID, BOOST or NONE.</summary>
    public string type = "";
    public string icon = "";
    public int amount,
        totalGold;
    public float scale,
        posX,
        posY;

    public string label1 = "";
    public float posX1,
        posY1;
    public string color1 = "";
    public int size1;

    [EmptyCell(0)]
    public int depth1;

    public string label2 = "";
    public float posX2,
        posY2;
    public string color2 = "";
    public int size2;

    [EmptyCell(0)]
    public int depth2;

    public bool hasExclusive;
    public string exImage = "";
    public float exScale,
        exPosX,
        exPosY;
    public int exDimW,
        exDimH;

    [EmptyCell(0)]
    public int exDepth;

    public string labelDes = "";
    public float desScale,
        desPosX,
        desPosY,
        desRotX,
        desRotY,
        desRotZ;
    public int desAlign;
    public string desColor = "";
    public int desSize;
    public float desArrowPosX,
        desArrowPosY;

    public bool hasEventLabel;
    public string eventName = "";
    public bool isShow;

    /// <summary>The former amount, struck through.</summary>
    public int fakeAmount;
    public float fakeAmountX,
        fakeAmountY;
    public int redLineSize;
    public string extraIcon = "";
    public int label1FontStyle,
        label2FontStyle;
}

public sealed class ConfigRecommendPackItem() : GConfigDataTable<RecommendPackItemRecord>("ConfigRecommendPackItem")
{
    public List<RecommendPackItemRecord> GetListItemByPackID(int packID) => records.FindAll(row => row.packID == packID);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(RecommendPackItemRecord.index));
}
