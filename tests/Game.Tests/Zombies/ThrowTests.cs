/*
 * Lets a zombie's missile fly at a player and checks its time of flight, arc, damage and end. The
 * constructor sets up a thrower ten metres away and a player with 100 health who is there only to
 * be hit. Make creates a missile from a template and binds it to the thrower; ZombieThrow starts
 * the flight, and stepping the run moves it. The outcome is read from the player's health and from
 * the missile's own flags, so the order is make, adjust, throw, step.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Tests.Zombies;

public sealed class ThrowTests : IDisposable
{
    private static readonly Vector3 player = new(0, 1.6f, 0);

    private readonly ZombieArena field = new();
    private readonly DummyZombie thrower;

    public ThrowTests()
    {
        thrower = DummyZombie.Create(new Vector3(0, 0, 10));
        // One hit takes the player from 100 to 60, the number the tests look for.
        thrower.damage = 40;
        field.Game.curSceneID = SceneID.City_Corner;
        // The value is thrown away; the property is read only for what reading it sets up.
        _ = Gameplay.instance;
        var hands = new SceneObject("Player") { LocalPosition = player };
        GunController gun = hands.Add<GunController>(created => created.On = false);
        // Gun and player are switched off while they are being added, since the tests need the
        // player's place and health but not his controls.
        field.Game.player = hands.Add<PlayerController>(created =>
        {
            created.On = false;
            created.gun = gun;
            created.cameraAnim = hands.Add<CameraAnim>();
        });
        field.Game.player.maxHP = 100;
        field.Game.player.curHP = 100;
    }

    public void Dispose() => field.Dispose();

    /// <summary>Seconds of flight, and the height of what is seen at the top of the arc above the hand.</summary>
    [Theory]
    [InlineData(ThrownTemplates.Stone, 5f, 1f, 0f, 2f, 1f)]
    [InlineData(ThrownTemplates.Stone, 5f, 5f, 0f, 1f, 1f)]
    [InlineData(ThrownTemplates.Flask, 5f, 1f, 0f, 2f, 2.1f)]
    [InlineData(ThrownTemplates.Flask, 5f, 1f, 3f, 2.088f, 1.1f)]
    public void It_flies_in_its_own_arc_and_hurts(string path, float speed, float scale, float above, float seconds, float top)
    {
        OBThrowByZombie thrown = Make(path);
        thrown.speed = speed;
        thrown.Object.LocalScale = new Vector3(scale);
        // The time follows from the straight line to the player: 10 m at speed 5 take 2 s, and
        // from 3 m higher the way is the root of 109, about 10.44 m, which takes 2.088 s. The
        // stone of scale 5 needs half the time.
        Vector3 hand = player + new Vector3(0, above, 10);
        thrown.ZombieThrow(hand, player);
        float highest = 0,
            time = 0;
        // The bound of three seconds turns a missile that never arrives into a failed assertion
        // instead of an endless loop.
        while (!thrown.reach && time < 3)
        {
            field.Run.Step(0.01f);
            time += 0.01f;
            highest = MathF.Max(highest, thrown.obThrow.Position.Y - hand.Y);
        }

        Assert.Equal(seconds, time, 0.03f);
        Assert.Equal(top, highest, 0.06f);
        Assert.Equal((60, true, false), (field.Game.player!.curHP, thrown.isDead, thrown.Object.Active));
    }

    [Fact]
    public void Shot_down_in_flight_it_hurts_nobody_and_can_be_thrown_again()
    {
        // With 30 health the first blow of 20 leaves 10 and the second destroys it.
        OBThrowByZombie thrown = Make(ThrownTemplates.Flask, health: 30);
        thrown.ZombieThrow(player + new Vector3(0, 0, 10), player);
        field.Run.StepFor(0.5f);
        thrown.Behit(thrown.obThrow.Position, 20, false);
        Assert.False(thrown.Destroyed());
        thrown.Behit(thrown.obThrow.Position, 20, false);
        Assert.Equal((true, true, false), (thrown.Destroyed(), thrown.isDead, thrown.Object.Active));
        // Longer than the flight would have lasted, so a missile that flew on unseen would have
        // done its damage by now.
        field.Run.StepFor(3);
        Assert.Equal(100, field.Game.player!.curHP);

        // Creating it again gives the same object new health and a living thrower, which it needs
        // before the second throw.
        thrown.Create(thrower, 30);
        thrown.ZombieThrow(player + new Vector3(0, 0, 10), player);
        field.Run.StepFor(3);
        Assert.Equal((60, true), (field.Game.player!.curHP, thrown.reach));
    }

    [Fact]
    public void It_ends_when_the_player_or_the_thrower_is_gone()
    {
        OBThrowByZombie one = Make(ThrownTemplates.Flask),
            other = Make(ThrownTemplates.Flask);
        one.ZombieThrow(player + new Vector3(0, 0, 10), player);
        // The thrower goes while his missile is in the air; it must still land and hurt.
        thrower.Object.DestroyNow();
        field.Run.StepFor(3);
        Assert.Equal((60, true), (field.Game.player!.curHP, one.isDead));

        other.ZombieThrow(player + new Vector3(0, 0, 10), player);
        // The health was read above, because from here on there is no player to ask. The missile
        // has to end by itself.
        field.Game.player.Object.DestroyNow();
        field.Run.StepFor(3);
        Assert.Equal((true, false), (other.isDead, other.Object.Active));
    }

    [Fact]
    public void Slow_motion_also_slows_what_flies_already()
    {
        OBThrowByZombie thrown = Make(ThrownTemplates.Flask);
        thrown.speed = 5;
        thrown.ZombieThrow(player + new Vector3(0, 0, 10), player);
        field.Run.StepFor(1);
        // After 1 s of a flight of 2 s, one second is left, and at a fifth of the pace it takes 5
        // s. So 4.8 s are too few, and 0.4 s more are enough.
        thrown.SlowMotion(0.2f);
        field.Run.StepFor(4.8f);
        Assert.False(thrown.reach);
        field.Run.StepFor(0.4f);
        Assert.True(thrown.reach);
    }

    /// <summary>Containers do not vanish: they tumble away from the player.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_container_falls_apart_with_its_weight(bool isShot)
    {
        OBThrowByZombie thrown = Make(ThrownTemplates.Stone, health: 10);
        thrown.type = ObjectThrowType.Container;
        thrown.forceDrop = 300;
        thrown.forceDrop2 = 300;
        // The aim is a little below and in front of the player. Type and forces are set before the
        // throw.
        thrown.ZombieThrow(player + new Vector3(0, 0, 10), player + new Vector3(0, -0.5f, 0.6f));
        // Half a second is still in flight, for the shot; 1.1 s is enough to arrive without one.
        // One blow of 10 uses up the whole health.
        field.Run.StepFor(isShot ? 0.5f : 1.1f);
        if (isShot)
        {
            thrown.Behit(thrown.obThrow.Position, 10, true);
        }

        Vector3 place = thrown.Object.Position;
        field.Run.StepFor(0.3f);
        Assert.True(thrown.isDead && thrown.Object.Active);
        // The thrower stands at Z 10 and the player at 0, so growing Z means away from the player.
        Assert.True(thrown.Object.Position.Z > place.Z + 0.2f, $"{place} to {thrown.Object.Position}");
    }

    /// <summary>
    /// The template must carry an OBThrowByZombie. Its health matters only to tests that shoot at
    /// it, hence the default.
    /// </summary>
    private OBThrowByZombie Make(string path, int health = 100)
    {
        OBThrowByZombie thrown = Templates.Create(path)!.Get<OBThrowByZombie>()!;
        thrown.Create(thrower, health);
        return thrown;
    }
}
