using SableFen.Engine;

namespace SableFen.Game.Battle.Pvp;

/// <summary>A fighter's agent waits for the clip of running, or the figure would slide off on its knees.</summary>
public sealed class BattlePlayerStateMachine : Component
{
    private const string RunState = "Run_Pose";

    public BattlePlayer? player { get; set; }

    protected override void Enabled() => Listen(Object.Get<Animator>()!, nameof(Animator.StateEntered), OnStateEnter);

    private void OnStateEnter(int layer, string state)
    {
        if (state == RunState && player is { navAgent: { } agent } runner && runner.sm.IsCurrentState(BattlePlayer.STATE_RUN))
        {
            agent.IsStopped = false;
        }
    }
}
