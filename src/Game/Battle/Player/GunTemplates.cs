using SableFen.Art.Weapons;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>The models of guns. Those without a shape of their own still borrow the rifle's.</summary>
internal static class GunTemplates
{
    /// <summary>A name may go once its design has come.</summary>
    private static readonly string[] unmodelled =
    [
        "FlameThrower",
        "Sniper",
        "M249",
        "MCMilanCS5",
        "MGL",
        "Minigun",
        "AS50",
        "M73A2",
        "SoundBreaker",
        "Crossbow001",
    ];

    [TemplateList]
    private static IEnumerable<(string Path, Func<SceneObject> Build)> All() =>
        Guns
            .All.Select(gun => gun.Name)
            .Union(unmodelled)
            .Select(name => (GunLoader.ModelFolder + name, (Func<SceneObject>)(() => Build(Guns.Named(name)))));

    private static SceneObject Build(GunDesign gun)
    {
        var model = new SceneObject(gun.Name);
        SceneObject muzzle = GunModel.Build(model, gun);
        muzzle.Add<PosEffOnGun>();
        model.Child(GunModel.EjectionName)!.Add<CasePort>();
        model.Add<GunAnimEvent>(parts => parts.gunMesh = model.Get<SkinnedRenderer>());
        return model;
    }
}
