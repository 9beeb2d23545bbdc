using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Scenery;

/// <summary>The marks of a boss's place, on two paths that are taken in turn.</summary>
public sealed class DummyTargetManager : SingletonMono<DummyTargetManager>
{
    public List<DummyTarget> listDummyPath1 = [],
        listDummyPath2 = [];
    public BossArea? bossArea;

    private int currPath = 1;

    /// <summary>Those of the next path that lead closer to the player.</summary>
    public List<DummyTarget> getListTarget(SceneObject currTransform, SceneObject playerTarget)
    {
        currPath = currPath == 1 ? 2 : 1;
        float away = Vector3.DistanceSquared(currTransform.Position, playerTarget.Position);
        return (currPath == 1 ? listDummyPath1 : listDummyPath2).FindAll(mark =>
            mark.GetValueDistanceToPlayer(playerTarget) < away
        );
    }
}
