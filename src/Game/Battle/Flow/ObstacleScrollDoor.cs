/*
 * Rattles a shutter on each hit and rolls it up when it goes down. The two movements have a tween
 * each, so the deadline in timeEffect, which Step checks, ends the rattle only. Both tweens are
 * off until needed.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Flow;

/// <summary>A shutter that rolls up.</summary>
public sealed class ObstacleScrollDoor : ObstacleBase
{
    private const float Rattle = 6f;

    public TweenRotation shakeeffect = null!;

    /// <summary>Rolls it up; its way is the place's.</summary>
    public TweenPosition scrollup = null!;
    public float TimeShake;

    private double timeEffect;

    protected override void Created()
    {
        shakeeffect.On = false;
        scrollup.On = false;
        InitLayer();
    }

    protected override void Step()
    {
        if (shakeeffect.On && Clock.Time > timeEffect)
        {
            shakeeffect.On = false;
        }
    }

    protected override void GetAttackEffect()
    {
        // Only X swings: angles of (0, 90, 0) go from (6, 90, 0) to (-6, 90, 0).
        Vector3 angles = Object.LocalAngles;
        (shakeeffect.From, shakeeffect.To) = (angles with { X = Rattle }, angles with { X = -Rattle });
        Shake(shakeeffect);
        timeEffect = Clock.Time + TimeShake;
    }

    protected internal override void Down()
    {
        base.Down();
        scrollup.On = true;
    }
}
