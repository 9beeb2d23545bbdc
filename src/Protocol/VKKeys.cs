namespace SableFen.Protocol;

/// <summary>Keys of tagged records. A key belongs to one kind of record, so the same number recurs in others.</summary>
public static partial class VKKeys
{
    // Request keys.
    public const int VK_PROTOCOL_KEY_USER_ID = 1;
    public const int VK_PROTOCOL_KEY_USER_BINARY_DATA = 2;
    public const int VK_PROTOCOL_KEY_REDEEM_CODE = 3;
    public const int VK_PROTOCOL_KEY_AB_TYPE = 4;
    public const int VK_PROTOCOL_KEY_PLATFORM = 5;
    public const int VK_PROTOCOL_KEY_COUNTRY = 6;
    public const int VK_PROTOCOL_KEY_REQUEST_SPECIAL_OFFER = 7;
    public const int VK_PROTOCOL_KEY_PAYMENT_RECEIPT = 8;
    public const int VK_PROTOCOL_KEY_PAYMENT_ID = 9;
    public const int VK_PROTOCOL_KEY_APPFLYER_ID = 10;

    // Request keys, continued.
    public const int VK_PROTOCAL_KEY_IDFA = 11;
    public const int VK_PROTOCAL_KEY_PAYMENT_CURRENCY = 12;
    public const int VK_PROTOCAL_KEY_PAYMENT_VALUE = 13;
    public const int VK_PROTOCAL_KEY_BUNDLE_VERSION = 14;
    public const int VK_PROTOCAL_KEY_CURRENT_RANK = 15;
    public const int VK_PROTOCAL_KEY_CURRENT_GOLD = 16;
    public const int VK_PROTOCAL_KEY_CURRENT_GUNS = 17;
    public const int VK_PROTOCAL_KEY_MAX_GUN_UNLOCK = 18;
    public const int VK_PROTOCAL_KEY_IS_MANUAL_BUY_ITEM = 19;
    public const int VK_PROTOCAL_KEY_TIMELIFE_PURCHASE_SUCCESS_COUNTER = 20;
    public const int VK_PROTOCAL_VERSION_CODE = 21;

    /// <summary>The revision of the cloud copy by another profile that an upload may replace. Without it any may be.</summary>
    public const int VK_PROTOCOL_KEY_REPLACEABLE_COPY = 22;
}
