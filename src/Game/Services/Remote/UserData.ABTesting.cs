using SableFen.Game.Services;

namespace SableFen.Game.PlayerData;

public sealed partial class UserData
{
    /// <summary>Not saved with the profile: it keeps its groups under keys of its own.</summary>
    public ABTestingManager abTestingManager { get; } = new();
}
