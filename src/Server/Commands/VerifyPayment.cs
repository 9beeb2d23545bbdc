using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>
/// Accepts a receipt that the store signed for this player and product, and does so every time: an answer may be lost, and the
/// game's ledger keeps a transaction from being granted twice.
/// </summary>
internal sealed class VerifyPayment : ICommand
{
    public int Id => VKCmd.VK_CMD_VERIFY_PAYMENT;

    public void Run(CommandContext call, FBEncode reply)
    {
        (string player, string product) = (call.Id(), call.Id(VKKeys.VK_PROTOCOL_KEY_PAYMENT_ID));
        var receipt = StoreReceipt.Verify(Text(VKKeys.VK_PROTOCOL_KEY_PAYMENT_RECEIPT), call.StoreKey);
        if (receipt is not { TransactionId.Length: > 0 } || receipt.BuyerId != player || receipt.ProductId != product)
        {
            reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, 0);
            return;
        }

        if (call.Faults.ReceiptsAreSpent)
        {
            reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, 0);
            reply.addInt(VKKeys.VK_RESP_KEY_INT_RESULT, 1);
            return;
        }

        call.Db.Execute(
            "INSERT INTO purchases VALUES ($1, $2, $3, $4, $5, $6) ON CONFLICT DO NOTHING",
            receipt.TransactionId,
            player,
            product,
            Text(VKKeys.VK_PROTOCAL_KEY_PAYMENT_CURRENCY),
            Text(VKKeys.VK_PROTOCAL_KEY_PAYMENT_VALUE),
            call.Now.ToUnixTimeSeconds()
        );
        reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, 1);

        string Text(int key) => call.Request.getString(key, null) ?? "";
    }
}
