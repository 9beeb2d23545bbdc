/*
 * Works real guns on a ShootingRange: a test presses the fire button of the HUD or calls the
 * GunController, lets frames pass, and reads the ammo, the hand status, the cameras or the spread.
 * Each test builds a range of its own and disposes of it at the end, so no ammo or status is
 * carried over. Times are checked with a margin on both sides, and where frames are counted, one
 * is a sixtieth of a second.
 */
using System.Numerics;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;

namespace SableFen.Game.Tests.Battle;

public class GunInHandTests
{
    private const int Pistol = 2,
        SubmachineGun = 1,
        Shotgun = 9;

    /// <summary>
    /// The reload time of each row is tested from both sides. For 1.5 s the clip is still empty
    /// about 1.3 s after the last shot and full at about 1.7 s.
    /// </summary>
    [Theory]
    [InlineData(Pistol, 1.5f)]
    [InlineData(SubmachineGun, 2.1f)]
    [InlineData(Shotgun, 2.8f)]
    public void A_gun_fires_at_its_rate_and_reloads_when_it_is_empty(int gun, float reload)
    {
        using var range = new ShootingRange(gun);
        int clip = range.Gun.clipSize;
        Assert.Equal(TwoHandStatus.Idle, range.Gun.handStatus);
        Assert.Equal(clip, range.Gun.curBullet);

        List<int> shots = [];
        int left = clip;
        // The limit of 1500 frames, 25 s, ends the loop for a gun that stops firing; the count of
        // shots then fails.
        for (int frame = 0; frame < 1500 && range.Gun.curBullet > 0; frame++)
        {
            // A finger that presses again whenever it may.
            range.Hud.OnFireBtnPressEvent(true);
            range.Step();
            // One entry for each frame in which the ammo fell. Two rounds gone in one frame would
            // leave a single entry, and the count below would not match the clip.
            if (range.Gun.curBullet < left)
            {
                left = range.Gun.curBullet;
                shots.Add(frame);
            }
        }

        Assert.Equal(clip, shots.Count);
        // The fire rate is in milliseconds between shots, so 100 means 6 frames. The mean over all
        // gaps is compared because one gap is always a whole number of frames: a rate of 110 is
        // 6.6 frames, and a gun that rounded each gap up to 7 would miss the tolerance of 0.2.
        Assert.Equal(range.Gun.fireRate / 1000f * 60f, (shots[^1] - shots[0]) / (clip - 1f), 0.2f);

        // Nobody asks for the reload. It must begin by itself once the clip is empty, also with
        // the finger lifted.
        range.Hud.OnFireBtnPressEvent(false);
        range.Pass(0.1f);
        Assert.Equal(TwoHandStatus.Reloading, range.Gun.handStatus);
        range.Pass(reload - 0.3f);
        Assert.Equal(0, range.Gun.curBullet);
        range.Pass(0.4f);
        Assert.Equal(clip, range.Gun.curBullet);
        Assert.Equal(TwoHandStatus.Idle, range.Gun.handStatus);
    }

    [Theory]
    [InlineData(60f)]
    [InlineData(30f)]
    [InlineData(15f)]
    public void A_gun_held_down_fires_as_often_at_fewer_frames_a_second(float frames)
    {
        using var range = new ShootingRange(SubmachineGun);
        int full = range.Gun.curBullet;
        range.Hud.OnFireBtnPressEvent(true);
        Run.Current.StepFor(2f, 1f / frames);
        // About 24 shots in 2 s is one in 83 ms. At 15 frames a second a frame lasts 67 ms, so a
        // gun that dropped the rest of each shot's time would fire only in every second frame, 15
        // times in all.
        Assert.InRange(full - range.Gun.curBullet, 23, 25);
    }

    /// <summary>What is left of a shot's time counts only for one that follows at once.</summary>
    [Fact]
    public void A_pause_saves_up_no_shots()
    {
        using var range = new ShootingRange(SubmachineGun);
        for (int burst = 0; burst < 5; burst++)
        {
            int before = range.Gun.curBullet;
            range.Hud.OnFireBtnPressEvent(true);
            // Long enough for one shot and too short for a second, unless the half second of rest
            // before it had been counted towards it.
            range.Pass(0.06f);
            range.Hud.OnFireBtnPressEvent(false);
            Assert.Equal(before - 1, range.Gun.curBullet);
            range.Pass(0.5f);
        }
    }

    [Fact]
    public void The_trigger_is_answered_in_its_frame_and_the_hit_comes_with_the_next()
    {
        using var range = new ShootingRange(Pistol);
        // A wide wall across the line of fire, its near face at 11.5 m, gives the shot something
        // to hit.
        range.Box(new(0f, 1.7f, 12f), new(6f, 4f, 1f), layer: 14);
        Gameplay battle = Gameplay.instance;
        range.Hud.OnFireBtnPressEvent(true);
        // Checked before any step: the flash has to start inside the call of the button event,
        // while the hit is not yet reported.
        Assert.True(range.Gun.effectFire[0].IsAlive);
        Assert.False(battle.IsShoted);
        range.Step();
        range.Step();
        Assert.True(battle.IsShoted);
    }

