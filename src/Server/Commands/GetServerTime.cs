/*
 * Answers with the call's arrival time as wall-clock text; neither the request's fields nor the
 * database matter.
 */
using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>The server's wall clock.</summary>
internal sealed class GetServerTime : ICommand
{
    public int Id => VKCmd.VK_CMD_GET_SERVER_TIME;

    public void Run(CommandContext call, FBEncode reply)
    {
        reply.addString(VKKeys.VK_RESP_KEY_STRING_RESULT, ServerTime.ToText(call.WallClock));
    }
}
