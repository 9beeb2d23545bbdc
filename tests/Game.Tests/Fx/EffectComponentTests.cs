/*
 * Runs small effect components through simulated time and checks what they show at chosen moments.
 * The constructor loads the splash scene, then a test builds an object or takes a template, steps
 * Run.Current and reads the component's state. The waits inside a test add up, so changing one
 * StepFor shifts the later checks of that test too.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Fx.Sequences;
using SableFen.Game.Tests.Config;

namespace SableFen.Game.Tests.Fx;

/// <summary>The small components that run by themselves, on the templates that carry them.</summary>
public sealed class EffectComponentTests : GameTables
{
    public EffectComponentTests() => Scenes.Load((int)SceneID.Splash);

    [Fact]
    public void A_boss_leaves_a_fire_on_the_ground_a_second_bang_and_rising_lights()
    {
        var boss = new SceneObject("Boss") { LocalPosition = new Vector3(0f, 2f, 0f) };
        // The delay is 1 s, so the wait of 1.1 s below leaves a tenth for whole steps.
        SC_EF_LoadEF_01 end = boss.Add<SC_EF_LoadEF_01>(made => made.DelayEffect1 = 1f);
        end.LeaveRemains(boss);
        end.batAanim = true;
        Assert.True(Run.Current.StepUntil(() => boss.Children.Count > 0, 1.1f));
        PointLight glow = boss.GetBelow<PointLight>()!;
        SceneObject wisp = boss.GetBelow<UpParticleUI>()!.Object,
            whirl = boss.GetBelow<MyRotation>()!.Object;

        Run.Current.StepFor(0.25f);
        // The boss stands at height 2, yet the fire must lie at 0.1: its height comes from the
        // ground and not from its parent.
        Assert.Equal(0.1f, boss.Below("Ground")!.Position.Y, 0.001f);
        Assert.Equal(0f, glow.Strength);
        Assert.Null(boss.GetBelow<SC_EF_DisWakeUp_01>());

        Run.Current.StepFor(0.75f);
        Assert.InRange(glow.Strength, 7.2f, 8.2f);
        // One second after the remains appeared, so the range means a turn of about 70 degrees a
        // second.
        Assert.InRange(Clip.Angle(Quaternion.Identity, whirl.LocalRotation), 66f, 74f);
        Assert.All(boss.GetBelow<SC_EF_DisWakeUp_01>()!.Object.GetAllBelow<ParticleSystem>(), layer =>
            Assert.True(layer.DrawOrder > 5)
        );

        // The slowest flies for 2.86 s, and is gone for 0.4 s.
        Run.Current.StepFor(1.7f);
        Assert.True(wisp.Position.Y > 3.5f, $"{wisp.Position}");
        // Counted from the remains, the three checks fall at 2.7 s, 3.05 s and 3.45 s: before the
        // end at 2.86 s, inside the gap that lasts until 3.26 s, and after it.
        Run.Current.StepFor(0.35f);
        Assert.False(wisp.Active);
        Run.Current.StepFor(0.4f);
        Assert.True(wisp.Active && wisp.Position.Y < 1f, $"{wisp.Position}");
        boss.Active = false;
        Assert.Empty(boss.GetAllBelow<PointLight>(hidden: true));
    }

    /// <summary>On the side of a leaning post its marks would stand upright in the air.</summary>
    [Theory]
    [InlineData(0f, true)]
    [InlineData(80f, false)]
    public void Blood_marks_only_what_is_level(float leans, bool isMarked)
    {
        new SceneObject("Post")
        {
            Position = new Vector3(0f, 0.5f, 0f),
            LocalAngles = new Vector3(leans, 0f, 0f),
            Layer = GlobalLayers.Ground,
        }.Add<BoxCollider>(box => box.Size = new Vector3(1f, 0.2f, 4f));
        SceneObject burst = EffectPoolManager.instance.SpawnEff(ZombieEffect.HeadBurst)!;
        burst.Position = new Vector3(0f, 1.5f, 0f);
        Run.Current.Step();
        // The pattern is also false when no "Decals" object exists, so the leaning case passes
        // whether the marks are empty or were never made.
        Assert.Equal(isMarked, Find.Named("Decals")?.Get<ParticleSystem>() is { Particles.Length: > 0 });
    }

    [Fact]
    public void A_fire_spits_again_and_again_with_pauses()
    {
        ParticleSystem embers = Templates.Create(Smoulders.FireSparks)!.GetBelow<ParticleSystem>()!;
        Assert.False(Run.Current.StepUntil(() => embers.IsAlive, 2.4f));
        for (int time = 0; time < 3; time++)
        {
            Assert.True(Run.Current.StepUntil(() => embers.Particles.Length > 0, 7.6f));
            Assert.True(Run.Current.StepUntil(() => !embers.IsAlive, 1.6f));
        }
    }

    [Fact]
    public void A_hurt_mark_at_an_unknown_place_shows_where_the_last_one_did()
    {
        SEF_PlayerBehit_01 hurt = Templates.Create(PlayerHurt.Path)!.Get<SEF_PlayerBehit_01>()!;
        hurt.Play(3);
        Run.Current.StepFor(3f);
        hurt.Play(7);
        Run.Current.Step();
        // Place 3 is pos4, and 7 must leave it there. A single particle shows that the second call
        // drew its mark and nothing is left of the first.
        Assert.Equal((hurt.pos4, 1), (hurt.MainParO.LocalPosition, hurt.MainPar.Particles.Length));
    }

    [Fact]
    public void Three_quick_changes_of_a_slider_tick_once()
    {
        SoundProcssBar bar = new SceneObject("Slider").Add<SoundProcssBar>();
        Run.Current.Step();
        int Playing() => Find.All<SoundSource>().Count(source => source.IsPlaying);
        // Counted before the first change, so that sources already playing do not matter.
        int before = Playing();
        for (int change = 0; change < 3; change++)
        {
            bar.OnSliderChange();
            // A change restarts the wait. Counted from the first one, the tick would come inside
            // this loop, which lasts 0.24 s, as it is due at most 0.18 s after a change.
            Run.Current.StepFor(0.08f);
            Assert.Equal(before, Playing());
        }

        Assert.True(Run.Current.StepUntil(() => Playing() == before + 1, 0.1f));
        Assert.True(Run.Current.StepUntil(() => Playing() == before, 1f));
        Assert.False(Run.Current.StepUntil(() => Playing() > before, 1f));
    }

    [Theory]
    [InlineData(SplineRenderer.AnimType.Linear, 0f, 0.25f, 0.75f)]
    [InlineData(SplineRenderer.AnimType.Linear, 2f, 0.65f, 0.8f)]
    [InlineData(SplineRenderer.AnimType.Pingpong, 2f, 0.7f, 0.6f)]
    public void An_outline_closes_round_its_size_and_its_dashes_march(
        SplineRenderer.AnimType type,
        float speed,
        float seconds,
        float offset
    )
    {
        SplineRenderer line = new SceneObject("Outline").Add<SplineRenderer>(made => (made.animType, made.speed) = (type, speed));
        line.Reset(new Vector3(100f, 0f, 40f));
        Assert.Equal([new(-50f, 20f), new(50f, 20f), new(50f, -20f), new Vector2(-50f, -20f)], line.Points);
        (line.step, line.Test) = (40, true);
        Run.Current.StepFor(seconds);
        Assert.Equal(offset, line.texOffset, 0.08f);
        // The way round is 280, which 40 points share at 7 on average. The modulo also measures
        // the gap from the last point back to the first, so an open outline fails.
        Assert.All(Enumerable.Range(0, 40), i =>
            Assert.InRange(Vector2.Distance(line.Points[i], line.Points[(i + 1) % 40]), 6f, 9f)
        );
    }
}
