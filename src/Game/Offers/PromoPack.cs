using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Offers;

public sealed record PromoBoost(BoostItems type, int amount)
{
    /// <summary>In the order of the kinds.</summary>
    private static readonly string[] words =
    [
        "NOLIMITBULLET",
        "NEVERRELOAD",
        "50DAMAGE",
        "30FIRERATE",
        "DOUBLECASH",
        "DOUBLEXP",
        "DOUBLECRIT",
        "NEVERREPAIR",
    ];

    /// <summary>The boost that an item table means; None for any other word.</summary>
    public static BoostItems KindOf(string word) => (BoostItems)Array.IndexOf(words, word);

    public static string WordOf(BoostItems kind) => words[(int)kind];
}

/// <summary>What one pack holds.</summary>
public sealed class PromoPack
{
    public List<int> listGunID { get; } = [];

    /// <summary>Skin indexes by gun picture name. These come with their gun.</summary>
    public Dictionary<string, List<int>> listSkin { get; } = [];

    public Dictionary<string, List<int>> listSkinOnly { get; } = [];

    public List<PromoBoost> listBoost { get; } = [];

    public int goldAmount,
        cashAmount,
        medalAmount,
        grenadeAmount,
        aidKidAmount;

    /// <summary>Adds a row of an item table. Unknown types, guns and skins are left out.</summary>
    public void Add(string type, string item, string icon, int amount)
    {
        VSystem game = VSystem.instance;
        switch (type)
        {
            case "GUN" when game.GetGunID(item) is >= 0 and var gun:
                listGunID.Add(gun);
                break;
            case "SKIN" or "SKIN_ONLY" when game.GetSkinIndex(item, icon) is not -1 and var skin:
                Dictionary<string, List<int>> skins = type == "SKIN" ? listSkin : listSkinOnly;
                skins[item] = [.. skins.GetValueOrDefault(item, []), skin];
                break;
            case "GOLD":
                goldAmount += amount;
                break;
            case "CASH":
                cashAmount += amount;
                break;
            case "MEDAL":
                medalAmount += amount;
                break;
            case "GRENADE":
                grenadeAmount += amount;
                break;
            case "AIDKID":
                aidKidAmount += amount;
                break;
            case "BOOST":
                listBoost.Add(new PromoBoost(PromoBoost.KindOf(item), amount));
                break;
        }
    }
}
