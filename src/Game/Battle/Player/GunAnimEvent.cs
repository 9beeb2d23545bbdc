using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>On the model of a gun: its mesh, its muzzles, and what they show at a shot.</summary>
public sealed class GunAnimEvent : Component
{
    public SkinnedRenderer? gunMesh;
    public SceneObject? SecondMuzzle;
    public List<SceneObject> lsGunBarrel = [];
    public ParticleSystem[] Discharge = [];

    public bool isGunMultBarrel => lsGunBarrel.Count > 0;
}
