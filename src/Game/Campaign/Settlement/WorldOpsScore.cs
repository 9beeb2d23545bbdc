using SableFen.Game.Config;

namespace SableFen.Game.Campaign.Settlement;

/// <summary>The score of a World Ops battle, and what it has earned.</summary>
/// <param name="Parts">For kills, head shots, multi-kills and what mods add to all; empty when a developer has set the total.</param>
/// <param name="Chest">None when nothing was drawn, or there was no room for it.</param>
public sealed record WorldOpsScore(int[] Parts, int Total, GLootBox.Mode Grade, GLootBox? Chest);
