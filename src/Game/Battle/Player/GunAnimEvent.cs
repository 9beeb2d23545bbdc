using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>On the model of a gun: its mesh, its muzzles, and what they show at a shot.</summary>
public sealed class GunAnimEvent : Component
{
    public SkinnedRenderer? gunMesh;
    public SceneObject? secondMuzzle;
    public List<SceneObject> lsGunBarrel = [];
    public ParticleSystem[] discharge = [];

    public bool isGunMultBarrel => lsGunBarrel.Count > 0;
}
