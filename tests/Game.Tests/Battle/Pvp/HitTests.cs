/*
 * Fires real shots and bursts real grenades in a started match, then reads health, score and
 * counts off the fighters. Most tests begin with FaceEachOther, which enters the match, fills the
 * target field and clears the ground between the two; Shoot and the assertions depend on it. Shoot
 * aims the camera rather than the gun, fires, and steps one frame, so its result can be read at
 * once. Burst skips the throw and explodes a grenade on the spot. Tests about throwing, falling or
 * lines run the clock on until the effect shows.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Config;
using SableFen.Game.Ui;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Tests.Battle.Pvp;

/// <summary>What real bullets and grenades do to a fighter, and what they are worth. The bots wait.</summary>
public sealed class HitTests : Duel
{
    /// <summary>
    /// Seconds of pause given to a bot for both of its waiting times, far longer than a test runs,
    /// so it does nothing by its own decision.
    /// </summary>
    private const float Never = 1e6f;

    private BattlePlayer target = null!;

    /// <summary>
    /// The four scores are alternatives, not parts of a sum: a deadly shot in the head earns
    /// PVP_SCORE_HEAD_KILL alone, without the points for the head shot or the plain kill.
    /// </summary>
    [Theory]
    [InlineData(PlayerPartEnum.Body, false, BattlePlayer.PVP_SCORE_BODY_SHOT)]
    [InlineData(PlayerPartEnum.Head, false, BattlePlayer.PVP_SCORE_HEAD_SHOT)]
    [InlineData(PlayerPartEnum.Body, true, BattlePlayer.PVP_SCORE_KILL)]
    [InlineData(PlayerPartEnum.Head, true, BattlePlayer.PVP_SCORE_HEAD_KILL)]
    public void A_shot_counts_once_with_its_best_hit(PlayerPartEnum part, bool kills, int score)
    {
        FaceEachOther();
        // With 1 health left any damage kills; with full health one shot must leave him standing.
        target.Hp = kills ? 1 : target.MaxHP;
        Shoot(part);
        Assert.Equal(score, You.Score);
        // For a survivor the last value is compared with itself, so only the two counts matter
        // here; his loss of health is checked by the range below, whose upper end demands at least
        // one point.
        Assert.Equal(kills ? (1, 1, 0) : (0, 0, target.Hp), (You.killCount, target.DeadCount, target.Hp));
        Assert.InRange(target.Hp, 0, target.MaxHP - 1);

        // Who lies on the ground feels nothing more.
        if (kills)
        {
            Shoot(part);
            Assert.Equal((score, 1), (You.Score, target.DeadCount));
        }
    }

    [Fact]
    public void A_rival_is_heard_when_he_is_struck_and_when_he_falls()
    {
        FaceEachOther();
        // Created after the match has been entered, so that it hears the shots and not the
        // arrival.
        var listener = new Listener();
        Shoot(PlayerPartEnum.Body);
        Run.Current.StepFor(0.1f);
        Assert.Equal((1, 1), (listener.Began("Sound/Impacts/Flesh"), listener.Began("Sound/Player/Hurt_")));
        Assert.Equal(0, listener.Began("Sound/World/BodyFall"));
        target.Hp = 1;
        Shoot(PlayerPartEnum.Body);
        // The fall takes longer than the cry, hence a whole second here against a tenth above.
        Run.Current.StepFor(1f);
        Assert.Equal(1, listener.Began("Sound/World/BodyFall"));
    }

    [Fact]
    public void A_blast_of_pellets_scores_its_best_pellet()
    {
        FaceEachOther();
        You.ChooseWeapon(0);
        // Health beyond what one blast can take keeps him alive, so the score stays that of a head
        // shot and the whole loss can be measured.
        int before = target.Hp = 100_000;
        Shoot(PlayerPartEnum.Head);
        Assert.Equal(BattlePlayer.PVP_SCORE_HEAD_SHOT, You.Score);
        // Each pellet takes at least MinDamage, so a loss above twice that is the sign that
        // several have struck while only one was scored.
        Assert.True(before - target.Hp > 2 * target.damageLimited!.MinDamage, "One pellet at most has hit.");
    }

    /// <summary>
    /// A damage of 1 is raised to the least, 80. A damage of 100 varies from 90 to 109, so a most
    /// of 89 cuts every roll to 89, while limits of 1 and 9999 let the whole spread through.
    /// </summary>
    [Theory]
    [InlineData(1, 80, 90, 80, 80)]
    [InlineData(100, 0, 89, 89, 89)]
    [InlineData(100, 1, 9999, 90, 109)]
    public void Damage_varies_by_a_tenth_within_the_victims_limits(int damage, int least, int most, int from, int upTo)
    {
        FaceEachOther();
        You.currentWeapon!.rec.damage = damage;
        target.damageLimited = new DamageLimitByGearRecord { MinDamage = least, MaxDamage = most };
        // The damage is random, so one shot would prove little about its range.
        for (int i = 0; i < 20; i++)
        {
            // Refilled before each shot: he must neither die on the way nor have his loss cut
            // short by running out of health.
            int before = target.Hp = target.MaxHP;
            Shoot(PlayerPartEnum.Body);
            Assert.InRange(before - target.Hp, from, upTo);
        }
    }

    [Fact]
    public void Protection_lasts_until_the_battle_is_over()
    {
        FaceEachOther();
        // Five seconds ahead is far more than the single frame that the shot takes.
        target.timeEndProtected = Clock.Time + 5f;
        Shoot(PlayerPartEnum.Body);
        // Damage given directly, without a bullet, must be refused as well.
        target.TakeDamage(You, 100);
        Assert.Equal((target.MaxHP, 0), (target.Hp, You.Score));
        // The protection still has seconds to run, so only the end of the battle can explain that
        // the next shot hurts.
        System.endBattle = true;
        Shoot(PlayerPartEnum.Body);
        Assert.True(target.Hp < target.MaxHP);
    }

    /// <summary>A cover is no target, and the shooter himself is not in his own way.</summary>
    [Fact]
    public void A_cover_stops_bullets_and_breaks_under_them()
    {
        FaceEachOther();
        BattleObstacle cover = Match.GetBattleObstacles().Find(one => one.isBrokable && one.hidingPlayer == null)!;
        // The target stands in the cover's own place and the shooter eight metres along its
        // forward direction, so every bullet aimed back along that line meets the cover first.
        Put(target, cover.Object.Position, cover.Object.Rotation);
        Put(You, cover.Object.Position + cover.Object.Forward * 8f, cover.Object.Rotation);
        SceneObject eye = System.player!.mainCamera.Object;
        for (int i = 1; i <= 200; i++)
        {
            // Checked before each shot: 199 shots must leave the cover whole and the 200th must
            // break it.
            Assert.False(cover.isBroken(), $"{i}");
            // The eye is set again for each shot because a frame has run since the last one. It
            // looks from 0.6 m above the shooter's position, back against the cover's forward
            // direction.
            eye.SetPose(You.Object.Position + Vector3.UnitY * 0.6f, Angles.LookRotation(-cover.Object.Forward));
            You.currentWeapon!.bullets = 2;
            You.Fire();
            Run.Current.Step();
        }

        Assert.True(cover.isBroken());
        Assert.Equal((target.MaxHP, You.MaxHP), (target.Hp, You.Hp));
        // Breaking hides the first child and shows the second.
        Assert.Equal((false, true), (cover.Object.Children[0].Active, cover.Object.Children[1].Active));
    }

    [Fact]
    public void A_grenade_hurts_all_within_its_radius_but_its_thrower()
    {
        // This test does not use the target field; the three bots are its victims.
        Enter(() => [.. Enumerable.Range(0, 3).Select(i => Sparring.Bot($"{i}", pause: Never))]);
        Vector3 centre = Find.Named("Player0")!.Position;
        for (int i = 0; i < 3; i++)
        {
            // The bots stand at 0, 7 and 7.1 metres from the centre, so the edge of the radius
            // must lie between the last two.
            Put(Bots[i], centre + (Vector3.UnitX * (i == 2 ? 7.1f : i * 7f)), Quaternion.Identity);
        }

        Put(You, centre, Quaternion.Identity);
        Burst(centre);
        // The loss is the same 60 percent at the centre and at seven metres, so distance within
        // the radius does not weaken the blast. It is reckoned from the thrower's MaxHP, which
        // works because all four have the same.
        int taken = (int)(0.6f * You.MaxHP);
        List<BattlePlayer> all = [You, .. Bots];
        Assert.Equal([You.MaxHP, You.MaxHP - taken, You.MaxHP - taken, You.MaxHP], all.Select(one => one.Hp));
        // Two are hurt, but a blast scores once.
        Assert.Equal(BattlePlayer.PVP_SCORE_BODY_SHOT, You.Score);
        // The two have 40 percent left and lose another 60, so both die: two kills are counted,
        // yet the score for a kill is added once.
        Burst(centre);
        Assert.Equal(BattlePlayer.PVP_SCORE_BODY_SHOT + BattlePlayer.PVP_SCORE_KILL, You.Score);
        Assert.Equal((2, 2), (You.killCount, Bots.Sum(bot => bot.DeadCount)));
    }

    /// <summary>From the button or the decision to the blast, through the figure's clip.</summary>
    [Fact]
    public void Everybody_throws_with_his_own_hand()
    {
        FaceEachOther();
        System.grenadesCount = 2;
        You.grenadeBattleBonus = 1;
        You.ThrowGrenade();
        // The bonus grenade is spent before the stock of two is touched.
        Assert.Equal((2, 0), (You.grenadesCount, You.grenadeBattleBonus));
        // The grenade appears only when the throwing clip reaches its release, so the test has to
        // wait for it.
        Assert.True(Run.Current.StepUntil(() => Find.One<GrenadesController>() != null, 2f), "He does not let go.");
        Assert.Equal(You.Object, Find.One<GrenadesController>()!.owner);
        Assert.True(Run.Current.StepUntil(() => target.Hp < target.MaxHP, 2f), "It hurts nobody.");
        Assert.Equal(BattlePlayer.STATE_HIDE, You.sm.cur_state);

        target.shootTarget = You;
        // The state is entered by hand since his endless pause would keep him from deciding to
        // throw. His shootTarget must be set before.
        target.sm.SwitchState(BattlePlayer.STATE_GRENADE);
        Assert.True(Run.Current.StepUntil(() => You.Hp < You.MaxHP, 3f), "The bot hurts nobody.");
        Assert.Equal(BattlePlayer.PVP_SCORE_BODY_SHOT, target.Score);
    }

    /// <summary>As time runs out his grenade is in the air, and he on his way to supplies.</summary>
    [Fact]
    public void Nothing_changes_the_list_once_the_match_is_paid()
    {
        FaceEachOther();
        BattleObstacle goal = Match.GetBattleObstacles().Find(cover => cover.hidingPlayer == null)!;
        // The cover needs a visible box, or the last assertion could not tell whether the runner
        // has taken it.
        goal.battleBox.ReSpawn();
        You.grenadeBattleBonus = 1;
        You.ThrowGrenade();
        Assert.True(Run.Current.StepUntil(() => Find.One<GrenadesController>() != null, 2f), "He does not let go.");
        You.hidingObs = goal;
        You.sm.SwitchState(BattlePlayer.STATE_RUN);
        // Brings the end of the match at once. It has to come after the grenade has left the hand
        // and the run has begun, so that both are still under way when the result is shown.
        Match.challengeChecker!._challenge!.count = 0;
        Assert.True(Run.Current.StepUntil(() => GuiManager.instance.pvpResultUI.IsOpen, 1f), "The match goes on.");
        // Read only once the result is open; whatever the burst or the box would add later shows
        // as a difference.
        int paid = You.Score;
        Assert.True(Run.Current.StepUntil(() => Find.One<GrenadesController>() == null, 5f), "It does not burst.");
        Assert.Equal((paid, target.MaxHP, true), (You.Score, target.Hp, goal.isBattleBoxVisible));
    }

    [Fact]
    public void A_fighters_bullet_draws_its_line_from_his_muzzle()
    {
        FaceEachOther();
        target.shootTarget = You;
        target.focusPoint = 0f;
        target.Fire();
        // Lines that are switched off are collected too, because none is drawn yet when the list
        // is made.
        List<LineRenderer> lines = target.trail!.Object.GetAllBelow<LineRenderer>(hidden: true);
        Assert.True(Run.Current.StepUntil(() => lines.Exists(line => line.On), 0.1f), "No line.");
        LineRenderer shown = lines.Find(line => line.On)!;
        Assert.True(Vector3.Distance(shown.Points[0], target.gunDirection.Position) < 0.1f, "It begins elsewhere.");
        Assert.True(Vector3.Distance(shown.Points[1], You.Object.Position) < 2f, "It ends elsewhere.");
        // A line is a flash: a tenth of a second later none may be left.
        Run.Current.StepFor(0.1f);
        Assert.DoesNotContain(lines, line => line.On);
    }

    private static void Burst(Vector3 place)
    {
        GrenadesController grenade = Templates.Create(GrenadesController.Path)!.Get<GrenadesController>()!;
        grenade.Object.Position = place;
        // The owner has to be known before the burst, which spares him and credits him with the
        // hits.
        grenade.owner = You.Object;
        grenade.BumBum();
    }

    /// <summary>Five metres apart, with nothing between them.</summary>
    private void FaceEachOther()
    {
        // The target ends at (4, 0, 7.5) looking back and the shooter at (4, 0, 2.5) looking along
        // Z. The aim is given the same facing so that the view has nothing else to turn to, and
        // half a second lets both settle.
        Enter(() => [Sparring.Bot("Target", pause: Never)]);
        target = Bots[0];
        You.ChooseWeapon(1);
        Vector3 middle = new(4f, 0f, 5f);
        Put(target, middle + Vector3.UnitZ * 2.5f, Angles.ToRotation(0f, 180f));
        Put(You, middle - Vector3.UnitZ * 2.5f, Quaternion.Identity);
        System.player!.destinationRot = Quaternion.Identity;
        Run.Current.StepFor(0.5f);
    }

    /// <summary>
    /// A fighter's place is held in his own fields, in his scene object and, if he has one, in his
    /// controller; all are set together so that none pulls him back. Letting go of his cover keeps
    /// him from belonging to a place he has left.
    /// </summary>
    private static void Put(BattlePlayer fighter, Vector3 place, Quaternion facing)
    {
        fighter.hidingObs = null;
        (fighter.position, fighter.quat) = (place, facing);
        fighter.Object.SetPose(place, facing);
        fighter.controller?.setStandingPosition(place);
    }

    /// <summary>
    /// Needs target and a collider for the part. Two rounds before each shot keep the weapon from
    /// running dry, however often a test calls this.
    /// </summary>
    private void Shoot(PlayerPartEnum part)
    {
        FastCollider piece = target.colliders.Find(one => one.Object.Get<PlayerPart>()!.part == part)!;
        SceneObject eye = System.player!.mainCamera.Object;
        eye.Rotation = Angles.LookRotation(piece.colliderNodes[0].GetWorldCenter() - eye.Position);
        You.currentWeapon!.bullets = 2;
        You.Fire();
        Run.Current.Step();
    }
}
