using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>A small coloured lamp for ships and guards: a glass cylinder between an iron foot and a hood.</summary>
internal static class SignalLamp
{
    private const float Radius = 0.11f,
        High = 0.2f;

    /// <param name="middle">Of its glass.</param>
    public static void Add(PlaceKit kit, Vector3 middle, Vector3 glow)
    {
        Vector3 foot = middle - Vector3.UnitY * (High / 2f),
            iron = new(0.16f);
        Drum.Add(kit.Painted, foot - Vector3.UnitY * 0.06f, Radius + 0.03f, 0.06f, iron);
        Drum.Add(kit[Surface.Glow], foot, Radius, High, glow * 0.45f, highTint: glow);
        Drum.AddCone(kit.Painted, foot + Vector3.UnitY * High, Radius + 0.05f, 0.11f, iron);
        Drum.AddCone(kit.Painted, foot + Vector3.UnitY * High, Radius + 0.05f, -0.01f, iron);
    }
}
