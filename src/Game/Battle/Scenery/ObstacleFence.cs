using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Battle.Scenery;

/// <summary>A panel of a fence. It must have no body before it falls.</summary>
public sealed class ObstacleFence : ShakenObstacle<TweenRotation>
{
    private const float PanelMass = 10f;
    private const float Push = 1000f,
        Thickness = 0.14f,
        FreeShare = 0.5f;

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
        shakeeffect.On = false;
        if (Object.Get<BoxCollider>() is { } board)
        {
            // Solid to the ground alone: the dead walk over it, and wider, it would stay wedged between its neighbours.
            board.IsTrigger = false;
            board.Size = new Vector3(board.Size.X * FreeShare, board.Size.Y, Thickness);
            Object.Layer = GlobalLayers.ZombiePart;
        }

        Body body = Object.GetOrAdd<Body>();
        body.Mass = PanelMass;
        body.AddForce(ForcePoint.Forward * Push, ForcePoint.Position);
        Object.Add<FallenPiece>();
    }
}
