using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Somebody strikes, the player turns, and whoever strikes goes to where the player sees him again.</summary>
public sealed class ClosingUpTests : IDisposable
{
    private const int Plenty = 1_000_000;

    /// <summary>
    /// Degrees by which the player turns, those from the middle of his picture at which somebody may stand, and those between two.
    /// </summary>
    private const float Turn = 70f,
        Aside = 10f,
        Neighbour = 30f;

    /// <summary>Metres from the player to those who strike, that somebody has moved when he is on his way, and across one who stands.</summary>
    private const float Row = 1.4f,
        SetOut = 0.1f,
        Body = 0.5f;

    private readonly ZombieArena field = new();
    private readonly Marksman marksman;

    public ClosingUpTests()
    {
        marksman = new Marksman(field);
        marksman.Player.maxHP = marksman.Player.curHP = Plenty;
        marksman.Player.zombierandominradius = true;
        (marksman.Player.minimumX, marksman.Player.maximumX) = (-180f, 180f);
    }

    public void Dispose() => field.Dispose();

    [Fact]
    public void Who_is_thrown_back_and_loses_his_new_place_strikes_from_another()
    {
        ZombieWalkingBase zombie = SendStriker();
        TurnAway();
        AwaitStep(zombie);
        Vector3 taken = zombie.navAgent!.Destination;
        zombie.Teleport(zombie.Object.Position * 2.5f);
        ZombieWalk rival = field.Send(taken);
        Assert.True(
            field.Run.StepUntil(() => zombie.stateManager!.currentState == ZombieState.Attack, 12f),
            $"{zombie.stateManager!.currentState} at {zombie.Object.Position}, behind {rival.Object.Position}"
        );
    }

    /// <summary>Lightning makes the pause between two blows longer. An apothecary stays where he is: he throws.</summary>
    [Theory]
    [InlineData(ZombieModel.Homeless, 1f)]
    [InlineData(ZombieModel.Homeless, 0.2f)]
    [InlineData(ZombieModel.Scientist, 1f)]
    [InlineData(ZombieModel.Venom, 1f)]
    public void Nobody_strikes_sooner_because_the_player_turns(ZombieModel model, float pace)
    {
        ZombieWalkingBase zombie = SendStriker(model);
        Assert.True(field.Run.StepUntil(() => zombie.stateManager!.IsPausing, 5f));
        zombie.SetAnimationSpeed(pace);
        float rested = Clock.Time + zombie.attackSpeed / 1000f / pace;
        TurnAway();
        Assert.True(field.Run.StepUntil(() => !zombie.stateManager!.IsPausing, 40f));
        Assert.True(field.Run.StepUntil(() => zombie.stateManager!.IsLock(AnimLock.Attacking), 40f));
        Assert.InRange(Clock.Time, rested - 0.1f, float.PositiveInfinity);
        Vector3 place = zombie.Object.Position;
        Assert.Equal(model == ZombieModel.Homeless ? Turn : 0f, float.RadiansToDegrees(MathF.Atan2(place.X, place.Z)), Aside);
    }

    /// <summary>Every blow is cut short by a hit, so that he has rested from none when he sets out.</summary>
    [Fact]
    public void Who_comes_from_the_pool_has_no_pause_left_from_his_last_life()
    {
        ZombieWalkingBase first = SendStriker();
        field.Run.StepFor(30f);
        first.Despawn(force: true);
        field.Run.Step();
        ZombieWalkingBase zombie = SendStriker();
        Assert.Same(first, zombie);
        TurnAway();
        Vector3 place = zombie.Object.Position;
        Assert.True(
            field.Run.StepUntil(
                () =>
                {
                    if (zombie.stateManager!.currentState == ZombieState.Attack)
                    {
                        Marksman.Hit(zombie, ZombiePart.BodyUpper, 1);
                    }

                    return Vector3.Distance(zombie.Object.Position, place) > SetOut;
                },
                20f
            )
        );
        Assert.True(field.Run.StepUntil(() => zombie.stateManager!.currentState == ZombieState.Attack, 8f));
    }

    /// <summary>Else they push each other out of the row, or under the muzzle of the gun.</summary>
    [Fact]
    public void No_two_are_on_their_way_to_one_place()
    {
        ZombieWalkingBase[] row = [.. Enumerable.Range(-2, 5).Select(i => SendStriker(bearing: i * Neighbour))];
        HashSet<ZombieWalkingBase> gone = [];
        TurnAway();
        for (float end = Clock.Time + 10f; Clock.Time < end; field.Run.Step())
        {
            ZombieWalkingBase[] going = [.. row.Where(zombie => zombie.isNavMoving)];
            gone.UnionWith(going);
            Vector3[] places = [.. going.Select(zombie => zombie.navAgent!.Destination)];
            Assert.All(places, place => Assert.Single(places, other => Vector3.Distance(place, other) < Body));
        }

        Assert.InRange(gone.Count, 2, row.Length);
    }

    private ZombieWalkingBase SendStriker(ZombieModel model = ZombieModel.Homeless, float bearing = 0f)
    {
        var zombie = field
            .Game.zombilePool.SpawnZombieType(model, 1000 + 10 * (int)model, new Vector3(1000f), needInit: true, biasHealth: 1f)!
            .Get<ZombieWalkingBase>()!;
        zombie.SetOriginalSpeed(1f);
        zombie.SetAction("0");
        Vector3 place = Vector3.Transform(Vector3.UnitZ * Row, Angles.ToRotation(0f, bearing));
        zombie.StartAction(AppearanceType.Normal, place, bearing + 180f);
        Assert.True(field.Run.StepUntil(() => zombie.stateManager?.currentState == ZombieState.Attack, 20f));
        return zombie;
    }

    private void TurnAway() => marksman.Player.Object.Rotation = Angles.ToRotation(0f, Turn);

    private void AwaitStep(ZombieBase zombie)
    {
        Vector3 place = zombie.Object.Position;
        Assert.True(
            field.Run.StepUntil(() => Vector3.Distance(zombie.Object.Position, place) > SetOut, 10f),
            "He stays beside the picture."
        );
    }
}
