using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>Asked before money moves. Whoever gets an answer can have his receipt verified afterwards.</summary>
internal sealed class BeginPayment : ICommand
{
    public int Id => VKCmd.VK_CMD_BEGIN_PAYMENT;

    public void Run(CommandContext call, FBEncode reply)
    {
        _ = (call.Id(), call.Id(VKKeys.VK_PROTOCOL_KEY_PAYMENT_ID));
        reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, 1);
    }
}
