/*
 * Supplies the pair of chances for one kind of crate reward. A caller finds the row by index and
 * then asks it for the pair that fits the opening, by big win or not and by free or paying player.
 */
namespace SableFen.Game.Config;

/// <summary>How likely a crate holds one kind of reward. Two rolls must both fall below their chance, in percent.</summary>
public sealed class LazyEventDataPercentRewardTypeRecord
{
    public int index,
        rewardId;
    public int percentDrop_freeUser,
        percentDrop_freeUser_plus,
        percentDrop_paidUser,
        percentDrop_paidUser_plus;
    public int percentDropBigWin_freeUser,
        percentDropBigWin_freeUser_plus,
        percentDropBigWin_paidUser,
        percentDropBigWin_paidUser_plus;

    /// <summary>
    /// First comes from the plain column and Second from its _plus partner. A big win for a paying
    /// player, (true, false), gives percentDropBigWin_paidUser and percentDropBigWin_paidUser_plus.
    /// The four cases cover both flags fully, so no default is needed.
    /// </summary>
    public (int First, int Second) Chances(bool isBigWin, bool isFree) =>
        (isBigWin, isFree) switch
        {
            (true, true) => (percentDropBigWin_freeUser, percentDropBigWin_freeUser_plus),
            (true, false) => (percentDropBigWin_paidUser, percentDropBigWin_paidUser_plus),
            (false, true) => (percentDrop_freeUser, percentDrop_freeUser_plus),
            (false, false) => (percentDrop_paidUser, percentDrop_paidUser_plus),
        };
}

public sealed class ConfigLazyEventRewardTypePct()
    : GConfigDataTable<LazyEventDataPercentRewardTypeRecord>("ConfigLazyEventRewardTypePct")
{
    /// <summary>
    /// Searches by index, not by rewardId.
    /// </summary>
    public LazyEventDataPercentRewardTypeRecord? GetRecordByIndex(int index) => records.Find(row => row.index == index);
}
