using System.Numerics;
using SableFen.Art.Characters;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion.Authoring;

/// <summary>How one leg walks. Give the legs different strides, and the figure limps.</summary>
/// <param name="Phase">When the foot comes down, as a share of the cycle.</param>
/// <param name="DutyFactor">How long it stays, as a share of the cycle. More than half is walking, less is running.</param>
/// <param name="Width">How far beside the middle it comes down.</param>
/// <param name="Ahead">Moves the whole stride forwards, for bodies that lean into it.</param>
public sealed record Stride(float Phase, float DutyFactor, float Width = 0.09f, float Ahead = 0, float TurnOut = 8)
{
    public StepStyle Style { get; init; } = new();

    /// <summary>Lays footprints over the cycles before and after, so that the loop is closed by construction.</summary>
    public FootTrack ToTrack(Side side, float speed, float seconds)
    {
        float reach = Ahead + speed * seconds * DutyFactor / 2;
        FootPose PrintOf(int cycle) => new(new Vector3(Width * side.Sign(), 0, speed * seconds * (cycle + Phase) + reach), TurnOut);
        var feet = new FootTrack(PrintOf(-3));
        for (int cycle = -2; cycle <= 3; cycle++)
        {
            float landing = seconds * (cycle + Phase);
            feet.StepTo(PrintOf(cycle), landing - seconds * (1 - DutyFactor), landing, Style);
        }

        return feet;
    }
}
