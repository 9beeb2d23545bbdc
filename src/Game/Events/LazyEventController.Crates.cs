using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using static SableFen.Game.Config.LazyEventRewardEnum;

namespace SableFen.Game.Events;

/// <summary>What crates cost and hold.</summary>
public sealed partial class LazyEventController
{
    private const int CashOfEmptyCrate = 1000;

    /// <summary>Pays and opens a crate, and gives what it held, all in one write. Nothing while the tokens do not reach.</summary>
    public List<LazyEventReward>? OpenCrate(int crate)
    {
        int cost = GetTokensCost(crate);
        if (cost < 0 || Game.lazyEventTokens < cost)
        {
            return null;
        }

        Game.AddLazyEventTokens(-cost, invi: true);
        int opened = crate == (int)LazyEventCrate.CHEAP ? ++Player.SilverBoxOpened : ++Player.GoldenBoxOpened;
        List<LazyEventReward>? drawn = GetRewards(
            crate,
            opened,
            !Player.isLazyEventPaidUser,
            HasSkin(Settings.eventFarmGun, Settings.eventFarmSkinId),
            HasSkin(Settings.eventPayGun, Settings.eventPaySkinId)
        );
        List<LazyEventReward> rewards = drawn is { Count: > 0 } ? drawn : [new LazyEventReward(CASH, CashOfEmptyCrate)];
        foreach (LazyEventReward reward in rewards)
        {
            EventReward given = Named(new EventReward(reward.rewardId, reward.amount));
            if (given.type is FARM_SKIN or PAY_SKIN)
            {
                Game.UnlockGunByEvent(given.itemId, given.itemValue);
            }
            else
            {
                GiveGoods(given, TradeFeature.Event, invi: true);
            }
        }

        Game.SaveChange();
        return rewards;
    }

    /// <summary>An event gives its skins whole. The skin table cannot be asked: this version lists none in it.</summary>
    public static bool HasSkin(string gun, int skin) => Game.GetCurrentSkinPiece(gun, skin) > 0;

    /// <summary>How many of the cheaper kind the player has tokens for.</summary>
    public int CratesToOpen => GetTokensCost((int)LazyEventCrate.CHEAP) is > 0 and var cost ? Game.lazyEventTokens / cost : 0;

    /// <summary>Tokens; -1 for no crate.</summary>
    public int GetTokensCost(int crate) => Crate(crate)?.tokensNeed ?? -1;

    /// <summary>Every opening of this number is a big win; -1 for no crate.</summary>
    public int GetMaxTimeOpenToGetBigWin(int crate) => Crate(crate)?.bigWinInloop ?? -1;

    public string GetCrateName(int crate) => Crate(crate)?.name ?? "";

    /// <param name="historyOpenCrateCounter">The number of this opening, from 1.</param>
    public bool isRoundBigWin(int crate, int historyOpenCrateCounter) =>
        historyOpenCrateCounter != 0
        && Crate(crate) is { bigWinInloop: not 0 } row
        && historyOpenCrateCounter % row.bigWinInloop == 0;

    /// <summary>Which big win this opening is; 0 for none.</summary>
    public int isRoundBigWin_WithCounter(int crate, int historyOpenCrateCounter) =>
        isRoundBigWin(crate, historyOpenCrateCounter) ? historyOpenCrateCounter / GetMaxTimeOpenToGetBigWin(crate) : 0;

    /// <summary>Draws one opening; nothing when no kind of reward came.</summary>
    /// <param name="isOwnGunM4Event">The player has the skin that everybody can win; it is drawn no more.</param>
    /// <param name="isOwnGunSoundBreakerEvent">The same for the skin that is for sale.</param>
    public List<LazyEventReward>? GetRewards(
        int crate,
        int userHistoryOpenCrateCounter,
        bool isEventFreeUser,
        bool isOwnGunM4Event,
        bool isOwnGunSoundBreakerEvent
    ) =>
        GetRewardsByCrate(
            crate == (int)LazyEventCrate.CHEAP ? dataEventNormalCrate_DropRewardPercent : dataEventEpicCrate_DropRewardPercent,
            crate == (int)LazyEventCrate.CHEAP ? dataEventNormalCrate_DropValuePercent : dataEventEpicCrate_DropValuePercent,
            isRoundBigWin_WithCounter(crate, userHistoryOpenCrateCounter),
            isEventFreeUser,
            isOwnGunM4Event,
            isOwnGunSoundBreakerEvent
        );

    public static List<LazyEventReward>? GetRewardsByCrate(
        ConfigLazyEventRewardTypePct? dataGenType,
        ConfigLazyEventRewardValuePct? dataGenValue,
        int isRoundBigWin_WithCounter,
        bool isEventFreeUser,
        bool isOwnFarmSkin,
        bool isOwnPaySkin
    )
    {
        bool isBigWin = isRoundBigWin_WithCounter != 0;
        List<int> kinds =
        [
            .. (dataGenType?.records ?? [])
                .Where(row =>
                    !(isOwnFarmSkin && row.rewardId == (int)FARM_SKIN) && !(isOwnPaySkin && row.rewardId == (int)PAY_SKIN)
                )
                .Where(row =>
                    row.Chances(isBigWin, isEventFreeUser) is var (first, second) && Percent() < first && Percent() < second
                )
                .Select(row => row.rewardId),
        ];
        return kinds.Count == 0 ? null : [.. kinds.Select(Amount).OfType<LazyEventReward>()];

        LazyEventReward? Amount(int kind)
        {
            int roll = Percent();
            return
                dataGenValue?.records.Find(row => row.rewardId == kind && (roll -= row.Chance(isBigWin, isEventFreeUser)) < 0)
                    is { } row
                ? new LazyEventReward((LazyEventRewardEnum)kind, row.Value(isBigWin))
                : null;
        }

        static int Percent() => Rng.Range(0, 100);
    }

    private LazyEventDataCrtlerRecord? Crate(int crate) =>
        crate is (int)LazyEventCrate.CHEAP or (int)LazyEventCrate.EPIC
            ? dataEventController?.records.ElementAtOrDefault(crate)
            : null;
}
