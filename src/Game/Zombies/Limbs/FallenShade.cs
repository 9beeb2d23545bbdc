using SableFen.Engine;
using SableFen.Game.Battle.Scenery;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>Under a <see cref="FallenPiece"/>. It fades as the ground takes that.</summary>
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
