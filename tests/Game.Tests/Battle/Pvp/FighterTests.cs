/*
 * Walks the player through what a fighter can do in a match: running between covers, shooting,
 * reloading, changing guns, throwing, healing, dying and coming back. Most tests enter a match
 * with one idle bot, let it settle for half a second, call the HUD's handlers as a click would,
 * and step the game until the state machine shows the expected state. Where a situation would be
 * slow or uncertain to reach by play, they write it straight into the fighter, such as one bullet,
 * one point of health or a taken cover.
 */
using System.Numerics;
using SableFen.Art.Fighters;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Fx;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Battle.Pvp;

/// <summary>From cover to cover, through death and back, with the HUD's own buttons.</summary>
public sealed class FighterTests : Duel
{
    /// <summary>
    /// A pause longer than any of these matches, so that the bot stays behind its cover and does
    /// not disturb what is tested.
    /// </summary>
    private const float Never = 1e6f;

    private static MainUIEvent Hud => MainUIEvent.Instance!;

    /// <summary>Every fighter can get from each cover to all that it is linked with.</summary>
    [Theory]
    [InlineData(LandingStage, 20)]
    [InlineData(LanternQuarter, 17)]
    public void Covers_can_be_reached_from_each_other(int battle, int count)
    {
        Enter(() => [Sparring.Bot("One", pause: Never)], battle);
        Run.Current.StepFor(0.5f);
        List<BattleObstacle> covers = Match.GetBattleObstacles();
        Assert.Equal(count, covers.Count);
        List<Vector3> corners = [];
        foreach (BattleObstacle cover in covers)
        {
            string name = $"{cover.Object.Name} at {cover.Object.Position}";
            Assert.True(Navigation.Nearest(cover.Object.Position, 0.15f, out _), $"Nobody can stand at {name}.");
            // With a single link, one opponent could close the only way out.
            Assert.True(cover.links.Count >= 2, $"{name} is a trap.");
            foreach (BattleObstacle next in cover.links)
            {
                // Links must hold in both directions, or a fighter could run to a cover and not
                // back.
                Assert.Contains(cover, next.links);
                Assert.Equal(PathState.Complete, Navigation.FindPath(cover.Object.Position, next.Object.Position, corners));
            }
        }
    }

    [Fact]
    public void The_player_runs_to_the_cover_that_he_looks_at()
    {
        Enter(() => [Sparring.Bot("One", pause: Never)]);
        Run.Current.StepFor(0.5f);
        BattleObstacle from = You.hidingObs!,
            goal = from.links.Find(cover => cover.hidingPlayer == null)!;
        // Filled by hand, because not each cover has a box at the start. What it gives may be a
        // grenade, a kit or points, so the sum of the three is compared.
        goal.battleBox.ReSpawn();
        int gifts = You.grenadeBattleBonus + You.aidKitBattleBonus + You.Score;
        LookAt(goal.Object.Position + Vector3.UnitY);
        Assert.True(Run.Current.StepUntil(() => You.lookingObs != null, 1f), "He sees no cover.");
        goal = You.lookingObs!;
        Run.Current.Step();
        Assert.True(Find.Named("SwitchBtn")?.ActiveInScene, "There is no button to run.");
        SceneObject? ring = ParticleEffects.instance.effect_Focus_PvP.Child("Ring");
        Assert.True(ring?.ActiveInScene, "The cover is not marked.");
        Hud.SwitchBtnOnClick();
        // The click itself moves the claim: the old cover is free and the new one taken before he
        // has run a step, so nobody else can choose it meanwhile.
        Assert.Equal((BattlePlayer.STATE_RUN, null, You), (You.sm.cur_state, from.hidingPlayer, goal.hidingPlayer));
        Assert.False(You.inShadow);
        Assert.True(Run.Current.StepUntil(() => You.sm.IsCurrentState(BattlePlayer.STATE_HIDE), 8f), "He does not arrive.");
        Run.Current.StepFor(0.3f);
        Assert.True(Vector3.Distance(You.Object.Position, goal.Object.Position) < 0.1f);
        Assert.False(goal.isBattleBoxVisible);
        Assert.True(You.grenadeBattleBonus + You.aidKitBattleBonus + You.Score > gifts, "The box was empty.");
    }

