using System.Globalization;

namespace SableFen.Game.PlayerData;

/// <summary>A gun offered at a discount after a battle.</summary>
public sealed partial class RecommendGunInfo
{
    public string id = "";
    public int gunId;

    /// <summary>1 gold, 2 cash.</summary>
    public int priceType;

    public float offerRate1;
    public float offerRate2;

    /// <summary>The discount in percent that applies.</summary>
    public float offerRate;

    public int offerPrice;

    public enum RecommendGunStatus
    {
        Bought,
        Ignored,
        HadStrongGun,
        Abundance,
        Unknown,
    }

    public RecommendGunInfo() { }

    /// <summary>From its saved text; a text of another form gives an empty record.</summary>
    public RecommendGunInfo(string stringData)
    {
        string[] fields = stringData.Split('|', StringSplitOptions.RemoveEmptyEntries);
        if (fields.Length == 5)
        {
            id = fields[0];
            gunId = int.Parse(fields[1]);
            priceType = int.Parse(fields[2]);
            offerRate1 = float.Parse(fields[3], CultureInfo.InvariantCulture);
            offerRate2 = float.Parse(fields[4], CultureInfo.InvariantCulture);
        }
    }

    public string ToStringData() => FormattableString.Invariant($"{id}|{gunId}|{priceType}|{offerRate1}|{offerRate2}");
}

/// <summary>The player's state in one crossbow mini event.</summary>
public sealed partial class MiniEventStoreData
{
    public int token;
    public int ticket;

    /// <summary>Purchases made.</summary>
    public int buytime;

    public bool haveplayminievent;
    public List<int> rankclaimed = [];

    /// <summary>Box to the tick at which it is free again.</summary>
    public Dictionary<int, long> timenextfree = [];
}

/// <summary>Rewarded videos seen, by the place that offered them.</summary>
public sealed partial class VideoAdsInfo
{
    public int adsWorldMap;
    public int adsSpin;
    public int adsReSpawn;
    public int adsDoubReward;
    public int adsIncreateAP;
    public int adsIncreateWOAP;
    public int adsDoubReward_PvP;
    public int adsFreeGold;
    public bool adsFirstTimeShowFreeGold;
    public int viewAdsCount;
}
