using SableFen.Engine;

namespace SableFen.Game.Battle.Scenery;

/// <summary>A barrier that shakes for a while when it is hit.</summary>
public abstract class ShakenObstacle<T> : ObstacleBase
    where T : Tween
{
    public T shakeeffect = null!;
    public float TimeShake;

    private double timeEffect;

    /// <summary>The shaking may end now. A door that swings open goes on with the same tween.</summary>
    protected virtual bool MayRest => true;

    protected override void Created()
    {
        shakeeffect.On = false;
        InitLayer();
    }

    protected override void Step()
    {
        if (shakeeffect.On && Clock.Time > timeEffect && MayRest)
        {
            shakeeffect.On = false;
        }
    }

    /// <summary>Between the two ends that its kind has set.</summary>
    protected void Shake()
    {
        shakeeffect.ResetToBeginning();
        shakeeffect.On = true;
        timeEffect = Clock.Time + TimeShake;
    }
}
