/*
 * Swaps the material of each model below a zombie for a treated copy, made once per pair of
 * untreated material and skill and then shared, so the materials handed in are never altered.
 */
using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>What fire, ice and lightning do to skin and clothes. Zombies in the same clothes share each look.</summary>
internal static class StatusMaterials
{
    private static readonly RunSlot<Wardrobe> wardrobe = new(() => new Wardrobe());

    /// <summary>Changes every model of a zombie; no skill gives it its own looks back.</summary>
    public static void Show(SceneObject zombie, Skill_Type skill)
    {
        foreach (SkinnedRenderer figure in zombie.GetAllBelow<SkinnedRenderer>(hidden: true))
        {
            if (figure.Material is { } worn)
            {
                figure.Material = wardrobe.Value.Get(worn, skill);
            }
        }
    }

    private static void Treat(Material cloth, Skill_Type skill)
    {
        switch (skill)
        {
            case Skill_Type.Ice:
                cloth.Set("frozen", 0.85f);
                break;
            case Skill_Type.Lightning:
                cloth.Set("flash", new Color(0.25f, 0.45f, 1f, 0.55f));
                break;
            // Every other skill burns; None never gets here, as Get returns before it.
            default:
                cloth.Set("burnt", 0.6f);
                break;
        }
    }

    private sealed class Wardrobe
    {
        private readonly Dictionary<(Material, Skill_Type), Material> treated = [];
        /// <summary>
        /// From each treated copy back to the material it was made from; without it a second skill
        /// would be laid over the first.
        /// </summary>
        private readonly Dictionary<Material, Material> clean = [];

        public Material Get(Material worn, Skill_Type skill)
        {
            // A material not found here counts as untreated. Say A is frozen into B: lightning on
            // B starts from A again, so its copy flashes but is not frozen, and None on B gives A.
            Material own = clean.GetValueOrDefault(worn, worn);
            if (skill == Skill_Type.None)
            {
                return own;
            }

            if (!treated.TryGetValue((own, skill), out Material? look))
            {
                treated[(own, skill)] = look = own.Copy();
                clean[look] = own;
                Treat(look, skill);
            }

            return look;
        }
    }
}
