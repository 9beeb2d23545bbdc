using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>Arrows that point to zombies off screen. Of those that point the same way, the nearest zombie's shows.</summary>
public sealed class Rada : Component
{
    private const int Ready = 15;

    private readonly List<RadaObjectController> markers = [];
    private ObjectPool radaPool = null!;

    /// <summary>A marker for a target, until the target dies, or for so many seconds; 0 for no limit.</summary>
    public RadaObjectController CreateRadaEffect(SceneObject zombie, float despawnTimer)
    {
        RadaObjectController marker = radaPool.Spawn(RadaObjectController.Path, Object)!.Get<RadaObjectController>()!;
        markers.Add(marker);
        marker.Init(this, zombie, despawnTimer);
        return marker;
    }

    public void Despawn(SceneObject marker)
    {
        if (radaPool.Despawn(marker))
        {
            RadaObjectController idle = marker.Get<RadaObjectController>()!;
            markers.Remove(idle);
            idle.Release();
        }
    }

    [Template("Prefab/UI/Rada")]
    private static SceneObject Build() => Ui.UiScreen.New<Rada>("Rada");

    protected override void Created()
    {
        radaPool = ObjectPool.Named("Rada");
        radaPool.Prepare(RadaObjectController.Path, Ready);
    }

    protected override void LateStep()
    {
        markers.Sort(static (one, other) => one.Distance.CompareTo(other.Distance));
        for (int i = 1; i < markers.Count; i++)
        {
            for (int nearer = 0; nearer < i && markers[i].IsShown; nearer++)
            {
                if (markers[nearer].IsShown && markers[i].Meets(markers[nearer]))
                {
                    markers[i].Hide(isMerged: true);
                }
            }
        }
    }
}
