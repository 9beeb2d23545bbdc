using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Developer;
using SableFen.Game.Events;
using SableFen.Game.Events.GunChallenge;
using SableFen.Game.Progression;
using SableFen.Game.Settings;

namespace SableFen.Game.Campaign.Settlement;

/// <summary>What a victory or a defeat moves on, by the kind of battle.</summary>
public sealed partial class BattleSettlement
{
    /// <summary>Where this victory has opened the next mission of its kind; none when an old one was fought again.</summary>
    public (int Region, RegionMissionType Kind)? Opened { get; private set; }

    private void ApplyWin(BattleConfig record)
    {
        if (!FastPlay.isGunTrial)
        {
            game.userData.curIndexMission = Math.Max(game.userData.curIndexMission, FastPlay.missionID);
        }

        switch (Mission)
        {
            case MissionType.Trial:
                WinTrial(record.suggestGun);
                break;
            case MissionType.Sniper:
                if (
                    game.userData.CurMissionSniper >= Briefing.ControlMission.SniperMissions
                    && GuiFeedBackSniper.IsShowFeedBackSniper()
                )
                {
                    GuiFeedBackSniper.Show();
                }

                game.userData.CurMissionSniper = Math.Min(
                    game.userData.CurMissionSniper + 1,
                    Briefing.ControlMission.SniperMissions
                );
                break;
            case MissionType.Frankenstein:
                game.userData.frankensteinBattelId = 0;
                break;
            case MissionType.RegionMission:
                WinRegionMission(game.regionManager.curRegion);
                break;
            case MissionType.Challenge:
                WinChallenge();
                break;
            case MissionType.CrossbowEventTrialTarget
            or MissionType.CrossbowEventTrialBullseye
            or MissionType.CrossbowEventTrialZombie:
                break;
            case MissionType.Endless or MissionType.AR:
                return; // They keep their kind, and the map's last chosen mission is not theirs.
            case var _ when FastPlay.missionID != 0:
                break; // The map's mission was not the one played.
            default:
                game.RemoveMission(game.curMissionSelect);
                break;
        }

        game.missiontype = MissionType.Normal;
    }

    /// <summary>
    /// On the map it is the day's mission too, and pays the same. The gun goes back, and the map offers it for sale, or the starter
    /// pack that it shows off.
    /// </summary>
    private void WinTrial(int gun)
    {
        AddPromised(game.regionManager.curRegion.GetRewards(0, RegionMissionType.Trial));
        bool offersPack = game.guntrainManager.IsStarterPackTrial(gun) && game.guntrainManager.IsStarterPackOnOffer();
        game.ShowStarterPackOffer |= offersPack;
        game.SaleOffTrialGunId = offersPack ? 0 : gun;
        game.userData.MissionTrialId = game.BackupTrialMissionId;
        game.BackupTrialMissionId = 0;
    }

    private void WinChallenge()
    {
        EndChallenge();
        battle.AddTotalReward(
            new ConfigLuckyMissionGiftRecord
            {
                typeGift = eTypeLuckyGift.Piece,
                number = game.GetCurPieceNum(game.curChallengeDiffSelect),
            }
        );
        if (game.GetCurChallenge() is { } won)
        {
            game.CreateChallengeMission(won.gunid);
        }
    }

    /// <summary>Won or lost.</summary>
    private static void EndChallenge()
    {
        if (game.userData.FirstTimeChallengeMission)
        {
            game.userData.FirstTimeChallengeMission = false;
            game.CallFirstChallengeMissionComplete();
        }

        GuiChallengeEvent.RestoreIndexInShop();
    }

    private void ApplyLoss()
    {
        if (Mission == MissionType.Challenge)
        {
            EndChallenge();
        }

        game.missiontype = MissionType.Normal;
        game.CountLoss(Mission);
        game.questManager.Counter(QuestType.Rampage);
    }

    /// <summary>Pays what the mission promised on the map, then moves on to the next.</summary>
    private void WinRegionMission(Region region)
    {
        AddPromised(region.GetRewards(region.curMissionId, region.curMissionType));
        if (
            region.curMissionType == RegionMissionType.Farm
            || region.curMissionId == region.GetCurActiveMission(region.curMissionType)
        )
        {
            Opened = (region.RegionId, region.curMissionType);
        }

        region.FinishCurMission();
    }

    private void AddPromised(List<EventReward> rewards)
    {
        foreach (EventReward reward in rewards)
        {
            (eTypeLuckyGift kind, byte value) = GiftOf(reward.type);
            var promised = new ConfigLuckyMissionGiftRecord
            {
                typeGift = kind,
                value = value,
                number = reward.number,
            };
            battle.AddTotalReward(promised);
            battle.AddItemDrop(new ConfigLuckyMissionGiftRecord(promised));
        }
    }

    private static (eTypeLuckyGift Kind, byte Value) GiftOf(LazyEventRewardEnum reward) =>
        reward switch
        {
            LazyEventRewardEnum.EXP => (eTypeLuckyGift.EXP, 0),
            LazyEventRewardEnum.GOLD => (eTypeLuckyGift.PayMoney, 0),
            LazyEventRewardEnum.ITEM_GRENADE => (eTypeLuckyGift.Consumable, 0),
            LazyEventRewardEnum.ITEM_AIDKIT => (eTypeLuckyGift.Consumable, 1),
            _ => (eTypeLuckyGift.GameMoney, 0),
        };
}
