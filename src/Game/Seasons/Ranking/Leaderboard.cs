using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Protocol;

namespace SableFen.Game.Seasons;

/// <summary>A mode's ranking as the server last told it.</summary>
public sealed class Leaderboard
{
    /// <summary>A blob's keys leave room for no more.</summary>
    private const int MostRows = 500;

    public event Action? Changed;

    public List<GRankingData> RankingData_Top { get; private set; } = [];

    /// <summary>The players around the own rank.</summary>
    public List<GRankingData> RankingData_Group { get; private set; } = [];

    public GRankingData? RankingData_User { get; private set; }

    public long TotalUser { get; private set; } = 100_000;

    /// <param name="keepsMissingLists">A list that the reply lacks stays as it is, instead of being emptied.</param>
    public void UpdateLeaderboard(FBDecode reply, bool keepsMissingLists = false)
    {
        RankingData_Top = Read(reply, VKKeys.SF_RESP_LEADERBOARD_TOP10) ?? (keepsMissingLists ? RankingData_Top : []);
        RankingData_Group = Read(reply, VKKeys.SF_RESP_LEADERBOARD_MYGROUP) ?? (keepsMissingLists ? RankingData_Group : []);
        TotalUser = reply.getLong(VKKeys.SF_RESP_LEADERBOARD_TOTALUSER);
        if (reply.containsKey(VKKeys.SF_RESP_CURRENT_SCORE))
        {
            RankingData_User = new GRankingData(
                VSystem.instance.userData.aliasName,
                VSystem.instance.countryAutoDetect,
                reply.getLong(VKKeys.SF_RESP_CURRENT_RANK) + 1,
                reply.getInt(VKKeys.SF_RESP_CURRENT_SCORE, -1)
            );
        }

        Changed?.Invoke();
    }

    /// <summary>The server refused: what was known stays, and whoever waits for an answer has one.</summary>
    public void Keep() => Changed?.Invoke();

    public void Rename(string alias) => RankingData_User = RankingData_User is { } own ? own with { PlayerName = alias } : null;

    private static List<GRankingData>? Read(FBDecode reply, int key)
    {
        if (reply.getBinary(key) is not { } bytes)
        {
            return null;
        }

        if (Reply.Decode(bytes) is not { } blob)
        {
            return [];
        }

        long first = key == VKKeys.SF_RESP_LEADERBOARD_MYGROUP ? blob.getLong(VKKeys.SF_RESP_LEADERBOARD_INFO_START_RANK) : 0;
        return
        [
            .. Enumerable
                .Range(0, Math.Clamp(blob.getInt(VKKeys.SF_RESP_LEADERBOARD_INFO_LENGTH, 0), 0, MostRows))
                .Select(i =>
                    GRankingData.Parse(
                        blob.getString(VKKeys.SF_RESP_LEADERBOARD_DETAIL_ALIASNAME + i, null),
                        first + i + 1,
                        blob.getInt(VKKeys.SF_RESP_LEADERBOARD_DETAIL_SCORE + i, -1),
                        blob.getString(VKKeys.SF_RESP_LEADERBOARD_DETAIL_PVP + i, "")!
                    )
                )
                .OfType<GRankingData>(),
        ];
    }
}
