/*
 * Covers the social side of the game: rewards for friends who joined, the invitation board, the
 * text forms in which friend lists are kept, and the parsing of login answers. The outer tests
 * work on the map screen, set the user data by hand, open the friend list and then step time or
 * click. The nested class starts a game against the test server, because the count of joined
 * friends and the avatar pictures arrive as answers to web requests, and time must pass for them
 * to come in.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Tests.Net;
using SableFen.Game.Tests.Ui;
using SableFen.Game.Ui;
using SkiaSharp;

namespace SableFen.Game.Tests.Services;

public sealed class FriendTests : MapFixture
{
    private static GuiFBEvent Screen => Gui.guiFriendListEvent;

    private static FacebookFriendList Friends => Game.userData.friendlist;

    /// <summary>
    /// Each digit of the claimed text stands for one of four rewards. Two friends earn nothing, 12
    /// earn the first two and 25 all four. With 16 friends and the middle two already claimed, only
    /// the first is paid and the fourth is still out of reach.
    /// </summary>
    [Theory]
    [InlineData(2, "0000", "")]
    [InlineData(12, "0000", "10 20")]
    [InlineData(16, "0110", "10")]
    [InlineData(25, "0000", "10 20 30 40")]
    [InlineData(25, "1111", "")]
    public void Rewards_are_paid_one_a_click_and_once(int joined, string claimed, string expected)
    {
        Game.userData.numOfOtherFriend = joined;
        Game.userData.getRewardsFriendsInfo = [.. claimed.Select(mark => mark - '0')];
        Screen.CheckUpdateNotifier();
        // The mark is "1" whether one reward or four are waiting, so it signals that something can
        // be claimed and is not a count.
        Assert.Equal(expected == "" ? "" : "1", Gui.bigMap.notifierAddFriend);

        Screen.ShowFriendList(true);
        Run.StepFor(0.4f);
        List<int> paid = [];
        // A marker of -1 means nothing is left to claim. The limit of five makes a marker that
        // never gets there fail the comparison instead of hanging the test.
        while (Screen.currentMarker != -1 && paid.Count < 5)
        {
            int before = Game.payMoney;
            Click("BtnClaim");
            paid.Add(Game.payMoney - before);
        }

        int gold = Game.payMoney;
        // Claims once more past the button, to show that the handler itself pays nothing when no
        // reward is left.
        Screen.OnBtnClaimClick();
        Press(Key.Escape);
        Assert.Equal(
            (expected, gold, "", SubMapState.MAP_STATE_NONE),
            (string.Join(' ', paid), Game.payMoney, Gui.bigMap.notifierAddFriend, Game.subMapState)
        );
    }

    /// <summary>
    /// The lists never arrive here. After 29 seconds the screen is still waiting, and by 31 seconds
    /// it has given up with a message.
    /// </summary>
    [Fact]
    public void Lists_that_never_come_close_the_screen_and_the_map_asks_every_five_minutes()
    {
        Game.userData.numOfOtherFriend = 3;
        Screen.ShowFriendList(false);
        Run.StepFor(29f, 0.1f);
        Assert.False(VMessageBox.instance.IsOpen);
        Run.StepFor(2f, 0.1f);
        Assert.Contains(VUtil.GetString(5354), Texts());
        Click("BtnOK");
        Assert.Equal((false, ""), (Screen.IsOpen, Gui.bigMap.notifierAddFriend));
        // Brings the total to about 306 seconds, just past the five minutes after which the map
        // asks again and the mark returns.
        Run.StepFor(275f, 0.1f);
        Assert.Equal("1", Gui.bigMap.notifierAddFriend);
    }

    [Fact]
    public void Ticked_friends_enable_the_invitation_and_are_not_offered_again()
    {
        // The unique id comes from the picture's file name: u{id}_n.jpg gives "ua" for friend a.
        // That is why "ua" in the list below stands for a friend who was already invited.
        Array.ForEach(["a", "b", "c"], id => Friends.AddInfoToInvitableList(new(id, id, $"http://pictures/u{id}_n.jpg")));
        Game.listToInviteByUniqueId.Add("ua");
        Screen.ShowFriendList(true);
        FriendItemEvent board = Screen.invitableFriendBoard;
        (Screen.myFriendBoard.Object.Active, board.Object.Active) = (false, true);
        Run.StepFor(0.4f);
        Button invite = board.Object.Below("BtnInvite")!.Get<Button>()!;
        Assert.False(invite.IsInteractable);

        // Friend2 is clicked twice and ends unticked, which leaves only c to invite. Its unique id
        // joins the list of those already asked.
        Array.ForEach(["Friend2", "Friend3", "Friend2"], Click);
        Run.StepFor(0.1f);
        Assert.Equal(["c"], Game.facebookEventManager.facebookManager.listToInvite);
        Assert.Equal(["ua", "uc"], Game.listToInviteByUniqueId);
        Click("BtnInvite");
        Assert.Contains(VUtil.GetString(5233), Texts());
        // Rebuilding the board drops a and c by their unique ids, so b is the only row left.
        board.RefreshListInvitable();
        Assert.Equal("b", Assert.Single(board.Rows).friendId);
    }

    [Fact]
    public void The_records_keep_their_text_forms()
    {
        Friends.AddFriendIdToInvitedList("312");
        // An empty batch adds no id and no stray separator: the text goes from 312 straight to
        // 312;4;5.
        Friends.AddFriendIdToInvitedList([]);
        Friends.AddFriendIdToInvitedList(["4", "5"]);
        Assert.Equal(("312;4;5", true), (Friends.strInvitedList, Friends.IsIdAvailableInInvitedList("12")));

        Array.ForEach(["a", "b", "a"], id => Friends.AddInfoToInvitableList(new(id, id, "")));
        // Tuple items are evaluated from left to right, so both removals run before the text is
        // built. The list a, b, a loses only its first a and gives "b;a;", so duplicates are kept.
        Assert.Equal(
            (false, true, "b;a;"),
            (
                Friends.RemoveInfoFromInvitableList("x"),
                Friends.RemoveInfoFromInvitableList("a"),
                Friends.fbInvitableList.ToDBString()
            )
        );

        var best = new CaptureTrigger();
        // A result that merely equals the best so far does not replace it, so the first name
        // stays.
        Assert.Equal((true, false, "first"), (best.CheckCapture(10, "first"), best.CheckCapture(10, "second"), best.captureName));

        Assert.True(FacebookEventManager.isDeclinedPublishActionsPermission("""{"declined_permissions": ["publish_actions"]}"""));
        string[] logins =
        [
            "torn",
            """{"granted_permissions": ["email"]}""",
            """{"permissions": "email,publish_actions"}""",
            "{}",
        ];
        // Order matters, because the flag carries over from one login to the next. The last
        // answer, an empty object, leaves the true set by the one before it. Permissions may come
        // as an array or as comma-separated text.
        Assert.Equal(
            [false, false, true, true],
            logins
                .Select(login =>
                {
                    Game.facebookEventManager.checkPublishPermissionGranted(login);
                    return Game.isGrantedFacebookPublishActions;
                })
                .ToArray()
        );
    }

    public sealed class Online : DownloadingGame
    {
        [Fact]
        public void Friends_who_joined_are_counted_once()
        {
            Start();
            int told = 0;
            Game.NewFriendNotifications += () => told++;
            Array.ForEach(["me", "me", "me", "other"], Game.RegisterSmartInviteUser);
            Pass(1f);
            // The second question brings the same number, 3, and so raises no second notification;
            // the empty id changes nothing.
            foreach (string id in new[] { "me", "me", "" })
            {
                Game.AskSmartInviteUser(id);
                Pass(1f);
            }

            Assert.Equal((1, 3, 3), (told, Game.userData.numOfOtherFriend, Preferences.GetInt("numOfOtherFriend")));
        }

        [Fact]
        public void For_who_is_in_no_social_network_nothing_is_asked()
        {
            Start();
            // Starting the game may leave requests of its own in flight, so the test compares with
            // this number and not with zero.
            int before = Web.InFlight;
            Game.AskSmartInviteUser("");
            Assert.Equal(before, Web.InFlight);
            Game.AskSmartInviteUser("me");
            Assert.Equal(before + 1, Web.InFlight);
        }

        /// <summary>
        /// Loading stops at the first picture that does not come: after "gone" the third stays
        /// unloaded and the request remains open. A friend without a picture address goes before
        /// the invitable ones and blocks them in the same way.
        /// </summary>
        [Theory]
        [InlineData(false, "face face", "True True", false)]
        [InlineData(false, "face gone face", "True False False", true)]
        [InlineData(true, "face", "False", true)]
        public void Avatars_load_in_order_until_one_does_not_come(bool hasFriend, string files, string loaded, bool isWaiting)
        {
            using var face = new SKBitmap(4, 4);
            // Only face.png exists on the server, so an address ending in gone.png finds nothing.
            Server.Write("Server/Pictures/face.png", face.Encode(SKEncodedImageFormat.Png, 100).ToArray());
            Start();
            Array.ForEach(files.Split(' '), file =>
                Friends.AddInfoToInvitableList(new(file, file, $"http://{NetworkInfos.ContentHost}CDNImages/{file}.png"))
            );
            if (hasFriend)
            {
                Friends.AddInfoToMyFriends(new("1", "Wren", ""));
            }

            Game.facebookEventManager.LoadAllAvatars();
            for (int step = 0; step < 10; step++)
            {
                // Loading advances only when this is called. Each round gives half a second for a
                // download to finish before the next call looks at it.
                Game.facebookEventManager.UpdateLoadFriendAvatar();
                Pass(0.5f);
            }

            Assert.Equal(
                (loaded, isWaiting),
                (
                    string.Join(' ', Friends.fbInvitableList.flist.Select(one => one.avatarWasSeted())),
                    Game.facebookEventManager.requestLoadAvatar
                )
            );
        }
    }
}
