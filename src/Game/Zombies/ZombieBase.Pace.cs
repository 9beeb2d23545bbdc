using SableFen.Engine;

namespace SableFen.Game.Zombies;

/// <summary>
/// Slow motion, ice, lightning, a lost leg and anger. The first three change how fast time runs for it, and everything that it does
/// keeps to that time: steps, clips, timers, armour and dying. The others only change how it walks.
/// </summary>
public abstract partial class ZombieBase
{
    private const float FrozenTime = 0.01f,
        CrawlPace = 0.3f;

    /// <summary>How fast time runs under each of them. Ice has no degrees.</summary>
    private float slowMotion = 1f,
        lightning = 1f;

    /// <summary>Shares of its own speed: what its legs still give, and what anger adds.</summary>
    private float gait = 1f,
        temper = 1f;

    /// <summary>Metres a second at which it walks when nothing holds or hurries it.</summary>
    public float originalSpeed { get; private set; }

    /// <summary>By slow motion, and by ice: one does not know of the other.</summary>
    public bool beingSlow { get; private set; }

    public bool beingFrozen { get; private set; }

    /// <summary>
    /// How fast time runs for it. Ice and lightning hold only the living, and so does a full stop. Slow motion holds the dying too,
    /// but not a boss: the sounds and blasts of his end do not wait for him.
    /// </summary>
    public float TimeScale =>
        beingSlow && !(isDeadAlready && (slowMotion == 0f || IsBoss())) ? slowMotion
        : isDeadAlready ? 1f
        : beingFrozen ? FrozenTime
        : lightning;

    public float moveSpeed => originalSpeed * Haste * TimeScale;

    /// <summary>Seconds of its own time since this life began.</summary>
    public float Age { get; private set; }

    /// <summary>How much faster than usual it goes by itself, whatever else hurries or holds it. Call <see cref="KeepPace"/> when it changes.</summary>
    protected virtual float OwnPace => 1f;

    /// <summary>Its present speed as a share of its own, in its own time.</summary>
    protected float Haste => gait * temper * OwnPace;

    public void SetOriginalSpeed(float speed)
    {
        originalSpeed = speed;
        KeepPace();
    }

    /// <summary>Lightning holds it back by so much; 1 ends that.</summary>
    public void SetAnimationSpeed(float animSp)
    {
        lightning = animSp;
        KeepPace();
    }

    /// <summary>A multiple of its own speed, on top of all that holds it.</summary>
    public void SetMoveSpeedFactor(float factor)
    {
        temper = factor;
        KeepPace();
    }

    /// <summary>The singer has howled.</summary>
    public virtual void Angry(float factor) => SetMoveSpeedFactor(factor);

    /// <summary>It has fallen and crawls.</summary>
    public void SlowDown()
    {
        gait = CrawlPace;
        KeepPace();
    }

    public virtual void SetSlowMotion(float animSp)
    {
        beingSlow = true;
        slowMotion = animSp;
        KeepPace();
    }

    public virtual void ResumeSlowMotion()
    {
        beingSlow = false;
        KeepPace();
    }

    public void FreezeZombie()
    {
        beingFrozen = true;
        KeepPace();
    }

    public void UnfreezeZombie()
    {
        beingFrozen = false;
        KeepPace();
    }

    /// <summary>Goes on after so many seconds of its own time.</summary>
    public Wait After(float seconds)
    {
        float left = seconds;
        return Wait.Until(() => (left -= Clock.Delta * TimeScale) <= 0f);
    }

    /// <summary>Tells a new speed to whatever moves it.</summary>
    protected virtual void SetMoveSpeed(float newSpeed) => stateManager?.SetMoveSpeed(newSpeed);

    protected void KeepPace()
    {
        if (IsInitialized())
        {
            SetMoveSpeed(moveSpeed);
            stateManager?.SetAnimationSpeed(TimeScale);
            OnSpeedChanged?.Invoke();
        }
    }

    private void ForgetPace()
    {
        beingSlow = beingFrozen = false;
        slowMotion = lightning = gait = temper = 1f;
        Age = 0f;
    }
}
