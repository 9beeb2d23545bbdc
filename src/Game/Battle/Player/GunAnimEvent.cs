using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>On the model of a gun: its mesh, and the barrels of one that has several.</summary>
public sealed class GunAnimEvent : Component
{
    public SkinnedRenderer? gunMesh;
    public bool isGunMultBarrel;
    public List<SceneObject> lsGunBarrel = [];
}
