/*
 * Adds the settings' rows for account and help, and handles a change of the player's name.
 * AddAccountRows and AddHelpRows run from Build and hand their rows to AddRow, AddSwitch or
 * AddLink; conditions are passed as functions, so that each Refresh can ask them again. A new name
 * goes from the input to OnAliasSet and, after the checks and a question to the player, to the
 * season server.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Settings;

/// <summary>The settings' pages about the player's account, and about getting help.</summary>
public sealed partial class OptionController
{
    private const int TextAskAlias = 10259,
        TextAliasOffline = 10260,
        TextAliasUsedUp = 10262;
    private const int AliasLength = 20;

    private TextInput inputAlias = null!;

    /// <summary>The name is the season server's to change, once a device and only while logged in there.</summary>
    public void OnAliasSet(string alias)
    {
        // Put back at once, so that a refusal, a failure or a "no" leaves the stored name in the
        // input. The name asked for lives on in alias.
        inputAlias.Text = Data.aliasName;
        if (string.IsNullOrWhiteSpace(alias) || alias == Data.aliasName)
        {
            return;
        }

        // The count is kept in Preferences, apart from the player's data. It is only read here,
        // not raised.
        bool isUsedUp =
            Preferences.GetInt(Seasons.WorldOpsServerController.AliasChangesKey) >= VDefine.MAX_TIME_TO_RENAME_WO_ALIAS;
        if (isUsedUp || !System.WorldOpsServer.IsLogin)
        {
            // If both reasons hold, the player hears that the changes are used up, since logging
            // in would not help him.
            VSystem.Tell(VUtil.GetString(isUsedUp ? TextAliasUsedUp : TextAliasOffline));
            return;
        }

        VSystem.Ask(VUtil.ParseString(TextAskAlias, [alias]), () =>
        {
            VSystem.ShowPleaseWait();
            System.WorldOpsServer.WORequest_CreateAliasName(alias, isRenamed =>
            {
                // Read anew, as the request may have stored another name by now; otherwise this
                // shows the old one.
                inputAlias.Text = Data.aliasName;
                VMessageBox.instance.Hide();
                if (!isRenamed)
                {
                    VSystem.Tell(Seasons.SeasonNotice.NoConnection);
                }
            });
        });
    }

    private void AddAccountRows()
    {
        AddRow(
            "Alias",
            Say("Name"),
            (line, place) =>
            {
                inputAlias = line.AddInput("Alias", place.RightPart(200f).Inset(0f, 3f), submitted: OnAliasSet);
                inputAlias.MaxLength = AliasLength;
                // Refresh runs this whenever it shows the row, so text that was typed but not
                // submitted gives way to the stored name.
                return () => inputAlias.Text = Data.aliasName;
            },
            note: Say("Other wardens see this name on the leaderboard.")
        );
        AddSwitch("Notifications", Say("Notifications"), () => Data.isUseNotification, on => Data.isUseNotification = on);
        // The switch above refreshes the screen when it changes, so this row comes and goes with
        // it.
        AddLink("OpenNotify", Say("Kinds of notification"), Say("Choose"), GuiManager.instance.ShowNotificationSettings, () =>
            Data.isUseNotification
        );
        AddLink("DeleteAccount", Say("Delete account"), Say("Delete"), System.DeleteAccountClick, kind: ButtonKind.Danger);
    }

    private void AddHelpRows()
    {
        AddLink("GiftCodeEntry", Say("Gift code"), Say("OPEN"), () =>
            GuiManager.instance.Show(GuiManager.instance.GiftCodeController)
        );
        // Left out where the settings name no support address, as there would be nobody to write
        // to.
        AddLink(
            "Support",
            Say("Support"),
            Say("OPEN"),
            () => GuiManager.instance.customerSupport.Show(),
            () => NetworkInfos.Settings.SupportAddress != ""
        );
        AddLink("Feedback", Say("Feedback"), Say("OPEN"), System.OpenNativeFeedback);
        AddLink(
            "Consent",
            Say("Privacy options"),
            Say("OPEN"),
            () => System.adsController.mediationManager.ShowPrivacyOptionsForm(),
            () => System.adsController.mediationManager.isPrivacyOptionsRequired()
        );
    }

    /// <summary>
    /// Adds a row with a button only. There is no value to show, hence the empty action that it
    /// returns to AddRow.
    /// </summary>
    private void AddLink(
        string name,
        string title,
        string caption,
        Action open,
        Func<bool>? isShown = null,
        ButtonKind kind = ButtonKind.Second
    ) =>
        AddRow(
            name,
            title,
            (line, place) =>
            {
                line.AddButton($"Btn{name}", caption, place.RightPart(200f).Inset(0f, 3f), open, kind);
                return () => { };
            },
            isShown
        );
}
