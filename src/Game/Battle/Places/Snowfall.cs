/*
 * Build hangs two particle clouds below one object that Step moves to the player's standing
 * position each time it runs. Both clouds come from Flakes and differ in rate and size; only the
 * large flakes are handed to Enviroment_Snow, so the fine fall is no part of the gusts.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Places;

/// <summary>Snow around the player, wherever he stands: a steady fine fall, and large flakes that the gusts carry.</summary>
internal sealed class Snowfall : Component
{
    public static void Build(SceneObject place)
    {
        var cloud = new SceneObject("Snow", place);
        cloud.Add<Snowfall>();
        Flakes(new SceneObject("Fine", cloud), rate: 150f, size: 0.045f);
        cloud.Add<Enviroment_Snow>(gusts =>
        {
            gusts.SnowParticles = Flakes(new SceneObject("Flakes", cloud), rate: 12f, size: 0.08f);
            gusts.StrengtWind = 0.25f;
        });
    }

    protected override void Step()
    {
        if (VSystem.instance?.player is { } player)
        {
            // Only the position is copied, so his turning does not swing the snow round. Without a
            // player the cloud stays where it is.
            Object.Position = player.getStandingPosition();
        }
    }

    private static ParticleSystem Flakes(SceneObject cloud, float rate, float size)
    {
        const float Seconds = 5f;
        cloud.LocalPosition = Vector3.UnitY * 5f;
        ParticleSystem snow = cloud.Add<ParticleSystem>(flakes =>
        {
            flakes.Loops = flakes.PlaysOnEnable = true;
            flakes.Rate = rate;
            // Room for the denser cloud: 150 a second living 5 seconds are 750 at once. The large
            // flakes need 60.
            flakes.MaxCount = 750;
            flakes.StartLife = Seconds;
            flakes.StartSpeed = (0.2f, 0.8f);
            flakes.StartSize = (size * 0.6f, size);
            flakes.Cone = 180f;
            flakes.Box = new Vector3(26f, 5f, 26f);
            flakes.Acceleration = new Vector3(0.3f, -1.3f, 0f);
            flakes.Drag = 1f;
            flakes.StartColor = new Color(0.86f, 0.88f, 1f, 0.85f);
            flakes.EndColor = Color.White;
        });

        // It has been snowing for hours.
        snow.Emit((int)(rate * Seconds));
        foreach (ref Particle flake in snow.Particles)
        {
            // Spreads the ages over the whole life, else the first flakes would all die together.
            // One aged 3 seconds is also put 3 metres lower, as if it had sunk a metre a second.
            flake.Age = Rng.OfLooks.Value() * Seconds;
            flake.Position.Y -= flake.Age;
        }

        return snow;
    }
}
