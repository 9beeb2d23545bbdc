using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Services;

/// <summary>A friend's row. On the invitable board a click ticks him for an invitation.</summary>
public sealed class FriendItem : Component
{
    private const float AvatarSize = 42f;

    private Label friendName = null!,
        initial = null!;
    private Picture friendAvatar = null!;
    private SceneObject checkboxUncheck = null!,
        checkboxChecked = null!;
    private string friendIdFromAvatarUrl = "";
    private int idxOfList = -1;
    private FriendlistSubTab currentTab;

    public string friendId { get; private set; } = "";

    public string friendAvatarUrl { get; private set; } = "";

    public bool isChecked { get; private set; }

    public bool isAvatarLoaded => friendAvatar.Texture != null;

    private bool isClickableCell => currentTab == FriendlistSubTab.InvitableFriends;

    public static FriendItem Add(SceneObject parent, string name, Area place) =>
        parent.AddCard(name, place).Object.Add<FriendItem>(row => row.Build());

    public void Init(string idOfFriend, string nameOfFriend, string avatarOfFriend, FriendlistSubTab cTab, int idx)
    {
        SetIdAndAvatarUrl(idOfFriend, avatarOfFriend);
        (currentTab, idxOfList) = (cTab, idx);
        friendName.Text = nameOfFriend;
        initial.Text = System.Globalization.StringInfo.GetNextTextElement(nameOfFriend);
        if (isClickableCell && avatarOfFriend != "")
        {
            friendIdFromAvatarUrl = VUtil.ParseUniqueIdFromAvatarUrlFB(avatarOfFriend);
        }
    }

    public void SetIdAndAvatarUrl(string id, string avatarUrl) => (friendId, friendAvatarUrl) = (id, avatarUrl);

    public void Show()
    {
        Object.Active = true;
        isChecked = false;
        ToggleCheckbox(true);
    }

    /// <param name="isInit">Only draws the box as it is.</param>
    public void ToggleCheckbox(bool isInit)
    {
        isChecked ^= isClickableCell && !isInit;
        checkboxUncheck.Active = isClickableCell && !isChecked;
        checkboxChecked.Active = isClickableCell && isChecked;
    }

    public void OnClickFriendItem()
    {
        if (isClickableCell)
        {
            ToggleCheckbox(false);
            HandleAddOrRemoveId(friendId, friendIdFromAvatarUrl, !isChecked);
        }
    }

    /// <param name="action">True takes him off the selection.</param>
    public void HandleAddOrRemoveId(string id, string uniqueId, bool action)
    {
        FacebookManager network = VSystem.instance.facebookEventManager.facebookManager;
        Apply(network.listToInvite, id);
        Apply(VSystem.instance.listToInviteByUniqueId, uniqueId);
        Apply(network.listNameToInvite, Object.Name);
        CDebug.Log($"List counter = {network.listToInvite.Count}");

        void Apply(List<string> list, string entry)
        {
            if (action)
            {
                list.Remove(entry);
            }
            else if (!list.Contains(entry))
            {
                list.Add(entry);
            }
        }
    }

    protected override void FixedStep()
    {
        FacebookFriendList friends = VSystem.instance.userData.friendlist;
        FBUserList list = isClickableCell ? friends.fbInvitableList : friends.fbMyFriends;
        if (!isAvatarLoaded && list.flist.ElementAtOrDefault(idxOfList)?.avatar is { } avatar)
        {
            friendAvatar.Texture = avatar;
            friendAvatar.Object.Active = true;
            initial.Object.Active = false;
        }
    }

    private void Build()
    {
        Object.Get<Button>()!.Clicked += OnClickFriendItem;
        Area room = Object.Room().Inset(Metrics.Small, 0f);
        Area face = room.LeftPart(AvatarSize).Centre(AvatarSize, AvatarSize);
        Object.AddFill("Ground", face, Palette.Night);
        initial = Object.AddLabel("Initial", "", TypeScale.Heading, face, Palette.Sea, TextAlign.Centre);
        friendAvatar = Object.AddPicture("Avatar", face);
        friendAvatar.Object.Active = false;
        friendName = Object.AddLabel(
            "Name",
            "",
            TypeScale.Strong,
            room.WithoutLeft(AvatarSize + Metrics.Gap).WithoutRight(Metrics.TouchSize)
        );
        Area box = room.RightPart(Metrics.TouchSize).Centre(Metrics.IconSmall, Metrics.IconSmall);
        checkboxUncheck = Object.AddPlate("Unchecked", "well", box).Object;
        checkboxChecked = Object.AddSymbol("Checked", "check", box, Palette.Signal).Object;
    }
}
