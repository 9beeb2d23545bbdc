/*
 * Tracks three spin rewards against the player's total spin count. A card's status is worked out
 * from the player's claim flags and the count, so it is not stored here. A claim sets the flag,
 * pays, resets the round if it was the last, saves, and then redraws the board from the new state.
 */
using SableFen.Game.Config;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Offers;

/// <summary>Rewards for three numbers of spins, claimed in any order. With the last of them the count begins anew.</summary>
public sealed partial class ControlTimingGift
{
    private const int NumberOfMilestones = 3;

    private static List<ConfigTGBonusRuleData> Rules => ConfigManager.instance.configTGBonusRule.records;

    /// <summary>
    /// Taken over the whole list, which must not be empty. It is the full length of the progress
    /// bar.
    /// </summary>
    private static int MaxNumSpinBonusRule => Rules.Max(rule => rule.numSpin);

    public void UpdateSpinProgressInfo()
    {
        int most = MaxNumSpinBonusRule;
        spinCount.Text = $"{Player.totalSpinCount}/[FFE973]{most}[-]";
        spinProgress.Fill = MathF.Min(1f, Player.totalSpinCount / (float)most);
        for (int i = 0; i < NumberOfMilestones; i++)
        {
            milestones[i].Show(Rules[i], StatusOf(i));
        }
    }

    /// <summary>
    /// The claim flag is tested first, because a claimed milestone normally has enough spins as
    /// well.
    /// </summary>
    private static TimingMilestoneStatus StatusOf(int index) =>
        Player.GetReceiveMilestone(index) ? TimingMilestoneStatus.Claimed
        : Player.totalSpinCount >= Rules[index].numSpin ? TimingMilestoneStatus.CanClaim
        : TimingMilestoneStatus.Disable;

    private void OnClaimMilestoneReward(int index)
    {
        if (StatusOf(index) != TimingMilestoneStatus.CanClaim)
        {
            return;
        }

        ConfigTGBonusRuleData rule = Rules[index];
        Player.SetReceiveMilestone(index, true);
        RiseFrom(milestones[index].Object, () => Grant(rule));
        // Needs the flag set above, or the last claim would not be seen as completing the set.
        ResetMilestone();
        Game.isGameResourceChanged = true;
        Game.SaveGameLocal();
        Game.trackingManager.LogFirebase_SupplyDepotClaim(index + 1);
        UpdateSpinProgressInfo();
    }

    private static void Grant(ConfigTGBonusRuleData rule)
    {
        switch (rule.rewardtype)
        {
            case 0:
                Game.AddGameMoney(rule.rewardvalue, TradeFeature.CasinoMilestone);
                break;
            case 1:
                Game.AddPayMoney(rule.rewardvalue, TradeFeature.CasinoMilestone);
                break;
        }
    }

    private static void ResetMilestone()
    {
        if (Enumerable.Range(0, NumberOfMilestones).All(Player.GetReceiveMilestone))
        {
            // Spins beyond the highest milestone are not carried over: with a highest of 100, a
            // count of 130 also goes back to 0.
            Player.totalSpinCount = 0;
            for (int i = 0; i < NumberOfMilestones; i++)
            {
                Player.SetReceiveMilestone(i, false);
            }
        }
    }
}
