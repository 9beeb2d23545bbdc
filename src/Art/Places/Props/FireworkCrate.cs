/*
 * Defines a tub with six rockets standing in it, and the radius and height, in metres, that
 * describe it to other code.
 */
using SableFen.Art.HardSurface;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>A tub of festival rockets that a live event asks the player to shoot.</summary>
public static class FireworkCrate
{
    /// <summary>
    /// Kept by hand in step with the model: the tub's rim has a radius of 34 cm and the rocket tips
    /// end at 112 cm.
    /// </summary>
    public const float Radius = 0.34f,
        Height = 1.1f;

    /// <summary>
    /// Each rocket is made along z, moved out by 19, copied round the axis and only then stood
    /// upright.
    /// </summary>
    public static readonly Prop Prop = new(
        "firework-crate",
        () =>
            [
                Lathe(Lacquer(new(0.62f, 0.10f, 0.08f)), "0,28 52,34", sides: 14).Pitch(90),
                Group(Rod(Enamel, 6, (40, 92)), Lathe(Finish.Lamp(1f, 0.7f, 0.2f), "92,9 112,1", bevel: 0, sides: 8)).Move(y: 19).Radial(6).Pitch(90),
            ],
        () =>
            [
                Ring(Finish.Brass, "8,29 13,29 13,31 8,31", bevel: 0, sides: 14).Pitch(90),
                Ring(Finish.Brass, "44,33 50,33 50,36 44,36", bevel: 0, sides: 14).Pitch(90),
            ],
        Abandoned(0.1f)
    );
}
