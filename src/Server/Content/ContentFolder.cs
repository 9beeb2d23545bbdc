using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Serialization;
using SableFen.Protocol;

namespace SableFen.Server.Content;

/// <summary>The plain files that drive the server. An edit is in force from the next request on.</summary>
internal sealed class ContentFolder(string root)
{
    // Strict, so that an operator's slip of the pen is reported and not passed over.
    private static readonly JsonSerializerOptions options = new(JsonSerializerOptions.Strict)
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter(allowIntegerValues: false) },
    };

    private readonly ConcurrentDictionary<string, (string Text, object Value)> parsed = new();

    public bool Has(string path) => Bundle.StaysInside(path) && File.Exists(Path.Combine(root, path));

    public byte[] Bytes(string path) => File.ReadAllBytes(Existing(path));

    /// <summary>The files of a folder, as paths like those that this class takes, in a fixed order.</summary>
    public IEnumerable<string> Files(string folder, string pattern = "*") =>
        Directory.Exists(Path.Combine(root, folder))
            ? Directory
                .EnumerateFiles(Path.Combine(root, folder), pattern)
                .Select(file => $"{folder}/{Path.GetFileName(file)}")
                .Order(StringComparer.Ordinal)
            : [];

    /// <exception cref="InvalidDataException">The file is missing or malformed.</exception>
    public T Json<T>(string path)
        where T : class
    {
        string text = File.ReadAllText(Existing(path));
        if (parsed.TryGetValue(path, out var known) && known.Text == text)
        {
            return (T)known.Value;
        }

        try
        {
            T value = JsonSerializer.Deserialize<T>(text, options) ?? throw new JsonException("It is empty.");
            parsed[path] = (text, value);
            return value;
        }
        catch (JsonException fault)
        {
            throw new InvalidDataException($"{path}, line {fault.LineNumber + 1}: {fault.Message}", fault);
        }
    }

    private string Existing(string path) =>
        Has(path) ? Path.Combine(root, path) : throw new InvalidDataException($"{path} is not in the content folder");
}
