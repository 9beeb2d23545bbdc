/*
 * Checks what a drone's shots count for and where the drone hovers in the player's view. The tests
 * on counting and damage need no drone: they hand a zombie's head a hit with a damage of its own,
 * which marks the shot as not the player's. The tests on hovering create a real drone, configure
 * it, place it above the player and let it settle before they sample its position every 0.05
 * seconds. A ShootingRange supplies the player, the gun and the passing of time, and is disposed
 * at the end of each test.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

public class DroneTests
{
    /// <summary>
    /// Id by which the drone's configuration is looked up, at level 1.
    /// </summary>
    private const int Gull = 11;

    /// <summary>The same deadly shot at a head, by the player and by his drone.</summary>
    [Theory]
    [InlineData(null, 1, VDefine.HEAD_KILL_CASH)]
    [InlineData(100000, 0, 0)]
    public void Only_the_players_own_head_shots_are_counted_and_paid(int? byDrone, int headShots, int cash)
    {
        using var range = new ShootingRange(2);
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 10f), health: 0.01f);
        Vector3 head = zombie.headCollider!.colliderNodes[0].GetWorldCenter();
        // With null the gun's own damage applies and the shot is the player's; a number makes it
        // the drone's.
        zombie.headPart!.BeHit(head, Vector3.UnitZ, freezeBySkin: false, byDrone);
        range.Pass(0.2f);
        BattleTally tally = BattleTally.Current;
        Assert.Equal(1, tally.zombieKilled);
        // Despite its name, tally.headShots is compared with the cash paid, and the count is read
        // from Gameplay. The drone's kill leaves both at 0, though it still counts as a kill
        // above.
        Assert.Equal((headShots, cash), (Gameplay.instance.CounterHeadShotPerBattle, tally.headShots));
        Assert.Equal(headShots, tally.headShotContinuously);
    }

    [Fact]
    public void Its_shot_does_its_own_damage_and_is_critical_when_the_players_would_be()
    {
        using var range = new ShootingRange(2);
        range.Game.missiontype = MissionType.Normal;
        range.Game.userData.showDamageType = (int)eShowDamage.IsCrit;
        // The chance belongs to the player's gun, yet it must decide about the drone's shot as
        // well.
        range.Gun.fatalPercent = 100f;
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 10f), health: 1000f);
        Vector3 head = zombie.headCollider!.colliderNodes[0].GetWorldCenter();
        zombie.headPart!.BeHit(head, Vector3.UnitZ, freezeBySkin: false, otherDamage: 1000);
        Label shown = Assert.Single(Find.All<ShowDamage>()).Object.Get<Label>()!;
        // The number must stay within about a tenth of the 1000 handed in. Damage taken from the
        // gun, or doubled for the critical hit, would fall outside.
        Assert.InRange(int.Parse(shown.Text), 900, 1099);
    }

    /// <summary>It fights what the player aims at, and leaves him the view of it.</summary>
    [Fact]
    public void It_hovers_beside_the_aim()
    {
        using var range = new ShootingRange(2);
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 12f), health: 1000f);
        // The zombie is listed in a wave as well as placed on the range, so that code going
        // through gamePlayWaves finds it.
        Gameplay.instance.gamePlayWaves.Add(new GPWave { zombieList = [new ZombieSpawned { zombieBase = zombie }] });
        Drone drone = Templates.Create("Prefab/Drone/Drone_Gull")!.Get<Drone>()!;
        drone.setConfig(ConfigManager.instance.configModDrone.GetModConfigByIdLevel(Gull, 1)!);
        drone.PlaceAt(range.Player.Object.Position + Vector3.UnitY * 2f);
        // Time to take up its place, so that the way there is not counted.
        range.Pass(4f);
        int before = drone.bullets,
            inTheWay = 0,
            shots = 0;
        // 600 samples of 0.05 seconds make half a minute.
        for (int i = 0; i < 600; i++)
        {
            range.Pass(0.05f);
            // A fall in the bullets counts as shots. A refill makes the difference negative, as
            // from 2 to 30, and adds nothing.
            shots += Math.Max(0, before - drone.bullets);
            before = drone.bullets;
            SceneObject eye = range.Player.cameraAnim.Object;
            Vector3 away = Vector3.Normalize(drone.Object.Position - eye.Position);
            // In the way means within 4 degrees of the middle of the view, measured from the eye
            // and not from the player's feet.
            inTheWay += Vector3.Dot(away, eye.Forward) > MathF.Cos(float.DegreesToRadians(4f)) ? 1 : 0;
        }

        Assert.InRange(shots, 20, 100);
        Assert.InRange(inTheWay, 0, 30); // It may cross from one side to the other.
    }

    /// <summary>
    /// The player stands, turns at once and turns slowly. What he aims at and the clocks along the upper edge stay free, and most
    /// of the time he sees his companion.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, false)]
    [InlineData(1024, 768, false)]
    [InlineData(1280, 720, true)]
    [InlineData(1024, 768, true)]
    public void It_covers_neither_the_aim_nor_the_clock_wherever_the_player_looks(int width, int height, bool fights)
    {
        using var range = new ShootingRange(2);
        // The shape of the picture is set before the drone exists, so it settles in the view that
        // is measured.
        Display.Resize(width, height);
        if (fights)
        {
            ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 12f), health: 1000f);
            Gameplay.instance.gamePlayWaves.Add(new GPWave { zombieList = [new ZombieSpawned { zombieBase = zombie }] });
        }

        Drone drone = Templates.Create("Prefab/Drone/Drone_Gull")!.Get<Drone>()!;
        drone.setConfig(ConfigManager.instance.configModDrone.GetModConfigByIdLevel(Gull, 1)!);
        drone.PlaceAt(range.Player.Object.Position + Vector3.UnitY * 2f);
        range.Pass(4f);
        int frames = 0,
            onAim = 0,
            onClock = 0,
            seen = 0;
        float heading = 0f;
        // Degrees to turn and the seconds to do it in: rests, sudden turns and slow ones. They add
        // up to zero, so he ends as he began.
        foreach (
            (float turn, float seconds) in new[]
            {
                (0f, 6f),
                (25f, 0.2f),
                (0f, 6f),
                (-50f, 0.3f),
                (0f, 6f),
                (50f, 5f),
                (-25f, 4f),
            }
        )
        {
            for (float time = 0f; time < seconds; time += 0.05f, frames++)
            {
                // Spreads the turn evenly: 25 degrees in 0.2 seconds are 6.25 a step.
                heading += turn * 0.05f / seconds;
                float angle = float.DegreesToRadians(heading);
                // A heading of 0 looks along Z and one of 90 along X.
                range.AimAt(range.Player.Object.Position + new Vector3(MathF.Sin(angle), 0f, MathF.Cos(angle)));
                range.Pass(0.05f);
                (Vector2 middle, Vector2 half) = InView(range.Player.mainCamera, drone);
                // Measured in half heights, the side edges lie at width / height: 1.78 for 1280 by
                // 720 and 1.33 for 1024 by 768.
                bool isInWidth = MathF.Abs(middle.X) < (float)width / height;
                onAim += MathF.Abs(middle.X) < half.X + 0.2f && MathF.Abs(middle.Y) < half.Y + 0.2f ? 1 : 0;
                // The clocks take the strip above 0.74. The hull covers it when its upper edge
                // reaches in while its middle is still below the top of the picture.
                onClock += isInWidth && middle.Y < 1f && middle.Y + half.Y > 0.74f ? 1 : 0;
                seen += isInWidth && MathF.Abs(middle.Y) < 1f ? 1 : 0;
            }
        }

        // The turns last 27.5 seconds, about 550 moments: some 27 may cover the aim and 16 the
        // clock, and in 385 he must see it.
        Assert.True(
            onAim <= frames * 0.05f && onClock <= frames * 0.03f && seen >= frames * 0.7f,
            $"Of {frames} moments it covered the aim in {onAim} and the clock in {onClock}, and was seen in {seen}."
        );
    }

    /// <summary>Middle and half the size of its hull, in half heights of the view.</summary>
    private static (Vector2 Middle, Vector2 Half) InView(Camera eye, Drone drone)
    {
        Vector3 away = drone.Object.Position - eye.Object.Position;
        // Size shrinks with the depth along the view, not with the plain distance. At 60 degrees
        // and a depth of 2 m the scale is 0.87, so the half width of 0.3 m becomes 0.26.
        float ahead = Vector3.Dot(away, eye.Object.Forward),
            scale = 1f / (MathF.Tan(float.DegreesToRadians(eye.FieldOfView / 2f)) * MathF.Max(ahead, 0.01f));
        // Behind the eye the projection would mirror it into the picture. A middle at 9 lies
        // outside either shape, so it counts neither as covering nor as seen.
        return ahead <= 0f
            ? (new Vector2(9f), Vector2.Zero)
            : (
                new Vector2(Vector3.Dot(away, eye.Object.Right), Vector3.Dot(away, eye.Object.Up)) * scale,
                new Vector2(0.3f, 0.15f) * scale
            );
    }
}