    [Fact]
    public void Swapped_guns_keep_their_ammo()
    {
        using var range = new ShootingRange(Pistol, Shotgun);
        range.Gun.Fire(true);
        // The shot has to be over before the guns are swapped.
        range.Pass(0.4f);
        int left = range.Gun.curBullet;
        range.Gun.ChangeGun();
        range.Pass(1.2f);
        Assert.Equal((Shotgun, TwoHandStatus.Idle), (range.Gun.gunID, range.Gun.handStatus));
        // The swap also turns round the order in the player's data, so the gun in hand is the one
        // in slot 0.
        Assert.Equal((Shotgun, Pistol), (range.Game.userData.equipedItems[0], range.Game.userData.equipedItems[1]));
        range.Gun.ChangeGun();
        range.Pass(1.2f);
        Assert.Equal((Pistol, left), (range.Gun.gunID, range.Gun.curBullet));
    }

    [Fact]
    public void A_grenade_ends_a_reload_leaves_the_hand_and_the_gun_comes_back()
    {
        using var range = new ShootingRange(Pistol);
        range.Player.grenadesCount = 1;
        // Three rounds make a reload possible, and 0.3 s is far less than the pistol needs for it.
        // The full clip seen right after the throw is asked for therefore comes from that call and
        // not from time passing.
        range.Gun.curBullet = 3;
        range.Gun.DoReload();
        range.Pass(0.3f);
        range.Player.ThrowGrenades(null);
        Assert.Equal(range.Gun.clipSize, range.Gun.curBullet);
        // Asked for twice with one grenade in stock: the count must end at 0 and not below.
        range.Player.ThrowGrenades(null);
        range.Pass(4f);
        Assert.Equal(0, range.Player.grenadesCount);
        Assert.Equal(TwoHandStatus.Idle, range.Gun.handStatus);
        Assert.True(range.Gun.GunCanFire());
    }

    /// <summary>Neither in the hand nor in the air does it hide what it is thrown at.</summary>
    [Fact]
    public void A_grenade_never_fills_the_view()
    {
        const float Height = 0.09f;
        using var range = new ShootingRange(Pistol);
        range.Player.grenadesCount = 1;
        range.Player.ThrowGrenades(null);
        SceneObject held = range.Gun.handModel.Get<Armature>()!.ObjectOn(HandsSkeleton.LeftHand);
        float largest = 0f;
        for (int frame = 0; frame < 120; frame++)
        {
            range.Pass(1f / 60f);
            if (range.Gun.grenadeModel.ActiveInScene)
            {
                // In the hand it is measured with the camera of the hands, in flight with the main
                // one, since each draws it with its own position and field of view.
                Measure(range.Gun.HandsCamera, held.ToWorldPoint(GunModel.GrenadeCentre));
            }

            if (Find.One<GrenadesController>() is { } thrown)
            {
                Measure(range.Player.mainCamera, thrown.Object.Position);
            }
        }

        // The lower bound matters too: the largest share starts at 0, so a grenade that was never
        // in view fails here.
        Assert.InRange(largest, 0.08f, 0.2f);

        void Measure(Camera eye, Vector3 at)
        {
            float distance = Vector3.Dot(at - eye.Object.Position, eye.Object.Forward);
            // What lies lower than 0.4 of its distance under the line of sight counts as out of
            // view.
            bool isSeen = Vector3.Dot(at - eye.Object.Position, eye.Object.Up) > -0.4f * distance;
            // Its height as a share of the view's height at that distance. Dividing by 360 turns
            // the full angle in degrees into half of it in radians. With 60 degrees at 0.5 m the
            // view is 0.577 m high, so the share is 0.16.
            float share = Height / (2f * distance * MathF.Tan(eye.FieldOfView * MathF.PI / 360f));
            largest = isSeen ? MathF.Max(largest, share) : largest;
        }
    }

    /// <summary>With every gun: it moves with the palm, whatever clips fade into each other, and all fingers touch it.</summary>
    [Theory]
    [MemberData(nameof(HandsTests.EveryGun), MemberType = typeof(HandsTests))]
    public void A_grenade_stays_in_the_hand_until_it_flies(int gun)
    {
        using var range = new ShootingRange(gun);
        range.Player.grenadesCount = 1;
        range.Player.ThrowGrenades(null);
        Assert.True(Run.Current.StepUntil(() => range.Gun.grenadeModel.ActiveInScene, 2f), "It is never taken.");
        // Both meshes follow one armature, and all their vertices name the left hand as first
        // bone. Hand and grenade thus move as one piece.
        Assert.Same(range.Gun.handModel.Get<Armature>(), range.Gun.grenadeModel.Get<SkinnedRenderer>()!.Armature);
        Assert.All([Guns.Grenade, range.Gun.handModel.Get<SkinnedRenderer>()!.Mesh!], mesh =>
            Assert.All(mesh.Data.Vertices, vertex =>
                Assert.Equal(HandsSkeleton.Shared.Index(HandsSkeleton.LeftHand), vertex.Bones.X)
            )
        );
        foreach (Vector3[] finger in Grenade.Hand.Fingers.Append(Grenade.Hand.Thumb))
        {
            // The finger points are in millimetres and are scaled to the mesh; the last one is the
            // tip. Its nearest vertex must be 3 to 22 mm away: closer and the finger sinks in,
            // farther and it hangs beside the grenade.
            Vector3 tip = finger[^1] * GunDesign.Millimetre;
            float gap = Guns.Grenade.Data.Vertices.Min(vertex => Vector3.Distance(vertex.Position, tip));
            Assert.InRange(gap, 0.003f, 0.022f);
        }
    }

