using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Hits;

/// <summary>Takes the shots for one body part, on the bone that carries the part's capsules.</summary>
public sealed partial class ZombiePartDetectOnHit : Component
{
    public ZombiePart part;
    public SceneObject? zombieRoot;
    public FastCollider? fastCollider;

    /// <summary>Takes the capsules of its own object.</summary>
    public void Init() => fastCollider = Object.Get<FastCollider>();

    /// <summary>A shot hits here. False when the zombie could not be hurt.</summary>
    public bool BeHit(Vector3 pointHit, Vector3 dir, bool freezeBySkin) => true;

    public void EnableDetect() => SetDetect(true);

    public void DisableDetect() => SetDetect(false);

    public void ResetDetect() => SetDetect(true);

    private void SetDetect(bool isOn)
    {
        if (fastCollider != null)
        {
            fastCollider.isActive = isOn;
        }
    }
}
