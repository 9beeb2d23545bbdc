using SableFen.Art.HardSurface;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>Three paper lanterns on a pole, put up for a festival.</summary>
public static class EventLanterns
{
    /// <summary>Metres above the ground.</summary>
    public const float LightHeight = 1.75f;

    private static readonly Finish red = Finish.Lamp(1f, 0.20f, 0.07f),
        amber = Finish.Lamp(1f, 0.55f, 0.15f);

    public static readonly Prop Prop = new(
        "event-lanterns",
        () =>
            [
                Rod(Iron, 2.4f, (0, 222)).Pitch(90),
                Lathe(Lacquer(new(0.16f, 0.10f, 0.09f)), "0,24 9,20 12,5", sides: 12).Pitch(90),
                Lantern(red, 44).Move(x: -48, y: 150),
                Lantern(red, 44).Move(x: 48, y: 158),
                Lantern(amber, 36).Move(y: 224),
            ],
        () => [Rod(Iron, 1.5f, (-56, 56)).Yaw(90).Move(y: 208), Rod(Iron, 0.6f, (190, 208)).Pitch(90).Pair(48)],
        Abandoned(0.1f)
    );

    private static Part Lantern(Finish paper, float height) =>
        Group(
                Lathe(paper, FormattableString.Invariant($"0,8 {height * 0.18f},16 {height * 0.5f},19 {height * 0.82f},16 {height},8"), bevel: 0, sides: 10),
                Ring(Finish.Brass, FormattableString.Invariant($"-2,6 1,6 1,9 -2,9"), bevel: 0, sides: 10)
            )
            .Pitch(90);
}
