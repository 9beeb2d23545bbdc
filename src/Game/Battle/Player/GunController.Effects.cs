using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>Muzzle, flash and light.</summary>
public sealed partial class GunController
{
    /// <summary>The muzzle, and that of a second barrel.</summary>
    public SceneObject obFire = null!;
    public SceneObject? obFire2;

    /// <summary>How many flames fly.</summary>
    public int flameCounter;

    /// <summary>The lamps of the place follow the player to his stand point.</summary>
    public void UpdateEnvLightToPlayer()
    {
    }
}
