/*
 * Checks when the radar's arrow for a zombie is shown, on a shooting range made anew for each test
 * and disposed after it. Mark sets up a motionless zombie and its arrow; the tests then change the
 * player or his view and let a little time pass, since the arrow follows only as the game runs.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

/// <summary>An arrow points to whoever is not seen, as long as he lives.</summary>
public sealed class RadarTests : IDisposable
{
    private readonly ShootingRange range = new(1);

    public void Dispose() => range.Dispose();

    [Fact]
    public void Who_gets_up_again_is_shown_those_who_were_there()
    {
        (ZombieBase zombie, RadaObjectController arrow) = Mark(new Vector3(0f, 0f, -8f));
        Assert.True(arrow.IsShown);
        // Damage enough to put him down; the arrow must vanish while he lies there.
        range.Player.BeHit(1000, 0, zombie, null);
        range.Pass(1f);
        Assert.False(arrow.IsShown);
        // The money has to be there before the click, which pays for getting up.
        range.Game.AddPayMoney(100);
        GuiManager.instance.reviveUIController.reviveUI!.OkClick();
        range.Pass(0.1f);
        // The arrow made before his fall must find its old target again, without being created
        // anew.
        Assert.Equal((zombie.Object, true), (arrow.Target, arrow.IsShown));
        zombie.Despawn(true);
        range.Pass(0.1f);
        Assert.False(arrow.Object.Active);
    }

    /// <summary>Looking up to a ceiling, he has the walker before him below the picture.</summary>
    [Theory]
    [InlineData(0f, false)]
    [InlineData(24f, true)]
    [InlineData(27f, true)]
    [InlineData(60f, true)]
    public void Who_stands_below_the_picture_is_marked(float up, bool isMarked)
    {
        (_, RadaObjectController arrow) = Mark(new Vector3(0f, 0f, 2.2f));
        // Both the present and the intended rotation are set, so the view does not turn back
        // during the wait. Looking up is a negative pitch. At 2.2 metres a level view still shows
        // the walker, while 24 degrees up already loses him.
        range.Player.Object.Rotation = range.Player.destinationRot = Angles.ToRotation(-up, 0f);
        range.Pass(0.1f);
        Assert.Equal(isMarked, arrow.IsShown);
    }

    private (ZombieBase Zombie, RadaObjectController Arrow) Mark(Vector3 place)
    {
        ZombieBase zombie = range.Zombie(place);
        // At speed zero he stays where he was put, so only the view decides whether he is seen.
        zombie.SetSlowMotion(0f);
        // The radar is shown before its rada is used to create the arrow.
        GuiManager.instance.Show(GuiManager.instance.radaController);
        return (zombie, GuiManager.instance.radaController.rada!.CreateRadaEffect(zombie.Object, 0f));
    }
}
