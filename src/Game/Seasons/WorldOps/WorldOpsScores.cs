using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Seasons;

/// <summary>Battles of World Ops are won by score: for each kill, and more for a kill by a head shot. Mods add to both.</summary>
internal static class WorldOpsScores
{
    private static VSystem Game => VSystem.instance;

    public static void Add(CombatEvent happened)
    {
        if (!Game.IsWorldOpsBattle)
        {
            return;
        }

        if (happened.Type == CombatEventType.Earned)
        {
            happened.Zombie.AddWorldOpsScore(Game.worldOpsManager.GetCurKillZombieScore());
        }
        else if (happened.IsHeadKill)
        {
            AddHeadKill();
        }
    }

    public static void AddWorldOpsScore(this ZombieBase zombie, int _score)
    {
        int bonus = ScoreByMod(ModType.MoreDNAWhenKillZombie),
            score = _score + bonus;
        BattleTally.Current.bonusZombieKilledByMod += bonus;
        MainUIEvent.Instance?.AddWorldOpsScore(score);
        GuiManager.instance.giftController.gift?.ShowTextWorldOpsScore(zombie.AboveHead(0.25f), score);
    }

    /// <summary>For a kill that scores only when its effect is over.</summary>
    public static IEnumerator<Wait> AddWorldScoreDelay(this ZombieBase zombie, int score, float delay)
    {
        yield return Wait.Seconds(delay);
        zombie.AddWorldOpsScore(score);
    }

    private static void AddHeadKill()
    {
        int bonus = ScoreByMod(ModType.MoreDNAWhenHeadKill),
            score = Game.worldOpsManager.GetCurHeadKillScore() + bonus;
        BattleTally.Current.bonusHeadShotsByMod += bonus;
        BattleTally.Current.headShots++;
        MainUIEvent.Instance?.AddWorldOpsScore(score);
        HitFeedback.Celebrate(ePopup.HeadKillWorldOps, score);
    }

    /// <summary>The mod works by chance, and then adds its second stat.</summary>
    private static int ScoreByMod(ModType type) =>
        ModManager.Instance.IsActiveMod(type, out float[] stats, checkWQ: true) && stats is [_, var bonus, ..] ? (int)bonus : 0;
}
