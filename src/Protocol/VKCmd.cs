/*
 * Numbers the requests that game and servers exchange, so both ends must be built with the same
 * values. The numbers form one sequence per server without overlap. As constants they are compiled
 * into the code that uses them, so a changed value takes effect only where that code is rebuilt.
 */
namespace SableFen.Protocol;

/// <summary>Command numbers: 100 to 114 go to the game server, 200 to 218 to the season server.</summary>
public static class VKCmd
{
    public const int VK_CMD_GET_SERVER_TIME = 100;
    public const int VK_CMD_CHECK_SERVER_CONFIG = 101;
    public const int VK_CMD_ASK_USER_DATA_IS_VISIBLE = 102;
    public const int VK_CMD_LOAD_USER_DATA = 103;
    public const int VK_CMD_SAVE_USER_DATA = 104;
    public const int VK_CMD_ASK_AB_TYPE = 105;
    public const int VK_CMD_ASK_SMART_INVITE = 106;
    public const int VK_CMD_REGISTER_SMART_INVITE = 107;
    public const int VK_CMD_CHECK_REDEEM_CODE = 108;
    public const int VK_CMD_SEND_MAIL_FEEDBACK = 109;
    public const int VK_CMD_BEGIN_PAYMENT = 110;
    public const int VK_CMD_VERIFY_PAYMENT = 111;
    public const int VK_CMD_COMPLETE_PAYMENT = 112;
    public const int VK_CMD_FB_INSTALL_LOGGER = 113;
    public const int VK_CMD_DELETE_ACCOUNT = 114;

    public const int WO_CMD_GET_CONFIGS = 200;
    public const int WO_CMD_LOGIN = 201;
    public const int WO_CMD_CREATE_ALIAS_NAME = 202;
    public const int WO_CMD_ASKING_CURRENT_AP = 203;
    public const int WO_CMD_DECREASE_AP = 204;
    public const int WO_CMD_INCREASE_AP = 205;
    public const int WO_CMD_PUSH_SCORE = 206;
    public const int WO_CMD_GET_LEADERBOARD = 207;
    public const int WO_CMD_GET_CUSTOM_EVENT_GLOBAL_RANK = 208;
    public const int WO_CMD_UPDATE_CONFIG_AND_TIME = 209;
    /// <summary>
    /// The next number, 211, already belongs to the PVP group, so a further WO command cannot
    /// simply continue here.
    /// </summary>
    public const int WO_CMD_DELETE_ACCOUNT = 210;

    public const int PVP_CMD_LOGIN = 211;
    /// <summary>
    /// From here on each number is its WO counterpart plus nine: PUSH_SCORE is 206 there and 215
    /// here. Login is ten apart, 201 and 211.
    /// </summary>
    public const int PVP_CMD_ASKING_CURRENT_AP = 212;
    public const int PVP_CMD_DECREASE_AP = 213;
    public const int PVP_CMD_INCREASE_AP = 214;
    public const int PVP_CMD_PUSH_SCORE = 215;
    public const int PVP_CMD_GET_LEADERBOARD = 216;
    public const int PVP_CMD_GET_CUSTOM_EVENT_GLOBAL_RANK = 217;
    public const int PVP_CMD_UPDATE_CONFIG_AND_TIME = 218;
}
