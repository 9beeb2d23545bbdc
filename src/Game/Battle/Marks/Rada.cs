using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>Arrows that point to zombies off screen.</summary>
public sealed class Rada : Component
{
    private const int Ready = 15;

    private ObjectPool radaPool = null!;

    /// <summary>A marker for a target, until the target dies, or for so many seconds; 0 for no limit.</summary>
    public RadaObjectController CreateRadaEffect(SceneObject zombie, float despawnTimer)
    {
        RadaObjectController marker = radaPool.Spawn(RadaObjectController.Path, Object)!.Get<RadaObjectController>()!;
        marker.Init(this, zombie, despawnTimer);
        return marker;
    }

    public void Despawn(SceneObject marker)
    {
        if (radaPool.Despawn(marker))
        {
            marker.Get<RadaObjectController>()!.Release();
        }
    }

    [Template("Prefab/UI/Rada")]
    private static SceneObject Build() => Ui.UiScreen.New<Rada>("Rada");

    protected override void Created()
    {
        radaPool = ObjectPool.Named("Rada");
        radaPool.Prepare(RadaObjectController.Path, Ready);
    }
}
