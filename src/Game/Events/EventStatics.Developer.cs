using System.Globalization;
using SableFen.Engine;

namespace SableFen.Game.Events;

/// <summary>A developer can go on to the next event without waiting for it.</summary>
public sealed partial class EventStatics
{
    private const string ForcedKey = "Pref_cheat_event_code_enable",
        ForcedCodeKey = "Pref_cheat_event_code",
        ForcedNameKey = "Pref_cheat_event_code_str";

    /// <summary>The next start begins the event with the next number.</summary>
    public void CheatNextEvent()
    {
        currentEventCodeNumer++;
        currentEventCodeName += currentEventCodeNumer.ToString(CultureInfo.InvariantCulture);
        Preferences.SetInt(ForcedKey, 1);
        Preferences.SetInt(ForcedCodeKey, currentEventCodeNumer);
        Preferences.SetText(ForcedNameKey, currentEventCodeName);
        Preferences.Save();
        Game.DoPreApplicationQuit();
    }

    public void RemoveCheatEvent()
    {
        Preferences.SetInt(ForcedKey, -1);
        currentEventCodeNumer = -1;
        Preferences.Save();
    }

    /// <summary>False when no developer has chosen one.</summary>
    private bool TakeForcedEvent()
    {
        if (!Game.isUseCheat || Preferences.GetInt(ForcedKey, -1) == -1 || Preferences.GetInt(ForcedCodeKey, -1) == -1)
        {
            return false;
        }

        currentEventCodeNumer = Preferences.GetInt(ForcedCodeKey, -1);
        currentEventCodeName = Preferences.GetText(ForcedNameKey, "");
        return true;
    }
}
