/*
 * Checks how the singleton bases find, make, keep and give up their one instance. Keeper is made
 * when first asked for, Bell and VSystem must be placed by someone, and GlobalData survives scenes
 * and is told apart by its object's name.
 */
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Core;

public sealed class SingletonTests : IDisposable
{
    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void One_is_found_or_made_and_a_destroyed_one_is_replaced()
    {
        // Asking whether there is one must not make one, unlike reading the instance in the next
        // line.
        Assert.False(Keeper.IsInstanceValid());
        Keeper first = Keeper.instance;
        Assert.Equal("[@Keeper]", first.Object.Name);
        Assert.Same(first, Keeper.instance);

        first.Object.DestroyNow();
        Assert.False(Keeper.IsInstanceValid());
        Keeper placed = new SceneObject("place").Add<Keeper>();
        Assert.Same(placed, Keeper.instance);
    }

    [Fact]
    public void The_system_object_is_never_made_on_demand()
    {
        Assert.Null(VSystem.instance);
        // The lookup must leave no object behind either.
        Assert.Empty(Find.Roots);
    }

    [Fact]
    public void Of_two_that_register_the_first_stays()
    {
        Bell first = new SceneObject("first").Add<Bell>(),
            second = new SceneObject("second").Add<Bell>();
        // The end of an instance that was not the registered one must leave the registration
        // alone; only the end of the first clears it.
        second.Object.DestroyNow();
        Assert.Same(first, Bell.instance);
        first.Object.DestroyNow();
        Assert.Null(Bell.instance);
    }

    [Fact]
    public void Of_two_persistent_objects_with_one_name_the_first_stays()
    {
        var first = new SceneObject("System");
        first.Add<GlobalData>();
        var second = new SceneObject("System");
        second.Add<GlobalData>();
        // The newcomer is destroyed as soon as its component is added, with no frame in between.
        Assert.True(second.IsDestroyed);
        Assert.True(first.SurvivesScenes && first.Exists());
    }

    private sealed class Keeper : SingletonMono<Keeper>;

    private sealed class Bell : ManualSingletonMono<Bell>;
}
