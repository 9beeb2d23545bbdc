using SableFen.Engine;

namespace SableFen.Game.Store;

/// <summary>
/// The ids under which this device has bought. A paid order names one of them, and must still arrive when the player has loaded a
/// cloud copy since, which brings another id.
/// </summary>
internal static class BuyerIds
{
    private const string Key = "IAP5_BUYERS";
    private const char Separator = '\n';

    private static string[] All => Preferences.GetText(Key).Split(Separator, StringSplitOptions.RemoveEmptyEntries);

    public static bool Contains(string id) => All.Contains(id);

    public static void Add(string id)
    {
        if (id != "" && !Contains(id))
        {
            Preferences.SetText(Key, string.Join(Separator, [.. All, id]));
        }
    }
}
