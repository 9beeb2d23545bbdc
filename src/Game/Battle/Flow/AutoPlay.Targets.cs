using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Targets;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Flow;

/// <summary>At the crossbow's targets: it aims above them and ahead, as far as the arrow falls and they go meanwhile.</summary>
public sealed partial class AutoPlay
{
    /// <summary>Degrees; the boards are small, and an arrow shot in vain costs a reload.</summary>
    private const float TargetAimedWithin = 0.15f;

    private TargetObject? curTarget;

    /// <summary>Every frame of a battle against targets.</summary>
    public void UpdateAutoAtTargets()
    {
        if (!isAutoPlayBattle || game.player is not { } player || hud is not { } buttons)
        {
            return;
        }

        if (GuiManager.instance.Existing<BuyArrowUI>() is { IsOpen: true } offer)
        {
            Action answer = offer.ticket > 0 ? offer.BtnClick_OK : offer.BtnClick_Cancel;
            answer();
            return;
        }

        buttons.SimulateFireButtonFressed(false);
        if (curTarget is not { status: TargetObject.ObjectState.Active } || !curTarget.Exists())
        {
            curTarget = Gameplay
                .instance.targetObjects.FindAll(one => one.status == TargetObject.ObjectState.Active)
                .MinBy(one => AngleTo(player, one.MiddleAfter(0f)));
        }

        if (curTarget == null || player.gun.directionLineForCrossbow is not { } line || player.gun.gunConfig is not { } bow)
        {
            return;
        }

        Vector3 from = line.Position,
            to = curTarget.MiddleAfter(0f);
        for (int i = 0; i < 3; i++)
        {
            float flight = Vector3.Distance(from, to) / bow.arrowVelocity;
            to =
                curTarget.MiddleAfter(flight / bow.arrowSpeedRatio)
                + Physics.Gravity.Length() / 2f * flight * flight * Vector3.UnitY;
        }

        Vector3 way = Vector3.Normalize(to - from);
        float off = MathF.Acos(Math.Clamp(Vector3.Dot(player.Object.Forward, way), -1f, 1f)) * 180f / MathF.PI;
        TurnTo(player, way);
        if (off < TargetAimedWithin && player.gun.GunCanFire())
        {
            buttons.SimulateFireButtonFressed(true);
        }
    }
}
