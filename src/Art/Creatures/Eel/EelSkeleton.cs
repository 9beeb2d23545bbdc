using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>
/// One head and nine metres of neck, lying straight with the skull's joint at the origin. Every vertebra hangs on the root, so
/// that a clip can thread them along a curve.
/// </summary>
public static class EelSkeleton
{
    public const string Jaw = "Jaw";
    public const int Vertebrae = 20;

    /// <summary>Metres between two vertebrae.</summary>
    public const float Spacing = 0.45f;

    public static readonly Skeleton Shared = Make();

    /// <summary>Counted from the head.</summary>
    public static string Vertebra(int index) => $"Vertebra{index}";

    private static Skeleton Make()
    {
        Skeleton skeleton = new Skeleton()
            .Add(Bip.Root, null, Vector3.Zero, Quaternion.Identity)
            .Add(Bip.Head, Bip.Root, Vector3.Zero, Quaternion.Identity)
            .Add(Jaw, Bip.Head, new(0, -0.1f, 0.15f), Quaternion.Identity);
        for (int i = 0; i < Vertebrae; i++)
        {
            skeleton.Add(Vertebra(i), Bip.Root, new(0, 0, -Spacing * (i + 1)), Quaternion.Identity);
        }

        return skeleton;
    }
}
