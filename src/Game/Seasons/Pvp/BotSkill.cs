namespace SableFen.Game.Seasons.Pvp;

/// <summary>How well a bot fights; see <see cref="PvPBot"/>.</summary>
public readonly record struct BotSkill(float accuracy, float targetTime, float delayTime, int percent_avoid_continuous_run);
