using System.Numerics;

namespace SableFen.Engine;

/// <summary>Decals on walls and floors: bullet holes, blood. New ones replace the oldest.</summary>
public static class Decals
{
    private const int MaxOfOneKind = 80;
    private const int BelowEverything = -10;

    /// <summary>Metres that setts, sleepers and snow rise at most above the ground on which figures stand. They are marked with it.</summary>
    public const float GroundRelief = 0.06f;

    private static readonly Color[] fading =
    [
        new(1f, 1f, 1f, 0f),
        .. Enumerable.Repeat(Color.White, 90),
        .. Enumerable.Range(1, 10).Select(i => new Color(1f, 1f, 1f, 1f - i / 10f)),
    ];
    private static readonly RunSlot<Dictionary<(Texture, bool), ParticleSystem>> slot = new(() => []);

    /// <summary>A decal shows within the first hundredth of its life, and fades during the last tenth.</summary>
    /// <param name="normal">Away from the wall or floor.</param>
    /// <param name="isOnSolids">It reaches past the edge of what it lies on: see <see cref="ParticleSystem.IsOnSolids"/>.</param>
    public static void Add(
        Texture texture,
        Vector3 position,
        Vector3 normal,
        float size,
        float seconds,
        Color? color = null,
        float rotation = 0f,
        int cell = 0,
        bool isOnSolids = false
    )
    {
        if (!slot.Value.TryGetValue((texture, isOnSolids), out ParticleSystem? marks) || !marks.Exists())
        {
            marks = new SceneObject("Decals").Add<ParticleSystem>(system =>
            {
                system.Texture = texture;
                system.Cells = texture.Cells.Across * texture.Cells.Down;
                system.IsLit = !isOnSolids;
                system.IsOnSolids = isOnSolids;
                system.Colors = fading;
                system.DrawOrder = BelowEverything;
                system.IsDecal = true;
                system.Relief = isOnSolids ? 0f : GroundRelief;
                system.MaxCount = MaxOfOneKind;
            });
            slot.Value[(texture, isOnSolids)] = marks;
        }

        marks.Emit(
            new Particle
            {
                Position = position + normal * 0.006f,
                Facing = normal,
                Size = size,
                Life = seconds,
                Rotation = rotation,
                Cell = cell,
                Color = color ?? Color.White,
                Tolerance = ParticleSystem.Loose,
            }
        );
    }
}
