using SableFen.Engine;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    /// <summary>Lends nav agents to walking zombies, and takes them back.</summary>
    public ObjectPool explorerPool => ObjectPool.Named("ExplorerPool");

    public string explorerPrefab => Explorers.Walking;

    public string spider_explorerPrefab => RafterTemplate.Explorer;

    [LoadingStep(typeof(MapLoading), 15, "Explorer Pool clear")]
    private static void ClearExplorers() => instance.explorerPool.Clear();
}
