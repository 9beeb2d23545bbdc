using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Services;

namespace SableFen.Game.Campaign.Settlement;

/// <summary>
/// What a battle that has ended changes for the player: progress and everybody who counts, then the pay. It needs no
/// screen. The result screen takes one step after the other and shows what came of it; leaving that screen, or the game,
/// takes those that are left. Each step is taken once.
/// </summary>
public sealed partial class BattleSettlement(Gameplay battle)
{
    private bool isCounted;

    private static VSystem game => VSystem.instance;

    private static BattleTally Tally => BattleTally.Current;

    /// <summary>What kind of battle it was. The system forgets that when it is counted.</summary>
    public MissionType Mission { get; } = game.missiontype;

    public bool IsWorldOps { get; } = game.IsWorldOpsBattle;

    public bool IsCrossbowTrial { get; } = game.IsCrossbowTrial;

    public bool IsWon => game.isWin || Mission == MissionType.CrossbowEventTrialZombie;

    /// <summary>Battles that have no goal to fail are shown as won.</summary>
    public bool LooksWon => IsWon || Mission is MissionType.Endless or MissionType.AR;

    /// <summary>The battle's row, once it is counted; none when the tables do not know the battle.</summary>
    public BattleConfig? Record { get; private set; }

    /// <summary>The piggy bank's gold before this victory; none when it has not grown.</summary>
    public int? PiggyBankBefore { get; private set; }

    /// <summary>What counts as soon as the battle is over.</summary>
    public void Begin()
    {
        ReportARScore();
        if (!LooksWon)
        {
            game.playingFailed++;
        }
    }

    /// <summary>Everything, whether it has been shown or not.</summary>
    public void Settle()
    {
        Count();
        Pay();
        PayVideoBonus();
    }

    /// <summary>Progress, quests and achievements. The battle's money joins its rewards.</summary>
    public void Count()
    {
        if (isCounted)
        {
            return;
        }

        isCounted = true;
        if (IsWorldOps)
        {
            CountWorldOps();
            return;
        }

        game.dailyQuestManager.Counter(DailyQuestType.PlayMission);
        Record = battle.currBattle ?? game.GetCurBattle();
        if (Record != null)
        {
            CountMission(Record);
        }
        else
        {
            Log.Error("if (configBT == null)");
        }

        PiggyBankBefore = PiggyBank.CountVictory(isCampaign: Mission == MissionType.RegionMission);
    }

    /// <summary>The player has seen the result and leaves for the map.</summary>
    public void CountPlay()
    {
        if (game.userData.playBatleTime < int.MaxValue)
        {
            game.userData.playBatleTime++;
        }

        if (game.isWin && !game.isUseCheat)
        {
            game.gPGSManager.ReportScoreLeaderboard(GPGSManager.CampaignLeaderboard, RegionManager.CampaignProgress);
        }

        if (game.lazyEventController.isValidMonkeyEventTime() && !game.IsStoryPlaying)
        {
            game.AddMonkeyEventZombieKillFromBattle(Tally.zombieKilled);
        }
    }

    /// <summary>The high score is the games service's: without a sign-in it stays as it is.</summary>
    private void ReportARScore()
    {
        if (
            Mission == MissionType.AR
            && game.gPGSManager.isSignedIn()
            && ARScoreUI.Instance?.GetCurrentScore() is { } score
            && score > game.userData.highScoreAR
        )
        {
            game.userData.highScoreAR = score;
            game.gPGSManager.ReportScoreLeaderboardAR((long)score);
        }
    }

    private void CountMission(BattleConfig record)
    {
        if (Mission == MissionType.Endless)
        {
            RecordEndlessRun();
        }

        game.idGunRecommand = record.suggestGun;
        int cash = record.gamemoney * (game.curBoostItemUsed[(int)BoostItems.DoubleGold] ? 2 : 1),
            gold = record.paymoney;
        if (IsWon)
        {
            ApplyWin(record);
            CountWin(record);
            (cash, gold) = Mission == MissionType.RegionMission ? (0, 0) : (cash, gold); // These have paid their own list.
        }
        else
        {
            ApplyLoss();
            float share =
                battle.totalZombie > 0
                    ? (float)Tally.zombieKilled / battle.totalZombie * DataPlayerDefault.Default_PercentGetMoneyLose / 100f
                    : 0f;
            cash = (int)(cash * share);
            gold = (int)(gold * share);
        }

        CountShots(record);
        battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.GameMoney, number = cash });
        battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.PayMoney, number = gold });
        battle.totalReward.Sort((one, other) => other.typeGift.CompareTo(one.typeGift));
        battle.itemDrops.Sort((one, other) => other.typeGift.CompareTo(one.typeGift));
        PutGunsAway();
    }

    /// <summary>What is left in the clips returns to the stock.</summary>
    private static void PutGunsAway()
    {
        game.player?.gun.ReAddBullet();
        game.IncreaseOverheat(Tally.dicBulShtCo);
        Tally.dicBulShtCo.Clear();
    }
}
