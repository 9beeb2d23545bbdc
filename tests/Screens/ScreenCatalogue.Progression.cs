/*
 * Lists the rank-up screen and the quest banner; the former needs the player's level in place
 * before it opens.
 */
using SableFen.Game.Progression;
using SableFen.Game.Progression.Ranks;
using SableFen.Game.Ui;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Progression =>
        [
            Case<UnlockItemUI>(RankUp) with
            {
                Settles = 2f,
            },
            Case<VNofitication>(banner => banner.ShowQuest(UiScreen.Say("Completed"), UiScreen.Say("Head kills"))),
        ];

    private static void RankUp(UnlockItemUI screen)
    {
        // Must precede RankUp, so that the promotion starts from level 12.
        Sys.userData.level = 12;
        Sys.RankUp();
        screen.ShowMe();
    }
}
