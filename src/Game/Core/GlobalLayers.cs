using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>The collision layers by number, and the collision matrix.</summary>
public static class GlobalLayers
{
    public const int StaticObject = 9,
        DynamicObject = 10,
        Obstacle = 11,
        Zombie = 12,
        Bullet = 13,
        Ground = 14,
        Equipment = 15;

    /// <summary>Ragdoll limbs.</summary>
    public const int Bip = 16;

    /// <summary>Severed limbs.</summary>
    public const int ZombiePart = 17;

    /// <summary>
    /// Walking characters do not collide with corpses or severed limbs, so nothing stumbles or is kicked about. Nor do limbs with one another:
    /// an arm that leans on a leg stands on its stump.
    /// </summary>
    [LoadingStep(typeof(BattleLoading), 1)]
    public static void SetLayerCollisions()
    {
        foreach (int fallen in (ReadOnlySpan<int>)[Equipment, Bip, ZombiePart])
        {
            Physics.SetLayerCollision(fallen, Zombie, false);
        }

        Physics.SetLayerCollision(Equipment, Equipment, false);
        Physics.SetLayerCollision(Equipment, Bip, false);
        Physics.SetLayerCollision(ZombiePart, Bip, false);
        Physics.SetLayerCollision(ZombiePart, ZombiePart, false);
    }
}

/// <summary>The same layers as bit masks.</summary>
public static class GlobalLayersMask
{
    public const int UIMask = 1 << 8;
    public const int StaticObjectMask = 1 << GlobalLayers.StaticObject;
    public const int DynamicObjectMask = 1 << GlobalLayers.DynamicObject;
    public const int ObstacleMask = 1 << GlobalLayers.Obstacle;
    public const int ZombieMask = 1 << GlobalLayers.Zombie;
    public const int BulletMask = 1 << GlobalLayers.Bullet;
    public const int GroundMask = 1 << GlobalLayers.Ground;
    public const int EquipmentMask = 1 << GlobalLayers.Equipment;
    public const int Fence = ObstacleMask;
    public const int UILoadingMask = 1 << 31;
}
