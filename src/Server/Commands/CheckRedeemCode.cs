using SableFen.Protocol;
using SableFen.Server.Content;

namespace SableFen.Server.Commands;

/// <summary>Looks a gift code up in Server/giftcodes.json. Case matters: the game remembers used codes as typed, so each spelling would pay anew.</summary>
internal sealed class CheckRedeemCode : ICommand
{
    public int Id => VKCmd.VK_CMD_CHECK_REDEEM_CODE;

    public void Run(CommandContext call, FBEncode reply)
    {
        string code = call.Request.getString(VKKeys.VK_PROTOCOL_KEY_REDEEM_CODE, "")!;
        GiftCode? gift = call.Content.Json<Dictionary<string, GiftCode>>("Server/giftcodes.json").GetValueOrDefault(code);
        reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, gift != null ? 1 : 0);
        if (gift != null)
        {
            reply.addInt(VKKeys.VK_RESP_KEY_GIFTCODE_TYPE, (int)gift.Type);
            reply.addInt(VKKeys.VK_RESP_KEY_GIFTCODE_AMOUNT, gift.Amount);
            reply.addString(VKKeys.VK_RESP_KEY_GIFTCODE_NAME, gift.Gun);
        }
    }
}
