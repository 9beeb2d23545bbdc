using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>A payment has ended. Games send this after a delivery and after a failure alike, so nothing follows from it.</summary>
internal sealed class CompletePayment : ICommand
{
    public int Id => VKCmd.VK_CMD_COMPLETE_PAYMENT;

    public void Run(CommandContext call, FBEncode reply)
    {
        _ = (call.Id(), call.Id(VKKeys.VK_PROTOCOL_KEY_PAYMENT_ID));
        reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, 1);
    }
}
