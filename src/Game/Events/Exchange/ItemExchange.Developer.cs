using System.Globalization;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Events.Exchange;

/// <summary>For the developer's panel.</summary>
public sealed partial class ItemExchange
{
    /// <summary>An exchange of a week, in which half of the dead leave an item.</summary>
    public void CheatBegin()
    {
        DateTime today = GameClock.Now;
        SetData(
            $$"""
            { "requirelist": [
                { "eventitemid": "lantern", "eventitemamout": 10, "rewarditemid": 1, "rewarditemamout": 2 },
                { "eventitemid": "lantern", "eventitemamout": 40, "rewarditemid": 0, "rewarditemamout": 15 } ],
              "mapicon": "", "eventitemicon": "", "startdate": "{{Day(0)}}", "enddateitemdropping": "{{Day(5)}}",
              "enddateexchangingitem": "{{Day(7)}}", "droppingrate": 50 }
            """
        );

        string Day(int days) => today.AddDays(days).ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);
    }
}
