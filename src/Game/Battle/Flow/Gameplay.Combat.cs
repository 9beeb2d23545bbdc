using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Gifts;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Progression;
using SableFen.Game.Seasons;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>Zombies tell the battle what happens to them, and it passes that on to whoever listens.</summary>
public sealed partial class Gameplay
{
    /// <summary>Everything has been counted and paid.</summary>
    public bool IsSettled { get; set; }

    /// <summary>Listeners leave with the battle.</summary>
    public event Action<CombatEvent>? Combat;

    public void Tell(CombatEvent happened)
    {
        if (IsSettled)
        {
            return; // It is paid already.
        }

        Count(happened);
        Combat?.Invoke(happened);
    }

    /// <summary>Waits until all hits of the shot are known, and for the sniper's last bullet to arrive.</summary>
    public static IEnumerator<Wait> AfterShot(Action act, bool awaitsBullet = true)
    {
        yield return Wait.EndOfFrame;
        while (awaitsBullet && instance.playingLastShotSniperStep == SniperBullet.Flying)
        {
            yield return Wait.Frame;
        }

        if (game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE)
        {
            act();
        }
    }

    /// <summary>They are called in this order: the HUD shows what has been counted and paid.</summary>
    private void AddListeners()
    {
        Combat += CombatCounting.Count;
        Combat += KillRewards.Give;
        Combat += ShotCounter.Count;
        Combat += KillScores.Add;
        Combat += WorldOpsScores.Add;
        Combat += HitFeedback.Show;
        Combat += ModManager.BlowUpFallen;
    }

    private void Count(CombatEvent happened)
    {
        BattleTally tally = BattleTally.Current;
        if (happened.IsHeadShot)
        {
            CounterHeadShotPerBattle++;
            tally.headShotContinuously++;
        }
        else if (
            happened is { Type: CombatEventType.Hit, IsByDrone: false }
            && happened.Part is not (ZombiePart.Hat or ZombiePart.Pumpkin)
        )
        {
            tally.headShotContinuously = 0;
        }
        else if (happened.Type == CombatEventType.Died)
        {
            tally.zombieKilled++;
            CountZBDeadAtOneReload++;
            deadByShotBody += happened.Part == ZombiePart.Head || happened.IsByDrone ? 0 : 1;
        }
    }
}
