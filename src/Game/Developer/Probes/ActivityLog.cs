using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Developer.Probes;

/// <summary>Logs when its object is switched on and off.</summary>
public sealed class ActivityLog : Component
{
    protected override void Enabled() => CDebug.LogR($" ENABLE - Game object {Object.Name}");

    protected override void Disabled() => CDebug.LogR($" DISABLE - Game object {Object.Name}");
}
