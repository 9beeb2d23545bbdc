using SableFen.Game.Offers;

namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    private static readonly TimeSpan giftCodeLock = TimeSpan.FromSeconds(GiftCodeEvent.LOCK_GIFT_CODE_TIME);

    /// <summary>Until gift codes can be entered again after too many wrong ones.</summary>
    public Countdown GiftCodeWait
    {
        get
        {
            var begin = (long)realTimeLockGiftCode;
            Countdown wait = Countdown.Since(ref begin, giftCodeLock, TimeForm.MilestoneMinutes);
            realTimeLockGiftCode = begin;
            return wait;
        }
    }
}
