using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using SableFen.Protocol;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>The mode's energy is the server's: asking for it, spending it and buying it.</summary>
public abstract partial class SeasonClient : ISeasonEnergy
{
    /// <summary>None while a refill is under way: whoever has lost his patience would pay for it twice.</summary>
    public int oneAPPrice => isRefilling ? -1 : price;

    private int price = -1;

    private bool isRefilling;

    /// <summary>Names the battle that was paid for last; it goes back with the score.</summary>
    public string battlePrivateCode { get; private set; } = "na";

    /// <summary>
    /// A battle is paid for before it begins. Should its opponents or its place fail, the next start takes it up again instead of
    /// paying twice.
    /// </summary>
    public bool HasPaidBattle => Preferences.GetText(BattleKey) == battlePrivateCode;

    public bool CanPayBattle => Preferences.HasKey(BattleKey) || Energy is { curAP: > 0 };

    public abstract SellingAPType EnergyType { get; }

    /// <summary>
    /// The preference with the code of the battle that was asked for and has not begun. The server sells a code once, so the game may
    /// ask again when the answer was lost, also in its next run.
    /// </summary>
    private string BattleKey => $"askedBattle{EnergyType}";

    /// <summary>The preference with the gold of a refill that the server has not confirmed.</summary>
    private string RefillKey => $"paidRefill{EnergyType}";

    /// <summary>Nothing before the login.</summary>
    protected abstract ref ActionPoint? Energy { get; }

    /// <summary>Whatever comes now, its energy is spent.</summary>
    public void BeginBattle()
    {
        Preferences.Delete(BattleKey);
        Preferences.Save();
    }

    /// <summary>Asks for the energy, and offers a refill unless it is full.</summary>
    public void Request_AskingCrtAP()
    {
        ShowAsking(true);
        PlayerWait wait = GuiManager.instance.Screens.BeginWait();
        if (!PushCmd(commands.AskingCurrentAP, NewRequest(), reply => TakeAskedEnergy(reply, wait)))
        {
            ShowAsking(false);
        }
    }

    public void Request_DecreaseAP(int deltaAP)
    {
        if (IsTempBlock)
        {
            Screen?.HideIconWaiting();
            HandleErrorResp();
        }
        else if (HasPaidBattle)
        {
            Screen?.HideIconWaiting();
            Screen?.AlmostReadyToPlay();
        }
        else
        {
            Preferences.SetText(BattleKey, Preferences.GetText(BattleKey, $"{Guid.NewGuid():N}"));
            Preferences.Save();
            FBEncode request = NewRequest();
            request.addInt(VKKeys.SF_CLIENT_KEY_DELTA_AP, deltaAP);
            request.addString(VKKeys.SF_CLIENT_PRIVATE_CODE, Preferences.GetText(BattleKey));
            PlayerWait wait = GuiManager.instance.Screens.BeginWait();
            if (!PushCmd(commands.DecreaseAP, request, reply => TakeSpentEnergy(reply, wait)))
            {
                Screen?.HideIconWaiting();
            }
        }
    }

    /// <param name="goldPaid">
    /// Taken already; it is given back unless the server confirms. It is kept in the same write as the balance, so a refill whose
    /// answer the game did not live to hear is asked for again after the next login. The server is asked once that is on disk.
    /// </param>
    public void IncreaseAP(bool isFull, int goldPaid)
    {
        isRefilling = true;
        Preferences.SetInt(RefillKey, goldPaid);
        Game.SaveChange();
        FBEncode request = NewRequest();
        request.addBoolean(VKKeys.SF_CLIENT_KEY_IS_FULL_REFILL_AP, isFull);
        DescribeRefill(request, isFull);
        Preferences.SaveThen(_ =>
        {
            if (!PushCmd(commands.IncreaseAP, request, Answered))
            {
                Refund();
            }
        });

        void Answered(FBDecode? reply)
        {
            ResetCommandDelay(commands.IncreaseAP);
            if (Reply.IsSuccess(reply))
            {
                ApplyEnergy(reply!);
                EndRefill();
            }
            else
            {
                Refund();
            }
        }

        void Refund()
        {
            Game.AddPayMoney(goldPaid, TradeFeature.BuyAP, isMuteLog: true);
            SeasonNotice.Tell(
                goldPaid > 0
                    ? Say("The server does not answer. Your gold was returned.")
                    : Say("The server does not answer, so the video could not pay. Try again later.")
            );
            EndRefill();
        }
    }

