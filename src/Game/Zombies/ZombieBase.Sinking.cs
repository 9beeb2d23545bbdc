using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>Whoever falls into open water goes under, and whoever falls over a hole falls into it. Neither leaves a corpse.</summary>
public abstract partial class ZombieBase
{
    /// <summary>Metres from the middle of a trunk that lies to what it lies on.</summary>
    private const float TrunkThickness = 0.25f;

    private const float SecondsToFall = 4f,
        SecondsAfloat = 0.35f,
        SecondsToSink = 2.6f;

    /// <summary>Metres a second at which a body sinks that no ragdoll moves.</summary>
    private const float SinkingSpeed = 0.3f;

    /// <summary>To slide over the edge of a hole and out of sight.</summary>
    private const float SecondsToDrop = 1.3f;

    /// <summary>Whoever lies with one of these over a hole lies on air.</summary>
    private static readonly string[] heavyBones = [Bip.Spine2, Bip.Head, .. Sides.Both.Select(Bip.Calf)];

    /// <summary>The share of its way to the middle of a hole that a body slides in a second.</summary>
    private const float SlideShare = 5f;

    /// <summary>Metres a second at which a body falls into a hole that no ragdoll moves.</summary>
    private const float PlungeSpeed = 4f;

    /// <summary>Water or a hole has it.</summary>
    private bool isSinking;

    /// <summary>The hole that has it; none in water.</summary>
    private OpenShaft? shaft;

    internal Vector3 Trunk => BodyTrunk.Of(Object);

    private IEnumerator<Wait> FallFurther()
    {
        while (DeadFor <= SecondsToFall)
        {
            if (FindShaft() is { } hole)
            {
                (isSinking, shaft) = (true, hole);
                DestroyLater(SecondsToDrop);
                yield break;
            }

            if (Splash.At(Trunk - TrunkThickness * Vector3.UnitY, Splash.Body))
            {
                yield return After(SecondsAfloat);
                (isSinking, shaft) = (true, null);
                DestroyLater(SecondsToSink);
                yield break;
            }

            yield return Wait.Frame;
        }
    }

    /// <summary>The hole over which it has come to lie, if only with its head or its legs.</summary>
    private OpenShaft? FindShaft()
    {
        Vector3 trunk = Trunk;
        if (OpenShaft.At(trunk) is { } below)
        {
            return below;
        }

        if (OpenShaft.At(trunk, Object.Scale.X) == null || Object.Get<Armature>() is not { } armature)
        {
            return null;
        }

        foreach (string bone in heavyBones)
        {
            if (armature.Skeleton.Find(bone) >= 0 && OpenShaft.At(armature[bone].Position) is { } hole)
            {
                return hole;
            }
        }

        return null;
    }

    /// <summary>Of those that its skeleton has.</summary>
    private IEnumerable<Vector3> PlacesOf(string[] bones) =>
        Object.Get<Armature>() is { } armature
            ? bones.Where(bone => armature.Skeleton.Find(bone) >= 0).Select(bone => armature[bone].Position)
            : [];

    /// <summary>Goes on after so many seconds in which it was free to sink: slow motion does not keep it up, a hint does.</summary>
    private Wait AfterHints(float seconds)
    {
        float left = seconds;
        return Wait.Until(() => (left -= IsHeldByHint ? 0f : Clock.Delta) <= 0f);
    }

    private void Sink()
    {
        if (shaft != null)
        {
            Drop(shaft.Object.Position);
        }
        else if (myRagdoll != null)
        {
            myRagdoll.Sink();
        }
        else
        {
            Object.Position -= SinkingSpeed * Clock.FixedDelta * Vector3.UnitY;
        }
    }

    /// <summary>It slides until its trunk is over the hole, then nothing holds it.</summary>
    private void Drop(Vector3 middle)
    {
        Vector3 trunk = Trunk,
            slide = (middle - trunk) with { Y = 0f } * SlideShare;
        bool isOver = OpenShaft.At(trunk) != null;
        if (myRagdoll != null)
        {
            myRagdoll.Drop(slide, isOver);
        }
        else
        {
            Object.Position += (slide with { Y = isOver ? -PlungeSpeed : 0f }) * Clock.FixedDelta;
        }
    }
}
