using System.Net;
using System.Text;
using System.Text.Json.Nodes;

namespace SableFen.Game.Core;

/// <summary>Texts that travel in addresses, and the social network's picture links.</summary>
public static partial class VUtil
{
    /// <summary>The size and file type that end an avatar's name, as "_n.jpg".</summary>
    private const int AvatarTail = 6;

    public static string GetBase64Encode(string inputText) => Convert.ToBase64String(Encoding.UTF8.GetBytes(inputText));

    /// <exception cref="FormatException">The text is no Base64.</exception>
    public static string GetBase64Decode(string encodeText) => Encoding.UTF8.GetString(Convert.FromBase64String(encodeText));

    /// <summary>Blanks become "%20": mail programs do not read "+".</summary>
    public static string MyEscapeURL(string url) => WebUtility.UrlEncode(url).Replace("+", "%20", StringComparison.Ordinal);

    public static string GetPictureURL(string facebookID, int? width = null, int? height = null, string? type = null)
    {
        static string Part(string name, object? value) => value == null ? "" : $"&{name}={value}";
        return $"/{facebookID}/picture?g{Part("width", width)}{Part("height", height)}{Part("type", type)}&redirect=false";
    }

    public static string? DeserializePictureURLObject(JsonNode? pictureObj) =>
        ((pictureObj as JsonObject)?["data"] as JsonObject)?["url"]?.ToString();

    public static string ParseUniqueIdFromAvatarUrlFB(string url) =>
        url.Split('?')[0].Split('/') is [_, .., { Length: >= AvatarTail } name] ? name[..^AvatarTail] : "unknown";
}
