using SableFen.Game.Config;

namespace SableFen.Game.Events;

/// <summary>
/// The ranks of a milestone event. Tokens reach them and are kept. The three highest are secret: they open to paying players who
/// have claimed the fourth.
/// </summary>
public sealed partial class LazyEventController
{
    private const int FirstOpenRank = 4;

    public List<ConfigLazyEvent2ItemRequiredRecord> GetListRank() => dataEvent2Rank?.records ?? [];

    public List<ConfigLazyEvent2RewardsRecord> GetRewardRank(int rank) => dataEvent2Reward?.GetRecordByRank(rank) ?? [];

    public bool IsClaimRewardRank(int rank) => Player.claimRankRewardEvent2.Contains(rank);

    public void SetClaimRewardRank(int rank)
    {
        Player.claimRankRewardEvent2.Add(rank);
        Game.CallLazyEventTokensChange();
    }

    /// <summary>Claims a rank that the tokens reach, once.</summary>
    public bool ClaimRank(int rank)
    {
        if (!isReachButNotClaim(rank) || (rank < FirstOpenRank && !IsUnlockTop3Rank()))
        {
            return false;
        }

        GiveRewardEvent(GetRewardRank(rank), marking: () => SetClaimRewardRank(rank));
        return true;
    }

    public bool isReachButNotClaim(int rankid) =>
        !IsClaimRewardRank(rankid)
        && dataEvent2Rank?.GetRecordByIndex(rankid) is { } rank
        && Game.lazyEventTokens >= rank.ItemRequired;

    public bool IsUnlockTop3Rank() => Player.isLazyEventPaidUser && IsClaimRewardRank(FirstOpenRank);

    /// <summary>Tokens from which on the secret ranks may show.</summary>
    public int numberTokenToUnlockSecretMode() =>
        GetListRank().Find(rank => !rank.RandName.Contains('S', StringComparison.Ordinal))?.ItemRequired ?? int.MaxValue;

    /// <summary>The event's tokens come from battles.</summary>
    public static bool IsEventDropTokenInBattle() => Settings.Form is EventForm.FORM2 or EventForm.FORM4;

    private int NumOfRanksAvailable() =>
        GetListRank().Count(rank => isReachButNotClaim(rank.RandId) && (rank.RandId >= FirstOpenRank || IsUnlockTop3Rank()));
}
