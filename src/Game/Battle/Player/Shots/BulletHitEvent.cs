using System.Numerics;

namespace SableFen.Game.Battle.Player;

/// <summary>Sent as "OnBulletHit" to things in the scene that are struck.</summary>
public sealed record BulletHitEvent(Vector3 posHit);
