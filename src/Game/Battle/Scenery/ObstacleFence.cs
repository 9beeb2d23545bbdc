using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Scenery;

/// <summary>A panel of a fence. It must have no body before it falls.</summary>
public sealed class ObstacleFence : ShakenObstacle<TweenRotation>
{
    private const float PanelMass = 10f;
    private const float Push = 1000f;

    public SceneObject ForcePoint = null!;

    protected override void GetAttackEffect()
    {
        Vector3 angles = Object.LocalAngles;
        shakeeffect.From = angles;
        shakeeffect.To = angles + new Vector3(0f, 0f, 3f);
        Shake();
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
        body.AddForce(ForcePoint.Forward * Push, ForcePoint.Position);
    }
}
