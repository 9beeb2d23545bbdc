using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>All that is seen of a two-legged boss: his body, and the armour that is shot off him.</summary>
public sealed class Giant(GiantRig rig, Mesh body, Mesh armour)
{
    public GiantRig Rig => rig;

    /// <summary>Scales what was modelled at the size of a man.</summary>
    public static MeshData Grown(MeshData model, float size)
    {
        var grown = new MeshData();
        grown.Append(model, Matrix4x4.CreateScale(size));
        return grown;
    }

    /// <summary>Makes the meshes ahead of their first drawing. Safe on any thread.</summary>
    public void Prepare() => Parallel.Invoke(body.Prepare, armour.Prepare);

    /// <returns>The armour, a child of the renderer's object.</returns>
    public SceneObject Wear(SkinnedRenderer renderer, Armature armature)
    {
        Wear(renderer, armature, body);
        renderer.Feet = GroundShade.Of(
            rig.Shared,
            rig.Size,
            Sides.Both.Select(side => new Foot(
                rig.Shared.Index(Bip.Foot(side)),
                (rig[Bip.Foot(side)] with { Y = 0f } + new Vector3(0f, 0f, 0.08f)) * rig.Size,
                rig.Size
            ))
        );
        var worn = new SceneObject("Armour", renderer.Object) { Layer = renderer.Object.Layer };
        worn.Add<SkinnedRenderer>(plates => Wear(plates, armature, armour));
        return worn;
    }

    private void Wear(SkinnedRenderer renderer, Armature armature, Mesh mesh)
    {
        renderer.Armature = armature;
        renderer.Mesh = mesh;
        renderer.Material = Patterns.Painted(3.3f / rig.Size);
        renderer.LocalBounds = new Bounds(new Vector3(-1.5f, -0.3f, -1.8f) * rig.Size, new Vector3(1.5f, 3.2f, 2f) * rig.Size);
    }
}
