/*
 * Lets code tell listeners that a value of the profile changed, without passing the value along.
 * C# allows an event to be raised only inside its declaring type, so other classes go through the
 * Call methods; an event without one can be raised only by VSystem itself, as the currSkull setter
 * does with CurrSkullChange. Handlers run at once, in the order they subscribed, before the
 * raising call returns, and an exception in one of them keeps the later ones from running. An
 * event is null while nobody listens, hence the null check before each Invoke.
 */
namespace SableFen.Game.Core;

/// <summary>
/// Tells open screens that something of the profile changed; they read the new value themselves.
/// A listener that subscribes twice is called twice.
/// </summary>
public sealed partial class VSystem
{
    public event Action? QuestComplete;
    public event Action? UnlockDailyQuest;
    public event Action? ResetDailyQuest;
    public event Action? ResetEventQuest;
    public event Action? ActivityNotifications;
    public event Action? NewFriendNotifications;
    public event Action? AchievementComplete;
    public event Action? FirstEndlessMission;
    public event Action? DownloadingMission;
    public event Action? FirstChallengeMission;
    public event Action? CheckPromoNotification;
    public event Action? DoneToLoadGameData;
    public event Action? GunUpgradesArrived;
    public event Action? CurrSkullChange;
    public event Action? idGunSaleChange;
    public event Action? idBoostSaleChange;
    public event Action? DicMissionChange;
    public event Action? InventoryBoostItemChange;
    public event Action? EquipedItemsChange;
    public event Action? InventoryChange;
    public event Action? ArmorItemChange;
    public event Action? AmmoChange;
    public event Action? GamemoneyChange;
    public event Action? GamemoneyChangeInvi;
    public event Action? PaymoneyChange;
    public event Action? PaymoneyChangeInvi;
    public event Action? PvPMedalChange;
    public event Action? PvPMedalChangeInvi;
    /// <summary>
    /// AddSkinPart raises this with invi set as well, and TextChangeEff then still holds the values
    /// of an earlier change.
    /// </summary>
    public event Action? SkinPartChange;
    public event Action? LazyEventTokensChange;
    public event Action? LevelChange;
    public event Action? LevelPvPChange;
    public event Action? XPChange;
    public event Action? XPPvPChange;
    public event Action? GrenadesCountChange;
    public event Action? AidKitCountChange;
    public event Action? BoostItemChange;
    /// <summary>
    /// UpdateAP can raise this several times in one frame, once for each counter that gained
    /// energy; the counters are already saved by then.
    /// </summary>
    public event Action? APChange;
    /// <summary>
    /// IncreaseMaxRangeAP raises this without APChange, so a screen that shows both current and
    /// maximum energy needs both events.
    /// </summary>
    public event Action? MaxAPChange;

    public void CallQuestComplete() => QuestComplete?.Invoke();

    public void CallUnlockDailyQuest() => UnlockDailyQuest?.Invoke();

    public void CallResetDailyQuest() => ResetDailyQuest?.Invoke();

    public void CallResetEventQuest() => ResetEventQuest?.Invoke();

    public void CallActivityNotifications() => ActivityNotifications?.Invoke();

    public void CallNewFriendNotifications() => NewFriendNotifications?.Invoke();

    public void CallAchievementComplete() => AchievementComplete?.Invoke();

    public void CallFirstEndlessMissionComplete() => FirstEndlessMission?.Invoke();

    public void CallMissionDownloadUpdateStatus() => DownloadingMission?.Invoke();

    public void CallFirstChallengeMissionComplete() => FirstChallengeMission?.Invoke();

    public void CallCheckPromoNotification() => CheckPromoNotification?.Invoke();

    public void CallDoneToLoadGameData() => DoneToLoadGameData?.Invoke();

    public void CallGunUpgradesArrived() => GunUpgradesArrived?.Invoke();

    /// <summary>
    /// AnnounceLoaded calls this once money, levels and counters are assigned, but before
    /// listToInviteByUniqueId is rebuilt.
    /// </summary>
    public void CallDicMissionChange() => DicMissionChange?.Invoke();

    public void CallInventoryBoostItemChange() => InventoryBoostItemChange?.Invoke();

    public void CallEquipedItemsChange() => EquipedItemsChange?.Invoke();

    public void CallArmorItemChange() => ArmorItemChange?.Invoke();

    public void CallAmmoChange() => AmmoChange?.Invoke();

    public void CallLazyEventTokensChange() => LazyEventTokensChange?.Invoke();
}
