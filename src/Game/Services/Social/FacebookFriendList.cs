using SableFen.Game.Services;

namespace SableFen.Game.PlayerData;

/// <summary>The player's friends in the social network. Only the ids of the invited are stored.</summary>
public sealed class FacebookFriendList
{
    /// <summary>Ids of invited friends, joined by ";".</summary>
    public string strInvitedList = "";

    public FBUserList fbInvitableList { get; } = new();

    /// <summary>Those who play the game.</summary>
    public FBUserList fbMyFriends { get; } = new();

    public int GetInvitableListSize() => fbInvitableList.flist.Count;

    public int CountMyFriendList() => fbMyFriends.flist.Count;

    public int AddInfoToMyFriends(FBUserInfo ifo) => fbMyFriends.AddFriend(ifo);

    public int AddInfoToInvitableList(FBUserInfo ifo) => fbInvitableList.AddFriend(ifo);

    public bool RemoveInfoFromInvitableList(string id) => fbInvitableList.RemoveFriend(id);

    public void AddFriendIdToInvitedList(string id) => strInvitedList += strInvitedList == "" ? id : $";{id}";

    public void AddFriendIdToInvitedList(IReadOnlyList<string>? Ids)
    {
        if (Ids is { Count: > 0 })
        {
            AddFriendIdToInvitedList(string.Join(';', Ids));
        }
    }

    /// <summary>Anywhere in the text: 12 is found in 312.</summary>
    public bool IsIdAvailableInInvitedList(string id) => strInvitedList.Contains(id, StringComparison.Ordinal);
}
