using SableFen.Game.Services;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Core;

/// <summary>What the buttons that reach the games service do.</summary>
public sealed partial class VSystem
{
    private const int TextSignInFailed = 5222;
    private const int TextNoNetwork = 5352;

    /// <summary>The player asked for the sign-in that is under way.</summary>
    public bool isManualCallLogin;

    public GPGSManager gPGSManager { get; } = new();

    public GameCenterMng gamecenterMng { get; } = new();

    /// <summary>Offline, the player is told so instead.</summary>
    public void ExecuteFunctionWithNetworkStatus(Action callback)
    {
        if (isNetworkAvailable)
        {
            callback();
        }
        else
        {
            Tell(VUtil.GetString(TextNoNetwork));
        }
    }

    /// <summary>Signs in first when needed. A failure is told on the map and the start menu, never in a battle.</summary>
    public void WhenSignedIn(Action then)
    {
        if (gPGSManager.isSignedIn() && userData.isLoginGoogle)
        {
            then();
            return;
        }

        SignIn(isSignedIn =>
        {
            if (isSignedIn)
            {
                then();
            }
            else if (curSceneID is SceneID.Map or SceneID.Splash)
            {
                Tell(VUtil.GetString(TextSignInFailed));
            }
        });
    }

    public void OpenLeaderBoard() => Tell(Say("Coming soon..."));

    public void OpenAchievement() => OpenWithGamesService(gPGSManager.ShowAchievementsUI);

    /// <summary>Opens a page of the games service, after signing in if need be.</summary>
    public void OpenWithGamesService(Action open) =>
        ExecuteFunctionWithNetworkStatus(() =>
        {
            if (gPGSManager.isSignedIn())
            {
                open();
            }
            else
            {
                SignInWhileWaiting(AfterHiding(open));
            }
        });

    public void SignInGoogle() => SignInWhileWaiting(() => Tell(Say("Login Google Play Game successful.")));

    /// <summary>During a run, so what was saved before it has not gone to the cloud.</summary>
    private void SignIn(Action<bool> ended) =>
        gPGSManager.SignIn(isSignedIn =>
        {
            if (isSignedIn)
            {
                SaveChange();
            }

            ended(isSignedIn);
        });

    /// <param name="succeeded">Must hide or replace the waiting box.</param>
    private void SignInWhileWaiting(Action succeeded)
    {
        ShowPleaseWait();
        SignIn(isSignedIn =>
        {
            if (isSignedIn)
            {
                succeeded();
            }
            else
            {
                Tell(VUtil.GetString(TextSignInFailed));
            }
        });
    }
}
