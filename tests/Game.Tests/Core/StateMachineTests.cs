/*
 * Checks the order in which the state machine calls its handlers and its event. The constructor
 * registers two states and an observer that write into one list, so the list shows how handler
 * calls and change events are interleaved.
 */
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Core;

public sealed class StateMachineTests
{
    private readonly StateMachine machine;
    private readonly List<string> calls = [];

    public StateMachineTests()
    {
        machine = new StateMachine(this);
        machine.OnStateChanged += changed => calls.Add($"{changed.prev_state}>{changed.cur_state}");
        machine.RegisterState(1, (_, phase) => calls.Add($"one {phase}"));
        machine.RegisterState(2, (_, phase) => calls.Add($"two {phase}"));
    }

    [Fact]
    public void Walks_through_enter_update_and_exit()
    {
        machine.SwitchState(1);
        // Switching to the current state must do nothing: the list below has a single Enter.
        machine.SwitchState(1);
        machine.Update(0.5f);
        machine.SwitchState(-1);
        machine.Update(0.25f);

        // The handler is called before the event, both on entering and on leaving. State -1 has no
        // handler, so the second update adds no call but still sets deltaTime.
        Assert.Equal(["one Enter", "-1>1", "one Update", "one Exit", "1>-1"], calls);
        Assert.Equal(0.25f, machine.deltaTime);
    }

    [Fact]
    public void A_switch_while_leaving_still_ends_where_the_outer_switch_wants()
    {
        // Leaving state 1 moves the machine to 2 in the midst of the switch to 7. The outer switch
        // still ends in 7, and the previous state is then 2 rather than 1.
        machine.RegisterState(
            1,
            (own, phase) =>
            {
                if (phase == StateMachine.Phase.Exit && own.cur_state == 1)
                {
                    own.cur_state = 2;
                }
            },
            allowOverride: true
        );
        machine.SwitchState(1);
        machine.SwitchState(7);
        Assert.Equal((7, 2), (machine.cur_state, machine.prev_state));
    }
}
