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
        int next = Announced.Code + 1;
        Preferences.SetInt(ForcedKey, 1);
        Preferences.SetInt(ForcedCodeKey, next);
        Preferences.SetText(ForcedNameKey, string.Create(CultureInfo.InvariantCulture, $"{Announced.Name}{next}"));
        Preferences.Save();
        Game.DoPreApplicationQuit();
    }

    public void RemoveCheatEvent()
    {
        Preferences.SetInt(ForcedKey, -1);
        Announced = Announced with { Code = -1 };
        Preferences.Save();
    }

    /// <summary>False when no developer has chosen one.</summary>
    private bool TakeForcedEvent()
    {
        if (!Game.isUseCheat || Preferences.GetInt(ForcedKey, -1) == -1 || Preferences.GetInt(ForcedCodeKey, -1) == -1)
        {
            return false;
        }

        Announced = Announced with
        {
            Name = Preferences.GetText(ForcedNameKey, ""),
            Code = Preferences.GetInt(ForcedCodeKey, -1),
        };
        return true;
    }
}
