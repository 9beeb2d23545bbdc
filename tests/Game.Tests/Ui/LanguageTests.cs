/*
 * Checks how the game's language is chosen: by the player in the picker, by the system's locale,
 * and by whether a font can write it. Each test starts on the start menu, which MapFixture reaches
 * first, and acts through its clicks and key presses. The outcome is read from the active font
 * language, the player's data and the texts on show. The last test needs only a LocaleCountry and
 * maps locale names to languages directly.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Settings;

namespace SableFen.Game.Tests.Ui;

public sealed class LanguageTests() : MapFixture(isBeforeMap: true)
{
    [Fact]
    public void A_choice_shows_at_once_and_is_stored_when_the_picker_closes()
    {
        Click("BtnLanguage");
        Click("LangTUR");
        // The game already runs in Turkish here, while the stored preference is still empty,
        // because the picker is open.
        Assert.Equal(("tr", "TUR", ""), (Fonts.Language, Game.userData.countryCode, Preferences.GetText("Language")));
        Assert.DoesNotContain("Play", Texts());
        object? written = null;
        // Subscribed only after the choice and before the picker closes, so written is filled by
        // the write that BtnAccept causes. Without such a write it stays null and the comparison
        // fails.
        Preferences.Store.Written += values => written = (values["langUse2"], values["countryCode2"], values["Language"]);
        Click("BtnAccept");
        Run.StepFor(0.1f);
        Assert.Equal(((object)(int)Country_Use_Lang.TUR, (object)"TUR", (object)"Türkçe"), written);
        Assert.True(Touches.CanReach(Find.Named("BtnPlay")!));
    }

    /// <summary>Unless a new language has made them anew.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Escape_leads_back_to_the_settings(bool isChanged)
    {
        OptionController settings = Gui.Get<OptionController>();
        settings.ShowMe();
        // Taken from below the settings rather than by name from the whole scene, and kept,
        // because the checks at the end ask about this very object.
        SceneObject button = settings.Object.Below("BtnLanguage")!;
        ScriptedPointer.Take().Click(button);
        ScriptedPointer.Take().Finish();
        if (isChanged)
        {
            Click("LangTUR");
        }

        Press(Key.Escape);
        Assert.False(Gui.LanguagePicker.IsOpen);
        // A changed language may have destroyed the settings, so Exists is asked first and the old
        // button is not touched once they are gone.
        Assert.Equal(!isChanged, settings.Exists() && Touches.CanReach(button));
        Assert.Equal(isChanged, Touches.CanReach(Find.Named("BtnPlay")!));
        Assert.Equal(isChanged ? SubMapState.MAP_STATE_NONE : SubMapState.MAP_STATE_OPTION, Game.subMapState);
    }

    [FontFact("한국어", "日本語", "简体中文", "繁體中文", "ไทย")]
    public void Korean_Japanese_Chinese_and_Thai_have_their_letters()
    {
        Click("BtnLanguage");
        // Relies on the order of Languages.All: its last five entries must be the languages whose
        // names the attribute lists.
        foreach ((Country_Use_Lang language, string name, string script) in Languages.All.TakeLast(5))
        {
            Click($"Lang{language}");
            Assert.Equal((script, true), (Fonts.Language, Texts().Contains(name)));
        }
    }

    /// <summary>It would show boxes.</summary>
    [Fact]
    public void A_language_can_be_chosen_where_a_font_has_its_letters()
    {
        Click("BtnLanguage");
        Country_Use_Lang before = Country_Use_Lang.US;
        foreach ((Country_Use_Lang language, string name, _) in Languages.All)
        {
            bool isWritten = Fonts.CanWrite(name);
            Assert.Equal(isWritten, Texts().Contains(name));
            // Sent straight to the entry, without the pointer, so that a language whose name is
            // not shown is tried too. It must then leave the language as it was, which is why
            // before moves on only when the name can be written.
            Find.Named($"Lang{language}")!.Send("OnClick");
            before = isWritten ? language : before;
            Assert.Equal(before, Languages.Of(Game.userData.langUse).Id);

            // As the system's language, or in a copy from another computer.
            Game.ChangeLang(language);
            Assert.Equal(isWritten ? language : Country_Use_Lang.US, ConfigManager.instance.game.language);
            // Undoes the direct change, so that the next round again starts from the last language
            // the picker accepted.
            Game.ChangeLang(before);
        }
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
        // An empty player matches no case: nobody has touched anything, and the locale decides.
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
        // The detected country is given some frames to take effect before the result is read. In
        // the rows where the player acted first, the same wait shows that it changes nothing.
        Run.StepFor(0.4f);
        Assert.Equal(language, Languages.Of(Game.userData.langUse).Id);
    }

    /// <summary>
    /// The script outranks the region, as Hant and Hans with the same HK show. Hungarian and a
    /// missing locale both end in English.
    /// </summary>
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
