/*
 * Turns the request into an amount, adds it to the account's energy and replies with the new
 * state.
 */
using SableFen.Protocol;
using SableFen.Server.Seasons;

namespace SableFen.Server.Commands;

/// <summary>Energy that the game has sold for gold or a video, up to the maximum.</summary>
internal sealed class RefillEnergy : SeasonCommand
{
    public override int Id => VKCmd.WO_CMD_INCREASE_AP;

    protected override int? PvPId => VKCmd.PVP_CMD_INCREASE_AP;

    protected override SeasonFailure? Answer(SeasonCall call, FBEncode reply)
    {
        // A full refill asks for the whole maximum whatever is left. Otherwise a missing amount
        // means 1, while a sent 0 or negative one is refused below, before the energy is touched.
        int amount = call.Request.getBoolean(VKKeys.SF_CLIENT_KEY_IS_FULL_REFILL_AP, false)
            ? call.Rules.MaxEnergy
            : call.Request.getInt(VKKeys.SF_CLIENT_KEY_REFILL_AP_AMOUNT, 1);
        if (amount < 1)
        {
            return SeasonFailure.Silent;
        }

        var energy = new Energy(call);
        energy.Add(amount);
        energy.WriteTo(reply);
        return null;
    }
}
