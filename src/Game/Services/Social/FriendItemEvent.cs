using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Services;

/// <summary>A board of the friend screen: a row for each friend, and a button below.</summary>
public sealed class FriendItemEvent : Component
{
    private const int TextOffline = 5233;
    private const int TextNobodyToInvite = 5241;
    private const int TextNoFriends = 5388;
    private const float RowHeight = 56f;

    /// <summary>So many rows need no scrolling.</summary>
    private const int RowsInView = 5;

    private readonly List<FriendItem> listFriendItem = [];
    private ScrollView MyPanel = null!;
    private Label emptyWarning = null!;
    private Button buttonInvite = null!;
    private FriendlistSubTab curTab;
    private bool isCached;

    public IReadOnlyList<FriendItem> Rows => listFriendItem;

    private static VSystem Game => VSystem.instance;

    private static FacebookManager Network => Game.facebookEventManager.facebookManager;

    private bool Invites => curTab == FriendlistSubTab.InvitableFriends;

    public static FriendItemEvent Add(SceneObject parent, string name, Area place, FriendlistSubTab tab) =>
        parent.AddGroup(name, place).Object.Add<FriendItemEvent>(board => board.Build(tab));

    /// <summary>The rows are made once; who has been invited already gets none on the invitable board.</summary>
    public void Init(FriendlistSubTab tab, FBUserList list)
    {
        curTab = tab;
        if (!isCached)
        {
            Remove(_ => true);
            foreach ((int index, FBUserInfo friend) in list.flist.Index())
            {
                if (!Invites || !Game.listToInviteByUniqueId.Contains(VUtil.ParseUniqueIdFromAvatarUrlFB(friend.fbAvatarUrl)))
                {
                    var row = FriendItem.Add(MyPanel.Content, $"Friend{index + 1}", PlaceOf(index));
                    row.Init(friend.fbId, friend.fbName, friend.fbAvatarUrl, tab, index);
                    listFriendItem.Add(row);
                }
            }

            MyPanel.CanDrag = Invites || list.flist.Count > RowsInView;
            isCached = list.flist.Count > 0;
        }

        // The warning lies where the rows do, so it gives way to them.
        emptyWarning.Object.Active = listFriendItem.Count == 0;
        emptyWarning.Text = Network.IsLoggedIn() ? "" : VUtil.GetString(Invites ? TextNobodyToInvite : TextNoFriends);
        buttonInvite.Object.Active = Invites || !Network.IsLoggedIn();
        buttonInvite.IsInteractable = !Invites;
        Show();
    }

    public void Show()
    {
        listFriendItem.ForEach(row => row.Show());
        LayOut();
    }

    /// <summary>While the lists are awaited.</summary>
    public void HideOffer() => buttonInvite.Object.Active = emptyWarning.Object.Active = false;

    /// <summary>Takes the ticked rows away.</summary>
    public void RefreshListInvitable()
    {
        Remove(row => Network.listNameToInvite.Contains(row.Object.Name));
        LayOut();
    }

    /// <summary>No invitation is sent in this version.</summary>
    public void OnBtnInviteClick()
    {
        if (buttonInvite.IsInteractable && !Game.isNetworkAvailable)
        {
            VSystem.Tell(VUtil.GetString(TextOffline), title: "");
        }
    }

    public void OnBtnLoginFBClick() =>
        Game.ExecuteFunctionWithNetworkStatus(() =>
        {
            isCached = false;
            Game.FBGetFriendClick();
        });

    protected override void FixedStep()
    {
        if (Invites)
        {
            buttonInvite.IsInteractable = Network.listToInvite.Count > 0;
        }
    }

    private void Build(FriendlistSubTab tab)
    {
        curTab = tab;
        Area rows = Object.Room().WithoutBottom(DialogFrame.ButtonHeight + Metrics.Gap);
        MyPanel = Object.AddScroll("MyPanel", rows);
        emptyWarning = Object.AddText("emptyWarning", "", rows.Centre(rows.Width - 2f * Metrics.Margin, 70f), Palette.Ash);
        emptyWarning.Align = TextAlign.Centre;
        Area foot = Object.Room().BottomPart(DialogFrame.ButtonHeight);
        buttonInvite = Invites
            ? Object.AddButton("BtnInvite", Say("Invite"), foot, OnBtnInviteClick)
            : Object.AddButton("BtnLoginFB", Say("Find friends"), foot, OnBtnLoginFBClick);
    }

    private Area PlaceOf(int row) => MyPanel.Content.Room().TopPart(RowHeight).Move(0f, -row * (RowHeight + Metrics.Hair));

    private void LayOut()
    {
        foreach ((int index, FriendItem row) in listFriendItem.Index())
        {
            row.MoveTo(PlaceOf(index));
        }

        MyPanel.Reset();
    }

    private void Remove(Predicate<FriendItem> isGone)
    {
        List<FriendItem> gone = listFriendItem.FindAll(isGone);
        listFriendItem.RemoveAll(isGone);
        gone.ForEach(row => row.Object.DestroyNow());
    }
}