    /// <summary>The button may still be held: he hides for it, and shoots on.</summary>
    [Fact]
    public void Keys_pressed_while_he_shoots_act_after_it()
    {
        Enter(() => [Sparring.Bot("One", pause: Never)]);
        Run.Current.StepFor(0.5f);
        // The six rounds wait 0.3, 0.35 and so on up to 0.55 seconds into the shooting, so that
        // the key falls at different points between two shots.
        for (int moment = 0; moment < 6; moment++)
        {
            (You.grenadeBattleBonus, You.currentWeapon!.bullets) = (1, You.currentWeapon.rec.maxClip);
            // The pointer is held as well as the HUD's button, as it is when a player keeps firing
            // while he presses a key.
            ScriptedPointer.Take().Press();
            Hud.OnFireBtnPressEvent(true);
            Assert.True(Run.Current.StepUntil(() => You.sm.IsCurrentState(BattlePlayer.STATE_SHOOT), 4f));
            Run.Current.StepFor(0.3f + moment * 0.05f);
            BattlePlayer.Weapon gun = You.currentWeapon;
            Hud.BtnChangeGunOnClick();
            Assert.True(Run.Current.StepUntil(() => You.currentWeapon != gun, 1f), "He keeps his gun.");
            // He has to hide to change guns; with the button still held he must come up again
            // without a new press.
            Assert.True(
                Run.Current.StepUntil(() => You.sm.IsCurrentState(BattlePlayer.STATE_SHOOT), 4f),
                "He does not shoot on."
            );
            Run.Current.StepFor(0.2f);
            Hud.BtnGrenadesOnClick();
            Assert.True(Run.Current.StepUntil(() => You.grenadeBattleBonus == 0, 3f), "He throws nothing.");
            Hud.OnFireBtnPressEvent(false);
            Assert.True(Run.Current.StepUntil(() => You.sm.IsCurrentState(BattlePlayer.STATE_HIDE), 6f));
        }
    }

    /// <summary>Newcomers aim right at the running man.</summary>
    [Theory]
    [InlineData(LandingStage)]
    [InlineData(LanternQuarter)]
    public void Who_looks_at_a_sign_can_run_to_its_cover(int battle)
    {
        Enter(() => [Sparring.Bot("One", pause: Never)], battle);
        Run.Current.StepFor(0.5f);
        // Copied before the loop, since moving the player changes who holds which cover and a lazy
        // filter would see that halfway.
        foreach (BattleObstacle from in Match.GetBattleObstacles().Where(cover => cover.hidingPlayer == null).ToArray())
        {
            // Put there without a run: the claim on the cover and his place are set separately.
            You.hidingObs = from;
            System.player!.setStandingPosition(from.Object.Position);
            foreach (BattleObstacle goal in from.links.Where(cover => cover.hidingPlayer == null))
            {
                Vector3 sign = PVPMoveIcon.PlaceOver(goal);
                // The camera moves as he turns, so the aim is taken anew in each frame until it
                // settles on the sign.
                for (int i = 0; i < 30; i++)
                {
                    LookAt(sign);
                    Run.Current.Step();
                }

                Assert.NotNull(You.lookingObs);
                // Another cover may be in the way of the sign. It is accepted if it is no farther
                // from the camera than the one meant.
                Assert.True(DistanceTo(You.lookingObs) <= DistanceTo(goal), "A farther cover is chosen.");
            }
        }
    }

