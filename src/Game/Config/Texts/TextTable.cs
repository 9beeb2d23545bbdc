/*
 * Indexes text rows by their lower-cased English when the table loads, and lower-cases each query
 * to match.
 */
namespace SableFen.Game.Config;

/// <summary>Texts found by their English wording, whatever its letter case.</summary>
public abstract class TextTable(string name) : GConfigDataTable<ResourceStringConfig>(name)
{
    public ResourceStringConfig? GetConfigByTextE(string? text) =>
        string.IsNullOrEmpty(text) || isEmpty
            ? null
            : FindRecordByIndex(nameof(ResourceStringConfig.strKey), text.ToLowerInvariant());

    protected override void OnDataLoaded()
    {
        // Queries are only lower-cased, so a backslash and n in the cell must become a real line
        // break here.
        records.ForEach(row => row.strKey = row.English.Replace("\\n", "\n", StringComparison.Ordinal).ToLowerInvariant());
        RebuildIndexField<string>(nameof(ResourceStringConfig.strKey));
    }
}
