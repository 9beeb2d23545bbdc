using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;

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
        if (!Read([.. ProfileKeys.All, .. EventKeys()]))
        {
            return false;
        }

        ConvertOlderValues();
        AnnounceLoaded();
        ApplyMissingTypeFromData();
        LoadBoostItemToTracker("Local");
        return true;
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

    /// <summary>Makes the energy counters those of their table, and lets them recharge.</summary>
    public void ApplyMissingTypeFromData()
    {
        foreach (ActionPointRecord record in ConfigManager.instance.configAP.GetAllData())
        {
            ActionPoint? point = userData.AP.Find(ap => ap.typeAP == record.type);
            if (point == null)
            {
                userData.AP.Add(new ActionPoint(record.type, record.maxAP, record.maxAP, record.rechargeTime));
            }
            else
            {
                point.rechargeTime = record.rechargeTime;
            }
        }

        userData.AP.ForEach(point => point.StartRecharge());
        SaveAPLocal();
    }

    private IEnumerable<SavedKey> EventKeys()
    {
        LiveEventFact liveEvent = lazyEventController.current;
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
            Log.Error(fault);
            return false;
        }
    }

    internal void ReadAP(string types)
    {
        userData.AP = [];
        foreach (string type in types.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var point = new ActionPoint();
            point.LoadLocal(type);
            userData.AP.Add(point);
        }
    }

    /// <summary>Repairs what older builds stored in another way.</summary>
    private void ConvertOlderValues()
    {
        UserData u = userData;
        if (u._woid.Length == 0)
        {
            u._woid = u._ggid;
        }

        if (u.EndlessGunUsed.Count > 0 && !Preferences.HasKey("EndlessGunUsed_v2"))
        {
            u.EndlessGunUsed_v2 = u.EndlessGunUsed.ToDictionary(gun => gun.Key, gun => new[] { gun.Value, 0 });
        }

        u.EndlessGunUsed = [];
        u.CurMissionSniper = Math.Max(1, u.CurMissionSniper);
        u.curHandSkin = Math.Max(0, u.curHandSkin);
        u.RecheckStepStories();
        if (u.gunSkinInfo.ContainsKey("AK47") && u.gunSkinData.TryGetValue("AK47", out SkinData? skins) && skins.GetPart(1) == 0)
        {
            skins.AddPart(1, 1);
            skins.CurrentIndex = 1;
        }

        if (Preferences.HasKey("SessionId"))
        {
            u.sessionId++;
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
        long seconds = arrivals.Length == 0 ? 0 : (arrivals.Min() - Clock.UtcNow.Ticks) / TimeSpan.TicksPerSecond;
        if (seconds > 10)
        {
            notifications.Schedule(LocalNotification.UPGRADE_GUN, (int)Math.Min(seconds, int.MaxValue));
        }
    }
}