    /// <summary>Newcomers press the key with a finger on the trigger, or before the clip is full.</summary>
    [Theory]
    [InlineData(BattlePlayer.STATE_SHOOT)]
    [InlineData(BattlePlayer.STATE_RELOAD)]
    public void Who_is_busy_runs_as_soon_as_his_hands_are_free(int state)
    {
        Enter(() => [Sparring.Bot("One", pause: Never)]);
        Run.Current.StepFor(0.5f);
        LookAt(PVPMoveIcon.PlaceOver(You.hidingObs!.links.Find(cover => cover.hidingPlayer == null)!));
        Run.Current.StepFor(0.5f);
        // One bullet short, so that the reload has something to fill.
        You.currentWeapon!.bullets--;
        Hud.OnFireBtnPressEvent(state == BattlePlayer.STATE_SHOOT);
        You.sm.SwitchState(state);
        Run.Current.StepFor(0.1f);
        // Makes sure that he is still busy when the key comes; otherwise the test would show only
        // an ordinary run.
        Assert.Equal(state, You.sm.cur_state);
        Hud.SwitchBtnOnClick();
        Assert.True(Run.Current.StepUntil(() => You.sm.IsCurrentState(BattlePlayer.STATE_RUN), 2.5f), "He stays.");
    }

    [Fact]
    public void A_first_match_teaches_one_thing_at_a_time_until_it_is_done()
    {
        Enter(() => [Sparring.Bot("One", pause: Never)]);
        LookAt(PVPMoveIcon.PlaceOver(You.hidingObs!.links.Find(cover => cover.hidingPlayer == null)!));
        // Twenty seconds of doing nothing must not move the lesson on; only the act that it asks
        // for does.
        Run.Current.StepFor(20f);
        Assert.Contains("to fire", Lesson, StringComparison.Ordinal);
        Hud.OnFireBtnPressEvent(true);
        Run.Current.StepFor(0.5f);
        Assert.Contains("to hide", Lesson, StringComparison.Ordinal);
        Hud.OnFireBtnPressEvent(false);
        Run.Current.StepFor(0.5f);
        Assert.Contains("Press F", Lesson, StringComparison.Ordinal);
        Hud.SwitchBtnOnClick();
        Run.Current.StepFor(0.5f);
        Assert.Null(Lesson);
    }

    /// <summary>The notice answers the key, before the lesson comes to say the same and while it does.</summary>
    [Fact]
    public void Why_nobody_can_run_never_stands_there_twice()
    {
        const string Reason = "All cover near you is taken. Wait a moment.";
        Enter(() => [Sparring.Bot("One", pause: Never)]);
        // Marks each linked cover as held by the bot without moving it, which leaves the player
        // nowhere to run.
        You.hidingObs!.links.ForEach(cover => cover.hidingPlayer = Bots[0]);
        ScriptedPointer pointer = ScriptedPointer.Take();
        Run.Current.StepFor(0.5f);
        pointer.Tap(Key.F);
        Run.Current.StepFor(0.1f);
        Assert.Contains("to fire", Lesson, StringComparison.Ordinal);
        Hud.OnFireBtnPressEvent(true);
        Run.Current.StepFor(0.4f);
        Hud.OnFireBtnPressEvent(false);
        // The first notice has to be gone by frame 200, when only the lesson gives the reason. F
        // is then pressed again, and in the remaining hundred frames the lesson has to give way to
        // the notice.
        for (int frame = 0; frame < 300; frame++)
        {
            if (frame == 200)
            {
                Assert.Equal((Reason, false), (Lesson, GuiManager.instance.Notify.IsOpen));
                pointer.Tap(Key.F);
            }

            Run.Current.Step();
            Assert.True(Find.All<Label>().Count(label => label.Text == Reason) <= 1, $"Twice in frame {frame}.");
        }

        // Without this, a second key press that shows nothing would also pass the count of labels.
        Assert.True(GuiManager.instance.Notify.IsOpen);
    }

    [Fact]
    public void Who_hits_the_player_is_pointed_at()
    {
        Enter(() => [Sparring.Bot("One", pause: Never)]);
        Run.Current.StepFor(0.5f);
        // The hit is handed straight to the collider, with the bot as its source, so no shot has
        // to be aimed.
        You.targetCollider.BeHit(new BulletHit { source = Bots[0].Object, hitPosition = You.AimPoint });
        Assert.NotNull(Find.Named("Attacker"));
        Run.Current.StepFor(2.5f);
        Assert.Null(Find.Named("Attacker"));
    }

