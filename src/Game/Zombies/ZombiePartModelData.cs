using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>Parts that can fly off as things of their own.</summary>
public enum Zombie5Part
{
    Head = 1,
    HandL,
    HandR,
    LegL,
    LegR,
    End,
}

/// <summary>The loose limbs of the kinds that can lose some.</summary>
public sealed class ZombiePartModelData : Singleton<ZombiePartModelData>
{
    public static bool CanLoseLimbs(ZombieModel model) => ZombieKinds.Of(model)?.LooseLimbs != null;

    /// <summary>A limb in the pose and the looks of the zombie that lost it; nothing when there is none.</summary>
    public SceneObject? LoadModel(ZombieModel zombieModel, Zombie5Part part, ZombieBase? zombie)
    {
        if (
            !zombie.Exists()
            || ZombieKinds.Of(zombieModel)?.LooseLimbs is not { } folder
            || Templates.Create($"{folder}{part}_Mesh_01") is not { } limb
        )
        {
            return null;
        }

        limb.Position = zombie.Object.Position;
        limb.Get<DropPart>()?.MapToParentBones(zombie.Object);
        return limb;
    }
}
