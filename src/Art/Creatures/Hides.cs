/*
 * Makes a painted material for each tint at construction, then gives them out by number or,
 * through a deal that the object keeps, to a renderer.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>One hide in several colours, each with its dirt and blood in other places.</summary>
internal sealed class Hides(float outline, params Vector3[] tints)
{
    private readonly Material[] materials =
    [
        .. tints.Select(
            (tint, i) =>
            {
                // The second value of detail sets the hides apart: 0, 0.37 and 0.74 for the first
                // three.
                Material hide = Patterns.Painted().With("outline", outline).With("detail", new Color(Patterns.OnFigures, i * 0.37f, 0f));
                hide.Tint = Color.Of(tint);
                return hide;
            }
        ),
    ];

    private readonly LookDeal deal = new(tints.Length);

    /// <summary>
    /// Wraps round: with three materials, number 4 gives the second. The number must not be
    /// negative.
    /// </summary>
    public Material this[int number] => materials[number % materials.Length];

    /// <summary>Neighbours differ.</summary>
    public void Change(SkinnedRenderer renderer) => renderer.Material = materials[deal.For(renderer.Armature!.Object)];
}
