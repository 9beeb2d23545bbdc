/*
 * Holds what is needed to open a popup later, namely a callback with its arguments, and the name,
 * type, place and delay by which the queue picks its moment.
 */
namespace SableFen.Game.Ui;

/// <summary>One popup in the queue.</summary>
public sealed class PopupObject(
    Action<object[]> callPopup,
    POPUP_NAME popupName,
    POPUP_TYPE popupType,
    DISPLAY_TYPE displayType,
    object[] parameters,
    float delay,
    Type? over = null
)
{
    /// <summary>
    /// GetPopups steps through the banner pools by number, so they must stay adjacent and in this
    /// order.
    /// </summary>
    public enum POOL
    {
        OTHER,
        BANNER_EVENT_1,
        BANNER_EVENT_2,
        BANNER_OTHER,
        EVENT_PACK_1,
        EVENT_PACK_2,
        EVENT_OTHER,
    }

    public POPUP_NAME PopupName => popupName;

    public POPUP_TYPE PopupType => popupType;

    public DISPLAY_TYPE DisplayType => displayType;

    public object[] Parameters => parameters;

    /// <summary>Seconds of game time before each try to open it.</summary>
    public float Delay => delay;

    /// <summary>The screen over which it opens; none when any will do.</summary>
    public Type? Over => over;

    public void Open() => callPopup(parameters);

    /// <summary>
    /// The array is copied, but its elements and the callback are shared with the copy.
    /// </summary>
    public PopupObject Clone() => new(callPopup, popupName, popupType, displayType, [.. parameters], delay, over);

    /// <summary>
    /// The ranges follow the declared order of POPUP_NAME, so moving a name there can change its
    /// pool. SALEOFFGUN, between two ranges, falls through to EVENT_OTHER.
    /// </summary>
    public POOL GetPoolType() =>
        popupName switch
        {
            <= POPUP_NAME.DAILYPACK or POPUP_NAME.EVENTLOGINREWARD => POOL.OTHER,
            >= POPUP_NAME.FREEBOOSTFROMENDLESS and <= POPUP_NAME.NEWFEATURE => POOL.OTHER,
            >= POPUP_NAME.WATCHVIDEOADS and <= POPUP_NAME.DOWNLOAD_CDN_FAILED => POOL.OTHER,
            POPUP_NAME.EVENTBANNER1 => POOL.BANNER_EVENT_1,
            POPUP_NAME.EVENTBANNER2 => POOL.BANNER_EVENT_2,
            _ => POOL.EVENT_OTHER,
        };
}
