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
/// What a battle that has ended changes for the player: progress and everybody who counts, then the pay. All of it happens in one
/// frame, and so is one write, before the result screen opens. That screen only shows it; what the player decides there, a video
/// for more pay, is another.
/// </summary>
public sealed partial class BattleSettlement(Gameplay battle)
{
    private readonly bool isWon = game.isWin;
    private bool isSettled;

    /// <summary>The score of a room sweep that is the player's best.</summary>
    private float? newARScore;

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

    /// <summary>Everything, once.</summary>
    public void Settle()
    {
        if (isSettled)
        {
            return;
        }

        isSettled = true;
        battle.CountVictory();
        MainUIEvent.Instance?.EndShots();
        KeepARScore();
        if (!LooksWon)
        {
            game.playingFailed++;
        }

        Count();
        Pay();
        CountPlay();
        battle.IsSettled = true;
        game.SaveChange();
        Preferences.SaveThen(_ => ReportScores());
    }

    /// <summary>Progress, quests and achievements. The battle's money joins its rewards.</summary>
    private void Count()
    {
        if (IsWorldOps)
        {
            CountWorldOps();
            return;
        }

        // First: a victory changes the mission's kind, and the seventh opens the bank.
        PiggyBankBefore = PiggyBank.CountVictory(isCampaign: Mission == MissionType.RegionMission);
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
    }

    private static void CountPlay()
    {
        if (game.userData.playBatleTime < int.MaxValue)
        {
            game.userData.playBatleTime++;
        }

        if (game.lazyEventController.isValidMonkeyEventTime() && !game.IsStoryPlaying)
        {
            game.AddMonkeyEventZombieKillFromBattle(Tally.zombieKilled);
        }
    }

    /// <summary>The high score is the games service's: without a sign-in it stays as it is.</summary>
    private void KeepARScore()
    {
        if (
            Mission == MissionType.AR
            && game.gPGSManager.isSignedIn()
            && ARScoreUI.Instance?.GetCurrentScore() is { } score
            && score > game.userData.highScoreAR
        )
        {
            newARScore = game.userData.highScoreAR = score;
        }
    }

    private void ReportScores()
    {
        if (newARScore is { } score)
        {
            game.gPGSManager.ReportScoreLeaderboardAR((long)score);
        }

        if (isWon)
        {
            game.gPGSManager.ReportCampaign();
        }
    }

    private void CountMission(BattleConfig record)
    {
        if (Mission == MissionType.Endless)
        {
            RecordEndlessRun();
        }

        game.idGunRecommand = record.suggestGun;
        int cash = record.gamemoney,
            gold = record.paymoney;
        if (IsWon)
        {
            ApplyWin(record);
            CountWin(record);
            (cash, gold) = Mission is MissionType.RegionMission or MissionType.Trial ? (0, 0) : (cash, gold); // These have paid a list.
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
        battle.AddCash(cash);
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
