namespace SableFen.Engine;

/// <summary>
/// Named values that outlive the run: whole numbers, real numbers and texts. They live in the player's data folder,
/// or in memory when the run has none.
/// </summary>
public static class Preferences
{
    private static readonly RunSlot<PreferenceStore> store = new(
        () => new PreferenceStore(Run.Current.Settings.DataFolder),
        SlotLife.Run
    );

    /// <summary>Who waits for the frame's write.</summary>
    private static readonly RunSlot<List<Action<bool>>> waiting = new(() => []);

    /// <summary>The store of the current run. A test may hand the same one to its next run.</summary>
    public static PreferenceStore Store
    {
        get => store.Value;
        set => store.Value = value;
    }

    public static bool HasKey(string key) => Store.HasKey(key);

    public static int GetInt(string key, int fallback = 0) => Store.GetInt(key, fallback);

    public static float GetFloat(string key, float fallback = 0f) => Store.GetFloat(key, fallback);

    public static string GetText(string key, string fallback = "") => Store.GetText(key, fallback);

    /// <inheritdoc cref="PreferenceStore.Require"/>
    public static T Require<T>(string key) => Store.Require<T>(key);

    public static void SetInt(string key, int value) => Store.SetInt(key, value);

    public static void SetFloat(string key, float value) => Store.SetFloat(key, value);

    public static void SetText(string key, string value) => Store.SetText(key, value);

    public static void Delete(string key) => Store.Delete(key);

    public static void DeleteAll() => Store.DeleteAll();

    /// <inheritdoc cref="PreferenceStore.Save"/>
    public static void Save() => Store.Save();

    /// <summary>Writes all values and returns once they are safe on disk; false when they are not.</summary>
    public static bool SaveNow() => Run.Current.CollectSaved() && Store.SaveNow();

    /// <summary>
    /// Saves, and calls back in a later frame once that is on disk; with false when it could not be written. For telling somebody
    /// outside, who must not know more than the player keeps. Who waits when the game restarts in place is not called any more.
    /// </summary>
    public static void SaveThen(Action<bool> told)
    {
        Save();
        waiting.Value.Add(told);
    }

    /// <summary>The frame is over, and everything in it has happened: what it asked to be saved is written as one.</summary>
    internal static void EndFrame()
    {
        bool isWhole = true;
        if (store.Existing is { IsSaveAsked: true } asked)
        {
            isWhole = Run.Current.CollectSaved();
            if (isWhole)
            {
                asked.Write();
            }
        }

        if (waiting.Existing is { Count: > 0 })
        {
            TellWhenWritten(isWhole);
        }
    }

    private static void TellWhenWritten(bool isWhole)
    {
        List<Action<bool>> life = waiting.Value;
        Action<bool>[] told = [.. life];
        life.Clear();
        DiskWrites.Await(Store.WhenWritten(), isOnDisk =>
            Array.ForEach(waiting.Existing == life ? told : [], one => one(isWhole && isOnDisk))
        );
    }
}
