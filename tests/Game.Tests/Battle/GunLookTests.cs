/*
 * Checks what is seen of a gun: the material and effects of its skin, its flash and tracers, its
 * mount, its muzzles and the steps of its scope. A skin is read from the player's data when the
 * gun is set up, so a test stores the skin first and then calls Init again. Effects are looked for
 * in the scene or below the gun after a shot, at frame lengths the test picks. The last test needs
 * no gun, only a Run and a bare UI root.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Fx;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Tests.Battle;

/// <summary>Skins, gloves and muzzles of the gun in hand.</summary>
public sealed class GunLookTests
{
    private const int Horn = 16;

    /// <summary>
    /// Skin 99 stands for one that has no look of its own: the gun must keep the common material
    /// and burst nothing.
    /// </summary>
    [Theory]
    [InlineData(10, 4, true, false)]
    [InlineData(10, 1, false, false)]
    [InlineData(GUNID.GrenadeLauncher, 1, true, false)]
    [InlineData(GUNID.GrenadeLauncher, 2, false, true)]
    [InlineData(GUNID.GrenadeLauncher, 99, false, false)]
    public void A_skin_chooses_material_and_burst(int gun, int skin, bool isGolden, bool bursts)
    {
        using var range = new ShootingRange(gun);
        // Skins are stored under the picture name of the gun and not under its id. CurrentIndex
        // picks the one that is worn.
        range.Game.userData.gunSkinData[ConfigManager.instance.configItem.GetPicNameFromID(gun)!] = new SkinData(
            gun,
            skin,
            new() { [skin] = 99 }
        )
        {
            CurrentIndex = skin,
        };
        range.Gun.Init(0, first: true);
        range.Hud.FireDoneEvent();
        // Golden is recognised by any material other than the one that plain guns share.
        Assert.Equal(isGolden, range.Gun.gunLoader!.gunModel!.Get<SkinnedRenderer>()!.Material != Guns.Material);
        Assert.Equal(bursts, Find.All<Eff_BulletBurst_Skin>().Count > 0);
        // Whatever burst there was must have removed itself from the scene after this time.
        range.Pass(2.2f);
        Assert.Empty(Find.All<Eff_BulletBurst_Skin>());
    }

    /// <summary>A scrap of it in the scope's picture looks like a fire far down the street.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_flash_is_seen_from_behind_the_gun_and_not_through_its_scope(bool isScoped)
    {
        using var range = new ShootingRange(GUNID.Sniper_AWM);
        if (isScoped)
        {
            range.Hud.BtnZoom();
        }

        // The zoom takes time; the shot must come when the scope's view is fully up or surely
        // down.
        range.Pass(2f);
        Assert.Equal(isScoped, range.Gun.isZoomCam);
        range.Hud.OnFireBtnPressEvent(true);
        range.Step();
        List<ParticleSystem> fire = [.. range.Gun.Object.GetAllBelow<ParticleSystem>().Where(system => system.IsAlive)];
        // Needed before the next check, which an empty list would pass.
        Assert.NotEmpty(fire);
        // Visibility is judged by layers: no camera that is switched on may draw the flash while
        // the scope is up, and at least one must do so otherwise.
        Assert.All(fire, system => Assert.Equal(!isScoped, Camera.All.Any(eye => eye.On && eye.Sees(system.Object.Layer))));
    }

    [Theory]
    [InlineData(0, ParticleAtlas.Spot)]
    [InlineData(1, ParticleAtlas.Frost)]
    [InlineData(2, ParticleAtlas.Spot)]
    [InlineData(3, ParticleAtlas.Spark)]
    public void The_horns_rings_take_the_skins_material_and_its_shot_jolts_the_view(int skin, int cell)
    {
        using var range = new ShootingRange(Horn);
        // The key is written out here and must be the picture name under which this gun's skins
        // are looked up.
        range.Game.userData.gunSkinData["Sound Breaker"] = new SkinData(Horn, skin, []);
        range.Gun.Init(0, first: true);
        Assert.Equal(cell, range.Gun.gunLoader!.gunModel!.GetBelow<EF_GunSoundRing_01>()!.Object.Get<ParticleSystem>()!.Cell);
        range.Gun.SimulateFire();
        range.Pass(0.1f);
        Assert.True(ImageEffects.Current.RadialBlur > 0f);
        range.Pass(0.3f);
        // The jolt must end at exactly 0 within 0.4 s of the shot, or the picture would stay
        // blurred.
        Assert.Equal(0f, ImageEffects.Current.RadialBlur);
    }

    [Fact]
    public void No_shot_leaves_while_the_bolt_is_worked_and_the_scope_also_zooms_in_steps()
    {
        using var range = new ShootingRange(GUNID.Sniper_AWM);
        GunController gun = range.Gun;
        range.Pass(1f);
        gun.Fire(true);
        Assert.True(Run.Current.StepUntil(() => gun.handStatus == TwoHandStatus.SniperLoad, 3f));
        // Asked for in the middle of the bolt's work. Only the first shot may be missing from the
        // clip.
        gun.Fire(true);
        Assert.Equal(gun.clipSize - 1, gun.curBullet);

        range.Hud.SetZoomValue(0.5f);
        range.Pass(3f);
        // Half zoom makes aiming 7.5 times slower. This is read before the loop below changes the
        // view.
        Assert.Equal(range.Game.userData.sensitivity / 7.5f, gun.UpdateSensitivity(), 1e-4f);
        foreach (float view in (float[])[14f, 4f, 3f])
        {
            // One call is one step, and the three views must come in this order.
            gun.ZoomCamera();
            Assert.Equal(view, range.Player.mainCamera.FieldOfView, 1e-3f);
        }
    }

    [Fact]
    public void Each_gun_brings_its_own_mount_and_muzzles()
    {
        using var range = new ShootingRange(GUNID.TwoMuzzles, GUNID.LeftHanded, 8);
        GunController gun = range.Gun;
        // The two muzzles lie about 4 cm apart.
        Assert.Equal(0.042f, (gun.obFire2!.Position - gun.obFire.Position).Length(), 0.002f);

        gun.ChangeGun();
        range.Pass(1.5f);
        // The second muzzle of the gun before must be gone, or shots would still start from it.
        Assert.Null(gun.obFire2);
        Assert.Same(gun.gunModelL, gun.gunLoader!.gunModel!.Parent);
        Assert.True(gun.obFire.Position.X < 0);

        gun.ChangeGun();
        range.Pass(1.5f);
        // The third gun has six barrels. If they are drawn evenly at random, 99 draws miss one of
        // them less than once in ten million runs.
        Assert.Equal(6, Enumerable.Range(0, 99).Select(_ => gun.GetPosGunBarrel()).Distinct().Count());
    }

    /// <summary>One frame lasts longer than the flash.</summary>
    [Fact]
    public void In_slow_frames_the_flash_is_seen_for_one()
    {
        const float Frame = 0.25f;
        using var range = new ShootingRange(9);
        GunController gun = range.Gun;
        // Posted, the press is handled inside the step, so the shot and the long frame fall
        // together. The flash must last through this step although its time is shorter, and be
        // gone after the next.
        Run.Current.Post(() => range.Hud.OnFireBtnPressEvent(true));
        Run.Current.Step(Frame);
        Assert.Contains(gun.effectFire, flash => flash.Particles.Length > 0);
        Assert.True(gun.lightEffect.On);
        Run.Current.Step(Frame);
        Assert.DoesNotContain(gun.effectFire, flash => flash.Particles.Length > 0);
    }

    /// <summary>It begins at the muzzle a frame after the shot. In slow frames it looks like a second one.</summary>
    [Theory]
    [InlineData(1f / 60f, true)]
    [InlineData(0.25f, false)]
    public void A_tracer_is_seen_unless_the_flash_is_long_gone(float frame, bool isSeen)
    {
        using var range = new ShootingRange(9);
        range.Zombie(new Vector3(0f, 0f, 20f));
        ParticleSystem tracer = ParticleEffects.instance.effBulletTrail.Get<Eff_BulletTrail>()!.trail;
        Run.Current.Post(() => range.Hud.OnFireBtnPressEvent(true));
        bool wasSeen = false;
        for (int i = 0; i < 4; i++)
        {
            Run.Current.Step(frame);
            // Gathered over all four frames, since the tracer may be there in only one of them.
            wasSeen |= tracer.Particles.Length > 0;
        }

        Assert.Equal(isSeen, wasSeen);
    }

    [Fact]
    public void Standing_tracers_take_a_target_each_and_go_out()
    {
        using var range = new ShootingRange(GUNID.MP5);
        SceneObject tracer = ParticleEffects.instance.effBulletTrail;
        // Lines on hidden objects are searched too, and only those switched on are counted.
        int Shown() => tracer.GetAllBelow<LineRenderer>(hidden: true).Count(line => line.On);
        // Two shots in the same frame. If the second took over the line of the first, only one
        // would be lit after the step.
        tracer.Get<Eff_BulletTrail>()!.Emit(new(0, 0, 9), 9, 300, 0.05f, false, isPvP: true);
        tracer.Get<Eff_BulletTrail>()!.Emit(new(1, 0, 9), 9, 300, 0.05f, false, isPvP: true);
        range.Step();
        Assert.Equal(2, Shown());
        range.Step();
        Assert.Equal(0, Shown());
    }

    [Fact]
    public void A_survey_row_lights_as_many_stars_as_were_chosen_last()
    {
        using var run = new Run(new RunSettings());
        QuestionSniper row = QuestionSniper.Add(UiRoot.Create("Survey").Object, "Row", new Area(0, 0, 500, 40));
        // The choices go down on purpose: after 3 the choice of 1 has to put two stars out, and 6
        // clears the row.
        foreach ((string click, int stars) in ((string, int)[])[("3", 3), ("1", 1), ("6", 0)])
        {
            row.OnBtnUncheckClick(click);
            Assert.Equal((stars, stars), (row.score, row.btnUncheck.Count(mark => mark.Object.Active)));
        }
    }
}
