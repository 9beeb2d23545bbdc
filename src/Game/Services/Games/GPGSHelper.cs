/*
 * Signs the player in by itself after the logos and then looks for a cloud copy of the profile.
 * HearOfCloudCopy sorts the answer: a profile in step with its copy is only checked for a foreign
 * one, while any other may lead to the question whether to load. That question waits in a polling
 * routine until the menu is free, or becomes a flag once the game has moved on to a map. Two
 * preferences carry over to later starts, the failed sign-ins and the refusal.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using SableFen.Protocol;

namespace SableFen.Game.Services;

/// <summary>Signs in once, shortly after the logos, and offers the cloud copy to a player whose profile is not in step with it.</summary>
public sealed class GPGSHelper : Component
{
    /// <summary>Counts failed automatic sign-ins.</summary>
    public const string KEY_IGNORE_AUTO_LOGIN = "GPGSAutoLogin";

    /// <summary>Exists once the player has refused the cloud copy.</summary>
    public const string KEY_IGNORE_ASK_SYNC_DATA = "SynDataAsk";

    /// <summary>
    /// With 1, a single failure is enough: the counter goes from 0 to 1, and at the next start 1
    /// &gt;= 1 ends the routine before it signs in.
    /// </summary>
    private const int maxIgnoreLoginToCancelAutoLogin = 1;

    private static VSystem Game => VSystem.instance;

    /// <summary>The question would cover the language picker, or take another question's box.</summary>
    internal static bool IsMenuBusy =>
        GuiManager.instance.Existing<LanguagePicker>() is { IsOpen: true } || VMessageBox.instance.isMessageBoxShowing;

    /// <summary>Later starts do not offer it again; the sync screen still does.</summary>
    public static void RefuseCloudCopy()
    {
        Preferences.SetInt(KEY_IGNORE_ASK_SYNC_DATA, 1);
        Preferences.Save();
    }

    public void CallPopupAskLoadData() => StartRoutine(AskLoadDataWaiting(0.2f));

    protected override void Started() => StartRoutine(SignInAfterLogos());

    private static IEnumerator<Wait> AskLoadDataWaiting(float waitTime)
    {
        // The first wait is the caller's, 0.2 seconds, and each later one 0.5. A busy menu or a
        // state without a case leads to another look.
        for (; ; waitTime = 0.5f)
        {
            yield return Wait.Seconds(waitTime);
            if (Game.userData.isSynchonized)
            {
                yield break; // Settled on the sync screen meanwhile.
            }

            switch (Game.gameCurState)
            {
                // Equal states mean that no change is under way, so the question does not open on
                // a menu that is about to go.
                case GameState.GAME_STATE_CHECK_SAVEGAME when !IsMenuBusy && Game.gameNextState == Game.gameCurState:
                    DetectVisibleDataAndAskLoad();
                    yield break;
                // Too late to ask on the menu, so the flag takes the question's place and the
                // polling ends.
                case GameState.GAME_STATE_LOADING_MAP or GameState.GAME_STATE_LOADING_SENCE or GameState.GAME_STATE_ACTION_PHRASE:
                    Game.askLoadDataWhenDoneTutorial = true;
                    yield break;
            }
        }
    }

    private static void DetectVisibleDataAndAskLoad() =>
        Game.DetectDataOnCloudAndAskUser(
            VSystem.AfterHiding(() =>
            {
                Game.isConfirmedLoadData = true;
                Game.QuickEnterGameByLoadDataFromCloud(callFromIG: false, null);
            }),
            VSystem.AfterHiding(RefuseCloudCopy)
        );

    private IEnumerator<Wait> SignInAfterLogos()
    {
        yield return Wait.Until(() => !Game.isGameLogoShowing);
        yield return Wait.Seconds(1f);
        int ignoredLoginCounter = Preferences.GetInt(KEY_IGNORE_AUTO_LOGIN);
        if (!Game.isNetworkAvailable || ignoredLoginCounter >= maxIgnoreLoginToCancelAutoLogin)
        {
            yield break;
        }

        Game.gPGSManager.SignIn(isSignedIn =>
        {
            if (!isSignedIn)
            {
                Preferences.SetInt(KEY_IGNORE_AUTO_LOGIN, ignoredLoginCounter + 1);
            }
            else
            {
                Game.client.FindCloudCopy(HearOfCloudCopy);
            }
        });
    }

    private void HearOfCloudCopy(FBDecode? summary)
    {
        // Without an answer nothing is known, and haveCloudData keeps its earlier value.
        if (summary == null)
        {
            return;
        }

        Game.HandleResponseAskUserData(HttpClient.Ok, summary);
        // GPGSManager clears this flag during the sign-in when the account is not the profile's
        // last one, so a changed account goes on to the question below.
        if (Game.userData.isSynchonized)
        {
            if (CopyRevision.IsForeign(Game.RevisionOnCloud, Game.userData.CopyWriter, Game.userData.ReplaceableCopy))
            {
                Game.HearOfForeignCopy(summary);
            }

            return;
        }

        Game.haveCloudData = Reply.IsSuccess(summary);
        if (Game.haveCloudData && !Preferences.HasKey(KEY_IGNORE_ASK_SYNC_DATA))
        {
            CallPopupAskLoadData();
        }
    }
}
