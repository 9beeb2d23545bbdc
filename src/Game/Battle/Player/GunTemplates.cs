using SableFen.Art.Weapons;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>The models of guns. Those without a shape of their own still borrow the rifle's.</summary>
internal static class GunTemplates
{
    [Template(GunLoader.ModelFolder + "M1911")]
    private static SceneObject Pistol() => Build("M1911");

    [Template(GunLoader.ModelFolder + "MP5")]
    private static SceneObject SubmachineGun() => Build("MP5");

    [Template(GunLoader.ModelFolder + "M3S90")]
    private static SceneObject PumpShotgun() => Build("M3S90");

    [Template(GunLoader.ModelFolder + "XM1014")]
    private static SceneObject SelfLoadingShotgun() => Build("XM1014");

    [Template(GunLoader.ModelFolder + "Magnum")]
    private static SceneObject Revolver() => Build("Magnum");

    [Template(GunLoader.ModelFolder + "P90")]
    private static SceneObject CompactGun() => Build("P90");

    [Template(GunLoader.ModelFolder + "AK47")]
    [
        Template(GunLoader.ModelFolder + "FlameThrower"),
        Template(GunLoader.ModelFolder + "Sniper"),
        Template(GunLoader.ModelFolder + "M249")
    ]
    [
        Template(GunLoader.ModelFolder + "MCMilanCS5"),
        Template(GunLoader.ModelFolder + "MGL"),
        Template(GunLoader.ModelFolder + "Minigun")
    ]
    [
        Template(GunLoader.ModelFolder + "AS50"),
        Template(GunLoader.ModelFolder + "M73A2"),
        Template(GunLoader.ModelFolder + "SoundBreaker")
    ]
    [Template(GunLoader.ModelFolder + "Crossbow001")]
    private static SceneObject Rifle() => Build("AK47");

    private static SceneObject Build(string name)
    {
        var model = new SceneObject(name);
        SceneObject muzzle = GunModel.Build(model, Guns.Named(name));
        muzzle.Add<PosEffOnGun>();
        model.Child(GunModel.EjectionName)!.Add<CasePort>();
        model.Add<GunAnimEvent>(parts => parts.gunMesh = model.Get<SkinnedRenderer>());
        return model;
    }
}
