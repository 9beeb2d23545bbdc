/*
 * Shakes a fence panel when it is hit and hands it to physics when it falls. GetAttackEffect
 * starts the tween and sets a deadline in timeEffect, after which Step switches the tween off.
 * Down takes the collider out of play and pushes the panel over.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Flow;

/// <summary>A panel of a fence. It must have no body before it falls.</summary>
public sealed class ObstacleFence : ObstacleBase
{
    private const float PanelMass = 10f;
    private const float Push = 1000f;

    public TweenRotation shakeeffect = null!;
    public SceneObject ForcePoint = null!;
    public float TimeShake;

    private double timeEffect;

    protected override void Created()
    {
        shakeeffect.On = false;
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
        Vector3 angles = Object.LocalAngles;
        (shakeeffect.From, shakeeffect.To) = (angles, angles + new Vector3(0f, 0f, 3f));
        Shake(shakeeffect);
        timeEffect = Clock.Time + TimeShake;
    }

    protected internal override void Down()
    {
        base.Down();
        if (Object.Get<Collider>() is { } collider)
        {
            collider.On = false;
        }

        Body body = Object.GetOrAdd<Body>();
        body.Mass = PanelMass;
        // The force acts at ForcePoint and not at the panel's centre, so it can turn the panel as
        // well as move it.
        body.AddForce(ForcePoint.Forward * Push, ForcePoint.Position);
    }
}
