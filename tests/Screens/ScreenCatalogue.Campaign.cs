/*
 * Lists the screen cases for the world map, the region screen, mission intros, revival and battle
 * results, and holds the helpers that bring the campaign to a wanted state. Most go through
 * EnterRegion, which writes the next missions of the first region and opens its screen; WinRegions
 * moves the campaign on for later regions. Results need no battle: helpers set the mission type,
 * the victim or the rewards, and EndBattle then shows the outcome. Progress is shared by all
 * cases, so the helpers set what they need or check what is already reached.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    /// <summary>
    /// Several pairs have the same action and differ only in Settles, which picks the moment of an
    /// animation: the won special operation is seen after 0.9 seconds as "outcome" and after 4.5 as
    /// "next". A change to the animation's timing has to be followed here.
    /// </summary>
    private static ScreenCase[] Campaign =>
        [
            Case<ControlMap2D>(map => map.Show()),
            Case<ControlMap2D>("last region", ShowLastRegion),
            Case<ControlMap2D>("no video left", map =>
            {
                // The views are used up before the map is shown, so it opens with none left.
                SpendVideos(SEGMENT_ID.FREE_GOLD);
                map.Show();
            }),
            Case<RegionMap>(_ => EnterRegion(main: 14, special: 2)),
            Case<RegionMap>("new player", _ => EnterRegion()),
            Case<RegionMap>("before special ops", _ => EnterBeforeSpecialOps()),
            Case<RegionMap>("first special op", _ => EnterRegion(main: 6)),
            Case<RegionMap>("won mission", _ => EnterRegion(main: 14, special: 2).PrevMission()),
            Case<RegionMap>("worn armour", _ => EnterWithWornArmour()),
            Case<RegionMap>("locked", _ => EnterRegion().ChangeRegion(2, false)),
            Case<RegionMap>("locked far", _ => EnterRegion(main: 14, special: 3).ChangeRegion(3, false)),
            Case<RegionMap>("won", _ => TurnTo(region: 1, wonRegions: 1)),
            Case<RegionMap>("last", _ => TurnTo(region: 6, wonRegions: 5)),
            Case<RegionMap>("last won", _ => TurnTo(region: 6, wonRegions: 6)),
            Case<RegionMap>("beyond", _ => TurnTo(region: 7, wonRegions: 6)),
            Case<RegionMap>("download", _ => EnterSecondRegion()),
            Case<RegionMap>("downloading", _ => WatchDownload()),
            Case<BattleRequireWarning>(_ => StartUnfit()),
            Case<DailyMissionIntro>(_ => StartTrial()) with
            {
                Settles = 1.2f,
            },
            Case<SpecOpsIntro>(intro => IntroduceSpecial(intro, 3)) with
            {
                Settles = 2.5f,
            },
            Case<SpecOpsIntro>("row", intro => IntroduceSpecial(intro, 3)) with
            {
                Settles = 1.1f,
            },
            Case<SpecOpsIntro>("outcome", intro => WinSpecial(intro, 3)) with
            {
                Settles = 0.9f,
            },
            Case<SpecOpsIntro>("next", intro => WinSpecial(intro, 3)) with
            {
                Settles = 4.5f,
            },
            Case<SpecOpsIntro>("stamp", intro => WinSpecial(intro, 5)) with
            {
                Settles = 0.9f,
            },
            Case<SpecOpsIntro>("region done", intro => WinSpecial(intro, 5)) with
            {
                Settles = 2.5f,
            },
            Case<FullyUpgradeGun>(gift => ShowGift(gift)),
            Case<HighlightNode>(node =>
                node.Show(
                    EnterRegion(31).GetIcon(RegionMissionType.Special)!,
                    new(290f, 74f, 0f),
                    0,
                    UiScreen.Say("Select Spec Ops")
                )
            ),
            Case<ReviveUI>(_ => Gui.Show(Gui.reviveUIController)) with
            {
                IsBeforeMap = true,
            },
            Case<ReviveUI>("video", _ =>
            {
                // Held videos must be installed before the screen opens, or it would have no video
                // to offer; the plain case above does without them.
                HeldVideos.Install();
                Gui.Show(Gui.reviveUIController);
            }) with
            {
                IsBeforeMap = true,
            },
            Case<ReviveUI>("too dear", _ =>
            {
                HeldVideos.Install();
                // Brings the balance to exactly 7, whatever it was: with 20 in hand it adds -13,
                // with none it adds 7.
                Sys.AddPayMoney(7 - Sys.payMoney);
                // One earlier death is counted before the screen opens, so its price is that of a
                // second revival, which 7 does not cover.
                ReviveUI.deadCountInBattle = 1;
                Gui.Show(Gui.reviveUIController);
            }) with
            {
                IsBeforeMap = true,
            },
            Case<ControlResult>("victory", _ => EndBattle(won: true)) with
            {
                IsBeforeMap = true,
                Settles = 9f,
            },
            Case<ControlResult>("many rewards", _ =>
            {
                foreach (
                    eTypeLuckyGift kind in (ReadOnlySpan<eTypeLuckyGift>)
                        [
                            eTypeLuckyGift.GameMoney,
                            eTypeLuckyGift.PayMoney,
                            eTypeLuckyGift.Event,
                            eTypeLuckyGift.EXP,
                            eTypeLuckyGift.CrossbowPiece,
                        ]
                )
                {
                    // The total is filled before EndBattle, because the result screen shows what
                    // it finds there: five kinds of 400 each.
                    Gameplay.instance.AddTotalReward(new() { typeGift = kind, number = 400 });
                }

                EndBattle(won: true);
            }) with
            {
                IsBeforeMap = true,
                Settles = 9f,
            },
            Case<ControlResult>("Lucy dead", _ => LoseLucy()) with
            {
                IsBeforeMap = true,
                Settles = 9f,
            },
            Case<ControlResult>("run ended", _ => EndRun()) with
            {
                IsBeforeMap = true,
                Settles = 1.2f,
            },
            Case<ControlResult>("run's report", _ => EndRun()) with
            {
                IsBeforeMap = true,
                Settles = 9f,
            },
            Case<ControlResult>("defeat", _ => LoseSpecialMission()) with
            {
                IsBeforeMap = true,
                Settles = 9f,
            },
        ];

    /// <summary>All that a place has for today.</summary>
    private static void SpendVideos(SEGMENT_ID place)
    {
        HeldVideos.Install();
        // Reports one view after another until the day's limit for this place is reached; a limit
        // of 0 reports none.
        for (int view = 0; view < Sys.adsController.GetMaxVideoAdsWatchPerDay(place); view++)
        {
            Sys.adsController.UpdateVideoAdsStatus(place);
        }

        // The server's time is a fixed moment, so what the screens work out from it does not
        // depend on the clock of the machine.
        ServerConfigManager server = ServerConfigManager.instance;
        (server.HaveServerTime, server.lServerTimeFromStartUp) = (
            true,
            TimeForm.FileTicks.Of(new DateTime(2030, 5, 1, 9, 17, 0))
        );
    }

    /// <summary>Opens the region screen with these missions of the first region as the next to win.</summary>
    private static RegionMap EnterRegion(int main = 1, int special = 1, bool hasSpecialOps = true)
    {
        const long SpecialOps = (long)UnlockManager.UNLOCKINDEX.RG_SPEC_OPS;
        // Changes one bit and leaves the other unlocks alone. & binds tighter than |, so the bit
        // is cleared first and then set if wanted. If it were 8, a value of 13 would become 5
        // without special operations and stay 13 with them.
        Sys.userData.curDataUnlockObj = Sys.userData.curDataUnlockObj & ~SpecialOps | (hasSpecialOps ? SpecialOps : 0L);
        // Progress goes to the campaign's current region while the screen is told to open region
        // 1, so the two match only as long as the first region is the current one.
        RegionStoreData region = Sys.regionManager.curRegion.storeData;
        region.curmainmisson = main;
        region.curspecialmission = special;
        RegionMap.curRegionId = 1;
        Gui.bigMap.EnterRegion();
        // Returned so that a case can go on at once, for example to the previous mission or
        // another region.
        return Gui.Get<RegionMap>();
    }

    /// <summary>He has left his first supply run.</summary>
    private static void EnterBeforeSpecialOps()
    {
        // Written before the region opens. Together with the cleared unlock bit, it gives a player
        // on mission 4 for whom special operations are still closed.
        Sys.userData.curStepStories[(int)TutorialManager.STORIES.FARM_MISSION] = 222;
        EnterRegion(main: 4, hasSpecialOps: false);
    }

    private static void EnterWithWornArmour()
    {
        // The armour is worn out before the screen opens, so it is seen worn on entry.
        WearOutArmour();
        EnterRegion(main: 14, special: 2);
    }

    private static void WearOutArmour()
    {
        // The level is raised to the one that grants armour and never lowered. AddArmor has to
        // come before the durability is written, as First throws when there is no armour.
        Sys.userData.level = Math.Max(Sys.userData.level, DataPlayerDefault.Default_LevelGetArmor);
        Sys.AddArmor();
        Sys.userData.armor.Values.First().durability = 6;
    }

    /// <summary>The last special mission asks for more than the gun in hand.</summary>
    private static void StartUnfit()
    {
        RegionMap region = EnterRegion(main: 30, special: 4);
        // Index 3 is the fourth special mission, the one that EnterRegion has just made the next.
        // The demand is raised before the mission is chosen and started, so that the start leads
        // to the warning.
        Sys.regionManager.curRegion.listSpecialMission[3].DamageRequired = "60|90"; // More than a new player's pistol has.
        region.ChangeMissionType(RegionMissionType.Special, forceChange: true, forceChangeMissionIndex: true);
        region.StartMission();
    }

    private static void TurnTo(int region, int wonRegions)
    {
        // Regions are won before the screen's region is set, so a later region is opened with its
        // progress in place. The two numbers are separate: region 7 with 6 won looks past the last
        // one.
        WinRegions(wonRegions);
        RegionMap.curRegionId = region;
        Gui.bigMap.EnterRegion();
        Gui.Get<RegionMap>().UI_CDNInteractive(RegionMap.UI_CDNStatus.READY_TO_PLAY); // There is no content host here.
    }

    private static void ShowLastRegion(ControlMap2D map)
    {
        WinRegions(5);
        map.Show();
    }

    /// <summary>
    /// Wins regions until that many are done. With two done and a count of 5 it runs three times;
    /// with six done and a count of 1 it does nothing, as victories are not taken back.
    /// </summary>
    private static void WinRegions(int count)
    {
        RegionManager campaign = Sys.regionManager;
        // Makes the active region the current one first, since the cheat below works on the
        // current region.
        campaign.SetRegion(campaign.curActiveRegion);
        while (Sys.userData.regionStoreDatas.Count(one => one.done) < count)
        {
            campaign.CheatCleanCurRegion();
        }
    }

    private static RegionMap EnterSecondRegion()
    {
        // The case opens once for each language. Without this check each opening would unlock one
        // more region.
        if (Sys.regionManager.curActiveRegion == 1)
        {
            Sys.regionManager.UnlockNextRegion();
        }

        RegionMap.curRegionId = 2;
        Gui.bigMap.EnterRegion();
        return Gui.Get<RegionMap>();
    }

    private static void WatchDownload()
    {
        RegionMap region = EnterSecondRegion();
        // The screen is put into its downloading state before progress is given. 0.42 is a
        // fraction, so the bar stands at 42 percent and stays there, as nothing is really loaded.
        region.UI_CDNInteractive(RegionMap.UI_CDNStatus.ON_DOWNLOADING);
        region.UpdateDownloading(0.42f, isMoving: true);
    }

    private static void IntroduceSpecial(SpecOpsIntro intro, int mission)
    {
        // The mission that is introduced is also the next one to win, so the region behind the
        // intro agrees with it.
        EnterRegion(main: 20, special: mission);
        intro.ShowIntroSpecOps(1, mission);
    }

    private static void WinSpecial(SpecOpsIntro intro, int mission)
    {
        // Here the mission is the one just won, so the next is one higher: for 3 the region stands
        // at 4. With 5 it stands at 6, which gives the finished region.
        EnterRegion(main: 20, special: mission + 1);
        intro.ShowIntroSpecOpsFinish();
    }

    private static void StartTrial()
    {
        RegionMap region = EnterRegion(main: 14);
        // The trial is chosen on the open region screen and then started; the intro comes up from
        // that start, so the case does not open it itself.
        region.ChangeMissionType(RegionMissionType.Trial, true, true);
        region.StartMission();
    }

    private static void ShowGift(FullyUpgradeGun gift)
    {
        // The region is opened first, as the gift is shown over it.
        EnterRegion(main: 31);
        gift.Show();
    }

    private static void LoseLucy()
    {
        // The victim is put in place before Lose gives her death as the cause. The name is set
        // while she is being added.
        Gameplay.instance.victims = new SceneObject("Lucy").Add<Victim>(lucy => lucy.NameId = 200390);
        Gameplay.instance.Lose(Gameplay.VictimDead);
        EndBattle(won: false); // A battle is lost once, and the case opens in every language.
    }

    private static void LoseSpecialMission()
    {
        Sys.missiontype = MissionType.RegionMission;
        // The result screen is to name a special mission, so the type and the id are written
        // before it opens. They stay set on the region afterwards.
        Region region = Sys.regionManager.curRegion;
        (region.curMissionType, region.curMissionId) = (RegionMissionType.Special, 10);
        EndBattle(won: false);
    }

    private static void EndRun()
    {
        // Only the mission type tells a run from a mission here, so it must be set before the
        // result is shown.
        Sys.missiontype = MissionType.Endless;
        EndBattle(won: false);
    }

    private static void EndBattle(bool won)
    {
        // Fights nothing: it stores the outcome and opens the result screen, which reads it.
        // Whatever else the result depends on, such as mission type, rewards or victim, has to be
        // set by the caller before this.
        Sys.isWin = won;
        Gui.Show(Gui.uiResultControl);
    }
}