    /// <summary>A shot through the scope, the bolt, the scope again; then a reload, after which it stays down.</summary>
    [Fact]
    public void The_scope_comes_down_for_the_bolt_and_for_a_reload()
    {
        using var range = new ShootingRange(GUNID.Sniper_AWM);
        float usual = range.Player.mainCamera.FieldOfView;
        // Steps through the time and joins the statuses in the order they appear, each stay once.
        // The status is read after a step, so one that begins and ends within a frame is not
        // listed.
        string Follow(float seconds)
        {
            var seen = new List<TwoHandStatus>();
            for (float time = 0f; time < seconds; time += 1f / 60f)
            {
                range.Step();
                if (seen.Count == 0 || seen[^1] != range.Gun.handStatus)
                {
                    seen.Add(range.Gun.handStatus);
                }
            }

            return string.Join(' ', seen);
        }

        range.Hud.BtnZoom();
        Assert.Equal("SniperZoomIn", Follow(1f));
        Assert.Equal((true, 11.4f), (range.Gun.isZoomIn, MathF.Round(range.Player.mainCamera.FieldOfView, 2)));
        // Pressed and released with no frame between; this must still give one shot.
        range.Hud.OnFireBtnPressEvent(true);
        range.Hud.OnFireBtnPressEvent(false);
        Assert.Equal("ShootStart SniperZoomOut SniperLoad SniperZoomIn", Follow(4f));
        range.Gun.DoReload();
        Assert.Equal("SniperZoomOut Reloading Idle", Follow(6f));
        // After the bolt the scope came up again, after the reload it must not: the list ends in
        // Idle and the view is back at its usual angle.
        Assert.Equal(
            (false, usual, range.Gun.clipSize),
            (range.Gun.isZoomIn, range.Player.mainCamera.FieldOfView, range.Gun.curBullet)
        );
        range.Gun.Fire(true);
        Assert.Equal("ShootStart SniperLoad Idle", Follow(3f));
    }

    [Fact]
    public void A_loop_for_the_last_hit_waits_until_the_present_clip_has_ended()
    {
        using var range = new ShootingRange(Pistol);
        ClipPlayer clips = range.Gun.gunLoader!.gunModel!.Get<ClipPlayer>()!;
        range.Gun.PlayGunAnimation(GunAnimIdx.GunReload);
        range.Gun.PlayGunSetLastHit(GunAnimIdx.GunShootStart);
        range.Pass(0.5f);
        Assert.False(clips.IsPlayingClip(nameof(GunAnimIdx.GunShootStart)));
        // This ends 2.5 s after the reload clip does, so a following clip that is shorter and ran
        // only once would be found stopped.
        range.Pass(clips.LengthOf(nameof(GunAnimIdx.GunReload)) + 2f);
        Assert.True(clips.IsPlayingClip(nameof(GunAnimIdx.GunShootStart)));
    }

    [Fact]
    public void The_spread_grows_while_a_gun_is_held_down_and_closes_when_it_rests()
    {
        using var range = new ShootingRange(SubmachineGun);
        GunController gun = range.Gun;
        range.Hud.OnFireBtnPressEvent(true);
        range.Pass(0.4f);
        Assert.InRange(gun.curAccuracy, 25f, 50f);
        range.Pass(1f);
        Assert.InRange(gun.curAccuracy, 93f, 100f);
        // The accuracy is a percentage of the widest radius: at 95 the spread is 0.95 of
        // maxRadius.
        Assert.Equal(gun.maxRadius * gun.curAccuracy / 100f, gun.curRadius, 1e-3f);
        range.Hud.OnFireBtnPressEvent(false);
        // The spread closes by alphaDownRadius points a second, so the quotient is the time for 50
        // points: from about 97 down to the middle of the range below. The next 60 points are more
        // than is left, and the value must stop at exactly 0.
        range.Pass(0.2f + (50f / gun.alphaDownRadius));
        Assert.InRange(gun.curAccuracy, 30f, 70f);
        range.Pass(60f / gun.alphaDownRadius);
        Assert.Equal(0f, gun.curAccuracy);
    }
}
