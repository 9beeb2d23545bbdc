using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>
/// Makes the figures that stand for a zombie's losses, one object for each <see cref="ModelStatus"/>, from the whole one
/// that it sits on. The body's parts are closed, so all figures share one mesh and each leaves some parts out.
/// </summary>
public sealed partial class MeshDynamicCutting : Component
{
    private static readonly Foot[] stumps = [FootOn(Bip.Thigh(Side.Left)), FootOn(Bip.Thigh(Side.Right))];

    /// <summary>The name of the whole figure's object, with the status number "0000" in it.</summary>
    public string OrigenalName = "";

    /// <summary>The figures made so far.</summary>
    public List<SceneObject> ListMeshPartCreated = [];

    public ZombieModel zombieType;

    /// <summary>Whom it looks like; nobody while no body was dealt.</summary>
    public WalkerBody? Body { get; private set; }

    public Material? MatCharator { get; private set; }

    /// <summary>Makes the figures of single losses, and hides the source.</summary>
    public void GenerateMeshes(ZombieModel zombietype)
    {
        zombieType = zombietype;
        ListMeshPartCreated.Clear();
        for (int status = 0; status < ZombieMeshPartConfig.MechanicMeshPart.Count; status++)
        {
            if (ZombieMeshPartConfig.MechanicMeshPart[status].IsMadeAhead)
            {
                GenerateMissingMesh(status);
            }
        }

        Object.Active = false;
        Object.Name += "_Unused";
    }

    /// <summary>Makes the figure of one status when it is first needed. It begins hidden.</summary>
    public SceneObject GenerateMissingMesh(int index)
    {
        var figure = new SceneObject(OrigenalName.Replace("0000", $"{index:D4}"), Object.Parent) { Active = false, Layer = Object.Layer };
        figure.Add<SkinnedDrawer>();
        ListMeshPartCreated.Add(figure);
        Dress(figure, ZombieMeshPartConfig.MechanicMeshPart[index]);
        return figure;
    }

    /// <summary>Dresses the whole figure and all its cut ones as one of the dead.</summary>
    /// <param name="cloth">Dealt when none is given.</param>
    public void Wear(WalkerBody body, Material? cloth = null)
    {
        Body = body;
        MatCharator = cloth ?? Walkers.DealCloth();
        Dress(Object, default);
        foreach (SceneObject figure in ListMeshPartCreated)
        {
            int number = int.Parse(figure.Name.AsSpan(OrigenalName.IndexOf("0000", StringComparison.Ordinal), 4));
            Dress(figure, ZombieMeshPartConfig.MechanicMeshPart[number]);
        }
    }

    private void Dress(SceneObject figure, LostLimbs lost)
    {
        SkinnedDrawer drawer = figure.Get<SkinnedDrawer>()!;
        if (Body == null || Object.GetAbove<Armature>() is not { } armature)
        {
            SkinnedDrawer source = Object.Get<SkinnedDrawer>()!;
            (drawer.Mesh, drawer.Material, drawer.Armature, drawer.Feet) = (source.Mesh, source.Material, source.Armature, source.Feet);
        }
        else
        {
            Body.Wear(drawer, armature, MatCharator);
        }

        foreach (BodyPart part in BodyCuts.Limbs)
        {
            drawer.ShowPart((int)part, !lost.Has(part));
        }

        if (lost.Has(BodyPart.LeftLeg) || lost.Has(BodyPart.RightLeg))
        {
            drawer.Feet = stumps;
        }
    }

    /// <summary>Who has lost a leg crawls, and darkens the ground under his hips.</summary>
    private static Foot FootOn(string bone) => new(HumanSkeleton.Shared.Index(bone), HumanSkeleton.Shared[bone].Place);
}
