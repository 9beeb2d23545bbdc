using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>Draws a group for each A/B test that the request names. The game keeps the answer; the server does not know who asked.</summary>
internal sealed class AskABType : ICommand
{
    private const int FirstGroupKey = 2;
    private const int MostTests = 64;

    public int Id => VKCmd.VK_CMD_ASK_AB_TYPE;

    public void Run(CommandContext call, FBEncode reply)
    {
        string[] tests = call.Request.getString(VKKeys.VK_PROTOCOL_KEY_AB_TYPE, "")!.Split(';', MostTests);
        reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, 1);
        for (int i = 0; i < tests.Length; i++)
        {
            if (tests[i].Length > 0)
            {
                reply.addString(FirstGroupKey + i, Random.Shared.Next(2) == 0 ? "A" : "B");
            }
        }
    }
}
