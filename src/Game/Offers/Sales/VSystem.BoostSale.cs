namespace SableFen.Game.Core;

/// <summary>A boost may cost less for an hour. The sale ends here, whatever is on screen; the screens only count down.</summary>
public sealed partial class VSystem
{
    public long BoostSaleTicksLeft =>
        Countdown.Until(ref userData.timeSaleBoostEnd, SaleLength, TimeForm.MilestoneSeconds).Left.Ticks;

    private void EndBoostSaleInTime()
    {
        if (idBoostSale != -1 && BoostSaleTicksLeft <= 0)
        {
            idBoostSale = -1;
        }
    }
}