    [Fact]
    public void The_player_fires_while_the_button_is_held_and_reloads_an_empty_clip()
    {
        Enter(() => [Sparring.Bot("One", pause: Never)]);
        You.ChooseWeapon(1);
        Run.Current.StepFor(0.5f);
        int clip = You.currentWeapon!.bullets;
        Hud.OnFireBtnPressEvent(true);
        // Less the quarter second to rise, about one second of fire remains, so the shots should
        // be near Rate: at ten a second, 8 to 11 bullets.
        Run.Current.StepFor(1.24f);

        // A quarter of a second to rise, then the gun's own rate.
        Assert.InRange(clip - You.currentWeapon.bullets, 0.8f * Rate, 1.1f * Rate);
        // Spares him from firing off the whole clip; the button is still held, so he has to turn
        // to reloading by himself.
        You.currentWeapon.bullets = 1;
        Assert.True(Run.Current.StepUntil(() => You.sm.IsCurrentState(BattlePlayer.STATE_RELOAD), 1f), "He does not reload.");
        Hud.OnFireBtnPressEvent(false);
        // Enough for a whole reload. The button is up by now, so he ends in hiding and not in
        // shooting.
        Run.Current.StepFor(2.1f);
        Assert.Equal((BattlePlayer.STATE_HIDE, clip), (You.sm.cur_state, You.currentWeapon.bullets));
        You.currentWeapon.bullets--;
        Hud.ReloadBtnOnClick();
        Assert.Equal(BattlePlayer.STATE_RELOAD, You.sm.cur_state);
    }

    [Fact]
    public void Who_changes_guns_leaves_the_one_that_he_reloads_and_sees_the_others_clip()
    {
        Enter(() => [Sparring.Bot("One", pause: Never)]);
        Run.Current.StepFor(0.5f);
        BattlePlayer.Weapon gun = You.currentWeapon!,
            other = You.weapons.Find(one => one != gun)!;
        // Both guns are left with one bullet, so a clip that is filled by mistake shows at once,
        // whichever gun it belongs to.
        gun.bullets = other.bullets = 1;
        Run.Current.StepFor(0.1f);
        Hud.ReloadBtnOnClick();
        Hud.BtnChangeGunOnClick();
        // Longer than a reload takes, so one that ran on after the change would have filled a clip
        // by now.
        Run.Current.StepFor(2.5f);
        // Neither clip has grown, the size shown is that of the gun in hand, and the hint to
        // reload is lit because this gun is low too.
        Assert.Equal((other, 1, 1, $"/{other.rec.maxClip}[-]", true), Seen());

        gun.bullets = gun.rec.maxClip;
        Hud.BtnChangeGunOnClick();
        Run.Current.StepFor(0.1f);
        // The hint follows the gun in hand: it is out for the full one, though the other still has
        // a single bullet.
        Assert.Equal((gun, gun.rec.maxClip, 1, $"/{gun.rec.maxClip}[-]", false), Seen());

        (BattlePlayer.Weapon? InHand, int Clip, int OtherClip, string SizeShown, bool ReloadGlows) Seen()
        {
            // Only the part from the slash on is compared, which is the size of the clip; the
            // bullets are read from the guns.
            string shown = Find.Named("BulletNum")!.Get<Label>()!.Text;
            return (
                You.currentWeapon,
                gun.bullets,
                other.bullets,
                shown[shown.IndexOf('/', StringComparison.Ordinal)..],
                Find.Named("ReloadBtn")!.Child("Hint")!.Active
            );
        }
    }

