using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Services;

/// <summary>Gold for friends: four markers, claimed one by one in their order.</summary>
public sealed partial class GuiFBEvent
{
    private const int TextFriends = 5350;

    private static readonly (int Friends, int Gold)[] INVITE_FRIEND_MARKER = [(3, 10), (10, 20), (15, 30), (20, 40)];

    private SceneObject leftboardInfo = null!,
        rewardInfo = null!;
    private SceneObject[] friendMarker = [];
    private Label currentProgress = null!,
        totalRequest = null!,
        rewardAmount = null!;
    private Meter UIProgress = null!;
    private Button claimButton = null!;

    /// <summary>The marker that can be claimed; -1 for none.</summary>
    public int currentMarker { get; private set; } = -1;

    /// <summary>Friends in the game, and invited ones whose joining the server has reported.</summary>
    public static int currentNumOfFriend =>
        (int)Math.Min((long)Friends.CountMyFriendList() + Game.userData.numOfOtherFriend, int.MaxValue);

    private static int[] Claimed => Game.userData.getRewardsFriendsInfo;

    /// <summary>Refreshes the rewards, and says whether one can be claimed.</summary>
    public bool CheckCurrentFriendToClaimRewards()
    {
        int goal = INVITE_FRIEND_MARKER[^1].Friends;
        int next = Array.FindIndex(Claimed, 0, INVITE_FRIEND_MARKER.Length, claim => claim == 0);
        currentMarker = next >= 0 && INVITE_FRIEND_MARKER[next].Friends <= currentNumOfFriend ? next : -1;
        currentProgress.Text = $"{Math.Min(goal, currentNumOfFriend)}";
        totalRequest.Text = $"/ {goal}";
        UIProgress.Value = Math.Min(1f, (float)currentNumOfFriend / goal);
        rewardAmount.Text = $"{INVITE_FRIEND_MARKER[next >= 0 ? next : ^1].Gold}";
        foreach ((int index, SceneObject marker) in friendMarker.Index())
        {
            marker.Active = Claimed[index] == 0;
            marker.Child("Friends")!.Get<Label>()!.Color =
                INVITE_FRIEND_MARKER[index].Friends <= currentNumOfFriend ? Palette.Signal : Palette.Ash;
        }

        rewardInfo.Active = claimButton.Object.Active = next >= 0;
        claimButton.IsInteractable = currentMarker != -1;
        return currentMarker != -1;
    }

    /// <summary>Friends that the server reports in answer to this count from the next check on.</summary>
    public bool NeedToGetReward()
    {
        Game.AskSmartInviteUser(GetSocialManager.Instance.currentUserInfo.guid);
        return CheckCurrentFriendToClaimRewards();
    }

    public void CheckUpdateNotifier() => GuiManager.instance.bigMap.notifierAddFriend = NeedToGetReward() ? "1" : "";

    public void OnBtnClaimClick()
    {
        if (currentMarker == -1 || Claimed[currentMarker] != 0)
        {
            return;
        }

        int gold = INVITE_FRIEND_MARKER[currentMarker].Gold;
        Claimed[currentMarker] = 1;
        Game.AddPayMoney(gold);
        Game.SaveGameLocal();
        TrackingManager.LogReceiveGold(GoldReceivedSource.INVITE_FRIENDS, gold, LogDashboard.FACEBOOK);
        CheckCurrentFriendToClaimRewards();
    }

    private void BuildRewards(SceneObject parent, Area place)
    {
        const float MarkerHeight = 38f;
        leftboardInfo = parent.AddGroup("leftboardInfo", place).Object;
        Area room = leftboardInfo.Room();
        currentProgress = leftboardInfo.AddLabel(
            "currentProgress",
            "",
            TypeScale.BigFigure,
            room.TopPart(56f).LeftPart(140f),
            align: TextAlign.Right
        );
        totalRequest = leftboardInfo.AddLabel(
            "totalRequest",
            "",
            TypeScale.Heading,
            room.TopPart(56f).WithoutLeft(148f),
            Palette.Ash
        );
        UIProgress = leftboardInfo.AddMeter(
            "UIProgress",
            room.WithoutTop(60f).TopPart(12f),
            0f,
            Palette.Signal,
            INVITE_FRIEND_MARKER[^1].Friends
        );
        friendMarker =
        [
            .. INVITE_FRIEND_MARKER.Select(
                (marker, index) =>
                {
                    Area line = room.WithoutTop(88f + index * (MarkerHeight + Metrics.Hair)).TopPart(MarkerHeight);
                    SceneObject row = leftboardInfo.AddPlate($"Marker{index}", "well", line).Object;
                    Area inside = row.Room().Inset(Metrics.Gap, 0f);
                    row.AddLabel(
                        "Friends",
                        string.Format(VUtil.GetString(TextFriends), marker.Friends),
                        TypeScale.Strong,
                        inside.WithoutRight(70f)
                    );
                    AddGold(row, inside.RightPart(62f)).Text = $"{marker.Gold}";
                    return row;
                }
            ),
        ];

        Area foot = room.BottomPart(DialogFrame.ButtonHeight);
        rewardInfo = leftboardInfo.AddGroup("rewardInfo", foot.Move(0f, 54f).Inset(Metrics.Gap, 6f)).Object;
        rewardInfo.AddLabel("Title", Say("REWARD"), TypeScale.Caption, rewardInfo.Room().WithoutRight(70f), Palette.Ash);
        rewardAmount = AddGold(rewardInfo, rewardInfo.Room().RightPart(62f));
        claimButton = leftboardInfo.AddButton("BtnClaim", Say("CLAIM"), foot, OnBtnClaimClick, ButtonKind.Primary);
    }

    private static Label AddGold(SceneObject parent, Area place)
    {
        parent.AddIcon("Icon", "gold", place.LeftPart(Metrics.IconSmall).Centre(Metrics.IconSmall, Metrics.IconSmall));
        return parent.AddLabel("Gold", "", TypeScale.Figure, place.WithoutLeft(Metrics.IconSmall), align: TextAlign.Right);
    }
}
