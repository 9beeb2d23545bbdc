using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Events;

/// <summary>Which event it was last, for a game that has no settings at hand.</summary>
public sealed partial class EventStatics
{
    private const string StoredFormKey = "crtEvtForm",
        StoredCodeKey = "crtEvtCodeNumber",
        StoredNameKey = "crtEvtCodeName",
        StoredBoardKey = "crtEvtBoard";

    /// <summary>The event that the player was in last, perhaps in an earlier run.</summary>
    public LiveEvent? Stored =>
        Preferences.HasKey(StoredNameKey)
            ? new(
                Preferences.GetText(StoredNameKey),
                Preferences.GetInt(StoredCodeKey),
                (EventForm)Preferences.GetInt(StoredFormKey)
            )
            {
                Board = Preferences.GetText(StoredBoardKey),
                IsOwnPass = Preferences.GetText(StoredNameKey) == VDefine.BPN_CODE_NAME_1,
            }
            : null;

    public void SaveEventStaticInfoDB()
    {
        Preferences.SetInt(StoredFormKey, (int)Form);
        Preferences.SetInt(StoredCodeKey, currentEventCodeNumer);
        Preferences.SetText(StoredNameKey, currentEventCodeName);
        Preferences.SetText(StoredBoardKey, currentFileNameDataEvent4_Board);
    }

    /// <summary>What was never stored stays as it is.</summary>
    public void LoadDefaultConfigFromDB() => Announced = Stored ?? Announced;
}
