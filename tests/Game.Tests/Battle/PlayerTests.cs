/*
 * Checks the player's view, damage, survival and walk between stand points. The tests build their
 * own ShootingRange, write limits, armour or wave data straight into the game's objects, act
 * through the player's methods, and let time go by with Pass where an effect needs it. Results are
 * read from the player, from the shared Gameplay and GuiManager instances, or from objects found
 * in the scene by name. The private Hit stands for a plain zombie blow.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

public class PlayerTests
{
    /// <summary>
    /// A wanted angle outside the range goes to the limit that is nearer round the circle. With 300
    /// to 420, the angle 100 is also 460, 40 past the upper limit but 200 short of the lower, so it
    /// gives 420. With 20 to 160, 355 is also -5, so it gives 20. An angle inside keeps its own
    /// form: 30 stays 30, though it lies in the range as 390.
    /// </summary>
    [Theory]
    [InlineData(300, 420, 100, 420)]
    [InlineData(300, 420, 250, 300)]
    [InlineData(300, 420, 30, 30)]
    [InlineData(300, 420, 350, 350)]
    [InlineData(20, 160, 170, 160)]
    [InlineData(20, 160, 5, 20)]
    [InlineData(20, 160, 355, 20)]
    [InlineData(-360, 360, 123, 123)]
    public void The_look_ends_at_the_limits_of_the_stand_point(float from, float to, float wanted, float looked)
    {
        using var range = new ShootingRange(2);
        range.Player.minimumX = from;
        range.Player.maximumX = to;
        Assert.Equal(looked, range.Player.ClampRotate(wanted));
        // A random angle is valid if the clamp leaves it as it is. Fifty draws make it likely that
        // a stray one shows up.
        Assert.All(Enumerable.Range(0, 50).Select(_ => range.Player.RandomValidAngle()), angle =>
            Assert.Equal(angle, range.Player.ClampRotate(angle))
        );
    }

    [Fact]
    public void The_view_follows_the_pointer_at_once_within_its_pitch_limits()
    {
        using var range = new ShootingRange(2);
        // 285 to 435 is 75 degrees to either side of straight ahead, across the 0/360 seam.
        range.Player.minimumX = 285f;
        range.Player.maximumX = 435f;
        range.Player.minimumY = -55f;
        range.Player.maximumY = 70f;
        range.Player.UpdateCamera(new Vector2(100f, 0f), SmoothType.SMOOTH_TYPE_1);
        // The goal is set within UpdateCamera itself, before any time has passed. The body turns
        // towards it afterwards.
        float goal = Angles.From(range.Player.destinationRot).Y;
        Assert.True(goal > 5f);
        range.Pass(0.07f);
        // After 0.07 seconds the body has made at least 95 percent of the turn and has not swung
        // past the goal.
        Assert.InRange(Angles.From(range.Player.Object.Rotation).Y, goal * 0.95f, goal);
        range.Player.UpdateCamera(new Vector2(0f, 9000f), SmoothType.SMOOTH_TYPE_1);
        // A pointer far up is held at maximumY. Looking up is a negative pitch, so 70 degrees
        // reads as 360 - 70 = 290.
        Assert.Equal(290f, Angles.From(range.Player.destinationRot).X, 0.1f);
    }

    /// <summary>A slow frame gathers a whole sweep of the hand.</summary>
    [Theory]
    [InlineData(285, 435, 60, 150, 75)]
    [InlineData(285, 435, 10, -120, 285)]
    [InlineData(30, 180, 170, 200, 180)]
    [InlineData(30, 180, 40, -200, 30)]
    [InlineData(0, 360, 350, 20, 10)]
    public void However_far_the_hand_sweeps_the_look_halts_at_the_first_limit(
        float from,
        float to,
        float before,
        float sweep,
        float after
    )
    {
        // Clamping the end angle alone would fail here. In 30 to 180, a sweep of 200 from 170 ends
        // at 370, which is 10 and nearer to 30, yet the look must halt at 180, the first limit on
        // its way. From 60 in 285 to 435 there are 15 degrees left, so a sweep of 150 ends at 435,
        // read as 75. A range of 0 to 360 has no limit: 350 plus 20 gives 10.
        using var range = new ShootingRange(2);
        (range.Player.minimumX, range.Player.maximumX) = (from, to);
        range.Player.Aim(Angles.ToRotation(0f, before));
        // Degrees turned for each unit of pointer travel, which depend on the performance level.
        // Dividing by it lets the rows above state their sweep in degrees.
        float scale = DeviceInfo.instance.performanceLevel == PerformanceLevel.High ? 0.18f : 0.2f;
        range.Player.UpdateCamera(new Vector2(sweep / scale, 0f), SmoothType.SMOOTH_TYPE_1);
        Assert.Equal(after, Angles.From(range.Player.destinationRot).Y, 0.1f);
    }

    [Fact]
    public void Armour_takes_its_share_until_it_breaks()
    {
        using var range = new ShootingRange(2);
        range.Game.userData.curArmor = 1;
        range.Game.userData.armor[1] = new InfoArmor { level = 1, durability = 20 };
        ArmorController armor = range.Player.armor!;
        // The armour is entered in userData before Init, and the two values below are written
        // after it, so the sums rest on 20 and 30 whatever Init has set.
        armor.Init();
        armor.totalArmor = 20;
        armor.upgradeArmorInfo!.percentReduce = 30;
        // 30 percent of 25 is 7.5, of which the armour takes the whole 7: durability falls from 20
        // to 13, and health loses 18, from 100 to 82.
        Hit(range, 25);
        Assert.Equal((82, 18, 13), (range.Player.curHP, range.Player.dameTake, range.Game.userData.armor[1].durability));
        Assert.Equal("Your armour takes part of each blow, and wears out.", NotifyText());
        // The message is closed so that the next check reads a new one and not this.
        GuiManager.instance.Notify.Close();
        Hit(range, 50); // 15 of 13 left: it breaks, and all of the blow is felt.
        Assert.Equal((32, 0), (range.Player.curHP, armor.currentArmor));
        Assert.Equal(LoadingTips.ArmourAdvice, NotifyText());
        GuiManager.instance.Notify.Close();
        Hit(range, 1);
        // Broken armour is not announced again at later blows.
        Assert.False(GuiManager.instance.Notify.IsOpen);

        static string NotifyText() => GuiManager.instance.Notify.Object.Below("Line")!.Get<Label>()!.Text;
    }

    [Fact]
    public void Nobody_is_hurt_after_the_victory()
    {
        using var range = new ShootingRange(2);
        Assert.True(Gameplay.instance.Secure());
        // Five times his health, so even a small part of the blow would show. The hit must not be
        // counted either.
        Hit(range, 500);
        Assert.Equal((100, 0), (range.Player.curHP, Gameplay.instance.CountPlayerBehit));
    }

    [Fact]
    public void Nobody_dies_while_immortal()
    {
        using var range = new ShootingRange(2);
        range.Player.Immortal();
        range.Pass(0.05f);
        Hit(range, 500);
        Assert.Equal((100, 0), (range.Player.curHP, Gameplay.instance.CountPlayerBehit));
        // Waits just beyond the time of grace. The same blow then kills, which shows that it was
        // the grace that held it off before.
        range.Pass(range.Player.timeImmortal + 0.1f);
        Hit(range, 500);
        Assert.True(range.Player.AlreadyDead());
        range.Player.aidKitCount = 1;
        // An aid kit does not raise the dead and is not used up by the attempt. Revive does, with
        // full health.
        range.Player.UseAidKid(null, null);
        Assert.Equal((0, 1), (range.Player.curHP, range.Player.aidKitCount));
        range.Player.Revive(isUseGrenades: false);
        Assert.Equal(100, range.Player.curHP);
    }

    /// <summary>The line would stand there for as long as he is bitten: it is said once a battle.</summary>
    [Fact]
    public void The_tutorial_lets_nobody_die_and_says_so_once()
    {
        using var range = new ShootingRange(2);
        range.Game.isShowFirstPlay = true;
        var shown = new List<int>();
        for (int second = 0; second < 90; second++)
        {
            range.Player.BeHit(1000, 0, null, null);
            range.Pass(1f);
            Assert.Equal(1, range.Player.curHP);
            if (Find.Named("BeginnersHint") != null)
            {
                shown.Add(second);
            }
        }

        // The hint must be there after the first blow, stay for some seconds and not return. The
        // last check proves that the seconds have no gap: if it stands in seconds 0 to 5, the
        // count is 6 and the last entry 5, but a return at second 40 would make the last entry 40.
        Assert.Equal(0, shown[0]);
        Assert.InRange(shown.Count, 5, 9);
        Assert.Equal(shown.Count - 1, shown[^1]);
    }

    [Fact]
    public void The_player_walks_to_the_next_stand_point_and_the_wave_begins_there()
    {
        using var range = new ShootingRange(2);
        var solids = new NavSolids();
        // The floor's top lies at height 0 and reaches from z = -10 to 30. The mesh has to be
        // baked and put to use before the walk starts, as the player finds his way on it.
        solids.AddFloor(new Vector3(0f, -0.5f, 10f), new Vector3(40f, 1f, 40f), Quaternion.Identity);
        Navigation.Use(NavMesh.Bake(solids, new NavSettings()));
        var stand = new ConfigPlayerPositionRecord
        {
            PosX = 4f,
            PosZ = 6f,
            RotateMinX = 10f,
            RotateMaxX = 90f,
        };
        Gameplay.instance.gamePlayWaves.Add(new GPWave { alert = true, remainZombie = 1 });
        Gameplay.instance.currWaveBattle = 0;
        // Single throws unless the HUD holds exactly one StencilAlert, so a missing or doubled
        // alert fails too.
        bool IsWaveAnnounced() => range.Hud.Object.GetAllBelow<StencilAlert>().Single().Text == "Alert";
        range.Player.MoveToNewPosition(stand, speed: 3f);
        range.Pass(0.5f);
        int bullets = range.Gun.curBullet;
        // Pulling the trigger on the way neither stops the walk nor costs a bullet.
        range.Player.Fire(true);
        Assert.Equal((PlayerController.ePlayerState.Move, bullets), (range.Player.currentPlayerState, range.Gun.curBullet));
        Assert.False(IsWaveAnnounced());
        // With the half second before, he has 3.5 seconds at speed 3, enough for a path of about
        // 10 units.
        range.Pass(3f);
        Assert.True(IsWaveAnnounced());
        Assert.Equal("A large wave is coming", Find.Named("Opening")!.Below("Goal")!.Get<Label>()!.Text);
        Assert.Equal(PlayerController.ePlayerState.Nomal, range.Player.currentPlayerState);
        Assert.True(
            Vector3.Distance(range.Player.getStandingPosition(), stand.position) < 0.6f,
            $"{range.Player.getStandingPosition()}"
        );
        // The limits of the new stand point hold once he is there: 90 is its RotateMaxX.
        Assert.Equal(90f, range.Player.maximumX);
    }

    private static void Hit(ShootingRange range, int damage) => range.Player.BeHit(damage, (int)ZombieModel.Homeless, null, null);
}
