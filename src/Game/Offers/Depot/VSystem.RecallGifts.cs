/*
 * Pays a returning player for the days away and queues a popup about it.
 * CheckNotificatioRecallReward gathers the unclaimed presents into one record, pays and saves it,
 * then hands the same record to ShowRecallGift through the popup queue.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>Presents for a player who comes back after 3, 7 or 14 days. Each is given once.</summary>
public sealed partial class VSystem
{
    /// <summary>The presents due add up. They are paid and saved at once; the popup that waits for the map only tells of them.</summary>
    public void CheckNotificatioRecallReward()
    {
        // Zero means that no earlier time of play is recorded, so no absence can be measured.
        if (userData.lastLocalTimePlaying == 0)
        {
            return;
        }

        double days = Countdown.Since(ref userData.lastLocalTimePlaying, TimeSpan.Zero).Passed.TotalDays;
        var gift = new NotificationRecord();
        // The order decides the title, since each present added overwrites it. After 8 days with
        // none given, the 7 and 3 day rewards add up under the 3 day title.
        Add(14, ref userData.isGet14DayOffReward);
        Add(7, ref userData.isGet7DayOffReward);
        Add(3, ref userData.isGet3DayOffReward);
        if (gift.rewardGold > 0 || gift.rewardCash > 0)
        {
            AddGameMoneyInvi(gift.rewardCash, TradeFeature.Ads);
            AddPayMoneyInvi(gift.rewardGold, TradeFeature.Ads);
            TrackingManager.LogReceiveGold(GoldReceivedSource.RECALL_USER, gift.rewardGold, LogDashboard.FACEBOOK);
            SaveGameLocal();
            PopupController.Instance.Push(
                ShowRecallGift,
                POPUP_NAME.RECALLREWARD,
                POPUP_TYPE.CONTROLLER,
                DISPLAY_TYPE.WORLDMAP,
                [gift]
            );
        }

        // A present without a table record keeps its flag unset, so it can still be given later.
        void Add(int offTime, ref bool isGiven)
        {
            if (
                days >= offTime
                && !isGiven
                && ConfigManager.instance.configRecallNotification.GetRecordByOffTime(offTime) is { } record
            )
            {
                gift.rewardGold += record.rewardGold;
                gift.rewardCash += record.rewardCash;
                gift.title = record.title;
                isGiven = isGameResourceChanged = true;
            }
        }
    }

    private void ShowRecallGift(object[] parameters)
    {
        const int TextBack = 5080;
        // The title must hold the number of a text, as int.Parse throws on anything else. GiveGift
        // is false because the reward was paid before the popup was queued.
        var gift = (NotificationRecord)parameters[0];
        sr_GuiFreeGoldFB.Show(
            isMesgYesNo: false,
            isLikeFB: false,
            VUtil.GetString(int.Parse(gift.title, CultureInfo.InvariantCulture)),
            VUtil.GetString(TextBack),
            gift.rewardGold,
            gift.rewardCash,
            GiveGift: false
        );
    }
}
