/*
 * Reads the season calendars and the oldest accepted build from the content's JSON, through Of,
 * for one command's context.
 */
using SableFen.Server.Commands;

namespace SableFen.Server.Seasons;

/// <summary>The operator's file Server/seasons.json.</summary>
internal sealed record SeasonRules(int OldestBuild, ModeRules WorldOps)
{
    /// <summary>
    /// A file that leaves this mode out still loads, and the mode stays closed with the season code
    /// "na".
    /// </summary>
    public ModeRules Pvp { get; init; } = ModeRules.Closed;

    public static SeasonRules Of(CommandContext call) => call.Content.Json<SeasonRules>("Server/seasons.json");
}
