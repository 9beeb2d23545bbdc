namespace SableFen.Engine;

/// <summary>
/// A locale by its name, as the systems write it: "de_DE.UTF-8", "pt-BR" or "zh-Hant-HK".
/// Parts that the name lacks are empty.
/// </summary>
public readonly record struct LocaleName(string Language, string Script, string Region)
{
    public static LocaleName Parse(string? name)
    {
        string[] parts = (name ?? "").Split('.', '@')[0].Split('_', '-');
        return new LocaleName(
            parts[0],
            parts.Skip(1).FirstOrDefault(static part => part.Length == 4) ?? "",
            parts.Skip(1).FirstOrDefault(static part => part.Length == 2) ?? ""
        );
    }
}
