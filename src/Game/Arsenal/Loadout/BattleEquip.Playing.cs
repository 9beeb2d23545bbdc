using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal.Loadout;

/// <summary>The Play button: its warnings, the start, and what the start counts.</summary>
public sealed partial class BattleEquip
{
    public void OnPlayClick()
    {
        if (
            Game.missiontype == MissionType.Normal
            && !Game.autoPlay.isAutoProcessMission
            && !HaveEnoughPowerForBattle(out int best)
        )
        {
            GuiManager.instance.EnterBattleWarning.Show(best);
        }
        else if (DownloadManager.Existing?.IsDownloadBundle(Game.GetUrlEventBundle()) == true)
        {
            GuiManager.instance.EnterBattleWarning.ShowWarningDownload();
        }
        else
        {
            EnterBattle();
        }
    }

    /// <summary>Whether an equipped gun is as strong as the one that the battle suggests. What has no row has no power.</summary>
    /// <param name="bestgunid">The stronger equipped gun; -1 without any.</param>
    public static bool HaveEnoughPowerForBattle(out int bestgunid)
    {
        ConfigUpgradeWeapon rows = ConfigManager.instance.configUpgradeItem;
        float PowerOf(int gun) => rows.GetConfigById(gun) is { } row ? rows.GetWeaponPower(row) : 0f;

        bestgunid = slots.Select(slot => Game.userData.equipedItems.GetValueOrDefault(slot, -1)).MaxBy(PowerOf);
        BattleConfig? battle = Game.GetMainMissionBattleConfigById(Game.GetCurMissionSelect().battleInfoID);
        return PowerOf(bestgunid) >= PowerOf(battle?.suggestGun ?? -1);
    }

    /// <summary>Starts the battle with the chosen boosts. A start that the launcher refuses counts nothing.</summary>
    public void EnterBattle()
    {
        if (!GuiManager.instance.bigMap.startBattleNotification.ShowMe())
        {
            return;
        }

        isLaunched = true;
        Game.DropLapsedBoosts();
        if (Game.missiontype == MissionType.Endless)
        {
            CountEndlessStart();
        }
        else if (Game.missiontype == MissionType.Normal)
        {
            Game.IncreaseTrackingTotalMainMissionPlayedCounter(1);
        }

        StartBattleNotification.CountLoadout();
        GetSocialManager.Instance.ReInit();
    }

    /// <summary>The day's count begins anew 24 hours after the last start, whatever the calendar says.</summary>
    private static void CountEndlessStart()
    {
        bool goesOn =
            Game.battleEndlessPlayedPerDay >= 1 && !Countdown.Since(Game.battleEndlessLasttime, TimeSpan.FromDays(1)).IsOver;
        Game.battleEndlessPlayedPerDay = goesOn ? Game.battleEndlessPlayedPerDay + 1 : 1;
        Game.battleEndlessLasttime = new DateTime(Countdown.Begin());
        Preferences.SetInt("PlayEndlessPerDayCounter", Game.battleEndlessPlayedPerDay);
        Preferences.SetText("LasttimePlayEndless", Game.battleEndlessLasttime.Ticks.ToString(CultureInfo.InvariantCulture));
        foreach (BoostItems boost in VSystem.BoostKinds.Where(VSystem.IsPermanent))
        {
            Game.GetValueBoostItemToTracker("A0", boost, Game.GetRemainBoostItemValue(boost));
        }

        Game.endlessRebornPerMatchCounter = 1;
        Game.IncreaseTrackingTotalEndlessPlayedCounter(1);
    }
}
