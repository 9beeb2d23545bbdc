using System.Globalization;
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>Quality of a model. Meshes carry their own LODs, so only the first is ever made.</summary>
public enum ModelLOD
{
    Hi,
    Med,
    Lo,
}

/// <summary>
/// Knows how the models of each kind are named, and shows the one that fits what a zombie has lost. Models are direct
/// children of the zombie, one for each <see cref="ModelStatus"/>.
/// </summary>
public sealed class ZombieModelData : Singleton<ZombieModelData>
{
    private static readonly string[] ZOMBIE_QUALITY = ["H", "M", "L"];

    /// <summary>"ZM_Cutoff_0000_H": kind, loss and quality.</summary>
    public static string GetMeshName(ZombieModel zombieModel, ModelLOD lod, ModelStatus modelStatus) =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{ZombieKinds.Of(zombieModel)?.MeshPrefix}_{(int)modelStatus:D4}_{ZOMBIE_QUALITY[(int)lod]}"
        );

    /// <summary>Shows the model of a status in place of the present one. Models that are missing are made where that is possible.</summary>
    public void ActivateModel(ZombieModel zombieModel, ModelStatus modelStatus, ZombieBase? zombie)
    {
        if (!zombie.Exists())
        {
            return;
        }

        foreach (SceneObject shown in zombie.skinnedMesh)
        {
            shown.Active = false;
        }

        zombie.skinnedMesh.Clear();
        SceneObject? figure = zombie.Object.Child(GetMeshName(zombieModel, ModelLOD.Hi, modelStatus))
            ?? zombie.GenerateMissingMesh((int)modelStatus);
        if (figure == null)
        {
            Log.WarnOnce($"A {zombieModel} has no figure for {modelStatus}.");
            return;
        }

        figure.LocalPosition = Vector3.Zero;
        figure.Active = true;
        zombie.skinnedMesh.Add(figure);
    }
}
