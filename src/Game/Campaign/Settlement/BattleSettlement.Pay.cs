/*
 * Turns the battle's collected rewards into amounts and hands them to the player. Settle calls Pay
 * after Count, which is still adding rewards, and before it saves. Pay adds luck, cuts money after
 * a loss, keeps the outcome in Paid and sends each reward through Grant. If a video is watched
 * later, PayVideoBonus reads the amounts back from Paid and sends the extra through the same
 * Grant.
 */
using SableFen.Game.Config;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;

namespace SableFen.Game.Campaign.Settlement;

/// <summary>Everything the battle brought, given to the player once.</summary>
public sealed partial class BattleSettlement
{
    /// <summary>What a video multiplies.</summary>
    private static readonly eTypeLuckyGift[] adsBonusAffected =
    [
        eTypeLuckyGift.GameMoney,
        eTypeLuckyGift.PayMoney,
        eTypeLuckyGift.Event,
    ];

    /// <summary>What the battle has brought.</summary>
    public BattlePay Paid { get; private set; } = new(0, 0, []);

    /// <summary>A video was watched for this pay, and has raised it.</summary>
    public bool IsVideoPaid { get; private set; }

    public static bool IsMultiplied(PaidReward reward) => adsBonusAffected.Contains(reward.Entry.typeGift);

    /// <summary>The player has watched a video for it.</summary>
    public void PayVideoBonus()
    {
        if (IsVideoPaid)
        {
            return;
        }

        // Set before anything is granted, so that a second call stops at the check above.
        IsVideoPaid = game.isEndBattleRewardClick = true;
        foreach (PaidReward reward in Paid.Rewards.Where(IsMultiplied))
        {
            // The plain amount was already granted by Pay, so only the difference is due: a
            // coefficient of 3 on 100 adds 200, which makes 300 in all.
            Grant(reward.Entry, (game.adsController.adsRewardConefficient - 1) * reward.Amount);
        }

        game.SaveChange();
    }

    private void Pay()
    {
        // Drawn once for the whole battle, then matched against each reward below.
        List<ConfigLuckyMissionGiftRecord> lucky = ConfigManager.instance.configLuckyMissionGift.GetRandomListLuckyMissionGift();
        var rewards = new List<PaidReward>();
        foreach (ConfigLuckyMissionGiftRecord entry in battle.totalReward)
        {
            // Luck only raises a reward that the battle already lists with the same kind and
            // value; other gifts drawn are not paid. Boosted is applied to the lucky part alone
            // here.
            int found = lucky
                .Where(gift => gift.typeGift == entry.typeGift && gift.value == entry.value)
                .Sum(gift => game.Boosted(gift.typeGift, gift.number));
            // This changes the battle's own entry, so totalReward shows the raised number too. The
            // loss share is taken after it: 100 cash with 20 found is 120, and a lost battle at
            // the default 30 percent pays 36.
            entry.number += found;
            if (entry.number > 0)
            {
                rewards.Add(new PaidReward(entry, WorthOf(entry), found));
            }
        }

        // Level and XP must be read before the grants, because an EXP reward raises XP.
        Paid = new BattlePay(game.level, game.XP, rewards);
        rewards.ForEach(reward => Grant(reward.Entry, reward.Amount));
    }

    /// <summary>After a lost battle money counts only in part.</summary>
    private static int WorthOf(ConfigLuckyMissionGiftRecord entry) =>
        entry.typeGift is eTypeLuckyGift.GameMoney or eTypeLuckyGift.PayMoney && !game.isWin
            ? game.LossShareOf(entry.number)
            : entry.number;

    /// <summary>
    /// Serves both the first pay and the video's extra, so it must add to what the player has and
    /// never set it. A kind or value without a case gives nothing.
    /// </summary>
    private static void Grant(ConfigLuckyMissionGiftRecord entry, int amount)
    {
        switch (entry.typeGift)
        {
            case eTypeLuckyGift.GameMoney:
                game.AddGameMoneyInvi(amount, TradeFeature.Battle);
                break;
            case eTypeLuckyGift.PayMoney:
                game.AddPayMoneyInvi(amount, TradeFeature.Battle);
                TrackingManager.LogReceiveGold(GoldReceivedSource.NORMAL_MISSION_WIN, amount, LogDashboard.FACEBOOK);
                break;
            // The value picks the item, in the same numbering that GiftOf uses: 0 for grenades, 1
            // for aid kits.
            case eTypeLuckyGift.Consumable when entry.value == 0:
                game.grenadesCount += amount;
                break;
            case eTypeLuckyGift.Consumable when entry.value == 1:
                game.aidKitCount += amount;
                break;
            case eTypeLuckyGift.Boost:
                GrantBoost(entry.value, amount);
                break;
            case eTypeLuckyGift.Event:
                game.AddLazyEventTokens(amount, invi: true);
                break;
            case eTypeLuckyGift.Piece:
                GrantChallengePieces(amount);
                break;
            case eTypeLuckyGift.CrossbowPiece:
                AddPieces(EventStatics.instance.monkeyEventGunName, EventStatics.instance.monkeyEventSkinId, amount);
                break;
            case eTypeLuckyGift.FrankScore:
                game.userData.lazyEventFrankensteinScore += amount;
                break;
            case eTypeLuckyGift.SpecialWeaponEventScore:
                game.AddMonkeyEventTokensFromBattle(amount, invi: true);
                break;
            case eTypeLuckyGift.DNA:
                // The score that AddScore booked as a reward leaves for the server here; nothing
                // is added to the profile.
                game.WorldOpsServer.WORequest_PushScore(amount);
                break;
            case eTypeLuckyGift.EXP:
                game.XP += amount;
                break;
        }

        game.isGameResourceChanged = true;
    }

    /// <summary>Only for a skin of the challenge's own gun.</summary>
    private static void GrantChallengePieces(int amount)
    {
        // Without a current challenge the right side is null, which equals no gun id, so no pieces
        // are given.
        if (game.currentSkinRecord is { } skin && game.GetGunID(skin.picName) == game.GetCurChallenge()?.gunid)
        {
            Tally.gunpiece += amount;
            AddPieces(skin.picName, skin.index, amount);
        }
    }

    private static void AddPieces(string gun, int skin, int amount)
    {
        // A name that yields no positive gun id is skipped, and no skin entry is made for it.
        if (game.GetGunID(gun) is > 0 and var id)
        {
            // TryAdd leaves an existing entry and its parts alone; only a gun without one gets a
            // fresh entry, so the lookup below cannot fail.
            game.userData.gunSkinData.TryAdd(gun, new SkinData(id));
            game.userData.gunSkinData[gun].AddPart(skin, amount);
        }
    }

    /// <summary>
    /// The kind is the reward's value, not a BoostItems number. Kinds 0 to 2 are added as boost
    /// items, 3 and 4 as trials.
    /// </summary>
    private static void GrantBoost(int kind, int amount)
    {
        switch (kind)
        {
            case 0:
                game.AddBoostItems(BoostItems.IncreaseDamage50, amount, invi: true);
                break;
            case 1:
                game.AddBoostItems(BoostItems.DoubleFatalRate, amount, invi: true);
                break;
            case 2:
                game.AddBoostItems(BoostItems.IncreaseFireSpeed30, amount, invi: true);
                break;
            case 3:
                game.AddBoostItemTrial(BoostItems.NeverReload, amount);
                break;
            case 4:
                game.AddBoostItemTrial(BoostItems.NoLimitBullet, amount);
                break;
        }
    }
}
