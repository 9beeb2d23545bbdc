using System.Globalization;

namespace SableFen.Screens;

/// <summary>Descriptions of an item exchange, as a profile keeps them.</summary>
public static class Exchanges
{
    /// <param name="today">It began yesterday; lanterns drop for three more days, and are exchanged for six.</param>
    public static string Lanterns(DateTime today, string pictures = "") =>
        $$"""
            { "requirelist": [
                { "eventitemid": "lantern", "eventitemamout": "5", "rewarditemid": "0", "rewarditemamout": "10" },
                { "eventitemid": "lantern", "eventitemamout": "10", "rewarditemid": "2", "rewarditemamout": "5" },
                { "eventitemid": "lantern", "eventitemamout": "20", "rewarditemid": "4", "rewarditemamout": "3" },
                { "eventitemid": "lantern", "eventitemamout": "40", "rewarditemid": "9", "rewarditemamout": "1" } ],
              "mapicon": "{{pictures}}", "eventitemicon": "{{pictures}}",
              "startdate": "{{Day(-1, today)}}", "enddateitemdropping": "{{Day(3, today)}}", "enddateexchangingitem": "{{Day(
                6,
                today
            )}}",
              "droppingrate": "100,0" }
            """;

    private static string Day(int days, DateTime today) =>
        today.AddDays(days).ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);
}
