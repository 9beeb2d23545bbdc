/*
 * Previews the player's fighter with gear and a gun. RefreshSkin lays the selected pieces over the
 * worn ones and keeps the resulting materials in nextLook, and Step tries to apply them until they
 * are ready. RefreshGun hides the guns made so far and shows the wanted one, making it if its
 * model is here or asking for a download if not. The arriving download goes through the same check
 * again, provided that gun is still the chosen one.
 */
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

    /// <summary>
    /// Gun models already made, by item id. They are hidden and shown again instead of being built
    /// twice.
    /// </summary>
    private readonly Dictionary<int, SceneObject> guns = [];
    private FighterModel model = null!;
    /// <summary>
    /// The gun last asked for, or null if its id has no config row. A finished download compares
    /// itself with this.
    /// </summary>
    private ItemConfig? itemConfig;

    /// <summary>Chosen, and not yet ready to be drawn. Until then he keeps on what he wears.</summary>
    private Material?[]? nextLook;

    public void RefreshSkin(GearItem gearSelected) => Dress([gearSelected]);

    public void RefreshSkin(IReadOnlyDictionary<GearType, GearItem> gearSelects) => Dress(gearSelects.Values);

    public void RefreshGun(int gunid)
    {
        itemConfig = ConfigManager.instance.configItem.GetConfigByID(gunid);
        // Everything is hidden first, so an unknown id or a gun still on its way leaves him
        // without one.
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
        // Kept in a local because the field may hold another gun by the time a download ends. The
        // field must not be null here; RefreshGun sees to that.
        ItemConfig gun = itemConfig!;
        bool hasImage = BundleUtil.HoldGunImage(gun),
            hasModel = BundleUtil.HoldGunModel(gun);
        // The model alone is enough to show the gun; a missing picture is fetched but does not
        // hold it up.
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
            // Serves both downloads. It stops if the preview is gone, another gun was chosen or
            // this one has been made already, as when the picture arrives after the model.
            if (this.Exists() && itemConfig == gun && !guns.ContainsKey(gun.idItem))
            {
                CheckDownloadAndRefreshGun();
            }
        }
    }

    public void UpdateGun3DDisplay()
    {
        // If no model comes back nothing is stored, so the next RefreshGun for this id tries
        // again.
        if (FighterOutfit.Arm(model.Guns, itemConfig!) is { } gun)
        {
            guns[itemConfig!.idItem] = gun;
        }
    }

    protected override void Step() => ChangeLook();

    [Template(Path)]
    private static SceneObject BuildTemplate()
    {
        var root = new SceneObject(Path);
        root.Add<Player3DUI>(preview =>
        {
            preview.model = FighterModel.Build(new SceneObject("Display", root));
            preview.model.Animator.Play(FighterController.Stand);
            preview.model.Guns.Active = false; // It comes with him.
        });
        return root;
    }

    private void Dress(IEnumerable<GearItem> selected)
    {
        ConfigGear table = ConfigManager.instance.configGear;
        // A new dictionary, so trying pieces on changes only the preview and not what the player
        // wears.
        Dictionary<int, GearRecord?> shown = VSystem.instance.userData.gearEquiped.ToDictionary(
            worn => worn.Key,
            worn => table.GetConfigById(worn.Value)
        );
        foreach (GearItem item in selected)
        {
            // One piece for each gear type: a selected helmet would push out the worn one, and of
            // two pieces of a type the later wins.
            shown[item.Record.gearTypeId] = item.Record;
        }

        // Worn ids without a config row are null and drop out here. A look still waiting is
        // replaced by the newer one.
        nextLook = FighterOutfit.MaterialsOf(shown.Values.OfType<GearRecord>());
        ChangeLook();
    }

    private void ChangeLook()
    {
        if (nextLook != null && FighterSkin.IsReady(nextLook))
        {
            (model.Skin.Materials, nextLook) = (nextLook, null);
            model.Guns.Active = true;
        }
    }
}
