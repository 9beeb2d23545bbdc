using SableFen.Game.Config;

namespace SableFen.Game.Core;

/// <summary>A developer's start straight into a battle: what every battle needs, without captions, prompt or preview.</summary>
public sealed class FastLoginLoading(LoadingManager manager) : BattleLoading(manager, "", VSystem.FastLoginScene)
{
    protected override string LoadCaption => "";

    protected override bool HasCaptions => false;

    [LoadingStep(typeof(FastLoginLoading), 2)]
    private static void InitConfig() => ConfigManager.instance.Init();
}
