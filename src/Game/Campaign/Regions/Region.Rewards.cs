/*
 * Turns a mission's reward text, entries of type:amount parted by bars, into payouts, and sends
 * the amounts of a mission won before through the same division that gives ReplayCashPercent.
 */
using System.Globalization;
using SableFen.Game.Config;
using SableFen.Game.Events;
using SableFen.Game.Net;

namespace SableFen.Game.Campaign.Regions;

/// <summary>What a won mission pays. A mission won before pays a tenth of its money, and no supplies.</summary>
public sealed partial class Region
{
    /// <summary>Percent of its cash that a mission pays when it is won again.</summary>
    public static int ReplayCashPercent => OfReplay(LazyEventRewardEnum.CASH, 100);

    /// <summary>
    /// Call it before FinishCurMission, which raises the next mission's number and would turn a
    /// first win into a replay.
    /// </summary>
    public List<EventReward> GetRewards(int missionid, RegionMissionType kind)
    {
        // A trial pays by the active region's row, whereas Find would take the region on display.
        RegionMissionConfig? mission =
            kind == RegionMissionType.Trial ? TrialOf(campaign.curActiveRegion) : Find(missionid, kind);
        // Farm missions and trials pay in full each time.
        bool again = kind is RegionMissionType.Main or RegionMissionType.Special && missionid < storeData.Next(kind);
        var rewards = new List<EventReward>();
        foreach (string entry in (mission?.Reward ?? "").Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = entry.Split(':');
            if (parts.Length != 2 || !Read(parts[0], out int type) || !Read(parts[1], out int amount))
            {
                continue;
            }

            amount = again ? OfReplay((LazyEventRewardEnum)type, amount) : amount;
            // Whole-number division drops the remainder, so a replayed 5 divided by 10 becomes 0
            // and is left out.
            if (amount > 0)
            {
                rewards.Add(new EventReward((LazyEventRewardEnum)type, amount));
            }
        }

        return rewards;
    }

    private static int OfReplay(LazyEventRewardEnum type, int amount)
    {
        ServerConfigManager server = ServerConfigManager.instance;
        int by = type switch
        {
            LazyEventRewardEnum.CASH => server.divCash,
            LazyEventRewardEnum.GOLD => server.divGold,
            LazyEventRewardEnum.ITEM_GRENADE or LazyEventRewardEnum.ITEM_AIDKIT => 0,
            _ => 1,
        };
        // Zero stands for no payout, and a zero divisor from the server cannot throw here.
        return by == 0 ? 0 : amount / by;
    }

    private static bool Read(string text, out int number) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
