namespace SableFen.Game.Services;

public enum GPGSResult
{
    FAILED,
    SUCCESS,
}

/// <summary>
/// Saved games in the player's account. They are switched off in this version, for the profile's copy lies on the game server:
/// nothing is handed over, and the service never answers.
/// </summary>
public sealed partial class GPGSManager
{
    private Action<GPGSResult>? saveCloudCallback;
    private Action<GPGSResult, string>? loadCloudCallback;

    /// <param name="callback">Waits in place of the last one.</param>
    public void SaveToCloud(string? data, Action<GPGSResult> callback)
    {
        if (string.IsNullOrEmpty(data))
        {
            callback(GPGSResult.FAILED);
        }
        else
        {
            saveCloudCallback = callback;
        }
    }

    public void LoadFromCloud(Action<GPGSResult, string> callback) => loadCloudCallback = callback;

    public void OnStateLoaded(bool success, int slot, byte[]? data)
    {
        bool isThere = success && data is { Length: > 0 };
        loadCloudCallback?.Invoke(
            isThere ? GPGSResult.SUCCESS : GPGSResult.FAILED,
            isThere ? System.Text.Encoding.UTF8.GetString(data!) : ""
        );
    }

    public void OnStateSaved(bool success, int slot) =>
        saveCloudCallback?.Invoke(success ? GPGSResult.SUCCESS : GPGSResult.FAILED);
}
