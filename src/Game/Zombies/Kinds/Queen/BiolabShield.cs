/*
 * Answers a bullet with sparks and a deflection sound and deals no damage; QueenRootBase shares
 * ShowProtectedHit for shots at her bulb while she is immune.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Fx;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The surface of a shield: whatever strikes it only sparks.</summary>
public sealed class BiolabShield : Component
{
    /// <summary>
    /// A shield without a parent passes itself instead.
    /// </summary>
    public void OnBulletHit(BulletHitEvent e) => ShowProtectedHit(Object.Parent ?? Object, e.posHit);

    internal static void ShowProtectedHit(SceneObject under, Vector3 point)
    {
        ControlEffectObject.instance?.HitProtectedZombie(under, point);
        SoundManager.instance.BulletDeflected(point);
    }
}
