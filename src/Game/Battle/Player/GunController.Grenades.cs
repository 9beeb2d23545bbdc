using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Player;

/// <summary>The gun goes down, the grenade flies, the gun comes back.</summary>
public sealed partial class GunController
{
    /// <param name="grenadeCountEffect">Shown at the counter when the throw begins.</param>
    public void ThrowGrenades(SceneObject? grenadeCountEffect)
    {
        // Who presses twice means one grenade.
        if (IsThrowing || KeepsForLater(() => VSystem.instance.player?.ThrowGrenades(grenadeCountEffect)))
        {
            return;
        }

        if (handStatus == TwoHandStatus.Reloading)
        {
            delayed = null;
            OnReloadEnd();
        }
        else if (handStatus != TwoHandStatus.Idle)
        {
            return;
        }

        Request(TwoHandStatus.TakeGunDownThrowGrenades);
        VSystem.instance.player?.Immortal();
        PlayerController.ShowTweens(grenadeCountEffect);
    }

    private void EndThrow()
    {
        gunModel.SetActiveWithChildren(true);
        gunModelL.SetActiveWithChildren(true);
        Request(TwoHandStatus.BringGunUp);
        MainUIEvent.Instance?.ShowTargetPanel(1);
    }
}
