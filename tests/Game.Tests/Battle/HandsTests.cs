/*
 * Presses keys at many moments of another action and checks what the hands, the clip, the gun and
 * the stocks have come to. A test builds its own ShootingRange, asks for something through the Hud
 * or straight from the gun or the player, lets game time run with Pass, and compares the outcome.
 * The loops keep one range for all their moments, so a round has to end with the hands at rest, or
 * the next one starts in the middle of something.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Tests.Battle;

/// <summary>One thing is asked of the hands at any moment of another.</summary>
public sealed class HandsTests
{
    private const float Frame = 1f / 60f;

    /// <summary>
    /// Gun ids, as ShootingRange takes them and gunID gives them back.
    /// </summary>
    private const int SubmachineGun = 1,
        MachineGun = 11,
        Rifle = 10;

    /// <summary>
    /// Bursts of 5 to 19 frames, about 0.08 to 0.32 s, so that the reload is asked for at different
    /// points between two shots.
    /// </summary>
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
            // The button is still down here. The reload must have begun within this half second
            // and must not have given way to fire again.
            range.Pass(0.5f);
            Assert.True(range.Gun.handStatus == TwoHandStatus.Reloading, $"{range.Gun.handStatus} after {frames} frames");
            // Released before the long wait: with the button down, shots after the reload would
            // leave the clip short of clipSize.
            range.Hud.OnFireBtnPressEvent(false);
            range.Pass(7f);
            Assert.Equal((TwoHandStatus.Idle, range.Gun.clipSize), (range.Gun.handStatus, range.Gun.curBullet));
        }
    }

    /// <summary>It would take seconds in which he cannot shoot, for nothing. A key that waits for the hands is no exception.</summary>
    [Fact]
    public void A_full_clip_is_not_reloaded()
    {
        using var range = new ShootingRange(SubmachineGun);
        // The range hands over a full clip, so this press must leave the hands Idle.
        range.Hud.ReloadBtnOnClick();
        range.Pass(0.2f);
        Assert.Equal(TwoHandStatus.Idle, range.Gun.handStatus);
        // One missing bullet is enough for the same key to work.
        range.Gun.curBullet--;
        range.Hud.ReloadBtnOnClick();
        range.Pass(0.2f);
        Assert.Equal(TwoHandStatus.Reloading, range.Gun.handStatus);
        // Comes 0.2 s into the reload. Were the press kept for later, a second reload would follow
        // on a full clip; one still running after 6 s shows as a status other than Idle.
        range.Hud.ReloadBtnOnClick();
        range.Pass(6f);
        Assert.Equal((TwoHandStatus.Idle, range.Gun.clipSize), (range.Gun.handStatus, range.Gun.curBullet));
    }

    [Fact]
    public void The_reload_key_does_not_glow_over_a_clip_that_fills_itself()
    {
        using var range = new ShootingRange(SubmachineGun);
        VSystem.instance.curBoostItemUsed[(int)BoostItems.NeverReload] = true;
        SceneObject glow = Find.Named("ReloadBtn")!.Child("Hint")!;
        // Low enough for the hint to glow first, without which its absence at the end would prove
        // nothing.
        range.Gun.curBullet = 1;
        range.Pass(0.2f);
        Assert.True(glow.Active);
        // Fire uses up the last bullet, and the boost has to fill the clip with no reload asked
        // for. The hint must be gone by 0.3 s after the release.
        range.Hud.OnFireBtnPressEvent(true);
        range.Pass(0.3f);
        range.Hud.OnFireBtnPressEvent(false);
        range.Pass(0.3f);
        Assert.False(glow.Active, $"{range.Gun.curBullet} of {range.Gun.clipSize}");
    }

    /// <summary>
    /// The ids have gaps: 6 and 19 to 38 are not among them. Another gun is tested only once its id
    /// stands here.
    /// </summary>
    public static TheoryData<int> EveryGun => [1, 2, 3, 4, 5, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 39, 40, 41];

    /// <summary>Grenade, aid kit and gun change, at twelve moments of a burst. Whoever holds the button fires on afterwards.</summary>
    [Theory]
    [MemberData(nameof(EveryGun))]
    public void A_key_pressed_while_firing_acts_after_the_shot(int gun)
    {
        // The second gun must differ from the first, or a change could not be told by gunID.
        int other = gun == 2 ? 1 : 2;
        using var range = new ShootingRange(gun, other);
        // Faults are gathered and not asserted at once, so one run names all the moments that
        // fail.
        List<string> lost = [];
        for (int moment = 0; moment < 12; moment++)
        {
            (range.Player.grenadesCount, range.Player.aidKitCount, range.Player.curHP) = (1, 1, 10);
            range.Gun.curBullet = range.Gun.clipSize;
            range.Hud.OnFireBtnPressEvent(true);
            // From 0.5 s to about 0.91 s into the burst, in steps that are no round fraction of a
            // second.
            range.Pass(0.5f + moment * 0.037f);
            // Both keys in the same instant, with fire held. The hands can do one thing at a time,
            // so neither request may push out the other; 4.5 s has to be enough for both.
            range.Hud.BtnGrenadesOnClick();
            range.Hud.BtnAidKitOnClick();
            range.Pass(4.5f);
            if ((range.Player.grenadesCount, range.Player.aidKitCount) != (0, 0))
            {
                lost.Add($"{moment}: grenades {range.Player.grenadesCount}, kits {range.Player.aidKitCount}");
            }

            int shots = Gameplay.instance.numberOfShootedAmmo;
            // Ends at the first new shot and gives up after 6 s. Guns that cannot hold fire are
            // let off below, since a held button need not bring them another shot.
            for (float time = 0f; time < 6f && Gameplay.instance.numberOfShootedAmmo == shots; time += 0.1f)
            {
                range.Pass(0.1f);
            }

            if (range.Gun.canHoldFire && Gameplay.instance.numberOfShootedAmmo == shots)
            {
                lost.Add($"{moment}: {range.Gun.handStatus}, and no shot any more");
            }

            int held = range.Gun.gunID;
            range.Hud.BtnChangeGunOnClick();
            range.Pass(3f);
            if (range.Gun.gunID == held)
            {
                lost.Add($"{moment}: the same gun");
            }

            range.Hud.OnFireBtnPressEvent(false);
            range.Pass(4f);
            // Back to the gun under test for the next moment. Six changes at most, so a change
            // that never leads there ends in the assert below and not in an endless loop.
            for (int slot = 0; slot < 6 && range.Gun.gunID != gun; slot++)
            {
                range.Gun.ChangeGun();
                range.Pass(2f);
            }

            range.Pass(6f); // An empty one is loaded first.
            Assert.Equal((gun, TwoHandStatus.Idle), (range.Gun.gunID, range.Gun.handStatus));
        }

        Assert.True(lost.Count == 0, string.Join('\n', lost));
    }

    [Fact]
    public void Through_the_scope_too()
    {
        using var range = new ShootingRange(GUNID.Sniper_AWM);
        for (float time = 0.05f; time < 3f; time += 0.2f)
        {
            range.Player.grenadesCount = 1;
            range.Gun.curBullet = 5;
            range.Hud.BtnZoom();
            range.Pass(1f);
            range.Gun.Fire(true);
            range.Pass(time);
            range.Hud.BtnGrenadesOnClick();
            range.Pass(7f);
            // The throw may interrupt the aim, but the scope must be up again afterwards.
            Assert.Equal((0, true), (range.Player.grenadesCount, range.Gun.isZoomIn));
            // BtnZoom toggles. This press takes the scope down, so that the one at the start of
            // the next round raises it.
            range.Hud.BtnZoom();
            range.Pass(2f);
        }
    }

    /// <summary>The finger stays on the button: no roar without shots, and fire again on arrival.</summary>
    [Theory]
    [MemberData(nameof(EveryGun))]
    public void Nobody_fires_on_his_way_to_the_next_stand(int gun)
    {
        using var range = new ShootingRange(gun);
        range.Hud.OnFireBtnPressEvent(true);
        range.Pass(0.8f);
        range.Player.isMoving = false;
        range.Player.MoveToNewPosition(new ConfigPlayerPositionRecord { PosZ = 8f }, 2f);
        range.Pass(1.5f);
        // He must still be under way, or the checks below would say nothing about walking.
        Assert.Equal(PlayerController.ePlayerState.Move, range.Player.currentPlayerState);
        // Counted only 1.5 s after he set out, so shots that ended the burst do not matter.
        int shots = Gameplay.instance.numberOfShootedAmmo;
        Assert.False(range.Gun.isShooting(), $"{range.Gun.handStatus}");
        range.Pass(1f);
        Assert.False(range.Gun.isShooting());
        Assert.Equal(shots, Gameplay.instance.numberOfShootedAmmo);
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
            // The throw may cut the reload short, but 4 s later the clip must be full all the same
            // and the gun model back in view.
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
    public void A_reload_pressed_at_any_moment_of_a_throw_follows_it()
    {
        using var range = new ShootingRange(SubmachineGun);
        for (float time = 0.05f; time < 3f; time += 0.1f)
        {
            // Two in stock, so that the second press would have something to throw. One must be
            // left.
            range.Player.grenadesCount = 2;
            range.Gun.curBullet = 3;
            range.Hud.BtnGrenadesOnClick();
            range.Pass(0.1f);
            range.Hud.BtnGrenadesOnClick(); // Twice by mistake: one flies.
            range.Pass(time);
            range.Hud.ReloadBtnOnClick();
            range.Pass(6f);
            Assert.Equal(
                (1, TwoHandStatus.Idle, range.Gun.clipSize),
                (range.Player.grenadesCount, range.Gun.handStatus, range.Gun.curBullet)
            );
        }
    }

    [Fact]
    public void Keys_pressed_while_a_gun_comes_up_act_after_it()
    {
        using var range = new ShootingRange(SubmachineGun, Rifle);
        // Changes the gun, stops at the first step in which it comes up, and presses the key
        // there. The 6 s let both the rise and the key's action end.
        void Raise(Action press)
        {
            range.Gun.ChangeGun();
            Assert.True(Run.Current.StepUntil(() => range.Gun.handStatus == TwoHandStatus.BringGunUp, 3f));
            range.Gun.curBullet = 3;
            press();
            range.Pass(6f);
        }

        range.Player.grenadesCount = 1;
        Raise(range.Hud.BtnGrenadesOnClick);
        Assert.Equal(0, range.Player.grenadesCount);
        Raise(range.Hud.ReloadBtnOnClick);
        Assert.Equal(range.Gun.clipSize, range.Gun.curBullet);
        Raise(range.Hud.BtnChangeGunOnClick);
        // The range starts with the submachine gun. The three raises bring rifle, submachine gun,
        // rifle, and the key pressed during the last leads back to the submachine gun.
        Assert.Equal(SubmachineGun, range.Gun.gunID);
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
            // Long enough for a scope that rises again by itself after the shot to be caught.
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
            // No second BtnZoom follows: the reload itself has to lower the scope. Were it left
            // up, the next round's press would lower it instead of raising it.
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
        // The loop below takes about 165 s of game time, which this outlasts.
        range.Hud.worldOpsTimeRemaining = 1000f;
        ModSlot slot = ModManager.Instance.modSlots[0];
        (slot.slotstatus, slot.modid, slot.modlevel) = (SlotStatus.Equip, (int)ModType.InstantReload, 40f);
        range.Gun.curBullet = 3;
        range.Gun.DoReload();
        // Compared before any time has passed, as the clip must be full within the call itself.
        Assert.Equal(range.Gun.clipSize, range.Gun.curBullet);
        range.Pass(1.5f);
        Assert.Equal(TwoHandStatus.Idle, range.Gun.handStatus);

        for (float time = 0.05f; time < 2.5f; time += 0.08f)
        {
            range.Player.grenadesCount = 1;
            range.Player.ThrowGrenades(null);
            range.Pass(time);
            // Asked for from 0.05 to about 2.45 s into the throw. The grenade must still leave,
            // and the gun must be in view and at rest afterwards.
            range.Gun.DoReload();
            range.Pass(4f);
            Assert.Equal(
                (0, TwoHandStatus.Idle, true),
                (range.Player.grenadesCount, range.Gun.handStatus, range.Gun.gunLoader!.gunModel!.ActiveInScene)
            );
        }
    }
}
