using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Scenery;

/// <summary>Walls of a place that shots are tested against like bodies. They stay with the pool of zombies for the battle.</summary>
public sealed class FastColliderWallGroup : SingletonMono<FastColliderWallGroup>
{
    public FastCollider[] fastcollider = [];

    public void InitMe()
    {
        if (VSystem.instance.zombilePool is not { } pool)
        {
            return;
        }

        Object.SetParent(pool.Object);
        fastcollider = [.. Object.GetAllBelow<FastCollider>()];
        foreach (FastCollider wall in fastcollider)
        {
            wall.isWall = true;
        }

        LoadingManager.instance.LoadingSceneStart += Leave;
    }

    [LoadingStep(typeof(BattleLoading), 95, "ColliderWallGroup Init")]
    private static void Prepare() => instance.InitMe();

    private void Leave()
    {
        LoadingManager.instance.LoadingSceneStart -= Leave;
        Object.DestroyNow();
    }
}
