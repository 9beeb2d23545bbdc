/*
 * Turns values into UTF-8 JSON and back under one shared set of options, and reports missing, null
 * and malformed texts alike as InvalidDataException.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace SableFen.Protocol;

/// <summary>The JSON texts inside bundles.</summary>
internal static class BundleJson
{
    /// <summary>
    /// Writing and reading must agree on these. Enums travel by name, and numbers for them are
    /// refused; a null in a non-nullable property raises a JsonException, which Read translates.
    /// </summary>
    private static readonly JsonSerializerOptions options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Converters = { new JsonStringEnumConverter(allowIntegerValues: false) },
    };

    public static byte[] Write<T>(T value) => JsonSerializer.SerializeToUtf8Bytes(value, options);

    public static T Read<T>(byte[]? json, string name)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json ?? throw new InvalidDataException($"The bundle lacks {name}"), options)
                ?? throw new InvalidDataException($"{name} is empty");
        }
        catch (JsonException fault)
        {
            throw new InvalidDataException($"{name} is malformed: {fault.Message}", fault);
        }
    }

    /// <summary>
    /// The serializer does not apply nullable annotations to list elements, so [null] passes Read
    /// and has to be caught here.
    /// </summary>
    public static List<T> ReadList<T>(byte[]? json, string name)
    {
        var list = Read<List<T>>(json, name);
        return list.Exists(item => item == null) ? throw new InvalidDataException($"{name} has an empty entry") : list;
    }
}
