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
        Preferences.SetInt(StoredFormKey, (int)announced.Form);
        Preferences.SetInt(StoredCodeKey, announced.Code);
        Preferences.SetText(StoredNameKey, announced.Name);
    }

    /// <summary>What was never stored stays as it is.</summary>
    public void LoadDefaultConfigFromDB() =>
        announced = new(
            Preferences.GetText(StoredNameKey, announced.Name),
            Preferences.GetInt(StoredCodeKey, announced.Code),
            (EventForm)Preferences.GetInt(StoredFormKey, (int)announced.Form)
        );
}
