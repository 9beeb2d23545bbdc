using System.Security.Cryptography;
using System.Text;

namespace SableFen.Engine;

/// <summary>
/// Two games that write to the same player's files would each undo what the other saved. The system knows of this claim
/// as long as its process lives, however that ends.
/// </summary>
public sealed class FolderClaim : IDisposable
{
    private const int LookAgainAfter = 50;

    private readonly Mutex? mark;

    /// <param name="patience">Milliseconds to wait for another game: one that was just closed may still be saving.</param>
    public FolderClaim(string folder, int patience = 0)
    {
        string name = $@"Global\{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))), 0, 16)}";
        try
        {
            for (; ; patience -= LookAgainAfter)
            {
                mark = new Mutex(false, name, out bool isFirst);
                IsFirst = isFirst;
                if (isFirst || patience <= 0)
                {
                    return;
                }

                mark.Dispose();
                Thread.Sleep(LookAgainAfter);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or WaitHandleCannotBeOpenedException)
        {
            Log.Warning($"Whether another game is open cannot be known: {error.Message}");
            IsFirst = true;
        }
    }

    /// <summary>Nobody else has claimed the folder.</summary>
    public bool IsFirst { get; }

    public void Dispose() => mark?.Dispose();
}
