/*
 * Validates the score, uses up the paid battle, records the score and replies with the updated
 * board. Both refusals come before the first write, because a returned failure is still committed.
 */
using SableFen.Protocol;
using SableFen.Server.Seasons;

namespace SableFen.Server.Commands;

/// <summary>Adds a battle's score, once, to the season that runs when it arrives: the ranks of a past season never change.</summary>
internal sealed class PushScore : SeasonCommand
{
    public override int Id => VKCmd.WO_CMD_PUSH_SCORE;

    protected override int? PvPId => VKCmd.PVP_CMD_PUSH_SCORE;

    protected override SeasonFailure? Answer(SeasonCall call, FBEncode reply)
    {
        int score = call.Request.getInt(VKKeys.SF_CLIENT_KEY_SCORE, -1);
        if (score < 0 || score > call.Rules.HighestScore || call.Season == ModeRules.NoSeason)
        {
            return SeasonFailure.NotAccepted;
        }

        if (call.PaidBattle is not { } battle)
        {
            return SeasonFailure.Silent;
        }

        // Removing the battle's row is what makes a score count once.
        call.Db.Execute("DELETE FROM season_battles WHERE number = $1", battle);
        var board = new Leaderboard(call.Db, call.Season);
        // A score of 0 uses up the battle too, but adds nothing to the board.
        if (score > 0)
        {
            board.Add(call.Account, score, battle, call.IsPvP ? Loadout.Of(call.Request) : "");
        }

        board.Write(reply, call.Account);
        return null;
    }
}
