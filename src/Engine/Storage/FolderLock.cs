namespace SableFen.Engine;

/// <summary>
/// Two games that write to the same player's files would each undo what the other saved. A file in the folder itself is held open
/// for the first alone, so it does not matter by which path they came or what else they share; the system lets go of it when the
/// process ends, however it ends. The file stays: deleted, it would leave each of two games with one of its own.
/// </summary>
public sealed class FolderLock : IDisposable
{
    private const string Name = "in-use.lock";
    private const int RetryInterval = 50;

    private readonly FileStream? file;

    /// <param name="timeout">Milliseconds to wait for another game: one that was just closed may still be saving.</param>
    public FolderLock(string folder, int timeout = 0)
    {
        try
        {
            Directory.CreateDirectory(folder);
            while (file == null)
            {
                try
                {
                    file = new FileStream(
                        Path.Combine(folder, Name),
                        FileMode.OpenOrCreate,
                        FileAccess.ReadWrite,
                        FileShare.None
                    );
                }
                catch (IOException refusal) when (IsHeldByAnother(refusal))
                {
                    if (timeout <= 0)
                    {
                        return;
                    }

                    Thread.Sleep(RetryInterval);
                    timeout -= RetryInterval;
                }
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Whether another game is open cannot be known: {error.Message}");
        }

        IsFirst = true;
    }

    /// <summary>Nobody else has locked the folder.</summary>
    public bool IsFirst { get; }

    public void Dispose() => file?.Dispose();

    /// <summary>ERROR_SHARING_VIOLATION on Windows; EWOULDBLOCK, which is 11 on Linux and 35 on macOS.</summary>
    private static bool IsHeldByAnother(IOException refusal) =>
        (refusal.HResult & 0xFFFF)
        == (
            OperatingSystem.IsWindows() ? 32
            : OperatingSystem.IsMacOS() ? 35
            : 11
        );
}
