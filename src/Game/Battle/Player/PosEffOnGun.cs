using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>Marks the muzzle on the model of a gun.</summary>
public sealed class PosEffOnGun : Component;
