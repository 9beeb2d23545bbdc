using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Hits;

/// <summary>
/// A thing that a zombie throws at the player: it flies in an arc, can be shot down on its way, and hurts when it arrives.
/// The thrower arms it with <see cref="Create"/> and lets go with <see cref="ZombieThrow(Vector3, Vector3)"/>.
/// </summary>
public sealed partial class OBThrowByZombie : Component
{
    /// <summary>What it does to the player. Taken from the thrower when it is armed.</summary>
    public int damage = 100;

    public int health, currentHealth;
    public ObjectThrowType type = ObjectThrowType.Stone;

    /// <summary>It can be hit.</summary>
    public bool isActive;

    /// <summary>It is finished.</summary>
    public bool isDead;

    /// <summary>It has arrived at the player.</summary>
    public bool reach;

    /// <summary>Arms it in the thrower's hand.</summary>
    public void Create(ZombieBase attacker, int health)
    {
    }

    /// <summary>Lets it fly.</summary>
    public void ZombieThrow(Vector3 fromPoint, Vector3 toPoint)
    {
    }

    /// <summary>Readies a thing that its thrower moves itself.</summary>
    public void ZombieThrow()
    {
    }

    /// <summary>A shot hits it.</summary>
    public void Behit(Vector3 pointHitFast, int damage, bool isCrit)
    {
    }

    /// <summary>Nothing is left of it to shoot at.</summary>
    public new bool Destroyed() => currentHealth < 1;

    /// <summary>Finishes it: in flight it breaks, in the hand it ends the throw.</summary>
    public void OBDead()
    {
    }

    /// <summary>Finishes it quietly.</summary>
    public void OBDead2()
    {
    }

    /// <summary>Hurts the player and finishes a thing that its thrower moves itself.</summary>
    public void ReachPlayerAndMakeDamage()
    {
    }

    /// <summary>Falls out of the thrower's hand.</summary>
    public void Drop()
    {
    }

    public void DestroyMe() => Object.Destroy();

    /// <summary>The battle's slow motion: a share of the usual speed.</summary>
    public void SlowMotion(float speed)
    {
    }
}
