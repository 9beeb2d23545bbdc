using SableFen.Engine;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Battle.Scenery;

/// <summary>Raised ground: a trigger that lifts zombies who walk over it.</summary>
public sealed class MapHieghtController : Component
{
    /// <summary>How high, in metres.</summary>
    public float heightPlus;

    protected override void TriggerEntered(Collider other) => Who(other)?.ObjEnter(heightPlus);

    protected override void TriggerStays(Collider other) => Who(other)?.ObjStay(heightPlus);

    protected override void TriggerLeft(Collider other) => Who(other)?.ObjExit();

    private static ZombieHieghtController? Who(Collider other) =>
        other.Exists() ? other.Object.Get<ZombieHieghtController>() : null;
}
