/*
 * Jolts the bars on a hit and slides them open when they go down, both with the one tween
 * shakeeffect. Each use therefore sets both ends afresh from where the bars are. A jolt ends at
 * the deadline in timeEffect, which Step checks.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Flow;

/// <summary>Bars that slide aside.</summary>
public sealed class ObstaclePrisonDoor : ObstacleBase
{
    public TweenPosition shakeeffect = null!;

    /// <summary>How far a hit moves it, and where it is when open, within its parent.</summary>
    public Vector3 moveDir, moveTarget;
    public float TimeShake, TimeOpen;

    private double timeEffect;

    protected override void Created()
    {
        shakeeffect.On = false;
        InitLayer();
    }

    protected override void Step()
    {
        // Without the check for Normal, the deadline of an earlier hit could stop the slide
        // halfway.
        if (shakeeffect.On && State == ObstacleState.Normal && Clock.Time > timeEffect)
        {
            shakeeffect.On = false;
        }
    }

    protected override void GetAttackEffect()
    {
        Vector3 place = Object.LocalPosition;
        (shakeeffect.From, shakeeffect.To) = (place, place + moveDir);
        Shake(shakeeffect);
        timeEffect = Clock.Time + TimeShake;
    }

    protected internal override void Down()
    {
        (shakeeffect.From, shakeeffect.To) = (Object.LocalPosition, moveTarget);
        PlayOnce(shakeeffect, TimeOpen);
        base.Down();
    }
}
