using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Services;

public enum FriendlistSubTab
{
    MyFriends,
    InvitableFriends,
}

/// <summary>The friend screen: the rewards for inviting on the left, a board of friends on the right.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/21FriendList")]
public sealed partial class GuiFBEvent : GameScreen
{
    /// <summary>Seconds.</summary>
    public const float GET_FRIENDLIST_TIMEOUT = 30f;

    private const int TextNoList = 5354;
    private const float LeftWidth = 290f;

    private Label loading = null!;
    private SceneObject goTabs = null!;
    private Button[] tabs = [];
    private Button btnBack = null!;
    private bool isWaitToLoadList;
    private float getFriendListTimer;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public override SubMapState MapState => SubMapState.MAP_STATE_FRIENDLIST;

    public FriendItemEvent myFriendBoard { get; private set; } = null!;

    public FriendItemEvent invitableFriendBoard { get; private set; } = null!;

    private static VSystem Game => VSystem.instance;

    private static FacebookFriendList Friends => Game.userData.friendlist;

    private static bool AreListsFetched => Friends.fbMyFriends.isCache && Friends.fbInvitableList.isCache;

    /// <param name="forceShowWithoutFB">Does not wait for the lists.</param>
    public void ShowFriendList(bool forceShowWithoutFB)
    {
        Open();
        goTabs.Active = false;
        TabMyFriend_Click();
        isWaitToLoadList = !AreListsFetched && !forceShowWithoutFB;
        if (!isWaitToLoadList)
        {
            ChildInit();
            return;
        }

        getFriendListTimer = 0f;
        loading.Object.Active = true;
        leftboardInfo.Active = false;
        myFriendBoard.HideOffer();
    }

    public void Hide() => Close();

    public void SetActiveBtnBack() => btnBack.Object.Active = true;

    public void TabMyFriend_Click()
    {
        myFriendBoard.Object.Active = tabs[1].IsInteractable = true;
        invitableFriendBoard.Object.Active = tabs[0].IsInteractable = false;
    }

    /// <summary>Inviting is left to the network's own dialog.</summary>
    public static void TabInvitableFriend_Click() => Game.facebookEventManager.OpenAppRequest(true);

    public void ChildInit()
    {
        loading.Object.Active = false;
        leftboardInfo.Active = true;
        CheckCurrentFriendToClaimRewards();
        FacebookManager network = Game.facebookEventManager.facebookManager;
        (network.listToInvite, network.listNameToInvite) = ([], []);
        myFriendBoard.Init(FriendlistSubTab.MyFriends, Friends.fbMyFriends);
        invitableFriendBoard.Init(FriendlistSubTab.InvitableFriends, Friends.fbInvitableList);
    }

    public void OnBtnExitClick()
    {
        CheckUpdateNotifier();
        if (Game.curSceneID != SceneID.Map)
        {
            Game.gameNextState = GameState.GAME_STATE_LOADING_MAP;
        }
        else
        {
            Hide();
        }

        if (VTutorialManager.isActiveTutorial2)
        {
            VTutorialManager.CompleteTutorial2();
            Game.SaveGame();
        }
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Friends"), 740f, 480f);
        btnBack = frame.AddCloseButton(OnBtnExitClick);
        BuildRewards(frame.Object, frame.Content.LeftPart(LeftWidth));

        Area right = frame.Content.WithoutLeft(LeftWidth + Metrics.Inset);
        myFriendBoard = FriendItemEvent.Add(frame.Object, "MyFriends", right, FriendlistSubTab.MyFriends);
        invitableFriendBoard = FriendItemEvent.Add(frame.Object, "InvitableFriends", right, FriendlistSubTab.InvitableFriends);
        goTabs = frame
            .Object.AddGroup("Tabs", right.TopPart(Metrics.TouchSize).Move(0f, 50f).WithoutRight(Metrics.TouchSize))
            .Object;
        Area[] places = goTabs.Room().Columns(2, Metrics.Hair);
        tabs =
        [
            goTabs.AddButton("TabMyFriend", Say("Friends"), places[0], TabMyFriend_Click),
            goTabs.AddButton("TabInvitableFriend", Say("Invite"), places[1], TabInvitableFriend_Click),
        ];
        loading = frame.Object.AddLabel(
            "Loading",
            Say("Loading..."),
            TypeScale.Heading,
            frame.Content,
            Palette.Ash,
            TextAlign.Centre
        );
        ListenForLife(LoadingManager.instance, nameof(LoadingManager.LoadingSceneStart), Hide);
    }

    protected override void OnBack() => OnBtnExitClick();

    protected override void FixedStep()
    {
        if (!isWaitToLoadList)
        {
            return;
        }

        getFriendListTimer += Clock.FixedDelta;
        if (AreListsFetched)
        {
            isWaitToLoadList = false;
            ChildInit();
        }
        else if (getFriendListTimer > GET_FRIENDLIST_TIMEOUT)
        {
            isWaitToLoadList = loading.Object.Active = false;
            VSystem.Tell(VUtil.GetString(TextNoList), Hide);
        }
    }
}
