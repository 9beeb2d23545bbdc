using SableFen.Engine;
using SableFen.Game.Battle.Scenery;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>The blob shadows of what has come off a zombie, on the ground below it.</summary>
internal sealed class FallenShade : ContactShadow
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
