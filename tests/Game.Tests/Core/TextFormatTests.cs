/*
 * Pins down the exact texts that screens show for numbers, durations and translated strings. The
 * first two tests call pure formatters, with values chosen on both sides of each change of format.
 * The last writes small tables, then changes the player's language step by step, so its checks
 * depend on their order.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Config;

namespace SableFen.Game.Tests.Core;

/// <summary>Numbers, times and texts as screens show them.</summary>
public class TextFormatTests : GameTables
{
    [Fact]
    public void Numbers()
    {
        Assert.Equal(["-1,000", "999", "-1,234,567"], new[] { -1000, 999, -1234567 }.Select(VUtil.GetStringFormatNum));
        // Whole numbers are shown up to 999,999 and thousands from a million on. The value
        // 2,345.68 million becomes 2,346M, so it is rounded and not cut.
        Assert.Equal(
            ["999,999", "1,000K", "-1,500K", "2,346M", "1,000M"],
            new[] { 999_999d, 1_000_000, -1_500_000, 2_345_678_901, 1_000_500_000 }.Select(VUtil.FormatNumberWithUnit)
        );
        // Here the rest is cut: 9,999 stays 9.9 k, as rounding would show 10.0 k. From 10,000 on
        // the decimal is left out.
        Assert.Equal(
            ["999", "1.0 k", "9.9 k", "10 k", "1,234 k"],
            new[] { 999, 1000, 9999, 10_000, 1_234_567 }.Select(VUtil.GetStringDamage)
        );
        // A decimal comma is read like a point.
        Assert.Equal(1.5f, VUtil.FloatParse("1,5"));
        Assert.Equal(new(1, 128 / 255f, 0, 1), VUtil.HexToColor("#FF8000"));
    }

    [Fact]
    public void Times()
    {
        var day = TimeSpan.TicksPerDay;
        // Hours appear only when there are some, except that zero shows all three parts. Hours are
        // not turned into days: 108,000 seconds are 30 hours.
        Assert.Equal(
            ["59 : 05", "10 : 00 : 00", "30 : 00 : 00", "00 : 00 : 00"],
            new[] { 3545L, 36000, 108000, 0 }.Select(seconds => VUtil.TimeToString(seconds * TimeSpan.TicksPerSecond))
        );
        // Days appear from 86,400 seconds on. 190,989 is two days (172,800) plus 5 hours, 3
        // minutes and 9 seconds.
        Assert.Equal(
            ["23 : 59 : 59", "1d 00:00:00", "2d 05:03:09"],
            new[] { 86399L, 86400, 190989 }.Select(VUtil.SecondToStringFull)
        );
        Assert.Equal(
            ["10 : 00 : 00 : 00", "03 : 04 : 00 : 00"],
            new[] { 10 * day, (3 * day) + (day / 6) }.Select(VUtil.TimeToDayString)
        );
        // Seconds are shown only below a minute: 90,061 is a day, an hour, a minute and a second,
        // and the last is dropped. The longer forms end in a space.
        Assert.Equal(["1d 1h 1m ", "1h 0m ", "45s", "0s"], new[] { 90061, 3600, 45, 0 }.Select(VUtil.SecondToTimeString));
        // Minutes run past 60 here: 3,725 seconds are 62 minutes and 5 seconds.
        Assert.Equal("62 : 05", VUtil.SecondToShortString(3725));
    }

    [Fact]
    public void TextsFollowThePlayersLanguage()
    {
        // The Japanese text holds a backslash and an n, as a table file would; reading it must
        // turn them into a line break.
        Write("ConfigResourceString", "header", Text(1, "Leave", "Gehen", "行く\\n今"), Text(2, "Stay", "", ""));
        Write("ConfigResourceString_CDN", "header", Text(1, "Old", "Alt", ""), Text(3, "{0} left", "Noch {0}", ""));
        Write("ConfigLocalizeStatic", "header", Text(1, "Loading", "Lädt", ""));
        // Id 1 is in both tables, and the flag picks the CDN one. An id that is in neither comes
        // back as E: and its number.
        Assert.Equal(("Leave", "E:9", "Old"), (VUtil.GetString(1), VUtil.GetString(9), VUtil.GetString(1, true)));

        Tables.game.player.langUse = (int)Country_Use_Lang.DE;
        // An empty translation stays empty and does not fall back to English. Text 3 is found
        // although only the CDN table has it, and log texts stay English.
        Assert.Equal(
            ("Gehen", "", "Noch 5", "Leave"),
            (VUtil.GetString(1), VUtil.GetString(2), VUtil.ParseString(3, [5]), VUtil.GetLogString(1))
        );

        // Until the player has left the start menu, fixed texts stay English unless forced.
        Assert.Equal(
            ("Loading", "Lädt", "Gehen", "Nowhere"),
            (
                VUtil.GetString("Loading", false),
                VUtil.GetString("LOADING", true),
                VUtil.GetString("leave", true),
                VUtil.GetString("Nowhere", true)
            )
        );

        // What no table has is an error, told once however often it is shown.
        Assert.Equal(("Nowhere", "E:9"), (VUtil.GetString("Nowhere", true), VUtil.GetString(9)));
        // Both missing texts were asked for twice above, yet each may be logged only once.
        TestLog.ExpectError("\"Nowhere\" is not translated", times: 1);
        TestLog.ExpectError("There is no text 9", times: 1);

        if (Languages.IsWritten(Country_Use_Lang.JP)) // Else the game stays English.
        {
            Tables.game.player.langUse = (int)Country_Use_Lang.JP;
            Assert.Equal("行く\n今", VUtil.GetString(1));
            // Break marks go between Japanese characters but not inside the Latin "ab", and
            // TrimText takes them out again.
            Assert.Equal(("ab|か|な", "abかな"), (VUtil.AutoBreakingLine("abかな"), VUtil.TrimText("ab|か|な")));
        }

        // A player's file may hold a number that yields no translation; English is shown then.
        Tables.game.player.langUse = 16;
        Assert.Equal("Leave", VUtil.GetString(1));
    }

    /// <summary>
    /// Builds one tab-separated row. Three empty columns stand between German and Japanese and nine
    /// follow, so a new language column means changing the tabs here.
    /// </summary>
    private static string Text(int id, string english, string german, string japanese) =>
        $"{id}\t{english}\t{german}\t\t\t\t{japanese}" + new string('\t', 9);
}
