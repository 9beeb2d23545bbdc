using System.Numerics;

namespace SableFen.Engine;

/// <summary>Flat marks on walls and floors: bullet holes, puddles of blood. The oldest give way to new ones.</summary>
public static class Decals
{
    private const int MostOfOneKind = 80;
    private const int BelowEverything = -10;
    private static readonly Color[] fading = [.. Enumerable.Repeat(Color.White, 10), new Color(1f, 1f, 1f, 0f)];
    private static readonly RunSlot<Dictionary<Texture, ParticleSystem>> slot = new(() => []);

    /// <summary>A mark fades during its last tenth.</summary>
    /// <param name="normal">Away from the wall or floor.</param>
    public static void Add(Texture texture, Vector3 place, Vector3 normal, float size, float seconds, Color? color = null, float turn = 0f, int cell = 0)
    {
        if (!slot.Value.TryGetValue(texture, out ParticleSystem? marks) || !marks.Exists())
        {
            marks = new SceneObject("Decals").Add<ParticleSystem>(system =>
            {
                (system.Texture, system.Cells, system.TakesLight) = (texture, texture.Cells.Across * texture.Cells.Down, true);
                (system.Colors, system.DrawOrder) = (fading, BelowEverything);
                (system.LiesFlat, system.MaxCount) = (true, MostOfOneKind);
            });
            slot.Value[texture] = marks;
        }

        marks.Emit(new Particle
        {
            Position = place + normal * 0.006f, Facing = normal, Size = size, Life = seconds, Turn = turn, Cell = cell, Color = color ?? Color.White,
        });
    }
}
