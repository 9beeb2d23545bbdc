using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Core;

/// <summary>
/// Reading the profile back: all of it or nothing. A damaged value leaves the new player's values in place and locks the
/// preferences, so whatever the game does until it is closed, the stored profile stays as it is.
/// </summary>
public sealed partial class VSystem
{
    /// <summary>Reads the stored profile over the new player's. False when it is damaged.</summary>
    public bool LoadGameLocal()
    {
        if (Preferences.Store.Outcome == LoadOutcome.Unreadable || !Read([.. ProfileKeys.All, .. EventKeys()]))
        {
            return false;
        }

        if (Preferences.Store.Outcome == LoadOutcome.PreviousCopy)
        {
            userData.BecomeAnotherWriter();
        }

        userData.ConvertOlderValues(hasNewEndlessGuns: Preferences.HasKey("EndlessGunUsed_v2"));
        if (Preferences.HasKey("SessionId"))
        {
            userData.sessionId++;
        }

        AnnounceLoaded();
        ApplyMissingTypeFromData();
        LoadBoostItemToTracker("Local");
        return true;
    }

    public bool LoadGame() => LoadGameLocal();

    /// <summary>Undoes all that has changed in the profile since it was saved.</summary>
    internal void RevertToSavedProfile()
    {
        isDataLoadOK = Read([.. ProfileKeys.All, .. EventKeys()]);
        AnnounceCloudProfile();
    }

    /// <summary>Reads what the player has in the live event under way; what is not stored begins anew.</summary>
    public void LoadEventDataInfos()
    {
        if (isDataLoadOK)
        {
            isDataLoadOK = Read([.. EventKeys()]);
            ReportSaveProblems();
        }
    }

    /// <summary>
    /// Makes the energy counters those of their table, and lets them recharge. They are addressed by their place in the list, so
    /// the table's come first and in its order.
    /// </summary>
    public void ApplyMissingTypeFromData()
    {
        List<ActionPoint> points = [];
        foreach (ActionPointRecord record in ConfigManager.instance.configAP.GetAllData())
        {
            ActionPoint point = userData.AP.Find(ap => ap.typeAP == record.type)
                ?? new ActionPoint(record.type, record.maxAP, record.maxAP, record.rechargeTime);
            point.rechargeTime = record.rechargeTime;
            point.maxAP = point.maxAP < 1 ? record.maxAP : point.maxAP;
            point.curAP = Math.Max(0, point.curAP);
            point.checkpointLastRecharge = Math.Max(point.checkpointLastRecharge, 0);
            points.Add(point);
        }

        userData.AP = [.. points.Concat(userData.AP).DistinctBy(point => point.typeAP)];
        userData.AP.ForEach(point => point.StartRecharge());
        SaveAPLocal();
    }

    internal IEnumerable<SavedKey> EventKeys()
    {
        LiveEventFact liveEvent = lazyEventController.InProfile;
        return [.. ProfileKeys.LiveEvent(liveEvent), ProfileKeys.MiniEvents(liveEvent)];
    }

    private bool Read(SavedKey[] values)
    {
        Action[] before = Array.ConvertAll(values, value => value.Keep(this));
        try
        {
            Array.ForEach(values, value => value.Load(this));
            return true;
        }
        catch (InvalidDataException fault)
        {
            Array.ForEach(before, putBack => putBack());
            Preferences.Store.Lock();
            Log.Error($"Loi ne: {fault.Message} ||| {fault.StackTrace}");
            return false;
        }
    }

    /// <summary>Reads the listed counters, and those of the table that the list has lost. A type without values is no counter.</summary>
    internal void ReadAP(string types)
    {
        userData.AP = [];
        IEnumerable<int> listed = types.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse);
        foreach (
            int type in listed
                .Union(ConfigManager.instance.configAP.GetAllData().Select(record => (int)record.type))
                .Where(ActionPoint.IsStored)
        )
        {
            var point = new ActionPoint();
            point.LoadLocal($"{type}");
            point.typeAP = type;
            userData.AP.Add(point);
        }
    }

    /// <summary>Sets what follows from the profile, and tells whoever listens already.</summary>
    private void AnnounceLoaded()
    {
        gameMoney = userData.gameMoney;
        payMoney = userData.payMoney;
        pvpMedal = userData.pvpMedal;
        level = userData.level;
        XP = userData.XP;
        level_pvp = userData.level_pvp;
        XP_pvp = userData.XP_pvp;
        grenadesCount = userData.grenadesCount;
        aidKitCount = userData.aidKitCount;
        idGunSale = userData.idGunSale;
        idBoostSale = userData.idBoostSale;
        currSkull = userData.currSkull;
        CallDicMissionChange();
        isLoadedCountry = true;
        listToInviteByUniqueId = [.. userData.friendlist.strInvitedList.Split(';', StringSplitOptions.RemoveEmptyEntries)];
        ScheduleUpgradeNotification();
    }

    private void ScheduleUpgradeNotification()
    {
        long[] arrivals = [.. userData.upgradeDeliveryTime.Values.SelectMany(parts => parts.Values)];
        long seconds = arrivals.Length == 0 ? 0 : (arrivals.Min() - Countdown.Begin(TimeForm.UtcTicks)) / TimeSpan.TicksPerSecond;
        if (seconds > 10)
        {
            notificationManager.PushNotificationUpgradeGunCompleted(seconds, forceUpdate: true);
        }
    }
}
