/*
 * Provides the guns' name constants and, apart from them, the item ids read from the weapon
 * config; nothing here links a name to an id. A name from the server needs GetCorrectGunName
 * before IsValidGunName, which compares exactly: "McMilanCS5" fails until it has become "Mc Milan
 * CS5".
 */
using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Core;

/// <summary>The guns by the names that the server uses for them.</summary>
public static class GunInfos
{
    public const string M1911 = "M1911";
    public const string MP5 = "MP5";
    public const string M3S90 = "M3S90";
    public const string P90 = "P90";
    public const string MAGNUM = "Magnum";
    public const string XM1014 = "XM1014";
    public const string AK47 = "AK47";
    public const string FLAMETHROWER = "FlameThrower";
    public const string McMILANCS5 = "Mc Milan CS5";
    public const string M249 = "M249";
    public const string LASER = "Laser";
    public const string MINIGUN = "Minigun";
    public const string MGL = "MGL";
    public const string AC12 = "AC12";
    public const string SOUNDBREAKER = "Sound Breaker";
    public const string SNIPER = "Sniper";
    public const string CROSSBOW001 = "Crossbow 001";

    public const int idGunBeginHaveSpecialCashOffer = 8;

    /// <summary>
    /// ConvertAll keeps the table's order and its duplicates. The config must be loaded by the time
    /// this factory runs, as it reads the table through ConfigManager.instance.
    /// </summary>
    private static readonly RunSlot<List<int>> ids = new(() =>
        ConfigManager.instance.configItem.GetAllConfig().ConvertAll(gun => (int)gun.idItem)
    );

    /// <summary>The item ids of all guns, in the weapon table's order.</summary>
    public static IReadOnlyList<int> mapGunIds => ids.Value;

    /// <summary>The server writes two of the names without their blanks.</summary>
    public static string GetCorrectGunName(string nameFromServer) =>
        nameFromServer switch
        {
            "McMilanCS5" => McMILANCS5,
            "SoundBreaker" => SOUNDBREAKER,
            _ => nameFromServer,
        };

    /// <summary>
    /// Case and blanks count, so "ak47" is refused; null matches nothing and gives false. A new
    /// name constant must be added to this list too, or it is refused.
    /// </summary>
    public static bool IsValidGunName(string? name) =>
        name
            is M1911
                or MP5
                or M3S90
                or P90
                or MAGNUM
                or XM1014
                or AK47
                or FLAMETHROWER
                or McMILANCS5
                or M249
                or LASER
                or MINIGUN
                or MGL
                or AC12
                or SOUNDBREAKER
                or SNIPER
                or CROSSBOW001;
}
