using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Campaign;

/// <summary>Soft spots that drift over the chart and wrap around: embers, snow or clouds.</summary>
public sealed class MapWeather : Component
{
    private Vector2 wind;
    private float time;

    /// <param name="wind">In shares of the screen a second.</param>
    public static SceneObject Add(SceneObject parent, string name, int count, float size, Color color, Vector2 wind)
    {
        SceneObject layer = parent.AddGroup(name, parent.Room()).Object;
        layer.Active = false;
        for (int i = 0; i < count; i++)
        {
            layer.AddSprite($"Spot{i}", "light", layer.Room().Centre(size, size)).Color = color;
        }

        layer.Add<MapWeather>(made => made.wind = wind);
        return layer;
    }

    protected override void Step()
    {
        time += Clock.Delta;
        Area room = Object.Room();
        foreach ((int i, SceneObject spot) in Object.Children.Index())
        {
            // A low-discrepancy sequence spreads the spots evenly without a pattern.
            Vector2 place = new Vector2(0.7549f, 0.5698f) * i + wind * time * (1f + i % 3 * 0.3f);
            spot.LocalPosition = new Vector3(Wrap(place.X) * room.Width, Wrap(place.Y) * room.Height, 0f);
        }
    }

    /// <summary>To a little beyond the screen's edges, where the jump is not seen.</summary>
    private static float Wrap(float share) => (share - MathF.Floor(share) - 0.5f) * 1.5f;
}
