/*
 * Checks that health bars stand close over their fighters and do not linger on walls. The first
 * test puts the player into each cover in turn, aims at each bot for twenty frames and gathers the
 * faults, so that one run reports them together; the second lifts a single bot above the player.
 * Watch must run after each step, because it counts the frames for which a fighter has been out of
 * sight, and FaultOf reads that count to tell a wrong bar from one that may still stay.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Tests.Battle.Pvp;

/// <summary>From every cover of a match, one sees whose health a bar tells.</summary>
public sealed class FighterBarTests : Duel
{
    private const float Never = 1e6f;

    /// <summary>Units over its fighter, where the bars of others are in the way.</summary>
    private const float Highest = 130f;

    /// <summary>Frames for which a bar stays when its fighter sways out of sight, and one more.</summary>
    private const int Lingers = 13;

    /// <summary>For so many frames at the end, none of a fighter's face and chest has been in sight.</summary>
    private readonly Dictionary<SceneObject, int> hiddenFor = [];

    /// <summary>Everybody has been hit, as after a grenade; then the player hits one.</summary>
    [Theory]
    [InlineData(LandingStage)]
    [InlineData(LanternQuarter)]
    public void A_bar_stays_near_its_fighter(int battle)
    {
        Enter(() => [.. Enumerable.Range(0, 10).Select(i => Sparring.Bot($"{i}", pause: Never))], battle);
        Match.challengeChecker!._challenge!.count = int.MaxValue;
        List<string> faults = [];
        int seen = 0;
        foreach ((int number, BattleObstacle cover) in Match.GetBattleObstacles().Index())
        {
            Hide(cover);
            Run.Current.StepFor(2f);
            foreach (BattlePlayer aimed in Bots)
            {
                // Twenty frames are more than Lingers, so a bar whose fighter stays hidden has had
                // time to go before it is judged.
                for (int i = 0; i < 20; i++)
                {
                    SceneObject eye = System.player!.mainCamera.Object;
                    System.player.Aim(Angles.LookRotation(aimed.AimPoint - eye.Position));
                    Bots.ForEach(bot => EffectPoolManager.instance.ShowHPBarZB(bot.view, 0.5f, ShowHPType.Victim));
                    // Healed before each hit, so that twenty hits of one point on each visit do
                    // not wear him down.
                    aimed.Hp = aimed.MaxHP;
                    aimed.TakeDamage(You, 1);
                    Run.Current.Step();
                    Bots.ForEach(Watch);
                }

                foreach (HealthBar bar in Find.All<HealthBar>())
                {
                    if (FaultOf(bar, bar.goStick == aimed.view) is { } fault)
                    {
                        faults.Add($"cover {number}, {aimed.aliasName} is hit: {fault}");
                    }
                }

                // A height of 1 is the upper edge of the picture, so bars put away above it are
                // not counted. The sum shows that the list of faults is not empty merely for want
                // of bars.
                seen += Find.All<HealthBar>().Count(bar => bar.Object.Position.Y < 1f);
            }
        }

        Assert.Empty(faults);
        Assert.True(seen > 200, $"Only {seen} bars were seen.");
    }

    /// <summary>While the player shoots, the view is so near to his own fighter that the legs are behind it.</summary>
    [Fact]
    public void Whoever_stands_high_has_a_bar_too()
    {
        Enter(() => [Sparring.Bot("Ada", pause: Never)]);
        Match.challengeChecker!._challenge!.count = int.MaxValue;
        BattlePlayer bot = Bots[0];
        You.camLocal = You.zoomIn;
        foreach (float height in (float[])[2f, 4f, 6f])
        {
            for (int i = 0; i < 60; i++)
            {
                // Set again in each frame, and before the aim is taken, so that the bot neither
                // drops nor moves out of the view.
                bot.Object.Position = bot.position = You.position + new Vector3(0f, height, 6f);
                System.player!.Aim(Angles.LookRotation(bot.AimPoint - System.player.mainCamera.Object.Position));
                bot.Hp = bot.MaxHP;
                bot.TakeDamage(You, 1);
                Run.Current.Step();
                Watch(bot);
            }

            Assert.Null(FaultOf(Find.One<HealthBar>()!, isHit: true));
        }
    }

    private string? FaultOf(HealthBar bar, bool isHit)
    {
        Camera camera = Camera.Main!;
        Vector3 eye = camera.Object.Position,
            head = HeadOf(bar.goStick!) + new Vector3(0f, 0.25f, 0f),
            place = SceneMark.OnScreen(camera, head);
        if (MathF.Abs(place.X) > 1.7f || MathF.Abs(place.Y) > 1f)
        {
            return null; // He is out of the picture.
        }

        float above = (bar.Object.Position.Y - place.Y) * Display.UnitsPerMetre;
        // Watch must have seen this figure before; an unknown one throws here.
        int hidden = hiddenFor[bar.goStick!];
        // The order of the cases matters. A bar far above the picture has been put away, which is
        // a fault only for a man who was hit and is in sight. After 13 hidden frames a bar may
        // still be there, after 14 it is on a wall. Only then does its height count: 40 units
        // pass, 131 do not.
        return above > Display.UnitsHigh ? (isHit && hidden == 0 ? "he has no bar" : null)
            : hidden > Lingers ? "a bar on a wall"
            : above is < -1f or > Highest ? $"a bar {above:0} units over its fighter"
            : null;
    }

    private void Watch(BattlePlayer fighter)
    {
        Vector3 eye = Camera.Main!.Object.Position,
            face = HeadOf(fighter.view) + new Vector3(0f, 0.12f, 0f),
            chest = fighter.view.Below("Bip001 Spine2")!.Position;
        // One of the two points in sight is enough to start the count again from 0.
        bool isHidden = IsHidden(face) && IsHidden(chest);
        hiddenFor[fighter.view] = isHidden ? hiddenFor.GetValueOrDefault(fighter.view) + 1 : 0;

        bool IsHidden(Vector3 point) =>
            Physics.RayCast(eye, Vector3.Normalize(point - eye), Vector3.Distance(eye, point), GlobalLayersMask.GroundMask);
    }

    private static Vector3 HeadOf(SceneObject figure) => figure.Below("Bip001 Head")!.Position;

    private static void Hide(BattleObstacle cover)
    {
        if (cover.hidingPlayer is { IsYou: false } other)
        {
            // Whoever holds the cover must move out before the player moves in. First throws if no
            // cover is free, so there must be more covers than fighters.
            BattleObstacle free = Match.GetBattleObstacles().First(one => one.hidingPlayer == null);
            Put(other, free);
        }

        Put(You, cover);
    }

    private static void Put(BattlePlayer fighter, BattleObstacle cover)
    {
        // Cleared first, so that the next assignment is a change even if he already holds this
        // cover.
        fighter.hidingObs = null;
        fighter.hidingObs = cover;
        (fighter.position, fighter.quat) = (cover.GetPlayerMovingRecord().position, cover.Object.Rotation);
        fighter.Object.SetPose(fighter.position, fighter.quat);
        fighter.controller?.setStandingPosition(fighter.position);
    }
}
