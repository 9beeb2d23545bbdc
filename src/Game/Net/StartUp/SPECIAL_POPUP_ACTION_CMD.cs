namespace SableFen.Game.Net;

/// <summary>Where a click on a banner leads.</summary>
public enum SPECIAL_POPUP_ACTION_CMD : byte
{
    NONE,
    GOTO_SHOP,
    GOTO_STORE,
    GOTO_SPECIAL_LINK,
    GOTO_MAIN_EVENT,
    GOTO_CROSSBOW_EVENT,
    GOTO_MYSTERY_EVENT,
    GOTO_WEAPON_INVENTORY,
}