    private void EndRefill()
    {
        isRefilling = false;
        Preferences.Delete(RefillKey);
        Game.SaveChange();
    }

    protected virtual void DescribeRefill(FBEncode request, bool isFull) { }

    private void ShowAsking(bool isAsking) => GuiManager.instance.bigMap.ActiveRequestPopupWaiting(EnergyType, isAsking);

    private void TakeAskedEnergy(FBDecode? reply, PlayerWait wait)
    {
        ShowAsking(false);
        ResetCommandDelay(commands.AskingCurrentAP);
        if (!Reply.IsSuccess(reply))
        {
            SeasonNotice.Tell(SeasonNotice.NoConnection);
            return;
        }

        ApplyEnergy(reply!);
        if (wait.IsOn && !Energy!.IsFull())
        {
            GuiManager.instance.sellingAPBox.Show(EnergyType);
        }
    }

    private void TakeSpentEnergy(FBDecode? reply, PlayerWait wait)
    {
        Screen?.HideIconWaiting();
        if (reply == null)
        {
            SeasonNotice.Warn(SeasonNotice.NoConnection);
        }
        else if (Reply.IsSuccess(reply))
        {
            ApplyEnergy(reply);
            if (reply.getInt(VKKeys.SF_RESP_INT_RESULT, -1) == 1)
            {
                battlePrivateCode = reply.getString(VKKeys.SF_RESP_PRIVATE_CODE, "na")!;
                if (Preferences.HasKey(BattleKey))
                {
                    Preferences.SetText(BattleKey, battlePrivateCode); // An older server draws the code itself.
                }
            }

            if (!wait.IsOn)
            {
                return;
            }

            if (HasPaidBattle)
            {
                Screen?.AlmostReadyToPlay();
            }
            else
            {
                GuiManager.instance.sellingAPBox.Show(EnergyType);
            }
        }
        else
        {
            RecordFail(reply);
            HandleErrorResp();
        }
    }

    private void BeginEnergy(FBDecode reply)
    {
        price = reply.getInt(VKKeys.SF_RESP_GOLD_BUY_1AP, -1);
        Game.SeasonEnergy[EnergyType] = this;
        Energy = new ActionPoint(
            (int)(EnergyType == SellingAPType.PVP ? ActionPointType.PVP : ActionPointType.WORLD_OPS),
            0,
            reply.getInt(VKKeys.SF_RESP_MAX_AP, -1),
            reply.getInt(VKKeys.SF_RESP_TIME_REFILL_1_AP, -1)
        );
        ApplyEnergy(reply);
        if (!isRefilling && Preferences.GetInt(RefillKey) is > 0 and var gold)
        {
            IncreaseAP(isFull: true, gold);
        }
    }

    /// <summary>The points, and the two clocks where the reply has them.</summary>
    private void ApplyEnergy(FBDecode reply)
    {
        bool hasClock = reply.containsKey(VKKeys.SF_RESP_SYSTEM_TIMER);
        systemTimer = hasClock ? reply.getLong(VKKeys.SF_RESP_SYSTEM_TIMER) : systemTimer;
        if (Energy is not { } energy)
        {
            return;
        }

        energy.curAP = reply.getInt(VKKeys.SF_RESP_CURRENT_AP, -1);
        if (reply.getLong(VKKeys.SF_RESP_LASTIME_REFILL) is not -1 and var checkpoint)
        {
            energy.SetLastCheckPointRefillAP(checkpoint);
        }

        if (hasClock)
        {
            energy.SetRemoteTimer(systemTimer, (float)Clock.RealTime);
        }
    }
}
