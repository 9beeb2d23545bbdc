/*
 * Stores season scores and answers with standings, the top list and an account's neighbours. Rows
 * are ordered by score and then tiebreak, both descending; Add stores the battle number negated,
 * so of equal scores the lower number ranks first. Each query here must keep to that order, or
 * ranks and lists would disagree. Ranks are not stored: Find counts those ahead, using the
 * histogram for whole buckets.
 */
using SableFen.Protocol;
using SableFen.Server.Storage;

namespace SableFen.Server.Seasons;

/// <summary>The ranking of one season, of those who have scored in it. Ranks count from 0.</summary>
internal sealed class Leaderboard(Transaction db, string season)
{
    private const int TopRows = 10,
        Neighbours = 2;

    /// <summary>Points per row of season_histogram, as its triggers count them.</summary>
    private const int Bucket = 64;

    /// <summary>
    /// Clauses are appended to this, so $1 must be the season and their own values begin at $2.
    /// Rows reads the three columns by position.
    /// </summary>
    private const string Select =
        "SELECT alias || '_' || country, score, loadout FROM season_scores JOIN season_accounts ON id = account WHERE season = $1 ";

    /// <param name="loadout">Makes the account's row an opponent for others; empty for none.</param>
    public void Add(string account, int score, long battle, string loadout) =>
        db.Execute(
            "INSERT INTO season_scores VALUES ($1, $2, $3, $4, $5) "
                + "ON CONFLICT DO UPDATE SET score = min(score + $3, 2147483647), tiebreak = $4, loadout = $5",
            account,
            season,
            score,
            -battle,
            loadout
        );

    /// <summary>The account's score and rank (-1 when it has none), and how many are ranked.</summary>
    public Standing? WriteStanding(FBEncode reply, string account)
    {
        Standing? own = Find(account);
        reply.addInt(VKKeys.SF_RESP_CURRENT_SCORE, own?.Score ?? 0);
        reply.addLong(VKKeys.SF_RESP_CURRENT_RANK, own?.Rank ?? -1);
        // Bucket -1 lies below the first, so the sum takes in every bucket from 0 up.
        reply.addLong(VKKeys.SF_RESP_LEADERBOARD_TOTALUSER, PlayersAbove(-1));
        return own;
    }

    /// <summary>The standing, the top list, and the account's neighbours as far as the top list does not hold them.</summary>
    public void Write(FBEncode reply, string account)
    {
        Standing? own = WriteStanding(reply, account);
        reply.addBinary(
            VKKeys.SF_RESP_LEADERBOARD_TOP10,
            Blob(0, Rows("ORDER BY score DESC, tiebreak DESC LIMIT $2", season, TopRows))
        );
        // Also true without a score. Ranks 0 to 9 are already in the top list.
        if (own is not { Rank: >= TopRows })
        {
            return;
        }

        // Fetches the nearest players ahead, closest first, but none from the top list: rank 10
        // gets 0 rows, rank 11 gets 1 and rank 12 or later 2.
        var group = Rows(
            "AND (score, tiebreak) > ($2, $3) ORDER BY score, tiebreak LIMIT $4",
            season,
            own.Score,
            own.Tiebreak,
            Math.Min(Neighbours, own.Rank - TopRows)
        );
        long first = own.Rank - group.Count;
        // Turned to best first, to join the rows that follow. These start with the account's own,
        // hence "<=" and one row more than Neighbours.
        group.Reverse();
        group.AddRange(
            Rows(
                "AND (score, tiebreak) <= ($2, $3) ORDER BY score DESC, tiebreak DESC LIMIT $4",
                season,
                own.Score,
                own.Tiebreak,
                Neighbours + 1
            )
        );
        reply.addBinary(VKKeys.SF_RESP_LEADERBOARD_MYGROUP, Blob(first, group));
    }

    /// <summary>
    /// Row i uses each detail key plus i, and its rank is firstRank + i, so rows must come best
    /// first and without gaps.
    /// </summary>
    private static FBEncode Blob(long firstRank, List<Row> rows)
    {
        var blob = new FBEncode();
        blob.addInt(VKKeys.SF_RESP_LEADERBOARD_INFO_LENGTH, rows.Count);
        blob.addLong(VKKeys.SF_RESP_LEADERBOARD_INFO_START_RANK, firstRank);
        foreach ((int i, (string name, int score, string loadout)) in rows.Index())
        {
            blob.addString(VKKeys.SF_RESP_LEADERBOARD_DETAIL_ALIASNAME + i, name);
            blob.addInt(VKKeys.SF_RESP_LEADERBOARD_DETAIL_SCORE + i, score);
            if (loadout != "")
            {
                blob.addString(VKKeys.SF_RESP_LEADERBOARD_DETAIL_PVP + i, loadout);
            }
        }

        return blob;
    }

    private List<Row> Rows(string clauses, params ReadOnlySpan<object?> values) =>
        db.Rows(Select + clauses, row => new Row(row.GetString(0), row.GetInt32(1), row.GetString(2)), values);

    private long PlayersAbove(int bucket) =>
        db.Value<long>("SELECT sum(players) FROM season_histogram WHERE season = $1 AND bucket > $2", season, bucket);

    private Standing? Find(string account)
    {
        var found = db.Rows(
            "SELECT score, tiebreak FROM season_scores WHERE account = $1 AND season = $2",
            row => (row.GetInt32(0), row.GetInt64(1)),
            account,
            season
        );
        if (found is not [var (score, tiebreak)])
        {
            return null;
        }

        // Counts only those ahead within the same bucket. A score of 130 is in bucket 2, so this
        // looks at scores below 192 and PlayersAbove(2) adds the rest. The 1L makes the bound a
        // long, since the highest bucket ends at 2147483648, beyond int.
        long aheadInBucket = db.Value<long>(
            "SELECT count(*) FROM season_scores WHERE season = $1 AND (score, tiebreak) > ($2, $3) AND score < $4",
            season,
            score,
            tiebreak,
            (score / Bucket + 1L) * Bucket
        );
        return new Standing(score, tiebreak, PlayersAbove(score / Bucket) + aheadInBucket);
    }

    private sealed record Row(string Name, int Score, string Loadout);

    /// <summary>
    /// Tiebreak is kept so that Write can find the neighbours from the exact position.
    /// </summary>
    internal sealed record Standing(int Score, long Tiebreak, long Rank);
}
