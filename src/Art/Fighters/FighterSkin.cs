using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Art.Fighters;

/// <summary>
/// A fighter's body with its eight material slots. A slot shows the piece of the set that its material was made for. Each set is
/// one skinned mesh, so a fighter in gear of one set costs a single draw call.
/// </summary>
public sealed class FighterSkin : Component
{
    private static readonly int slots = Enum.GetValues<SkinSlot>().Length;

    private SkinnedRenderer[] sets = [];
    private Material?[] materials = new Material?[slots];

    /// <summary>By <see cref="SkinSlot"/>. Empty slots show nothing. Assign a new array to change it.</summary>
    public Material?[] Materials
    {
        get => materials;
        set
        {
            materials = value;
            Dress();
        }
    }

    /// <summary>Whether these could be shown at once. If not, their sets are made in the background.</summary>
    public static bool IsReady(Material?[] materials) =>
        !materials.Select(GearSet.Of).OfType<GearSet>().Distinct().ToList().Exists(set => !Assets.IsReady(set.Mesh));

    /// <summary>Wears a whole set.</summary>
    public void Wear(GearSet set)
    {
        var all = new Material?[slots];
        Array.Fill(all, set.Material);
        Materials = all;
    }

    internal void Build(Armature armature)
    {
        sets =
        [
            .. GearSet.All.Select(set =>
            {
                var holder = new SceneObject(set.Name, Object) { Layer = Object.Layer };
                return holder.Add<SkinnedRenderer>(renderer => (renderer.Armature, renderer.Mesh) = (armature, set.Mesh));
            }),
        ];
        Dress();
    }

    private void Dress()
    {
        bool darkensGround = true;
        for (int i = 0; i < sets.Length; i++)
        {
            SkinnedRenderer renderer = sets[i];
            renderer.Material = null;
            for (int slot = 0; slot < slots; slot++)
            {
                Material? own = slot < materials.Length && GearSet.Of(materials[slot]) == GearSet.All[i] ? materials[slot] : null;
                renderer.ShowPart(slot, own != null);
                renderer.Material ??= own;
            }

            // Whatever he wears, he has two feet.
            renderer.Object.Active = renderer.Material != null;
            renderer.Feet = darkensGround && renderer.Object.Active ? HumanSkeleton.Shade : [];
            darkensGround &= !renderer.Object.Active;
        }
    }
}
