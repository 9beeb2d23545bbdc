/*
 * Plays a whole AR battle through the loading screen and checks its portals, plane search, score,
 * turning and reset button. The constructor brings the battle up to its first active zombie, and
 * as xUnit builds a new instance for each test, every test starts from that point. From there a
 * test either lets auto play fight until the bonus queue fills, or sets one piece of state by
 * hand, then steps the simulated clock until a condition holds or a limit runs out. The tests
 * share no results with one another, only the fixture's game and the Battle shortcut.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Tests.Ui;
using SableFen.Game.Zombies;
using static SableFen.Screens.Moments;

namespace SableFen.Game.Tests.Battle;

/// <summary>An AR battle in its own place: portals, planes and the score.</summary>
public sealed class ARBattleTests : MapFixture
{
    /// <summary>
    /// The mission type has to be set before EnterBattle, and the touch may come only once the
    /// loading screen holds. The last wait gives every test at least one live zombie; without it,
    /// those that look at crosshairs or attackers would start on an empty field.
    /// </summary>
    public ARBattleTests()
    {
        Game.missiontype = MissionType.AR;
        Game.isUseCheatPlayerImmortal = true;
        Gui.battleEquip.EnterBattle();
        Until(() => LoadingManager.instance.IsHolding);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Assert.True(Run.StepUntil(() => Game.zombilePool.NumOfActiveZombie() > 0, 20f));
    }

    private static Gameplay Battle => Gameplay.instance;

    [Fact]
    public void Every_kill_scores_and_bonus_zombies_come_through_found_planes()
    {
        Assert.Contains("Room sweep", Find.All<Label>().Select(label => label.Text));
        Run.StepFor(1f);
        Assert.Contains(Find.All<AutoTargetCrosshair>(), mark => !mark.isFree() && mark.Object.ActiveInScene);
        // All banks must loop now and have particles, so that the later check that none loops
        // proves a change and not an empty scene.
        List<ParticleSystem> fog = Battle.Smoke3!.GetAllBelow<ParticleSystem>();
        Assert.True(fog.Count > 0 && fog.TrueForAll(bank => bank.Loops && bank.Particles.Length > 0));
        Game.autoPlay.isAutoPlayBattle = true;
        Assert.True(Run.StepUntil(() => Battle.ARZombieQueue.Count == 2, 200f));
        Assert.DoesNotContain(fog, bank => bank.Loops);
        float searching = Clock.Time;
        Assert.True(Run.StepUntil(() => Battle.currZombieActive > 0, 20f));
        // Time runs from the moment two bonus zombies are queued to the first active one, so about
        // eight seconds pass in which the battle has nobody to shoot.
        Assert.InRange(Clock.Time - searching, 7.9f, 8.3f);
        Run.StepFor(0.3f);
        ZombieBase bonus = Game.zombilePool.zombiesSpawned.Single(zombie => zombie.isARBonus);
        // Height is struck out before measuring, so only the distance over the ground counts: at
        // most half a metre from the portal.
        Assert.InRange(((bonus.Object.Position - Find.Named("GroundPortal")!.Position) with { Y = 0f }).Length(), 0f, 0.5f);

        // The sum is read before wave 10 is reached and compared with the score once it is, so
        // nothing but these base scores may have been added by then.
        int block = Battle.listZombieBaseScore.Sum();
        Assert.True(Run.StepUntil(() => Battle.numberWaveBattle == 10, 60f));
        Assert.Equal((block, 1.3f), (ARScoreUI.Instance!.score_current, Battle.CurrARBiasHealth));
        Assert.Empty(Battle.waveRewards);
    }

    [Fact]
    public void Without_a_plane_they_escape_and_the_battle_goes_on()
    {
        // With the finder destroyed no plane can turn up, so the search has to end by running out
        // of time; stepping 61 seconds takes it past that end.
        Find.Named(nameof(ARPlaneFinder))!.Destroy();
        Game.autoPlay.isAutoPlayBattle = true;
        Assert.True(Run.StepUntil(() => Battle.ARZombieQueue.Count == 2, 200f));
        MainUIEvent.Instance!.StartDetectPlane();
        Run.StepFor(61f);
        Assert.Equal("Bonus zombies have escaped", MainUIEvent.Instance.Object.GetBelow<StencilAlert>()!.Text);
        Assert.True(Run.StepUntil(() => Battle.currZombieActive > 0, 15f));
        Assert.Equal(5, Battle.currWaveBattle);
    }

    /// <param name="off">Degrees beside the middle of the view, at most. Right behind the stand point is a wall.</param>
    [Theory]
    [InlineData(90f, 30f)]
    [InlineData(180f, 80f)]
    [InlineData(300f, 30f)]
    public void A_plane_is_found_where_the_player_looks(float heading, float off)
    {
        Game.player!.SetPlayerRotation(Angles.ToRotation(0f, heading));
        Run.StepFor(1f);
        // An entry put straight into the queue starts the search without playing the waves before
        // it.
        Battle.ARZombieQueue.Add(0);
        Assert.True(Run.StepUntil(() => Find.Named("ARPlane") != null, 3f));
        Vector3 way = (Find.Named("ARPlane")!.Position - Game.player.Object.Position) with { Y = 0f };
        // Atan2 with X first gives 0 degrees along +Z and 90 along +X, the same sense as the
        // heading. The remainder folds the difference into -180 to 180: for heading 300 and
        // bearing -50, -350 becomes 10.
        float bearing = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
        Assert.InRange(MathF.Abs(MathF.IEEERemainder(bearing - heading, 360f)), 0f, off);
        Assert.InRange(way.Length(), 6f, 7f);
    }

    [Theory]
    [InlineData(true, 10, 25)]
    [InlineData(true, 90, 90)]
    [InlineData(false, 10, 10)]
    public void A_high_score_needs_a_sign_in(bool signsIn, int best, int kept)
    {
        // Signing in takes some steps, so the score may be touched only after isSignedIn reports
        // true.
        if (signsIn)
        {
            Game.WhenSignedIn(() => { });
            Assert.True(Run.StepUntil(Game.gPGSManager.isSignedIn, 3f));
        }

        // The run scores 25 against the stored best. Signed in, 10 rises to 25 and 90 stays;
        // without a sign in, 10 stays although 25 beats it.
        Game.userData.highScoreAR = best;
        ARScoreUI.Instance!.SetAppendScore(25);
        Game.EndEndlessRun();
        Run.StepFor(0.1f);
        Assert.Equal(kept, (int)Game.userData.highScoreAR);
    }

    [Fact]
    public void Nobody_steps_out_of_a_portal_after_the_end()
    {
        // More slots out than zombies active means that somebody is still on his way through a
        // portal, which is the moment the run must end in for this test to prove anything.
        Assert.True(
            Run.StepUntil(() => Battle.gamePlayWaves[0].zombieList.Count(slot => slot.IsOut) > Battle.currZombieActive, 9f)
        );
        int there = Battle.currZombieActive;
        Game.EndEndlessRun();
        Run.StepFor(2f);
        Assert.Equal(there, Battle.currZombieActive);
    }

    [Fact]
    public void The_mouse_turns_the_player_all_the_way_round_and_to_everybody_who_attacks()
    {
        SceneObject player = Game.player!.Object;
        Run.StepFor(20f);
        List<ZombieBase> attackers = [.. Game.zombilePool.zombiesSpawned.Where(zombie => !zombie.isDead())];
        Assert.NotEmpty(attackers);

        // Each move adds its signed, folded change, so a step from 350 to 10 degrees counts as 20
        // and not as -340. Turning the wrong way lowers the sum, and 200 moves that fall short
        // fail the range below.
        float turned = 0f,
            facing = Angles.From(player.Rotation).Y;
        for (int move = 0; move < 200 && turned < 370f; move++)
        {
            ScriptedPointer.Take().Aim(new Vector2(50f, 0f));
            ScriptedPointer.Take().Finish();
            float now = Angles.From(player.Rotation).Y;
            turned += MathF.IEEERemainder(now - facing, 360f);
            facing = now;
            // IsInCrosshair reads the captured facing, so facing has to be updated first. Whoever
            // comes within five degrees at any stop is struck off, and at the end nobody may be
            // left.
            attackers.RemoveAll(IsInCrosshair);
        }

        Assert.InRange(turned, 370f, 400f);
        Assert.Empty(attackers);

        bool IsInCrosshair(ZombieBase zombie)
        {
            Vector3 way = zombie.Object.Position - player.Position;
            return MathF.Abs(MathF.IEEERemainder(float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)) - facing, 360f)) < 5f;
        }
    }

    [Fact]
    public void The_reset_button_shows_while_the_player_has_strayed()
    {
        Assert.DoesNotContain(Find.All<Button>(), IsReset);
        Game.player!.Object.Position += new Vector3(60f, 0f, 0f);
        Run.StepFor(0.1f);
        Assert.Contains(Find.All<Button>(), IsReset);

        static bool IsReset(Button button) => button.Object is { Name: "BtnResetAR", ActiveInScene: true };
    }

    [Fact]
    public void The_score_counts_up_a_tenth_every_second_frame()
    {
        ARScoreUI score = ARScoreUI.Instance!;
        score.SetMulti(0);
        score.SetAppendScore(25);
        int first = Clock.Frame;
        // GetCurrentScore has the full 25 at once, while score_current climbs to it and arrives
        // exactly 25 frames later.
        Assert.Equal(25, score.GetCurrentScore());
        Assert.True(Run.StepUntil(() => score.score_current == 25, 2f));
        Assert.Equal(25, Clock.Frame - first);
    }
}
