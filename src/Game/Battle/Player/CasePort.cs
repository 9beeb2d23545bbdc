using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>Marks where a gun throws its empty cases out.</summary>
public sealed class CasePort : Component;
