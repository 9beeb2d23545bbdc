/*
 * Adds the player account and cloud save switches to the settings, both usable only outside
 * battle. Neither keeps a state of its own: they show what the profile and the system report.
 * Switching the cloud save off is a local change, while switching it on first needs the network
 * and the server.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Settings;

/// <summary>The settings' switches for the games service and the cloud copy.</summary>
public sealed partial class OptionController
{
    private const int TextOffline = 5233;
    private const int TextServerSilent = 5629;

    private static bool IsSignedIn => System.IsSignedIn;

    /// <summary>
    /// The profile's flag alone is not enough: with a foreign cloud copy the switch shows off, and
    /// a click starts a comparison.
    /// </summary>
    private static bool IsInStep => Data.isSynchonized && IsSignedIn && !System.IsCloudCopyForeign;

    public void GameServcieClick()
    {
        if (IsSignedIn)
        {
            Data.isLoginGoogle = Data.isSynchonized = false;
            System.SaveGameLocal();
        }
        else
        {
            // The settings may be gone by the time the sign-in ends, so only a controller that
            // still exists is refreshed.
            System.WhenSignedIn(() => this.OrNone()?.Refresh());
        }
    }

    public void OnSyncClick()
    {
        // A profile that was in step before the sign-in lapsed is compared again, like any other.
        bool wasInStep = IsInStep;
        // Cleared on both paths, and IsInStep depends on it, so that has to be read first.
        Data.isSynchonized = false;
        if (wasInStep)
        {
            System.SaveGameLocal();
            return;
        }

        OnAcceptClick();
        System.QuickCheckNetworkShell(isOnline =>
        {
            if (isOnline)
            {
                System.QuickRemindUserSyncData(() => Warn(TextServerSilent));
            }
            else
            {
                Warn(TextOffline);
            }
        });
    }

    private static void Warn(int text) => VSystem.Tell(VUtil.GetString(text), title: Say("Warning!"));

    private void AddCloudRows()
    {
        AddSwitch(
            "GamesService",
            Say("Player account"),
            () => IsSignedIn,
            _ => GameServcieClick(),
            () => !IsInBattle,
            Say("For cloud saves and the leaderboard.")
        );
        AddSwitch("CloudSave", Say("Cloud save"), () => IsInStep, _ => OnSyncClick(), () => !IsInBattle);
    }
}