    [Fact]
    public void Who_falls_comes_back_whole_and_protected()
    {
        Enter(() => [.. Enumerable.Range(0, 2).Select(i => Sparring.Bot($"{i}", pause: Never))]);
        Run.Current.StepFor(0.5f);
        BattlePlayer bot = Bots[0];
        BattleObstacle held = bot.hidingObs!;
        You.TakeDamage(bot, You.MaxHP);
        bot.TakeDamage(You, bot.MaxHP);
        // The cover is free in the moment of death, not only when the fighter comes back.
        Assert.Null(held.hidingPlayer);
        Run.Current.StepFor(0.9f);
        // The screen comes about a second after the fall: not yet at 0.9 seconds, but by 1.1.
        Assert.False(PVPRespawnUI.isShow);
        Run.Current.StepFor(0.2f);
        Assert.True(PVPRespawnUI.isShow);
        You.RespawnNow();
        Run.Current.StepFor(0.1f);
        // RespawnNow skips the wait for the player alone; the bot, which fell at the same time,
        // still lies there.
        Assert.Equal((BattlePlayer.STATE_HIDE, true), (You.sm.cur_state, You.InProtect));
        Assert.Equal((You.MaxHP, You.currentWeapon!.rec.maxClip), (You.Hp, You.currentWeapon.bullets));
        Assert.Equal(BattlePlayer.STATE_DEAD, bot.sm.cur_state);
        // This brings the time since both fell to 0.9 + 0.2 + 0.1 + 10.2 = 11.4 seconds: the bot
        // has come back by itself and is protected, while the player's protection has run out.
        Run.Current.StepFor(10.2f);
        Assert.Equal((BattlePlayer.STATE_HIDE, true, false), (bot.sm.cur_state, bot.InProtect, You.InProtect));
    }

    /// <summary>Frames count for less than they last there, but the match's clock is a real one.</summary>
    [Fact]
    public void On_a_slow_machine_nobody_lies_longer()
    {
        Enter(() => [Sparring.Bot("One", pause: Never)]);
        Run.Current.StepFor(0.5f);
        You.TakeDamage(Bots[0], You.MaxHP);
        Run.Current.StepFor(1.1f);
        Assert.True(PVPRespawnUI.isShow);
        float left = Match.challengeChecker!.SurviveTime,
            wait = GuiManager.instance.pvpRespawnUI.timerespawn;
        // Fifteen frames of 0.4 seconds are six seconds. The wait to respawn and the clock of the
        // match must lose the same amount, within 0.05.
        for (int frame = 0; frame < 15; frame++)
        {
            Run.Current.Step(0.4f);
        }

        Assert.Equal(left - Match.challengeChecker.SurviveTime, wait - GuiManager.instance.pvpRespawnUI.timerespawn, 0.05f);
        // Another 4.8 seconds make 1.1 + 6 + 4.8 = 11.9 since the fall, by which time he must be
        // up without pressing anything.
        for (int frame = 0; frame < 12; frame++)
        {
            Run.Current.Step(0.4f);
        }

        Assert.Equal((false, false), (PVPRespawnUI.isShow, You.sm.IsCurrentState(BattlePlayer.STATE_DEAD)));
    }

    [Fact]
    public void Opponents_in_the_same_gear_are_told_apart()
    {
        Enter(() => [.. Enumerable.Range(0, 10).Select(i => Sparring.Bot($"{i}", pause: Never))]);
        (Color, Color) ColoursOf(BattlePlayer one)
        {
            Material shirt = one.skin.Materials[(int)SkinSlot.Shirt]!;
            return (shirt.GetColor("dyedTop"), shirt.GetColor("dyedCap"));
        }

        // Ten opponents and the player make eleven. The two colours are compared as a pair, so two
        // fighters may share one of them.
        Assert.Equal(11, Match.playersInPvp.Select(ColoursOf).Distinct().Count());
    }

