using System.Collections;

namespace SableFen.Game.Config;

/// <summary>
/// A table of game data: the rows of its files in order, and the indexes that its load hook builds over them.
/// Keyed lookups on a table without rows fail, because there is no index to ask.
/// </summary>
public abstract partial class GConfigDataTable<T> : IConfigDataTable, IEnumerable<T>
    where T : class, new()
{
    private readonly List<(string File, int Line)> places = [];
    private bool isAppendLoading;

    protected GConfigDataTable() => name = GetType().Name;

    protected GConfigDataTable(string name) => this.name = name;

    /// <summary>The table's own rows. Read them only.</summary>
    public List<T> records { get; } = [];

    public string name { get; }
    public bool isLoaded { get; private set; }
    public bool isEmpty => records.Count == 0;
    public int count => records.Count;
    public IEnumerable<string> ColumnNames => RecordFormat<T>.Instance.Columns.Select(column => column.Name);

    public string GetName() => name;

    public void BeginLoadAppend() => isAppendLoading = true;

    public void EndLoadAppend()
    {
        if (isAppendLoading)
        {
            isLoaded = true;
            OnDataLoaded();
            isAppendLoading = false;
        }
    }

    public void LoadFromString(string? content) => Load(content, name);

    public void LoadFromAsset(TextAsset? asset)
    {
        if (asset is null)
        {
            throw new InvalidDataException("Asset data is invalid");
        }

        Load(asset.Text, asset.Name);
    }

    public void LoadFromAssetPath(string? assetPath)
    {
        if (string.IsNullOrEmpty(assetPath))
        {
            throw new InvalidDataException("Asset path is null or empty");
        }

        LoadFromAsset(
            TextSources.Find(assetPath) ?? throw new InvalidDataException("Asset data is invalid: there is no " + assetPath)
        );
    }

    public void Clear()
    {
        records.Clear();
        places.Clear();
        indices = null;
        isLoaded = false;
    }

    /// <summary>File and line of a row, for messages about its contents.</summary>
    public string LocationOf(int row) => $"{places[row].File}, line {places[row].Line}";

    public List<T>.Enumerator GetEnumerator() => records.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => records.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => records.GetEnumerator();

    /// <summary>The load hook: builds the indexes and works out what the rows imply.</summary>
    protected virtual void OnDataLoaded() { }

    /// <summary>Takes the first such row out of the table: the one that says how the rows beyond the last go on.</summary>
    protected T? Extract(Predicate<T> isWanted)
    {
        var place = records.FindIndex(isWanted);
        if (place < 0)
        {
            return null;
        }

        var row = records[place];
        records.RemoveAt(place);
        places.RemoveAt(place);
        return row;
    }

    private void Load(string? content, string file)
    {
        if (string.IsNullOrEmpty(content))
        {
            throw new InvalidDataException("Content is null or empty");
        }

        var lines = new List<int>();
        var rows = RecordFormat<T>.Instance.Read(content, file, lines);
        if (!isAppendLoading && isLoaded)
        {
            Clear();
        }

        records.AddRange(rows);
        places.AddRange(lines.Select(line => (file, line)));
        if (!isAppendLoading)
        {
            isLoaded = true;
            OnDataLoaded();
        }
    }
}
