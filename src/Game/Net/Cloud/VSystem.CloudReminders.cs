using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>Reminding a player who has no cloud copy. Three refusals silence a reminder for good.</summary>
public sealed partial class VSystem
{
    private const string BattleCounterKey = "completeBattleCounter";
    private const string BattleRefusalsKey = "syncCancelCounter";
    private const string ShopRefusalsKey = "syncShopCancelCounter";
    private const int MostRefusals = 2;
    private const int BattlesBetweenReminders = 5;
    private const float QuietSeconds = 300f;
    private const int CashWorthKeeping = 9000;
    private const int GoldWorthKeeping = 9;
    private const int FirstShotgun = 9;
    private const int TitleReminder = 5617;
    private const int TextAfterShopping = 5618;
    private const int TextAfterBattles = 5619;
    private const int TextSave = 5620;

    /// <summary>A milestone of the campaign was passed without a cloud copy: the map proposes one when a page closes.</summary>
    public bool isAskToSyncCloud;

    /// <summary>Game time at which the reminders' quiet period ends; -1 when none runs.</summary>
    private float timeBlockPopupRemindSyncData = -1f;

    /// <summary>Leads a player without a cloud copy in step to the sync screen, signing in first when needed.</summary>
    public void QuickRemindUserSyncData(Action? failCallback)
    {
        if (!userData.isSynchonized)
        {
            PlayerWait wait = GuiManager.instance.Screens.BeginWait();
            WhenSignedIn(() => WhenCloudIsKnown(() => OpenSyncScreen(wait), failCallback));
        }
    }

    /// <param name="missions">Missions won so far, with one that is new.</param>
    public void RemindOfCloudAt(int missions) => isAskToSyncCloud |= missions is 4 or 30 or 60 && !userData.isSynchonized;

    public bool isTempBlockRemindSyncData()
    {
        if (timeBlockPopupRemindSyncData < Clock.Time)
        {
            timeBlockPopupRemindSyncData = -1f;
        }

        return timeBlockPopupRemindSyncData >= 0f;
    }

    public void QuickRemindSyncDataWhenShoppingSuccessful()
    {
        if (MayRemind(ShopRefusalsKey))
        {
            Remind(TextAfterShopping, ShopRefusalsKey);
        }
    }

    public IEnumerator<Wait> QuickRemindSyncDataWhenShoppingSuccessful_WithDelay(float delay) =>
        VUtil.Delay(delay, QuickRemindSyncDataWhenShoppingSuccessful);

    public void QuickRemindSyncDataWhenCompleteBattle()
    {
        if (!MayRemind(BattleRefusalsKey))
        {
            return;
        }

        int battles = Preferences.GetInt(BattleCounterKey);
        Preferences.SetInt(BattleCounterKey, battles + 1);
        if (battles % BattlesBetweenReminders == 0)
        {
            Remind(TextAfterBattles, BattleRefusalsKey);
        }
    }

    private static void OpenSyncScreen(PlayerWait wait)
    {
        if (wait.IsOn)
        {
            GuiManager.instance.Show(GuiManager.instance.guiSyncDataController);
        }
    }

    /// <summary>Asks the server for its summary of the cloud copy, unless it has answered in this run.</summary>
    private void WhenCloudIsKnown(Action known, Action? failed)
    {
        if (isAlreadyAskUserDataOnCloud)
        {
            known();
            return;
        }

        client.FindCloudCopy(summary =>
        {
            if (summary != null)
            {
                HandleResponseAskUserData(HttpClient.Ok, summary);
                known();
            }
            else
            {
                failed?.Invoke();
            }
        });
    }

    /// <summary>After a large spend on the map, by a player who has come as far as the first shotgun.</summary>
    private void RemindAfterSpending(int cash, int gold)
    {
        if (
            (cash >= CashWorthKeeping || gold >= GoldWorthKeeping)
            && curSceneID == SceneID.Map
            && IsOwnedTheFirstShotgun(FirstShotgun)
        )
        {
            StartRoutine(QuickRemindSyncDataWhenShoppingSuccessful_WithDelay(0.2f));
        }
    }

    /// <summary>A copy on the program's own server lies on the same computer: nobody is stopped in the middle of something for it.</summary>
    private bool MayRemind(string refusalsKey) =>
        NetworkInfos.Settings is { HasServer: true, IsOwnServer: false }
        && !userData.isSynchonized
        && !isTempBlockRemindSyncData()
        && !VMessageBox.instance.isMessageBoxShowing
        && Preferences.GetInt(refusalsKey) <= MostRefusals;

    private void Remind(int text, string refusalsKey)
    {
        timeBlockPopupRemindSyncData = Clock.Time + QuietSeconds;
        VMessageBox.instance.Show(
            VMessageType.Question,
            VUtil.GetString(TitleReminder),
            VUtil.GetString(text),
            AfterHiding(() => QuickRemindUserSyncData(null)),
            AfterHiding(() => Preferences.SetInt(refusalsKey, Preferences.GetInt(refusalsKey) + 1)),
            txtYes: VUtil.GetLogString(TextSave),
            txtNo: "Cancel"
        );
    }
}
