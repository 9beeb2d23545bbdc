using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Preview;

/// <summary>One zombie of the coming battle and what it wears; 0 is no hat, or no shield.</summary>
public readonly record struct PreviewZBInfo(int idZB, int idHat, int idShield)
{
    /// <summary>The model, then 1 for a hat and 1 for a shield.</summary>
    public string keyFind =>
        $"{VSystem.instance.GetConfigZombie().GetZombieRecord(idZB)!.zombieType}{(idHat != 0 ? 1 : 0)}{(idShield != 0 ? 1 : 0)}";

    /// <summary>The text that introduces it; 0 for none. All that wear a helmet share one.</summary>
    public int Card => ConfigManager.instance.configInfoZB.GetConfigByKeyFind(keyFind)?.IdString ?? 0;
}
