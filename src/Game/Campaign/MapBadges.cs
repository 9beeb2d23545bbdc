/*
 * Turns the state of the game and the player's profile into short badge texts. Nothing is stored,
 * so an answer is as fresh as its call. Weapon and Store give the first case that holds, and Quest
 * lets its word for new features outrank the number. Numbers pass through Count, which turns zero
 * into no badge.
 */
using System.Globalization;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign;

/// <summary>What the badge of each door says; empty for no badge.</summary>
public static class MapBadges
{
    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    private static bool IsEventOn => Game.lazyEventController.isValidEventTimeAndDownloadDone();

    public static string Weapon() =>
        Game.IsGunSale(Game.idGunSale) ? Say("SALE")
        : Game.CheckUpgradesArrived() != -1 ? "!"
        : "";

    /// <summary>
    /// An achievement that the manager does not find gives null, and a comparison with null is
    /// false, so it is not counted.
    /// </summary>
    public static string Achievement() =>
        Count(
            Player.currAchievementData.Count(one =>
                Game.achievementManager.GetCurrAchievementByType(one.Key)?.counter <= one.Value
            )
        );

    public static string Quest()
    {
        bool isNew =
            (Player.dailyQuestNewFeature && Game.level >= VDefine.MAX_DAILY_MISSION_SHOW)
            || (Player.eventQuestNewFeature && IsEventOn && EventStatics.instance.Form == EventForm.FORM1);
        return isNew ? Say("New") : Count(MainQuestsToClaim() + DailyQuestsToClaim() + EventQuestsToClaim());
    }

    public static string DailyGift() => Game.IsGiftWaiting ? "!" : "";

    /// <summary>
    /// A boost missing from the inventory counts as 0, so its sale is announced; owning one lets
    /// the starter pack's mark through.
    /// </summary>
    public static string Store() =>
        Game.idBoostSale != -1 && Player.inventoryBoostItem.GetValueOrDefault((int)BoostItems.NeverReload) < 1 ? Say("SALE")
        : Game.showNotiForPromoPack && Game.recommendPackManager.GetStarterPackFromUserData().Count > 0 ? "!"
        : "";

    /// <summary>Battles for which the boost is still lent.</summary>
    public static string BoostTrial(BoostItems boost) => Count(Game.GetTimeOfTrialBoost(boost));

    /// <summary>
    /// With an objective of 5, a counter that went from 3 to 5 counts until rewarded; one whose old
    /// counter is already 5 does not. Without quest data the answer is 0.
    /// </summary>
    public static int MainQuestsToClaim() =>
        Player.questMissionData?.Values.Count(quest =>
            quest.currCounter >= quest.counterObjective && quest.oldCounter < quest.currCounter && !quest.rewarded
        ) ?? 0;

    public static int DailyQuestsToClaim() => Game.dailyQuestManager.CountFinishedQuestButNotClaimed();

    public static int EventQuestsToClaim() => IsEventOn ? Game.eventQuestManager.CountFinishedQuestButNotClaimed() : 0;

    public static string Count(int waiting) => waiting > 0 ? waiting.ToString(CultureInfo.InvariantCulture) : "";
}
