using SableFen.Engine;
using SableFen.Game.Battle.Scenery;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>Under what has come off a zombie, until that is picked up again or fades.</summary>
internal sealed class FallenShade : ThingShadow
{
    protected override void LateStep()
    {
        Darkness = 1f - (Object.Get<FallenPiece>()?.Gone ?? 0f);
        if (Object.Get<Body>() is { IsSleeping: false } body)
        {
            Ground = GroundLevel.Below(body.CentreOfMass).Y;
        }
    }
}
