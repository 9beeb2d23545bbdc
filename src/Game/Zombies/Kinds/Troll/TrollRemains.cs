using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>What his blast leaves of him: the stones that he had become, and the bed that they strapped him to.</summary>
internal static class TrollRemains
{
    private const int Stones = 9;

    /// <summary>From the ground, while he lies.</summary>
    private const float Height = 0.9f;

    public static void Scatter(SceneObject troll, Vector3 middle, Material hide)
    {
        middle.Y = troll.Position.Y + Height;
        Rubble.Troll.Scatter(Stones, middle, hide);
        SceneObject bed = Rubble.Throw(
            "Bedstead",
            Trolls.Bedstead,
            hide,
            middle + Vector3.UnitY * 0.6f,
            troll.Forward * 0.3f,
            40f
        );
        bed.LocalScale = troll.Scale;
        bed.Add<BoxCollider>(box =>
        {
            box.Centre = new Vector3(0f, -0.09f, 0f);
            box.Size = new Vector3(1.3f, 1.62f, 0.1f);
        });
    }
}
