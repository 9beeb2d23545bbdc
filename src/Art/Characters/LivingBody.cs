/*
 * Shapes trunk, shoulders and neck from one person's Measures and adds them to a sculpture the
 * caller owns.
 */
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>The trunk of the living: upright, with a waist and sloping shoulders. It fits the shared skeleton, so every clip plays on it.</summary>
public sealed class LivingBody(Measures measures)
{
    /// <summary>
    /// Belly swells only the rings at 1.03 and 1.13. For Lucy the hips at 0.93 are 0.151 wide and
    /// the waist at 1.13 is 0.105, which gives her figure.
    /// </summary>
    public Loft Trunk { get; } =
        new(
            new(0.84f, measures.HipHalfWidth * 1.55f, 0.088f, -0.008f),
            new(0.93f, measures.HipHalfWidth * 1.68f, 0.100f, -0.012f),
            new(1.03f, measures.HipHalfWidth * 1.46f, 0.088f + measures.Belly, -0.002f),
            new(1.13f, 0.150f * measures.Bulk, 0.104f * measures.Bulk + measures.Belly, 0.004f),
            new(1.22f, 0.158f * measures.Bulk, 0.116f * measures.Bulk, 0.008f),
            new(1.31f, measures.ShoulderHalfWidth * 0.80f, 0.138f * measures.Bulk, 0.014f),
            new(1.39f, measures.ShoulderHalfWidth * 0.80f, 0.108f * measures.Bulk, -0.004f),
            new(1.45f, measures.ShoulderHalfWidth * 0.62f, 0.070f * measures.Bulk, -0.016f)
        );

    public void AddTorso(Sculpture sculpture, MaterialId materialId, float grow = 0)
    {
        sculpture.Add(Trunk.Grown(grow), materialId, 0.01f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // The slope falls from 1.462 to 1.425. The outer end takes 0.6 of the growth: 0.01
            // makes the radii 0.054 and 0.034.
            sculpture.Add(
                new RoundCone(new(0.01f * side, 1.462f, -0.018f), new(measures.ShoulderHalfWidth * side, 1.425f, -0.016f), 0.044f + grow, 0.028f + grow * 0.6f),
                materialId,
                0.03f
            );
        }
    }

    /// <summary>
    /// Bulk 0.70 gives a lower radius of 0.042, which reaches down to 1.438, inside the trunk's top
    /// at 1.45.
    /// </summary>
    public void AddNeck(Sculpture sculpture) =>
        sculpture.Add(new RoundCone(new(0, 1.48f, -0.016f), new(0, 1.64f, -0.008f), 0.060f * measures.Bulk, 0.058f * measures.Bulk), MaterialId.Skin, 0.02f);
}
