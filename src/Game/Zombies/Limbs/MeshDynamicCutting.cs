using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>
/// Makes the figures that stand for a zombie's losses, one object for each <see cref="ModelStatus"/>, from the whole one
/// that it sits on. The body's parts are closed, so all of them share one mesh.
/// </summary>
public sealed partial class MeshDynamicCutting : Component
{
    /// <summary>The name of the whole figure's object, with the status number "0000" in it.</summary>
    public string OrigenalName = "";

    /// <summary>The figures made so far.</summary>
    public List<SceneObject> ListMeshPartCreated = [];

    public ZombieModel zombieType;

    /// <summary>Makes the figures of single losses, and hides the source.</summary>
    public void GenerateMeshes(ZombieModel zombietype)
    {
    }

    /// <summary>Makes the figure of one status when it is first needed.</summary>
    public SceneObject GenerateMissingMesh(int index) => Object;

    /// <summary>Dresses the whole figure and all its cut ones as one of the dead.</summary>
    public void Wear(WalkerBody body)
    {
    }
}
