using System.Numerics;

namespace SableFen.Engine;

/// <summary>Decals on walls and floors: bullet holes, blood. New ones replace the oldest.</summary>
public static class Decals
{
    private const int MaxOfOneKind = 80;
    private const int BelowEverything = -10;

    /// <summary>Metres that setts, sleepers and snow rise at most above the ground on which figures stand. They are marked with it.</summary>
    public const float GroundRelief = 0.06f;

    /// <summary>The share of its life in which one appears, and the most seconds that this takes.</summary>
    private const float Appears = 0.01f,
        SecondsToAppear = 0.25f;

    private static readonly Color[] lasting = [new(1f, 1f, 1f, 0f), .. Enumerable.Repeat(Color.White, 100)],
        melting = [.. lasting[..^10], .. Enumerable.Range(1, 10).Select(i => new Color(1f, 1f, 1f, 1f - i / 10f))];
    private static readonly RunSlot<Dictionary<(Texture, bool, bool), ParticleSystem>> slot = new(() => []);

    /// <summary>A decal stays at least so many seconds, and as long as it is in the picture.</summary>
    /// <param name="normal">Away from the wall or floor.</param>
    /// <param name="isOnSolids">It reaches past the edge of what it lies on: see <see cref="ParticleSystem.IsOnSolids"/>.</param>
    /// <param name="melts">It fades during the last tenth of its time, whoever looks.</param>
    public static void Add(
        Texture texture,
        Vector3 position,
        Vector3 normal,
        float size,
        float seconds,
        Color? color = null,
        float rotation = 0f,
        int cell = 0,
        bool isOnSolids = false,
        bool melts = false
    )
    {
        if (!slot.Value.TryGetValue((texture, isOnSolids, melts), out ParticleSystem? marks) || !marks.Exists())
        {
            marks = new SceneObject("Decals").Add<ParticleSystem>(system =>
            {
                system.Texture = texture;
                system.Cells = texture.Cells.Across * texture.Cells.Down;
                system.IsLit = !isOnSolids;
                system.IsOnSolids = isOnSolids;
                system.Colors = melts ? melting : lasting;
                system.EndsUnseen = !melts;
                system.DrawOrder = BelowEverything;
                system.IsDecal = true;
                system.Relief = isOnSolids ? 0f : GroundRelief;
                system.MaxCount = MaxOfOneKind;
            });
            slot.Value[(texture, isOnSolids, melts)] = marks;
        }

        marks.Emit(
            new Particle
            {
                Position = position + normal * 0.006f,
                Facing = normal,
                Size = size,
                Life = seconds,
                Age = MathF.Max(0f, seconds * Appears - SecondsToAppear),
                Rotation = rotation,
                Cell = cell,
                Color = color ?? Color.White,
                Tolerance = ParticleSystem.Loose,
            }
        );
    }
}
