using SableFen.Engine;

namespace SableFen.Game.Events;

/// <summary>Which event it was last, for a game that has no settings at hand.</summary>
public sealed partial class EventStatics
{
    private const string StoredFormKey = "crtEvtForm",
        StoredCodeKey = "crtEvtCodeNumber",
        StoredNameKey = "crtEvtCodeName";

    public void SaveEventStaticInfoDB()
    {
        Preferences.SetInt(StoredFormKey, (int)Announced.Form);
        Preferences.SetInt(StoredCodeKey, Announced.Code);
        Preferences.SetText(StoredNameKey, Announced.Name);
    }

    /// <summary>What was never stored stays as it is.</summary>
    public void LoadDefaultConfigFromDB() =>
        Announced = new(
            Preferences.GetText(StoredNameKey, Announced.Name),
            Preferences.GetInt(StoredCodeKey, Announced.Code),
            (EventForm)Preferences.GetInt(StoredFormKey, (int)Announced.Form)
        );
}
