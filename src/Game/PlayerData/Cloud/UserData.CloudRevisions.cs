namespace SableFen.Game.PlayerData;

/// <summary>Which of the server's copies this profile goes with. It is saved with the profile, and never part of a copy.</summary>
public sealed partial class UserData
{
    /// <summary>Uploads in a row that nobody answered.</summary>
    private const int MostRevisions = 64;

    /// <summary>Copies from before the one that the server held last. After a power cut it may have one of them again.</summary>
    private const int MostFormer = 16;

    /// <summary>
    /// The copy that the server held last, by its revision, some from before it, and all that were sent since. An answer may be lost,
    /// so any of them may be there by now. The list is replaced, never changed.
    /// </summary>
    public List<string> CloudRevisions = [];

    internal void AddSentCopy(string revision)
    {
        List<string> sent = [.. CloudRevisions.Where(one => one != revision), revision];
        if (sent.Count > MostRevisions)
        {
            sent.RemoveAt(MostRevisions / 2); // Where a connection broke off, the first of them is the likeliest to have arrived.
        }

        CloudRevisions = sent;
    }

    /// <summary>The server holds one of them, and none from long before it can come back.</summary>
    internal void ConfirmCopy(string revision)
    {
        int place = CloudRevisions.IndexOf(revision);
        CloudRevisions = place < 0 ? [revision, .. CloudRevisions] : CloudRevisions[Math.Max(0, place - MostFormer)..]; // The list may have been too short.
    }
}
