/*
 * Builds an Energy from the call and lets it write the reply; SeasonCommand checks the account
 * beforehand and adds the success flag afterwards.
 */
using SableFen.Protocol;
using SableFen.Server.Seasons;

namespace SableFen.Server.Commands;

/// <summary>The account's energy by the server's clock.</summary>
internal sealed class AskEnergy : SeasonCommand
{
    public override int Id => VKCmd.WO_CMD_ASKING_CURRENT_AP;

    protected override int? PvPId => VKCmd.PVP_CMD_ASKING_CURRENT_AP;

    protected override SeasonFailure? Answer(SeasonCall call, FBEncode reply)
    {
        new Energy(call).WriteTo(reply);
        return null;
    }
}
