namespace SableFen.Game.Config;

/// <summary>A table of any record type, as the loader and the hub see it.</summary>
public interface IConfigDataTable
{
    string GetName();

    /// <summary>Begins a load from several files; the load hook waits for <see cref="EndLoadAppend"/>.</summary>
    void BeginLoadAppend();
    void EndLoadAppend();
    void LoadFromString(string? content);
    void LoadFromAsset(TextAsset? asset);
    void LoadFromAssetPath(string? assetPath);
    void Clear();

    bool isLoaded { get; }
    int count { get; }
    IEnumerable<string> ColumnNames { get; }

    /// <summary>File and line of a row, for messages about its contents.</summary>
    string LocationOf(int row);
}

/// <summary>A text with the name to show in messages about it.</summary>
public sealed record TextAsset(string Name, string Text);
