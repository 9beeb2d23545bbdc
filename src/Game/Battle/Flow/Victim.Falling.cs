using SableFen.Engine;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Battle.Flow;

/// <summary>Her death. The clip knows only level ground; she lies on what is there and bleeds, as everybody else does.</summary>
public sealed partial class Victim
{
    /// <summary>Seconds after which the clip has laid her down beside her seat, and physics takes her over.</summary>
    private const float Turned = 1.05f;

    /// <summary>Seconds from then until she lies: on a body or on her seat she may slide half a metre.</summary>
    private const float Slides = 0.8f;

    /// <summary>
    /// How much more than others she bleeds, and seconds in which it spreads: she is seen from afar and for a moment only, and a pool like
    /// theirs would stay hidden under her until the result comes.
    /// </summary>
    private const float Blood = 1.4f,
        Bleeds = 0.4f;

    /// <summary>Kilograms, as of the dead.</summary>
    private const float Mass = 20f;

    private ZombieRagdoll? ragdoll;

    protected override void Destroyed() => ragdoll?.Cleanup();

    private IEnumerator<Wait> Fall()
    {
        yield return Wait.Seconds(Turned);
        anim?.On = false;
        ragdoll = new ZombieRagdoll(Object, Mass, RagdollBoneType.HumanBone);
        ragdoll.CreateRagdoll();
        yield return Wait.Seconds(Slides);
        BloodPool.SpreadUnder(Object, Blood, Bleeds);
    }
}
