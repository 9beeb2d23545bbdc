using SableFen.Game.Config;
using SableFen.Game.Offers;

namespace SableFen.Game.Tests.Config;

/// <summary>The supply depot's reels have enough prizes, known ones, and chances that add up; its milestones are three.</summary>
public sealed class DepotReelsAreWhole : ContentCheck
{
    public override IEnumerable<string> Faults()
    {
        for (int reel = 0; reel < (int)TGItemPanel.Count; reel++)
        {
            List<ConfigTGItemData> rows = Tables.configTGItem.GetAllItemOfSpin(reel);
            if (rows.Count < 3)
            {
                yield return $"Reel {reel} of the depot has {rows.Count} prizes; it needs three.";
            }

            foreach ((bool isForGold, bool isFirst) in new[] { (false, true), (false, false), (true, true), (true, false) })
            {
                double sum = rows.Sum(row => (double)row.Rate(isForGold, isFirst));
                if (Math.Abs(sum - 100.0) > 0.001)
                {
                    yield return $"Reel {reel} of the depot has chances of {sum} percent (for gold: {isForGold}, first spin: {isFirst}).";
                }
            }
        }

        foreach (ConfigTGItemData row in Tables.configTGItem.records.Where(row => !DepotPrizes.GiftTypes.Contains(row.giftType)))
        {
            yield return $"Prize {row.idItem} of the depot grants \"{row.giftType}\", which nobody pays.";
        }

        if (
            Tables.configTGBonusRule.records is not [var first, var second, var third]
            || first.numSpin >= second.numSpin
            || second.numSpin >= third.numSpin
        )
        {
            yield return "The depot needs three milestones, one after the other.";
        }
    }
}
