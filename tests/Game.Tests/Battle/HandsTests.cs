using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Battle;

/// <summary>One thing is asked of the hands at any moment of another.</summary>
public sealed class HandsTests
{
    private const float Frame = 1f / 60f;

    private const int SubmachineGun = 1,
        MachineGun = 11,
        Rifle = 10;

    [Theory]
    [InlineData(SubmachineGun)]
    [InlineData(Rifle)]
    [InlineData(MachineGun)]
    public void A_reload_comes_at_once_while_fire_is_held(int gun)
    {
        using var range = new ShootingRange(gun);
        for (int frames = 5; frames < 20; frames++)
        {
            range.Hud.OnFireBtnPressEvent(true);
            range.Pass(frames * Frame);
            range.Gun.DoReload();
            range.Pass(0.5f);
            Assert.True(range.Gun.handStatus == TwoHandStatus.Reloading, $"{range.Gun.handStatus} after {frames} frames");
            range.Hud.OnFireBtnPressEvent(false);
            range.Pass(7f);
            Assert.Equal((TwoHandStatus.Idle, range.Gun.clipSize), (range.Gun.handStatus, range.Gun.curBullet));
        }
    }

    [Fact]
    public void A_grenade_flies_at_any_moment_of_a_reload()
    {
        using var range = new ShootingRange(SubmachineGun);
        for (float time = 0.02f; time < 2.3f; time += 0.04f)
        {
            range.Player.grenadesCount = 1;
            range.Gun.curBullet = 3;
            range.Gun.DoReload();
            range.Pass(time);
            range.Player.ThrowGrenades(null);
            range.Pass(4f);
            Assert.Equal(
                (0, TwoHandStatus.Idle, range.Gun.clipSize, true),
                (
                    range.Player.grenadesCount,
                    range.Gun.handStatus,
                    range.Gun.curBullet,
                    range.Gun.gunLoader!.gunModel!.ActiveInScene
                )
            );
        }
    }

    [Fact]
    public void The_scope_comes_down_for_good_at_any_moment_after_a_shot()
    {
        using var range = new ShootingRange(GUNID.Sniper_AWM);
        for (float time = 0.05f; time < 2.5f; time += 0.15f)
        {
            range.Gun.curBullet = 5;
            range.Hud.BtnZoom();
            range.Pass(1f);
            range.Gun.Fire(true);
            range.Pass(time);
            range.Hud.BtnZoom();
            range.Pass(4f);
            Assert.True(
                range.Gun is { handStatus: TwoHandStatus.Idle, isZoomIn: false },
                $"{range.Gun.handStatus} after {time} s"
            );
        }
    }

    [Fact]
    public void A_reload_at_any_moment_of_the_scopes_rise_leaves_it_down()
    {
        using var range = new ShootingRange(GUNID.Sniper_AWM);
        for (int frames = 1; frames < 60; frames += 2)
        {
            range.Gun.curBullet = 1;
            range.Hud.BtnZoom();
            range.Pass(frames * Frame);
            range.Gun.DoReload();
            range.Pass(6f);
            Assert.True(
                range.Gun is { handStatus: TwoHandStatus.Idle, isZoomIn: false } && range.Gun.curBullet == range.Gun.clipSize,
                $"{range.Gun.handStatus} after {frames} frames"
            );
        }
    }

    /// <summary>The mod works in World Ops only.</summary>
    [Theory]
    [InlineData(SubmachineGun)]
    [InlineData(MachineGun)]
    public void An_instant_reload_waits_for_a_throw_and_leaves_the_gun_at_rest(int gun)
    {
        using var range = new ShootingRange(gun);
        range.Game.regionManager.curRegion.curMissionType = RegionMissionType.WorldOps;
        range.Hud.worldOpsTimeRemaining = 1000f;
        ModSlot slot = ModManager.Instance.modSlots[0];
        (slot.slotstatus, slot.modid, slot.modlevel) = (SlotStatus.Equip, (int)ModType.InstantReload, 40f);
        range.Gun.curBullet = 3;
        range.Gun.DoReload();
        Assert.Equal(range.Gun.clipSize, range.Gun.curBullet);
        range.Pass(1.5f);
        Assert.Equal(TwoHandStatus.Idle, range.Gun.handStatus);

        for (float time = 0.05f; time < 2.5f; time += 0.08f)
        {
            range.Player.grenadesCount = 1;
            range.Player.ThrowGrenades(null);
            range.Pass(time);
            range.Gun.DoReload();
            range.Pass(4f);
            Assert.Equal(
                (0, TwoHandStatus.Idle, true),
                (range.Player.grenadesCount, range.Gun.handStatus, range.Gun.gunLoader!.gunModel!.ActiveInScene)
            );
        }
    }
}
