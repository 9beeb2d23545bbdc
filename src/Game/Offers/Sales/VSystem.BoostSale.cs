namespace SableFen.Game.Core;

/// <summary>A boost may cost less for an hour. The sale ends here, whatever is on screen; the screens only count down.</summary>
public sealed partial class VSystem
{
    /// <summary>As with a gun's sale, the profile keeps one that is over.</summary>
    private int boostOnSale = -1;

    public long BoostSaleTicksLeft =>
        Countdown.Until(ref userData.timeSaleBoostEnd, SaleLength, TimeForm.MilestoneSeconds, isGood: true).Left.Ticks;

    private void EndBoostSaleInTime()
    {
        if (idBoostSale != -1 && BoostSaleTicksLeft <= 0)
        {
            boostOnSale = -1;
            idBoostSaleChange?.Invoke();
        }
    }
}
