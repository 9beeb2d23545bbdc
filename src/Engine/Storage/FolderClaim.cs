using System.Security.Cryptography;
using System.Text;

namespace SableFen.Engine;

/// <summary>
/// Two games that write to the same player's files would each undo what the other saved. The system knows of this claim
/// as long as its process lives, however that ends.
/// </summary>
public sealed class FolderClaim : IDisposable
{
    private readonly Mutex? mark;

    public FolderClaim(string folder)
    {
        byte[] name = SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder)));
        try
        {
            mark = new Mutex(false, $@"Global\{Convert.ToHexStringLower(name, 0, 16)}", out bool isFirst);
            IsFirst = isFirst;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or WaitHandleCannotBeOpenedException)
        {
            Log.Warning($"Whether another game is open cannot be known: {error.Message}");
            IsFirst = true;
        }
    }

    /// <summary>Nobody else had claimed the folder.</summary>
    public bool IsFirst { get; }

    public void Dispose() => mark?.Dispose();
}
