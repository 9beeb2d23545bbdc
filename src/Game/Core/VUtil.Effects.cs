using SableFen.Game.Config;
using SableFen.Game.Fx;

namespace SableFen.Game.Core;

public static partial class VUtil
{
    /// <summary>The resource path of a sound or an effect; empty when the table of effects has no such row.</summary>
    public static string GetPathEffByID(EffectID effectID) => GetPathEffByID((int)effectID);

    public static string GetPathEffByID(int effectID) => ConfigManager.instance.configEff.GetPathByName(effectID);
}
