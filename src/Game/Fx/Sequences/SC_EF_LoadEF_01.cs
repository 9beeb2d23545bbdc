using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Fx.Sequences;

/// <summary>
/// The end of a boss: plays a clip, bursts it, hides a part and lets something rise from where it stood, each after its own
/// delay. Set off by <see cref="batAanim"/>.
/// </summary>
public sealed class SC_EF_LoadEF_01 : Component
{
    private static readonly Vector3 vanished = new(0.0001f);
    private readonly List<SceneObject?> effects = [];

    /// <summary>Set it to start the sequence; it may run again.</summary>
    public bool batAanim;

    public SceneObject? DoiTuongPlayAnimation;
    public string TenAnimation = "";
    public float DelayAnimation;

    /// <summary>Templates by path; empty leaves the step out.</summary>
    public string Effect1 = "",
        Effect2 = "";
    public SceneObject? PosEffect1,
        PosEffect2;

    /// <summary>How far the first effect may stray from its place.</summary>
    public Vector3 RandomPosEf;
    public float DelayEffect1,
        DelayEffect2;
    public SceneObject? DoiTuongDeactive;
    public float DelayDeactive;

    /// <summary>Its own body goes when the first effect begins. Off for things that are not the dying boss itself.</summary>
    public bool VanishesInEffect = true;

    protected override void Step()
    {
        if (!batAanim)
        {
            return;
        }

        batAanim = false;
        if (TenAnimation.Length > (VanishesInEffect ? 1 : 0))
        {
            StartRoutine(After(DelayAnimation, () => DoiTuongPlayAnimation.OrNone()?.Get<ClipPlayer>()?.Play(TenAnimation)));
        }

        if (Effect1.Length > 0)
        {
            StartRoutine(After(DelayEffect1, Burst));
        }

        if (DoiTuongDeactive != null)
        {
            StartRoutine(After(DelayDeactive, () => DoiTuongDeactive.Active = false));
        }

        if (Effect2.Length > 0)
        {
            StartRoutine(After(DelayEffect2, () => effects.Add(Templates.Create(Effect2, PosEffect2.OrNone()))));
        }
    }

    /// <summary>The pool may send the same body again, without the fire in which it went.</summary>
    protected override void Disabled()
    {
        effects.ForEach(effect => effect?.Destroy());
        effects.Clear();
    }

    private static IEnumerator<Wait> After(float seconds, Action action)
    {
        yield return Wait.Seconds(seconds);
        action();
    }

    private void Burst()
    {
        if (VanishesInEffect)
        {
            Object.LocalScale = vanished;
        }

        if (Templates.Create(Effect1) is { } burst)
        {
            Pcg32 chance = Rng.OfLooks;
            effects.Add(burst);
            burst.SetParent(PosEffect1.OrNone());
            burst.LocalPosition = RandomPosEf * new Vector3(chance.Range(-1f, 1f), chance.Range(-1f, 1f), chance.Range(-1f, 1f));
        }
    }
}
