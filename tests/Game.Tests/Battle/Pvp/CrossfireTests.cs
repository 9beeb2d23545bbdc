/*
 * Measures how much health the player loses when he leaves his cover, and checks that a bot's aim
 * starts over once its target has ducked. The theory collects two lists of samples in one running
 * match: LossOf brings him back to a cover, heals him, and then calls Rise or SetOff before each
 * frame while he is exposed. The samples share the match and its random draws, so their order
 * matters. Tell prints the spread, and the assertions judge only the averages.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Pvp;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle.Pvp;

/// <summary>What it costs to leave a cover among ten opponents of the season's rules.</summary>
public sealed class CrossfireTests(ITestOutputHelper output) : Duel
{
    private const int Times = 60;

    private const float Exposed = 2f;

    /// <summary>
    /// Runs on through both series, so the line for running includes the grenades of the rising
    /// series.
    /// </summary>
    private int blasts;

    /// <summary>Two seconds are what a hand with a mouse needs to find a target and hit it.</summary>
    [Theory]
    [InlineData(1, LandingStage)]
    [InlineData(2, LanternQuarter)]
    public void Who_leaves_his_cover_has_time_to_aim(int seed, int battle)
    {
        Enter(() => [.. Enumerable.Range(0, 10).Select(i => Sparring.Rival($"{i}"))], battle);
        // The match ends when this count is used up, and 120 samples take minutes of game time.
        Match.challengeChecker!._challenge!.count = int.MaxValue;
        Rng.Reseed(seed);
        Run.Current.StepFor(5f);
        List<float> rising = [.. Enumerable.Range(0, Times).Select(_ => LossOf(Rise))],
            running = [.. Enumerable.Range(0, Times).Select(_ => LossOf(SetOff))];
        Tell("rising", rising);
        Tell("running", running);
        Assert.InRange(rising.Average(), 0f, 0.2f);
        Assert.InRange(running.Average(), 0.01f, 0.3f); // They do shoot.
    }

    [Fact]
    public void Who_ducks_and_rises_must_be_aimed_at_anew()
    {
        Enter(() => [Sparring.Bot("One", accuracy: 3f, pause: 1e6f)]);
        BattlePlayer bot = Bots[0];
        Place(bot, new Vector3(4f, 0f, 0f));
        Place(You, new Vector3(4f, 0f, 8f));
        Run.Current.StepFor(0.5f);
        bot.shootTarget = You;
        bot.sm.SwitchState(BattlePlayer.STATE_SHOOT);
        Run.Current.StepFor(1f);
        // The bounds fit an aim that starts at the accuracy, 3, and closes by about one a second:
        // 3 - 1 = 2 here, and 3 - 0.1 = 2.9 once he has risen again.
        Assert.InRange(bot.focusPoint, 1.9f, 2.1f);
        Place(You, new Vector3(4f, -4f, 8f));
        Run.Current.StepFor(0.5f);
        Place(You, new Vector3(4f, 0f, 8f));
        Run.Current.StepFor(0.1f);
        Assert.InRange(bot.focusPoint, 2.8f, 3f);
    }

    private static void Place(BattlePlayer fighter, Vector3 place)
    {
        fighter.hidingObs = null;
        fighter.position = place;
        fighter.Object.Position = place;
        fighter.controller?.setStandingPosition(place);
    }

    private static void Rise()
    {
        if (Match.playersInPvp.Where(one => one != You && IsSeen(one)).MinBy(DistanceTo) is { } target)
        {
            LookAt(target.AimPoint);
        }

        MainUIEvent.Instance!.OnFireBtnPressEvent(true);
    }

    private static void SetOff()
    {
        // Called before each frame, but acts only from cover; once he runs, further calls change
        // nothing.
        if (You.sm.IsCurrentState(BattlePlayer.STATE_HIDE))
        {
            You.lookingObs = You.hidingObs!.links.Find(cover => cover.hidingPlayer == null);
            You.MoveDirection(0);
        }
    }

    /// <summary>The part of his health that the player loses in the first seconds after he was whole and hidden.</summary>
    private float LossOf(Action leave)
    {
        MainUIEvent.Instance!.OnFireBtnPressEvent(false);
        Run.Current.StepFor(Rng.Range(1.5f, 4f));
        Assert.True(Run.Current.StepUntil(IsBack, 20f), "He is not back.");
        // Protection left over from a respawn would hide the loss.
        You.timeEndProtected = 0f;
        You.Hp = You.MaxHP;
        int deaths = You.DeadCount;
        for (float end = Clock.Time + Exposed; Clock.Time < end && You.DeadCount == deaths; )
        {
            leave();
            int before = You.Hp;
            Run.Current.Step();
            // Health lost within a single frame counts as a grenade when it reaches a grenade's
            // share of the full health.
            blasts += before - You.Hp >= (int)(You.grenadeDamage * You.MaxHP) ? 1 : 0;
        }

        // A death counts as the whole health, whatever he has now; otherwise 80 of 100 left gives
        // 0.2.
        return You.DeadCount > deaths ? 1f : 1f - (You.Hp / (float)You.MaxHP);
    }

    private static bool IsBack()
    {
        if (You.sm.IsCurrentState(BattlePlayer.STATE_DEAD))
        {
            You.RespawnNow();
        }

        return You.sm.IsCurrentState(BattlePlayer.STATE_HIDE);
    }

    private static float DistanceTo(BattlePlayer other) => Vector3.Distance(other.Object.Position, You.Object.Position);

    private static bool IsSeen(BattlePlayer other)
    {
        // StillShootable takes no argument, so the candidate must be made the target before it is
        // asked.
        You.shootTarget = other;
        return other.sm.cur_state is not (BattlePlayer.STATE_DEAD or BattlePlayer.STATE_APPEAR) && You.StillShootable();
    }

    private static void LookAt(Vector3 place) =>
        System.player!.Aim(Angles.LookRotation(place - System.player.mainCamera.Object.Position));

    private void Tell(string what, List<float> losses)
    {
        // Sorted in place, so that of 60 losses index 30 is the middle one and index 54 has nine
        // tenths below it.
        losses.Sort();
        output.WriteLine(
            $"{what}: {losses.Average():P0} of the health on average, {losses[Times / 2]:P0} half the time, {losses[Times * 9 / 10]:P0} at worst in nine of ten; {losses.Count(loss => loss == 1f)} deaths, {blasts} grenades so far"
        );
    }
}
