/*
 * Keeps running totals of what the player received, used, played and completed. Each Increase
 * method passes its own field by reference to AddToTotal, which holds the shared rule for adding.
 * The fields are public, so code that writes them directly bypasses that rule.
 */
namespace SableFen.Game.Core;

/// <summary>What the player received and did in the whole life of the installation. Saved with the profile.</summary>
public sealed partial class VSystem
{
    public int trk_totalGolds,
        trk_totalCashes,
        trk_totalGrenades,
        trk_totalAidKits;
    public int trk_totalEndlessPlayedCounter,
        trk_totalChallengePlayedCounter,
        trk_totalMainMissionPlayedCounter;
    public int trk_totalGrenadesUsed,
        trk_totalAidKitUsed,
        trk_totalSkipQuest;
    public int trk_totalCompletedDailyQuest,
        trk_totalRebornCounter;

    /// <summary>
    /// Counts receipts only: spending does not lower the total, so it is no balance.
    /// </summary>
    public void IncreaseTrackingTotalGoldsReceive(int amount) => AddToTotal(ref trk_totalGolds, amount);

    public void IncreaseTrackingTotalCashesReceive(int amount) => AddToTotal(ref trk_totalCashes, amount);

    public void IncreaseTrackingTotalGrenadesReceive(int amount) => AddToTotal(ref trk_totalGrenades, amount);

    public void IncreaseTrackingTotalAidKitReceive(int amount) => AddToTotal(ref trk_totalAidKits, amount);

    public void IncreaseTrackingTotalEndlessPlayedCounter(int amount) => AddToTotal(ref trk_totalEndlessPlayedCounter, amount);

    public void IncreaseTrackingTotalChallengePlayedCounter(int amount) =>
        AddToTotal(ref trk_totalChallengePlayedCounter, amount);

    public void IncreaseTrackingTotalMainMissionPlayedCounter(int amount) =>
        AddToTotal(ref trk_totalMainMissionPlayedCounter, amount);

    public void IncreaseTrackingTotalGrenadesUsed(int amount) => AddToTotal(ref trk_totalGrenadesUsed, amount);

    public void IncreaseTrackingTotalAidKitUsed(int amount) => AddToTotal(ref trk_totalAidKitUsed, amount);

    public void IncreaseTrackingTotalSkipQuest(int amount) => AddToTotal(ref trk_totalSkipQuest, amount);

    public void IncreaseTrackingTotalCompletedDailyQuest(int amount) => AddToTotal(ref trk_totalCompletedDailyQuest, amount);

    /// <summary>
    /// Feeds trk_totalRebornCounter, although the method speaks of revives.
    /// </summary>
    public void IncreaseTrackingTotalReviveCounter(int amount) => AddToTotal(ref trk_totalRebornCounter, amount);

    /// <summary>
    /// A negative amount counts as 0, so a total cannot shrink here. The sum is made in long and
    /// capped: 2147483000 plus 1000 gives 2147483647, where int arithmetic would wrap to a negative
    /// number.
    /// </summary>
    private static void AddToTotal(ref int total, int amount) =>
        total = (int)Math.Min((long)total + Math.Max(0, amount), int.MaxValue);
}
