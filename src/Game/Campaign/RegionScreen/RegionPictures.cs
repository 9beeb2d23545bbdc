using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>The regions' pictures. They come with the game unless the content host lists a bundle of the same name.</summary>
internal static class RegionPictures
{
    public const string Locked = "_lock",
        LockedSmall = "_info";

    /// <summary>None while it waits in a bundle that has not arrived.</summary>
    public static IPainting? Load(int region, string variant = "") => BundleUtil.LoadRegionBG(region, NameOf(region) + variant);

    public static IPainting? OrFirst(int region) => Load(region) ?? Load(1);

    /// <summary>Asks for a missing picture's bundle. False when it is not missing, or cannot be had.</summary>
    public static bool Fetch(int region, Action? arrived)
    {
        bool asks = Load(region) == null && VSystem.instance.CanFetch(NameOf(region));
        if (asks)
        {
            VSystem.instance.RequestDownloadRegionBGFromCDN(NameOf(region), arrived, null, false);
        }

        return asks;
    }

    private static string NameOf(int region) => $"RegionBG_{region}";
}
