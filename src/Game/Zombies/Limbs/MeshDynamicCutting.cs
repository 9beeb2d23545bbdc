using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>
/// Makes the models that stand for a zombie's losses, one object for each <see cref="ModelStatus"/>, from the whole one
/// that it sits on. The body's parts are closed, so all models share one mesh and each leaves some parts out.
/// </summary>
public sealed partial class MeshDynamicCutting : Component
{
    /// <summary>The name of the whole model's object, with the status number "0000" in it.</summary>
    public string OrigenalName = "";

    /// <summary>The models made so far.</summary>
    public List<SceneObject> ListMeshPartCreated = [];

    public ZombieModel zombieType;

    /// <summary>Whom it looks like; nobody while no variant was picked.</summary>
    public WalkerBody? Body { get; private set; }

    public Material? MatCharator { get; private set; }

    /// <summary>Makes the models of single losses, and hides the source.</summary>
    public void GenerateMeshes(ZombieModel zombietype)
    {
        zombieType = zombietype;
        ListMeshPartCreated.Clear();
        for (int status = 0; status < ZombieMeshPartConfig.MechanicMeshPart.Count; status++)
        {
            if (ZombieMeshPartConfig.MechanicMeshPart[status].IsPrebuilt)
            {
                GenerateMissingMesh(status);
            }
        }

        Object.Active = false;
        Object.Name += "_Unused";
    }

    /// <summary>Makes the model of one status when it is first needed. It begins hidden.</summary>
    public SceneObject GenerateMissingMesh(int index)
    {
        var figure = new SceneObject(OrigenalName.Replace("0000", $"{index:D4}"), Object.Parent)
        {
            Active = false,
            Layer = Object.Layer,
        };
        SkinnedRenderer renderer = figure.Add<SkinnedRenderer>();
        LostLimbs lost = ZombieMeshPartConfig.MechanicMeshPart[index];
        if (lost.Has(BodyPart.LeftLeg) != lost.Has(BodyPart.RightLeg))
        {
            figure.Add<MissingLeg>(leg => leg.Thigh = Bip.Thigh(lost.Has(BodyPart.LeftLeg) ? Side.Left : Side.Right));
        }

        ListMeshPartCreated.Add(figure);
        Dress(figure, lost);
        return figure;
    }

    /// <summary>Dresses the whole model and all its cut ones as a zombie.</summary>
    /// <param name="cloth">Its own when none is given.</param>
    public void Wear(WalkerBody body, Material? cloth = null)
    {
        Body = body;
        MatCharator = cloth ?? body.Cloth;
        Dress(Object, default);
        foreach (SceneObject figure in ListMeshPartCreated)
        {
            int number = int.Parse(figure.Name.AsSpan(OrigenalName.IndexOf("0000", StringComparison.Ordinal), 4));
            Dress(figure, ZombieMeshPartConfig.MechanicMeshPart[number]);
        }
    }

    private void Dress(SceneObject figure, LostLimbs lost)
    {
        SkinnedRenderer renderer = figure.Get<SkinnedRenderer>()!;
        if (Body == null || Object.GetAbove<Armature>() is not { } armature)
        {
            SkinnedRenderer source = Object.Get<SkinnedRenderer>()!;
            renderer.Mesh = source.Mesh;
            renderer.Choice = source.Choice;
            renderer.Material = source.Material;
            renderer.Armature = source.Armature;
            renderer.Feet = source.Feet;
        }
        else
        {
            Body.Wear(renderer, armature, MatCharator);
        }

        foreach (BodyPart part in BodyCuts.Limbs)
        {
            renderer.ShowPart((int)part, !lost.Has(part));
        }

        int[] lostFeet =
        [
            .. Sides
                .Both.Where(side => lost.Has(side == Side.Left ? BodyPart.LeftLeg : BodyPart.RightLeg))
                .Select(side => HumanSkeleton.Shared.Index(Bip.Foot(side))),
        ];
        renderer.Feet = [.. renderer.Feet.Where(foot => !lostFeet.Contains(foot.Bone))];
        renderer.Soaked = [.. BodyCuts.Limbs.Where(lost.Has).Select(part => Stump.SoakedAround(part))];
        renderer.TornBelow = Stump.TornHem(lost.Has(BodyPart.LeftLeg), lost.Has(BodyPart.RightLeg));
        foreach (BodyPart part in BodyCuts.Limbs)
        {
            if (lost.Has(part) && renderer.Armature is { } wearer)
            {
                Stump.Open(figure, wearer, part);
            }
        }
    }
}
