using System.Security.Cryptography;
using SableFen.Protocol;
using SableFen.Server.Seasons;

namespace SableFen.Server.Commands;

/// <summary>
/// Sells a battle: its code is good for one score. A game that has drawn the code itself may ask again when the answer was lost, and
/// pays once. Too little energy is an answer, not a failure.
/// </summary>
internal sealed class SpendEnergy : SeasonCommand
{
    public override int Id => VKCmd.WO_CMD_DECREASE_AP;

    protected override int? PvPId => VKCmd.PVP_CMD_DECREASE_AP;

    protected override SeasonFailure? Answer(SeasonCall call, FBEncode reply)
    {
        const int OpenBattlesKept = 20,
            CodeLength = 32;
        int cost = call.Request.getInt(VKKeys.SF_CLIENT_KEY_DELTA_AP, -1);
        if (cost < 1 || call.Season == ModeRules.NoSeason)
        {
            return SeasonFailure.NotAccepted;
        }

        var energy = new Energy(call);
        bool isPaid = call.PaidBattle != null || energy.Spend(cost);
        reply.addInt(VKKeys.SF_RESP_INT_RESULT, isPaid ? 1 : 0);
        energy.WriteTo(reply);
        if (isPaid)
        {
            string code = call.Text(VKKeys.SF_CLIENT_PRIVATE_CODE) is { Length: CodeLength } drawn
                ? drawn
                : RandomNumberGenerator.GetHexString(CodeLength);
            call.Db.Execute(
                "REPLACE INTO season_battles (code, account, mode) VALUES ($1, $2, $3)",
                code,
                call.Account,
                call.Mode
            );
            reply.addString(VKKeys.SF_RESP_PRIVATE_CODE, code);

            // Abandoned battles never send a score.
            call.Db.Execute(
                "DELETE FROM season_battles WHERE number IN "
                    + "(SELECT number FROM season_battles WHERE account = $1 AND mode = $2 ORDER BY number DESC LIMIT -1 OFFSET $3)",
                call.Account,
                call.Mode,
                OpenBattlesKept
            );
        }

        return null;
    }
}
