/*
 * Checks the marks that lie over the picture of a battle: badges for shots, damage numbers, health
 * bars, radar arrows and the ring. No battle is running; each test has a Run of its own with a
 * bare system, a camera and the shared GuiManager, places empty scene objects as targets and asks
 * for a mark directly. It then steps the run and reads the mark's text, size, place or angle from
 * the scene. Screens that need a controller are shown first through Opened.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Battle;

public sealed class MarkTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the run exists before the system, the camera
    /// and the screens are asked for.
    /// </summary>
    private readonly Run run = new();
    private readonly VSystem system = new SceneObject("System").Add<VSystem>();
    private readonly SceneObject camera = new("Camera");
    private readonly GuiManager screens = GuiManager.instance;

    /// <summary>
    /// The camera gets its component and one step before a test begins, because marks are placed by
    /// where their target appears on the screen.
    /// </summary>
    public MarkTests()
    {
        camera.Add<Camera>();
        run.Step();
    }

    /// <summary>
    /// xUnit makes a new instance for each test case and disposes of it afterwards, so no mark is
    /// carried over to the next.
    /// </summary>
    public void Dispose() => run.Dispose();

    [Fact]
    public void Head_shots_queue_up_to_five_and_come_one_after_the_other()
    {
        ShotPopup popup = Opened(screens.shotPopupController).shotPopup!;
        // Ten badges that pay 10 and ten that pay nothing, all requested before the first step.
        for (int i = 0; i < 10; i++)
        {
            popup.CreateShotEffect(ePopup.HeadShort10, default, 10);
            popup.CreateShotEffect(ePopup.BodyShot, default, 0);
        }

        HashSet<ShotPopupBonus> paid = [];
        for (int frame = 0; frame < 40; frame++)
        {
            run.Step();
            // Only frames with exactly one badge are examined. The set keeps each paying badge
            // once, however many frames it stays.
            if (popup.Object.GetAllBelow<ShotPopupBonus>() is [var badge])
            {
                Assert.Equal(badge.Pays, badge.cashicon.Object.Active);
                paid.UnionWith(badge.Pays ? [badge] : []);
            }
        }

        // Of ten paid requests five are shown, and the rest are dropped.
        Assert.Equal(5, paid.Count);
        run.StepFor(1.5f);
        Assert.Empty(popup.ShotBonus.Children);
    }

    /// <summary>A shotgun's other pellets hit heads, too.</summary>
    [Theory]
    [InlineData(ePopup.HeadShort10, 0, "+10")]
    [InlineData(ePopup.HeadKill, 20, "+20")]
    public void A_badge_that_pays_gives_way_only_to_another_one(ePopup next, int pays, string seen)
    {
        ShotPopup popup = Opened(screens.shotPopupController).shotPopup!;
        popup.CreateShotEffect(ePopup.HeadKill, default, 10);
        run.StepFor(0.1f);
        // The first badge pays 10 and is already showing. A request that pays 0 leaves "+10" in
        // place, while one that pays 20 replaces it by "+20"; in both cases a single badge is
        // left.
        popup.CreateShotEffect(next, default, pays);
        run.StepFor(0.1f);
        Assert.Equal(seen, Assert.Single(popup.Object.GetAllBelow<ShotPopupBonus>()).Amount.Text);
    }

    [Fact]
    public void A_critical_hit_flashes_and_the_flash_is_used_again()
    {
        ShotPopup popup = Opened(screens.shotPopupController).shotPopup!;
        var seen = new HashSet<AutoDespawn>();
        foreach (ePopup kind in (ePopup[])[ePopup.Fatal, ePopup.ForcedDead])
        {
            popup.CreateShotEffect(kind, default, 0);
            run.StepFor(0.1f);
            // The set compares by reference, so it holds one entry at the end only if the second
            // kind of hit got the same object as the first.
            seen.Add(Assert.Single(popup.Object.GetAllBelow<AutoDespawn>()));
            run.StepFor(0.4f);
            Assert.Empty(popup.Object.GetAllBelow<AutoDespawn>());
        }

        Assert.Single(seen);
    }

    /// <summary>
    /// IsCrit needs a critical hit; Never shows a number only when forced; Alway shows any but 0
    /// and 999999, which stay hidden even when critical and forced.
    /// </summary>
    [Theory]
    [InlineData(eShowDamage.IsCrit, 100, false, false, false)]
    [InlineData(eShowDamage.IsCrit, 100, true, false, true)]
    [InlineData(eShowDamage.Never, 100, true, false, false)]
    [InlineData(eShowDamage.Never, 100, false, true, true)]
    [InlineData(eShowDamage.Alway, 100, false, false, true)]
    [InlineData(eShowDamage.Alway, 0, true, true, false)]
    [InlineData(eShowDamage.Alway, 999999, true, true, false)]
    public void Damage_shows_as_the_player_wants_it(eShowDamage wanted, int damage, bool crit, bool force, bool shown)
    {
        system.userData.showDamageType = (int)wanted;
        screens.ShowDamage(damage, crit, new Vector3(0f, 0f, 5f), force);
        List<ShowDamage> numbers = Find.All<ShowDamage>();
        Assert.Equal(shown ? 1 : 0, numbers.Count);
        // The number shown varies around the damage, between 90 and 109 for 100. With no number on
        // show this check passes, so the count above has to come first.
        Assert.All(numbers, number => Assert.InRange(int.Parse(number.Object.Get<Label>()!.Text), 90, 109));
        run.StepFor(1f);
        Assert.Empty(Find.All<ShowDamage>());
    }

    /// <summary>However many shoot, and however quickly.</summary>
    [Fact]
    public void Who_is_hit_again_has_one_number_that_counts_up()
    {
        // Eight victims 0.2 m apart from side to side, from -0.7 to 0.7, and 5 to 12 m away, so
        // that their numbers crowd each other on the screen.
        SceneObject[] victims =
        [
            .. Enumerable.Range(0, 8).Select(i => new SceneObject("Victim") { LocalPosition = new(i * 0.2f - 0.7f, 0f, 5f + i) }),
        ];
        for (int shot = 1; shot <= 60; shot++)
        {
            foreach (SceneObject victim in victims)
            {
                // Every seventh shot is critical, and the place of the hit wanders between 0 and
                // 1.2 m. The victim is passed along so that the hits are added up by person and
                // not by place.
                screens.ShowDamage(100, shot % 7 == 0, victim.Position + new Vector3(0f, shot % 5 * 0.3f, 0f), true, victim);
            }

            run.StepFor(0.05f);
            List<ShowDamage> numbers = Find.All<ShowDamage>();
            Assert.Equal(victims.Length, numbers.Count);
            Assert.Empty(OverlayBoxes.Collisions([.. numbers.Select(number => number.Object)]));
            // Each hit adds 90 to 109, so after the eighth shot a number lies between 720 and 872.
            if (shot < 9)
            {
                Assert.All(numbers, number => Assert.InRange(int.Parse(number.Object.Get<Label>()!.Text), 90 * shot, 109 * shot));
            }
        }

        // The hits came every 0.05 s and kept the numbers alive for three seconds; one second
        // without any lets them go.
        run.StepFor(1f);
        Assert.Empty(Find.All<ShowDamage>());
    }

    /// <summary>Who hits somebody that others shoot at too reads what he did himself.</summary>
    [Fact]
    public void What_others_do_has_a_smaller_number_of_its_own()
    {
        var victim = new SceneObject("Victim") { LocalPosition = new(0f, 0f, 5f) };
        screens.ShowDamage(800, false, victim.Position, true, victim, isByOthers: true);
        screens.ShowDamage(100, false, victim.Position, true, victim);
        run.StepFor(0.1f);
        List<ShowDamage> numbers = Find.All<ShowDamage>();
        // The player's own number is known by its value, at most 109. If both hits were added into
        // one number, neither Single would find its match.
        ShowDamage own = numbers.Single(number => int.Parse(number.Object.Get<Label>()!.Text) < 110),
            others = numbers.Single(number => number != own);
        Assert.True(others.Object.LocalScale.X < own.Object.LocalScale.X * 0.7f);
    }

    /// <summary>Wherever he is aimed at, the bar leaves both the aim and his body free.</summary>
    [Theory]
    [InlineData(ShowHPType.Total)]
    [InlineData(ShowHPType.Victim)]
    public void A_health_bar_gives_way_upwards(ShowHPType kind)
    {
        var target = new SceneObject("Target") { LocalPosition = new(0f, 0f, 20f) };
        foreach (float side in (float[])[-1f, 0f, 0.7f])
        {
            // The target rises from -2 m to 2 m and sinks again, 5 cm a step, so the bar is tested
            // on the way up and on the way down.
            for (int step = -80; step <= 80; step++)
            {
                float height = 2f - MathF.Abs(step) * 0.05f; // Up to the aim from below, past it, and down again.
                target.LocalPosition = new(side, height, 20f);
                // Asked for again before each step, as for a target under steady fire.
                EffectPoolManager.instance.ShowHPBarZB(target, 0.5f, kind);
                run.Step();
                Vector3 head = SceneMark.OnScreen(Camera.Main!, target.Position),
                    bar = Find.One<HealthBar>()!.Object.Position;
                // The lower limit leaves room for rounding only; the bar may not sink beneath the
                // point it belongs to.
                Assert.True(
                    bar.Y - head.Y is > -0.001f and < 0.3f,
                    $"{side}, {height:0.00}: the bar lies {bar.Y - head.Y:0.000} over the head."
                );
            }
        }
    }

    /// <summary>At her feet it would lie over whoever stands nearer, and seem to be his.</summary>
    [Fact]
    public void The_bar_of_somebody_to_protect_floats_over_her_head()
    {
        SceneObject lucy = Templates.Create("Prefab/Victim/Lucy")!;
        lucy.SetPose(new Vector3(2f, -1.7f, 6f), Angles.ToRotation(0f, 180f));
        run.StepFor(0.5f);
        EffectPoolManager.instance.ShowHPBarZB(lucy, 0.5f, ShowHPType.Victim);
        run.StepFor(0.1f);
        // Compared with the head bone, since the position of the object itself lies at her feet.
        Vector3 head = SceneMark.OnScreen(Camera.Main!, lucy.Get<Armature>()![Bip.Head].Position),
            bar = Find.One<HealthBar>()!.Object.Position;
        Assert.True(bar.Y - head.Y is > 0f and < 0.15f, $"{bar.Y - head.Y:0.000} over her head");
    }

    /// <summary>One behind the other, they would read as one broken box if their edges touched.</summary>
    [Fact]
    public void Between_two_health_bars_there_is_a_gap()
    {
        SceneObject[] targets =
        [
            new("Near") { LocalPosition = new(1f, 0f, 9f) },
            new("Far") { LocalPosition = new(1.3f, 0f, 12f) },
        ];
        for (int step = 0; step < 40; step++)
        {
            // The far target climbs from -0.4 m to 0.38 m and so passes the near one, which stays
            // at 0.
            targets[1].LocalPosition = new(1.3f, step * 0.02f - 0.4f, 12f);
            Array.ForEach(targets, target => EffectPoolManager.instance.ShowHPBarZB(target, 0.1f, ShowHPType.Total));
            run.Step();
            // The negative inset makes each bar one unit larger on every side before the gap is
            // measured.
            Area[] bars =
            [
                .. Find.All<HealthBar>()
                    .Select(bar => bar.Object.Below("zombieHP")!)
                    .Select(bar => bar.Get<Panel>()!.LocalRect.Inset(-1f).Move(0f, bar.Position.Y * Display.UnitsPerMetre)),
            ];
            Assert.Equal(2, bars.Length);
            // Only one of the differences can be positive, whichever bar is on top. Bars from 30
            // to 40 and from 10 to 20 give 10 and -30, hence a gap of 10; overlapping bars give
            // two negative values.
            float gap = MathF.Max(bars[0].Bottom - bars[1].Top, bars[1].Bottom - bars[0].Top);
            Assert.True(gap > 2f, $"{gap:0.0} units at step {step}.");
        }
    }

    /// <summary>Of those on the same side the nearest is pointed at; the others count as marked too.</summary>
    [Fact]
    public void Arrows_that_point_the_same_way_are_one()
    {
        Rada rada = Opened(screens.radaController).rada!;
        RadaObjectController[] arrows =
        [
            .. new Vector3[] { new(-12f, 0f, 1f), new(-6f, 0f, 0.5f), new(-9f, 0f, 0f), new(8f, 0f, 0f) }.Select(place =>
                rada.CreateRadaEffect(new SceneObject("Zombie") { LocalPosition = place }, 0f)
            ),
        ];
        run.StepFor(0.1f);
        // Three stand to the left, at about 12, 6 and 9 m, and only the one at 6 m gets an arrow.
        // The fourth is alone on the right and keeps his own.
        Assert.Equal([false, true, false, true], arrows.Select(arrow => arrow.IsShown));
        Assert.All(arrows, arrow => Assert.True(arrow.IsPointedAt));
    }

    /// <summary>Degrees are counted to the left from straight ahead.</summary>
    [Theory]
    [InlineData(0f, 5f, null)]
    [InlineData(-10f, 0f, 90f)]
    [InlineData(10f, 0f, 270f)]
    public void The_radar_points_to_what_is_out_of_sight(float x, float z, float? degrees)
    {
        Rada rada = Opened(screens.radaController).rada!;
        RadaObjectController marker = rada.CreateRadaEffect(
            new SceneObject("Zombie") { LocalPosition = new Vector3(x, 0f, z) },
            1f
        );
        Sprite arrow = marker.Object.GetBelow<Sprite>()!;
        // A null angle stands for a target in view: its arrow is fully transparent and its angle
        // stays 0.
        Assert.Equal(degrees == null, arrow.Color.A == 0f);
        Assert.Equal(degrees ?? 0f, marker.Object.LocalAngles.Z, 0.1f);
        // The marker was asked for with a duration of 1, so it must be gone after 1.1 s.
        run.StepFor(1.1f);
        Assert.False(marker.Object.Active);
    }

    /// <summary>Beside the player, or ahead of him but behind his own gun: a large arrow leads to the side, not to the ground.</summary>
    [Theory]
    [InlineData(2f, -0.3f, true)]
    [InlineData(1f, 1.3f, true)]
    [InlineData(-0.4f, 1.6f, false)]
    [InlineData(0.3f, 1.7f, false)] // Beside the muzzle.
    [InlineData(1.2f, 2.2f, false)]
    public void Who_strikes_unseen_is_pointed_at_in_large(float x, float z, bool isMarked)
    {
        camera.SetPose(new Vector3(0f, 1.7f, 0f), Angles.ToRotation(0f, 0f));
        RadaObjectController marker = Opened(screens.radaController)
            .rada!.CreateRadaEffect(new SceneObject("Zombie") { LocalPosition = new Vector3(x, 0f, z) }, 1f);
        Sprite arrow = marker.Object.GetBelow<Sprite>()!;
        Assert.Equal(isMarked, arrow.Color.A > 0f);
        if (isMarked)
        {
            Assert.InRange(arrow.Object.LocalScale.X, 1.6f, 2.4f);
            // As degrees count to the left, 270 is due right and 180 straight down. The range
            // allows some slant but keeps the arrow off the ground.
            Assert.InRange(marker.Object.LocalAngles.Z, 225f, 290f);
        }
    }

    /// <summary>Up, down or level, whoever stands behind is below the middle of the view.</summary>
    [Theory]
    [InlineData(-40f)]
    [InlineData(0f)]
    [InlineData(40f)]
    public void The_radar_never_points_up_to_what_is_behind(float pitch)
    {
        camera.SetPose(new Vector3(0f, 1.7f, 0f), Angles.ToRotation(pitch, 0f));
        RadaObjectController marker = Opened(screens.radaController)
            .rada!.CreateRadaEffect(new SceneObject("Zombie") { LocalPosition = new Vector3(-2f, 0f, -8f) }, 1f);
        // 90 would be due left and 180 straight down, so the arrow has to point to the lower left,
        // where this zombie stands, at any pitch.
        Assert.InRange(marker.Object.LocalAngles.Z, 95f, 180f);
    }

    [Theory]
    [InlineData(1f, 1f)]
    [InlineData(0.5f, 0.5f)]
    [InlineData(1.5f, 0.25f)]
    [InlineData(-0.1f, 0.25f)]
    public void The_ring_ignores_what_it_cannot_show(float value, float shown)
    {
        var thing = new SceneObject("Ring");
        thing.Add<Sprite>();
        QuadRadianAnim ring = thing.Add<QuadRadianAnim>();
        // A known value comes first, so that an ignored one shows: 1.5 and -0.1 leave the ring at
        // 0.25.
        ring.setCircleAngle(0.25f);
        ring.setCircleAngle(value);
        Assert.Equal(shown, ring.sprite.Fill, 0.001f);
    }

    /// <summary>
    /// Shows the screen before handing the controller back, so that the caller can go on to its
    /// shotPopup or rada.
    /// </summary>
    private T Opened<T>(T controller)
        where T : GuiController
    {
        screens.Show(controller);
        return controller;
    }
}
