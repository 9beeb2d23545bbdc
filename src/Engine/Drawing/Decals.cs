using System.Numerics;

namespace SableFen.Engine;

/// <summary>Flat marks on walls and floors: bullet holes, puddles of blood. The oldest give way to new ones.</summary>
public static class Decals
{
    private const int MostOfOneKind = 80;
    private static readonly RunSlot<Dictionary<Texture, ParticleSystem>> slot = new(() => []);

    /// <summary>A mark fades during its last tenth.</summary>
    /// <param name="normal">Away from the wall or floor.</param>
    public static void Add(Texture texture, Vector3 place, Vector3 normal, float size, float seconds, Color? color = null, float turn = 0f)
    {
        if (!slot.Value.TryGetValue(texture, out ParticleSystem? marks) || !marks.Exists())
        {
            marks = new SceneObject("Decals").Add<ParticleSystem>(system => system.Texture = texture);
            marks.MaxCount = MostOfOneKind;
            slot.Value[texture] = marks;
        }

        var mark = new Particle
        {
            Position = place + normal * 0.006f, Facing = normal, Size = size, Life = seconds, Turn = turn, Color = color ?? Color.White,
        };
        if (marks.Particles.Length < MostOfOneKind)
        {
            marks.Emit(mark);
            return;
        }

        ref Particle oldest = ref marks.Particles[0];
        foreach (ref Particle other in marks.Particles)
        {
            if (other.Life - other.Age < oldest.Life - oldest.Age)
            {
                oldest = ref other;
            }
        }

        oldest = mark;
    }
}
