using SableFen.Game.Services;

namespace SableFen.Game.Core;

/// <summary>The social buttons, and invitations as the game server counts them.</summary>
public sealed partial class VSystem
{
    public bool isGrantedFacebookPublishActions;

    public FacebookEventManager facebookEventManager => field ??= Object.Add<FacebookEventManager>();

    public void FBGetFriendClick() => FBAddFriendClick(true);

    public void FBAddFriendClick(bool autologin) =>
        ExecuteFunctionWithNetworkStatus(() => facebookEventManager.AddFriend(autologin));

    /// <summary>The action of the daily quest that asks for an invitation.</summary>
    public void FBAddFriendBtnClick()
    {
        CallNewFriendNotifications();
        FBAddFriendClick(false);
    }
}
