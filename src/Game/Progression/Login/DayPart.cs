using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Progression.Login;

/// <summary>Something that begins anew with each day.</summary>
/// <param name="Taken">How much of it the player has had.</param>
internal sealed record DayPart(Func<VSystem, int> Taken, params SavedKey[] Keys);
