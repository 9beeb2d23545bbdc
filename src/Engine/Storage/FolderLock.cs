using System.Security.Cryptography;
using System.Text;

namespace SableFen.Engine;

/// <summary>
/// Two games that write to the same player's files would each undo what the other saved. The system holds this named mutex
/// as long as its process lives, however that ends.
/// </summary>
public sealed class FolderLock : IDisposable
{
    private const int RetryInterval = 50;

    private readonly Mutex? mutex;

    /// <param name="timeout">Milliseconds to wait for another game: one that was just closed may still be saving.</param>
    public FolderLock(string folder, int timeout = 0)
    {
        string name =
            $@"Global\{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))), 0, 16)}";
        try
        {
            for (; ; timeout -= RetryInterval)
            {
                mutex = new Mutex(false, name, out bool isFirst);
                IsFirst = isFirst;
                if (isFirst || timeout <= 0)
                {
                    return;
                }

                mutex.Dispose();
                Thread.Sleep(RetryInterval);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or WaitHandleCannotBeOpenedException)
        {
            Log.Warning($"Whether another game is open cannot be known: {error.Message}");
            IsFirst = true;
        }
    }

    /// <summary>Nobody else has locked the folder.</summary>
    public bool IsFirst { get; }

    public void Dispose() => mutex?.Dispose();
}
