using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A fire that someone lit to keep warm, or that nobody put out.</summary>
internal static class BarrelFire
{
    public static void Stand(SceneObject place, Vector3 at)
    {
        var fire = new SceneObject("Fire", place) { LocalPosition = at, LocalAngles = new Vector3(-90f, 0f, 0f) };
        fire.Add<ParticleSystem>(flames =>
        {
            (flames.Glows, flames.Loops, flames.PlaysAtOnce, flames.Rate, flames.MaxCount) = (true, true, true, 26f, 40);
            (flames.StartLife, flames.StartSpeed, flames.StartSize) = ((0.45f, 0.9f), (0.5f, 1.1f), (0.28f, 0.55f));
            (flames.Radius, flames.Cone, flames.EndSize) = (0.13f, 12f, 0.25f);
            (flames.StartColor, flames.OtherStartColor, flames.EndColor) = (new Color(1f, 0.55f, 0.16f, 0.55f), new Color(1f, 0.32f, 0.06f, 0.5f), new Color(0.8f, 0.2f, 0.1f, 0f));
        });
        new SceneObject("Sparks", fire).Add<ParticleSystem>(sparks =>
        {
            (sparks.Glows, sparks.Loops, sparks.PlaysAtOnce, sparks.Rate, sparks.MaxCount) = (true, true, true, 5f, 20);
            (sparks.StartLife, sparks.StartSpeed, sparks.StartSize) = ((1f, 2.2f), (0.8f, 1.8f), (0.02f, 0.04f));
            (sparks.Radius, sparks.Cone, sparks.Pull) = (0.15f, 25f, new Vector3(0.3f, 0.2f, 0f));
            sparks.StartColor = new Color(1f, 0.6f, 0.2f);
        });
        var light = new SceneObject("Light", place) { LocalPosition = at + new Vector3(0f, 0.5f, 0f) };
        light.Add<Lamp>(lamp => (lamp.Color, lamp.Halo) = (new Color(5.5f, 2.5f, 0.8f), 2.2f));
        light.Add<Flicker>(flicker => (flicker.Depth, flicker.Pause) = (0.35f, 0.12f));
    }
}
