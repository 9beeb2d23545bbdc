/*
 * Checks the support dialog, the country lookup and the opening of addresses that come from links.
 * Mails replaces the program launcher in Game.Apps and records each address, so it has to be set
 * before the click or call under test. Lookup answers a country request with a fixed text.
 */
using System.Net;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Services;
using SableFen.Game.Tests.Ui;

namespace SableFen.Game.Tests.Services;

public sealed class SupportTests : MapFixture
{
    [Fact]
    public void Each_topic_opens_a_mail_with_the_body_of_the_first()
    {
        var mails = new Mails();
        Game.Apps = mails;
        Game.countryAutoDetect = "DE";
        Gui.customerSupport.Show();
        Run.StepFor(0.4f);
        Click("BtnDataError");
        // The country changes between the two clicks, yet both bodies must be equal and name DE:
        // the body is made for the first topic and used again.
        Game.countryAutoDetect = "FR";
        Click("BtnImproveGame");

        // Splitting at the question mark and the ampersand gives the address, the subject and the
        // body, in that order.
        string[][] parts = [.. mails.Select(mail => mail.Split('?', '&'))];
        Assert.Equal(
            ["subject=%5BSABLE%20FEN%5D%20Data%20error", "subject=%5BSABLE%20FEN%5D%20Idea%20to%20improve%20game"],
            parts.Select(mail => mail[1])
        );
        Assert.Equal(parts[0][2], parts[1][2]);
        Assert.Matches(
            $"^body=(\r\n){{3}}-{{33}}\r\nId :{Game.GetUserId()}\r\n(.*\n){{3}}Game Lang :US\r\nCountry :DE\r\n.*\n-+DO NOT DELETE-+\r\n$",
            WebUtility.UrlDecode(parts[0][2])
        );
    }

    [Fact]
    public void Without_a_mail_program_the_mail_is_shown()
    {
        Gui.customerSupport.Show();
        Run.StepFor(0.4f);
        Click("BtnBug");
        Run.StepFor(0.4f);
        Assert.Contains(Texts(), text =>
            text.Contains("Other bug", StringComparison.Ordinal) && text.Contains(Game.GetUserId(), StringComparison.Ordinal)
        );
        Click("BtnCopy");
        // Escape takes away only the shown mail; the support dialog under it stays open.
        Press(Key.Escape);
        Assert.True(Gui.customerSupport.IsOpen);
    }

    [Fact]
    public void Only_a_two_letter_code_becomes_the_country_and_on_the_map_not_the_language()
    {
        int language = Game.userData.langUse;
        string?[] unusable = [null, "<html>", "{}", """{"countryCode": 49}""", """{"countryCode": "../"}"""];
        foreach (string? reply in unusable.Append(""" {"countryCode": "DE"} """))
        {
            // Runs before each lookup and so judges the reply of the round before. The usable
            // reply comes last, or this check would fail after it.
            Assert.Equal("", Game.countryAutoDetect);
            AutoDetectCountry.instance.Service = new Lookup(reply);
            AutoDetectCountry.instance.StartGetCountryCode();
            Assert.True(AutoDetectCountry.instance.completedGetCountryCode);
        }

        Assert.Equal(("DE", language), (Game.countryAutoDetect, Game.userData.langUse));
    }

    private sealed class Lookup(string? text) : ICountryLookup
    {
        public Country_Use_Lang? SystemLanguage => null;

        /// <summary>
        /// Replies before returning, which is why completion can be checked right after the
        /// request.
        /// </summary>
        public void Ask(Action<string?> reply) => reply(text);
    }

    [Theory]
    [InlineData("https://example.org/done", 2)]
    [InlineData("file:///bin/sh", 0)]
    [InlineData("mailto:a@example.org?body=http", 0)]
    public void An_address_from_a_link_opens_only_as_a_web_page(string address, int opened)
    {
        // Two callers get the same address, hence 2 for a web page. The mailto row contains "http"
        // in its body to show that the start of the address decides.
        var programs = new Mails();
        Game.Apps = programs;
        new CRQuestDataLite("", "", address).OpenCallbackUrl();
        new AppsFlyerTrackerCallbacks().onOpenStoreLinkGenerated(address);
        Assert.Equal(opened, programs.Count);
    }

    private sealed class Mails : List<string>, IApps
    {
        /// <summary>
        /// Never calls failed, so the game takes every address as opened.
        /// </summary>
        public void Open(string address, Action failed) => Add(address);

        public bool IsInstalled(string package) => false;
    }
}
