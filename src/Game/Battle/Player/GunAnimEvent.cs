using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>On the model of a gun: its mesh, and the barrels of one that has several.</summary>
public sealed class GunAnimEvent : Component
{
    public SkinnedDrawer? gunMesh;
    public bool isGunMultBarrel;
    public List<SceneObject> lsGunBarrel = [];
}

/// <summary>Marks the muzzle on the model of a gun.</summary>
public sealed class PosEffOnGun : Component;

/// <summary>Marks where a gun throws its empty cases out.</summary>
public sealed class CasePort : Component;
