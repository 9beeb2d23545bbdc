using SableFen.Art.Effects;
using SableFen.Art.Loot;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>Each drone twice: as the menus show it, and as it fights.</summary>
internal static class DroneTemplates
{
    [TemplateList]
    private static IEnumerable<(string Path, Func<SceneObject> Build)> All() =>
        DroneModel.All.SelectMany<DroneModel, (string, Func<SceneObject>)>(model =>
            [($"Prefab/Drone/{model.Name}_UI", () => Flying(model)), ($"Prefab/Drone/{model.Name}", () => Armed(model))]
        );

    private static SceneObject Flying(DroneModel model)
    {
        SceneObject root = model.Build();
        foreach (SceneObject rotor in root.Children.Where(child => child.Name == DroneModel.RotorName))
        {
            rotor.Add<Rotor>();
        }

        return root;
    }

    private static SceneObject Armed(DroneModel model)
    {
        SceneObject root = Flying(model);
        root.Add<Drone>(drone =>
        {
            drone.gun = root.Child(DroneModel.GunName)!;
            drone.gunOb = drone.gun.Child(DroneModel.MuzzleName)!;
            drone.flash = ParticlePresets.MuzzleFlash(drone.gunOb, 0.6f);
            drone.smoke = ParticlePresets.Smoke(drone.gunOb, 0.3f);
        });
        return root;
    }

    private sealed class Rotor : Component
    {
        /// <summary>Degrees a second: far from a multiple of the frame rate, at which the blades would seem to stand.</summary>
        private const double Speed = 2900.0;

        protected override void Step() => Object.LocalRotation = Angles.ToRotation(0f, (float)(Clock.RealTime * Speed % 360.0));
    }
}
