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

    /// <summary>Degrees by which the player turns, and those from the middle of his picture at which somebody may stand.</summary>
    private const float Turn = 70f,
        Aside = 10f;

    /// <summary>Metres from the player to those who strike, and that somebody has moved when he is on his way.</summary>
    private const float Row = 1.4f,
        SetOut = 0.1f;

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

    private ZombieWalkingBase SendStriker(ZombieModel model = ZombieModel.Homeless)
    {
        var zombie = field
            .Game.zombilePool.SpawnZombieType(model, 1000 + 10 * (int)model, new Vector3(1000f), needInit: true, biasHealth: 1f)!
            .Get<ZombieWalkingBase>()!;
        zombie.SetOriginalSpeed(1f);
        zombie.SetAction("0");
        zombie.StartAction(AppearanceType.Normal, new Vector3(0f, 0f, Row), 180f);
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
