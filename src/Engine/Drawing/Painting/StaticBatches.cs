/*
 * Merges static meshes that share a material and a layer, so that a group can be drawn as one.
 * Update compares the stage's StaticVersion with the last one seen; when it differs, it sorts the
 * suitable drawers anew into the groups' Wanted lists and lets each group build. Groups outlive an
 * update, which lets Build compare new members with old and skip the costly join. A group left
 * without members stays in the result with a null Mesh, so callers have to check for it.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Joins what never moves and shares a material into one mesh each, as soon as the scene stands. Sculpted shapes stay
/// alone: near and far ones differ.
/// </summary>
internal sealed class StaticBatches
{
    private readonly Dictionary<(Material Material, int Layer), Group> groups = [];
    private int version = -1;

    public static bool Takes(MeshDrawer drawer) =>
        drawer is { IsStatic: true, CastsShadow: false, PartMaterials: null, Material: not null, Mesh: { IsSculpted: false } };

    public Dictionary<(Material Material, int Layer), Group>.ValueCollection Update(Stage stage)
    {
        if (version == stage.StaticVersion)
        {
            return groups.Values;
        }

        version = stage.StaticVersion;
        foreach (Group group in groups.Values)
        {
            group.Wanted.Clear();
        }

        foreach (MeshDrawer drawer in stage.Meshes)
        {
            if (Takes(drawer))
            {
                (Material, int) key = (drawer.Material!, drawer.Object.Layer);
                if (!groups.TryGetValue(key, out Group? group))
                {
                    groups[key] = group = new Group(key.Item1, key.Item2);
                }

                group.Wanted.Add(drawer);
            }
        }

        foreach (Group group in groups.Values)
        {
            group.Build();
        }

        return groups.Values;
    }

    internal sealed class Group(Material material, int layer)
    {
        private readonly List<MeshDrawer> joined = [];

        public Material Material => material;
        public int Layer => layer;
        public List<MeshDrawer> Wanted { get; } = [];
        public Mesh? Mesh { get; private set; }
        public Matrix4x4 Place { get; private set; }

        /// <summary>Only when its members changed; a lone member is drawn as it is.</summary>
        public void Build()
        {
            // Equal counts and mutual membership ignore order: A, B and B, A count as the same.
            // Only membership is compared, not meshes or places.
            if (Wanted.Count == joined.Count && Wanted.TrueForAll(joined.Contains))
            {
                return;
            }

            joined.Clear();
            // Copied, because the next Update clears Wanted before it fills it again.
            joined.AddRange(Wanted);
            Place = Matrix4x4.Identity;
            Mesh = null;
            if (joined.Count == 1)
            {
                (Mesh, Place) = (joined[0].Mesh, joined[0].Object.ToWorld);
            }
            else if (joined.Count > 1)
            {
                var whole = new MeshData();
                foreach (MeshDrawer drawer in joined)
                {
                    // Each part is appended with its own place in the world, which is why Place
                    // stays the identity for a joined mesh.
                    whole.Append(drawer.Mesh!.Data, drawer.Object.ToWorld);
                }

                Mesh = new Mesh(whole);
            }
        }
    }
}
