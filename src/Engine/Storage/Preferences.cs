namespace SableFen.Engine;

/// <summary>
/// Named values that outlive the run: whole numbers, real numbers and texts. They live in the player's data folder,
/// or in memory when the run has none.
/// </summary>
public static class Preferences
{
    private static readonly RunSlot<PreferenceStore> store = new(() => new PreferenceStore(Run.Current.Settings.DataFolder));

    /// <summary>The store of the run under way. A test may hand the same one to its next run.</summary>
    public static PreferenceStore Store
    {
        get => store.Value;
        set => store.Value = value;
    }

    public static bool HasKey(string key) => Store.HasKey(key);

    public static int GetInt(string key, int absent = 0) => Store.GetInt(key, absent);

    public static float GetFloat(string key, float absent = 0f) => Store.GetFloat(key, absent);

    public static string GetText(string key, string absent = "") => Store.GetText(key, absent);

    public static void SetInt(string key, int value) => Store.SetInt(key, value);

    public static void SetFloat(string key, float value) => Store.SetFloat(key, value);

    public static void SetText(string key, string value) => Store.SetText(key, value);

    public static void Delete(string key) => Store.Delete(key);

    public static void DeleteAll() => Store.DeleteAll();

    /// <summary>Has all values written to disk beside the game, which goes on at once.</summary>
    public static void Save() => Store.Save();

    /// <summary>Writes all values and returns once they are safe on disk; false when they are not.</summary>
    public static bool SaveNow() => Store.SaveNow();
}
