/*
 * Walks two lists with one index and one waiting flag. LoadAllAvatars raises the request, and
 * repeated calls to UpdateLoadFriendAvatar move it on, starting at most one download at a time.
 * The callback from AwaitAvatarOf clears the flag and advances the index. When the friends are
 * done the index starts over for the invitable list, and the end of that list drops the request.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Services;

/// <summary>Loads avatars one at a time: the friends', then those of whom the player can invite. One that does not come holds up the rest.</summary>
public sealed partial class FacebookEventManager
{
    private const int AvatarSize = 160;
    private const int NotStarted = -1;

    private bool isAllFriendlistAvatarLoaded,
        waitForCurrentLoad;
    /// <summary>
    /// Position in whichever list is being loaded; isAllFriendlistAvatarLoaded tells which one.
    /// </summary>
    private int indexToLoad = NotStarted;

    public bool requestLoadAvatar { get; private set; }

    private static FacebookFriendList Friends => VSystem.instance.userData.friendlist;

    public void LoadAllAvatars()
    {
        requestLoadAvatar = true;
        // With no friends the first stage is skipped; a stage already finished stays finished.
        isAllFriendlistAvatarLoaded |= Friends.CountMyFriendList() == 0;
    }

    /// <summary>One step of the loader.</summary>
    public void UpdateLoadFriendAvatar()
    {
        if (!requestLoadAvatar)
        {
            return;
        }

        // Turns NotStarted into 0, both at the first step and after the change from friends to
        // invitable people.
        indexToLoad = Math.Max(0, indexToLoad);
        if (isAllFriendlistAvatarLoaded)
        {
            LoadInvitableAvatarIdx();
        }
        else
        {
            LoadFriendAvatarIdx();
        }
    }

    /// <param name="callback">Gets no picture when the file is none, and is not called when the download fails.</param>
    public void LoadPictureWithUrl(string url, string id, Action<Texture?, string> callback) =>
        StartRoutine(LoadPictureEnumerator(url, id, callback));

    private static IEnumerator<Wait> LoadPictureEnumerator(string url, string id, Action<Texture?, string> callback)
    {
        // The request stays open across the wait and is disposed when the routine ends.
        using var request = WebRequest.Get(url);
        yield return Wait.Until(() => request.IsDone);
        if (request.Error == null)
        {
            callback(Picture.Decode(request.Bytes), id);
        }
        else
        {
            CDebug.Log("Load Avatar Fail");
        }
    }

    private void LoadFriendAvatarIdx()
    {
        if (indexToLoad >= Friends.CountMyFriendList())
        {
            (isAllFriendlistAvatarLoaded, indexToLoad, waitForCurrentLoad) = (true, NotStarted, false);
        }
        else if (!waitForCurrentLoad)
        {
            FBUserInfo friend = Friends.fbMyFriends.flist[indexToLoad];
            // The callback argument is built before the call is made, so the waiting flag is
            // already up when the request starts.
            LoadPictureAPI(VUtil.GetPictureURL(friend.fbId, AvatarSize, AvatarSize), friend.fbId, AwaitAvatarOf(friend));
        }
    }

    private void LoadInvitableAvatarIdx()
    {
        if (indexToLoad >= Friends.GetInvitableListSize())
        {
            // The index is kept, so a later LoadAllAvatars goes on from here and picks up people
            // appended since.
            requestLoadAvatar = false;
        }
        else if (!waitForCurrentLoad)
        {
            FBUserInfo friend = Friends.fbInvitableList.flist[indexToLoad];
            LoadPictureWithUrl(friend.fbAvatarUrl, friend.fbId, AwaitAvatarOf(friend));
        }
    }

    /// <summary>
    /// Raises the flag at once, not when the callback runs. A null picture leaves the avatar unset
    /// but still moves on: after entry 0 the index is 1 either way.
    /// </summary>
    private Action<Texture?, string> AwaitAvatarOf(FBUserInfo friend)
    {
        waitForCurrentLoad = true;
        return (picture, _) =>
        {
            if (picture != null)
            {
                friend.setAvatar(picture);
            }

            waitForCurrentLoad = false;
            indexToLoad++;
        };
    }
}
