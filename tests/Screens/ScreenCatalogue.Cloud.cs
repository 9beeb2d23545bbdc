/*
 * Builds the screen cases for the cloud save dialog and for the lists of the local games service.
 * The dialog reads the cloud copy from Sys, which is filled either directly, by ShowWithCloudCopy,
 * or through an encoded reply, by ShowWithForeignCopy. The list cases call LocalGamesService,
 * which opens the list itself, so their actions ignore the screen they are given.
 */
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Protocol;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Cloud =>
        [
            Case<SyncDataGui>(screen => ShowWithCloudCopy(screen, 24, -1, 1_234_567)),
            Case<SyncDataGui>("other", screen => ShowWithForeignCopy(screen)),
            Case<SyncDataGui>("empty", screen => ShowWithCloudCopy(screen, -1, -1, -1)),
            Case<GamesServiceList>(_ => new LocalGamesService().ShowLeaderboard(GPGSManager.CampaignLeaderboard)) with
            {
                ProperNames = ["1.  Marta Quill", "2.  Old Tolliver", "3.  Ines Harrow", "4.  Bosun Pike", "5.  Wren"],
            },
            Case<GamesServiceList>("empty", _ => new LocalGamesService().ShowAchievements()),
            Case<GamesServiceList>("achievements", _ => ShowAchievements()) with
            {
                ProperNames = ["Вы — Warden BF44."],
            },
        ];

    /// <summary>
    /// One service instance signs in, takes the reports and shows the list. Signing in comes first,
    /// with a short wait after it, so that the reports reach a service that has had time to finish.
    /// </summary>
    private static void ShowAchievements()
    {
        var service = new LocalGamesService();
        service.Authenticate(mayAsk: false, _ => { });
        ScreenCase.Pass(0.1f);
        foreach (
            string won in (string[])
                [
                    "goal1011",
                    "goal1021",
                    "goal111",
                    "gunmaster",
                    "anothertoy",
                    "collector1",
                    "region1",
                    "nothingcanstopme",
                    "shomethemoney",
                ]
        )
        {
            service.ReportProgress(won, 100f, _ => { });
        }

        // This goal is reported as a number of steps, 130, where the ones above are reported as a
        // full 100 percent.
        service.ReportSteps("kills2", 130, _ => { });
        service.ShowAchievements();
    }

    /// <summary>Another device has saved since.</summary>
    private static void ShowWithForeignCopy(SyncDataGui screen)
    {
        // Encodes a summary and decodes it again, so the dialog gets its data through the real
        // reply format. The first value travels as an integer and the next two as text, so the
        // types here have to match what HearOfForeignCopy reads.
        var summary = new FBEncode();
        summary.addInt(VKKeys.VK_RESP_KEY_INT_RESULT, 24);
        summary.addString(VKKeys.VK_RESP_KEY_INT_RESULT_02, "310");
        summary.addString(VKKeys.VK_RESP_KEY_INT_RESULT_03, "1234567");
        summary.addString(VKKeys.VK_RESP_KEY_COPY_REVISION, "other");
        Sys.HearOfForeignCopy(Reply.Decode(summary.toByteArray())!);
        screen.ShowMe();
    }

    /// <summary>
    /// Writes the three values straight into Sys before the dialog opens. The "empty" case passes
    /// -1 for all three.
    /// </summary>
    private static void ShowWithCloudCopy(SyncDataGui screen, int level, int gold, int cash)
    {
        (Sys.crtLevelOnCloud, Sys.crtGoldOnCloud, Sys.crtCashOnCloud) = (level, gold, cash);
        screen.ShowMe();
    }
}
