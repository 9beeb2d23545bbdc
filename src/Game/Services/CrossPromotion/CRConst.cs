using SableFen.Engine;
using SableFen.Game.Net;

namespace SableFen.Game.Services;

/// <summary>Names and icons of the partner games that cross promotion points to.</summary>
public static class CRConst
{
    private static readonly RunSlot<Dictionary<string, string>> names = new(() => []);

    /// <summary>Display names by game code.</summary>
    public static Dictionary<string, string> listGameName => names.Value;

    /// <summary>From the event settings: "code:name;code:name".</summary>
    public static void UpdateListGameFromCDN(string rawData)
    {
        foreach (string entry in rawData.Split(';'))
        {
            if (entry.Split(':') is [var code, var name, ..])
            {
                listGameName[code] = name;
            }
        }
    }

    public static string GetGameNameFromCode(string? code) =>
        string.IsNullOrEmpty(code) ? "Unknown" : listGameName.GetValueOrDefault(code, "UnDefine");

    public static string GetUrlGameIcon(string? icon) =>
        $"http://{NetworkInfos.ContentHost}CDNImages/{(string.IsNullOrEmpty(icon) ? "vk" : icon)}.png";
}
