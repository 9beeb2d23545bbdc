using SableFen.Protocol;

namespace SableFen.Server.Seasons;

/// <summary>A PvP player's equipment, as other players' games read it.</summary>
internal static class Loadout
{
    private const int LongestPart = 48;

    /// <summary>
    /// Aid kits, grenades, two guns and six pieces of gear, joined by ";". A request that would write anything else into other
    /// players' games gives none.
    /// </summary>
    public static string Of(FBDecode request)
    {
        string[] parts =
        [
            $"{request.getInt(VKKeys.SF_CLIENT_NUM_AIDKIT, 0)}",
            $"{request.getInt(VKKeys.SF_CLIENT_NUM_GRENADE, 0)}",
            .. Enumerable
                .Range(VKKeys.SF_CLIENT_RAWDATA_GUN01, VKKeys.SF_CLIENT_RAWDATA_GEAR_SHOES - VKKeys.SF_CLIENT_RAWDATA_GUN01 + 1)
                .Select(key => request.getString(key, "")!),
        ];
        return Array.TrueForAll(parts, part => part.Length is > 0 and <= LongestPart && !part.Contains(';'))
            ? string.Join(';', parts)
            : "";
    }
}
