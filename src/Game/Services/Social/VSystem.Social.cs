using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Protocol;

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

    public void ActivityBtnClick() => ExecuteFunctionWithNetworkStatus(GetSocialManager.Instance.ShowActivities);

    /// <summary>The server tells of each friend who has joined once, so its number is added up and saved at once.</summary>
    public void AskSmartInviteUser(string myFacebookId) => SendSmartInvite(VKCmd.VK_CMD_ASK_SMART_INVITE, myFacebookId, reply =>
        {
            if (reply?.getInt(VKKeys.VK_RESP_KEY_INT_RESULT, 0) is > 0 and int joined)
            {
                CallNewFriendNotifications();
                AddToTotal(ref userData.numOfOtherFriend, joined);
                SaveGameLocal();
                CDebug.Log($"Ask smart invite user success!: {userData.numOfOtherFriend}");
            }
        });

    public void RegisterSmartInviteUser(string friendFacebookId) =>
        SendSmartInvite(VKCmd.VK_CMD_REGISTER_SMART_INVITE, friendFacebookId, reply =>
            CDebug.Log($"Register Smart Invite Success? {reply != null}")
        );

    /// <param name="socialId">Empty while no social network knows the player: then there is nobody to ask for.</param>
    /// <param name="answered">Gets nothing unless the command succeeded.</param>
    private void SendSmartInvite(int command, string socialId, Action<FBDecode?> answered)
    {
        if (socialId == "")
        {
            answered(null);
            return;
        }

        var request = new FBEncode();
        request.addString(VKKeys.VK_PROTOCOL_KEY_USER_ID, socialId);
        Net.HttpClient.instance?.SendCmd(command, request.toByteArray(), (code, data) =>
            answered(this.Exists() ? Reply.OfSuccess(code, data) : null)
        );
    }
}
