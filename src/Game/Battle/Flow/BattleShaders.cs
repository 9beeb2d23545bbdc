using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.HardSurface;
using SableFen.Art.Places;
using SableFen.Art.Surfaces;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// A material for each shader that every battle needs. They are compiled while logos and menu stand still, and what is left of them
/// behind the loading screen.
/// </summary>
public static class BattleShaders
{
    [LoadingStep(typeof(BattleLoading), 1)]
    public static void Expect()
    {
        Material cloth = Walkers.MakeCloth(Vector3.One),
            hide = Patterns.Painted();
        Renderer.Expect(
            (cloth, true),
            (Struck(cloth), true),
            (hide, false),
            (HardMaterial.Handled, true),
            (HardMaterial.Outdoors, false),
            (SurfaceMaterials.MaterialOf(Surface.Cobble), false),
            (SurfaceMaterials.MaterialOf(Surface.Brick), false),
            (SurfaceMaterials.MaterialOf(Surface.Plate), false),
            (SurfaceMaterials.MaterialOf(Surface.Glass), false),
            (BoardFence.Material, false),
            (Pane.Material, false),
            (new Material(ShaderKind.Shade) { IsTransparent = true }, false)
        );
    }

    /// <summary>Burning, frozen or hit: these share a shader.</summary>
    private static Material Struck(Material skin) => skin.Copy().With("flash", new Color(0f, 0f, 0f, 0.01f));
}
