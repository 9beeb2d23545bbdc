namespace SableFen.Game.Config;

/// <summary>What a gun skin and a glove have in common: texts, price in pieces, colours and bonuses.</summary>
public abstract class SkinBonuses
{
    public int index;
    public ushort indexInShop;
    public int nameID,
        hintID;

    /// <summary>Lines "colour:text id:bonus" of the card, joined by ";".</summary>
    public string detailID = "";

    /// <summary>Pieces that make one.</summary>
    public ushort numOfPart;
    public byte inChallengeMode;
    public ushort clipSizeExt;
    public float criticalRateBonus;
    public byte headShotRate;
    public string flashEffectColor = "",
        bulletTrailColor = "";
    public float fireRateBonus,
        accuracyRateBonus,
        iceBulletRate;

    /// <summary>Seconds that an ice bullet holds a zombie.</summary>
    public byte freezeTime;
    public int headshotCashBonus;
    public byte buffStarLevel,
        penetrateBonus;
    public float damageBonus;

    /// <summary>The looks that a page lists, in its order.</summary>
    public static IEnumerable<T> InShopOrder<T>(IEnumerable<T> looks, bool withChallenges)
        where T : SkinBonuses =>
        looks
            .Where(look => withChallenges || look.inChallengeMode != 1)
            .OrderBy(look => look.indexInShop)
            .ThenBy(look => look.index);
}
