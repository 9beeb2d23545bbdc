namespace SableFen.Game.Core;

/// <summary>A boost may cost less for an hour. The sale ends here, whatever is on screen; the screens only count down.</summary>
public sealed partial class VSystem
{
    public long BoostSaleTicksLeft =>
        (userData.timeSaleBoostEnd - VUtil.GetNumberOfSecondsFromMilestone()) * TimeSpan.TicksPerSecond;

    private void EndBoostSaleInTime()
    {
        if (idBoostSale != -1 && BoostSaleTicksLeft <= 0)
        {
            idBoostSale = -1;
        }
    }
}
