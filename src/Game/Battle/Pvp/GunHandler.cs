using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Pvp;

/// <summary>Somebody other than the player whose shots are seen leaving a muzzle of his own.</summary>
public interface GunHandler
{
    Eff_BulletTrail? GetTrailEffect();

    ParticleSystem? GetFlashEffect();

    SceneObject GetObFire();
}
