using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Core;

/// <summary>All waits that the profile keeps.</summary>
public sealed partial class VSystem
{
    /// <summary>
    /// The time is sure now. Reading a wait mends what a wrong clock has left in it, and it goes on from here, not from when the player
    /// next comes to look at it. Each is read once here: what has gone back by a clock's gap would go back again.
    /// </summary>
    public void MendWaits()
    {
        GameClock.History.Settle();
        if (BonusDay != UnknownDay)
        {
            LeaveFuture(BonusDay);
            FollowDate(BonusDay);
        }

        _ = (InstallDay, userData.PassWait, GunSaleWait, BoostSaleTicksLeft, IsSpecialCashPackVisible(), GiftCodeWait);
        _ = (recommendPackManager.StarterTicksLeft(userData.curPromo), GameDay.Since(ref userData.DateTriggerMission));
        _ = (GameDay.Since(ref userData.lastLocalTimePlaying), GameDay.Since(ref userData.DayOfSkippedPopup));
        _ = (GameDay.Since(ref userData.DayOfWonTrial), TicketDay.CountEarly(userData.TicketDays));
        recommendPackManager.ResumePassedPromo();
        foreach (ActionPoint points in userData.AP.Where(points => points.typeAP < (int)ActionPointType.WORLD_OPS))
        {
            points.UpdateRecharge(); // The season modes' energy keeps to their own server.
        }

        UpdateDeliveryTime();
        foreach (UserData.LootBoxData chest in userData.LootBoxSlots.OfType<UserData.LootBoxData>())
        {
            _ = chest.state == UserData.LootBoxData.STATE_WAITING ? chest.SecondsLeft() : 0;
        }

        foreach (
            ModSlot slot in ModManager.Instance.modSlots.Where(slot => slot.Record?.Category == (int)ModCategory.LimitedTime)
        )
        {
            _ = slot.TicksLeft;
        }

        foreach (BoostItems boost in userData.inventoryBoostItemTrialTime.Keys.Select(boost => (BoostItems)boost).ToList())
        {
            _ = userData.TrialLeftOf(boost);
        }

        foreach (int gun in userData.inventoryOverHeat.Keys.ToList())
        {
            _ = SecondsHot(gun);
        }

        foreach (int product in userData.serverTimeStartDailyPacks.Keys.ToList())
        {
            _ = (userData.DaysSinceShareOf(product), DaysLeftOf(product));
        }

        adsController.MendWaits();
        GameClock.History.EndMending();
        SaveGame();
    }
}
