using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;

namespace SableFen.Game.Tests.Battle;

public class GunInHandTests
{
    private const int Pistol = 2, SubmachineGun = 1, Shotgun = 9;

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
        for (int frame = 0; frame < 1500 && range.Gun.curBullet > 0; frame++)
        {
            // A finger that presses again whenever it may.
            range.Hud.OnFireBtnPressEvent(true);
            range.Step();
            if (range.Gun.curBullet < left)
            {
                left = range.Gun.curBullet;
                shots.Add(frame);
            }
        }

        // Guns fire on whole frames.
        float pause = MathF.Ceiling((range.Gun.fireRate / 1000f * 60f) - 0.01f);
        Assert.Equal(clip, shots.Count);
        Assert.InRange((shots[^1] - shots[0]) / (clip - 1f), pause - 0.2f, pause + 1.1f);

        range.Hud.OnFireBtnPressEvent(false);
        range.Pass(0.1f);
        Assert.Equal(TwoHandStatus.Reloading, range.Gun.handStatus);
        range.Pass(reload - 0.3f);
        Assert.Equal(0, range.Gun.curBullet);
        range.Pass(0.4f);
        Assert.Equal(clip, range.Gun.curBullet);
        Assert.Equal(TwoHandStatus.Idle, range.Gun.handStatus);
    }

    [Fact]
    public void The_trigger_is_answered_in_its_frame_and_the_hit_comes_with_the_next()
    {
        using var range = new ShootingRange(Pistol);
        range.Box(new(0f, 1.7f, 12f), new(6f, 4f, 1f), layer: 14);
        Gameplay battle = Gameplay.instance;
        range.Hud.OnFireBtnPressEvent(true);
        Assert.True(range.Gun.effectFire[0].IsAlive);
        Assert.False(battle.IsShoted);
        range.Step();
        range.Step();
        Assert.True(battle.IsShoted);
    }

    [Fact]
    public void Guns_change_places_and_keep_their_bullets()
    {
        using var range = new ShootingRange(Pistol, Shotgun);
        range.Gun.Fire(true);
        range.Pass(0.4f);
        int left = range.Gun.curBullet;
        range.Gun.ChangeGun();
        range.Pass(1.2f);
        Assert.Equal((Shotgun, TwoHandStatus.Idle), (range.Gun.gunID, range.Gun.handStatus));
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
        range.Gun.curBullet = 3;
        range.Gun.DoReload();
        range.Pass(0.3f);
        range.Player.ThrowGrenades(null);
        Assert.Equal(range.Gun.clipSize, range.Gun.curBullet);
        range.Player.ThrowGrenades(null);
        range.Pass(4f);
        Assert.Equal(0, range.Player.grenadesCount);
        Assert.Equal(TwoHandStatus.Idle, range.Gun.handStatus);
        Assert.True(range.Gun.GunCanFire());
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
        Assert.Equal(gun.maxRadius * gun.curAccuracy / 100f, gun.curRadius, 1e-3f);
        range.Hud.OnFireBtnPressEvent(false);
        range.Pass(0.2f + (50f / gun.alphaDownRadius));
        Assert.InRange(gun.curAccuracy, 30f, 70f);
        range.Pass(60f / gun.alphaDownRadius);
        Assert.Equal(0f, gun.curAccuracy);
    }
}
