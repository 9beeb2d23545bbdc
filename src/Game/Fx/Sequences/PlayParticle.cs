/*
 * Runs an endless routine from each enabling on, which waits first, so nothing plays at once.
 */
using SableFen.Engine;

namespace SableFen.Game.Fx.Sequences;

/// <summary>Plays the particles of its object again and again, at uneven intervals.</summary>
public sealed class PlayParticle : Component
{
    public float delayFrom = 2.5f,
        delayTo = 7.5f;

    protected override void Enabled() => StartRoutine(PlayOften());

    private IEnumerator<Wait> PlayOften()
    {
        while (true)
        {
            yield return Wait.Seconds(Rng.OfLooks.Range(delayFrom, delayTo));
            // Looked up anew each round, so a missing system only skips that round.
            if (Object.Get<ParticleSystem>() is { } particles)
            {
                particles.Stop();
                particles.Play();
            }
        }
    }
}
