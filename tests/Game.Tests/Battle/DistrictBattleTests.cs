/*
 * Plays whole campaign missions on stepped time and checks how they end, where the turn button
 * leads, where throwers stand and how the scenery is set. Each test calls Enter to load a battle,
 * steps Run.Current until a condition holds or a time has passed, and then reads the shared battle
 * state through System.player, Gameplay.instance and Find.All. Where a test uses a TestServer, it
 * is connected before Enter and kept until the test ends. Conditions given to StepUntil may also
 * act, since they run again and again while the battle goes on.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle;

/// <summary>Missions of the later districts, each downloaded and fought where it is set.</summary>
public sealed class DistrictBattleTests(ITestOutputHelper output) : CampaignBattle
{
    /// <summary>Toads that burst at the player count for the goal and in the result, so they count beside the picture too.</summary>
    [Fact]
    public void Kills_are_one_number_in_the_battle_and_in_its_result()
    {
        using var server = new TestServer();
        server.Connect(Run.Current);
        Enter(3104, plays: false);
        // The test has killed nobody up to here, so this first death came about without it. The
        // kill that follows is the test's own, and the two must add up in one number.
        Assert.True(Run.Current.StepUntil(() => BattleTally.Current.Deaths > 0, 60f));
        Living[0].Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
        // The label is read with no step after the kill, so it must change at once. It is compared
        // with the tally and not with a fixed count, as several may have died by then.
        Assert.Equal($"{BattleTally.Current.Deaths} kills", GuiManager.instance.comboController.combo!.kills.Text);
    }

    /// <summary>
    /// Each row holds the mission, the number of different posts the player must stand at, and the
    /// sights that must turn up on the way, parted by spaces.
    /// </summary>
    [Theory]
    [InlineData(2103, 1, "")] // Rafters in the underpass.
    [InlineData(2111, 1, "nitrogen")]
    [InlineData(2204, 3, "door nitrogen")]
    [InlineData(2205, 1, "cutscene")] // The Butcher.
    [InlineData(4104, 2, "tube")]
    [InlineData(3111, 2, "")]
    [InlineData(3204, 3, "raised")]
    [InlineData(3115, 1, "")] // The Quarryman.
    [InlineData(3205, 1, "cutscene")] // The Queen.
    [InlineData(4201, 2, "nitrogen")]
    [InlineData(4114, 2, "")]
    [InlineData(5106, 1, "")]
    [InlineData(5111, 1, "")] // Rafters in the dispensary.
    [InlineData(5202, 1, "nitrogen")] // From the lift.
    [InlineData(5204, 1, "tube")]
    [InlineData(5205, 1, "")] // The Troll in the hospital.
    [InlineData(6104, 2, "")]
    [InlineData(6107, 1, "")] // Hounds at gates.
    [InlineData(6115, 1, "")] // The Troll in the yard.
    [InlineData(6203, 1, "")] // Edith.
    [InlineData(6110, 1, "")] // The drowned, who break no shutter.
    [InlineData(6204, 1, "")] // Down the chapel's steps.
    [InlineData(6205, 1, "")] // The Stevedore.
    [InlineData(4205, 1, "cutscene")] // The Eel.
    public void A_mission_is_won_with_what_its_place_holds(int battle, int posts, string expected)
    {
        using var server = new TestServer();
        server.Connect(Run.Current);

        // The last district's rifle aims at bodies by itself, never at the Queen's root.
        Enter(battle, loaded: () => Arm(Balance.Design.Districts.Get(battle == 3205 ? 4 : 6).Rifle));
        // Doors and tubes leave the scene when they are used up, so their number at the start is
        // kept and a later drop counts as the sight.
        int doors = Find.All<ObjTrainDoor>().Count,
            tubes = Find.All<ObjTube>().Count;
        // A set of post indices, so coming back to a post does not count twice.
        var stands = new HashSet<int>();
        var seen = new HashSet<string>();
        void See(string what, bool isSo) => seen.Add(isSo ? what : "");
        bool isOver = Run.Current.StepUntil(
            () =>
            {
                // Refilled at each check, so that damage does not add up over a long mission and
                // the result depends on getting through the waves.
                System.player!.curHP = System.player.maxHP;
                stands.Add(System.player.newpos!.PosIndex);
                // Searching the whole scene is left to every twentieth frame. A sight must
                // therefore last that long to be noticed for certain, while the post above is
                // noted at each check.
                if (Clock.Frame % 20 == 0)
                {
                    See("door", Find.All<ObjTrainDoor>().Count < doors);
                    See("tube", Find.All<ObjTube>().Count < tubes);
                    // Both the lift and the height of the body itself must exceed 5 cm, so neither
                    // a raised floor nor a lift without effect is enough.
                    See(
                        "raised",
                        Find.All<ZombieHieghtController>().Any(walker => walker.Lift > 0.05f && walker.Object.Position.Y > 0.05f)
                    );
                    See(
                        "nitrogen",
                        Find.All<ControlDynamicObject>().Any(tank => tank.typeDynamicObject == eTypeDynamicObject.LiquidNitrogen)
                    );
                }

                // A decided battle goes on until the boss has finished falling. The pattern is
                // also false while there is no Gameplay instance.
                return Gameplay.instance is { IsDecided: true, IsBossFalling: false };
            },
            400f
        );
        See("cutscene", Gameplay.instance.isPlayCutScene);
        output.WriteLine($"{battle}: {Clock.Time:F0} s, seen {string.Join(' ', seen)}");
        // Running out of the 400 seconds fails just as a lost battle does. The message counts
        // waves from one and leaves out zombies 200 m or more from the origin.
        Assert.True(
            isOver && System.isWin,
            $"Wave {Gameplay.instance.currWaveBattle + 1}, at {System.player!.Object.Position}; left: {string.Join(' ', Find.All<ZombieBase>().Select(zombie => zombie.Object.Position).Where(at => at.Length() < 200f))}"
        );
        // A post too many fails as well as one too few.
        Assert.Equal(posts, stands.Count);
        // The first argument is the larger set: each expected sight must have been seen, and
        // further ones do no harm.
        Assert.Subset(seen, expected.Split(' ').ToHashSet());
    }

    /// <summary>
    /// Each number is the heading after one more tap. In "20 90 20" the third tap comes back to the
    /// first view, which shows that the round closes.
    /// </summary>
    [Theory]
    [InlineData(2102, "20 90 20")]
    [InlineData(5106, "70 8 70")]
    [InlineData(6107, "174 112 174")]
    [InlineData(6110, "133 78 133")]
    [InlineData(4101, "235 180 106 0 235")]
    public void The_turn_button_leads_through_the_views_of_the_post(int battle, string headings)
    {
        using var server = new TestServer();
        server.Connect(Run.Current);
        Enter(battle, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted && System.player!.canBeRotated, 20f));
        PlayerController player = System.player!;
        Assert.True(MainUIEvent.Instance!.Object.Child("Corners/Supplies/SwitchBtn")!.Active);
        foreach (float heading in headings.Split(' ').Select(float.Parse))
        {
            MainUIEvent.Instance.SwitchBtnOnClick();
            // The turn takes time, and the camera's limits are tried only after it.
            Pass(0.6f);
            player.UpdateCamera(new Vector2(0.5f, 0f), SmoothType.SMOOTH_TYPE_NORMAL); // The limits must allow the view.
            Pass(0.2f);
            // The remainder folds the difference into -180 to 180 degrees, so 359.5 against a
            // heading of 0 gives -0.5 and passes.
            Assert.Equal(0f, MathF.IEEERemainder(player.Object.LocalAngles.Y - heading, 360f), 1f);
        }
    }

    [Fact]
    public void Who_throws_from_where_he_appears_stands_apart_from_the_others()
    {
        using var server = new TestServer();
        server.Connect(Run.Current);
        Enter(5103, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 20f));
        // Enough health to outlast the whole wait, since nothing refills it here.
        System.player!.maxHP = System.player.curHP = 100_000;
        // Clears the field at each step before it counts. While currWaveBattle is 0 everybody is
        // struck for all his health, later only those without attackAfterAppear, so the throwers
        // gather until three are there.
        bool IsThere()
        {
            Living
                .FindAll(zombie => Gameplay.instance.currWaveBattle < 1 || !zombie.attackAfterAppear)
                .ForEach(zombie => zombie.ReduceHPBySkill(AnimSkill.Fire, zombie.curTotalHP));
            return Living.Count(zombie => zombie.attackAfterAppear) == 3;
        }

        Assert.True(Run.Current.StepUntil(IsThere, 90f));
        Vector3[] places = [.. Living.Where(zombie => zombie.attackAfterAppear).Select(zombie => zombie.Object.Position)];
        // Each is compared with the next and the last with the first. For three places these are
        // all the pairs; for more they would not be.
        for (int i = 0; i < places.Length; i++)
        {
            Assert.True(Vector3.Distance(places[i], places[(i + 1) % places.Length]) > 0.8f, string.Join(' ', places));
        }
    }

    [Fact]
    public void The_other_turn_rules_go_to_and_fro()
    {
        Enter(1102, plays: false);
        Pass(1f);
        MainUIEvent hud = MainUIEvent.Instance!;
        var three = new Game.Config.SwitchDirectionConfig
        {
            L = 20f,
            M = 90f,
            R = 160f,
        };
        // Puts the player at the end of his turn at once, so no time need pass between taps. Each
        // tap starts from the heading the one before it left.
        float After(Action tap)
        {
            tap();
            System.player!.Object.Rotation = System.player.destinationRot;
            return MathF.Round(System.player.Object.LocalAngles.Y);
        }

        // The taps swing from the middle to the right, back through the middle to the left and
        // again to the middle, instead of jumping from one end to the other.
        Assert.Equal(
            [90f, 160f, 90f, 20f, 90f],
            Enumerable.Range(0, 5).Select(_ => After(() => hud.SwitchBtnFor3Dir(three))).ToArray()
        );
        // One more tap of the swing, whose result is not checked, moves him off the middle before
        // the other two rules are tried.
        After(() => hud.SwitchBtnFor3Dir(three));
        Assert.Equal(
            [20f, 180f, 0f],
            [After(() => hud.SwitchBtnFor2Dir(three)), After(hud.SwitchBtnFor360Map), After(hud.SwitchBtnFor360Map)]
        );
        // A full turn of 360 must give the same index as 0.
        Assert.Equal([1, 2, 0, 1], ((float[])[0f, 106f, 235f, 360f]).Select(MainUIEvent.GetIndexForRightRotate));
    }

    [Theory]
    [InlineData(2305, 0.8f, 0f, true, 0.3f)]
    [InlineData(4303, 0f, 0.8f, false, 1f)]
    public void The_grid_and_the_optional_props_follow_the_first_post_and_the_light_the_mission(
        int battle,
        float stepX,
        float stepZ,
        bool isBlockShown,
        float lamps
    )
    {
        using var server = new TestServer();
        server.Connect(Run.Current);
        Enter(battle, plays: false);
        Pass(1f);
        PlayerController player = System.player!;
        Vector3 stand = player.Object.Position;
        // Both steps are asked for before any time passes, and the expected 0.8 m is their sum.
        player.StepFoward();
        player.StepFoward();
        Pass(1f);
        Assert.Equal(0f, Vector3.Distance(stand + new Vector3(stepX, 0f, stepZ), player.Object.Position), 0.01f);
        // The search takes in hidden objects, because in one of the two missions the block must be
        // found switched off.
        Assert.Equal(isBlockShown, Find.Named("SaltmarketStation")!.GetBelow<CustomByPlayerPos>(hidden: true)!.Object.Active);
        Assert.All(Find.All<PointLight>().Where(lamp => lamp.IsBaked), lamp => Assert.Equal(lamps, lamp.Strength));
    }

    /// <summary>
    /// The condition is never true, so the battle runs for the whole time; the false that comes
    /// back means nothing here.
    /// </summary>
    private static void Pass(float seconds) => Run.Current.StepUntil(() => false, seconds);
}
