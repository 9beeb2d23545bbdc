using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>
/// A hole in the floor of a place. For rays and for whoever walks, the floor goes on over it, so that the living can climb out; whatever
/// comes to lie there asks here whether it has come to a hole.
/// </summary>
public sealed class OpenShaft : Component
{
    /// <summary>Metres above the floor up to which something lies on it.</summary>
    private const float Lying = 0.45f;

    private static readonly RunSlot<List<OpenShaft>> open = new(() => []);

    /// <summary>Metres along x and z, around its object.</summary>
    public Vector2 Size { get; set; }

    /// <summary>The hole over which something lies, or into which it has fallen; none where the floor is closed.</summary>
    /// <param name="reach">Metres around the place that a hole may touch.</param>
    public static OpenShaft? At(Vector3 place, float reach = 0f)
    {
        // Every fallen body asks in every frame: a lambda that captures would be garbage each time.
        foreach (OpenShaft shaft in open.Value)
        {
            if (shaft.Covers(place, reach))
            {
                return shaft;
            }
        }

        return null;
    }

    protected override void Enabled() => open.Value.Add(this);

    protected override void Disabled() => open.Value.Remove(this);

    private bool Covers(Vector3 place, float reach)
    {
        Vector3 away = place - Object.Position;
        return away.Y < Lying && MathF.Abs(away.X) < Size.X / 2f + reach && MathF.Abs(away.Z) < Size.Y / 2f + reach;
    }
}
