namespace SableFen.Game.Battle.Player;

/// <summary>A button that was pressed during a shot, a throw or a gun's rise: it acts as soon as the hands are free.</summary>
public sealed partial class GunController
{
    private Action? kept;

    private bool IsThrowing => handStatus is >= TwoHandStatus.TakeGunDownThrowGrenades and <= TwoHandStatus.ThrowGrenadesEnd;

    private bool AreHandsBusy =>
        isShooting()
        || IsThrowing
        || handStatus
            is TwoHandStatus.BringGunUp
                or TwoHandStatus.SniperLoad
                or TwoHandStatus.SniperZoomIn
                or TwoHandStatus.SniperZoomOut;

    /// <summary>True when the press has to wait. The shot that is on its way is the last one before it.</summary>
    private bool KeepsForLater(Action press)
    {
        if (!AreHandsBusy || isEndBattle || IsRiding)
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

        if (kept is { } press && !AreHandsBusy)
        {
            kept = null;
            press();
        }
    }
}
