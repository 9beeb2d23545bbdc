namespace SableFen.Engine;

/// <summary>
/// The values behind <see cref="Preferences"/>. Reading and changing them is the game's thread's own; only finished
/// pages of bytes go to the thread that writes.
/// </summary>
public sealed class PreferenceStore : IDisposable
{
    private readonly SafeFile? file;
    private Dictionary<string, object> values = new(StringComparer.Ordinal);
    private Dictionary<string, object>? beforeChange;
    private bool changed,
        locked;

    public PreferenceStore(string? folder = null)
    {
        if (folder == null)
        {
            return;
        }

        file = new SafeFile(Path.Combine(folder, "preferences.dat"));
        values = file.Load(PreferenceFormat.Read) ?? values;
    }

    /// <summary>Raised with what has just been handed to the disk, or would be if there were a folder.</summary>
    public event Action<IReadOnlyDictionary<string, object>>? Written;

    /// <summary>Somebody has asked for a write, and it is due with the frame's end.</summary>
    public bool IsSaveAsked { get; private set; }

    public LoadOutcome Outcome => file?.Outcome ?? LoadOutcome.Loaded;

    /// <summary>Every value by its key: an int, a float or a string.</summary>
    public IReadOnlyDictionary<string, object> Values => values;

    /// <summary>What is saved reaches the disk, as far as it has room.</summary>
    public bool MayWrite => !locked && Outcome == LoadOutcome.Loaded;

    /// <summary>The player knows that the file was damaged and goes on with what could be read. The damaged copies are kept.</summary>
    public void AcceptLoss()
    {
        file?.AcceptLoss();
        changed = true;
    }

    /// <summary>For a value that must not pass as empty when it is absent or of another kind.</summary>
    public T Require<T>(string key) =>
        values.GetValueOrDefault(key) is T value ? value : throw new InvalidDataException($"\"{key}\" holds no {typeof(T).Name}");

    public bool HasKey(string key) => values.ContainsKey(key);

    public int GetInt(string key, int fallback = 0) => values.GetValueOrDefault(key) is int value ? value : fallback;

    public float GetFloat(string key, float fallback = 0f) => values.GetValueOrDefault(key) is float value ? value : fallback;

    public string GetText(string key, string fallback = "") => values.GetValueOrDefault(key) as string ?? fallback;

    public void SetInt(string key, int value) => Set(key, value);

    public void SetFloat(string key, float value) => Set(key, value);

    public void SetText(string key, string value) => Set(key, value);

    public void Delete(string key) => changed |= values.Remove(key);

    public void DeleteAll()
    {
        changed |= values.Count > 0;
        values.Clear();
    }

    /// <summary>
    /// Makes many changes as one: when the action fails, none of them stays, so a later save of something else
    /// cannot write the half that was done.
    /// </summary>
    public void Change(Action action)
    {
        if (beforeChange != null)
        {
            action();
            return;
        }

        beforeChange = new Dictionary<string, object>(values, StringComparer.Ordinal);
        try
        {
            action();
        }
        catch
        {
            values = beforeChange;
            throw;
        }
        finally
        {
            beforeChange = null;
        }
    }

    /// <summary>Asks for a write. Whatever a frame asks for becomes one, at its end, so what belongs together happens in one frame.</summary>
    public void Save() => IsSaveAsked = true;

    /// <summary>Has all values written in the background. Within a change this waits for the next call.</summary>
    public void Write()
    {
        if (beforeChange != null)
        {
            return;
        }

        IsSaveAsked = false;
        if (MayWrite && (changed || file is { Failed: true }))
        {
            changed = false;
            file?.Write(PreferenceFormat.Write(values));
            Written?.Invoke(values);
        }
    }

    /// <summary>Writes all values and returns once they are safe on disk; false when they are not.</summary>
    public bool SaveNow()
    {
        Save();
        Write();
        return MayWrite && (file == null || file.Finish());
    }

    /// <summary>Ends once what has been written is on disk; with false when it is not.</summary>
    public Task<bool> WhenWritten() =>
        file == null || !MayWrite
            ? Task.FromResult(MayWrite)
            : file.Written().ContinueWith(_ => !file.Failed, TaskScheduler.Default);

    /// <summary>
    /// From now on nothing is written any more: what is stored stays as it is, whatever changes in memory.
    /// For when something stored could not be understood.
    /// </summary>
    public void Lock() => locked = true;

    /// <summary>Deletes every value, also from the previous copy on disk, and locks the store so that none comes back.</summary>
    public void Erase()
    {
        values.Clear();
        if (MayWrite)
        {
            file?.Delete();
        }

        Lock();
    }

    /// <summary>Writes what was asked for, and waits until it is on disk. What nobody asked to save is not saved now either.</summary>
    public void Dispose()
    {
        if (IsSaveAsked)
        {
            Write();
        }

        file?.Finish();
    }

    private void Set(string key, object value)
    {
        if (!values.TryGetValue(key, out object? old) || !old.Equals(value))
        {
            values[key] = value;
            changed = true;
        }
    }
}
