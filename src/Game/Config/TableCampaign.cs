namespace SableFen.Game.Config;

/// <summary>An A/B test and the table files that it varies.</summary>
public sealed record TableCampaign(string CampaignName, IReadOnlyCollection<string> ConfigFileNames);
