/*
 * Registers two templates for each design in Guns.All: under the plain name the gun in the
 * player's hands, and with "_PVP" added the simpler one that fighters carry. All only pairs paths
 * with builders, so listing them makes no model; Build or BuildCarried runs when a builder is
 * called. Both put PosEffOnGun on the muzzle, but only Build adds shells, discharge and
 * GunAnimEvent.
 */
using System.Numerics;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Sequences;

namespace SableFen.Game.Battle.Player;

/// <summary>The models of guns, one for each design.</summary>
internal static class GunTemplates
{
    [TemplateList]
    private static IEnumerable<(string Path, Func<SceneObject> Build)> All() =>
        Guns.All.SelectMany(gun =>
            new (string, Func<SceneObject>)[]
            {
                (GunLoader.ModelFolder + gun.Name, () => Build(gun)),
                ($"{GunLoader.ModelFolder}{gun.Name}_PVP", () => BuildCarried(gun)),
            }
        );

    /// <summary>As fighters carry it.</summary>
    private static SceneObject BuildCarried(GunDesign gun)
    {
        var model = new SceneObject(gun.Name);
        CarriedGun.Build(model, gun).Add<PosEffOnGun>();
        return model;
    }

    private static SceneObject Build(GunDesign gun)
    {
        var model = new SceneObject(gun.Name);
        SceneObject muzzle = GunModel.BuildHeld(model, gun);
        muzzle.Add<PosEffOnGun>();
        // Where ejection and muzzle are the same, no shells are shown. Otherwise the model must
        // have a child of that name.
        if (gun.Ejection != gun.Muzzle)
        {
            model.Child(GunModel.EjectionName)!.Add<SC_EF_ShellEF_01>();
        }

        if (gun.Discharge == Discharge.Rings)
        {
            EF_GunSoundRing_01.Add(muzzle, new Vector3(0, 0, -0.25f));
            EF_GunSoundBreakerLighting_01.Add(muzzle, new Vector3(-0.03f, 0.035f, -0.26f), new Vector3(-0.03f, 0.045f, -0.06f));
        }

        // GunAnimEvent looks up the renderer and children that BuildHeld made, so it has to come
        // after it.
        model.Add<GunAnimEvent>(parts =>
        {
            parts.gunMesh = model.Get<SkinnedRenderer>();
            parts.SecondMuzzle = model.Child(GunModel.SecondMuzzleName);
            parts.lsGunBarrel = [.. model.Children.Where(child => child.Name == GunModel.BarrelName)];
            parts.Discharge = Discharges.Add(muzzle, gun.Discharge);
        });
        return model;
    }
}
