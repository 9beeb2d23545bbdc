using System.Text.Json;
using System.Text.Json.Nodes;

namespace SableFen.Game.Services;

/// <summary>JSON from a service, which may be anything.</summary>
internal static class JsonText
{
    /// <summary>Nothing unless the text is one well-formed object with distinct names.</summary>
    public static JsonObject? ObjectOf(string? text)
    {
        try
        {
            var root = JsonNode.Parse(text ?? "", documentOptions: new() { AllowDuplicateProperties = false }) as JsonObject;

            // Strings are decoded only when they are read: half a surrogate pair would fail then.
            _ = root?.ToJsonString();
            return root;
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or ArgumentException)
        {
            return null;
        }
    }
}
