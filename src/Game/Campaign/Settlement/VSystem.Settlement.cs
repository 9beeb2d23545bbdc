using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Settlement;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;

namespace SableFen.Game.Core;

/// <summary>Battles won and lost in a row, and what the last one left for the offers on the map.</summary>
public sealed partial class VSystem
{
    public const int DefaultPercentLoseReward = 30;

    /// <summary>Wins in a row, and those of them with full health.</summary>
    public int consWin,
        consWinFullHP;

    /// <summary>Losses since the last suggestion of something that helps.</summary>
    public int countLoseToAd;

    /// <summary>The last of them was in a battle that boosts can be taken into.</summary>
    public bool WouldBoostsHaveHelped;

    /// <summary>The gun that the last battle was made for.</summary>
    public int idGunRecommand;

    /// <summary>Percent of the collected money that a lost battle still pays.</summary>
    public float percentLoseReward = DefaultPercentLoseReward;

    /// <summary>Of the last battle.</summary>
    private BattleSettlement? settlement;

    /// <summary>What a lost battle pays of this much cash or gold. An endless run is always lost, so this is what it announces.</summary>
    public int LossShareOf(int money) => (int)(money * percentLoseReward / 100f);

    /// <summary>What a reward of the battle under way comes to: a boost doubles all cash.</summary>
    public int Boosted(eTypeLuckyGift? kind, int amount) =>
        kind == eTypeLuckyGift.GameMoney && IsBoostChosen(BoostItems.DoubleGold) ? 2 * amount : amount;

    public void CountLoss(MissionType mission)
    {
        countLoseToAd++;
        WouldBoostsHaveHelped = TakesBoosts(mission);
        consWin = consWinFullHP = 0;
        questManager.CheckProperty(QuestType.ConsWin, -1, consWin);
    }

    /// <summary>Is told the rounds that each gun fired in a battle. Guns do not wear in this version.</summary>
    public void IncreaseOverheat(IReadOnlyDictionary<int, int> roundsByGun) { }

    /// <summary>Back on the map, what was counted for the last result is forgotten.</summary>
    private void EndSceneLoading()
    {
        ShowIconFacebookAndGoogle();
        if (curSceneID == SceneID.Map)
        {
            BattleTally.Current.dicBulShtCo.Clear();
            if (!IsStoryPlaying)
            {
                Offers.ShowAdAtLose.ShowItemByLoseCount();
            }
        }
    }

    /// <summary>
    /// The battle is over. It counts and pays with the end of this frame, when all who have died in it are known; the result screen
    /// shows what came of it.
    /// </summary>
    public BattleSettlement BeginSettlement()
    {
        isGameEnded = true;
        var begun = settlement = new BattleSettlement(Gameplay.instance);
        StartRoutine(SettleWithFrame());
        return begun;

        IEnumerator<Wait> SettleWithFrame()
        {
            yield return Wait.EndOfFrame;
            begun.Settle();
        }
    }

    /// <summary>For the last battle, also when its result has closed by the time the video ends.</summary>
    public void PayVideoBonus() => settlement?.PayVideoBonus();

    /// <summary>
    /// A finished battle counts, even when the game is closed before its result is shown. A run that has no other end is left,
    /// and pays as if its menu had been used.
    /// </summary>
    private void SettleBattle()
    {
        if (!isGameEnded && Gameplay.IsInstanceValid())
        {
            Gameplay battle = Gameplay.instance;
            bool isOver = battle.Result is Gameplay.Outcome.Won or Gameplay.Outcome.Lost, // Its end was still being shown.
                isRun = isGameStarted && missiontype is (MissionType.Endless or MissionType.AR);
            if (isOver || (isRun && battle.Decide(Gameplay.Outcome.Abandoned)))
            {
                BeginSettlement();
            }
        }

        settlement?.Settle();
    }
}
