using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Zombies;

/// <summary>Whoever falls into open water goes under, and leaves no corpse.</summary>
public abstract partial class ZombieBase
{
    /// <summary>Metres from the middle of a trunk that lies to what it lies on.</summary>
    private const float TrunkThickness = 0.25f;

    private const float SecondsToFall = 4f,
        SecondsAfloat = 0.35f,
        SecondsToSink = 2.6f;

    /// <summary>Metres a second at which a body sinks that no ragdoll moves.</summary>
    private const float SinkingSpeed = 0.3f;

    /// <summary>Water has it.</summary>
    private bool isSinking;

    private Vector3 Trunk =>
        Object.Get<Armature>() is { } armature && armature.Skeleton.Find(Bip.Spine) >= 0
            ? armature[Bip.Spine].Position
            : Object.Position;

    private IEnumerator<Wait> FallIntoWater()
    {
        while (!Splash.At(Trunk - TrunkThickness * Vector3.UnitY, Splash.Body))
        {
            if (DeadFor > SecondsToFall)
            {
                yield break;
            }

            yield return Wait.Frame;
        }

        yield return After(SecondsAfloat);
        isSinking = true;
        DestroyLater(SecondsToSink);
    }

    private void Sink()
    {
        if (myRagdoll != null)
        {
            myRagdoll.Sink();
        }
        else
        {
            Object.Position -= SinkingSpeed * Clock.FixedDelta * Vector3.UnitY;
        }
    }
}
