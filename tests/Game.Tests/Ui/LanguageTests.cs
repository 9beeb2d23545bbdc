using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Services;

namespace SableFen.Game.Tests.Ui;

public sealed class LanguageTests() : MapFixture(isBeforeMap: true)
{
    [Fact]
    public void A_choice_shows_at_once_and_is_stored_when_the_picker_closes()
    {
        Click("BtnLanguage");
        Click("LangJP");
        Assert.Equal(("ja", "JP", ""), (Fonts.Language, Game.userData.countryCode, Preferences.GetText("Language")));
        Assert.DoesNotContain("Play", Texts());
        Click("BtnAccept");
        Assert.Equal(((int)Country_Use_Lang.JP, "日本語"), (Preferences.GetInt("langUse2"), Preferences.GetText("Language")));
        Assert.True(Touches.CanReach(Find.Named("BtnPlay")!));
    }

    [Theory]
    [InlineData("de_DE.UTF-8", "", Country_Use_Lang.DE)]
    [InlineData("pt_BR", "", Country_Use_Lang.BRA_POR)]
    [InlineData("de-AT", "", Country_Use_Lang.DE)]
    [InlineData("en_DE.UTF-8", "", Country_Use_Lang.US)]
    [InlineData("ca_ES.UTF-8", "", Country_Use_Lang.ES)]
    [InlineData("C.UTF-8", "", Country_Use_Lang.US)]
    [InlineData("de_DE.UTF-8", "chosen", Country_Use_Lang.FR)]
    [InlineData("de_DE.UTF-8", "choosing", Country_Use_Lang.US)]
    [InlineData("de_DE.UTF-8", "playing", Country_Use_Lang.US)]
    public void The_system_decides_only_while_the_player_has_not(string locale, string player, Country_Use_Lang language)
    {
        switch (player)
        {
            case "chosen":
                Game.ChangeLang(Country_Use_Lang.FR);
                break;
            case "choosing":
                Click("BtnLanguage");
                break;
            case "playing":
                Click("BtnPlay");
                break;
        }

        AutoDetectCountry.instance.Service = new LocaleCountry(locale);
        AutoDetectCountry.instance.StartGetCountryCode();
        Run.StepFor(0.4f);
        Assert.Equal(language, Languages.Of(Game.userData.langUse).Id);
    }

    [Theory]
    [InlineData("pt_BR.UTF-8", PermissionLanguage.Brazil)]
    [InlineData("zh_TW", PermissionLanguage.TChinese)]
    [InlineData("zh-Hant-HK", PermissionLanguage.TChinese)]
    [InlineData("zh-Hans-HK", PermissionLanguage.SChinese)]
    [InlineData("es-419", PermissionLanguage.Spanish)]
    [InlineData("zh_CN.UTF-8", PermissionLanguage.SChinese)]
    [InlineData("hu_HU", PermissionLanguage.English)]
    [InlineData(null, PermissionLanguage.English)]
    public void The_devices_language_is_one_of_the_games(string? locale, PermissionLanguage language) =>
        Assert.Equal(language, new LocaleCountry(locale).Language);
}
