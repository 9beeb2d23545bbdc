using SableFen.Game.Events;
using SableFen.Protocol;

namespace SableFen.Game.PlayerData;

/// <summary>Each live event has keys of its own in the cloud record, so the values of one never load into the next.</summary>
internal readonly record struct LiveEventKeys(EventForm Form, bool IsBossChallenge, int EventCode, int MiniEventCode)
{
    private const int maxFieldToSave = 20;
    private const int BattlePassRoot = 70000;

    public static LiveEventKeys Now
    {
        get
        {
            EventStatics statics = EventStatics.instance;
            return new(
                statics.Form,
                statics.EVENT_BOSS_CHALLENGE,
                statics.currentEventCodeNumer,
                statics.currentMonkeyEventCodeNumer
            );
        }
    }

    public int OfMiniEvents => VKKeys.VK_USERDATA_KEY_MONKEY_EVENT_ROOT + MiniEventCode;

    public int OfEvent(int field) => VKKeys.VK_USERDATA_KEY_EVENT_ROOT + maxFieldToSave * EventCode + field;

    public int OfPass(int field) => BattlePassRoot + maxFieldToSave * EventCode + field;
}
