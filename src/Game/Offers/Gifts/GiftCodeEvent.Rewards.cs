/*
 * Turns a gift code's type and amount into a reward. OnReply calls DoRewardsForGiftCode with the
 * server's answer, and RunDeveloperCommand calls it with a typed skin command. Gold, cash and
 * tokens end in Redeemed, which marks the code as used, while an amount below 1 counts towards the
 * lock that LockedMinutes checks.
 */
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

public sealed partial class GiftCodeEvent
{
    private const int TextGold = 5092,
        TextCash = 5093,
        TextItem = 5304;

    /// <summary>
    /// The server's number is cast straight to this enum, so the order is part of the protocol: 1
    /// is gold, 4 a gun skin. A new type belongs at the end.
    /// </summary>
    public enum GiftCodeType
    {
        NONE,
        PAYMONEY,
        GAMEMONEY,
        EVENT_HALLOWEEN16_TOKEN,
        GUN_SKIN,
    }

    /// <param name="addAmout">For a gun, the index of its skin.</param>
    public static void DoRewardsForGiftCode(string code, GiftCodeType gcType, int addAmout, string? gcName)
    {
        // The count goes up before the test, so the fifth failure starts the lock at once.
        if (addAmout < 1)
        {
            if (++Game.enterGiftCodeFailed >= MAX_ENTERING_GIFT_CODE)
            {
                Game.realTimeLockGiftCode = Countdown.Begin(TimeForm.MilestoneMinutes);
            }

            Game.SaveChange();

            Tell(TextUsedUp);
            return;
        }

        string gun = GunInfos.GetCorrectGunName(gcName ?? "");
        switch (gcType)
        {
            case GiftCodeType.PAYMONEY:
                Game.AddPayMoney(addAmout, TradeFeature.GiftCode);
                Redeemed(TextGold, addAmout);
                TrackingManager.LogReceiveGold(GoldReceivedSource.GIFT_CODE, addAmout, LogDashboard.FACEBOOK);
                break;
            case GiftCodeType.GAMEMONEY:
                Game.AddGameMoney(addAmout, TradeFeature.GiftCode);
                Redeemed(TextCash, addAmout);
                break;
            case GiftCodeType.EVENT_HALLOWEEN16_TOKEN:
                Game.AddLazyEventTokens(addAmout, invi: true);
                Redeemed(TextItem, $"{addAmout} ×", Say(Game.EventStatics.eventTokenName));
                break;
            // A name that is not a valid gun fails the guard and falls to the default, which gives
            // nothing.
            case GiftCodeType.GUN_SKIN when GunInfos.IsValidGunName(gun):
                Game.UnlockGunByEvent(gun, addAmout);
                Game.SaveGame();
                Tell(TextItem, Say("skin"), gun);
                break;
            default:
                Tell(TextUsedUp);
                break;
        }

        void Redeemed(int text, params object[] values)
        {
            Game.AddUsedGiftCode(code);
            Game.SaveChange();
            Tell(text, values);
        }
    }

    /// <summary>"skin GUN INDEX" gives a part of a skin, "glove NAME" a glove.</summary>
    private static bool RunDeveloperCommand(string text)
    {
        // The number of words must match exactly. "skin X 3" runs, but "skin X" or "skin X three"
        // returns false, and BtnOKClick goes on to treat the text as an ordinary code.
        switch (text.Split(' '))
        {
            case ["skin", var gun, var index] when int.TryParse(index, out int skin):
                DoRewardsForGiftCode(text, GiftCodeType.GUN_SKIN, skin, gun);
                return true;
            case ["glove", var glove]:
                Game.UnlockGlove(glove);
                return true;
            default:
                return false;
        }
    }
}
