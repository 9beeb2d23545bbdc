using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A fire that someone lit to keep warm, or that nobody put out.</summary>
internal static class BarrelFire
{
    public static void Instantiate(SceneObject place, Vector3 at)
    {
        var fire = new SceneObject("Fire", place) { LocalPosition = at };
        ParticleSystem flames = ParticlePresets.Fire(fire);
        flames.PlaysOnEnable = true;
        flames.IsSoft = false; // It burns in every frame, and the barrel hides its foot.
        ParticleSystem sparks = ParticlePresets.Embers(fire, 0.16f);
        sparks.Loops = true;
        sparks.PlaysOnEnable = true;
        sparks.Rate = 4f;
        sparks.Acceleration = new Vector3(0.2f, 0.6f, 0f);
        sparks.MaxCount = 20;
        sparks.Object.LocalRotation = Angles.LookRotation(Vector3.UnitY);

        // Amid the flames: above them its halo would hang in the air as a ball.
        var light = new SceneObject("Light", fire) { LocalPosition = new Vector3(0f, 0.2f, 0f) };
        light.Add<PointLight>(lamp =>
        {
            lamp.Color = new Color(5.5f, 2.5f, 0.8f);
            lamp.Halo = 2.2f;
        });
        light.Add<Flicker>(flicker =>
        {
            flicker.Depth = 0.35f;
            flicker.Pause = 0.12f;
        });
    }
}
