using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>The language of texts and letters.</summary>
public sealed partial class VSystem
{
    /// <summary>The country that the device seems to be in, and whether that is known.</summary>
    public string countryAutoDetect = "";
    public bool isAutoCountry;

    /// <summary>The player chose a language: all screens speak it from now on.</summary>
    public void ChangeLang(Country_Use_Lang lang)
    {
        userData.langUse = (int)lang;
        userData.countryCode = lang.ToString();
        isGameResourceChanged = true;
        Preferences.SetText("Language", Languages.Of(userData.langUse).Name);
        Preferences.SetInt("langUse2", userData.langUse);
        Languages.Apply(userData.langUse);
        GuiManager.instance.RebuildScreens();
    }

    /// <summary>The country is known now. It decides only while the player has not.</summary>
    public void ResetLang()
    {
        bool chosen = userData.countryCode != "" || !isLoadedCountry || goLangChoose.OrNone()?.ActiveInScene == true;
        if (isAutoCountry && countryAutoDetect != "" && !chosen)
        {
            ChangeLang(VUtil.GetLangCountryByCode(countryAutoDetect));
        }
    }
}
