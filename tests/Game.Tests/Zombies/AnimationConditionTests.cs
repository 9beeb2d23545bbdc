/*
 * Checks how the animation tables are read: conditions of transitions, rows that are broken, and
 * the kinds of states. Compile turns a condition text into an object bound to the first table, and
 * isEligible then judges it against a set of variables. The row test writes its own small tables
 * and loads them through the same loader.
 */
using SableFen.Game.Tests.Config;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Zombies;

public sealed class AnimationConditionTests : GameTables
{
    private readonly AnimationLoader loader;

    public AnimationConditionTests()
    {
        loader = AnimationLoader.Current;
        // xUnit builds the class anew for each case, so the tables are loaded again before each
        // one.
        loader.LoadAll();
    }

    /// <summary>
    /// No items means that nothing stands in the way, so "" and ",," hold. "=" counts as "==", and
    /// an item of an unknown kind such as foo is passed over. ExitTime takes effect only with
    /// exactly one argument: &lt;0&gt; fails because no time has passed in state 0.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData(",,", true)]
    [InlineData("int<MoveType>==<3>", true)]
    [InlineData("int<MoveType>=<3>", true)]
    [InlineData("int<MoveType>!=<3>", false)]
    [InlineData("int<MoveType>==<3>,foo<x>==<1>", true)]
    [InlineData("int<MoveType>==<3>,int<AttackType>==<1>", false)]
    [InlineData("float<Speed>>=<1.5>", true)]
    [InlineData("float<Speed>!=<1.5>", false)]
    [InlineData("ExitTime", true)]
    [InlineData("ExitTime<3><4>", true)]
    [InlineData("ExitTime<0>", false)]
    public void Holds_when_all_its_items_hold(string text, bool holds)
    {
        var vars = new AnimationVars(loader.animVars!);
        vars.SetInteger("MoveType", 3);
        vars.SetFloat("Speed", 1.5f);
        Assert.Equal(holds, Compile(text).isEligible(vars));
    }

    /// <summary>
    /// These fail while compiling, before any variable is looked at: a value without brackets, an
    /// operator that is not known, a decimal comma, which is also the sign between items, and a
    /// state that has no length to be found.
    /// </summary>
    [Theory]
    [InlineData("int<MoveType>==3")]
    [InlineData("int<MoveType><<3>")]
    [InlineData("float<Speed>==<1,5>")]
    [InlineData("ExitTime<900>")]
    public void Refuses_what_it_cannot_read(string text) => Assert.Throws<FormatException>(() => Compile(text));

    [Fact]
    public void An_exit_comes_so_much_earlier_as_the_fade_lasts()
    {
        AnimationConditions exit = Compile("ExitTime<0>", fade: 0.25f);
        float length = loader.animTrans[0]!.GetStateTime(0);
        // With a fade of 0.25 the exit opens at length - 0.25. The two times lie 0.01 before and
        // after that point.
        var vars = new AnimationVars(loader.animVars!) { curStateID = 0, curDeltaTime = length - 0.26f };
        Assert.False(exit.isEligible(vars));
        vars.curDeltaTime = length - 0.24f;
        Assert.True(exit.isEligible(vars));
    }

    /// <summary>One bad row must not take a whole kind's movement with it.</summary>
    [Fact]
    public void Bad_rows_are_named_and_left_out()
    {
        Write(
            "Crawl_Animations",
            "id\tname\tfileName\twrapMode\tlayer",
            "0\tIdle\tCrawlIdle\tLoop\t0",
            "1\tLost\tNoSuchClip\tOnce\t0"
        );
        Write(
            "Crawl_States",
            "id\tname\tanimID\ttype",
            "0\tCrawl.Idle\t0\tIdle",
            "7\tCrawl.Move\t1\tMove|0.5",
            "1\tCrawl.Lost\t1\tMove"
        );
        // The first row leads to state 1, which fell out with its clip, and its value also lacks
        // brackets. The second leads to state 9, which does not exist. Only row 2, from -1 to
        // state 0, can be kept.
        Write(
            "Crawl_Transitions",
            "id\tsourceStateID\tdestStateID\tcondition\tplayMode\tfadeLength",
            "0\t0\t1\tint<CurrentStatus>==2\tCrossFade\t0.1",
            "1\t0\t9\t\tCrossFade\t0.1",
            "2\t-1\t0\t\tQueued\t0.1"
        );
        // The order matters: states refer to animations and transitions refer to states, so each
        // load needs the one before it.
        loader.LoadAnimation(AnimGlobalState.Crawl);
        loader.LoadStates(AnimGlobalState.Crawl);
        loader.LoadTransitions(AnimGlobalState.Crawl);
        Assert.Equal([2], loader.animTrans[1]!.transCon.Keys);
        // The play mode "Queued" does not cost the row its place. It is read as CrossFade.
        Assert.Equal(AnimPlayMode.CrossFade, loader.animTrans[1]!.transData[2].playMode);
        TestLog.ExpectError("Crawl_Animations.txt, line 3", times: 1);
        TestLog.ExpectError("Crawl_States.txt, line 3", times: 1);
        TestLog.ExpectError("Crawl_States.txt, line 4", times: 1);
        TestLog.ExpectError("Crawl_Transitions.txt, line 2", times: 1);
        TestLog.ExpectError("Crawl_Transitions.txt, line 3", times: 1);
    }

    /// <summary>
    /// The number after the bar has no influence on the kind. A plain "Jump" is no jump state, only
    /// "AppearJump" is, and "AppearJumpWindow2" has a kind of its own.
    /// </summary>
    [Theory]
    [InlineData("Move|1.6", AnimationStateType.Move)]
    [InlineData("AttackLeft|0.45", AnimationStateType.Attack)]
    [InlineData("BeHit|0.3", AnimationStateType.None)]
    [InlineData("RunMove", AnimationStateType.Move)]
    [InlineData("AppearJump", AnimationStateType.Jump)]
    [InlineData("AppearJumpWindow2", AnimationStateType.AppearJumpWindow2)]
    [InlineData("Jump", AnimationStateType.None)]
    public void Reads_kinds_of_states(string cell, AnimationStateType kind) => Assert.Equal(kind, StateTypes.Parse(cell));

    private AnimationConditions Compile(string text, float fade = 0f) =>
        new(loader.animTrans[0]!, new AnimationTransitionData { condition = text, fadeLength = fade });
}
