using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Player;

/// <summary>What all things that fly do alike.</summary>
internal static class Projectiles
{
    /// <summary>Hits a tank, or something that a zombie has thrown. False when it was neither.</summary>
    public static bool HitProp(Collider other, Shot? shot, int damage, bool isCrit)
    {
        if (other.Object.Get<ControlDynamicObject>() is { } tank)
        {
            shot?.MeetTarget();
            tank.BeHit(Vector3.Zero, GunType.Lightning);
            return true;
        }

        if (other.Object.Parent?.Get<OBThrowByZombie>() is { } thrown)
        {
            shot?.MeetTarget();
            thrown.Behit(Vector3.Zero, damage, isCrit);
            return true;
        }

        return false;
    }
}
