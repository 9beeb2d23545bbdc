namespace SableFen.Game.Services;

public sealed class FBUserList
{
    public List<FBUserInfo> flist { get; } = [];

    /// <summary>It has been fetched from the network.</summary>
    public bool isCache { get; set; }

    /// <summary>Returns the new count.</summary>
    public int AddFriend(FBUserInfo ifo)
    {
        flist.Add(ifo);
        return flist.Count;
    }

    /// <summary>Only the first with that id.</summary>
    public bool RemoveFriend(string id) => flist.Find(friend => friend.fbId == id) is { } found && flist.Remove(found);

    public string ToDBString() => string.Concat(flist.Select(friend => $"{friend.fbId};"));
}
