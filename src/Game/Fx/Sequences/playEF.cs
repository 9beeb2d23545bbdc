/*
 * Starts its wait on creation and creates the effect once.
 */
using SableFen.Engine;

namespace SableFen.Game.Fx.Sequences;

/// <summary>Puts another effect where it is, after a delay.</summary>
public sealed class playEF : Component
{
    public string Effect = "";
    public float DelayPlay,
        RandomFrom,
        RandlomTo;
    public bool RandomPlay;

    protected override void Created()
    {
        // With RandomPlay on, the drawn delay overwrites whatever DelayPlay was set to.
        DelayPlay = RandomPlay ? Rng.OfLooks.Range(RandomFrom, RandlomTo) : DelayPlay;
        StartRoutine(Play());
    }

    private IEnumerator<Wait> Play()
    {
        yield return Wait.Seconds(DelayPlay);
        Templates.Create(Effect, Object);
    }
}
