using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A fire that someone lit to keep warm, or that nobody put out.</summary>
internal static class BarrelFire
{
    public static void Stand(SceneObject place, Vector3 at)
    {
        var fire = new SceneObject("Fire", place) { LocalPosition = at };
        Specks.Fire(fire).PlaysAtOnce = true;
        ParticleSystem sparks = Specks.Embers(fire, 0.16f);
        (sparks.Loops, sparks.PlaysAtOnce, sparks.Rate, sparks.Pull, sparks.MaxCount) = (true, true, 4f, new Vector3(0.2f, 0.6f, 0f), 20);
        sparks.Object.LocalRotation = Angles.Looking(Vector3.UnitY);
        var light = new SceneObject("Light", fire) { LocalPosition = new Vector3(0f, 0.5f, 0f) };
        light.Add<Lamp>(lamp => (lamp.Color, lamp.Halo) = (new Color(5.5f, 2.5f, 0.8f), 2.2f));
        light.Add<Flicker>(flicker => (flicker.Depth, flicker.Pause) = (0.35f, 0.12f));
    }
}
