using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Targets;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Monkeys;

/// <summary>The crossbow's trials without zombies. Their targets stay for as long as he shoots.</summary>
internal sealed partial class Fighter
{
    private const int Tickets = 5;

    /// <summary>Frames that an offer of arrows stays open under whatever he does.</summary>
    private const int FramesOfOffer = 45;

    private int offered;

    private static MiniEventWeek? WeekOf(MissionType mission) =>
        mission switch
        {
            MissionType.CrossbowEventTrialTarget => MiniEventWeek.Week1,
            MissionType.CrossbowEventTrialBullseye => MiniEventWeek.Week4,
            _ => null,
        };

    private static void OpenWeek(MiniEventWeek week)
    {
        LiveEvents.PutOnMiniEvents(week);
        GuiManager.instance.eventGunTrial.ShowEventWeek(week);
        GuiManager.instance.HideAll();
        System.curBattleCrossbowTrial1 = System.curBattleCrossbowTrial4 = 1;
    }

    /// <summary>Nothing falls or leaves, and there is always a ticket for another arrow.</summary>
    private void KeepTargets()
    {
        foreach (TargetObject target in Battle.targetObjects)
        {
            (target.hp, target.duration) = (2, 60f);
        }

        if (GuiManager.instance.Existing<BuyArrowUI>() is not { IsOpen: true } offer)
        {
            offered = 0;
        }
        else if (++offered % FramesOfOffer == 0 && System.gameCurState == GameState.GAME_STATE_ACTION_PHRASE)
        {
            System.lazyEventController.CurMiniEvent!.ticket = Tickets;
            input.Release();
            input.Click(offer.Object.Below("BtnClick_OK")!);
        }
    }

    /// <summary>Aims above the nearest target and ahead of it.</summary>
    private static TargetObject? AimAtTarget()
    {
        TargetObject? target = Battle.targetObjects.Find(one => one.status == TargetObject.ObjectState.Active);
        if (target != null && Gun.directionLineForCrossbow is { } line)
        {
            float flight = Vector3.Distance(line.Position, target.MiddleAfter(0f)) / Gun.gunConfig!.arrowVelocity;
            Vector3 drop = Physics.Gravity * flight * flight / 2f;
            Turn(target.MiddleAfter(flight / Gun.gunConfig.arrowSpeedRatio) - drop - line.Position);
        }

        return target;
    }
}
