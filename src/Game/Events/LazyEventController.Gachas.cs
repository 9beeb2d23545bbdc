using SableFen.Engine;
using SableFen.Game.Config;
using static SableFen.Game.Config.LazyEventRewardEnum;

namespace SableFen.Game.Events;

/// <summary>What comes out of the boxes of battle passes and of crossbow mini events, and the battle pass's exchange.</summary>
public sealed partial class LazyEventController
{
    /// <summary>The box that is known for its skins, and the two that pay more for one that the player has.</summary>
    private const int SkinBox = 2,
        FirstDearBox = 3,
        LastDearBox = 4;

    internal const int GoldForSkin = 25;

    private const int GoldForBoost = 80,
        GoldForDearSkin = 35;

    /// <summary>Opens a box so many times. What the player has already becomes gold.</summary>
    public List<EventReward> GetForm4Gachas(int boxid, bool isPaid, int amount)
    {
        var skins = new HashSet<int>();
        return
        [
            .. dataEventForm4Gachas
                .GetGachasRandom(boxid, isPaid, amount)
                .Select(row => new EventReward(row.RewardId, row.Amount))
                .Select(reward =>
                    reward switch
                    {
                        _ when reward.IsOverlappedWithUnlimitedBoost() => new EventReward(GOLD, GoldForBoost),
                        { type: FARM_SKIN or PAY_SKIN } when !skins.Add(reward.id) || reward.IsOwned => new EventReward(
                            GOLD,
                            boxid is FirstDearBox or LastDearBox ? GoldForDearSkin : GoldForSkin
                        ),
                        _ => reward,
                    }
                ),
        ];
    }

    /// <summary>All that the player can draw from a box.</summary>
    public List<EventReward> GetForm4RewardsByBoxId(int boxId) =>
        [.. dataEventForm4Gachas.GetRecordsByBoxId(boxId).Select(row => new EventReward(row.RewardId, row.Amount))];

    public List<EventReward> GetForm4HQBoxSkinRewards() =>
        [
            .. GetForm4RewardsByBoxId(SkinBox)
                .Where(reward => reward.type is FARM_SKIN or PAY_SKIN)
                .DistinctBy(reward => reward.id),
        ];

    /// <summary>Each row pays by its own chance. Cash comes in hundreds.</summary>
    public static List<EventReward> GetGachaRewardFrom3(IEnumerable<ConfigForm3GachaRewardRecord> records)
    {
        const int Hundred = 100;
        return
        [
            .. records
                .Where(row => Rng.Range(0, Hundred) < row.rate)
                .Select(row => new EventReward(
                    (LazyEventRewardEnum)row.rewardid,
                    row.rewardid == (int)CASH
                        ? Hundred * Rng.Range(row.min / Hundred, row.max / Hundred + 1)
                        : Rng.Range(row.min, row.max + 1)
                )),
        ];
    }

    public List<ConfigLazyEvent4RedeemRecord> GetForm4Redemp(BattlePassQuestType type) =>
        dataEventForm4Redeem?.GetRecordsByType(type) ?? [];

    /// <summary>How often the player has bought an item of the exchange.</summary>
    public int GetRedempCount(int id) => PlaceOfRedemp(id) is >= 0 and var place ? Player.redeemStatus[place + 1] : 0;

    public void RedempIncrease(int id, int num)
    {
        if (PlaceOfRedemp(id) is >= 0 and var place)
        {
            Player.redeemStatus[place + 1] += num;
        }
        else
        {
            Player.redeemStatus.AddRange([id, num]);
        }
    }

    /// <summary>The list holds pairs: an item, then its count.</summary>
    private static int PlaceOfRedemp(int id)
    {
        for (int i = 0; i + 1 < Player.redeemStatus.Count; i += 2)
        {
            if (Player.redeemStatus[i] == id)
            {
                return i;
            }
        }

        return -1;
    }
}
