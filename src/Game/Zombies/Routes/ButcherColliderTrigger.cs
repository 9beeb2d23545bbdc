using SableFen.Engine;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Zombies.Routes;

/// <summary>Tells the Butcher whom he has come down on.</summary>
public sealed class ButcherColliderTrigger : Component
{
    public ZombieBossButcher butcher = null!;

    protected override void TriggerEntered(Collider other)
    {
        if (other.Object.Tag == "Zombie")
        {
            butcher.OnEnterZombie(other.Object.Get<ZombieBase>());
        }
    }
}
