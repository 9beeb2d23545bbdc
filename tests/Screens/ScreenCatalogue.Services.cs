/*
 * Lists the customer support, mail draft and friends cases. The friends cases go through
 * ShowFriends, which refills the friend lists on Sys before the screen reads them, except
 * "waiting", which opens the screen with false and no list.
 */
using SableFen.Game.Services;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    /// <summary>
    /// Used both as the draft's body and inside the case's ProperNames, so the two cannot drift
    /// apart.
    /// </summary>
    private const string DraftBody =
        "---------------------------------\nId :1234\nDevice: Desktop X64\nOS Version: Linux\nLang :German\nGame Lang :DE\nCountry :DE\nVersion: 1.0.0\n----------DO NOT DELETE----------";

    private static ScreenCase[] PlatformServices =>
        [
            Case<CustomerSupport>(screen => screen.Show()),
            Case<MailDraft>(screen => screen.Show("help@example.org", "[SABLE FEN] Other bug", DraftBody)) with
            {
                ProperNames = [$"help@example.org\n[SABLE FEN] Other bug\n\n{DraftBody}"],
            },
            Case<GuiFBEvent>(screen => ShowFriends(screen, [], joined: 2)),
            Case<GuiFBEvent>("friends", screen => ShowFriends(screen, FriendNames, joined: 6)) with
            {
                ProperNames = FriendNames,
            },
            Case<GuiFBEvent>("inviting", screen =>
            {
                ShowFriends(screen, FriendNames, joined: 6);
                // The boards are swapped by hand after the list is shown. Rows[1] needs at least
                // two names in the invitable list.
                screen.myFriendBoard.Object.Active = false;
                screen.invitableFriendBoard.Object.Active = true;
                screen.invitableFriendBoard.Rows[1].OnClickFriendItem();
            }) with
            {
                ProperNames = FriendNames,
            },
            Case<GuiFBEvent>("waiting", screen => screen.ShowFriendList(false)),
        ];

    private static string[] FriendNames => ["Marta Quill", "Old Tolliver", "Ines Harrow", "Bosun Pike", "Wren", "Dunstan"];

    private static void ShowFriends(GuiFBEvent screen, string[] names, int joined)
    {
        Sys.userData.friendlist = new();
        // Cleared because invitations picked in an earlier case would otherwise carry over.
        Sys.listToInviteByUniqueId.Clear();
        Sys.userData.numOfOtherFriend = joined;
        foreach (string name in names)
        {
            // The name serves as the id too, so names must differ to stay distinct.
            Sys.userData.friendlist.AddInfoToMyFriends(new(name, name, ""));
            Sys.userData.friendlist.AddInfoToInvitableList(new(name, name, ""));
        }

        screen.ShowFriendList(true);
    }
}
