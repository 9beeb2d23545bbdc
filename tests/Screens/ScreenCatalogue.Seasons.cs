/*
 * Lists the World Ops season screens, their popups and battle results, and a few PvP season ones.
 * InSeason and InPvpSeason feed the managers what a server would send, mark the season as
 * introduced and return their argument, so calls can be nested or chained. Rank builds a
 * leaderboard reply from Wardens and passes it through the normal decoding. Since everything lands
 * in shared state on Sys, ConfigManager and BundleUtil, a case that wants something different
 * changes it after the season helper and before opening the screen.
 */
using SableFen.Art.Interface;
using SableFen.Game.Arsenal;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons;
using SableFen.Protocol;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    /// <summary>
    /// Names with a country after the last underscore. The player's entry, Wren_JP, must stay last
    /// and match the alias and country set by the season helpers.
    /// </summary>
    private static string[] Wardens => ["Marta Quill_DE", "Old Tolliver_US", "Ines_Harrow_BR", "Bosun Pike_", "Wren_JP"];

    /// <summary>
    /// Nested helpers run from the inside out: in the "season" case the region is entered first,
    /// then World Ops is set up, then PvP.
    /// </summary>
    private static ScreenCase[] Seasons =>
        [
            Case<WorldOpsUI>("leaderboard", screen => InSeason(screen, difficulty: 3).Show(WorldOpsUI.RankingType.Global)) with
            {
                ProperNames = [.. Wardens.Select(name => name[..name.LastIndexOf('_')])],
            },
            Case<WorldOpsUI>("tiers", screen =>
            {
                WearOutArmour();
                InSeason(screen, difficulty: 2).Show(WorldOpsUI.RankingType.Personal);
            }),
            Case<RegionMap>("season", _ => InPvpSeason(InSeason(EnterRegion(main: 14, special: 2)))),
            Case<RegionMap>("PvP downloading", _ =>
            {
                RegionMap map = InPvpSeason(EnterRegion(main: 14, special: 2));
                // Set before the click, so that the PvP button is pressed while its bundle is
                // still downloading.
                BundleUtil.stPvPBundle = BundleUtil.DownloadStatus.ONDOWNLOADING;
                map.CallOnClickPVP();
            }),
            Case<AliasDialog>(dialog => dialog.OpenPopupRegisterWO(null)) with
            {
                IgnoresEscape = true, // The first Escape leaves the text field.
            },
            Case<GunListPopup>(popup => InSeason(popup).Show(Sys.worldOpsManager.difficultys[3])),
            Case<GunListPopup>("kind", popup => InSeason(popup).Show(Sys.worldOpsManager.difficultys[2])),
            Case<DamageWarningPopup>(popup => Warn(popup)),
            Case<DamageWarningPopup>("finished", popup =>
            {
                Sys.userData.guns.Values.ToList().ForEach(gun => gun.FullUpgrade());
                Warn(popup);
            }),
            Case<DamageWarningPopup>("stronger", popup =>
            {
                Sys.userData.guns.Values.ToList().ForEach(gun => gun.FullUpgrade());
                // Upgrading comes first on purpose: FullUpgrade reaches the guns held at that
                // moment, and those unlocked here afterwards do not go through it. Swapping the
                // two lines would upgrade them all.
                ConfigManager.instance.configItem.records.ForEach(gun => Sys.UnlockGunByEvent(gun.idItem));
                Warn(popup);
            }),
            Case<TierRankingRewardPopup>(popup =>
                InSeason(popup).ShowTierReward(Sys.worldOpsManager.tierRanking.tiers[2], Sys.worldOpsManager)
            ),
            Case<GlobalRewardPopup>(popup =>
            {
                InSeason(popup);
                // InSeason has marked the season as introduced, so the key is deleted afterwards
                // to make the introduction unseen again.
                Engine.Preferences.Delete(Sys.worldOpsManager.Notices.IntroSeenKey);
                popup.Show(Sys.worldOpsManager, GlobalRewardPopup.POPUP_TYPE.INTRODUCE_REWARDS);
            }),
            Case<GlobalRewardPopup>("claim", popup =>
            {
                InSeason(popup);
                (Sys.worldOpsManager.lastEventRank, Sys.worldOpsManager.lastTotalRank) = (7, 120);
                popup.Show(Sys.worldOpsManager, GlobalRewardPopup.POPUP_TYPE.CLAIM_REWARDS);
            }),
            Case<GlobalRewardPopup>("PvP", popup =>
            {
                InPvpSeason(popup);
                Engine.Preferences.Delete(Sys.pvpManager.Notices.IntroSeenKey);
                Sys.UnlockGunByEvent("Southpaw"); // The first prize.
                popup.Show(Sys.pvpManager, GlobalRewardPopup.POPUP_TYPE.INTRODUCE_REWARDS);
            }),
            Case<ControlResult>("World Ops lost", _ =>
            {
                // InSeason hands back Sys itself, so the season is ready before the mission type
                // is assigned.
                InSeason(Sys).missiontype = MissionType.RegionMission;
                Sys.regionManager.curRegion.curMissionType = RegionMissionType.WorldOps;
                // Sets the drop rate for a loss to zero on each loot box record before the battle
                // ends, so the result does not hang on chance.
                ConfigManager.instance.configGLootBox.records.ForEach(box => box.loseDropRate = 0);
                (ControlResult.zombieKilled, ControlResult.headShots, ControlResult.comboKillBonus) = (12, 3, 0);
                EndBattle(won: false);
            }) with
            {
                IsBeforeMap = true,
                Settles = 9f,
            },
            Case<ControlResult>("World Ops", _ =>
            {
                InSeason(Sys).missiontype = MissionType.RegionMission;
                Sys.regionManager.curRegion.curMissionType = RegionMissionType.WorldOps;
                (ControlResult.zombieKilled, ControlResult.headShots, ControlResult.comboKillBonus) = (44, 19, 3);
                EndBattle(won: true);
            }) with
            {
                IsBeforeMap = true,
                Settles = 9f,
            },
            Case<ControlResult>("World Ops without room", _ =>
            {
                InSeason(Sys).missiontype = MissionType.RegionMission;
                Sys.regionManager.curRegion.curMissionType = RegionMissionType.WorldOps;
                // Adds the first configured box until no slot is free, whatever the number of
                // slots, so the win that follows finds no room. The loop ends only because each
                // added box takes up a slot.
                while (LootBoxManager.HasFreeSlot)
                {
                    LootBoxManager.instance.AddLootBox(ConfigManager.instance.configGLootBox.records[0], false);
                }

                EndBattle(won: true);
            }) with
            {
                IsBeforeMap = true,
                Settles = 9f,
            },
        ];

    /// <summary>What a login would have brought: there is no server here.</summary>
    private static T InSeason<T>(T screen, int difficulty = 0)
    {
        WorldOpsManager season = Sys.worldOpsManager;
        // The season's data arrives first; the difficulty, score and tier are then written on top
        // of it.
        season.GetInfoFromServer("WO_1_2", 400_000_000);
        season.MarkIntroduced();
        (season.curDiffIndex, season.curWorldOpsScore, Sys.userData.curTierRanking) = (difficulty, 1900, 8);
        (Sys.userData.aliasName, Sys.countryAutoDetect) = ("Wren", "JP");
        Sys.worldOpsAp = new ActionPoint { maxAP = 5, curAP = 4 };
        BundleUtil.worldOpsAtlas = SeasonSprites.Atlas;
        Rank(Sys.WorldOpsServer.Leaderboard);
        return screen;
    }

    /// <summary>Of the gun in the player's hand.</summary>
    private static void Warn(DamageWarningPopup popup)
    {
        InSeason(popup);
        // Read from the gun in the first slot, which must be filled. The requirement is twice this
        // value, so a gun with damage 120 is set against 240 and falls short by half, whatever gun
        // is equipped.
        int damage = Sys.GetCurEquipedGunBattle(DataPlayerDefault.Default_SlotEqui1)!.damage;
        popup.Show(
            ConfigManager.instance.configItem.GetConfigByID(Sys.userData.equipedItems[DataPlayerDefault.Default_SlotEqui1])!,
            new BattleRequirement(
                BattleRequirementType.Pow_Damage,
                BattleRequirementStatus.Warning,
                2 * damage,
                Advised: 2 * damage,
                has: damage
            ),
            Sys.worldOpsManager.difficultys[0],
            popup.Close
        );
    }

    /// <summary>The player is the last of a few.</summary>
    private static void Rank(Leaderboard board)
    {
        FBEncode top = new(),
            reply = new();
        // The length tells how many rows follow and has to match the loop, so both come from
        // Wardens.
        top.addInt(VKKeys.SF_RESP_LEADERBOARD_INFO_LENGTH, Wardens.Length);
        foreach ((int i, string name) in Wardens.Index())
        {
            top.addString(VKKeys.SF_RESP_LEADERBOARD_DETAIL_ALIASNAME + i, name);
            // Scores fall by 1900 per place: 9500, 7600, 5700, 3800, 1900. The last is the
            // player's and equals the current score sent below.
            top.addInt(VKKeys.SF_RESP_LEADERBOARD_DETAIL_SCORE + i, 1900 * (Wardens.Length - i));
        }

        reply.addBinary(VKKeys.SF_RESP_LEADERBOARD_TOP10, top);
        reply.addInt(VKKeys.SF_RESP_CURRENT_SCORE, 1900);
        // 4 is the player's index counted from zero among five wardens. Unlike the total below, it
        // does not follow the array, so a longer Wardens needs a new value.
        reply.addLong(VKKeys.SF_RESP_CURRENT_RANK, 4);
        reply.addLong(VKKeys.SF_RESP_LEADERBOARD_TOTALUSER, Wardens.Length);
        // Encoding and decoding the reply gives the board the same kind of object it would get
        // from received bytes.
        board.UpdateLeaderboard(Reply.Decode(reply.toByteArray())!);
    }

    /// <summary>
    /// Marks the season as introduced, so a case about the introduction has to delete that key
    /// afterwards. The argument is returned untouched for chaining.
    /// </summary>
    private static T InPvpSeason<T>(T screen)
    {
        Sys.pvpManager.GetInfoFromServer("PVP_1_1", 300_000_000);
        Sys.pvpManager.MarkIntroduced();
        return screen;
    }
}
