/*
 * Keeps the player's answer about adverts in Preferences, and reports to the caller through
 * dismissed whether or not the question was put.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Services;

/// <summary>The desktop's consent service: one question, whose answer is kept. No law asks for it, as no data leaves the machine.</summary>
public sealed class LocalAdConsent : IAdConsent
{
    private const string KeyChoice = "standin_ad_consent";

    public PrivacyOptionsStatus PrivacyOptions { get; set; } = PrivacyOptionsStatus.NotRequired;

    /// <summary>
    /// Without a stored answer the default of 1 counts as consent.
    /// </summary>
    public bool CanRequestAds => Preferences.GetInt(KeyChoice, 1) == 1;

    public void ShowPrivacyOptionsForm(Action<string?> dismissed)
    {
        VMessageBox.instance.Show(
            VMessageType.Question,
            Say("Advert"),
            Say("Show adverts chosen for you?"),
            Answer(1),
            Answer(0)
        );

        // Stores the choice, 1 for yes and 0 for no, before dismissed runs, so a caller that then
        // reads CanRequestAds gets the new answer.
        Action Answer(int choice) =>
            VSystem.AfterHiding(() =>
            {
                Preferences.SetInt(KeyChoice, choice);
                Preferences.Save();
                dismissed(null);
            });
    }

    public void ShowConsentFormIfRequired(Action<string?> dismissed)
    {
        // A stored no is an answer too, so HasKey is tested and not the value.
        if (PrivacyOptions == PrivacyOptionsStatus.Required && !Preferences.HasKey(KeyChoice))
        {
            ShowPrivacyOptionsForm(dismissed);
        }
        else
        {
            // Posted rather than called here, so dismissed isn't run inside this call.
            Run.Current.Post(() => dismissed(null));
        }
    }
}
