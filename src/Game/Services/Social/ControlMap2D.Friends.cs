using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

public sealed partial class ControlMap2D
{
    private const float INVITE_FRIEND_TIME = 300f;

    private float inviteFriendTime = INVITE_FRIEND_TIME;

    /// <summary>"1" while an invite reward waits. It is the badge for a door to the friend screen, which this version does not show.</summary>
    public string notifierAddFriend { get; set; } = "";

    private void UpdateNotiInviteFriend()
    {
        if (inviteFriendTime > 0f)
        {
            inviteFriendTime -= Clock.Delta;
        }
        else
        {
            inviteFriendTime = INVITE_FRIEND_TIME;
            GuiManager.instance.guiFriendListEvent.CheckUpdateNotifier();
        }
    }
}
