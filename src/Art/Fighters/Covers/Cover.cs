using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;

namespace SableFen.Art.Fighters;

/// <summary>
/// Something to hide behind. The fighter stands at the origin and looks along +z over it. Chest high: it hides who kneels, and
/// he shoots over it standing.
/// </summary>
/// <param name="Whole">Its looks, each where it stands.</param>
/// <param name="Broken">What 200 bullets leave of it; empty for what does not break.</param>
public sealed record Cover(string Name, Prop Whole, Prop? Broken, float Width, float Depth)
{
    /// <summary>From the fighter's heels to the cover.</summary>
    public const float Room = 0.45f;

    private const float Height = 1.15f,
        BrokenHeight = 0.9f;

    /// <summary>Where its middle is.</summary>
    public Vector3 Middle => new(0, 0, Room + Depth / 2);

    public SolidKind Kind { get; init; } = SolidKind.Wall;

    /// <summary>What it is made of, where the kind doesn't say it.</summary>
    public Matter? Matter { get; init; }

    /// <summary>What stops bullets, eyes and feet, as seen from the fighter.</summary>
    public Solid[] Solids => [Box(Height)];

    public Solid[] BrokenSolids => [Box(BrokenHeight)];

    /// <summary>Adds the whole look and, if it can break, the broken one. Returns both.</summary>
    public SceneObject[] Build(SceneObject parent) =>
        Broken is { } broken ? [Show("Whole", Whole, parent), Show("Broken", broken, parent)] : [Show("Whole", Whole, parent)];

    private Solid Box(float height) => new(Middle with { Y = height / 2 }, new(Width, height, Depth), Quaternion.Identity, Kind) { Matter = Matter };

    private SceneObject Show(string name, Prop prop, SceneObject parent)
    {
        var look = new SceneObject(name, parent) { Layer = parent.Layer };
        prop.Show(new SceneObject(prop.Name, look) { Layer = parent.Layer, LocalPosition = Middle });
        return look;
    }
}
