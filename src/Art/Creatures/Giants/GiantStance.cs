using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>How a boss stands when he does nothing. His clips begin and end in it.</summary>
/// <param name="Width">Of each foot from the middle.</param>
/// <param name="Lead">How far the left foot stands before the right.</param>
/// <param name="Pose">Sets every channel that any of his clips uses.</param>
public sealed record GiantStance(float Width, float Lead, float TurnOut, Func<Keyframe, Keyframe> Pose)
{
    public float Ahead(Side side) => 0.08f - side.Sign() * Lead / 2f;
}
