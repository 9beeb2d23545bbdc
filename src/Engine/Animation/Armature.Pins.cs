using System.Numerics;

namespace SableFen.Engine;

/// <summary>Bones that something else moves, such as the bodies of a ragdoll. Bones between them follow their parents.</summary>
public sealed partial class Armature
{
    private Pin[] pins = [];
    private int pinned;

    /// <summary>Metres by which it is drawn below where physics holds it: the ground takes what lies there.</summary>
    public float Sunk { get; set; }

    /// <summary>Where physics has carried the figure, while it holds any of its bones.</summary>
    internal Vector3? CarriedTo => pinned == 0 ? null : Array.Find(pins, pin => pin.IsSet).Position;

    /// <summary>Takes a bone away from the clips and puts it at a position in the world, until it is moved again or freed.</summary>
    public void PinBone(int bone, Vector3 position, Quaternion rotation)
    {
        ref Pin pin = ref pins[bone];
        pinned += pin.IsSet ? 0 : 1;
        pin = new Pin(true, position, rotation);
    }

    public void FreeBone(int bone)
    {
        if (pins[bone].IsSet)
        {
            pins[bone] = default;
            pinned--;
        }
    }

    private void ApplyPins(SkeletonPose changed)
    {
        if (pinned == 0)
        {
            return;
        }

        Quaternion own = Quaternion.Conjugate(Object.Rotation);
        for (int i = 0; i < pins.Length; i++)
        {
            if (pins[i].IsSet)
            {
                changed.SetModelPose(i, Object.ToLocal(pins[i].Position - Sunk * Vector3.UnitY), own * pins[i].Rotation);
            }
            else
            {
                changed.Follow(i);
            }
        }
    }

    private readonly record struct Pin(bool IsSet, Vector3 Position, Quaternion Rotation);
}
