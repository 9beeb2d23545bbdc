/*
 * Checks that the camera keeps a dead boss in the picture, for each campaign mission that has a
 * boss and a region row. One test lays the boss at many places and plays only the closing film
 * there; the other kills him in the running battle and follows the view until the result appears.
 * Both start with Meet, which replaces the mission's waves by the boss alone, and both collect
 * what Framing finds wrong with the projected point.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Battle;

/// <summary>What the player sees from a boss's last hit to the result: him.</summary>
public sealed class BossEndTests : CampaignBattle
{
    private const int Gate = 7;

    private const float Breast = 1f;

    public static TheoryData<int> Missions => MissionsWhere(IsBossBattle);

    [Theory]
    [MemberData(nameof(Missions))]
    public void The_view_turns_to_wherever_he_has_fallen(int mission)
    {
        using var server = new TestServer();
        server.Connect(Run.Current);
        ZombieBase boss = Meet(mission);
        PlayerController player = System.player!;
        List<string> faults = [];

        // The Queen dies where she hangs, and the next test films that.
        Vector3[] places = [.. boss is ZombieQueen ? [] : PlacesToDie(player)];
        // Guards against passing with no place tried, should the filter in PlacesToDie leave none.
        Assert.True(boss is ZombieQueen || places.Length > 0);
        foreach (Vector3 place in places)
        {
            // Degrees by which the player looks past the body when the film begins, so that the
            // camera must turn from either side or not at all.
            foreach (float aside in (float[])[-40f, 0f, 70f])
            {
                string where = $"dead at {place:0.0}, looking {aside} beside him";
                faults.AddRange(Watch(boss, place, aside).Select(fault => $"{where}: {fault}"));
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory]
    [MemberData(nameof(Missions))]
    public void From_his_last_hit_on_all_eyes_are_on_him(int mission)
    {
        using var server = new TestServer();
        server.Connect(Run.Current);
        ZombieBase boss = Meet(mission);
        PlayerController player = System.player!;
        // He is killed only once his immunity is over, and is given four more seconds after it.
        Assert.True(Run.Current.StepUntil(() => !boss.isImmune(), 30f));
        Run.Current.StepFor(4f);
        LookAside(player, boss.Object.Position, -45f);
        boss.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
        // Taken at the moment of death and kept: the view is measured against this point, wherever
        // the body moves afterwards.
        Vector3 fallen = boss.Object.Position + Vector3.UnitY * Breast;
        // Time for the view to turn from 45 degrees aside before it is judged.
        Run.Current.StepFor(0.8f);
        List<string> faults = [];
        // Stops at the first fault, as a view that has lost him would repeat it at every step.
        while (!Gameplay.instance.IsFinale && faults.Count == 0)
        {
            faults.AddRange(Framing(fallen, 0.25f));
            // Plays a player who goes on dragging the view sideways; the picture must hold him all
            // the same.
            player.UpdateCamera(new Vector2(50f, 0f), SmoothType.SMOOTH_TYPE_NORMAL);
            Run.Current.Step(0.05f);
        }

        faults.AddRange(Film(() => Gameplay.instance.showwingame, fallen));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// Region gives null for a mission without a row, despite its signature, and such missions are
    /// left out here.
    /// </summary>
    private static bool IsBossBattle(BattleConfig battle) => battle.bossID > 0 && Region(battle.battleInfoID) != null;

    private static RegionMissionConfig Region(int mission) =>
        Tables.configRegionMission.records.Find(row => row.BattleId == mission)!;

    /// <summary>The mission with its boss alone.</summary>
    private ZombieBase Meet(int mission)
    {
        BattleConfig battle = Tables.ConfigBattleCampaign.records.Find(row => row.battleInfoID == mission)!;
        // Written before Enter, so that the battle starts with this wave. The gate moves on by 8
        // for each player position: 7 for the first, 15 for the second, 23 for the third.
        Write(
            "ConfigMissionRegion_5.13",
            [
                string.Join('\t', new ConfigMission().ColumnNames),
                $"1\t{battle.missionID}\t1\t0\t{battle.bossID}\t1\t{Gate + (battle.PlayerPos - 1) * 8}\t2.5\t0\t9\t1.2\t0\t\t\t10\t0",
            ]
        );
        TestBundles.UseZombiePacks();
        Enter(mission, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.boss is { IsRunning: true }, 30f), "The boss does not come.");
        // Enough health that the boss does not end the battle by killing the player while the test
        // waits.
        System.player!.maxHP = System.player.curHP = 1000000;
        return System.boss!;
    }

    /// <summary>On the ground before the player, near and far, where he can be shot.</summary>
    private static IEnumerable<Vector3> PlacesToDie(PlayerController player) =>
        from distance in (float[])[3.5f, 8f, 14f, 22f]
        from bearing in (float[])[-35f, 0f, 35f]
        let ahead = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(0f, player.PlayerRotationDefaltY + bearing))
        let place = player.getStandingPosition() + ahead * distance
        where Navigation.Nearest(place, 0.5f, out Vector3 _) && player.CanFace(place)
        where LineOfSight.IsOpen(player.Object.Position, place + Vector3.UnitY * Breast)
        select place;

    /// <summary>
    /// Sets the present and the destined rotation alike, so that no turn between them is left to
    /// run. Only yaw is kept; the view is level.
    /// </summary>
    private static void LookAside(PlayerController player, Vector3 place, float degrees)
    {
        float yaw = Angles.From(Angles.LookRotation(place - player.Object.Position)).Y + degrees;
        player.Object.Rotation = player.destinationRot = Angles.ToRotation(0f, yaw);
    }

    /// <summary>
    /// Plays the film once for a body at this place and returns the faults. The boss and Gameplay
    /// stay switched off afterwards, and the next call just moves him.
    /// </summary>
    private static List<string> Watch(ZombieBase boss, Vector3 place, float aside)
    {
        Gameplay.instance.On = false;
        boss.On = false;
        boss.Object.Position = place;
        // If his body's centre lies 0.5 m to the right of the place, he is moved 0.5 m to the
        // left. Height is left out, or he would sink by the height of his centre.
        boss.Object.Position += (place - boss.BodyCentre) with { Y = 0f }; // Some have their bodies beside their own places.
        LookAside(System.player!, place, aside);
        SceneObject shot = Templates.Create("CutScene/AfterBoss")!;
        System.player!.Object.Active = false;
        Timeline film = shot.Get<Timeline>()!;
        film.Play();
        List<string> faults = Film(() => !film.IsPlaying, place + Vector3.UnitY * Breast);
        // The last picture is held to a wider margin than the film before it, 0.2 instead of 0.1.
        faults.AddRange(Framing(place + Vector3.UnitY * Breast, 0.2f));
        shot.Destroy();
        System.player.Object.Active = true;
        return faults;
    }

    /// <param name="fallen">In the picture up to the last shot, once the camera has turned to him.</param>
    private static List<string> Film(Func<bool> hasEnded, Vector3 fallen)
    {
        // Seconds granted to the camera for turning to him; until then nothing is judged.
        const float Turns = 1.3f;
        float began = Clock.Time;
        List<string> faults = [];
        while (!hasEnded())
        {
            Run.Current.Step(0.1f);
            if (Clock.Time > began + Turns)
            {
                faults.AddRange(Framing(fallen, 0.1f));
            }
        }

        return faults;
    }

    /// <summary>
    /// Yields one fault or none. An edge of 0.25 demands that the point lie between 0.25 and 0.75
    /// both across and up. Z must be positive, since a point behind the camera can also project
    /// into that range.
    /// </summary>
    private static IEnumerable<string> Framing(Vector3 point, float edge)
    {
        Vector3 seen = Camera.Main!.ToViewport(point);
        return seen.Z > 0f && seen.X > edge && seen.X < 1f - edge && seen.Y > edge && seen.Y < 1f - edge
            ? []
            : [$"he is seen at {seen:0.00}"];
    }
}