    [Fact]
    public void Supplies_of_the_battle_are_used_first()
    {
        Enter(() => [Sparring.Bot("One", pause: Never, kits: 1, grenades: 0)]);
        Run.Current.StepFor(0.5f);
        System.aidKitCount = 5;
        You.aidKitBattleBonus = 1;
        Hud.BtnAidKitOnClick();
        // At full health the button uses nothing: the battle's kit and his own five are still
        // there.
        Assert.Equal((1, 5), (You.aidKitBattleBonus, You.aidKitCount));
        // The first press takes the battle's kit and leaves the five; the second finds none of
        // those and takes one of his own, leaving four.
        foreach ((int bonus, int own) in new[] { (0, 5), (0, 4) })
        {
            You.Hp = 1;
            Hud.BtnAidKitOnClick();
            Assert.Equal((You.MaxHP, bonus, own), (You.Hp, You.aidKitBattleBonus, System.aidKitCount));
        }

        // Health and state are set by hand, so no respawn or attacker is involved.
        You.Hp = 0;
        You.sm.SwitchState(BattlePlayer.STATE_DEAD);
        Run.Current.StepFor(0.1f);
        Hud.BtnAidKitOnClick();
        Assert.Equal((0, 4), (You.Hp, System.aidKitCount)); // The dead waste none.

        BattlePlayer bot = Bots[0];
        // The bot came with one kit: the first call heals it fully, the second finds none and
        // leaves the health at 1.
        foreach (int left in new[] { bot.MaxHP, 1 })
        {
            bot.Hp = 1;
            bot.Heal();
            Assert.Equal((left, 0), (bot.Hp, bot.aidKitCount));
        }
    }

    [Fact]
    public void Boxes_come_back_where_nobody_hides()
    {
        Enter(() => [Sparring.Bot("One", pause: Never)]);
        Run.Current.StepFor(0.5f);
        List<BattleObstacle> covers = Match.GetBattleObstacles();
        Assert.InRange(covers.Count(cover => cover.isBattleBoxVisible), 12, 18);
        // Claimed without reward or notice, only to empty the covers; the sum of zero below
        // confirms that nothing was given.
        covers.ForEach(cover => cover.battleBox.OnPlayerClaimBox(You, isClaimRewards: false, isNotify: false));
        Assert.Equal(0, You.grenadeBattleBonus + You.aidKitBattleBonus + You.Score);
        // Long enough for the boxes to return, and to about as many covers as at the start.
        Run.Current.StepFor(46f);
        Assert.InRange(covers.Count(cover => cover.isBattleBoxVisible), 12, 18);
        Assert.DoesNotContain(covers, cover => cover.isBattleBoxVisible && cover.hidingPlayer != null);
    }

    [Fact]
    public void The_clock_ends_the_match_for_everybody()
    {
        // This bot has its usual pause, so the time may run out in the middle of an action.
        Enter(() => [Sparring.Bot("One")]);
        Assert.True(Run.Current.StepUntil(() => Match.IsDecided, 200f), "It does not end.");
        Run.Current.StepFor(0.5f);
        Assert.True(GuiManager.instance.pvpResultUI.IsOpen);
        // Nobody may be left running, shooting or reloading once the result is shown.
        Assert.All(Match.playersInPvp, one =>
            Assert.Contains(one.sm.cur_state, new[] { BattlePlayer.STATE_HIDE, BattlePlayer.STATE_DEAD })
        );
    }

    /// <summary>
    /// Measured from the camera, not from the fighter, as the choice of a cover is judged by what
    /// the player sees.
    /// </summary>
    private static float DistanceTo(BattleObstacle cover) =>
        Vector3.Distance(System.player!.mainCamera.Object.Position, cover.Object.Position);

    /// <summary>
    /// Null when no lesson is on the screen, which is how the end of the teaching is recognised.
    /// </summary>
    private static string? Lesson => Find.Named("MatchLesson")?.Child("Words")!.Get<Label>()!.Text;

    /// <summary>
    /// Shots per second: fireRate is the time between two shots in milliseconds, so 100 gives 10.
    /// </summary>
    private static float Rate => 1000f / You.currentWeapon!.rec.fireRate;

    /// <summary>
    /// Both the rotation and its goal are set, so that he faces the point at once and has no turn
    /// left to make. The direction is taken from where the camera is now; if turning moves it, the
    /// call has to be repeated.
    /// </summary>
    private static void LookAt(Vector3 point) =>
        System.player!.destinationRot = System.player.Object.Rotation = Angles.LookRotation(
            point - System.player.mainCamera.Object.Position
        );
}
