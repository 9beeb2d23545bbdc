using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

public sealed partial class PlayerController
{
    /// <param name="grenadeCountEffect">Shown at the counter when the throw begins.</param>
    public void ThrowGrenades(SceneObject? grenadeCountEffect)
    {
    }

    /// <summary>The blast of a grenade launcher.</summary>
    public void UseMiniGrenades(Vector3 pos, bool freezeBySkin)
    {
    }

    /// <summary>Fire around a point, as of a grenade.</summary>
    public void UseFireSpAbForGrenades(Vector3 pos)
    {
    }

    public void CameraGrenadesExplose() => cameraAnim.PlayCamAnim(CameraAnim.PosCamAnim.GrenadesExplosion);

    /// <summary>Frost bursts out of a tank.</summary>
    public void UseNovaSpAb(Vector3 pos)
    {
    }

    /// <summary>A fuel tank explodes.</summary>
    public void UseFireEnvirSpAb(Vector3 pos)
    {
    }

    /// <summary>Fuel tanks do so much more damage in this battle.</summary>
    public void AddFuelDamage(int damage)
    {
    }
}
