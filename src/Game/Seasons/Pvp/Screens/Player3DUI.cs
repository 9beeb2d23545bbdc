using System.Numerics;
using SableFen.Art.Fighters;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>The player's fighter in 3D with his gear and a gun. The pieces that are being looked at take the place of those he wears.</summary>
public sealed class Player3DUI : Component
{
    public const string Path = "BattlePlayerUI";

    private const int Layer = 25;

    private static readonly Dictionary<GearType, int[]> materialSlots = new()
    {
        [GearType.Trousers] = [0, 3],
        [GearType.Legs] = [2],
        [GearType.Arms] = [4],
        [GearType.Shouder] = [5],
        [GearType.Shirt] = [6],
        [GearType.Head] = [7],
    };

    private readonly Dictionary<int, SceneObject> guns = [];
    private FighterModel model = null!;
    private ItemConfig? itemConfig;

    private SceneObject GunDummy => model.Guns;

    private FighterSkin skin => model.Skin;

    public void RefreshSkin(GearItem gearSelected) => Dress([gearSelected]);

    public void RefreshSkin(IReadOnlyDictionary<GearType, GearItem> gearSelects) => Dress(gearSelects.Values);

    public void RefreshGun(int gunid)
    {
        itemConfig = ConfigManager.instance.configItem.GetConfigByID(gunid);
        foreach (SceneObject made in guns.Values)
        {
            made.Active = false;
        }

        if (guns.TryGetValue(gunid, out SceneObject? gun))
        {
            gun.Active = true;
        }
        else if (itemConfig != null)
        {
            CheckDownloadAndRefreshGun();
        }
    }

    /// <summary>A gun that is not here yet is fetched and then shown, if it is still wanted.</summary>
    public void CheckDownloadAndRefreshGun()
    {
        ItemConfig gun = itemConfig!;
        bool hasImage = BundleUtil.HoldGunImage(gun),
            hasModel = BundleUtil.HoldGunModel(gun);
        if (hasModel)
        {
            UpdateGun3DDisplay();
        }

        VSystem game = VSystem.instance;
        if (!hasImage && game.CanFetch(gun.picName))
        {
            game.RequestDownloadGunImageFromCDN(gun.picName, Arrived, null, false);
        }

        if (!hasModel && game.CanFetch(BundleUtil.GunDataBundle(gun.animName)))
        {
            game.RequestDownloadGunAnimDataFromCDN(gun.animName, Arrived, null, false);
        }

        void Arrived()
        {
            if (this.Exists() && itemConfig == gun && !guns.ContainsKey(gun.idItem))
            {
                CheckDownloadAndRefreshGun();
            }
        }
    }

    public void UpdateGun3DDisplay()
    {
        string kind = itemConfig!.gunType == (int)NewGunType.ShotGun ? FighterModel.Shotguns : FighterModel.Rifles;
        if (
            BundleUtil.LoadGunObject(itemConfig.animName, itemConfig.prefabName + "_PVP") is not { } template
            || GunDummy.Child($"{kind}/{itemConfig.animName}") is not { } hand
            || Templates.Create(template, hand) is not { } gun
        )
        {
            return;
        }

        gun.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        gun.LocalScale = Vector3.One;
        Material? material = BundleUtil.LoadGunMaterial(itemConfig.picName, itemConfig.materialName);
        foreach (MeshRenderer part in gun.GetAllBelow<MeshRenderer>(hidden: true))
        {
            part.Material = material ?? part.Material;
            part.Object.Layer = Layer;
        }

        guns[itemConfig.idItem] = gun;
    }

    [Template(Path)]
    private static SceneObject BuildTemplate()
    {
        var root = new SceneObject(Path);
        root.Add<Player3DUI>(preview =>
        {
            preview.model = FighterModel.Build(new SceneObject("Display", root) { Layer = Layer });
            preview.model.Animator.Play(FighterController.Stand);
        });
        return root;
    }

    private void Dress(IEnumerable<GearItem> selected)
    {
        ConfigGear table = ConfigManager.instance.configGear;
        Dictionary<int, GearRecord?> shown = VSystem.instance.userData.gearEquiped.ToDictionary(
            worn => worn.Key,
            worn => table.GetConfigById(worn.Value)
        );
        foreach (GearItem item in selected)
        {
            shown[item.Record.gearTypeId] = item.Record;
        }

        var materials = new Material?[skin.Materials.Length];
        foreach (GearRecord gear in shown.Values.OfType<GearRecord>())
        {
            Material? material = BundleUtil.pvpBundles?.Load<Material>(gear.materialName);
            foreach (int slot in materialSlots[gear.gearType])
            {
                materials[slot] = material;
            }
        }

        skin.Materials = materials;
    }
}
