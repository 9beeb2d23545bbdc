using SableFen.Protocol;
using SableFen.Server.Content;
using SableFen.Server.Storage;

namespace SableFen.Server.Commands;

/// <summary>One call of a command: its record, its transaction, and the moment at which it arrived.</summary>
internal sealed record CommandContext(
    int Command,
    FBDecode Request,
    Transaction Db,
    ContentFolder Content,
    Faults Faults,
    ServerLog Log,
    DateTimeOffset Now,
    string StoreKey
)
{
    private const int LongestId = 256;

    public DateTime WallClock => ServerTime.WallClock(Now);

    /// <summary>The id under a key of the request. A missing or empty one is refused: all such players would share one row.</summary>
    public string Id(int key = VKKeys.VK_PROTOCOL_KEY_USER_ID) =>
        (Request.getString(key, null) ?? "") switch
        {
            var id when string.IsNullOrWhiteSpace(id) => throw new RefusedException("the id is empty"),
            { Length: > LongestId } => throw new RefusedException($"the id is longer than {LongestId} characters"),
            var id => id,
        };
}
