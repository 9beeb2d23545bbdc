using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>Skin parts, the crossbow mini events' tickets and tokens, and the gift codes already used.</summary>
public sealed partial class VSystem
{
    private const int MaxGiftCodes = 100;

    /// <summary>Adds collected parts of a gun skin. The caller saves.</summary>
    public void AddSkinPart(int gunid, int skinid, int number, bool invi = false)
    {
        userData.gunSkinData.Values.FirstOrDefault(skin => skin.GunID == gunid)?.AddPart(skinid, number);
        if (!invi)
        {
            TextChangeEff.skinpartamount = number;
            TextChangeEff.gunid = gunid;
            TextChangeEff.skinid = skinid;
        }

        SkinPartChange?.Invoke();
    }

    /// <summary>Adds tickets to every active mini event.</summary>
    public void AddMonkeyEventTiketsFromIAP(int value, bool invi = false) => ForMiniEvents(null, entry => entry.ticket += value);

    /// <summary>Adds tickets to the active mini events of one form.</summary>
    public void AddMonkeyEventGachaTicketFromIAP(int value, int eventMinigame) =>
        ForMiniEvents((MiniEventForm)eventMinigame, entry => entry.ticket += value);

    /// <summary>Adds tokens to the active mini events of the first form.</summary>
    public void AddMonkeyEventTokensFromIAP(int value, bool invi = false) =>
        ForMiniEvents(MiniEventForm.Form1, entry => entry.token += value);

    /// <summary>Adds tokens to the mini event that the player is in, even when its time has just run out.</summary>
    public void AddMonkeyEventTokensFromBattle(int value, bool invi = false)
    {
        isGameResourceChanged = true;
        int index = lazyEventController.curEventWeek - 1;
        if (index >= 0 && index < userData.crossbowminieventdata.Count)
        {
            userData.crossbowminieventdata[index].token += value;
        }
    }

    /// <summary>Adds tokens to the active mini events that count zombie kills.</summary>
    public void AddMonkeyEventZombieKillFromBattle(int value) =>
        ForMiniEvents(MiniEventForm.Form3, entry => entry.token += value);

    /// <summary>Remembers a gift code; the oldest make room.</summary>
    public void AddUsedGiftCode(string value)
    {
        while (userData.usedGiftCode.Count >= MaxGiftCodes)
        {
            userData.usedGiftCode.RemoveAt(0);
        }

        userData.usedGiftCode.Add(value);
    }

    public bool CheckUsedGiftCode(string value) => userData.usedGiftCode.Contains(value);

    /// <summary>A mini event of the form, or of any form, is there to take points and tickets.</summary>
    public bool HasActiveMiniEvent(MiniEventForm? form)
    {
        bool found = false;
        ForMiniEvents(form, _ => found = true);
        return found;
    }

    private void ForMiniEvents(MiniEventForm? form, Action<MiniEventStoreData> change)
    {
        List<MiniEventInfo> events = EventStatics.miniEventInfos;
        for (int i = 0; i < events.Count && i < userData.crossbowminieventdata.Count; i++)
        {
            if (
                LazyEventController.GetMiniEventStatus(events[i].week) == MiniEventStatus.Active
                && (form == null || form == events[i].form)
            )
            {
                change(userData.crossbowminieventdata[i]);
            }
        }
    }
}
