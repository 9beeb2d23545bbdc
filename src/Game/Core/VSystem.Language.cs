using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>The language of texts and fonts.</summary>
public sealed partial class VSystem
{
    /// <summary>The country that the device seems to be in, and whether that is known.</summary>
    public string countryAutoDetect = "";
    public bool isAutoCountry;

    public bool IsOnLanguageChooseState => GuiManager.instance.Existing<LanguagePicker>() is { IsOpen: true };

    public void ChooseLangClick() => GuiManager.instance.LanguagePicker.Open();

    /// <summary>A button of the picker: a language is applied at once, the close button stores the choice.</summary>
    /// <param name="obj">None only redraws the screens.</param>
    public void LangClick(SceneObject? obj)
    {
        switch (obj == null ? null : GuiManager.instance.LanguagePicker.LanguageOf(obj))
        {
            case null:
                RefreshAllLabelInGuiManager();
                break;
            case Country_Use_Lang.None:
                GuiManager.instance.LanguagePicker.Close();
                Preferences.SetText("Language", Languages.Of(userData.langUse).Name);
                SaveSettings();
                break;
            case { } chosen:
                ChangeLang(chosen);
                break;
        }
    }

    /// <summary>All screens use this language from now on.</summary>
    public void ChangeLang(Country_Use_Lang lang)
    {
        userData.langUse = (int)lang;
        userData.countryCode = lang.ToString();
        isGameResourceChanged = true;
        Log.Info($"------------------------lang:{userData.countryCode}");
        RefreshAllLabelInGuiManager();
    }

    /// <summary>The device's own language; English where the game lacks it.</summary>
    public static PermissionLanguage getCrtSystemLanguage() => LocaleCountry.OfUser.Language;

    public void RefreshAllLabelInGuiManager()
    {
        Languages.Apply(userData.langUse);
        GuiManager.instance.RebuildScreens();
    }

    /// <summary>
    /// The country is known now, and the language follows while the player has not chosen one: the system's own, which need
    /// not be the country's, or else the country's.
    /// </summary>
    public void ResetLang()
    {
        if (isLoadedCountry && isAutoCountry && !IsOnLanguageChooseState && userData.countryCode == "" && countryAutoDetect != "")
        {
            userData.countryCode = countryAutoDetect;
            userData.langUse = (int)(
                AutoDetectCountry.instance.Service.SystemLanguage ?? VUtil.GetLangCountryByCode(countryAutoDetect)
            );
            RefreshAllLabelInGuiManager();
        }
    }
}
