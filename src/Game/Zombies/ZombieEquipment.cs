using SableFen.Engine;

namespace SableFen.Game.Zombies;

public enum EquipType { Hat, Shield, Pumpkin }

/// <summary>Clips that a shield plays along with its carrier.</summary>
public enum ShieldAnimation { AnimIdle, AnimMove, AnimAttack, AnimBehit, AnimDead }

/// <summary>What a zombie wears: hat, shield and event item.</summary>
public sealed partial class ZombieEquipment : Component
{
    /// <summary>The bones that carry the pieces, as objects. Set in the template.</summary>
    public SceneObject? Head, RightHand;

    public ZombieBase? zombieRoot;

    public ushort HatId { get; private set; }

    public ushort ShieldId { get; private set; }

    public ushort EventEquiptId { get; private set; }

    public bool hasHat { get; private set; }

    public bool hasShield { get; private set; }

    public bool hasEventHat { get; private set; }

    public SceneObject? HatObject { get; private set; }

    public SceneObject? ShieldObject { get; private set; }

    public SceneObject? EventEquiptObject { get; private set; }

    /// <summary>Dresses it for a new life. An id of 0 is nothing.</summary>
    public void InitEquipment(ushort hatId, ushort shieldId, ushort eventEquipId)
    {
    }

    public void BeHit(int damage, EquipType eType)
    {
    }

    /// <summary>The piece falls off.</summary>
    public void Remove(EquipType eType)
    {
    }

    public void PlayShieldAnimation(ShieldAnimation anim, float speed)
    {
    }
}
