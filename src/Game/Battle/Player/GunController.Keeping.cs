namespace SableFen.Game.Battle.Player;

/// <summary>A button that was pressed while the hands were at the trigger, the bolt or the scope: it acts as soon as they are free.</summary>
public sealed partial class GunController
{
    private Action? kept;

    private bool IsHandBusyWithShot =>
        isShooting() || handStatus is TwoHandStatus.SniperLoad or TwoHandStatus.SniperZoomIn or TwoHandStatus.SniperZoomOut;

    /// <summary>True when the press has to wait. The shot that is on its way is the last one before it.</summary>
    private bool KeepsForLater(Action press)
    {
        if (!IsHandBusyWithShot || isEndBattle || IsRiding)
        {
            return false;
        }

        kept = press;
        StopShotting();
        return true;
    }

    public void ForgetKept() => kept = null;

    private void DoWhatWasKept()
    {
        if (isEndBattle || isLastHit)
        {
            kept = null;
        }

        if (kept is { } press && !IsHandBusyWithShot)
        {
            kept = null;
            press();
        }
    }
}
