using SableFen.Art.Fighters;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Net;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>What a fighter wears and holds, the same in a match and on the gear screen.</summary>
public static class FighterOutfit
{
    /// <summary>What <see cref="FighterSkin.Materials"/> takes. Every piece shows in its own slots. The belt goes with the last one.</summary>
    /// <param name="number">Among the opponents of a match, who wear other colours; 0 for the player.</param>
    public static Material?[] MaterialsOf(IEnumerable<GearRecord> gears, int number = 0)
    {
        var materials = new Material?[Enum.GetValues<SkinSlot>().Length];
        foreach (GearRecord gear in gears)
        {
            if (MaterialOf(gear) is { } made)
            {
                Material material = FighterDyes.Dye(made, number);
                materials[(int)SkinSlot.Kit] = material;
                foreach (SkinSlot slot in SlotsOf(gear.gearType))
                {
                    materials[(int)slot] = material;
                }
            }
        }

        return materials;
    }

    /// <summary>Puts a gun's model into the hand. None when it has not been downloaded.</summary>
    /// <param name="guns">The fighter's holder of guns, see <see cref="FighterModel.Guns"/>.</param>
    public static SceneObject? Arm(SceneObject guns, ItemConfig gun)
    {
        string path = gun.prefabName + "_PVP",
            kind = gun.gunType == (int)NewGunType.ShotGun ? FighterModel.Shotguns : FighterModel.Rifles;
        Log.Info($"loadGun {path}");
        if (
            BundleUtil.LoadGunObject(gun.animName, path) is not { } template
            || Templates.Create(template, guns.Child($"{kind}/{gun.animName}") ?? guns) is not { } model
        )
        {
            return null;
        }

        if (BundleUtil.LoadGunMaterial(gun.picName, gun.materialName) is { } material)
        {
            foreach (MeshRenderer part in model.GetAllBelow<MeshRenderer>(hidden: true))
            {
                part.Material = material;
            }
        }

        return model;
    }

    private static Material? MaterialOf(GearRecord gear) =>
        BundleUtil.pvpBundles?.Load<Material>(gear.materialName) ?? Assets.Load<Material>("Fighters/" + gear.materialName);

    private static ReadOnlySpan<SkinSlot> SlotsOf(GearType type) =>
        type switch
        {
            GearType.Head => [SkinSlot.Head],
            GearType.Shouder => [SkinSlot.Shoulders],
            GearType.Shirt => [SkinSlot.Shirt],
            GearType.Trousers => [SkinSlot.Trousers, SkinSlot.Knees],
            GearType.Arms => [SkinSlot.Arms],
            GearType.Legs => [SkinSlot.Boots],
            _ => [],
        };
}
