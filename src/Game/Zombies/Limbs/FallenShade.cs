using SableFen.Engine;
using SableFen.Game.Battle.Scenery;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>What has come off a zombie, and the ground below it: its blob shadows lie there, and it hides what marks that ground.</summary>
internal sealed class FallenShade : ContactShadow
{
    private List<IMeshRenderer> shown = [];

    protected override void Started() => shown = Object.GetAllBelow<IMeshRenderer>();

    protected override void LateStep()
    {
        Darkness = 1f - (Object.Get<FallenPiece>()?.Gone ?? 0f);
        if (Object.Get<Body>() is { IsSleeping: false } body)
        {
            Ground = GroundLevel.Below(body.CentreOfMass).Y;
            LieAt(Ground);
        }
    }

    /// <summary>Hats are picked up again.</summary>
    protected override void Destroyed() => LieAt(null);

    private void LieAt(float? ground)
    {
        foreach (IMeshRenderer one in shown)
        {
            one.LiesAt = ground;
        }
    }
}
