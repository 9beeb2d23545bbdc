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
        Preferences.SetInt(StoredFormKey, (int)Form);
        Preferences.SetInt(StoredCodeKey, currentEventCodeNumer);
        Preferences.SetText(StoredNameKey, currentEventCodeName);
    }

    /// <summary>What was never stored stays as it is.</summary>
    public void LoadDefaultConfigFromDB()
    {
        Form = (EventForm)Preferences.GetInt(StoredFormKey, (int)Form);
        currentEventCodeNumer = Preferences.GetInt(StoredCodeKey, currentEventCodeNumer);
        currentEventCodeName = Preferences.GetText(StoredNameKey, currentEventCodeName);
    }
}
