using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Battle.Player;

/// <summary>The dead and their limbs stop nothing that counts, but a bullet that would end in the ground under them ends in them.</summary>
public sealed partial class ShotResolver
{
    /// <summary>Metres from the middle of a body within which all of it lies, for a man.</summary>
    private const float FallenReach = 1.3f;

    /// <summary>Limbs, and what does not bleed: plates, stones, hats.</summary>
    private const int PieceMask = 1 << GlobalLayers.ZombiePart;

    private readonly List<BulletHit> fallenHits = [];

    /// <param name="point">Where the bullet meets the scene; afterwards, where it meets flesh.</param>
    private bool EndsInFallen(GunType gunType, ref Vector3 point)
    {
        if (
            shooter.Source != null
            || gunType is GunType.Crossbow or GunType.Lightning or GunType.MiniGrenades
            || Camera.Main is not { } camera
        )
        {
            return false;
        }

        Vector3 eye = camera.Object.Position;
        if (NearestFallen(eye, point) is { } body)
        {
            point = body.hitPosition;
        }
        else if (
            Physics.RayCast(eye, Vector3.Normalize(point - eye), out RayHit limb, Vector3.Distance(eye, point), PieceMask)
            && limb.Object.GetAbove<DropPart>() != null
        )
        {
            point = limb.Point;
        }
        else
        {
            return false;
        }

        ZombieEffect.instance.PlayEffectByPart(point, ZombiePart.None);
        SoundManager.instance.BulletInFlesh(point);
        return true;
    }

    private BulletHit? NearestFallen(Vector3 from, Vector3 to)
    {
        fallenHits.Clear();
        Vector3 way = to - from;
        foreach (ZombieBase zombie in VSystem.instance.zombilePool.zombiesSpawned)
        {
            if (!zombie.IsFallen || listZBOBHitted.Contains(zombie.Object))
            {
                continue;
            }

            float share = Math.Clamp(Vector3.Dot(zombie.Trunk - from, way) / way.LengthSquared(), 0f, 1f);
            if (Vector3.Distance(from + way * share, zombie.Trunk) < FallenReach * zombie.Object.Scale.X)
            {
                int passed = 0;
                zombie.CheckBodyShot(from, to, 0f, fallenHits, isArmorPiercing: true, ref passed, ZombiePart.None);
            }
        }

        return fallenHits.Count > 0 ? fallenHits[0] : null;
    }
}
