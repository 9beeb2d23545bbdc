/*
 * Two rage battles against hand-written waves of two zombies, stepped on the test's own clock. One
 * kills the zombies in turn and checks that the view turns to the next head and that rage ends
 * with nobody left. The other hides them behind a wall first, so rage has to wait before its clock
 * runs. Both need the six seconds of stepping after Begin before rage is called.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Battle;

/// <summary>In rage the zombies hardly move, and the view finds their heads.</summary>
public sealed class RageTests : BattleFixture
{
    [Fact]
    public void The_view_goes_from_head_to_head_until_nobody_is_left()
    {
        WriteBattle();
        WriteWaves("1 2 1016 0 0 1 9 | 2 1 1016 0 60 0 9");
        Gameplay battle = Begin(areas: 1);
        Run.Current.StepFor(6f);
        battle.SlowMotionZombies();
        Run.Current.StepFor(0.4f);
        Vector3 stood = battle.target!.zombieBase!.Object.Position;
        Run.Current.StepFor(1f);
        ZombieBase first = battle.target!.zombieBase!;
        Assert.Equal(Gameplay.eZombiesState.SlowMotion, battle.zombiesState);
        // A full second has passed since the position was noted, so less than 0.1 m of movement
        // shows that the slowing works.
        Assert.True(Vector3.Distance(stood, first.Object.Position) < 0.1f);
        Assert.True(LooksAt(first));

        first.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
        Run.Current.StepFor(0.5f);
        ZombieBase second = battle.target!.zombieBase!;
        Assert.True(second != first && LooksAt(second));

        second.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
        Run.Current.StepFor(0.2f);
        Assert.Equal((Gameplay.eZombiesState.None, false), (battle.zombiesState, System.player!.pow));
    }

    /// <summary>It is the only one in a battle.</summary>
    [Fact]
    public void It_waits_for_somebody_to_come_into_sight()
    {
        WriteBattle();
        WriteWaves("1 2 1016 0 0 1 9 | 2 1 1016 0 60 0 9");
        Gameplay battle = Begin(areas: 1);
        Run.Current.StepFor(6f);
        // The wall stands one metre ahead of the player and turns with him, so its 60 m face
        // covers his whole view.
        SceneObject player = System.player!.Object,
            wall = new("Wall") { Position = player.Position + player.Forward, Layer = GlobalLayers.Ground };
        wall.Rotation = player.Rotation;
        wall.Add<BoxCollider>(box => box.Size = new Vector3(60f, 60f, 0.2f));
        battle.SlowMotionZombies();
        Run.Current.StepFor(1f);
        // BeginSlow without pow is the waiting state: rage has been asked for, but has not
        // started.
        Assert.Equal((Gameplay.eZombiesState.BeginSlow, false), (battle.zombiesState, System.player.pow));
        wall.DestroyNow();
        Run.Current.StepFor(2f);
        Assert.Equal((Gameplay.eZombiesState.SlowMotion, true), (battle.zombiesState, System.player.pow));

        // The HUD shows the seconds left, to the end.
        float left = battle.timePow;
        while (System.player.pow)
        {
            // The seconds left may only fall from step to step; the lower bound of -1 allows the
            // last step to overshoot zero.
            Assert.InRange(battle.timePow - battle.currentTimePow, -1f, left);
            left = battle.timePow - battle.currentTimePow;
            Run.Current.Step();
        }
    }

    private static bool LooksAt(ZombieBase zombie)
    {
        Vector3 there = zombie.headCollider!.colliderNodes[0].GetWorldCenter() - System.player!.Object.Position;
        // A cosine of 0.9998 is about 1.1 degrees, or some 0.2 m at ten metres.
        return Vector3.Dot(Vector3.Normalize(there), System.player.Object.Forward) > 0.9998f;
    }
}
